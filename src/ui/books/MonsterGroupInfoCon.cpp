/*
 * Fills the panel for a group of monsters and sends the request for its reward. Open stores the
 * group's number and works out bCanReceiveGroupReward, from which the button, the badge and the
 * glow follow. ClickReceiveGroupReward relies on that stored value, so Open has to run again when
 * the progress changes. ShineOnce plays the same glow for a limited time, and Open cancels its
 * timer.
 */
#include "ui/books/MonsterGroupInfoCon.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "protocol/enums/GrowthActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_MonsterDogamInfo.h"
#include "ui/books/MonsterRewards.h"
#include "ui/books/UICon_Book_NPC.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UISoundManager.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(MonsterGroupInfoCon, Component,
          FIELDS(GroupRewardItem, Text_RewardName, Text_Process, Text_Btn, Btn_Completed, Img_CheckMark,
                 _GroupReward_Badge, _BgEffect, Obj_Taken),
          ACTIONS(ClickExceptCompletedItems, ClickReceiveGroupReward))

void MonsterGroupInfoCon::Open(int subTab) {
    // Must be set before CheckGroupTabComplete is called, which takes the group from this field.
    iSubTab = subTab;
    const auto monsters = TextDataHolder::GetTextData_MonsterDogamInfo().GetEachMonstersFromSubTab(subTab);
    const bool isTaken = Game().monsterDogamGroupInfo.Get(subTab);
    bCanReceiveGroupReward = CheckGroupTabComplete();
    // An empty group has no row to read the reward from, so the reward shown before stays.
    if (!monsters.Empty()) ShowReward(*monsters.First());
    ShowProgress(monsters, isTaken);

    const char* const whyNot = isTaken ? "MonsterCollectInfoCon.Taken" : "UI.WHY.COLLECT_ALL";
    // Passing nullptr means that nothing stands in the way. Otherwise the reason is that the
    // reward is taken, or that some monsters' rewards are still to be claimed.
    SetUsableUnless(Btn_Completed, bCanReceiveGroupReward ? nullptr : whyNot);
    Text_Btn->SetText(
        GameMain::GetAutoTranslate(isTaken ? "MonsterGroupInfoCon.Open.72.29" : "MonsterGroupInfoCon.Open.80.29"));
    ShowPart(_GroupReward_Badge, bCanReceiveGroupReward);
    // A timer left over from ShineOnce would otherwise hide the glow that the next line may switch
    // on.
    CancelDelayed("GlowEnds");
    ShowPart(_BgEffect, bCanReceiveGroupReward);
}
// The table repeats the reward of the group in the row of each monster.
void MonsterGroupInfoCon::ShowReward(const _TextData_MonsterDogamInfo& any) {
    ShowMonsterReward(GroupRewardItem, Text_RewardName, any.iComplete_RewardType, any.iComplete_Reward,
                      any.iComplete_RewardCount);
}
void MonsterGroupInfoCon::ShowProgress(const List<_TextData_MonsterDogamInfo*>& monsters, bool isTaken) {
    // Counts rewards taken, not monsters completed: with 5 taken and 2 waiting, the progress is 5.
    const auto completedCount =
        std::ranges::count_if(monsters, [](const auto* one) { return one->Progress().bReceive; });
    ShowPart(Obj_Taken, isTaken);
    // Once the group's reward is taken, the progress is shown as full, whatever the single
    // monsters say: a group of 12 reads 12 of 12.
    Text_Process->SetText(GoalCountText(isTaken ? monsters.Count() : completedCount, monsters.Count(), OutOf::Wide));
}
bool MonsterGroupInfoCon::CheckGroupTabComplete() const {
    const bool* isTaken = Game().monsterDogamGroupInfo.Find(iSubTab); // null if the server hasn't told of this group
    const TextData_MonsterDogamInfo& book = TextDataHolder::GetTextData_MonsterDogamInfo();
    // The null test has to come first, as it guards the dereference. A group that the server
    // hasn't told of counts as not claimable.
    return isTaken && MonsterBookDues::IsGroupDue(book.GetEachMonstersFromSubTab(iSubTab), *isTaken);
}
void MonsterGroupInfoCon::ShineOnce() {
    constexpr float Shines = 1.5f;
    ShowPart(_BgEffect, false); // hidden first, so that the effect starts from its beginning
    ShowPart(_BgEffect, true);
    After("GlowEnds", Shines, [this] { ShowPart(_BgEffect, false); });
}

void MonsterGroupInfoCon::ClickExceptCompletedItems() {
    // Flipped before SetListOption is called, so that the list is set up by the new choice.
    bDontShowCompleted = !bDontShowCompleted;
    ShowPart(Img_CheckMark, bDontShowCompleted);
    const auto book = Object().GetComponentInParent<UICon_Book_NPC>();
    UISoundManager::PlayTick(bDontShowCompleted);
    book->SetListOption();
}
void MonsterGroupInfoCon::ClickReceiveGroupReward() {
    // The number sent is the group's here, while MonsterCollectInfoCon sends a monster's index
    // through the same call; the first argument tells them apart.
    if (bCanReceiveGroupReward) Game().networkMain->MonsterBookReceive(RewardOf::WholeGroup, iSubTab);
}
