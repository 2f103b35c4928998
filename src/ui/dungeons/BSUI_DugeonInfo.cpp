#include "ui/dungeons/BSUI_DugeonInfo.h"

#include "engine/Clock.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/Castles.h"
#include "protocol/enums/Clans.h"
#include "protocol/enums/Dungeons.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/ClanRaids.h"
#include "tables/dungeons/TextData_DailyDungeon.h"
#include "tables/dungeons/TextData_SpecialDungeonInfo.h"
#include "ui/dungeons/BSUI_TimeOut.h"
#include "ui/dungeons/LeavingFor.h"
#include "ui/dungeons/Listitem_BSUI_BossRaidRank.h"
#include "ui/dungeons/UICon_Confirm_PartyDungeon_Reward.h"
#include "ui/events/QuizUIContainer.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/training/BSUI_TrainingInfo.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/settings/SaveModeCon.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(BSUI_DugeonInfo, Component,
          FIELDS(DungeonCon, BasicTimeCon, ChargeTimeCon, LimitTimeCon, NoPotionsCon, NextButtonCon, RetryButtonCon,
                 Text_BasicTimeT, Text_BasicTime, Text_ChargeTime, Text_LimitTimeT, Text_LimitTime, PartyDungeonReward,
                 CooperateDungeonCon, CooperateGageCon, CooperateBossCon, Image_CooperateGage, Text_CooperateBossCount,
                 Text_CooperateComment, LawnesslessDungeonCon, Text_LawnesslessCurrentScore,
                 Text_LawnesslessCurrentRank, MunpaRaidCon, Text_MunpaRaidTimeTitle, Text_MunpaRaidTime,
                 Text_MunpaRaidGoal, BossRaidDungeonCon, Text_BossRaidRemainTimeT, Text_BossRaidRemainTime,
                 Text_BossRaidHeadCount, Text_BossRaidRule, _ListItem_Rank, DPSDungeonCon, Text_Score,
                 RankingDungeonCon, RankingDungeonTimeCon, RankingDungeonMonsterCon, Text_RankingDungeonRound,
                 Text_RankinDungeonTime, Text_RankinDungeonTimeT, Text_RankinDungeonRemainNPC, ExitButton,
                 QuestDungeonExitButton, _CastleCon, _CastleDefenseCon, _CastlePointCon, _CastleRankingCon,
                 _CastleRankingViewBtn, _Text_CastleLimitTimeT, _Text_CastleLimitTime, _Text_CastleDefenseT,
                 _Text_CastleDefense, _Text_CastlePointT, _Text_CastlePoint, _Text_CastleRankingT, _Text_CastleRanking,
                 _WorldHuntGoodsInfoCon, _Image_Remainder, _Image_Limit, _Text_Remainder, _Text_Limit,
                 _ForsakenLandInfoCon, _ForsakenLandMoveFloorButtonCon, Text_ForsakenLand_Score,
                 Text_ForsakenLand_CurFloor_Title, Text_ForsakenLand_InfoDesc, Text_ForsakenLand_NextFloor_Left,
                 Text_ForsakenLand_NextFloor_Right, Text_ForsakenLand_Floor, Image_ForsakenLand_Gauge),
          ACTIONS(ClickTimeDungeonOut, ClickQuestDungeonOut, ClickNextInfinityDungeon, ClickRetryInfinityDungeon,
                  CastleMapOut, ClickCastleRanking, ClickForsakenLandRanking, ClickForsakenLand_NextFloor,
                  Click_DPSDungeon_RankingList, ClickAnarchyRanking, DungeonTimeProcess, MunpaDungeonTimeProcess,
                  IE_DungeonTimeProcess_Daily, PartyDungeonTimeProcess, InfinityTowerTimeProcess,
                  LawnesslessDungeonTimeProcess, RankingDungeonTimeProcess, RankingDungeonIdleTimeProcess,
                  CooperateDungeonTimeProcess, DPSDungeonTimeProcess_IDLE, DPSDungeonTimeProcess_Progressing,
                  DPSDungeonQuitTimeProcess_Progressing, BossRaidDungeonTimeProcess, BossRaidTimeProcess,
                  BossRaidExitTimeProcess, MunpaRaidTimeProcess, MunpaRaidDungeonTimeProcess, CastleTimeProcess,
                  ForsakenLandDungeonTimeProcess, TimeDungeonOut, TimeDungeonOut_Daily))

