// Buttons of the main screen for what is open only for some time. Each has a countdown that follows the server's clock.
#include "ui/hud/screen/EntranceButtons.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/records/CastleRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "map/MapManage.h"
#include "protocol/enums/CastleBattles.h"
#include "protocol/enums/Hud.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/dungeons/UICon_Dungeon.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "world/LifeBars.h"

namespace {
// A time from the define table, in seconds as CountDown::ServerNow has them; 0 if the table has none.
uint32_t DefinedTime(const char* key) {
    return TextDataHolder::GetTextData_Define().Number<uint32_t>(key, 0);
}
void WriteTime(const Ref<Text>& label, int64_t left, const std::string& text) {
    if (label) label->SetColor(Color::White);
    CountDown::Write(label, left, text);
}
void EndSaveMode() {
    if (Game().SaveModeCheck) UIManager::instance->SetSaveMode(false);
}
void OpenDungeons(std::function<void(UICon_Dungeon& window)> then) {
    UIManager::instance->UIOpen(enum_UICon::UICon_Dungeon, [then](enum_UICon) {
        if (auto window = UIManager::instance->Find<UICon_Dungeon>(enum_UICon::UICon_Dungeon)) then(*window);
    });
}

std::string DdayText(uint32_t seconds) {
    return TextColours::RichTextColor(TextColours::Awaited, TimeLeftText(seconds, TimeForm::DDay));
}

// A step of a siege: when it is reached, the text that counts down to it, and the colour of that text.
struct CastleStep {
    uint32_t Time;
    const char *Text, *Colour;
};
constexpr const char *Preparing = "#1065FF", *Near = "#fd8d00", *Fighting = "#66a04c";
} // namespace

// --- What comes next at the castle. It is looked up each second, so the text changes by itself when a step is over.

void EntranceButtons::ShowWayToCastle() {
    bool isOffered = false;
    for (const auto& [number, offered] : _Dic_CastleWarp) isOffered |= offered;
    if (isOffered == IsShown(_CastleWarpCon)) return;
    ShowPart(_CastleWarpCon, isOffered);
    ShowNextSiege();
}
void EntranceButtons::SetCastleQuickTime() {
    Screen().CancelDelayed("CastleQuickTimeProcess");
    Screen().Repeat("CastleQuickTimeProcess", 1, 1);
    CastleQuickTimeProcess(); // ends the countdown if no step is ahead
}

static List<CastleStep> StepsOfClans() {
    const CastleStateTime* times = Game()._CastleStateTime.get();
    if (!times) return {};
    return {
        {times->_uDeclareEndTime, "UI.CASTLE_QUICK.BUTTON_STATE_TITLE_DECLARE_END", Preparing},
        {times->_uBattleReadyTime, "UI.CASTLE_QUICK.BUTTON_STATE_TITLE_BATTLE_READY", Near},
        {times->_uBattleStartTime, "UI.CASTLE_QUICK.BUTTON_STATE_TITLE_BATTLE_START", Near},
        {times->_uBattleEndTime, "UI.CASTLE_QUICK.BUTTON_STATE_TITLE_BATTLE_END", Fighting},
    };
}

// Empty once the siege is over.
static List<CastleStep> StepsOfServers() {
    const WorldCastleStateTime* times = Game()._WorldCastleStateTime.get();
    const auto& info = Game()._WorldCastleInfoData;
    const bool isOver = info && info->stSaveData._eState >= ToInt(WORLD_CASTLE_TIME_STATE::WORLD_CTS_TARIFF_START);
    if (!times || isOver) return {};
    return {
        {times->_uArmySettingEndTime, "UI.WORLD_CASTLE_QUICK.BUTTON_STATE_TITLE_ARMY_SETTING_END", Preparing},
        {times->_uArmyListEndTime, "UI.WORLD_CASTLE_QUICK.BUTTON_STATE_TITLE_ARMY_JOIN_END", Near},
        {times->_uBattleReadyTime, "UI.WORLD_CASTLE_QUICK.BUTTON_STATE_TITLE_BATTLE_READY", Near},
        {times->_uBattleStartTime, "UI.WORLD_CASTLE_QUICK.BUTTON_STATE_TITLE_BATTLE_START", Fighting},
        {times->_uBattleEndTime, "UI.WORLD_CASTLE_QUICK.BUTTON_STATE_TITLE_BATTLE_END", Fighting},
    };
}

