// Fights of many: the contest of damage, raids, sieges, the forsaken land and the hunting grounds of all servers.
#include "ui/dungeons/BSUI_DugeonInfo.h"

#include "engine/Clock.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/AppliedStates.h"
#include "game/records/Castles.h"
#include "game/state/OwnState.h"
#include "game/state/RaidRules.h"
#include "game/texts/GameNames.h"
#include "game/texts/PlayerText.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/enums/CastleBattles.h"
#include "protocol/enums/Clans.h"
#include "protocol/enums/DungeonActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/ClanRaids.h"
#include "tables/dungeons/TowerTables.h"
#include "tables/dungeons/WaveTables.h"
#include "ui/dungeons/Listitem_BSUI_BossRaidRank.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/SimpleTimeLimit.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

using Kind = Enum_DungeonType;
using Map = enum_MapType;

// --- The contest of damage

static std::string TimeOfContest() {
    const auto& contests = TextDataHolder::GetTextData_DPSDungeonInfo().m_dicTextData_DPSDungeonInfo;
    const auto* own = contests.Get(Game().dungeonCurID);
    return own ? DurationText(own->iPlayTime) : "";
}
void BSUI_DugeonInfo::MapCheck_DPSDungeon() {
    Begin(Kind::DPS, {DPSDungeonCon});
    WriteText(Text_Score, "0");
    const uint32_t toBegin = Left(Game().dungeonEndTimeStamp); // then whoever hasn't must leave
    if (const auto limit = SimpleTimeLimit::OnMainScreen(); limit && toBegin != 0)
        limit->TimeLimit(toBegin * 1000, Words("UI.DUNGEON.DPS.BASESCREEN.TIME_TO_START"));
    Game()._prevDpsState = -1; // the time is told anew
    UIManager::instance->Confirm_DPSStart(
        Words("UI.Notification.Title"),
        GameMain::GetTranslationFile("UI.DUNGEON.DPS.BASESCREEN.NOTICE", "<TIME>", TimeOfContest()));
}
void BSUI_DugeonInfo::ShowScore() {
    WriteText(Text_Score, FormatNumber(Game().DPSDungeonCurScore, "N0"));
}

void BSUI_DugeonInfo::DPSUI_SwitchToState(int state) {
    const std::string_view processes[] = {"DPSDungeonTimeProcess_IDLE", "DPSDungeonTimeProcess_Progressing",
                                          "DPSDungeonQuitTimeProcess_Progressing"};
    for (const std::string_view process : processes) CancelDelayed(process);
    ShowPart(LimitTimeCon, true);
    if (const auto limit = SimpleTimeLimit::OnMainScreen()) limit->OffTimeLimit(); // it has begun
    if (state < DamageContest::Waits || state > DamageContest::Leaves) return DPSTimeOff();
    if (state == DamageContest::Waits) _idleLastShown = -1;
    // The seconds change with those of the clock, so that none is skipped.
    const double now = Clock::ExactRealTime();
    const std::string_view process = processes[state - DamageContest::Waits];
    StartTimer(process, static_cast<float>(1 - (now - std::floor(now)) + 0.0001));
    RunAction(process);
}

