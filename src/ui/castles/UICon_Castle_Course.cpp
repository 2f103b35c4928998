// The window for castles: the state of the siege, and the button under the castle for what the player can do now.
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/CastleRecords.h"
#include "game/rules/ClanStanding.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "map/MapManage.h"
#include "protocol/Limits.h"
#include "protocol/enums/CastleBattles.h"
#include "protocol/enums/CastleNumbers.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/castles/TextData_CastleInfo_New.h"
#include "ui/castles/CastleViews.h"
#include "ui/castles/UICon_Castle.h"
#include "ui/castles/contests/UICon_WorldBangPa.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

using namespace CastleViews;
using enum CASTLE_TIME_STATE;
using enum WORLD_CASTLE_TIME_STATE;

// The text of the button under the castle, and what a press does.
struct UICon_Castle::Offer {
    std::string Key;                             // a text key; empty: the label stays as it is
    void (UICon_Castle::*Press)() = nullptr;     // null: the button is grey and can't be pressed
    const char* Why = "UI.CASTLE_STATE.NOT_NOW"; // the text key of the reason for that
    const char* Look = ButtonPicture::Golden;    // while it can be pressed
};

// Before the times have arrived, entering counts as possible, so the button isn't blocked by
// missing data.
template <typename Times>
static bool CanEnter(const std::shared_ptr<Times>& times) {
    return !times || times->_iBattleJoinType == BattleJoining::CanJoin;
}

// Draws all that depends on the step of the siege: names, countdown, button and rows. The Setting
// methods end here, so it can run several times for one opening and must give the same result when
// repeated.
void UICon_Castle::ShowState() {
    const auto castle = OnPage().Castle;
    const auto* row =
        castle ? TextDataHolder::GetTextData_CastleInfo_New().Find(castle->stSaveData._i32CastleIndex) : nullptr;
    // Without a castle, a table row or one of the two known types, everything stays as it was,
    // including _iCastleIndex.
    if (!row || (row->iCastle_Type != HomeCastle && row->iCastle_Type != CastleOfServers)) return;
    const bool isOfServers = row->iCastle_Type == CastleOfServers;
    const std::string kind = isOfServers ? "WORLD" : "SERVER";
    // The requests sent by the buttons use this index, so it must be set before an offer is shown.
    _iCastleIndex = row->iCastle_Index;
    _Text_CastleName->SetText(row->Name());
    // Hidden for both castles first; only ShowStepAtHome turns it on again.
    ShowPart(_Button_Cancel, false);
    _Text_ListName->SetText(Words("UI.CASTLE_INFO.SCROLL_NAME_" + kind));
    // The key is put together from the kind and the column: the first column of the capital takes
    // UI.CASTLE_INFO.CATEGORY_WORLD_0.
    for (int i = 0; i < _Text_Category.Count(); ++i)
        _Text_Category[i]->SetText(Words(fmt::format("UI.CASTLE_INFO.CATEGORY_{}_{}", kind, i)));
    // The callback ignores the seconds it is given, because ShowBattleTime works them out itself
    // and also looks at the step.
    battle.Start(*this, castle->ui32BattleStartTimeStmap, [this](int64_t) { ShowBattleTime(); });
    if (isOfServers)
        ShowStepAtCapital();
    else
        ShowStepAtHome();
    // Comes last so that the rows are drawn from the same state as the parts above.
    _CastleRankingScroll->RefreshListItem(true);
}
void UICon_Castle::ShowStepAtCapital() {
    ShowOffer(OfferAtCapital());
    // While armies are being set up, the list takes the place of the text for an empty one.
    if (StepAtCapital() == WORLD_CTS_ARMY_SETTING_START) {
        ShowPart(_Text_NonList, false);
        ShowPart(_CastleRankingScroll, true);
    }
    SetArmyChangeTime();
}
void UICon_Castle::ShowStepAtHome() {
    ShowOffer(OfferAtHome());
    const bool canDeclare = StepAtHome() == CTS_DECLARE_START;
    // Taking back is possible only while declarations are open. _bMyDeclar comes from
    // SettingDeClareList, so a castle drawn before its list gets the button with the next
    // ShowState.
    if (canDeclare && _bMyDeclar) {
        ShowPart(_Button_Cancel, true);
        _Text_Cancel->SetText(Words("UI.CASTLE_STATE.DECLARE_CANCEL"));
    }
}

