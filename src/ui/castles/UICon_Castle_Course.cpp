// The window for castles: the state of the siege, and the button under the castle for what the player can do now.
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/Castles.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "map/MapManage.h"
#include "protocol/Limits.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/castles/TextData_CastleInfo_New.h"
#include "ui/castles/CastleViews.h"
#include "ui/castles/UICon_Castle.h"
#include "ui/castles/contests/UICon_WorldBangPa.h"
#include "ui/clans/ClanButton.h"
#include "ui/framework/InfinitScroll.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

using namespace CastleViews;
using enum CASTLE_TIME_STATE;
using enum WORLD_CASTLE_TIME_STATE;

// The text of the button under the castle, and whether it can be pressed.
struct UICon_Castle::Offer {
    std::string Key; // a text key; empty: the label stays as it is
    const char* Look = ClanButton::Grey;
    const char* Why = "UI.CASTLE_STATE.NOT_NOW"; // the text key of the reason why a grey button can't be pressed
    bool IsTold = false;                         // the reason also stands over the button
};

template <typename Times>
static bool CanEnter(const std::shared_ptr<Times>& times) {
    return !times || times->_iBattleJoinType == 0;
}

void UICon_Castle::ShowState() {
    const auto* row =
        shown ? TextDataHolder::GetTextData_CastleInfo_New().Find(shown->stSaveData._i32CastleIndex) : nullptr;
    if (!row || (row->iCastle_Type != HomeCastle && row->iCastle_Type != CastleOfServers)) return;
    const bool isOfServers = row->iCastle_Type == CastleOfServers;
    const std::string kind = isOfServers ? "WORLD" : "SERVER";
    _iCastleIndex = row->iCastle_Index;
    _Text_CastleName->SetText(row->Name());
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
    Offer offer = OfferOfServer();
    if (IsOnCastleMap()) offer = {offer.Key, ClanButton::Grey, "UI.CASTLE_STATE.INSIDE"};
    ShowOffer(offer);
    const bool canDeclare = CASTLE_TIME_STATE{shown->stSaveData._eState} == CTS_DECLARE_START;
    if (canDeclare && _bMyDeclar) {
        ShowPart(_Button_Cancel, true);
        ClanButton::Set(_Button_Cancel, ClanButton::Red, true);
        _Text_Cancel->SetText(Words("UI.CASTLE_STATE.DECLARE_CANCEL"));
    }
}

// Why somebody who doesn't lead his clan can't do what the step of the siege offers.
static const char* OnlyMasters(CASTLE_TIME_STATE step) {
    return step == CTS_DECLARE_START ? "UI.CASTLE_STATE.DECLARE_MASTER" : "SYSTEM.MUNPA_MASTER.ONLY_ERROR";
}
void UICon_Castle::ShowOffer(const Offer& offer) {
    if (!offer.Key.empty()) _Text_Proclamation->SetText(Words(offer.Key));
    // In the siege between clans only the leader of a clan can do something.
    const bool isForMasters = enum_Tab == enum_CastleTypeTab::Server && offer.Look == ClanButton::Lit && !IsOwnMaster();
    const auto look = isForMasters ? ClanButton::Grey : offer.Look;
    const std::string onlyMasters =
        isForMasters ? Words(OnlyMasters(CASTLE_TIME_STATE{shown->stSaveData._eState})) : "";
    ClanButton::Set(_Button_Proclamation, look, look != ClanButton::Grey);
    SetWhyDead(_Button_Proclamation, isForMasters ? onlyMasters : Words(offer.Why));
    WriteText(Text_WhyNot, offer.IsTold ? Words(offer.Why) : onlyMasters);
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

static constexpr const char* LevelTooLow = "SYSTEM.CASTLE_MERCENARY_ACCESS.LEVEL_ERROR";
static bool HasLevelForArmy() {
    const Ref<PC> me = OwnCharacter();
    return me && me->level >= Limits::LevelOfVolunteers;
}
UICon_Castle::Offer UICon_Castle::OfferOfServers() const {
    switch (WORLD_CASTLE_TIME_STATE{shown->stSaveData._eState}) {
    case WORLD_CTS_LOADING: return {"UI.CASTLE_STATE.LOADING"};
    case WORLD_CTS_NONE: return {"UI.CASTLE_STATE.NONE"};
    case WORLD_CTS_ARMY_SETTING_START:
        if (!LeadsArmy()) return {"UI.WORLD_CASTLE.PROCLAMATION.ARMY_SETTING"};
        // The leader of a clan with an army can set the army up. After that he must wait before he can change it.
        return {Told()._uArmyChangeTime == 0 ? "UI.WORLD_CASTLE.PROCLAMATION.MASTER"
                                             : "UI.WORLD_CASTLE.PROCLAMATION.MASTER_RESET",
                CountDown::SecondsUntil(Told()._uArmyChangeTime) > 0 ? ClanButton::Grey : ClanButton::Lit,
                "UI.WORLD_CASTLE.PROCLAMATION.RESET_LATER"};
    case WORLD_CTS_ARMY_JOIN_START:
        switch (Told()._iWorldCastleAccessType) {
        case ArmyStanding::CanJoin:
            if (!HasLevelForArmy()) return {"UI.WORLD_CASTLE.PROCLAMATION.JOIN", ClanButton::Grey, LevelTooLow, true};
            return {"UI.WORLD_CASTLE.PROCLAMATION.JOIN", ClanButton::Lit};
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

void UICon_Castle::SetMasterBtn() {
    const bool isSetUp = shown && WORLD_CASTLE_TIME_STATE{shown->stSaveData._eState} == WORLD_CTS_ARMY_SETTING_START;
    if (_iCastleIndex == CastleOfServers && isSetUp && LeadsArmy()) ShowOffer(OfferOfServers());
}

// The state of the siege of one of the two castles. Each castle has its own numbers for the states.
namespace {
struct SiegeStage {
    int Now, Battle, Last;
    const CastleBattleTime* Times; // null until the server has sent them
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
    if (!IsOwnMaster()) return ToastWords(OnlyMasters(siege));
    if (canEnter)
        SendEntry();
    else
        Game().networkMain->SendCastleDeclareUI(_iCastleIndex);
}

void UICon_Castle::TakePartInArmy() {
    if (!HasLevelForArmy()) return ToastWords(LevelTooLow);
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
        [castle = _iCastleIndex] { Game().networkMain->SendCastleDeclare(castle, 0, CastleDeclaration::TakeBack); },
        {.Content = Words("UI.CASTLE.DECLAR_CANCEL.CONTENT"), .Title = Words("UI.CASTLE.DECLAR_CANCEL.TITLE")});
}