void BSUI_DugeonInfo::DPSDungeonTimeProcess_IDLE() {
    ShowScore();
    const int left = static_cast<int>(Left(Game().dungeonEndTimeStamp));
    // It neither goes up nor skips a second when the server corrects it.
    _idleLastShown = _idleLastShown < 0 ? left : std::clamp(left, std::max(_idleLastShown - 1, 0), _idleLastShown);
    WriteText(Text_LimitTimeT, Words("BSUI_DugeonInfo.DPSDungeonTimeProcess_IDLE.1461.36"));
    Write(Text_LimitTime, TimeText(static_cast<uint32_t>(_idleLastShown)));
}
void BSUI_DugeonInfo::DPSDungeonTimeProcess_Progressing() {
    ShowScore();
    if (Game().DPSDungeonState != DamageContest::Fights) return;
    DPSRemainT = Left(Game().DPSDungeonEndTimeStamp);
    WriteText(Text_LimitTimeT, Words("BSUI_DugeonInfo.DPSDungeonTimeProcess_Progressing.1491.36"));
    Write(Text_LimitTime, TimeText(DPSRemainT), Color::Red);
}
void BSUI_DugeonInfo::DPSDungeonQuitTimeProcess_Progressing() {
    ShowScore();
    DPSRemainT = Left(Game().DPSDungeonQuitTimeStamp);
    WriteText(Text_LimitTimeT, Words("BSUI_DugeonInfo.DPSDungeonQuitTimeProcess_Progressing.1510.36"));
    Write(Text_LimitTime, TimeText(DPSRemainT), Color::Red);
    if (DPSRemainT == 0 && _quitZeroShown) return DPSTimeOff();
    _quitZeroShown = DPSRemainT == 0;
}
void BSUI_DugeonInfo::DPSTimeOff() {
    CancelDelayed("DPSDungeonTimeProcess_IDLE");
    CancelDelayed("DPSDungeonTimeProcess_Progressing");
    EndTimer("DPSDungeonQuitTimeProcess_Progressing", Text_LimitTime);
    ShowScore();
}
void BSUI_DugeonInfo::Click_DPSDungeon_RankingList() {
    UIManager::instance->Confirm_DPSDungeonRankList();
}

// --- The raid on a boss: until it comes, the fight, and until all must leave

void BSUI_DugeonInfo::MapCheck_BossRaidDungeon() {
    Begin(Kind::BossRaid, {BossRaidDungeonCon});
    basicRemainT = Left(Game().dungeonEndTimeStamp);
    if (basicRemainT == 0)
        BossRaidTimeOff();
    else
        StartTimer("BossRaidDungeonTimeProcess");
}
// A line of the panel that has nothing to tell isn't there.
static void ShowLine(const Ref<SceneObject>& panel, const char* name, bool on) {
    ShowPart(panel ? panel->FindBelow(name) : nullptr, on);
}
void BSUI_DugeonInfo::ShowHeadCount(const char* unitKey) {
    ShowPart(DungeonCon, true);
    ShowPart(BossRaidDungeonCon, true);
    const int players = Game().bossRaidDungeonPlayerCount;
    ShowLine(BossRaidDungeonCon, "Line_RaidTime", true);
    ShowLine(BossRaidDungeonCon, "Line_RaidCount", players > 0);
    ShowLine(BossRaidDungeonCon, "Line_RaidWon", false);
    const RaidRules& rules = OwnState<RaidRules>();
    const std::string rule = rules.On(rules.Here);
    ShowLine(BossRaidDungeonCon, "Line_RaidRule", !rule.empty());
    WriteText(Text_BossRaidRule, rule);
    if (players > 0) Write(Text_BossRaidHeadCount, std::to_string(players) + Words(unitKey));
}
void BSUI_DugeonInfo::BossRaidDungeonTimeProcess() {
    ShowHeadCount("BSUI_DugeonInfo.BossRaidDungeonTimeProcess.1583.66");
    if (Tick(Game().dungeonEndTimeStamp, "BossRaidDungeonTimeProcess", Text_BossRaidRemainTime))
        WriteText(Text_BossRaidRemainTimeT, Words("UI.BOSSRAID.SUMMON_TIME"));
    else
        StartTimer("BossRaidTimeProcess", 1);
}
void BSUI_DugeonInfo::BossRaidTimeProcess() {
    ShowHeadCount("BSUI_DugeonInfo.BossRaidTimeProcess.1617.66");
    BossRaidRemainT = Left(Game().bossraidEndTimeStamp);
    if (const int state = Game().bossRaidDungeonState;
        state == BossRaidState::IsWon || state == BossRaidState::IsLost) {
        CancelDelayed("BossRaidTimeProcess");
        return StartTimer("BossRaidExitTimeProcess", 1);
    }
    WriteText(Text_BossRaidRemainTimeT, Words("BSUI_DugeonInfo.BossRaidTimeProcess.1627.45"));
    Write(Text_BossRaidRemainTime, TimeText(BossRaidRemainT));
}
void BSUI_DugeonInfo::BossRaidExitTimeProcess() {
    ShowPart(DungeonCon, true);
    ShowLine(BossRaidDungeonCon, "Line_RaidWon", Game().bossRaidDungeonState == BossRaidState::IsWon);
    BossRaidRemainT = Left(Game().bossRaidDungeonExitTimeStamp);
    if (BossRaidRemainT == 0) return BossRaidTimeOff();
    WriteText(Text_BossRaidRemainTimeT, Words("BSUI_DugeonInfo.BossRaidExitTimeProcess.1650.45"));
    Write(Text_BossRaidRemainTime, TimeText(BossRaidRemainT));
}
// Whoever comes back into a raid under way finds no countdown yet.
void BSUI_DugeonInfo::BossRaidUpdate() {
    if (!IsOnMap(Map::BossRaid)) return;
    for (const std::string_view process :
         {"BossRaidDungeonTimeProcess", "BossRaidTimeProcess", "BossRaidExitTimeProcess"})
        if (IsDelayed(process)) return;
    StartTimer("BossRaidDungeonTimeProcess");
}
void BSUI_DugeonInfo::BossRaidTimeOff() {
    EndTimer("BossRaidExitTimeProcess", Text_BossRaidRemainTime);
    ShowLine(BossRaidDungeonCon, "Line_RaidTime", false);
    const bool hasPlayers = Game().bossRaidDungeonPlayerCount > 0;
    ShowLine(BossRaidDungeonCon, "Line_RaidCount", hasPlayers);
    const bool hasRanks = std::ranges::any_of(_ListItem_Rank, [](const auto& row) { return IsShown(row); });
    ShowPart(BossRaidDungeonCon, hasPlayers || hasRanks);
}