using Kind = Enum_DungeonType;
using Map = enum_MapType;

// --- What all views share

uint32_t BSUI_DugeonInfo::Left(uint32_t end) {
    const uint32_t now = Game().GetTImestampNowRealTime();
    return end > now ? end - now : 0;
}
std::string BSUI_DugeonInfo::TimeText(uint32_t seconds) {
    return DurationText(seconds);
}
void BSUI_DugeonInfo::Write(const Ref<Text>& label, const std::string& text, const Color& color) {
    if (!label) return;
    label->SetColor(color);
    label->SetText(text);
}

void BSUI_DugeonInfo::AllOffDungeonCon() {
    for (const Ref<SceneObject>& part :
         {DungeonCon, ChargeTimeCon, BasicTimeCon, LimitTimeCon, NoPotionsCon, NextButtonCon, RetryButtonCon,
          LawnesslessDungeonCon, MunpaRaidCon, CooperateDungeonCon, BossRaidDungeonCon, DPSDungeonCon,
          RankingDungeonCon, _CastleCon, _WorldHuntGoodsInfoCon, _ForsakenLandInfoCon, _ForsakenLandMoveFloorButtonCon})
        ShowPart(part, false);
    ShowPart(Text_CooperateComment, false);
    ShowPart(PartyDungeonReward, false);
}
void BSUI_DugeonInfo::Begin(Kind type, std::initializer_list<Ref<SceneObject>> parts) {
    DungeonType = type;
    AllOffDungeonCon();
    ShowPart(DungeonCon, true);
    for (const Ref<SceneObject>& part : parts) ShowPart(part, true);
    WriteText(Text_LimitTimeT, // the contest of damage counts other times, too
              Words("BSUI_DugeonInfo.DPSDungeonTimeProcess_Progressing.1491.36"));
}

void BSUI_DugeonInfo::Stop_DungeonTime() {
    CancelAllDelayed();
    StopAllRoutines();
}
void BSUI_DugeonInfo::StartTimer(std::string_view process, float first) {
    CancelDelayed(process);
    Repeat(process, first, 1);
}
void BSUI_DugeonInfo::EndTimer(std::string_view process, const Ref<Text>& label) {
    CancelDelayed(process);
    Dash(label);
}
void BSUI_DugeonInfo::CountTo(uint32_t end, std::string_view process, const Ref<Text>& label) {
    basicRemainT = Left(end);
    if (basicRemainT == 0)
        EndTimer(process, label);
    else
        StartTimer(process);
}
bool BSUI_DugeonInfo::Tick(uint32_t end, std::string_view process, const Ref<Text>& label) {
    basicRemainT = Left(end);
    if (basicRemainT == 0)
        EndTimer(process, label);
    else
        Write(label, TimeText(basicRemainT));
    return basicRemainT != 0;
}

void BSUI_DugeonInfo::Ask(const std::string& text, void (BSUI_DugeonInfo::*agreed)(), const std::string& notes) {
    AskWhether(
        text, [this, agreed] { LeavingFor::Leave([this, agreed] { (this->*agreed)(); }); }, notes);
}
void BSUI_DugeonInfo::AskWhether(const std::string& text, const std::function<void()>& agreed,
                                 const std::string& notes) {
    const auto answered = [agreed](bool confirm) {
        if (confirm)
            agreed();
        else
            LeavingFor::Stays();
    };
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, {this, answered}, {.Content = text, .Notes = notes});
}

// --- The view of a map

