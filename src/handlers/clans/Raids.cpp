// The raids of clans, and the dungeons that they open.
#include "handlers/clans/ClanPackets.h"

#include "game/GameScreen.h"
#include "game/state/ClanRaidStates.h"
#include "game/state/OwnState.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/clans/Shared.h"
#include "handlers/dungeons/Shared.h"
#include "protocol/Clans.h"
#include "requests/NetworkMain.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"
#include "tables/clans/ClanRaids.h"
#include "ui/clans/Control_MunpaRaid_Info.h"
#include "ui/clans/MunpaRaidCon.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/dungeons/BSUI_DugeonInfo.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/quests/QuestTapCon.h"

static Ref<Control_MunpaRaid_Info> RaidWindow() {
    // Null while the raid's window isn't visible, so each caller tests it before use.
    return Visible<Control_MunpaRaid_Info>(enum_UICon::UICon_Confirm_MunpaRaid);
}

// --- Raids

void ClanPackets::ReceiveMunpaRaidRemainTimeCheck(const SP_MUNPA_RAID_TIME_INFO& packet) {
    // Stored whether or not a panel is there to show it.
    Game().bangpaRaidEndTimeStamp = EndOf(packet._dwRaidTime);
    if (const auto panel = PanelInDungeon()) panel->MunpaRaidTextSet(packet._i32Type);
}

// The clan's window asks for the raid that the player has pressed, and the answer opens the raid's window. That one
// asks for each difficulty that he chooses.
void ClanPackets::ReceiveMunpaRaidInfo(const SP_MUNPA_RAID_INFO& packet) {
    const int _i32RemainCnt = packet._i32SummonCnt, currentState = packet._i32State;
    // There is one record for each pair of boss and difficulty, and the assignment replaces all of
    // it, so nothing of an earlier answer remains. It is written before the windows are called, so
    // that they can already read it.
    OwnState<ClanRaidStates>().Told.Ensure(packet._i32BossIndex).Ensure(packet._i32Raiddiff) = {
        .iRemainCnt = _i32RemainCnt, .iCurrentState = currentState, .iCurrentPoint = packet._i32CurrentPoint};
    // With neither window visible, the record above is all that stays of the answer.
    if (const auto raid = RaidWindow())
        raid->SetLVData(packet._i32BossIndex, packet._i32Raiddiff);
    else if (const auto clan = ClanWindow())
        clan->MunpaRaidCon->Receive_RaidInfo(packet._i32BossIndex);
}

void ClanPackets::BangpaRaid_ErrorMsg(int _i32Result) {
    TellRefusal(_i32Result); // also for 0, by which nobody leaves
}

static void ShowProcess(UICon_Munpa& clan, const SP_BANGPA_RAID_PROCESS& raid) {
    clan.MunpaRaidCon->Receive_RaidProcess(raid._i32BossIndex, raid._i32Raiddiff, raid._i32Type);
}
static void AskForBoss(const SP_BANGPA_RAID_PROCESS& raid) {
    Game().networkMain->BangPa_BossInfo_Request(raid._i32BossIndex, raid._i32Raiddiff);
}
static void ShowCalledBoss(const SP_BANGPA_RAID_PROCESS& raid) {
    const Ref<UICon_Munpa> clan = ClanWindow();
    // Without a visible clan window the boss isn't asked for either. RefuseCall differs: it asks
    // in any case.
    if (!clan) return;
    ShowProcess(*clan, raid);
    AskForBoss(raid);
}
// Another member may have called the boss before, so its state is asked for again.
static void RefuseCall(const SP_BANGPA_RAID_PROCESS& raid) {
    TellRefusal(raid._i32Result);
    AskForBoss(raid);
}
static void ShowRunningRaid(const SP_BANGPA_RAID_PROCESS& raid) {
    const Ref<UICon_Munpa> clan = ClanWindow();
    if (!clan) return;
    // This comes after the test for the window, so the stored end stays as it was while the clan's
    // window isn't visible. A boss index of 0 stores 0 in place of an end, whatever time the
    // packet gives.
    Game().bangpaRaidEndTimeStamp = raid._i32BossIndex != 0 ? EndOf(raid._ui32RemainTime) : 0;
    ShowProcess(*clan, raid);
}
static void BeginRaid(const SP_BANGPA_RAID_PROCESS& raid) {
    GameMain& game = Game();
    // The index of the boss also serves as the current dungeon. ReceiveBangpaRaidMessage looks up
    // the raid by it when the boss falls, so it has to stay in place until then.
    game.dungeonCurID = raid._i32BossIndex;
    game.dungeonCurLv = raid._i32Raiddiff;
    game.bangpaRaidEndTimeStamp = EndOf(raid._ui32RemainTime);
    // ReceiveBangpaRaidMessage sets this to 1 when the boss is down. Without the reset, a new raid
    // would begin with the value of the last one.
    game.bangpaBossValue = 0;
}
static void LeaveRaid() {
    GameMain& game = Game();
    // dungeonCurLv keeps its last value here, and BeginRaid overwrites it.
    game.dungeonCurID = 0;
    game.bangpaRaidEndTimeStamp = 0;
    game.bangpaBossValue = 0;
}