void UICon_Castle::ShowOffer(const Offer& offer) {
    // An empty key comes from a step that the switches don't know; the old label stays, but the
    // button turns grey.
    if (!offer.Key.empty()) _Text_Proclamation->SetText(Words(offer.Key));
    SetUsable(_Button_Proclamation, offer.Press != nullptr, offer.Look);
    SetWhyDead(_Button_Proclamation, Words(offer.Why));
}

// On the castle's map the label still tells the step, but the press is taken away and the reason
// becomes INSIDE, whatever the step offers.
UICon_Castle::Offer UICon_Castle::OfferAtHome() const {
    const Offer offer = OfferAtStep();
    return IsOnCastleMap() ? Offer{offer.Key, nullptr, "UI.CASTLE_STATE.INSIDE"} : offer;
}
UICon_Castle::Offer UICon_Castle::OfferAtStep() const {
    switch (StepAtHome()) {
    case CTS_LOADING: return {"UI.CASTLE_STATE.LOADING"};
    case CTS_NONE: return {"UI.CASTLE_STATE.NONE"};
    case CTS_DECLARE_START:
        // A clan that already attacks can press again to add to its declaration, so only the label
        // differs.
        return {_bMyDeclar ? "UI.CASTLE_STATE.DECLARE_ADD" : "UI.CASTLE_STATE.DECLARE_START",
                &UICon_Castle::AskToDeclare};
    case CTS_DECLARE_END: return {"UI.CASTLE_STATE.DECLARE_END"};
    // Entry is offered here without looking at the join type, which counts only once the battle
    // runs.
    case CTS_READY_TEN_MIN: return {"UI.CASTLE_STATE.READY_TEN_MIN", &UICon_Castle::SendEntry};
    case CTS_BATTLE:
        if (CanEnter(Told()._CastleStateTime)) return {"UI.CASTLE_STATE.BATTLE_JOIN", &UICon_Castle::SendEntry};
        return {"UI.CASTLE_STATE.BATTLE"};
    case CTS_BATTLE_END: return {"UI.CASTLE_STATE.BATTLE_END"};
    case CTS_TARIFF_START: return {"UI.CASTLE_STATE.TARIFF_START"};
    case CTS_TARIFF_END: return {"UI.CASTLE_STATE.TARIFF_END"};
    }
    // No default in the switch lets the compiler warn about a new step. At run time an unknown one
    // gives an offer without label or press.
    return {};
}