// Whoever signs in there hasn't chosen it. The time that is left is known from before, and the map leads to its
// dungeon.
static void RecallDungeon() {
    GameMain& game = Game();
    const auto end = std::max(game.dungeonEndTimeStamp, game.dungeonEndTimeStamp_Charge);
    if (game.dungeonCurID != 0 || end <= game.GetTImestampNowRealTime()) return;
    const auto* here = TextDataHolder::GetTextData_SpecialDungeonInfo().GetDungeonInfoByMapIndex(game.MyMapIndex);
    if (!here) return;
    game.dungeonCurID = here->iDungeon_Index;
    game.dungeonCurFloor = here->iDungeon_Floor;
    game.bCurDungeon = true;
}

const std::map<Map, BSUI_DugeonInfo::View>& BSUI_DugeonInfo::Views() {
    using Panel = BSUI_DugeonInfo;
    // Other kinds of maps have neither a view nor a way out; a quiz opens its panel by itself.
    static const std::map<Map, View> views{
        {Map::Normal, {.Show = &Panel::ShowTraining}},
        {Map::SpecialDungeon,
         {.Show = &Panel::ShowTimeDungeon, .Exit = MapExit::TimedDungeon, .Leave = &Panel::AskForTimeDungeon}},
        {Map::AllianceMap, {.Exit = MapExit::Alliance}},
        {Map::CastleMap, {.Show = &Panel::MapCheck_CastleMap, .Exit = MapExit::Dungeon, .Leave = &Panel::AskForCastle}},
        {Map::TrainingCave, {.Show = &Panel::MapCheck_Infinity, .Leave = &Panel::AskForTower}},
        {Map::PartyDungeon, {.Show = &Panel::ShowPartyDungeon, .Exit = MapExit::Dungeon, .Leave = &Panel::AskForParty}},
        {Map::BossArea, {.Show = &Panel::ShowBossArea}},
        {Map::BangpaBossRaidField,
         {.Show = &Panel::MapCheck_MunpaRaid,
          .Exit = MapExit::Dungeon,
          .Question = "UI.DUNGEON.OUT.MSG.7",
          .Leave = &Panel::ClanRaidOut}},
        {Map::WorldBangPa, {.Show = &Panel::ShowClanWar}},
        {Map::QuestDungeon,
         {.Show = &Panel::ShowQuestDungeon,
          .Exit = MapExit::Dungeon,
          .Question = "UI.DUNGEON.OUT.MSG.1",
          .Leave = &Panel::QuestDungeonOut}},
        {Map::CooperateDungeon,
         {.Show = &Panel::MapCheck_CooperateDungeon,
          .Exit = MapExit::Dungeon,
          .Leave = &Panel::AskForCooperateDungeon}},
        {Map::LawnesslessDungeon,
         {.Show = &Panel::MapCheck_LawnesslessDungeon,
          .Exit = MapExit::Dungeon,
          .Question = "BSUI_DugeonInfo.ClickTimeDungeonOut.695.100",
          .Leave = &Panel::TimeDungeonOut}},
        {Map::BossRaid,
         {.Show = &Panel::MapCheck_BossRaidDungeon, .Exit = MapExit::Dungeon, .Leave = &Panel::AskForBossRaid}},
        {Map::DPS,
         {.Show = &Panel::MapCheck_DPSDungeon,
          .Exit = MapExit::Dungeon,
          .Question = "UI.DUNGEON.OUT.MSG.0",
          .Leave = &Panel::TimeDungeonOut}},
        {Map::RankingDungeon,
         {.Show = &Panel::MapCheck_RankingDungeon,
          .Exit = MapExit::Dungeon,
          .Question = "UI.DUNGEON.OUT.MSG.0",
          .Leave = &Panel::TimeDungeonOut}},
        {Map::MunpaDungeon,
         {.Show = &Panel::ShowClanDungeon,
          .Exit = MapExit::Dungeon,
          .Question = "UI.DUNGEON.OUT.MSG.0",
          .Leave = &Panel::MunpaDungeonOut}},
        {Map::MunpaRaidDungeon,
         {.Show = &Panel::MapCheck_MunpaRaidDungeon,
          .Exit = MapExit::Dungeon,
          .Question = "UI.DUNGEON.OUT.MSG.7",
          .Leave = &Panel::TimeDungeonOut}},
        {Map::WorldHunting,
         {.Show = &Panel::MapCheck_WorldHunting,
          .Exit = MapExit::Dungeon,
          .Question = "UI.DUNGEON.OUT.MSG.8",
          .Leave = &Panel::WorldHuntOut}},
        {Map::IntegrationWorldHunting,
         {.Show = &Panel::MapCheck_WorldHunting,
          .Exit = MapExit::Dungeon,
          .Question = "UI.DUNGEON.OUT.MSG.9",
          .Leave = &Panel::WorldHuntOut}},
        {Map::ForsakenLandDungeon,
         {.Show = &Panel::MapCheck_ForsakenLand,
          .Exit = MapExit::Dungeon,
          .Question = "UI.BaseScreen.BSUI_DugeonInfo.ForsakenLand.Dungeon.Out.Text",
          .Leave = &Panel::WorldHuntOut}},
    };
    return views;
}
const BSUI_DugeonInfo::View* BSUI_DugeonInfo::ViewOf(Map type) {
    const auto view = Views().find(type);
    return view == Views().end() ? nullptr : &view->second;
}
MapExit BSUI_DugeonInfo::ExitOf(Map type) {
    const View* view = ViewOf(type);
    return view ? view->Exit : MapExit::None;
}

