// A skill in the older windows: its picture, level and cool-downs.
#pragma once

#include "engine/Component.h"

class CoolTimeImage;
class Image;
class Text;

class SkillListItem : public Component {
public:
    void Init(); // empties it
    void SetListItem(int keySkillIndex);
    void SetCool();
    void SetTrail();  // a light runs around what is always on
    void ClickItem(); // tells the window around it

    int KeySkillIndex = 0; // 0: it is empty
    Ref<Image> Button_Skill;
    Ref<SceneObject> Image_InActive; // it isn't learned
    Ref<SceneObject> TrailObj;
    Ref<Text> Text_Up;
    Ref<CoolTimeImage> Image_OwnCool, Image_TypeCool, Image_WholeCool;

    SkillListItem() : Component(Steps::None) {}
};