void ClanPackets::ReceiveBangpaRaidProcess(const SP_BANGPA_RAID_PROCESS& packet) {
    const int result = packet._i32Result;
    // Each type has its own sign of success: Summon and Join compare with SUCCESS, Exit with
    // HasLeft and Summon_Check with IsRunning. The constants can't be swapped between the cases. A
    // type without a case does nothing.
    switch (RaidProcess_Type{packet._i32Type}) {
    case RaidProcess_Type::Summon: return result == SUCCESS ? ShowCalledBoss(packet) : RefuseCall(packet);
    case RaidProcess_Type::Join: return result == SUCCESS ? BeginRaid(packet) : BangpaRaid_ErrorMsg(result);
    case RaidProcess_Type::Exit: return result == packet.HasLeft ? LeaveRaid() : BangpaRaid_ErrorMsg(result);
    case RaidProcess_Type::Summon_Check:
        // Any other result of the check passes without a message and leaves the stored end alone.
        if (result == packet.IsRunning) ShowRunningRaid(packet);
        return;
    }
}

void ClanPackets::ReceiveBangpaRaidMessage(const SP_BANGPA_RAID_MESSAGE& packet) {
    GameMain& game = Game();
    if (packet._i32Type == packet.BossIsDown) {
        game.bangpaBossValue = 1;
        // From now on the clock counts the time for leaving, which comes from the table and not
        // from the packet. If the table has no raid for dungeonCurID, the earlier end stays.
        if (const auto* raid = TextDataHolder::GetTextData_BangpaRaid().dic_BangpaRaidInfo.Get(game.dungeonCurID))
            game.bangpaRaidEndTimeStamp = EndOf(raid->ui32ExitTime);
        ToastWords("UI.BANGPA.RAID.EXIT.ALARM", true);
        // Called last, when the boss value and the new end are both stored, so the quest panel can
        // rely on them. The screen is tested before its panel, as either may be null.
        if (const auto screen = MainScreen(); screen && screen->questTapCon) screen->questTapCon->Update_BangpaRaid();
    } else {
        // The type completes the key of the text: 7, for example, would look up
        // UI.BANGPA.RAID.MESSAGE.7. So a new type needs a text under its own key.
        ToastWords(fmt::format("UI.BANGPA.RAID.MESSAGE.{}", packet._i32Type), true);
        if (const auto raid = RaidWindow()) raid->AskAgain(); // its boss may have come or gone
    }
}

// --- Their dungeons

void ClanPackets::ReceiveMunpaRaidRank(const SP_MUNPA_RAID_RANK_INFO& packet) {
    if (TellIfRefused(packet._i32Result)) return;
    // An answer that arrives after the window has closed is dropped, for nothing of it is stored
    // here.
    if (const auto raid = RaidWindow()) raid->ClickMunpaRankingResult(packet);
}

void ClanPackets::MunpaRaidDungeonInfo(const SP_MUNPA_RAID_DUNGEON_INFO& packet) {
    if (TellIfRefused(packet._i32Result)) return;
    if (const auto raid = RaidWindow()) raid->ClickDungeonResult(packet);
}

void ClanPackets::MunpaDungeonEnter(const SP_MUNPA_RAID_DUNGEON_ENTER& packet) {
    // This is the same field that BeginRaid fills and LeaveRaid clears, so it holds whichever was
    // entered last. A refused entry leaves it unchanged.
    if (!TellIfRefused(packet._i32Result)) Game().dungeonCurID = packet._i3RaidIndex;
}

// Also comes when another member has opened it.
void ClanPackets::MunpaDungeonStart(const SP_MUNPA_RAID_DUNGEON_START& packet) {
    if (TellIfRefused(packet._i32Result)) return;
    const auto raid = RaidWindow();
    // Whoever doesn't have the raid's window in view gets neither the toast nor the new request. A
    // refusal, however, has been told before this point.
    if (!raid) return;
    ToastWords("NetworkProcess.MunpaDungeonStart.883.60", true);
    raid->AskAgain();
}

static void ReceiveRaidTime(const SP_MUNPA_RAID_DUNGEON_TIME& packet) {
    // This clock is separate from bangpaRaidEndTimeStamp, so the time of a dungeon doesn't
    // overwrite the time of a raid.
    Game().dungeonEndTimeStamp = EndOf(packet._ui32DungeonTime);
}

static const Receives<
    ReceiveRaidTime, &ClanPackets::ReceiveMunpaRaidRemainTimeCheck, &ClanPackets::ReceiveMunpaRaidInfo,
    &ClanPackets::ReceiveBangpaRaidProcess, &ClanPackets::ReceiveBangpaRaidMessage, &ClanPackets::ReceiveMunpaRaidRank,
    &ClanPackets::MunpaRaidDungeonInfo, &ClanPackets::MunpaDungeonEnter, &ClanPackets::MunpaDungeonStart>
    raidsMessages;