void BSUI_DugeonInfo::AskForBossRaid() {
    // The reward is told a little after the victory.
    const bool isOver = Game()._bBossRaidDungeon_Clear || Game().bossRaidDungeonState == BossRaidState::IsWon;
    Ask(isOver ? Words("UI.BOSSRAID.CONFIRM.DUNGEON_CLEAR")
               : ReplaceAll(Words("UI.BOSSRAID.CONFIRM.GIVE_UP"), "|", "\n"),
        &BSUI_DugeonInfo::BossRaidOut);
}
void BSUI_DugeonInfo::BossRaidOut() {
    Game().networkMain->BossRaid_Exit();
}

// --- Raids of clans

void BSUI_DugeonInfo::MapCheck_MunpaRaid() {
    Begin(Kind::MunpaRaid, {MunpaRaidCon}); // its time has a row of its own
    CountTo(Game().bangpaRaidEndTimeStamp, "MunpaRaidTimeProcess", Text_MunpaRaidTime);
}
void BSUI_DugeonInfo::MunpaRaidTimeProcess() {
    Tick(Game().bangpaRaidEndTimeStamp, "MunpaRaidTimeProcess", Text_MunpaRaidTime);
    const auto* raid = TextDataHolder::GetTextData_BangpaRaid().Return_RaidInfo(Game().dungeonCurID);
    if (raid && raid->i32TargetVal > 0 && Game().bangpaBossValue >= raid->i32TargetVal)
        WriteText(Text_MunpaRaidGoal, Words("UI.MUNPA_RAID.GOAL.DONE"));
}
void BSUI_DugeonInfo::MunpaRaidTextSet(int type) {
    WriteText(Text_MunpaRaidTimeTitle, Words("UI.MUNPA_RAID.TIME." + std::to_string(type)));
    WriteText(Text_MunpaRaidGoal, Words("UI.MUNPA_RAID.GOAL." + std::to_string(type)));
    if (IsShown(MunpaRaidCon) && !IsDelayed("MunpaRaidTimeProcess")) // that of the last stage has ended
        CountTo(Game().bangpaRaidEndTimeStamp, "MunpaRaidTimeProcess", Text_MunpaRaidTime);
}

void BSUI_DugeonInfo::MapCheck_MunpaRaidDungeon() {
    Begin(Kind::MunpaRaid, {BasicTimeCon});
    CountTo(Game().dungeonEndTimeStamp, "MunpaRaidDungeonTimeProcess", Text_BasicTime);
}
void BSUI_DugeonInfo::MunpaRaidDungeonTimeProcess() {
    Tick(Game().dungeonEndTimeStamp, "MunpaRaidDungeonTimeProcess", Text_BasicTime);
}

// --- Sieges