UICon_Castle::Offer UICon_Castle::OfferAtCapital() const {
    switch (StepAtCapital()) {
    case WORLD_CTS_LOADING: return {"UI.CASTLE_STATE.LOADING"};
    case WORLD_CTS_NONE: return {"UI.CASTLE_STATE.NONE"};
    case WORLD_CTS_ARMY_SETTING_START:
        // Others see a grey button with the default reason. For the leader, a change time of 0
        // gives the label MASTER; any other time gives MASTER_RESET, grey while that time is ahead
        // and usable once it has passed.
        if (!LeadsArmy()) return {"UI.WORLD_CASTLE.PROCLAMATION.ARMY_SETTING"};
        // The leader of a clan with an army can set the army up. After that he must wait before he can change it.
        return {Told()._uArmyChangeTime == 0 ? "UI.WORLD_CASTLE.PROCLAMATION.MASTER"
                                             : "UI.WORLD_CASTLE.PROCLAMATION.MASTER_RESET",
                CountDown::SecondsUntil(Told()._uArmyChangeTime) > 0 ? nullptr : &UICon_Castle::AskForArmy,
                "UI.WORLD_CASTLE.PROCLAMATION.RESET_LATER"};
    case WORLD_CTS_ARMY_JOIN_START:
        // Here the player's standing decides, not his clan: he can apply, or withdraw an
        // application, but once he has joined there is no way back from this button.
        switch (Told()._iWorldCastleAccessType) {
        case ArmyStanding::CanJoin: return {"UI.WORLD_CASTLE.PROCLAMATION.JOIN", &UICon_Castle::ApplyToArmy};
        case ArmyStanding::HasJoined:
            return {"UI.WORLD_CASTLE.PROCLAMATION.JOIN_OK", nullptr, "UI.WORLD_CASTLE.PROCLAMATION.JOINED"};
        case ArmyStanding::HasApplied:
            // Names its fields in order to skip Why, which keeps its default.
            return {.Key = "UI.WORLD_CASTLE.PROCLAMATION.CANCEL",
                    .Press = &UICon_Castle::WithdrawFromArmy,
                    .Look = ButtonPicture::Red};
        // The clan that raises the army takes part anyway, so its members have nothing to apply
        // for.
        case ArmyStanding::RaisesArmy:
        case ArmyStanding::IsOfItsClan:
            return {"UI.WORLD_CASTLE.PROCLAMATION.MUNPAMEMBER", nullptr, "UI.WORLD_CASTLE.PROCLAMATION.IS_MEMBER"};
        }
        return {};
    case WORLD_CTS_ARMY_JOIN_END: return {"UI.WORLD_CASTLE.ARMY_JOIN_END"};
    // Both steps share one offer: unlike at home, the join type already counts in the last minutes
    // before the battle.
    case WORLD_CTS_READY_TEN_MIN:
    case WORLD_BATTLE_START:
        if (CanEnter(Told()._WorldCastleStateTime)) return {"UI.CASTLE_STATE.READY_TEN_MIN", &UICon_Castle::SendEntry};
        return {"UI.CASTLE_STATE.BATTLE"};
    case WORLD_BATTLE_END: return {"UI.CASTLE_STATE.BATTLE_END"};
    case WORLD_CTS_TARIFF_START: return {"UI.CASTLE_STATE.TARIFF_START"};
    case WORLD_CTS_TARIFF_END: return {"UI.CASTLE_STATE.TARIFF_END"};
    }
    return {};
}

void UICon_Castle::SetMasterBtn() {
    const bool isSetUp = StepAtCapital() == WORLD_CTS_ARMY_SETTING_START;
    if (_iCastleIndex == CastleOfServers && isSetUp && LeadsArmy()) ShowOffer(OfferAtCapital());
}

void UICon_Castle::ShowBattleTime() {
    if (enum_Tab == enum_CastleTypeTab::Mercenary) return;
    const Siege siege = OnPage();
    // The order of these checks matters, and the steps must have rising numbers. If Battle were 5
    // and Last 8, step 9 would empty the text, 6 to 8 would say that the battle has ended, 5 that
    // it goes on, and anything lower would count down.
    if (siege.Step > siege.Last) return _Text_Day->SetText("");
    if (siege.Step > siege.Battle) return _Text_Day->SetText(Words("UI.CASTLE.BATLLE_END_TIME"));
    if (siege.Step == siege.Battle) return _Text_Day->SetText(Words("UI.CASTLE.BATLLE_PLAYING_TIME"));
    // Without times, 0 stands for the start, so the line can be drawn before they arrive.
    const int64_t left = CountDown::SecondsUntil(siege.Times ? siege.Times->_uBattleStartTime : 0);
    CountDown::Write(_Text_Day, left, TimeLeftText(left, TimeForm::UntilBattle));
}

