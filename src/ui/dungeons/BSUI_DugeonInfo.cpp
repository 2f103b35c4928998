/*
 * Chooses what a panel shows for the current map, and how the player leaves it, from one table
 * keyed by map type. MapCheck stops the timers and hides the parts of the map before, then calls
 * the Show function of the table's entry. Begin and the helpers for labels and timers serve such
 * views: StartTimer repeats a named process each second, and Tick writes the time left and cancels
 * the process at 0. Some maps show their time in two other panels, which HideOtherTimes clears
 * first.
 */
#include "ui/dungeons/BSUI_DugeonInfo.h"

#include "engine/Clock.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/rules/PlaceRules.h"
#include "game/rules/PotionRules.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/Castles.h"
#include "protocol/enums/Clans.h"
#include "protocol/enums/Quests.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TextData_SpecialDungeonInfo.h"
#include "ui/dungeons/BSUI_TimeOut.h"
#include "ui/dungeons/Listitem_BSUI_BossRaidRank.h"
#include "ui/dungeons/UICon_Confirm_PartyDungeon_Reward.h"
#include "ui/framework/CountDown.h"
#include "ui/growth/training/BSUI_TrainingInfo.h"
#include "ui/hud/BaseScreenUI.h"

COMPONENT(BSUI_DugeonInfo, Component,
          FIELDS(DungeonCon, BasicTimeCon, ChargeTimeCon, LimitTimeCon, NoPotionsCon, NextButtonCon, RetryButtonCon,
                 Text_BasicTimeT, Text_BasicTime, Text_ChargeTime, Text_LimitTimeT, Text_LimitTime, PartyDungeonReward,
                 CooperateDungeonCon, CooperateGageCon, CooperateBossCon, Image_CooperateGage, Text_CooperateBossCount,
                 Text_CooperateComment, LawnesslessDungeonCon, Text_LawnesslessCurrentScore,
                 Text_LawnesslessCurrentRank, MunpaRaidCon, Text_MunpaRaidTimeTitle, Text_MunpaRaidTime,
                 Text_MunpaRaidGoal, BossRaidDungeonCon, Text_BossRaidRemainTimeT, Text_BossRaidRemainTime,
                 Text_BossRaidHeadCount, Line_RaidWon, Line_RaidTime, Line_RaidCount, Line_RaidOwn, Line_RaidOthers,
                 _ListItem_Rank, DPSDungeonCon, Text_Score, RankingDungeonCon, RankingDungeonTimeCon,
                 RankingDungeonMonsterCon, Text_RankingDungeonRound, Text_RankinDungeonTime, Text_RankinDungeonTimeT,
                 Text_RankinDungeonRemainNPC, ExitButton, QuestDungeonExitButton, _CastleCon, _CastleDefenseCon,
                 _CastlePointCon, _CastleRankingCon, _CastleRankingViewBtn, _Text_CastleLimitTimeT,
                 _Text_CastleLimitTime, _Text_CastleDefenseT, _Text_CastleDefense, _Text_CastlePointT,
                 _Text_CastlePoint, _Text_CastleRankingT, _Text_CastleRanking, _WorldHuntGoodsInfoCon, _Image_Remainder,
                 _Image_Limit, _Text_Remainder, _Text_Limit, _ForsakenLandInfoCon, _ForsakenLandMoveFloorButtonCon,
                 Text_ForsakenLand_Score, Text_ForsakenLand_CurFloor_Title, Text_ForsakenLand_InfoDesc,
                 Text_ForsakenLand_NextFloor_Left, Text_ForsakenLand_NextFloor_Right, Text_ForsakenLand_Floor,
                 Image_ForsakenLand_Gauge),
          ACTIONS(ClickTimeDungeonOut, ClickQuestDungeonOut, ClickNextInfinityDungeon, ClickRetryInfinityDungeon,
                  CastleMapOut, ClickCastleRanking, ClickForsakenLandRanking, ClickForsakenLand_NextFloor,
                  Click_DPSDungeon_RankingList, ClickAnarchyRanking, DungeonTimeProcess, MunpaDungeonTimeProcess,
                  IE_DungeonTimeProcess_Daily, PartyDungeonTimeProcess, InfinityTowerTimeProcess,
                  LawnesslessDungeonTimeProcess, RankingDungeonTimeProcess, RankingDungeonIdleTimeProcess,
                  CooperateDungeonTimeProcess, DPSDungeonTimeProcess_IDLE, DPSDungeonTimeProcess_Progressing,
                  DPSDungeonQuitTimeProcess_Progressing, BossRaidDungeonTimeProcess, MunpaRaidTimeProcess,
                  MunpaRaidDungeonTimeProcess, CastleTimeProcess, ForsakenLandDungeonTimeProcess, TimeDungeonOut))