namespace {
struct BattleTimes {
    uint32_t Start = 0, End = 0;
    bool IsKnown = false;
};
BattleTimes TimesOfBattle() {
    const CastleState& known = Game();
    const auto times = [](const auto& state) -> BattleTimes {
        if (!state) return {};
        return {state->_uBattleStartTime, state->_uBattleEndTime, true};
    };
    if (Game().iNowCastleIndex == ServerCastle) return times(known._CastleStateTime);
    if (Game().iNowCastleIndex == CastleOfServers) return times(known._WorldCastleStateTime);
    return {};
}
} // namespace

// Whether there is anything to count; what of it, the labels tell.
bool BSUI_DugeonInfo::ShowCastlePhase() {
    const BattleTimes battle = TimesOfBattle();
    const uint32_t now = Game().GetTImestampNowRealTime();
    const bool isRunning = battle.Start < now;
    const bool isRegional = Game().iNowCastleIndex == ServerCastle;
    for (const Ref<SceneObject>& part : {_CastleDefenseCon, _CastlePointCon, _CastleRankingCon, _CastleRankingViewBtn})
        ShowPart(part, battle.IsKnown && isRegional && isRunning);
    basicRemainT = battle.IsKnown ? Left(isRunning ? battle.End : battle.Start) : 0;
    if (basicRemainT == 0) return false;
    WriteText(_Text_CastleLimitTimeT, Words(isRunning ? "UI.CASTLE_LIMITED.TIME" : "UI.CASTLE_LIMITED.READY_TIME"));
    return true;
}
// Twice the players are told how soon the battle begins. What has passed already isn't told any more.
static constexpr uint32_t FirstAlarm = 3600, SecondAlarm = 30; // seconds before
void BSUI_DugeonInfo::ArmCastleAlarms() {
    if (TimesOfBattle().Start < Game().GetTImestampNowRealTime()) return;
    _bFirstCastleAlarm = basicRemainT >= FirstAlarm;
    _bSecondCastleAlarm = basicRemainT >= SecondAlarm;
}

void BSUI_DugeonInfo::MapCheck_CastleMap() {
    Begin(Kind::Castle, {_CastleCon});
    ShowPart(ExitButton, false);                   // it has its own
    ShowPart(_CastleCon, TimesOfBattle().IsKnown); // a siege has its bar at the top
    WriteText(_Text_CastleDefenseT, Words("UI.CASTLE_DEFENSE.TEAM_TITLE"));
    WriteText(_Text_CastlePointT, Words("UI.CASTLE_POINT.TITLE"));
    WriteText(_Text_CastleRankingT, Words("UI.CASTLE_RANKING.TITLE"));
    CastleTimeUpdate();
}
void BSUI_DugeonInfo::CastleTimeUpdate() {
    if (!ShowCastlePhase()) return CastleTimeOff();
    ArmCastleAlarms();
    WriteText(_Text_CastleLimitTime, TimeText(basicRemainT));
    StartTimer("CastleTimeProcess");
}
void BSUI_DugeonInfo::CastleTimeProcess() {
    if (!ShowCastlePhase()) return CastleTimeOff();
    Write(_Text_CastleLimitTime, TimeText(basicRemainT));
    const auto alarm = [](bool& isArmed, const char* key) {
        Game().UIManager_->SimpleAlarmManager_->SetAlarm(Words(key), true);
        Game().SoundEffect("Narration_Siege01_Soon", SoundFrom::Field);
        isArmed = false;
    };
    if (_bFirstCastleAlarm && basicRemainT < FirstAlarm)
        alarm(_bFirstCastleAlarm, "UI.SIEGE.STATE.MSG.1");
    else if (_bSecondCastleAlarm && basicRemainT < SecondAlarm)
        alarm(_bSecondCastleAlarm, "UI.SIEGE.STATE.MSG.2");
}
// At the start of the battle the countdown goes on to its end.
void BSUI_DugeonInfo::CastleTimeOff() {
    if (Game().GetTImestampNowRealTime() >= TimesOfBattle().End)
        EndTimer("CastleTimeProcess", _Text_CastleLimitTime);
    else if (!IsDelayed("CastleTimeProcess"))
        StartTimer("CastleTimeProcess");
}