// What other panels show on some maps only. A siege also tells of itself in the field, by an icon.
static void ShowOtherPanels() {
    const Ref<BaseScreenUI> screen = MainScreen();
    if (!screen) return;
    if (screen->BSUI_TimeOut_) screen->BSUI_TimeOut_->AllOff();
    if (screen->bSUI_TrainingInfo) ShowPart(screen->bSUI_TrainingInfo->TrainingCon, false);
    if (!IsOnMap(Map::QuizMap)) ShowPart(screen->Object().GetComponentInChildren<QuizUIContainer>(true), false);
    screen->SiegeIcon_FieldCheck();
    screen->QuestCon_StateChange();
    screen->CastleState_Tab();
    if (!IsOnCastleMap()) {
        screen->OccupyTime_End();
        screen->SiegeSignboard_Active(false);
    }
    screen->Init_Free_For_All();
}

void BSUI_DugeonInfo::MapCheck() {
    Stop_DungeonTime();
    ShowOtherPanels();
    RecallDungeon();
    ShowPart(ExitButton, true);
    ShowPart(QuestDungeonExitButton, false);
    const std::shared_ptr<MapInfo> map = CurrentMap();
    if (!map) return;
    if (map->MapType != Map::ForsakenLandDungeon && IsShown(_ForsakenLandInfoCon) &&
        Game().iForsakenLandRankInfo_MyScore > 0)
        Game().networkMain->SendForsakenLand_Result();
    if (map->MapType != Map::DPS) // whoever never began is taken out, too
        UIManager::instance->CloseUI(enum_UICon::UICon_Confirm_DPSDungeonStart);
    if (map->MapType != Map::PartyDungeon) partyEnd = 0; // the next one has a limit of its own
    AllOffDungeonCon();
    if (const View* view = ViewOf(map->MapType); view && view->Show) (this->*view->Show)();
}

