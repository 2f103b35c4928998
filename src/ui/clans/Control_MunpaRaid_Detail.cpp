#include "ui/clans/Control_MunpaRaid_Detail.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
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
          FIELDS(Text_Name, Text_LimitTime, Text_TargetExpain, ItemIcon_Parents, ItemIcon_News, Button_Join),
          ACTIONS(Click_DropList, TimeLimit))

static const _TextData_BangpaRaid* FindBoss(int index) {
    return TextDataHolder::GetTextData_BangpaRaid().dic_BangpaRaidInfo.Get(index);
}

// The rewards of a raid depend on its difficulty. Without a row for that difficulty, the boss's own rewards count.
static RewardThings RewardsOf(const _TextData_BangpaRaid& boss, int difficulty) {
    const auto* levels =
        TextDataHolder::GetTextData_MunpaRaidInfo().m_dicTextData_MunpaRaidInfo.Find(boss.i32BossIndex);
    const _TextData_MunpaRaid* raid = levels ? levels->Get(difficulty) : nullptr;
    return raid ? RewardThings::Of(raid->iRewardItem, raid->iRewardItemValue)
                : RewardThings::OfPairs(boss.dic_RewardItem);
}

void Control_MunpaRaid_Detail::Setting(int _i32BossIndex, int difficulty) {
    const _TextData_BangpaRaid* boss = FindBoss(_i32BossIndex);
    CancelDelayed("TimeLimit");
    ShowPart(&Object(), boss != nullptr);
    i32CurBossIndex = boss ? _i32BossIndex : 0;
    if (!boss) return;
    Text_Name->SetText(boss->strBossName);
    Text_TargetExpain->SetText(boss->strTargetExpain);
    ShowRewardItems(ItemIcon_News, RewardsOf(*boss, difficulty), ItemIcon_Parents);
    ShowTime();
    Repeat("TimeLimit", 1, 1);
}
void Control_MunpaRaid_Detail::Click_DropList() {
    if (const _TextData_BangpaRaid* boss = FindBoss(i32CurBossIndex))
        Inform<Control_DropItem>(
            enum_UICon::UICon_Confirm_DropItem,
            [drops = boss->i32DropIndex](Control_DropItem& window) { window.Open_GachaRateInfo(drops); });
}

// --- How long the boss stays

// The time may end sooner than shown: once the boss is slain, everybody has to leave soon.
void Control_MunpaRaid_Detail::TimeLimit() {
    if (ShowTime()) return;
    CancelDelayed("TimeLimit");
    if (const auto clan = Opened<UICon_Munpa>(enum_UICon::UICon_Munpa)) clan->MunpaRaidCon->RaidProcess_Update();
}
bool Control_MunpaRaid_Detail::ShowTime() {
    const int64_t left = CountDown::SecondsUntil(Game().bangpaRaidEndTimeStamp);
    CountDown::Write(Text_LimitTime, left, left > 0 ? TimeLeftText(left, TimeForm::Clock) : NoneText);
    return left > 0;
}
