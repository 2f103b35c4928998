// Views with a time limit: the party dungeon, the tower, the lawless zone, the waves, and the cooperative dungeon.
#include "ui/dungeons/BSUI_DugeonInfo.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/rules/PlaceRules.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/Limits.h"
#include "protocol/enums/DungeonActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TextData_PartyDungeon.h"
#include "tables/dungeons/TowerTables.h"
#include "tables/dungeons/WaveTables.h"
#include "ui/dungeons/LeavingFor.h"
#include "ui/dungeons/UICon_Confirm_InfinityTower.h"
#include "ui/dungeons/UICon_Confirm_PartyDungeon_Reward.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/GoalBar.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

using Map = enum_MapType;

// --- The party dungeon

void BSUI_DugeonInfo::MapCheck_Party() {
    // The limit is a length of time, so the current time is added to make it a moment: a limit of
    // 600 that begins at 1000 ends at 1600. This comes before MapCheck, so the view it picks finds
    // the new end.
    Game().partyDungeonEnd = Game().GetTImestampNowRealTime() + Game().uDungeon_Limit_TimeStamp;
    MapCheck();
}
void BSUI_DugeonInfo::ShowPartyDungeon() {
    // Without an end or a table entry nothing is begun, and the panel stays as it was.
    if (EndOfPlace(Map::PartyDungeon) == 0 ||
        !TextDataHolder::GetTextData_PartyDungeon().dic_PartyDungeon.Contains(Game().dungeonCurID))
        return;
    Begin({LimitTimeCon});
    Write(Text_LimitTime, NoneText);
    // The timer goes by the name of the method it runs. Tick, EndTimer and CancelDelayed are given
    // the same string, so a rename has to change them all.
    StartTimer("PartyDungeonTimeProcess");
}
void BSUI_DugeonInfo::PartyDungeonTimeProcess() {
    Tick(EndOfPlace(Map::PartyDungeon), "PartyDungeonTimeProcess", Text_LimitTime);
}
void BSUI_DugeonInfo::PartyDungeonWon() {
    // The result may come when the player has already left the dungeon; no reward window opens
    // then.
    if (PartyDungeonReward && IsOnMap(Map::PartyDungeon))
        PartyDungeonReward->Show(Game().dungeonCurID, Game().dungeonCurFloor, Limits::SecondsToLeave);
}
LeavingWay BSUI_DugeonInfo::WayOutOfParty() {
    return WayBy(Words("UI.DUNGEON.OUT.MSG.3"), &BSUI_DugeonInfo::PartyOut);
}
void BSUI_DugeonInfo::PartyOut() {
    CancelDelayed("PartyDungeonTimeProcess");
    Game().networkMain->PartyDungeon_Out();
}
void BSUI_DugeonInfo::ForgetPartyTime() {
    Game().partyDungeonEnd = 0; // the next party dungeon has a time limit of its own
}

// --- The tower

void BSUI_DugeonInfo::MapCheck_Infinity() {
    if (!TextDataHolder::GetTextData_InfinityTower().dic_InfinityTower.Contains(Game().icur_Floor)) return;
    Begin({LimitTimeCon});
    // Each visit begins as not won; InfinityDungeonClear sets this, and WayOutOfTower picks its
    // question by it.
    InfinityClear = false;
    Write(Text_LimitTime, NoneText);
    if (Left(EndOfPlace(Map::TrainingCave)) == 0)
        return InfinityTowerTimeOff(); // the countdown would offer another try
    StartTimer("InfinityTowerTimeProcess");
}
void BSUI_DugeonInfo::InfinityTowerTimeProcess() {
    // Tick gives true while time is left. Only when the time is over does the method go on to the
    // result window, and a dead or missing character doesn't get it here.
    if (Tick(EndOfPlace(Map::TrainingCave), "InfinityTowerTimeProcess", Text_LimitTime)) return;
    if (const Ref<PC> me = OwnCharacter(); me && me->deadOrAlive == DeadOrAlive::ALIVE)
        UIManager::instance->Confirm_InfityTower_Result(UICon_Confirm_InfinityTower::Failed); // offers another try
}
void BSUI_DugeonInfo::InfinityTowerTimeOff() {
    EndTimer("InfinityTowerTimeProcess", Text_LimitTime);
}

void BSUI_DugeonInfo::InfinityDungeonClear() {
    if (!IsOnMap(Map::TrainingCave)) return;
    InfinityClear = true;
    AllOffDungeonCon();
    ShowPart(DungeonCon, true);
    ShowPart(LimitTimeCon, true);
    // The next floor is offered only if the highest one isn't cleared yet, an entry is left and
    // the next isn't too hard. With 0 entries left the button stays hidden, however easy that
    // floor is.
    ShowPart(NextButtonCon, !Game().bclear_MaxFloor && EntriesInto(DungeonUITab::Training).Left > 0 &&
                                !UICon_Confirm_InfinityTower::IsNextTooHard());
}

