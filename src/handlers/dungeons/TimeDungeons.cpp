// Dungeons with a daily time limit, what is left of all dungeons today, and the daily dungeon.
#include "handlers/dungeons/DungeonPackets.h"

#include "game/News.h"
#include "game/state/DungeonVisits.h"
#include "game/state/OwnState.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "handlers/dungeons/Shared.h"
#include "protocol/Dungeons.h"
#include "protocol/PackedNumber.h"
#include "protocol/enums/Dungeons.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TextData_DailyDungeon.h"
#include "tables/dungeons/TextData_SpecialDungeonInfo.h"
#include "ui/dungeons/BSUI_DugeonInfo.h"
#include "ui/dungeons/Control_Dungeon_Daily.h"
#include "ui/framework/UIManager.h"
#include "world/auto/AutoPlay.h"

namespace {
constexpr auto DungeonWindow = enum_UICon::UICon_Dungeon;

// The table's floors, grouped by the dungeon's number.
const auto& Dungeons() {
    return TextDataHolder::GetTextData_SpecialDungeonInfo().m_dicTextData_AllSpecialDungeonInfo;
}
// Does nothing if the window isn't active, so the handlers can call it after each successful
// start.
void CloseDungeonWindow() {
    if (UIManager::instance->CheckUIActive(DungeonWindow)) UIManager::instance->UIClose(DungeonWindow);
}

// A dungeon may have several floors, each with its own map; being on one of these maps is enough.
// An unknown number gives false.
bool IsInDungeon(int dungeon) {
    const auto* floors = Dungeons().Find(dungeon);
    return floors && std::ranges::any_of(floors->Values(),
                                         [](const auto& floor) { return floor->iDungeon_MapID == Game().MyMapIndex; });
}
// left: the seconds until the charged time ends. Charged time begins when the basic time is over.
void ChangeChargedTime(int dungeon, uint32_t left) {
    GameMain& game = Game();
    // A number that the table doesn't have changes nothing, and nobody is told.
    if (!Dungeons().Contains(dungeon)) return;
    const bool isInside = IsInDungeon(dungeon);
    uint32_t* basic = game.dic_SD_BasicRemainT_Sec.Find(dungeon);
    uint32_t* charged = game.dic_SD_ChargeRemainT_Sec.Find(dungeon);
    // Both entries have to exist, because the charged time is worked out from the basic time.
    // ReceiveDungeonInfo fills them.
    if (basic && charged) {
        const uint32_t now = game.GetTImestampNowRealTime(), end = game.dungeonEndTimeStamp;
        // Inside, the running clock knows the basic time better than the stored number. With the
        // end at 1300, now 1000 and left 1500, the basic time becomes 300 and the charged time
        // 1200. If the end has passed, the basic time is 0 and all that is left is charged time.
        // The comparisons keep the unsigned subtractions from wrapping.
        if (isInside) *basic = end > now ? end - now : 0; // a part of it has been used since the server told it
        *charged = left > *basic ? left - *basic : 0;
    }
    News::Tell(Refresh::ChargedTime);
    // The clocks belong to the dungeon that the player is in, so a change for another dungeon must
    // not touch them.
    if (!isInside) return;
    // left already includes the rest of the basic time, so it counts from now and not from the end
    // of the basic time.
    game.dungeonEndTimeStamp_Charge = EndOf(left);
    if (const auto panel = PanelInDungeon()) panel->MapCheck();
}

void KeepScores(const SP_Dungeon_Info& packet) {
    GameMain& game = Game();
    game.DPSDungeonEnterCnt = packet._i32DPSDungeonRemainCount;
    game.DPSDungeonHighScore = packet._i64DpsDungeonHighScore;
    game.DPSDungeonMyTotalScore = packet._i64DpsDungeonMyTotalScore;
    game.DPSDungeonServerTotalScore = packet._i64DpsDungeonServerTotalScore;
    game.DPSDungeonServerScorePercent = packet._i32DpsDungeonServerScorePercent;
    game.DPSDungeonPersonalReward = packet._i32DpsDungeonPersonalReward;
    game.DPSDungeonServerReward = packet._i32DpsDungeonServerReward;
    game._iCastleRank = packet._i32CastleRank;
    game._iWorldCastleRank = packet._i32WorldCastleRank;
}
void KeepWaves(const SP_Dungeon_Info& packet) {
    // The progress of all steps is packed into one 32-bit number, and each step takes the same
    // number of bits. If that were 4, there would be 8 steps, and the third would begin at bit 8.
    // The steps are stored under 1, 2, 3 and so on, not from 0.
    constexpr int BitsOfStep = SP_Dungeon_Info::BitsOfWaves, Steps = 32 / BitsOfStep;
    GameMain& game = Game();
    // Unsigned, because the highest bit may belong to a step and must not be taken for a sign.
    const auto progress = static_cast<uint32_t>(packet._i32WaveDungeonRewardProgress);
    game.dic_rankingDungeonRewardProgress.Clear();
    for (int step = 0; step < Steps; ++step)
        game.dic_rankingDungeonRewardProgress.Add(step + 1, PackedNumber{step * BitsOfStep, BitsOfStep}.In(progress));
    game.rankingDungeonRemainEnterance = packet._i32WaveDungeonRemainCount;
    constexpr int WaveDungeon = ToInt(Enum_DungeonType::Ranking); // its number in the table is that of its type
    // ReceiveDungeonInfo has emptied this dictionary just before, so the entry is new.
    game.dic_SD_ChargeEnterance_Count.Add(WaveDungeon, static_cast<uint32_t>(packet._i32WaveDungeonExtraCount));
}
void KeepTimes(const SP_Dungeon_Info& packet) {
    GameMain& game = Game();
    for (const stDungeonTimeInfo& time : packet.stDungeonTimeInfo) {
        // Also skips places in the packet whose number isn't in the table.
        if (!Dungeons().Contains(time.i32DungeonIndex)) continue;
        game.dic_SD_BasicRemainT_Sec.Set(time.i32DungeonIndex, time.ui32RemainTime);
        game.dic_SD_ChargeRemainT_Sec.Set(time.i32DungeonIndex, time.ui32RemainTime_plus);
    }
    // The packet has room for a limited number of dungeons. If it's full, the dungeons that aren't in it still have
    // their whole time.
    if (packet.stDungeonTimeInfo[packet.stDungeonTimeInfo.Count() - 1].i32DungeonIndex == 0) return;
    // Only dungeons without an entry get the basic time of their first floor, so what the server
    // has told is kept. A dungeon without floors is left out, as there would be no first one to
    // read.
    for (const auto& [dungeon, floors] : Dungeons())
        if (!game.dic_SD_BasicRemainT_Sec.Contains(dungeon) && !floors.Empty())
            game.dic_SD_BasicRemainT_Sec.Set(dungeon, static_cast<uint32_t>(floors.Values()[0]->iDungeon_BasicTime));
}

void EndRun(bool isTimeDungeon) {
    GameMain& game = Game();
    game.bCurDungeon = false;
    // Notes that auto-play was on when the run ended.
    if (AutoPlay::IsOn()) game._bDungeonOutAutoPlay = true;
    // The panel shows the result before DungeonClear runs, and only for dungeons of the type with
    // a time limit.
    if (const auto panel = PanelInDungeon(); panel && isTimeDungeon) panel->TimeDungeonOutResult();
    game.DungeonClear();
}
} // namespace

