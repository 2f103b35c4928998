#include "ui/clans/Control_MunpaRaid_Detail.h"

#include "engine/Numbers.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/ClanRaids.h"
#include "ui/clans/MunpaRaidCon.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/dungeons/Control_DropItem.h"
#include "ui/framework/ShowPart.h"
#include "ui/framework/UIManager.h"
#include "ui/inventory/ClanArmory.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(Control_MunpaRaid_Detail, Component,
          FIELDS(Text_Name, Text_LimitTime, Text_TargetExpain, Text_ConsumeCoin, Text_ConsumeGold, Text_RemainSummonCnt,
                 ItemIcon_Parents, ItemIcon_News, Button_Summon, Button_Join, Button_Impossible, Control_DropItem,
                 go_Information, go_Lock),
          ACTIONS(Click_DropList, TimeLimit))

static const _TextData_BangpaRaid* FindBoss(int index) {
    return TextDataHolder::GetTextData_BangpaRaid().dic_BangpaRaidInfo.Get(index);
}

void Control_MunpaRaid_Detail::Setting(int _i32BossIndex, int _i32RemainSummonCnt, int _i32EnterCheck, int iMunpaLv,
                                       RaidProcess_SummonCheck _Type) {
    const _TextData_BangpaRaid* boss = FindBoss(_i32BossIndex);
    CancelDelayed("TimeLimit");
    ShowPart(&Object(), boss != nullptr);
    if (!boss) return;
    i32CurBossIndex = _i32BossIndex;
    Text_Name->SetText(boss->strBossName);
    Text_TargetExpain->SetText(boss->strTargetExpain);
    Text_ConsumeCoin->SetText(FormatNumber(boss->i32ConsumeCoin, "#,##0"));
    Text_ConsumeGold->SetText(FormatNumber(boss->i32ConsumeGold, "#,##0"));
    const List<int> rewards = boss->dic_RewardItem.Keys();
    for (int i = 0; i < ItemIcon_News.Count(); ++i) {
        const bool isGiven = rewards.Has(i);
        ShowPart(ItemIcon_News[i], isGiven);
        if (ItemIcon_Parents.Has(i)) ShowPart(ItemIcon_Parents[i], isGiven);
        if (isGiven)
            ItemIcon_News[i]->SetItemIcon(rewards[i], false, boss->dic_RewardItem[rewards[i]], true,
                                          enum_ItemIcon_Type::Basic);
    }
    Init_Time(_Type, boss->ui32LimitTime);
    Text_RemainSummonCnt->SetText(GameMain::GetTranslationFile("UI.MUNPA.RAID.SUMMONCNT") +
                                  fmt::format("{} / {}", _i32RemainSummonCnt, iMunpaLv));
    ButtonState(_i32EnterCheck);
}

void Control_MunpaRaid_Detail::ButtonState(int _i32EnterCheck) {
    enum { CanBeCalled = 1, IsThere = 2, Nothing = 3 };
    if (_i32EnterCheck < CanBeCalled || _i32EnterCheck > Nothing) return;
    const bool mayCall =
        _i32EnterCheck == CanBeCalled && TextDataHolder::GetTextData_BangpaRaid().ClassCheck(i32CurBossIndex);
    ShowPart(Button_Summon, mayCall);
    ShowPart(Button_Join, _i32EnterCheck == IsThere);
    ShowPart(Button_Impossible, _i32EnterCheck != IsThere && !mayCall);
}
void Control_MunpaRaid_Detail::LockCheck(bool bActive) {
    ShowPart(go_Lock, bActive);
    ShowPart(go_Information, !bActive);
}
void Control_MunpaRaid_Detail::Click_DropList() {
    if (const _TextData_BangpaRaid* boss = FindBoss(i32CurBossIndex))
        Control_DropItem->Open_GachaRateInfo(boss->i32DropIndex);
}

// --- How long it stays

void Control_MunpaRaid_Detail::Init_Time(RaidProcess_SummonCheck type, uint32_t limit) {
    if (type == RaidProcess_SummonCheck::NotSummon)
        return Text_LimitTime->SetText(UIManager::instance->GetTimeStr_Remain_RaidRemain(limit));
    Repeat("TimeLimit", 1, 1);
    TimeLimit();
}
// The end can move meanwhile: whoever has slain the boss has to leave soon.
void Control_MunpaRaid_Detail::TimeLimit() {
    GameMain& game = Game();
    const uint32_t now = game.GetTImestampNowRealTime();
    if (game.bangpaRaidEndTimeStamp <= now) return TimeOut();
    Text_LimitTime->SetText(UIManager::instance->GetTimeStr_Remain_RaidRemain(game.bangpaRaidEndTimeStamp - now));
}
void Control_MunpaRaid_Detail::TimeOut() {
    CancelDelayed("TimeLimit");
    Text_LimitTime->SetText("-");
    if (const auto clan = ShownClanWindow()) clan->MunpaRaidCon->RaidProcess_Update();
}