using Map = enum_MapType;

// --- Helpers for all views

uint32_t BSUI_DugeonInfo::Left(uint32_t end) {
    return static_cast<uint32_t>(CountDown::SecondsUntil(end));
}
// The colour is set with every write, so a label that several views share doesn't keep the colour
// of its last use.
void BSUI_DugeonInfo::Write(const Ref<Text>& label, const std::string& text, const Color& color) {
    if (!label) return;
    label->SetColor(color);
    label->SetText(text);
}
void BSUI_DugeonInfo::WriteTime(const Ref<Text>& label, int64_t seconds, const std::string& text, const Color& color) {
    if (label) label->SetColor(color);
    CountDown::Write(label, seconds, text);
}
void BSUI_DugeonInfo::WriteTime(const Ref<Text>& label, int64_t seconds, const Color& color) {
    WriteTime(label, seconds, TimeLeftText(seconds, TimeForm::HoursAtMost), color);
}
// A time of exactly 0 counts as no time and becomes a dash, not a written zero.
void BSUI_DugeonInfo::WriteTimeOrDash(const Ref<Text>& label, int64_t seconds) {
    if (seconds == 0)
        Dash(label);
    else
        WriteTime(label, seconds);
}

// Every view builds on this clean state, so a new container has to be added here too, or it stays
// visible on the next map. ExitButton and QuestDungeonExitButton are not in the list, because
// MapCheck sets them itself.
void BSUI_DugeonInfo::AllOffDungeonCon() {
    for (const Ref<SceneObject>& part :
         {DungeonCon, ChargeTimeCon, BasicTimeCon, LimitTimeCon, NoPotionsCon, NextButtonCon, RetryButtonCon,
          LawnesslessDungeonCon, MunpaRaidCon, CooperateDungeonCon, BossRaidDungeonCon, DPSDungeonCon,
          RankingDungeonCon, _CastleCon, _WorldHuntGoodsInfoCon, _ForsakenLandInfoCon, _ForsakenLandMoveFloorButtonCon})
        ShowPart(part, false);
    ShowPart(Text_CooperateComment, false);
    ShowPart(PartyDungeonReward, false);
}
bool BSUI_DugeonInfo::Follows(Refresh what, void (BSUI_DugeonInfo::*refresh)()) {
    // The handler captures only the member function and looks the panel up at each piece of news.
    // It therefore holds no pointer to a panel, and does nothing while none is on screen.
    return News::Hears(what, [refresh] {
        if (const auto panel = OnScreen(&BaseScreenUI::BSUI_DugeonInfo_)) ((*panel).*refresh)();
    });
}
void BSUI_DugeonInfo::ShowPanel() {
    ShowPart(DungeonCon, true);
    // WhyNotDrinkHere returns a reason as text; an empty one means that potions are allowed, and
    // the sign stays hidden.
    ShowPart(NoPotionsCon, !WhyNotDrinkHere().empty());
}
// Hides everything before it shows the given parts, so a view names just what it needs. Parts
// shown before this call are lost if they belong to AllOffDungeonCon.
void BSUI_DugeonInfo::Begin(std::initializer_list<Ref<SceneObject>> parts) {
    AllOffDungeonCon();
    ShowPanel();
    for (const Ref<SceneObject>& part : parts) ShowPart(part, true);
    WriteText(Text_LimitTimeT, // the damage contest writes other captions here
              Words("BSUI_DugeonInfo.DPSDungeonTimeProcess_Progressing.1491.36"));
}

