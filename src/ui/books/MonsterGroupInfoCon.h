// The panel of the monster book for a group of monsters: its progress, and the reward for completing all of them.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class ItemIcon_New;
class Text;
class _TextData_MonsterDogamInfo;

class MonsterGroupInfoCon : public Component {
public:
    void Open(int subTab);
    void ShineOnce();                 // plays the effect for taking the reward
    void ClickExceptCompletedItems(); // leaves out monsters whose reward was taken, or lists them again
    void ClickReceiveGroupReward();

    Ref<ItemIcon_New> GroupRewardItem;
    Ref<Text> Text_RewardName, Text_Process, Text_Btn;
    Ref<Image> Btn_Completed;
    Ref<SceneObject> Img_CheckMark, _GroupReward_Badge, _BgEffect, Obj_Taken;

    bool bDontShowCompleted = false; // whether the list leaves out monsters whose reward was taken

    MonsterGroupInfoCon() : Component(Steps::None) {}

private:
    bool CheckGroupTabComplete() const;                     // whether the reward of the group can be taken now
    void ShowReward(const _TextData_MonsterDogamInfo& any); // any monster of the group
    void ShowProgress(const List<_TextData_MonsterDogamInfo*>& monsters, bool isTaken);

    int iSubTab = 0; // the number of the group
    bool bCanReceiveGroupReward = false;
};
