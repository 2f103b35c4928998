#include "ui/castles/UICon_Castle.h"

#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/ClientInfo.h"
#include "game/GameMain.h"
#include "game/Localization.h"
#include "game/records/Castles.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "map/MapManage.h"
#include "protocol/Limits.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/castles/TextData_CastleInfo_New.h"
#include "ui/castles/CastleRows.h"
#include "ui/castles/CastleViews.h"
#include "ui/castles/armies/MercenaryCon.h"
#include "ui/castles/contests/UICon_WorldBangPa.h"
#include "ui/clans/ClanButton.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/WindowKinds.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

using namespace CastleViews;
using enum CASTLE_TIME_STATE;
using enum WORLD_CASTLE_TIME_STATE;

COMPONENT(UICon_Castle, UICon,
          FIELDS(_MainTab, _MainTabSelect, _Text_MainTab, _OccupationWarCon, _ListItem_Castles,
                 _ListItem_MyMunpaRanking, _CastleRankingScroll, _Text_NonList, _Text_CastleName, _Text_Day,
                 Text_WhyNot, _Button_Proclamation, _Button_Cancel, _Text_Proclamation, _Text_Cancel, _Text_ListName,
                 _Text_Category, _Text_ArmyChageTime, _MercenaryCon, _WorldBangPa),
          ACTIONS(ClickMainTab, ClickProclamation, ClickDeclarCancel, ClickWorldBangPa, Close))

// Incense gives the contest more time.
static const bool contestFollowsItems =
    WindowKinds::RefreshesWith<UICon_Castle>(Refresh::Items, enum_UICon::UICon_Castle, [](UICon_Castle& window) {
        if (IsShown(window._WorldBangPa)) Game().networkMain->SetWorldBangPaInfo();
    });

// What the button under the castle says, and whether it can be pressed.
struct UICon_Castle::Offer {
    std::string Key; // none leaves the label
    const char* Look = ClanButton::Grey;
    const char* Why = "UI.CASTLE_STATE.NOT_NOW"; // a grey one can't be pressed
};

namespace {
constexpr int RoomOfTitles = -60; // above the list

const TextData_CastleInfo_New& Castles() {
    return TextDataHolder::GetTextData_CastleInfo_New();
}
// The first entry is the player's own clan, whether it attacks or not. Those that attack follow, each at the place of
// its rank; behind the last one there are places that nobody has taken.
int CountAttackers(const List<stDeclareInfo>& clans) {
    int last = 0;
    for (int i = 1; i < clans.Count(); ++i)
        if (clans[i]._ui32Clanunique != 0) last = i;
    return last;
}
// 0 when it doesn't attack.
int RankOf(uint32_t clan, const List<stDeclareInfo>& clans) {
    for (int rank = 1; rank < clans.Count(); ++rank)
        if (clans[rank]._ui32Clanunique == clan) return rank;
    return 0;
}
const stDeclareInfo* AttackerOfRank(int rank) { // null without one
    const auto& clans = Told()._stDeclareInfo;
    return clans && clans->Has(rank) && (*clans)[rank]._ui32Clanunique != 0 ? &(*clans)[rank] : nullptr;
}
const stWorldCastleArmySettingInfo* ArmyOf(int server) { // the same
    const auto& armies = Told()._stWorldCastleArmySettingInfo;
    return armies && armies->Has(server) ? &(*armies)[server] : nullptr;
}
template <typename Times>
bool CanEnter(const std::shared_ptr<Times>& times) {
    return !times || times->_iBattleJoinType == 0;
}
} // namespace

// --- Opening, and its pages

void UICon_Castle::Open() {
    UICon::Open();
    const auto& kinds = Castles().m_dicTextData_CastleTypeInfo_New;
    for (int i = 0; i < _MainTab.Count(); ++i) {
        const bool isMercenaries = i == ToInt(enum_CastleTypeTab::Mercenary);
        ShowPart(_MainTab[i],
                 i == 0 || i < kinds.Count() || (isMercenaries && kinds.Contains(_TextData_CastleInfo_New::World)));
        if (_Text_MainTab.Has(i)) _Text_MainTab[i]->SetText(Words("UI.CASTLE_UICON.MAIN_TAB_" + std::to_string(i)));
    }
    ShowPart(_Button_Cancel, false);
    ShowPart(_WorldBangPa, false);
    ClickMainTab(0);
}
void UICon_Castle::Close() {
    UICon::Close();
    _bOpen = true;
    Game().networkMain->SendCastleDeclareList(_iCastleIndex, DeclareList::NoLonger);
}