// Both kinds of pending work have to end: calls repeated by StartTimer are delayed calls, and
// routines run apart from them.
void BSUI_DugeonInfo::Stop_DungeonTime() {
    CancelAllDelayed();
    StopAllRoutines();
}
// Cancels first, so that starting a process twice doesn't make it tick twice a second. The first
// tick comes after first seconds, the others one second apart. Repeat gets no function here, only
// the name, and the same name is needed to cancel it.
void BSUI_DugeonInfo::StartTimer(std::string_view process, float first) {
    CancelDelayed(process);
    Repeat(process, first, 1);
}
// Ends a countdown ahead of its time; the dash replaces the last number, which would otherwise
// stand still on the label.
void BSUI_DugeonInfo::EndTimer(std::string_view process, const Ref<Text>& label) {
    CancelDelayed(process);
    Dash(label);
}
// Returns whether time is left, so the calling process can act on the end. With 5 seconds to go it
// writes them and returns true; at 0 it writes a dash, cancels the process and returns false.
// process must be the name given to StartTimer, or the ticks go on.
bool BSUI_DugeonInfo::Tick(uint32_t end, std::string_view process, const Ref<Text>& label) {
    const uint32_t left = Left(end);
    WriteTimeOrDash(label, left);
    if (left == 0) CancelDelayed(process);
    return left != 0;
}

// --- Choosing the view for the map

// After signing in on a dungeon's map, dungeonCurID is still empty. The server has sent the remaining time before, and
// the map's index leads to the dungeon.
static void RecallDungeon() {
    GameMain& game = Game();
    // A dungeon that is already known is kept. An end that has passed, or is this very second, is
    // no sign of a running stay, so nothing is recalled from it.
    if (game.dungeonCurID != 0 || EndOfPlace(Map::SpecialDungeon) <= game.GetTImestampNowRealTime()) return;
    const auto* here = TextDataHolder::GetTextData_SpecialDungeonInfo().GetDungeonInfoByMapIndex(game.MyMapIndex);
    if (!here) return;
    game.dungeonCurID = here->iDungeon_Index;
    game.dungeonCurFloor = here->iDungeon_Floor;
    game.bCurDungeon = true;
}

// The table is built once and holds member functions, not bound to a panel, so callers apply them
// to their own with ->*. MapCheck calls Show for the current map and Gone for the other types. An
// entry has either a Way or a Question with Leave, not both, and may have neither, as AllianceMap
// does. Members that an entry leaves out keep their defaults, so Show and Gone must be tested
// before a call.
const std::map<Map, BSUI_DugeonInfo::View>& BSUI_DugeonInfo::Views() {
    using Panel = BSUI_DugeonInfo;
    // Maps that are missing here have neither a view nor a way out. A button of the main screen leads out of quiz maps.
    static const std::map<Map, View> views{
        {Map::Normal, {.Show = &Panel::ShowTraining}},
        {Map::SpecialDungeon,
         {.Show = &Panel::ShowTimeDungeon, .Exit = MapExit::TimedDungeon, .Way = &Panel::WayOutOfTimeDungeon}},
        {Map::AllianceMap, {.Exit = MapExit::Alliance}},
        {Map::CastleMap, {.Show = &Panel::MapCheck_CastleMap, .Exit = MapExit::Dungeon, .Way = &Panel::WayOutOfCastle}},
        {Map::TrainingCave, {.Show = &Panel::MapCheck_Infinity, .Way = &Panel::WayOutOfTower}},
        {Map::PartyDungeon,
         {.Show = &Panel::ShowPartyDungeon,
          .Exit = MapExit::Dungeon,
          .Way = &Panel::WayOutOfParty,
          .Gone = &Panel::ForgetPartyTime}},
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
          .Way = &Panel::WayOutOfCooperateDungeon}},
        {Map::LawnesslessDungeon,
         {.Show = &Panel::MapCheck_LawnesslessDungeon,
          .Exit = MapExit::Dungeon,
          .Question = "BSUI_DugeonInfo.ClickTimeDungeonOut.695.100",
          .Leave = &Panel::TimeDungeonOut}},
        {Map::BossRaid,
         {.Show = &Panel::MapCheck_BossRaidDungeon, .Exit = MapExit::Dungeon, .Way = &Panel::WayOutOfBossRaid}},
        {Map::DPS,
         {.Show = &Panel::MapCheck_DPSDungeon,
          .Exit = MapExit::Dungeon,
          .Question = "UI.DUNGEON.OUT.MSG.0",
          .Leave = &Panel::ContestOut,
          .Gone = &Panel::CloseStartOfContest}},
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
          .Leave = &Panel::WorldHuntOut,
          .Gone = &Panel::AskForLandResult}},
    };
    return views;
}
// The pointer leads into the static table and stays valid; it is null for a type without an entry,
// which callers have to check.
const BSUI_DugeonInfo::View* BSUI_DugeonInfo::ViewOf(Map type) {
    const auto view = Views().find(type);
    return view == Views().end() ? nullptr : &view->second;
}
MapExit BSUI_DugeonInfo::ExitOf(Map type) {
    const View* view = ViewOf(type);
    return view ? view->Exit : MapExit::None;
}