void EntranceButtons::CastleQuickTimeProcess() {
    _uQuickCastleBaseTime = 0;
    std::string title;
    List<CastleStep> steps;
    if (Game()._iCastleTimeIndex == HomeCastle) {
        title = Words("UI.CASTLE_QUICK_BUTTON_STATE_TITLE_SERVER");
        steps = StepsOfClans();
    } else if (Game()._iCastleTimeIndex == CastleOfServers) {
        title = Words("UI.CASTLE_QUICK_BUTTON_STATE_TITLE_WORLD");
        steps = StepsOfServers();
    }
    WriteText(_TextCastleQuickTitle, title);

    const CastleStep* next =
        steps.Find([now = CountDown::ServerNow()](const CastleStep& step) { return step.Time > now; });
    if (!next || !TextDataHolder::GetTextData_Define().HasSieges()) return CastleQuickTimeOff();
    _uQuickCastleBaseTime = CountDown::SecondsUntil(next->Time);
    const std::string colour = fmt::format("<color={}>", next->Colour);
    const std::string strCastleQuickTime =
        TimeLeftText(_uQuickCastleBaseTime, ReplaceAll(Words(next->Text), "<COLORCODE>", colour));
    CountDown::Write(_TextCastleQuickTime, _uQuickCastleBaseTime, strCastleQuickTime);
    ShowPart(Button_CastleOpen, true);
}
void EntranceButtons::CastleQuickTimeOff() {
    Screen().CancelDelayed("CastleQuickTimeProcess");
    WriteText(_TextCastleQuickTime, "");
    ShowPart(Button_CastleOpen, false);
}

// The states of a siege in which the button opens a window: from First on UICon_Castle, from Battle on
// UICon_QuickCastle, until Last is over.
struct CastlePhases {
    int First, Battle, Last;
};
static constexpr CastlePhases PhasesOfClans{ToInt(CASTLE_TIME_STATE::CTS_DECLARE_START),
                                            ToInt(CASTLE_TIME_STATE::CTS_READY_TEN_MIN),
                                            ToInt(CASTLE_TIME_STATE::CTS_BATTLE_END)};
static constexpr CastlePhases PhasesOfServers{ToInt(WORLD_CASTLE_TIME_STATE::WORLD_CTS_ARMY_SETTING_START),
                                              ToInt(WORLD_CASTLE_TIME_STATE::WORLD_CTS_READY_TEN_MIN),
                                              ToInt(WORLD_CASTLE_TIME_STATE::WORLD_BATTLE_END)};
// The castle's window that has something to show now. Before and after the siege there is none.
static std::optional<enum_UICon> WindowOfCastle() {
    const CastleState& castles = Game();
    const auto windowIn = [](const CastlePhases& phases, const auto& info,
                             const auto& times) -> std::optional<enum_UICon> {
        const int now = info->stSaveData._eState;
        const bool canJoin = !times || times->_iBattleJoinType == BattleJoining::CanJoin;
        if (now >= phases.First && now < phases.Battle) return enum_UICon::UICon_Castle;
        if (now >= phases.Battle && now <= phases.Last && canJoin) return enum_UICon::UICon_QuickCastle;
        return std::nullopt;
    };
    if (!castles._CastleInfoData) return std::nullopt;
    if (castles._iCastleTimeIndex == HomeCastle)
        return windowIn(PhasesOfClans, castles._CastleInfoData, castles._CastleStateTime);
    if (castles._iCastleTimeIndex == CastleOfServers && castles._WorldCastleInfoData)
        return windowIn(PhasesOfServers, castles._WorldCastleInfoData, castles._WorldCastleStateTime);
    return std::nullopt;
}
void EntranceButtons::ClickCastleOpen() {
    EndSaveMode();
    if (const auto window = WindowOfCastle())
        Screen().UIOpen(*window);
    else
        ToastWords("UI.CASTLE_QUICK.NOTHING_TO_SEE");
}