void UICon_Castle::ClickMainTab(int index) {
    const bool isAnother = index != ToInt(enum_Tab);
    enum_Tab = enum_CastleTypeTab{index};
    const bool isOfServers = enum_Tab == enum_CastleTypeTab::World;
    PaintTabs(_Text_MainTab, _MainTabSelect, index);
    if (_MainTab.Has(index)) ShowPart(_MainTab[index], true);
    if (enum_Tab == enum_CastleTypeTab::Mercenary) {
        ShowPart(_OccupationWarCon, false);
        return _MercenaryCon->Open();
    }
    if (!isOfServers && enum_Tab != enum_CastleTypeTab::Server) return;
    ShowPart(_OccupationWarCon, true);
    _MercenaryCon->Close();
    ShowPart(_Text_ArmyChageTime, isOfServers);
    if (isOfServers)
        SetArmyChangeTime();
    else
        ArmyChangeTimeOff();
    FillPage(isAnother);
    SetCountOfRows();
}
// The window opens with what is known; later each other page asks anew.
void UICon_Castle::FillPage(bool isAnother) {
    const bool isKnown = Told()._CastleInfoData && Told()._stDeclareInfo, isFirst = _bOpen;
    _bOpen = false;
    if (!isKnown) return AskForCastle();
    if (isFirst) {
        SettingCastleInfo();
        if (enum_Tab == enum_CastleTypeTab::Server) SettingDeClareList();
    } else if (isAnother) {
        AskForCastle();
    }
}
void UICon_Castle::AskForCastle() {
    NetworkMain& network = *Game().networkMain;
    ShowPart(_Text_NonList, false);
    ShowPart(_CastleRankingScroll, false);
    if (enum_Tab == enum_CastleTypeTab::World) return network.SendCastleInfo(Castles().GetFirstWorldIndex());
    network.SendCastleInfo(Castles().GetFirstCastleIndex());
    network.SendCastleDeclareList(Castles().GetFirstCastleIndex(), DeclareList::Follow);
}
void UICon_Castle::SetCountOfRows() {
    const CastleState& told = Told();
    if (enum_Tab == enum_CastleTypeTab::World) {
        if (const auto armies = told._stWorldCastleArmySettingInfo)
            _CastleRankingScroll->ScrollListSet(armies->Count());
    } else if (const auto clans = told._stDeclareInfo)
        _CastleRankingScroll->ScrollListSet(CountAttackers(*clans));
}

// --- What the server tells

void UICon_Castle::SettingCastleInfo() {
    const auto& told = enum_Tab == enum_CastleTypeTab::World ? Told()._WorldCastleInfoData : Told()._CastleInfoData;
    if (!shown) shown = std::make_shared<CastleInfoData>();
    if (told && enum_Tab != enum_CastleTypeTab::Mercenary) *shown = *told;
    for (const auto& row : _ListItem_Castles) ShowPart(row, false);
    if (!_ListItem_Castles.Empty()) _ListItem_Castles[0]->SetListItem(*shown);
    ShowState();
}

void UICon_Castle::SettingDeClareList() {
    if (enum_Tab != enum_CastleTypeTab::Server) return;
    const auto clans = Told()._stDeclareInfo;
    const bool isPeace = CASTLE_TIME_STATE{StateOf(Told()._CastleInfoData)} == CTS_NONE;
    _bMyDeclar = false;
    if (isPeace || !clans || clans->Empty()) return ShowList(false);
    const stDeclareInfo& own = clans->First();
    _bMyDeclar = OwnClanUnique() != 0 && own._ui32Clanunique == OwnClanUnique();
    constexpr int InView = 5;
    ShowList(true);
    ShowPart(_ListItem_MyMunpaRanking, _bMyDeclar && CountAttackers(*clans) > InView); // else it is seen in the list
    _CastleRankingScroll->SetViewPortSize(0, RoomOfTitles);
    _CastleRankingScroll->ChangeDataCnt(CountAttackers(*clans));
    _ListItem_MyMunpaRanking->ResetItem();
    if (_bMyDeclar)
        _ListItem_MyMunpaRanking->SetListItem(RankOf(own._ui32Clanunique, *clans), own._wcClanName, own._wcMasterName,
                                              own._i64DeclareCost);
    _ListItem_MyMunpaRanking->MarkOwn(true);
    ShowState();
}

