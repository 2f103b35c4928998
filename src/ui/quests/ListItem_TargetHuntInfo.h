// A place for a kind of monster that automatic hunting prefers. It can be empty.
#pragma once

#include "engine/Component.h"

class Button;
class Image;
class _TextData_NPCInfo_New;

class ListItem_TargetHuntInfo : public Component {
public:
    void SetListItem_TargetHuntInfo(const _TextData_NPCInfo_New* monster); // monster: null empties the place
    void SetIconAlpha(float alpha);
    // on an empty place this opens the book of monsters, otherwise it asks whether to remove the monster
    void OnClickTargetHuntInfo();
    void Confirm_RemoveTargetHunt(bool confirm);

    Ref<Button> Button_TargetHuntInfo;
    Ref<Image> Image_TargetHunt_Monster_Icon;
    Ref<SceneObject> Obj_Add_TargetHuntList_Image, Obj_Delete_TargetHuntList_Image;
    int iCurTargetHunt_NPCIndex = 0; // the monster; 0: the place is empty
    bool bIsTargetHuntVaild() const { return iCurTargetHunt_NPCIndex != 0; }
    Ref<SceneObject> Image_TargetHuntType_Elite, Image_TargetHuntType_FieldBoss;

    ListItem_TargetHuntInfo() : Component(Steps::None) {}
};
