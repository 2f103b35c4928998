// Says how many materials of one grade the goblin jar needs at least. Its source is ListItem_AlchemyList.cpp.
#pragma once

#include "engine/Component.h"

class Image;
class Text;

class ListItem_AlchemyEssential : public Component {
public:
    void Light(bool isEnough);

    Ref<Text> Text_Essential;
    Ref<SceneObject> Image_Check;
    Ref<Image> _Image_Box;

    ListItem_AlchemyEssential() : Component(Steps::None) {}
};
