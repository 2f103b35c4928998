// A skill in the older windows: its picture, level and cool-downs.
#pragma once

#include "engine/Component.h"

class CoolTimeImage;
class Image;
class Text;

class SkillListItem : public Component {
public:
    void Init(); // empties the row
    void SetListItem(int keySkillIndex);
    void SetCool();   // shows how long the skill can't be used
    void SetTrail();  // shows a light that runs around a passive skill
    void ClickItem(); // passes the press on to the window around the row

    int KeySkillIndex = 0; // the skill; 0: the row is empty
    Ref<Image> Button_Skill;
    Ref<SceneObject> Image_InActive; // covers a skill that the player hasn't learned
    Ref<SceneObject> TrailObj;
    Ref<Text> Text_Up;
    // One for each reason to wait: this skill was used, one of its type, or any.
    Ref<CoolTimeImage> Image_OwnCool, Image_TypeCool, Image_WholeCool;

    SkillListItem() : Component(Steps::None) {}
};