void BSUI_DugeonInfo::ShowBossArea() {
    if (const auto field = OnScreen(&BaseScreenUI::BSUI_TimeOut_)) field->StartTimeCount_WithButton({e_Type::BossArea});
}
void BSUI_DugeonInfo::ShowClanWar() {
    if (const auto field = OnScreen(&BaseScreenUI::BSUI_TimeOut_))
        field->StartTimeCount_WithButton(
            {e_Type::WorldBangPa_RemainTime, e_Type::WorldBangPa_AddTime, e_Type::WorldBangPa_Exit});
}
void BSUI_DugeonInfo::ShowTraining() {
    if (const auto training = OnScreen(&BaseScreenUI::bSUI_TrainingInfo)) training->MapCheck();
}
// Those of a day have a time of their own.
void BSUI_DugeonInfo::ShowTimeDungeon() {
    if (TextDataHolder::GetTextData_DailyDungeon().dic_DailyDungeon.Contains(Game().dungeonCurID))
        return MapCheck_Daliy();
    if (!KnowsDungeon()) return;
    DungeonType = Kind::Dungeon;
    SetDungeonTime();
}
void BSUI_DugeonInfo::MapCheck_Daliy() {
    Begin(Kind::Daily, {BasicTimeCon});
    Write(Text_BasicTime, "-");
    WriteText(Text_BasicTimeT, Words("UI.Dungeon.DungeonTime"));
    constexpr int Seconds = 300;
    iDailyTimer = Seconds * 1000;
    dailyEnd = Clock::ExactRealTime() + Seconds;
    Game().dungeonEndTimeStamp = Game().GetTImestampNowRealTime() + Seconds; // for the older minimap
    Game().dungeonEndTimeStamp_Charge = 0;
    Repeat("IE_DungeonTimeProcess_Daily", 0, 0);
}
void BSUI_DugeonInfo::ShowQuestDungeon() {
    Begin(Kind::Dungeon, {QuestDungeonExitButton});
    ShowPart(ExitButton, false);
}

void BSUI_DugeonInfo::MapCheck_WorldHunting() {
    const bool isOwn = IsOnMap(Map::WorldHunting); // of this server
    DungeonType = isOwn ? Kind::WorldHunting : Kind::IntegrationWorldHunting;
    SetDungeonTime();
    if (isOwn) ShowPart(_WorldHuntGoodsInfoCon, true);
}

// --- Dungeons with a basic and a charged time

static const _TextData_SpecialDungeonInfo* CurrentFloor() {
    const auto& dungeons = TextDataHolder::GetTextData_SpecialDungeonInfo().m_dicTextData_AllSpecialDungeonInfo;
    const auto* floors = dungeons.Find(Game().dungeonCurID);
    return floors ? floors->Get(Game().dungeonCurFloor) : nullptr;
}
bool BSUI_DugeonInfo::KnowsDungeon() const {
    const auto& dungeons = TextDataHolder::GetTextData_SpecialDungeonInfo().m_dicTextData_AllSpecialDungeonInfo;
    if (!dungeons.Contains(Game().dungeonCurID)) return false;
    return CurrentFloor() ||
           TextDataHolder::GetTextData_MunpaDungeonInfo().m_dicTextData_DungeonMap.Contains(Game().MyMapIndex);
}

void BSUI_DugeonInfo::ShowDungeonTime() {
    const _TextData_SpecialDungeonInfo* floor = CurrentFloor();
    const bool canCharge = floor && floor->iDungeon_Charging_Item != 0;
    ShowPart(DungeonCon, true);
    ShowPart(BasicTimeCon, true);
    ShowPart(ChargeTimeCon, canCharge);
    Write(Text_BasicTime, "-");
    Write(Text_ChargeTime, "-");
    WriteText(Text_BasicTimeT, Words(canCharge ? "UI.Dungeon.BaseTime" : "UI.Dungeon.DungeonTime"));
}
void BSUI_DugeonInfo::SetDungeonTime() {
    AllOffDungeonCon();
    ShowDungeonTime();
    basicRemainT = Left(Game().dungeonEndTimeStamp);
    chargeRemainT = Left(Game().dungeonEndTimeStamp_Charge);
    if (basicRemainT != 0 || chargeRemainT != 0)
        StartTimer("DungeonTimeProcess");
    else
        TimeOff();
}
void BSUI_DugeonInfo::ShowClanDungeon() {
    Begin(Kind::MunpaDungeon, {BasicTimeCon, ChargeTimeCon});
    if (!KnowsDungeon()) return;
    basicRemainT = Left(Game().dungeonEndTimeStamp);
    chargeRemainT = Left(Game().dungeonEndTimeStamp_Charge);
    if (basicRemainT == 0 && chargeRemainT == 0)
        MunpaDungeonTimeOff();
    else
        StartTimer("MunpaDungeonTimeProcess");
}