// Leaving and trying again both go through here and differ only in the action. The countdown is
// stopped first; otherwise it could run out and report a failed try while the request is under
// way.
void BSUI_DugeonInfo::EnterTower(int action) {
    CancelDelayed("InfinityTowerTimeProcess");
    Game().networkMain->TowerEnter(Game().icur_Floor, action);
}
LeavingWay BSUI_DugeonInfo::WayOutOfTower() {
    return WayBy(Words(InfinityClear ? "BSUI_DugeonInfo.ClickTimeDungeonOut.672.107"
                                     : "BSUI_DugeonInfo.ClickTimeDungeonOut.677.107"),
                 &BSUI_DugeonInfo::TowerOut);
}
void BSUI_DugeonInfo::TowerOut() {
    EnterTower(TowerAction::Leave);
}
// From a floor that is won, another try leads to the next one.
void BSUI_DugeonInfo::ClickNextInfinityDungeon() {
    LeavingFor::Ask(WayBy(Words("BSUI_DugeonInfo.ClickNextInfinityDungeon.734.104") + "\n" +
                              UICon_Confirm_InfinityTower::EntriesText(),
                          &BSUI_DugeonInfo::ClickRetryInfinityDungeon));
}
void BSUI_DugeonInfo::ClickRetryInfinityDungeon() {
    // The question may be answered after the player has left the tower, so the map is checked once
    // more.
    if (IsOnMap(Map::TrainingCave)) EnterTower(TowerAction::Again);
}

// --- The lawless zone

void BSUI_DugeonInfo::MapCheck_LawnesslessDungeon() {
    Begin({LimitTimeCon, LawnesslessDungeonCon});
    Write(Text_LimitTime, NoneText);
    StartTimer("LawnesslessDungeonTimeProcess");
    // Players whom an operator has sent there have no time limit.
    ShowPart(LimitTimeCon, EndOfPlace(Map::LawnesslessDungeon) != 0);
}
void BSUI_DugeonInfo::LawnesslessDungeonTimeProcess() {
    Tick(EndOfPlace(Map::LawnesslessDungeon), "LawnesslessDungeonTimeProcess", Text_LimitTime);
}

void BSUI_DugeonInfo::ShowAnarchyScore() {
    WriteText(Text_LawnesslessCurrentScore, ScoreText(Game().anarchyScore));
    WriteText(Text_LawnesslessCurrentRank, PlaceText(Game().anarchyRank, PlaceAs::Number));
}
// The variable is not read in this file; its initializer is there to register the method, so that
// news of the score redraws both texts.
static const bool panelFollowsScore =
    BSUI_DugeonInfo::Follows(Refresh::LawlessScore, &BSUI_DugeonInfo::ShowAnarchyScore);
void BSUI_DugeonInfo::ClickAnarchyRanking() {
    UIManager::instance->UIOpen(enum_UICon::UICon_AnarchyRanking);
}

// --- Waves

void BSUI_DugeonInfo::MapCheck_RankingDungeon() {
    Begin({LimitTimeCon, RankingDungeonCon});
    StartTimer("RankingDungeonTimeProcess");
    RankingDungeonIdleTimeCheck(); // also hides the waiting time of an earlier visit
}
void BSUI_DugeonInfo::RankingDungeonTimeProcess() {
    Tick(EndOfPlace(Map::RankingDungeon), "RankingDungeonTimeProcess", Text_LimitTime);
}

// This and RankingDungeonIdleTimeProcess call each other: with time left the timer starts, and
// when the process finds 0 it comes back here to stop the timer and hide the part. The time left
// doesn't grow by itself, so the second look finds 0 as well and the calls end.
void BSUI_DugeonInfo::RankingDungeonIdleTimeCheck() {
    if (Left(Game().rankingDungeonIdleTime) != 0) return StartTimer("RankingDungeonIdleTimeProcess");
    CancelDelayed("RankingDungeonIdleTimeProcess");
    ShowPart(RankingDungeonTimeCon, false);
}
void BSUI_DugeonInfo::RankingDungeonIdleTimeProcess() {
    const GameMain& game = Game();
    const uint32_t WaveDungeonIdleT = Left(game.rankingDungeonIdleTime);
    if (WaveDungeonIdleT == 0) return RankingDungeonIdleTimeCheck();
    ShowPart(RankingDungeonTimeCon, true);
    ShowPart(RankingDungeonMonsterCon, false);
    // A maximum of 0 means that the server hasn't sent it yet. Without that check, round 0 of 0
    // would pass as won; 8 of 8 does so rightly, and 7 of 8 doesn't.
    const bool isWon = game.rankingDungeonMaxRound != 0 && game.rankingDungeonCurRound >= game.rankingDungeonMaxRound;
    const bool isLast = isWon || Left(EndOfPlace(Map::RankingDungeon)) == 0; // no further wave comes
    WriteText(Text_RankinDungeonTimeT, isLast ? Words("BSUI_DugeonInfo.RankingDungeonIdleTimeProcess.1581.48")
                                              : Words("BSUI_DugeonInfo.RankingDungeonIdleTimeProcess.1377.48"));
    WriteTime(Text_RankinDungeonTime, WaveDungeonIdleT, isLast ? Color::Red : Color::White);
}

