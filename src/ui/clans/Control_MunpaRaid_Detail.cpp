/*
 * Fills a panel with one clan boss from the tables: texts, rewards, a clock and one of three
 * buttons. Both forms of Setting go through Show, which looks up the boss, ends an earlier
 * countdown and remembers the index for the rank check and the drop list. After that they differ:
 * a summoned boss gets a running clock and the button to join, another one gets prices, the calls
 * left and a button chosen by its state. The running clock reads the end time kept in Game(), and
 * when that has passed it has the clan window's raid part update itself.
 */
#include "ui/clans/Control_MunpaRaid_Detail.h"

#include "engine/template/Optional.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/ClanActions.h"
#include "protocol/enums/Hud.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/ClanRaids.h"
#include "ui/clans/MunpaRaidCon.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/dungeons/Control_DropItem.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/Launch.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/dialogs/RewardThings.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/RewardIcons.h"

COMPONENT(Control_MunpaRaid_Detail, Component,
          FIELDS(Text_Name, Text_LimitTime, Text_TargetExpain, ItemIcon_Parents, ItemIcon_News, Button_Join, PriceCon,
                 Button_Summon, Button_Impossible, Text_ConsumeCoin, Text_ConsumeGold, Text_RemainSummonCnt,
                 go_Information, go_Lock),
          ACTIONS(Click_DropList, TimeLimit, LockCheck))
OPTIONAL(Control_MunpaRaid_Detail, LockCheck) // for layouts that lock a boss

static const _TextData_BangpaRaid* FindBoss(int index) {
    return TextDataHolder::GetTextData_BangpaRaid().dic_BangpaRaidInfo.Get(index);
}

// The rewards of a raid depend on its difficulty. Without a row for that difficulty, the boss's own rewards count.
static RewardThings RewardsOf(const _TextData_BangpaRaid& boss, int difficulty) {
    // Two lookups, first by boss and then by difficulty, and either can find nothing. A boss with
    // rows for difficulties 1 and 2 that is asked for 3 gets a null raid here and so falls back to
    // its own reward pairs.
    const auto* levels =
        TextDataHolder::GetTextData_MunpaRaidInfo().m_dicTextData_MunpaRaidInfo.Find(boss.i32BossIndex);
    const _TextData_MunpaRaid* raid = levels ? levels->Get(difficulty) : nullptr;
    return raid ? RewardThings::Of(raid->iRewardItem, raid->iRewardItemValue)
                : RewardThings::OfPairs(boss.dic_RewardItem);
}

const _TextData_BangpaRaid* Control_MunpaRaid_Detail::Show(int index, int difficulty) {
    const _TextData_BangpaRaid* boss = FindBoss(index);
    // A countdown of the boss shown before would go on writing over Text_LimitTime, and a boss
    // that isn't summoned doesn't start one that replaces it. So it ends here, before the lookup
    // can fail.
    CancelDelayed("TimeLimit");
    ShowPart(&Object(), boss != nullptr);
    // Has to be set before ButtonState, which checks the player's rank against this boss. With 0,
    // Click_DropList is meant to find no boss and open nothing.
    i32CurBossIndex = boss ? index : 0;
    if (!boss) return nullptr;
    Text_Name->SetText(boss->strBossName);
    Text_TargetExpain->SetText(boss->strTargetExpain);
    ShowRewardItems(ItemIcon_News, RewardsOf(*boss, difficulty), ItemIcon_Parents);
    return boss;
}
void Control_MunpaRaid_Detail::Setting(int _i32BossIndex, int difficulty) {
    const _TextData_BangpaRaid* boss = Show(_i32BossIndex, difficulty);
    if (!boss) return;
    ShowPart(PriceCon, false);
    // For a summoned boss the limit isn't used: the clock runs towards the end time in Game().
    Init_Time(true, boss->ui32LimitTime);
    ButtonState(ClanRaidState::CanEnter);
}
void Control_MunpaRaid_Detail::Setting(int _i32BossIndex, int _i32RemainSummonCnt, int _i32EnterCheck) {
    constexpr int Easiest = 1;
    const _TextData_BangpaRaid* boss = Show(_i32BossIndex, Easiest);
    if (!boss) return;
    ShowPart(PriceCon, true);
    Text_ConsumeCoin->SetText(MoneyText(boss->i32ConsumeCoin, enum_CostType::Coin));
    Text_ConsumeGold->SetText(MoneyText(boss->i32ConsumeGold, enum_CostType::Gold));
    Text_RemainSummonCnt->SetText(Words("UI.MUNPA.RAID.SUMMONCNT") +
                                  TimesLeftText(_i32RemainSummonCnt, TextData_MunpaRaid::CallsADay));
    Init_Time(false, boss->ui32LimitTime);
    ButtonState(_i32EnterCheck);
}

void Control_MunpaRaid_Detail::ButtonState(int _i32EnterCheck) {
    using namespace ClanRaidState;
    // A state outside the range from CanBegin to Nothing leaves the three buttons as they were.
    if (_i32EnterCheck < CanBegin || _i32EnterCheck > Nothing) return;
    const bool maySummon =
        _i32EnterCheck == CanBegin && TextDataHolder::GetTextData_BangpaRaid().ClassCheck(i32CurBossIndex);
    ShowPart(Button_Summon, maySummon);
    ShowPart(Button_Join, _i32EnterCheck == CanEnter);
    // Together the three conditions show exactly one button. CanEnter gives Button_Join; CanBegin
    // gives Button_Summon if the rank suffices, and Button_Impossible if it doesn't; the other
    // states give Button_Impossible.
    ShowPart(Button_Impossible, _i32EnterCheck != CanEnter && !maySummon);
}
void Control_MunpaRaid_Detail::LockCheck(bool bActive) {
    ShowPart(go_Lock, bActive);
    ShowPart(go_Information, !bActive);
}
void Control_MunpaRaid_Detail::Click_DropList() {
    if (const _TextData_BangpaRaid* boss = FindBoss(i32CurBossIndex))
        Inform<Control_DropItem>(
            enum_UICon::UICon_Confirm_DropItem,
            [drops = boss->i32DropIndex](Control_DropItem& window) { window.Open_GachaRateInfo(drops); });
}

// --- How long the boss stays

void Control_MunpaRaid_Detail::Init_Time(bool isSummoned, uint32_t limit) {
    // Here the limit is a fixed length, written once, so no repeat is started.
    if (!isSummoned) return Text_LimitTime->SetText(TimeLeftText(limit, TimeForm::Clock));
    // Writes the time at once instead of leaving the old text until the first repeat. If the time
    // is already over, the result can be ignored here, since the first TimeLimit finds the same
    // and deals with it.
    ShowTime();
    Repeat("TimeLimit", 1, 1);
}
// The time may end sooner than shown: once the boss is slain, everybody has to leave soon.
void Control_MunpaRaid_Detail::TimeLimit() {
    if (ShowTime()) return;
    // Without this, each further second would ask the raid part for an update again.
    CancelDelayed("TimeLimit");
    if (const auto clan = Opened<UICon_Munpa>(enum_UICon::UICon_Munpa)) clan->MunpaRaidCon->RaidProcess_Update();
}
bool Control_MunpaRaid_Detail::ShowTime() {
    const int64_t left = CountDown::SecondsUntil(Game().bangpaRaidEndTimeStamp);
    // With 90 seconds left this writes the clock text and returns true; with 0 or fewer it writes
    // NoneText and returns false, which ends the countdown.
    CountDown::Write(Text_LimitTime, left, left > 0 ? TimeLeftText(left, TimeForm::Clock) : NoneText);
    return left > 0;
}