void BSUI_DugeonInfo::CastleRankingUpdate() {
    const CastleState& known = Game();
    int rank = 0, points = 0; // 0: the clan has none
    if (const Ref<PC> me = OwnCharacter(); me && me->munpaInfo)
        for (const auto& [place, clan] : known._Dic_CastlePointRanking)
            if (clan->u32MunpaUnique == me->munpaInfo->MunpaUnique) {
                rank = place;
                points = clan->i32Point;
                break;
            }
    WriteText(_Text_CastleDefense, PlayerText(known._strDefenceName));
    WriteText(_Text_CastleRanking,
              ReplaceAll(Words("UI.CASTLE_RANKING.MY_RANKING"), "<RANKING>", std::to_string(rank)));
    WriteText(_Text_CastlePoint, ReplaceAll(Words("UI.CASTLE_POINT.MY_POINT"), "<POINT>", Amount(points)));
}

void BSUI_DugeonInfo::CastleMapOut() {
    ClickTimeDungeonOut();
}
void BSUI_DugeonInfo::AskForCastle() {
    const bool isMaster = Game().munpa_Class == ToInt(MunpaMemberClass::Master);
    Ask(Words("UI.CASTLE_MAP.OUT.MSG"), &BSUI_DugeonInfo::CastleOut, isMaster ? Words("UI.CASTLE_MAP.OUT.MASTER") : "");
}
void BSUI_DugeonInfo::CastleOut() {
    CancelDelayed("CastleTimeProcess");
    const int castle = Game().iNowCastleIndex;
    Game().networkMain->SendCastleBattleMap(castle == 0 ? ServerCastle : castle, BattleMove::Leave);
}
void BSUI_DugeonInfo::ClickCastleRanking() {
    UIManager::instance->Confirm_CastleRankingInfo();
}

// --- The forsaken land: three floors, each of which leads to the two others

void BSUI_DugeonInfo::MapCheck_ForsakenLand() {
    Begin(Kind::ForsakenLandDungeon, {LimitTimeCon, _ForsakenLandInfoCon, _ForsakenLandMoveFloorButtonCon});
    UpdateForsakenLand_CurFloorText();
    Update_ForsakenLand_ScoreText();
    CountTo(Game().dungeonEndTimeStamp, "ForsakenLandDungeonTimeProcess", Text_LimitTime);
}
void BSUI_DugeonInfo::ForsakenLandDungeonTimeProcess() {
    Tick(Game().dungeonEndTimeStamp, "ForsakenLandDungeonTimeProcess", Text_LimitTime);
}

BSUI_DugeonInfo::FloorsBeside BSUI_DugeonInfo::SetForsakenFloorValue(int iCurFloor) {
    switch (iCurFloor) {
    case 0: return {1, 2};
    case 1: return {0, 2};
    case 2: return {0, 1};
    default: return {-1, -1};
    }
}
int BSUI_DugeonInfo::AskedFloor() const {
    const FloorsBeside floors = SetForsakenFloorValue(Game().iForsakenLand_CurFloor);
    return iClick_ForsakenLand_NextFloorType == LeftButton ? floors.Left : floors.Right;
}
void BSUI_DugeonInfo::UpdateForsakenLand_CurFloorText() {
    const FloorsBeside beside = SetForsakenFloorValue(Game().iForsakenLand_CurFloor);
    const auto write = [](const Ref<Text>& label, const char* key, int floor) {
        WriteText(label, ReplaceAll(Words(key), "<FLOOR>", std::to_string(floor + 1)));
    };
    constexpr const char* ToFloor = "UI.BaseScreen.BSUI_DugeonInfo.ForsakenLand.NextFloor.Text";
    write(Text_ForsakenLand_NextFloor_Left, ToFloor, beside.Left);
    write(Text_ForsakenLand_NextFloor_Right, ToFloor, beside.Right);
    write(Text_ForsakenLand_Floor, "UI.BaseScreen.BSUI_DugeonInfo.ForsakenLand.Here.Text",
          Game().iForsakenLand_CurFloor);
}

