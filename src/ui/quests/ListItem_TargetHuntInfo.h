// One of the kinds of monsters that automatic hunting prefers, or a free place for one.
#pragma once

#include "engine/Component.h"

class Button;
class Image;
class _TextData_NPCInfo_New;

class ListItem_TargetHuntInfo : public Component {
public:
    void SetListItem_TargetHuntInfo(const _TextData_NPCInfo_New* monster); // none: the place is free
    void SetIconAlpha(float alpha);
    void OnClickTargetHuntInfo(); // opens the book of monsters, or asks whether to take it out
    void Confirm_RemoveTargetHunt(bool confirm);

    Ref<Button> Button_TargetHuntInfo;
    Ref<Image> Image_TargetHunt_Monster_Icon;
    Ref<SceneObject> Obj_Add_TargetHuntList_Image, Obj_Delete_TargetHuntList_Image;
    bool bIsTargetHuntVaild = false; // false: the place is free
    int iCurTargetHunt_NPCIndex = 0;
    Ref<SceneObject> Image_TargetHuntType_Elite, Image_TargetHuntType_FieldBoss;

    ListItem_TargetHuntInfo() : Component(Steps::None) {}
};