void UICon_Castle::SettingArmyList() {
    if (enum_Tab != enum_CastleTypeTab::World) return;
    const auto armies = Told()._stWorldCastleArmySettingInfo;
    const bool isPeace = WORLD_CASTLE_TIME_STATE{StateOf(Told()._WorldCastleInfoData)} == WORLD_CTS_NONE;
    if (isPeace || !armies) return ShowList(false);
    ShowList(true);
    ShowPart(_ListItem_MyMunpaRanking, false);
    _CastleRankingScroll->SetViewPortSize(0, RoomOfTitles);
    _CastleRankingScroll->ChangeDataCnt(armies->Count());
    ShowState();
}
void UICon_Castle::ShowList(bool on) {
    ShowPart(_Text_NonList, !on);
    ShowPart(_CastleRankingScroll, on);
    if (!on) ShowPart(_ListItem_MyMunpaRanking, false);
}

static void ShowArmy(ListItem_CastleRanking& row, int server, const stWorldCastleArmySettingInfo& army) {
    const bool isOwn = server == Told()._iServerNum && Told()._iWorldCastleAccessType != ArmyStanding::CanJoin;
    row.Object().SetActive(true);
    row.SetListItem(server + 1, Localization::Say(Client().GetCurWorld()) + std::to_string(server + 1), army, isOwn);
}
static void ShowAttacker(ListItem_CastleRanking& row, int rank, const stDeclareInfo& clan) {
    row.Object().SetActive(true);
    row.SetListItem(rank, clan._wcClanName, clan._wcMasterName, clan._i64DeclareCost);
    row.MarkOwn(clan._ui32Clanunique == OwnClanUnique());
}
void UICon_Castle::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_CastleRanking>();
    if (!row) return;
    row->ListArr = listArr;
    if (shown && CASTLE_TIME_STATE{shown->stSaveData._eState} != CTS_NONE) {
        const int server = listArr, rank = listArr + 1;
        if (const auto* army = enum_Tab == enum_CastleTypeTab::World ? ArmyOf(server) : nullptr)
            return ShowArmy(*row, server, *army);
        if (const auto* attacker = enum_Tab == enum_CastleTypeTab::Server ? AttackerOfRank(rank) : nullptr)
            return ShowAttacker(*row, rank, *attacker);
    }
    row->DataKey = 0;
    row->ResetItem();
}

// --- The course of the siege

