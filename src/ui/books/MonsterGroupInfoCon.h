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
    void ClickExceptCompletedItems(); // shows or hides monsters whose reward was already taken
    void ClickReceiveGroupReward();

    Ref<ItemIcon_New> GroupRewardItem;
    Ref<Text> Text_RewardName, Text_Process, Text_Btn;
    Ref<Image> Btn_Completed;
    Ref<SceneObject> Img_CheckMark, _GroupReward_Badge, _BgEffect, Obj_Taken;

    bool bDontShowCompleted = false;

    MonsterGroupInfoCon() : Component(Steps::None) {}

private:
    void CountMonsters();
    bool CheckGroupTabComplete() const; // whether the reward of the group can be taken now

    List<_TextData_MonsterDogamInfo*> List_CollectingMonsters; // the monsters whose reward hasn't been taken yet
    int iSubTab = 0;
    bool bCanReceiveGroupReward = false;
    int completedCount = 0;
};