void EntranceButtons::CastleOpen(int uicon) {
    if (TextDataHolder::GetTextData_Define().HasSieges())
        Screen().UIOpen(uicon);
    else
        Game().networkMain->Castle_Tax_UI(); // the answer is shown as a message about the next siege
}

void EntranceButtons::SetCastleWarpActive(int castle, bool on) {
    _Dic_CastleWarp.Set(castle, on);
    ShowWayToCastle();
}

// --- The banner with the days until the next siege. It is used for the castle of the clans and for that of the
// servers.

struct SiegeBanner {
    const char* Moment; // key of the siege's time in the define table
    const char* Title;
    const char* Count; // name of the action that counts down, called each second
    std::shared_ptr<CastleInfoData> CastleState::*Castle;
};
static constexpr SiegeBanner OfClans{"CastleDday", "UI.CASTLE_UICON.TITLE", "CastleDdayProcess",
                                     &CastleState::_CastleInfoData},
    OfServers{"WorldCastleDday", "UI.MAIN.ICON.WORLD.CASTLE", "WorldCastleDdayProcess",
              &CastleState::_WorldCastleInfoData};

// The way to a castle and the raid lead somewhere now. While one of them is shown, the banner isn't.
void EntranceButtons::ShowNextSiege() {
    const bool isFree = !IsShown(_CastleWarpCon) && !IsShown(Button_BossRaid);
    if (!CountDown::IsOver(DefinedTime(OfClans.Moment)))
        CastleDday(isFree);
    else
        WorldCastleDday(isFree && !CountDown::IsOver(DefinedTime(OfServers.Moment)));
}
void EntranceButtons::CastleDday(bool on) {
    ShowDday(OfClans, on);
}
void EntranceButtons::WorldCastleDday(bool on) {
    ShowDday(OfServers, on);
}
void EntranceButtons::ShowDday(const SiegeBanner& siege, bool on) {
    ShowPart(_WorldCastleDday, on);
    if (!on) return;
    WriteText(_TextCastleDday_Title, Words(siege.Title));
    shownSiege = &siege;
    CastleDdayTimeOff();
    WorldCastleDdayTimeOff();
    if (CountDday(siege)) Screen().Repeat(siege.Count, 1, 1);
}
bool EntranceButtons::CountDday(const SiegeBanner& siege) {
    _WorldCastleDdayT = CountDown::SecondsUntil(DefinedTime(siege.Moment));
    if (_WorldCastleDdayT == 0) return false;
    WriteTime(_Text_WorldCastleDday, _WorldCastleDdayT, DdayText(_WorldCastleDdayT));
    return true;
}
void EntranceButtons::CastleDdayProcess() {
    if (!CountDday(OfClans)) CastleDdayTimeOff();
}
void EntranceButtons::CastleDdayTimeOff() {
    Screen().CancelDelayed(OfClans.Count);
    WriteText(_Text_WorldCastleDday, "");
}
void EntranceButtons::WorldCastleDdayProcess() {
    if (!CountDday(OfServers)) WorldCastleDdayTimeOff();
}
void EntranceButtons::WorldCastleDdayTimeOff() {
    Screen().CancelDelayed(OfServers.Count);
    WriteText(_Text_WorldCastleDday, "");
}

void EntranceButtons::ClickWorldCastleDday() {
    if (!shownSiege) return;
    const uint32_t time = DefinedTime(shownSiege->Moment);
    const auto& castle = Game().*shownSiege->Castle;
    const int64_t reward = castle ? castle->i64CastleDiaBalance : 0;
    UIManager::instance->ConfirmWinOccupy_Reward(
        {._strMainTitle = Words(shownSiege->Title),
         ._strSubTitle = time == 0 ? "" : DdayText(CountDown::SecondsUntil(time)),
         ._Dic_Cost = {{enum_CostType::Gold, TruncateToInt<uint32_t>(static_cast<double>(reward))}}});
}

// --- The raid against a boss