void BSUI_DugeonInfo::Update_ForsakenLand_Gauge(float fGaugeFill) {
    if (Image_ForsakenLand_Gauge) Image_ForsakenLand_Gauge->SetFillAmount(fGaugeFill);
}
void BSUI_DugeonInfo::Update_ForsakenLand_ScoreText() {
    const TextData_ForsakenLandInfo& floors = TextDataHolder::GetTextData_ForsakenLandInfo();
    const int score = Game().iForsakenLandRankInfo_MyScore;
    constexpr int Sections = 3; // each with a goal, from which the next one begins
    int section = 1, begin = 0, goal = floors.GetOpenFloorMaxValue(0);
    while (section < Sections && score >= goal) {
        begin = goal;
        goal = floors.GetOpenFloorMaxValue(section++);
    }
    const bool isFull = score >= goal;
    const float gauge = isFull         ? 1
                        : goal > begin ? static_cast<float>(score - begin) / static_cast<float>(goal - begin)
                                       : 0;
    bIsOpenNextMoveBtn_Left = section == Sections;
    bIsOpenNextMoveBtn_Right = isFull;
    Update_ForsakenLand_Gauge(gauge);
    WriteText(Text_ForsakenLand_Score, Amount(score));
    WriteText(Text_ForsakenLand_CurFloor_Title,
              std::to_string(section) + Words("UI.BaseScreen.BSUI_DugeonInfo.ForsakenLand.OpenNextFloorSection.Text"));
    WriteText(Text_ForsakenLand_InfoDesc,
              isFull ? Words("UI.BaseScreen.BSUI_DugeonInfo.ForsakenLand.Desc.Text2")
                     : GameMain::GetTranslationFile("UI.BaseScreen.BSUI_DugeonInfo.ForsakenLand.Desc.Text1", "<SCORE>",
                                                    Amount(goal)));
    const auto showButton = [](const Ref<Text>& label, bool on) {
        if (label) ShowPart(label->Object().Parent(), on);
    };
    showButton(Text_ForsakenLand_NextFloor_Left, bIsOpenNextMoveBtn_Left);
    showButton(Text_ForsakenLand_NextFloor_Right, bIsOpenNextMoveBtn_Right);
    ShowPart(_ForsakenLandMoveFloorButtonCon, bIsOpenNextMoveBtn_Left || bIsOpenNextMoveBtn_Right);
}

void BSUI_DugeonInfo::ClickForsakenLandRanking() {
    Game().networkMain->SendForsakenLand_Ranking(LandRanking::Inside);
}
void BSUI_DugeonInfo::ClickForsakenLand_NextFloor(LandButton button) {
    iClick_ForsakenLand_NextFloorType = button;
    After("Co_SendForsakenLand_Move_Floor", 0.3f,
          [floor = AskedFloor()] { Game().networkMain->SendForsakenLand_Move_Floor(floor); });
}

// --- Hunting grounds of all servers

void BSUI_DugeonInfo::ShowWorldHuntMessage(const char* key, int coinType) {
    const std::string coin = GameNames::CoinName(enum_CoinType{coinType});
    UIManager::instance->Confirm_BossAppearMsg(ReplaceAll(Words(key), "<COINTYPE>", coin));
}
void BSUI_DugeonInfo::UpdateWorldHuntRemainCount(int iRemainder, int iCoinType) {
    WriteText(_Text_Remainder, std::to_string(iRemainder) + "%");
    if (_Image_Remainder) _Image_Remainder->SetFillAmount(static_cast<float>(iRemainder) / 100);
    if (iRemainder <= 0) ShowWorldHuntMessage("SYSTEM.WORLD_HUNT.GOOD_REMAINDER_OVER", iCoinType);
}
void BSUI_DugeonInfo::UpdateWorldHuntLimitCount(int iLimit, int iLimitMax, int iCoinType) {
    WriteText(_Text_Limit, Amount(iLimit) + " / " + Amount(iLimitMax));
    if (_Image_Limit)
        _Image_Limit->SetFillAmount(iLimitMax < 1 ? 0 : static_cast<float>(iLimit) / static_cast<float>(iLimitMax));
    // The server tells it on other maps, and in their stores, too.
    const bool isHunting = IsOnMap(Map::WorldHunting) || IsOnMap(Map::IntegrationWorldHunting);
    if (iLimitMax >= 1 && iLimit >= iLimitMax && isHunting &&
        !UIManager::instance->IsUIConActive(enum_UICon::UICon_Store))
        ShowWorldHuntMessage("SYSTEM.WORLD_HUNT.GOOD_LIMIT_OVER", iCoinType);
}