void UICon_Castle::ShowState() {
    const auto* row = shown ? Castles().Find(shown->stSaveData._i32CastleIndex) : nullptr;
    if (!row || (row->iCastle_Type != ServerCastle && row->iCastle_Type != row->World)) return;
    const bool isOfServers = row->iCastle_Type == row->World;
    const std::string kind = isOfServers ? "WORLD" : "SERVER";
    _iCastleIndex = row->iCastle_Index;
    _Text_CastleName->SetText(isOfServers ? TextData_CastleInfo_New::GetWorldCastleName() : row->strCastle_Name);
    ShowPart(_Button_Cancel, false);
    _Text_ListName->SetText(Words("UI.CASTLE_INFO.SCROLL_NAME_" + kind));
    for (int i = 0; i < _Text_Category.Count(); ++i)
        _Text_Category[i]->SetText(Words(fmt::format("UI.CASTLE_INFO.CATEGORY_{}_{}", kind, i)));
    battle.Start(*this, shown->ui32BattleStartTimeStmap, [this](int64_t) { ShowBattleTime(); });
    if (isOfServers)
        ShowStepOfServers();
    else
        ShowStepOfServer();
    _CastleRankingScroll->RefreshListItem(true);
}
void UICon_Castle::ShowStepOfServers() {
    ShowOffer(OfferOfServers());
    if (WORLD_CASTLE_TIME_STATE{shown->stSaveData._eState} == WORLD_CTS_ARMY_SETTING_START) {
        ShowPart(_Text_NonList, false);
        ShowPart(_CastleRankingScroll, true);
    }
    SetArmyChangeTime();
}
void UICon_Castle::ShowStepOfServer() {
    ShowOffer(OfferOfServer());
    const bool canDeclare = CASTLE_TIME_STATE{shown->stSaveData._eState} == CTS_DECLARE_START;
    if (canDeclare && _bMyDeclar) {
        ShowPart(_Button_Cancel, true);
        ClanButton::Set(_Button_Cancel, ClanButton::Red, true);
        _Text_Cancel->SetText(Words("UI.CASTLE_STATE.DECLARE_CANCEL"));
    }
    if (IsOnCastleMap()) ShowOffer({"", ClanButton::Grey, "UI.CASTLE_STATE.INSIDE"});
}

void UICon_Castle::ShowOffer(const Offer& offer) {
    if (!offer.Key.empty()) _Text_Proclamation->SetText(Words(offer.Key));
    // In the siege of the server all that can be done is up to masters.
    const bool isForMasters = enum_Tab == enum_CastleTypeTab::Server && offer.Look == ClanButton::Lit && !IsOwnMaster();
    const auto look = isForMasters ? ClanButton::Grey : offer.Look;
    const std::string onlyMasters = isForMasters ? Words("SYSTEM.MUNPA_MASTER.ONLY_ERROR") : "";
    ClanButton::Set(_Button_Proclamation, look, look != ClanButton::Grey);
    SetWhyDead(_Button_Proclamation, isForMasters ? onlyMasters : Words(offer.Why));
    WriteText(Text_WhyNot, onlyMasters);
}

UICon_Castle::Offer UICon_Castle::OfferOfServer() const {
    switch (CASTLE_TIME_STATE{shown->stSaveData._eState}) {
    case CTS_LOADING: return {"UI.CASTLE_STATE.LOADING"};
    case CTS_NONE: return {"UI.CASTLE_STATE.NONE"};
    case CTS_DECLARE_START:
        return {_bMyDeclar ? "UI.CASTLE_STATE.DECLARE_ADD" : "UI.CASTLE_STATE.DECLARE_START", ClanButton::Lit};
    case CTS_DECLARE_END: return {"UI.CASTLE_STATE.DECLARE_END"};
    case CTS_READY_TEN_MIN: return {"UI.CASTLE_STATE.READY_TEN_MIN", ClanButton::Lit};
    case CTS_BATTLE:
        if (CanEnter(Told()._CastleStateTime)) return {"UI.CASTLE_STATE.BATTLE_JOIN", ClanButton::Lit};
        return {"UI.CASTLE_STATE.BATTLE"};
    case CTS_BATTLE_END: return {"UI.CASTLE_STATE.BATTLE_END"};
    case CTS_TARIFF_START: return {"UI.CASTLE_STATE.TARIFF_START"};
    case CTS_TARIFF_END: return {"UI.CASTLE_STATE.TARIFF_END"};
    }
    return {};
}