// Some places show their time in one of two other panels.
static void HideOtherTimes() {
    if (const auto field = OnScreen(&BaseScreenUI::BSUI_TimeOut_)) field->AllOff();
    if (const auto training = OnScreen(&BaseScreenUI::bSUI_TrainingInfo)) ShowPart(training->TrainingCon, false);
}

void BSUI_DugeonInfo::MapCheck() {
    // Comes first, so that no process of the map before writes to labels that the new view is
    // about to use.
    Stop_DungeonTime();
    HideOtherTimes();
    RecallDungeon();
    // The usual button is the default on each map. This has to precede the view's Show, since
    // ShowQuestDungeon swaps the two buttons.
    ShowPart(ExitButton, true);
    ShowPart(QuestDungeonExitButton, false);
    const std::shared_ptr<MapInfo> map = CurrentMap();
    // Without a map the timers are already stopped, but the containers stay as they were.
    if (!map) return;
    // Gone runs for each type other than the current one, not just for the map that was left.
    // Entering a Normal map calls ForgetPartyTime, CloseStartOfContest and AskForLandResult alike,
    // so such a function must cope with its map never having been visited.
    for (const auto& [type, view] : Views()) // the panel still shows the view of the map before
        if (type != map->MapType && view.Gone) (this->*view.Gone)();
    AllOffDungeonCon();
    // A map without an entry, or with one that has no Show such as AllianceMap, leaves all
    // containers hidden.
    if (const View* view = ViewOf(map->MapType); view && view->Show) (this->*view->Show)();
}

// --- Places whose time is shown elsewhere, or that have none

void BSUI_DugeonInfo::ShowBossArea() {
    // Nothing of this panel is shown, as there is no Begin here; the containers stay off from
    // MapCheck, and the other panel does the counting.
    if (const auto field = OnScreen(&BaseScreenUI::BSUI_TimeOut_)) field->StartTimeCount_WithButton(e_Type::BossArea);
}
void BSUI_DugeonInfo::ShowClanWar() {
    if (const auto field = OnScreen(&BaseScreenUI::BSUI_TimeOut_))
        field->StartTimeCount_WithButton(e_Type::WorldBangPa_Exit,
                                         {e_Type::WorldBangPa_RemainTime, e_Type::WorldBangPa_AddTime});
}
void BSUI_DugeonInfo::ShowTraining() {
    // The training panel decides by its own MapCheck what to show; its container was hidden just
    // before by HideOtherTimes.
    if (const auto training = OnScreen(&BaseScreenUI::bSUI_TrainingInfo)) training->MapCheck();
}
void BSUI_DugeonInfo::ShowQuestDungeon() {
    // Reverses the buttons that MapCheck has just set. Begin doesn't hide ExitButton, so that
    // takes a line of its own, and the next MapCheck restores both.
    Begin({QuestDungeonExitButton});
    ShowPart(ExitButton, false);
}
// Both exit buttons share one path; what is special about quest dungeons, the question and
// QuestDungeonOut, stands in their entry in Views.
void BSUI_DugeonInfo::ClickQuestDungeonOut() {
    ClickTimeDungeonOut();
}
void BSUI_DugeonInfo::QuestDungeonOut() {
    TimeDungeonOutResult();
    // Automatic questing stops before the escape is sent, so it isn't still running when the quest
    // is given up.
    Game().StopAutoQuest();
    Game().networkMain->QuestProcess(ToInt(QUEST_MSG_TYPE::QUEST_MSG_ESCAPE), 0);
}
