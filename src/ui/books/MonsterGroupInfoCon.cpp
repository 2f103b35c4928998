#include "ui/books/MonsterGroupInfoCon.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "protocol/enums/GrowthActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_MonsterDogamInfo.h"
#include "ui/books/MonsterBookDues.h"
#include "ui/books/MonsterReward.h"
#include "ui/books/UICon_Book_NPC.h"
#include "ui/framework/ButtonLook.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(MonsterGroupInfoCon, Component,
          FIELDS(GroupRewardItem, Text_RewardName, Text_Process, Text_Btn, Btn_Completed, Img_CheckMark,
                 _GroupReward_Badge, _BgEffect, Obj_Taken),
          ACTIONS(ClickExceptCompletedItems, ClickReceiveGroupReward))

void MonsterGroupInfoCon::Open(int subTab) {
    const auto book = Object().GetComponentInParent<UICon_Book_NPC>();
    iSubTab = subTab;
    // The table repeats the reward of the group in the row of each monster.
    if (const _TextData_MonsterDogamInfo* reward = book->CurrentMonster)
        ShowMonsterReward(GroupRewardItem, Text_RewardName, reward->iComplete_RewardType, reward->iComplete_Reward,
                          reward->iComplete_RewardCount);
    CountMonsters();
    // The list of the window takes its monsters from here.
    if (bDontShowCompleted) book->CurrentTabMonsters = List_CollectingMonsters;
    bCanReceiveGroupReward = CheckGroupTabComplete();
    const bool isTaken = Game().monsterDogamGroupInfo.Get(subTab);
    const char* const whyNot = isTaken ? "MonsterCollectInfoCon.Taken" : "UI.WHY.COLLECT_ALL";
    SetUsableUnless(Btn_Completed, bCanReceiveGroupReward ? nullptr : whyNot);
    ShowPart(_GroupReward_Badge, bCanReceiveGroupReward);
    CancelDelayed("GlowEnds");
    // The effect isn't played while the window is just opening.
    ShowPart(_BgEffect, bCanReceiveGroupReward && !book->_bOpen);
    const int total = completedCount + List_CollectingMonsters.Count();
    ShowPart(Obj_Taken, isTaken);
    Text_Process->SetText(fmt::format("{} / {}", isTaken ? total : completedCount, total));
    Text_Btn->SetText(
        GameMain::GetAutoTranslate(isTaken ? "MonsterGroupInfoCon.Open.72.29" : "MonsterGroupInfoCon.Open.80.29"));
}
void MonsterGroupInfoCon::ShineOnce() {
    constexpr float Shines = 1.5f;
    ShowPart(_BgEffect, false); // hidden first, so that the effect starts from its beginning
    ShowPart(_BgEffect, true);
    After("GlowEnds", Shines, [this] { ShowPart(_BgEffect, false); });
}
void MonsterGroupInfoCon::CountMonsters() {
    List_CollectingMonsters.Clear();
    completedCount = 0;
    for (_TextData_MonsterDogamInfo* monster :
         TextDataHolder::GetTextData_MonsterDogamInfo().GetEachMonstersFromSubTab(iSubTab))
        if (monster->bReceive)
            ++completedCount;
        else
            List_CollectingMonsters.Add(monster);
}
bool MonsterGroupInfoCon::CheckGroupTabComplete() const {
    const bool* isTaken = Game().monsterDogamGroupInfo.Find(iSubTab);
    const TextData_MonsterDogamInfo& book = TextDataHolder::GetTextData_MonsterDogamInfo();
    return isTaken && MonsterBookDues::IsGroupDue(book.GetEachMonstersFromSubTab(iSubTab), *isTaken);
}

void MonsterGroupInfoCon::ClickExceptCompletedItems() {
    const auto book = Object().GetComponentInParent<UICon_Book_NPC>();
    bDontShowCompleted = !bDontShowCompleted;
    ShowPart(Img_CheckMark, bDontShowCompleted);
    if (bDontShowCompleted) {
        book->Play_Sound("Sound_UI_Check");
        book->CurrentTabMonsters = List_CollectingMonsters;
    }
    book->SetListOption(bDontShowCompleted);
}
void MonsterGroupInfoCon::ClickReceiveGroupReward() {
    if (bCanReceiveGroupReward) Game().networkMain->MonsterBookReceive(RewardOf::WholeGroup, iSubTab);
}