UICon_Castle::Offer UICon_Castle::OfferOfServers() const {
    switch (WORLD_CASTLE_TIME_STATE{shown->stSaveData._eState}) {
    case WORLD_CTS_LOADING: return {"UI.CASTLE_STATE.LOADING"};
    case WORLD_CTS_NONE: return {"UI.CASTLE_STATE.NONE"};
    case WORLD_CTS_ARMY_SETTING_START: return {"UI.WORLD_CASTLE.PROCLAMATION.ARMY_SETTING"};
    case WORLD_CTS_ARMY_JOIN_START:
        switch (Told()._iWorldCastleAccessType) {
        case ArmyStanding::CanJoin: return {"UI.WORLD_CASTLE.PROCLAMATION.JOIN", ClanButton::Lit};
        case ArmyStanding::HasJoined:
            return {"UI.WORLD_CASTLE.PROCLAMATION.JOIN_OK", ClanButton::Grey, "UI.WORLD_CASTLE.PROCLAMATION.JOINED"};
        case ArmyStanding::HasApplied: return {"UI.WORLD_CASTLE.PROCLAMATION.CANCEL", ClanButton::Red};
        case ArmyStanding::RaisesArmy:
        case ArmyStanding::IsOfItsClan:
            return {"UI.WORLD_CASTLE.PROCLAMATION.MUNPAMEMBER", ClanButton::Grey,
                    "UI.WORLD_CASTLE.PROCLAMATION.IS_MEMBER"};
        }
        return {};
    case WORLD_CTS_ARMY_JOIN_END: return {"UI.WORLD_CASTLE.ARMY_JOIN_END"};
    case WORLD_CTS_READY_TEN_MIN:
    case WORLD_BATTLE_START:
        if (CanEnter(Told()._WorldCastleStateTime)) return {"UI.CASTLE_STATE.READY_TEN_MIN", ClanButton::Lit};
        return {"UI.CASTLE_STATE.BATTLE"};
    case WORLD_BATTLE_END: return {"UI.CASTLE_STATE.BATTLE_END"};
    case WORLD_CTS_TARIFF_START: return {"UI.CASTLE_STATE.TARIFF_START"};
    case WORLD_CTS_TARIFF_END: return {"UI.CASTLE_STATE.TARIFF_END"};
    }
    return {};
}

// Who leads a clan with an army sets it up, and may do so anew after a while.
void UICon_Castle::SetMasterBtn() {
    const CastleState& told = Told();
    const bool isSetUp = shown && WORLD_CASTLE_TIME_STATE{shown->stSaveData._eState} == WORLD_CTS_ARMY_SETTING_START;
    if (_iCastleIndex != CastleOfServers || !isSetUp || !LeadsArmy()) return;
    const bool isFirst = told._uArmyChangeTime == 0;
    ShowOffer({isFirst ? "UI.WORLD_CASTLE.PROCLAMATION.MASTER" : "UI.WORLD_CASTLE.PROCLAMATION.MASTER_RESET",
               CountDown::SecondsUntil(told._uArmyChangeTime) > 0 ? ClanButton::Grey : ClanButton::Lit,
               "UI.WORLD_CASTLE.PROCLAMATION.RESET_LATER"});
}

// How far the siege of one of the two castles is, by the numbers of its own states.
namespace {
struct SiegeStage {
    int Now, Battle, Last;
    const CastleBattleTime* Times; // null before the server has told
};
SiegeStage StageOfServer() {
    return {StateOf(Told()._CastleInfoData), ToInt(CTS_BATTLE), ToInt(CTS_TARIFF_END), Told()._CastleStateTime.get()};
}
SiegeStage StageOfServers() {
    return {StateOf(Told()._WorldCastleInfoData), ToInt(WORLD_BATTLE_START), ToInt(WORLD_CTS_TARIFF_END),
            Told()._WorldCastleStateTime.get()};
}
} // namespace
void UICon_Castle::ShowBattleTime() {
    if (enum_Tab == enum_CastleTypeTab::Mercenary) return;
    const SiegeStage siege = enum_Tab == enum_CastleTypeTab::World ? StageOfServers() : StageOfServer();
    if (siege.Now > siege.Last) return _Text_Day->SetText("");
    if (siege.Now > siege.Battle) return _Text_Day->SetText(Words("UI.CASTLE.BATLLE_END_TIME"));
    if (siege.Now == siege.Battle) return _Text_Day->SetText(Words("UI.CASTLE.BATLLE_PLAYING_TIME"));
    const uint32_t begins = siege.Times ? siege.Times->_uBattleStartTime : 0;
    _Text_Day->SetText(TextData_CastleInfo_New::TimeUntilBattle(CountDown::SecondsUntil(begins)));
}

