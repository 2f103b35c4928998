// Marks each ember that the players have to put out, so that it is also seen behind names, bars and characters.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;

class EmberMarks : public Component {
public:
    List<Ref<Image>> Marks;

protected:
    void LateStep() override;
};