void BSUI_DugeonInfo::DungeonTimeProcess() {
    CountDungeon(&BSUI_DugeonInfo::TimeOff);
}
void BSUI_DugeonInfo::MunpaDungeonTimeProcess() {
    CountDungeon(&BSUI_DugeonInfo::MunpaDungeonTimeOff);
}
// The charged time ends behind the basic one, and doesn't run before that is over.
static uint32_t ChargedBehind(uint32_t basic, uint32_t charged) {
    constexpr uint32_t Hour = 3600;
    if (basic == 0) return charged;
    const uint32_t more = charged > basic ? charged - basic : 0;
    return more % Hour == Hour - 1 ? more + 1 : more; // whole hours read as such
}
void BSUI_DugeonInfo::CountDungeon(void (BSUI_DugeonInfo::*timeOff)()) {
    basicRemainT = Left(Game().dungeonEndTimeStamp);
    chargeRemainT = Left(Game().dungeonEndTimeStamp_Charge);
    if (basicRemainT == 0 && chargeRemainT == 0) return (this->*timeOff)();
    const bool isCharged = chargeRemainT != 0;
    if (basicRemainT != 0)
        Write(Text_BasicTime, TimeText(basicRemainT));
    else
        Dash(Text_BasicTime);
    if (isCharged)
        Write(Text_ChargeTime, TimeText(ChargedBehind(basicRemainT, chargeRemainT)));
    else
        Dash(Text_ChargeTime);
    ShowPart(ChargeTimeCon, isCharged);
    // The only time is simply what is left.
    WriteText(Text_BasicTimeT, Words(isCharged ? "UI.Dungeon.BaseTime" : "UI.Dungeon.DungeonTime"));
    const UIManager& windows = *UIManager::instance;
    if (Game().SaveModeCheck && windows.UI_SaveMode_SaveModeCon)
        windows.UI_SaveMode_SaveModeCon->SetRemainDungeonTime(isCharged ? chargeRemainT : basicRemainT);
}

void BSUI_DugeonInfo::TimeOff() {
    constexpr float SecondsToLeave = 3;
    CancelDelayed("CooperateDungeonTimeProcess");
    EndTimer("DungeonTimeProcess", Text_BasicTime);
    Dash(Text_ChargeTime);
    CancelDelayed("TimeDungeonOut");
    After("TimeDungeonOut", SecondsToLeave);
}
void BSUI_DugeonInfo::MunpaDungeonTimeOff() {
    EndTimer("MunpaDungeonTimeProcess", Text_BasicTime);
    Dash(Text_ChargeTime);
}

// --- The daily dungeon

void BSUI_DugeonInfo::IE_DungeonTimeProcess_Daily() {
    constexpr float SecondsToEnd = 3;
    const Ref<PC> me = OwnCharacter();
    const double left = dailyEnd - Clock::ExactRealTime();
    if (left > 0 && !(me && me->deadOrAlive == DeadOrAlive::DEAD)) return WriteText(Text_BasicTime, ClockText(left));
    EndTimer("IE_DungeonTimeProcess_Daily", Text_BasicTime);
    Dash(Text_ChargeTime);
    After("TimeDungeonOut_Daily", SecondsToEnd);
}
void BSUI_DugeonInfo::TimeDungeonOut_Daily() {
    TimeDungeonOutResult_Daily();
}
void BSUI_DugeonInfo::TimeDungeonOutResult_Daily() {
    CancelDelayed("TimeDungeonOut_Daily");
    CancelDelayed("IE_DungeonTimeProcess_Daily");
}