void EntranceButtons::ShowBossRaid(bool isOpen) {
    ShowPart(Button_BossRaid, isOpen);
    ShowNextSiege();
    if (isOpen) Set_BossRaidEnteranceTime();
}
void EntranceButtons::Set_BossRaidEnteranceTime() {
    BossRaidRemainT = CountDown::SecondsUntil(Game().bossraidEnteranceTimeStamp);
    if (BossRaidRemainT == 0) return BossRaidEnteranceTimeOff();
    ShowPart(Text_BossRaidTime, true);
    Screen().CancelDelayed("BossRaidEnteranceTimeProcess");
    Screen().Repeat("BossRaidEnteranceTimeProcess", 1, 1);
    BossRaidEnteranceTimeProcess();
}
void EntranceButtons::BossRaidEnteranceTimeProcess() {
    BossRaidRemainT = CountDown::SecondsUntil(Game().bossraidEnteranceTimeStamp);
    if (BossRaidRemainT == 0) return BossRaidEnteranceTimeOff();
    WriteTime(Text_BossRaidTime, BossRaidRemainT,
              GameMain::GetTranslationFile("UI.BOSSRAID.ENTRY_ENDS", "<TIME>",
                                           TimeLeftText(BossRaidRemainT, TimeForm::Clock)));
}
void EntranceButtons::BossRaidEnteranceTimeOff() {
    Screen().CancelDelayed("BossRaidEnteranceTimeProcess");
    ShowPart(Text_BossRaidTime, false);
}
void EntranceButtons::ClickBossRaid() {
    EndSaveMode();
    OpenDungeons([](UICon_Dungeon& window) { window.ClickMainTab(ToInt(enum_DungeonMainTab::BossRaid)); });
}

// --- Hunting grounds that several servers share

void EntranceButtons::SetUnionEnteranceTime(int type, uint32_t start, uint32_t end) {
    unionType = type;
    if (!unionCoRunning()) Screen().Start(unionEntrance, CoUnionEnterance(type, start, end));
}

Routine EntranceButtons::CoUnionEnterance(int type, uint32_t start, uint32_t end) {
    // Each ground has its own texts: "UI.UNIONDUNGEON.APPEAR.1" and so on.
    const auto announce = [type](const char* text) {
        UIManager::instance->Confirm_BossAppearMsg(Words(text + ToText(type)));
    };
    if (CountDown::ServerNow() >= end) co_return;
    if (CountDown::ServerNow() < start) {
        announce("UI.UNIONDUNGEON.APPEAR.");
        while (CountDown::ServerNow() < start) co_await Seconds(1);
    }
    announce("UI.UNIONDUNGEON.ENTER.");
    ShowPart(Button_Union, true);
    WriteText(Text_UnionText, Words("UI.MAIN.ICON.DUNGEON.UNION." + ToText(type)));
    while (CountDown::ServerNow() < end && !IsOnMap(enum_MapType::IntegrationWorldHunting)) {
        const int64_t left = CountDown::SecondsUntil(end);
        WriteTime(Text_UnionTime, left, TimeLeftText(left, TimeForm::Clock));
        co_await Seconds(1);
    }
    ShowPart(Button_Union, false);
}

void EntranceButtons::ClickUnionDungeon() {
    EndSaveMode();
    if (Game().IsWorldServer()) return UIManager::instance->WorldBlockedAlarm();
    OpenDungeons([type = unionType](UICon_Dungeon& window) {
        window.ClickMainTab(ToInt(enum_DungeonMainTab::WorldHunt));
        window.ClickSubTab(type);
    });
}

// --- The boss that the clans of all servers fight. Its panel closes when the server has sent nothing about it for a
// while.

void EntranceButtons::OnWorldBossUI(int npcIndex, float maxHp, float curHp) {
    ShowPart(_Obj_WorldBangPaBoss_HP, true);
    if (const _TextData_NPCInfo_New* boss = TextDataHolder::GetTextData_NPCInfo().Find(npcIndex)) {
        const float part = maxHp > 0 ? curHp / maxHp : 0;
        WriteText(_Text_BossName, boss->GetNPCName());
        FillBossLife(_Image_WorldBoss_HP, part);
        WriteText(_Text_HP_Per, LifePartText(part, 1));
    }
    constexpr float Silence = 5;
    Screen().CancelDelayed("OffWorldBossUI");
    Screen().After("OffWorldBossUI", Silence);
}
void EntranceButtons::OffWorldBossUI() {
    ShowPart(_Obj_WorldBangPaBoss_HP, false);
    Screen().CancelDelayed("OffWorldBossUI");
}