void BSUI_DugeonInfo::Set_RankingDungeonRemainNPCCount() {
    ShowPart(RankingDungeonMonsterCon, true);
    const int count = Game().rankingDungeonNPCCount;
    if (count < 0) return;
    WriteText(Text_RankinDungeonRemainNPC, Words("BSUI_DugeonInfo.Set_RankingDungeonRemainNPCCount.1401.48") +
                                               std::to_string(count) +
                                               Words("BSUI_DugeonInfo.Set_RankingDungeonRemainNPCCount.1401.115"));
}
// The number of waves from the table, until the server sends it with the first wave.
static int RoundsByTable() {
    constexpr int Usual = 8;
    const auto& waves = TextDataHolder::GetTextData_WaveDungeonInfo();
    const int rounds = waves.WavesOf(Game().dungeonCurID, Game().dungeonCurFloor).Count();
    // With no waves in the table for this floor the usual number stands in, so round 3 reads as 3
    // of 8.
    return rounds == 0 ? Usual : rounds;
}
void BSUI_DugeonInfo::Set_RankingDungeonCurRound() {
    // What the server sent goes before the table: with 10 sent and 12 in the table, 10 is shown.
    // Below 1 means not sent.
    const int rounds = Game().rankingDungeonMaxRound;
    WriteText(Text_RankingDungeonRound,
              GoalCountText(Game().rankingDungeonCurRound, rounds < 1 ? RoundsByTable() : rounds, OutOf::Wide));
}

// --- The cooperative dungeon, where all players fill one gauge

void BSUI_DugeonInfo::MapCheck_CooperateDungeon() {
    Begin({LimitTimeCon, CooperateDungeonCon});
    ShowPart(Text_CooperateComment, true);
    Write(Text_LimitTime, NoneText);
    // The gauge starts empty, so the fill of an earlier visit isn't seen before ShowCommonGauge
    // sets the real one.
    if (Image_CooperateGage) Image_CooperateGage->SetFillAmount(0);
    StartTimer("CooperateDungeonTimeProcess");
}
// Unlike the other countdowns, this one goes on after 0.
void BSUI_DugeonInfo::CooperateDungeonTimeProcess() {
    WriteTimeOrDash(Text_LimitTime, Left(EndOfPlace(Map::CooperateDungeon)));
}

void BSUI_DugeonInfo::ShowCommonGauge() {
    const GameMain& game = Game();
    // The points go first, because both calls write the same comment and the last text stays: once
    // all bosses are beaten, CooperateBossSummon has to replace what the full gauge wrote.
    CooperatePointUpdate(game.coopMaxPoints, game.coopPoints);
    CooperateBossSummon(game.coopMaxBosses, game.coopBosses);
}
static const bool panelFollowsGauge = BSUI_DugeonInfo::Follows(Refresh::CommonGauge, &BSUI_DugeonInfo::ShowCommonGauge);

void BSUI_DugeonInfo::CooperatePointUpdate(int iMaxPoint, int iCurrentPoint) {
    // Gauge and boss part take turns: 40 of 100 points show the gauge with its numbers, 100 of 100
    // hide it and show the boss part.
    const bool isFull = iCurrentPoint >= iMaxPoint;
    if (Image_CooperateGage) ShowGoalBar(Image_CooperateGage, iCurrentPoint, iMaxPoint, 1);
    WriteText(Text_CooperateComment,
              isFull ? Words("UI.COOPERATE_DUNGEON.COMMENT_BOSS_KILL")
                     : CountText(Words("UI.COOPERATE_DUNGEON.COMMENT_GAGE"), iCurrentPoint, iMaxPoint));
    ShowPart(CooperateGageCon, !isFull);
    ShowPart(CooperateBossCon, isFull);
}
void BSUI_DugeonInfo::CooperateBossSummon(int iBossMaxCount, int iBossCurrentCount) {
    WriteText(Text_CooperateBossCount, GoalCountText(iBossCurrentCount, iBossMaxCount, OutOf::Wide));
    // Kept for WayOutOfCooperateDungeon, which adds a warning while bosses remain: 2 of 3 isn't
    // clear, 3 of 3 is.
    _bCooperateClear = iBossCurrentCount >= iBossMaxCount;
    if (_bCooperateClear) WriteText(Text_CooperateComment, Words("UI.COOPERATE_DUNGEON.COMMENT_BOSS_CLEAR"));
}
LeavingWay BSUI_DugeonInfo::WayOutOfCooperateDungeon() {
    std::string text = Words("UI.DUNGEON.OUT.MSG.6");
    if (!_bCooperateClear) text += "\n" + Words("UI.DUNGEON.OUT.MSG.6_NONE_CLEAR");
    return WayBy(text, &BSUI_DugeonInfo::TimeDungeonOut);
}
