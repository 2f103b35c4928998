// The older main screen.
#pragma once

#include "engine/Component.h"

class Image;

class MainUIContainer : public Component {
public:
    Ref<Image> Image_Pk_Cool; // filled while a fight with other players cools down
};
