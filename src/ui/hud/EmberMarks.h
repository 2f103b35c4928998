// Shows each ember that has to be trodden out, also behind names, bars and whoever stands before it.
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