void UICon_Castle::SetArmyChangeTime() {
    const uint32_t until = Told()._uArmyChangeTime;
    // The time matters only while armies are set up; in another step, or once it has passed, a
    // running countdown is stopped and its text emptied.
    if (StepAtCapital() != WORLD_CTS_ARMY_SETTING_START || CountDown::IsOver(until)) return ArmyChangeTimeOff();
    armyChange.Start(*this, until, [this](int64_t left) {
        CountDown::Write(_Text_ArmyChageTime, left,
                         left > 0 ? Words("UI.CASTLE_ARMY.SET_AGAIN") + TimeLeftText(left, TimeForm::WideClock) : "");
        // Asks for the offer again as the time runs down, so the grey button becomes usable
        // without a new message from the server.
        SetMasterBtn();
    });
}
void UICon_Castle::ArmyChangeTimeOff() {
    // Stopped before the text is emptied, so the countdown can't write it again.
    armyChange.Stop();
    _Text_ArmyChageTime->SetText("");
    SetMasterBtn();
}

// --- Presses

void UICon_Castle::ReceiveProclamation(int iCurrentCount) {
    UIManager::instance->Confirm_CastleProclamation(_iCastleIndex, iCurrentCount);
}
// Serves both castles, since _iCastleIndex is that of the castle last drawn.
void UICon_Castle::SendEntry() {
    Game().networkMain->SendCastleBattleMap(_iCastleIndex, BattleMove::Enter);
}

// Only sends the request; the question about the bid is opened by ReceiveProclamation.
void UICon_Castle::AskToDeclare() {
    Game().networkMain->SendCastleDeclareUI(_iCastleIndex);
}
void UICon_Castle::AskForArmy() {
    Game().networkMain->SendWorldCastleArmySet();
}
void UICon_Castle::ApplyToArmy() {
    AskMercenary("UI.CASTLE.MERCENARY_ACCESS.CONTENT", ArmyApplication::Apply);
}
void UICon_Castle::WithdrawFromArmy() {
    AskMercenary("UI.CASTLE.MERCENARY_ACCESS.CONTENT_CANCEL", ArmyApplication::Withdraw);
}

void UICon_Castle::ClickProclamation() {
    if (enum_Tab == enum_CastleTypeTab::Mercenary) return;
    // Works the offer out anew instead of remembering the one shown, so a press follows the step
    // that holds now, even if the button was drawn earlier.
    const Offer offer = (this->*OnPage().Offered)();
    if (!offer.Press) return;
    if (enum_Tab == enum_CastleTypeTab::Server && !IsClanMaster()) return ToastWords("SYSTEM.MUNPA_MASTER.ONLY_ERROR");
    (this->*offer.Press)();
}
void UICon_Castle::AskMercenary(const char* question, int answer) {
    // Checked before the question, for withdrawing as well as for applying.
    if (OwnCharacter()->level < Limits::LevelOfVolunteers)
        return ToastWords("SYSTEM.CASTLE_MERCENARY_ACCESS.LEVEL_ERROR");
    // Nothing is sent until the player says yes. The answer is copied into the callback, which
    // runs after this method has returned.
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::TwoBtn, OnYes([answer] { Game().networkMain->SendWorldCastleArmyListJoint(answer); }),
        {.Content = Words(question), .Title = Words("UI.CASTLE.MERCENARY_ACCESS.TITLE")});
}

void UICon_Castle::ClickWorldBangPa() {
    _WorldBangPa->Open();
}
void UICon_Castle::ClickDeclarCancel() {
    if (!_bMyDeclar) return;
    if (!IsClanMaster()) return ToastWords("SYSTEM.MUNPA_MASTER.ONLY_ERROR");
    // The castle's index is copied when the question opens, so a change of page before the answer
    // can't turn it to another castle.
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::TwoBtn, OnYes([castle = _iCastleIndex] {
            // Taking back uses the same request as declaring, with a bid of 0.
            Game().networkMain->SendCastleDeclare(castle, 0, CastleDeclaration::TakeBack);
        }),
        {.Content = Words("UI.CASTLE.DECLAR_CANCEL.CONTENT"), .Title = Words("UI.CASTLE.DECLAR_CANCEL.TITLE")});
}