void DungeonPackets::ReceiveDungeonInfo(const SP_Dungeon_Info& packet) {
    GameMain& game = Game();
    // The old entries have to go first: KeepTimes takes a dungeon that is still in the dictionary
    // for one that the packet has brought, and would leave yesterday's time in place.
    game.dic_SD_BasicRemainT_Sec.Clear();
    game.dic_SD_ChargeRemainT_Sec.Clear();
    game.dic_SD_ChargeEnterance_Count.Clear();
    KeepScores(packet);
    KeepWaves(packet);
    KeepTimes(packet);
    News::Tell(Refresh::DungeonTimes);
}

void DungeonPackets::ReceiveDungeonStart(const SP_Dungeon_Start& packet) {
    if (TellIfRefused(packet.iResult)) return;
    GameMain& game = Game();
    game.dungeonEndTimeStamp = EndOf(packet.uRemainSec);
    // The charged time follows the basic time, so its end counts both: with 300 and 1200 seconds
    // it's 1500 seconds from now. Without charged time it stays 0 instead of repeating the basic
    // end.
    game.dungeonEndTimeStamp_Charge = packet.uRemainSecAdd == 0 ? 0 : EndOf(packet.uRemainSec + packet.uRemainSecAdd);
    game.networkMain->EnterAsked();
    game.bCurDungeon = true;
    CloseDungeonWindow();
    // The count begins at 1 here, and ReceiveWaveDungeonStart replaces it when a round is
    // announced.
    game.rankingDungeonCurRound = 1;
    game.rankingDungeonIdleTime = 0; // left over from an earlier visit
    if (const auto panel = PanelInDungeon()) panel->Set_RankingDungeonCurRound();
    if (game.bautoQuest) {
        game.StopAutoQuest();
        ToastWords("UI.AUTO.QUEST.PROCESS.MSG.9");
    }
}

