// The raids of clans, and the dungeons that they open.
#include "handlers/clans/ClanPackets.h"

#include "game/GameScreen.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "handlers/clans/Shared.h"
#include "protocol/Clans.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"
#include "tables/clans/ClanRaids.h"
#include "ui/clans/Control_MunpaRaid_Info.h"
#include "ui/clans/MunpaRaidCon.h"
#include "ui/dungeons/BSUI_DugeonInfo.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/quests/QuestTapCon.h"

static Ref<Control_MunpaRaid_Info> RaidWindow() {
    return Visible<Control_MunpaRaid_Info>(enum_UICon::UICon_Confirm_MunpaRaid);
}
static uint32_t Now() {
    return Game().GetTImestampNowRealTime();
}

// --- Raids

void ClanPackets::ReceiveMunpaRaidRemainTimeCheck(const SP_MUNPA_RAID_TIME_INFO& packet) {
    Game().bangpaRaidEndTimeStamp = Now() + packet._dwRaidTime;
    if (const auto panel = InDungeon()) panel->MunpaRaidTextSet(packet._i32Type);
}

void ClanPackets::ReceiveMunpaRaidInfo(const SP_MUNPA_RAID_INFO& packet) {
    const int boss = packet._i32BossIndex, level = packet._i32Raiddiff;
    if (const auto raid = RaidWindow()) {
        const auto* levels = TextDataHolder::GetTextData_MunpaRaidInfo().m_dicTextData_MunpaRaidInfo.Find(boss);
        if (_TextData_MunpaRaid* row = levels ? levels->Get(level) : nullptr) {
            row->iRemainCnt = packet._i32SummonCnt;
            row->iCurrentState = packet._i32State;
            row->iCurrentPoint = packet._i32CurrentPoint;
        }
        raid->SetLVData(boss, level);
    } else if (const auto clan = ClanWindow()) {
        clan->MunpaRaidCon->Receive_RaidInfo(boss, level, packet._i32SummonCnt, packet._i32State);
    }
}

void ClanPackets::BangpaRaid_ErrorMsg(int _i32Result) {
    TextDataHolder::GetTextData_ErrorMsg().UseMsg(_i32Result); // 0, too
}

static void ShowInClanWindow(UICon_Munpa& clan, const SP_BANGPA_RAID_PROCESS& raid) {
    clan.MunpaRaidCon->Receive_RaidProcess(raid._i32BossIndex, raid._i32Raiddiff, raid._i32Type);
}
static void BeginRaid(const SP_BANGPA_RAID_PROCESS& raid) {
    GameMain& game = Game();
    game.dungeonCurID = raid._i32BossIndex;
    game.dungeonCurLv = raid._i32Raiddiff;
    game.bangpaRaidEndTimeStamp = Now() + raid._ui32RemainTime;
    game.bangpaBossValue = 0;
}
static void LeaveRaid() {
    GameMain& game = Game();
    game.dungeonCurID = 0;
    game.bangpaRaidEndTimeStamp = 0;
    game.bangpaBossValue = 0;
}

void ClanPackets::ReceiveBangpaRaidProcess(const SP_BANGPA_RAID_PROCESS& packet) {
    constexpr int Left = 1, Running = 1; // results that are no refusal
    const int boss = packet._i32BossIndex, result = packet._i32Result;
    const Ref<UICon_Munpa> clan = ClanWindow();
    switch (RaidProcess_Type{packet._i32Type}) {
    case RaidProcess_Type::Summon:
        if (result == 0 && !clan) return; // nobody looks at the boss
        if (result == 0)
            ShowInClanWindow(*clan, packet);
        else
            BangpaRaid_ErrorMsg(result);
        return Game().networkMain->BangPa_BossInfo_Request(boss, packet._i32Raiddiff);
    case RaidProcess_Type::Join:
        if (result != 0) return BangpaRaid_ErrorMsg(result);
        return BeginRaid(packet);
    case RaidProcess_Type::Exit:
        if (result != Left) return BangpaRaid_ErrorMsg(result);
        return LeaveRaid();
    case RaidProcess_Type::Summon_Check:
        if (result != Running || !clan) return;
        Game().bangpaRaidEndTimeStamp = boss != 0 ? Now() + packet._ui32RemainTime : 0;
        return ShowInClanWindow(*clan, packet);
    }
}

void ClanPackets::ReceiveBangpaRaidMessage(const SP_BANGPA_RAID_MESSAGE& packet) {
    GameMain& game = Game();
    if (packet._i32Type == packet.BossIsDown) {
        game.bangpaBossValue = 1;
        if (const auto* raid = TextDataHolder::GetTextData_BangpaRaid().dic_BangpaRaidInfo.Get(game.dungeonCurID))
            game.bangpaRaidEndTimeStamp = Now() + raid->ui32ExitTime;
        ToastWords("UI.BANGPA.RAID.EXIT.ALARM", true);
        if (const auto screen = MainScreen(); screen && screen->questTapCon) screen->questTapCon->Update_BangpaRaid();
    } else {
        ToastWords(fmt::format("UI.BANGPA.RAID.MESSAGE.{}", packet._i32Type), true);
    }
}

// --- Their dungeons

void ClanPackets::ReceiveMunpaRaidRank(const SP_MUNPA_RAID_RANK_INFO& packet) {
    if (TellIfRefused(packet._i32Result)) return;
    if (const auto raid = RaidWindow()) raid->ClickMunpaRankingResult(packet);
}

void ClanPackets::MunpaRaidDungeonInfo(const SP_MUNPA_RAID_DUNGEON_INFO& packet) {
    if (TellIfRefused(packet._i32Result)) return;
    if (const auto raid = RaidWindow()) raid->ClickDungeonResult(packet);
}

void ClanPackets::MunpaDungeonEnter(const SP_MUNPA_RAID_DUNGEON_ENTER& packet) {
    if (!TellIfRefused(packet._i32Result)) Game().dungeonCurID = packet._i3RaidIndex;
}

void ClanPackets::MunpaDungeonStart(const SP_MUNPA_RAID_DUNGEON_START& packet) {
    if (TellIfRefused(packet._i32Result)) return;
    const auto raid = RaidWindow();
    if (!raid) return;
    ToastWords("NetworkProcess.MunpaDungeonStart.883.60", true);
    raid->ClickMunpaDungeon();
}

static void ReceiveRaidTime(const SP_MUNPA_RAID_DUNGEON_TIME& packet) {
    Game().dungeonEndTimeStamp = packet._ui32DungeonTime + Game().GetTImestampNowRealTime();
}

static const Receives<
    ReceiveRaidTime, &ClanPackets::ReceiveMunpaRaidRemainTimeCheck, &ClanPackets::ReceiveMunpaRaidInfo,
    &ClanPackets::ReceiveBangpaRaidProcess, &ClanPackets::ReceiveBangpaRaidMessage, &ClanPackets::ReceiveMunpaRaidRank,
    &ClanPackets::MunpaRaidDungeonInfo, &ClanPackets::MunpaDungeonEnter, &ClanPackets::MunpaDungeonStart>
    raidsMessages;