// --- The way out

const BSUI_DugeonInfo::View* BSUI_DugeonInfo::WayOut() {
    const std::shared_ptr<MapInfo> map = CurrentMap();
    const View* view = map ? ViewOf(map->MapType) : nullptr;
    return view && view->Leave ? view : nullptr;
}
bool BSUI_DugeonInfo::AsksToLeave() {
    const auto panel = OnScreen(&BaseScreenUI::BSUI_DugeonInfo_);
    if (!panel || !WayOut()) return false;
    panel->ClickTimeDungeonOut();
    return true;
}
void BSUI_DugeonInfo::ClickTimeDungeonOut() {
    const View* way = WayOut();
    if (!way) return;
    LeavingFor::Stays();
    if (way->Question)
        Ask(Words(way->Question), way->Leave);
    else
        (this->*way->Leave)();
}
void BSUI_DugeonInfo::AskForTimeDungeon() {
    if (DungeonType == Kind::Daily)
        Ask(Words("UI.DUNGEON.OUT.MSG.2"), &BSUI_DugeonInfo::ConfirmDailyOut);
    else
        Ask(Words("UI.DUNGEON.OUT.MSG.1"), &BSUI_DugeonInfo::TimeDungeonOut);
}
void BSUI_DugeonInfo::AskForParty() { // after a victory the answer may take its time: none is waited for
    AskWhether(Words("UI.DUNGEON.OUT.MSG.3"), [this] { PartyOut(); });
}
void BSUI_DugeonInfo::AskForCooperateDungeon() {
    std::string text = Words("UI.DUNGEON.OUT.MSG.6");
    if (!_bCooperateClear) text += "\n" + Words("UI.DUNGEON.OUT.MSG.6_NONE_CLEAR");
    Ask(text, &BSUI_DugeonInfo::TimeDungeonOut);
}

void BSUI_DugeonInfo::TimeDungeonOutResult() {
    CancelDelayed("TimeDungeonOut");
    CancelDelayed("DungeonTimeProcess");
    if (IsOnMap(Map::DPS)) UIManager::instance->CloseUI(enum_UICon::UICon_Confirm_DPSDungeonStart);
}
void BSUI_DugeonInfo::TimeDungeonOut() {
    TimeDungeonOutResult();
    Game().networkMain->DungeonOut();
}
void BSUI_DugeonInfo::ConfirmDailyOut() {
    Ask(Words("UI.DUNGEON.OUT.MSG.4"), &BSUI_DugeonInfo::PlayerDungeonOut_Daily);
}
void BSUI_DugeonInfo::PlayerDungeonOut_Daily() {
    TimeDungeonOutResult_Daily();
    Game().networkMain->Daily_Dungeon_Out();
}
void BSUI_DugeonInfo::ClanRaidOut() {
    Game().networkMain->MunpaRaidEntry(Game().dungeonCurID, Game().dungeonCurLv, ToInt(RaidProcess_Type::Exit));
}
void BSUI_DugeonInfo::MunpaDungeonOut() {
    CancelDelayed("MunpaDungeonTimeProcess");
    Game().networkMain->SendCastleDungeonEnter(0, 0, CP_MUNPA_CASTLE_RAID_DUNGEON_ENTER::Leaves);
}
void BSUI_DugeonInfo::WorldHuntOut() {
    Game().networkMain->DungeonOut();
}

void BSUI_DugeonInfo::ClickQuestDungeonOut() {
    ClickTimeDungeonOut();
}
void BSUI_DugeonInfo::QuestDungeonOut() {
    TimeDungeonOutResult();
    if (Game().bautoQuest) UIManager::instance->BaseScreenUI_->ClickAutoQuest();
    Game().networkMain->QuestProcess(ToInt(QUEST_MSG_TYPE::QUEST_MSG_ESCAPE), 0);
}