void DungeonPackets::ReceiveDungeonProc(const SP_Dungeon_Proc& packet) {
    // The result decides what the packet means. For a change of time, uVar holds the seconds until
    // the charged time ends. A result that is neither this, the end nor the normal course is told
    // as a refusal.
    if (packet.iResult == ENUM_ALL_ERROR_DUNGEON_PROC_CHANGE_TIME)
        ChangeChargedTime(packet.iDungeonID, packet.uVar);
    else if (packet.iResult == SP_Dungeon_Proc::IsOver)
        EndRun(Enum_DungeonType{packet.iDungeonType} == Enum_DungeonType::Dungeon);
    else if (packet.iResult != SP_Dungeon_Proc::Runs)
        TellIfRefused(packet.iResult);
}

// --- The daily dungeon

void DungeonPackets::ReceiveDailyDungeonInfo(const SP_DAILY_DUNGEON_INFO& packet) {
    auto& entries = OwnState<DailyDungeon>().dic_LimitDailyDungeon;
    // The two arrays belong together by position, and the number 0 marks an unused place. Entries
    // that the packet doesn't mention keep their old count, because nothing is cleared here.
    for (int i = 0; i < packet.i32Index.Count(); ++i)
        if (packet.i32Index[i] != 0) entries.Set(packet.i32Index[i], packet.i32Count[i]);
    if (const auto list = SceneObject::FindFirst<Control_Dungeon_Daily>()) list->Setting();
}

void DungeonPackets::ReceiveDailyDungeonStart(const SP_DAILY_DUNGEON_START& packet) {
    if (TellIfRefused(packet.Result)) return;
    GameMain& game = Game();
    // Has to come before the table is read, which needs the number and floor of the dungeon that
    // is being entered.
    game.networkMain->EnterAsked();
    // The server doesn't say how much time there is, so the table does.
    const auto* floor =
        TextDataHolder::GetTextData_DailyDungeon().Return_DailyInfo(game.dungeonCurID, game.dungeonCurFloor);
    // Without a row the time is 0, and EndOf then leaves the clock off.
    const uint32_t iDailyTimer = floor ? floor->iDungeon_LimitTime : 0;
    game.dungeonEndTimeStamp = EndOf(iDailyTimer);
    // The daily dungeon sets no charged time, so an end from another dungeon must not remain.
    game.dungeonEndTimeStamp_Charge = 0;
    CloseDungeonWindow();
}

void DungeonPackets::ReceiveDailyClear(const SP_DAILY_CLEAR& packet) {
    DailyDungeon& daily = OwnState<DailyDungeon>();
    // Has to be set before leave can run, which does nothing without it.
    daily.HasWon = true;
    const auto leave = [] { // if the time has run out during the talk, the player has already left
        if (OwnState<DailyDungeon>().HasWon) Game().networkMain->Daily_Dungeon_Out();
    };
    const int line = daily.iDungeonTalkIndex;
    if (packet.i32Result == packet.Leaves) leave();
    if (packet.i32Result == packet.Talks) Talk(line == 0 ? List<int>() : List<int>{line}, leave);
}

void DungeonPackets::ReceiveDailyDungeonOut(const SP_DAILY_DUNGEON_OUT& packet) {
    if (packet.i32Result == ENUM_ALL_ERROR_DAILY_DUNGEON_OUT_NOT_PLAYER)
        TellRefusal(packet.i32Result, "UI.DAILYDUNGEON.ERROR.MSG.3");
    DailyDungeon& daily = OwnState<DailyDungeon>();
    // Reset whatever the result is, so that a talk that is still running doesn't ask to leave a
    // second time when it ends.
    daily.HasWon = false;
    if (packet.i32Result == 0) daily.Dungeon_Setting();
}

static void ReceiveDailyReward(const SP_DAILY_DUNGEON_REWARD& packet) {
    UIManager::instance->Confirm_DailyClearCheck(packet.i32Result,
                                                 RewardThings::Of(packet.i32ItemIndex, packet.i32Itemcount));
}

// ReceiveDailyReward is local to this file, so it can only be reached through this list.
static const Receives<ReceiveDailyReward, &DungeonPackets::ReceiveDungeonInfo, &DungeonPackets::ReceiveDungeonStart,
                      &DungeonPackets::ReceiveDungeonProc, &DungeonPackets::ReceiveDailyDungeonInfo,
                      &DungeonPackets::ReceiveDailyDungeonStart, &DungeonPackets::ReceiveDailyClear,
                      &DungeonPackets::ReceiveDailyDungeonOut>
    timeDungeonsMessages;
