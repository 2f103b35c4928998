// The panel of the monster book for a group of monsters: how far it is, and what there is once all are done.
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
    void ShineOnce();                 // when the reward was taken
    void ClickExceptCompletedItems(); // leaves out monsters that have given their reward
    void ClickReceiveGroupReward();

    Ref<ItemIcon_New> GroupRewardItem;
    Ref<Text> Text_RewardName, Text_Process, Text_Btn;
    Ref<Image> Btn_Completed;
    Ref<SceneObject> Img_CheckMark, _GroupReward_Badge, _BgEffect, Obj_Taken;

    bool bDontShowCompleted = false;

    MonsterGroupInfoCon() : Component(Steps::None) {}

private:
    void CountMonsters();
    bool CheckGroupTabComplete() const; // the reward can be taken

    List<_TextData_MonsterDogamInfo*> List_CollectingMonsters; // those that still have theirs
    int iSubTab = 0;
    bool bCanReceiveGroupReward = false;
    int completedCount = 0;
};