void UICon_Castle::SetArmyChangeTime() {
    const auto state = WORLD_CASTLE_TIME_STATE{StateOf(Told()._WorldCastleInfoData)};
    const uint32_t until = Told()._uArmyChangeTime;
    if (state != WORLD_CTS_ARMY_SETTING_START || CountDown::SecondsUntil(until) == 0) return ArmyChangeTimeOff();
    armyChange.Start(*this, until, [this](int64_t left) {
        _Text_ArmyChageTime->SetText(left > 0 ? Words("UI.CASTLE_ARMY.SET_AGAIN") + WideClockText(left) : "");
        SetMasterBtn();
    });
}
void UICon_Castle::ArmyChangeTimeOff() {
    armyChange.Stop();
    _Text_ArmyChageTime->SetText("");
    SetMasterBtn();
}

// --- Presses

void UICon_Castle::ReceiveProclamation(int iCurrentCount) {
    UIManager::instance->Confirm_CastleProclamation(_iCastleIndex, iCurrentCount);
}
void UICon_Castle::SendEntry() {
    Game().networkMain->SendCastleBattleMap(_iCastleIndex, BattleMove::Enter);
}

void UICon_Castle::ClickProclamation() {
    if (!shown) return;
    if (enum_Tab == enum_CastleTypeTab::World) ActInWarOfServers();
    if (enum_Tab == enum_CastleTypeTab::Server) ActInWarOfClans();
}
void UICon_Castle::ActInWarOfServers() {
    switch (WORLD_CASTLE_TIME_STATE{shown->stSaveData._eState}) {
    case WORLD_CTS_READY_TEN_MIN:
    case WORLD_BATTLE_START:
        if (CanEnter(Told()._WorldCastleStateTime)) SendEntry();
        return;
    case WORLD_CTS_ARMY_SETTING_START:
        if (LeadsArmy()) return Game().networkMain->SendWorldCastleArmySet();
        return TakePartInArmy();
    case WORLD_CTS_ARMY_JOIN_START: return TakePartInArmy();
    default: return;
    }
}
void UICon_Castle::ActInWarOfClans() {
    const CASTLE_TIME_STATE siege{shown->stSaveData._eState};
    const bool canEnter = siege == CTS_READY_TEN_MIN || siege == CTS_BATTLE;
    if (!canEnter && siege != CTS_DECLARE_START) return;
    if (!IsOwnMaster()) return ToastWords("SYSTEM.MUNPA_MASTER.ONLY_ERROR");
    if (canEnter)
        SendEntry();
    else
        Game().networkMain->SendCastleDeclareUI(_iCastleIndex);
}

void UICon_Castle::TakePartInArmy() {
    const Ref<PC> me = OwnCharacter();
    if (!me || me->level < Limits::LevelOfVolunteers) return ToastWords("SYSTEM.CASTLE_MERCENARY_ACCESS.LEVEL_ERROR");
    if (Told()._iWorldCastleAccessType == ArmyStanding::CanJoin)
        AskMercenary("UI.CASTLE.MERCENARY_ACCESS.CONTENT", ArmyApplication::Apply);
    if (Told()._iWorldCastleAccessType == ArmyStanding::HasApplied)
        AskMercenary("UI.CASTLE.MERCENARY_ACCESS.CONTENT_CANCEL", ArmyApplication::Withdraw);
}
void UICon_Castle::AskMercenary(const char* question, int answer) {
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::TwoBtn, [answer] { Game().networkMain->SendWorldCastleArmyListJoint(answer); },
        {.Content = Words(question), .Title = Words("UI.CASTLE.MERCENARY_ACCESS.TITLE")});
}

void UICon_Castle::ClickWorldBangPa() {
    _WorldBangPa->Open();
}
void UICon_Castle::ClickDeclarCancel() {
    if (!_bMyDeclar) return;
    if (!IsOwnMaster()) return ToastWords("SYSTEM.MUNPA_MASTER.ONLY_ERROR");
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::TwoBtn,
        [castle = _iCastleIndex](bool confirm) {
            if (confirm) Game().networkMain->SendCastleDeclare(castle, 0, CastleDeclaration::TakeBack);
        },
        {.Content = Words("UI.CASTLE.DECLAR_CANCEL.CONTENT"), .Title = Words("UI.CASTLE.DECLAR_CANCEL.TITLE")});
}
