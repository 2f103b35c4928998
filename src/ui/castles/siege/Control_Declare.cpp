/*
 * Shows one castle with the declarations of war against it, and a button whose meaning depends on
 * what the player's clan can do. Receive_SiegeInfo keeps the server's word on that in `told`, then
 * shows an empty list or asks for the declarations. These gather in Game().dic_DeclareInfo;
 * DelayReceive copies them into `declarations`, from which SetListItem fills the rows.
 * ButtonUpdate works from `told`, the stage of the siege and the gathered declarations, so it must
 * run again when one of them changes.
 */
#include "ui/castles/siege/Control_Declare.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/CastleRecords.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Castles.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/castles/TextData_CastleInfo_New.h"
#include "ui/castles/siege/SiegeRows.h"
#include "ui/castles/siege/Uicon_Siege.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(Control_Declare, UICon,
          FIELDS(list_Daclare_Siege, Text_DeclareCnt, Text_Until, Text_SiegeStart_Time, Text_Declare, Text_LoadState,
                 Text_WhyNot, confirm_Declare, confirm_DeclareCancel, confirm_Defence, Btn_Declare, Filter,
                 LoadStatePanel, infinitScroll),
          ACTIONS(OnClickDeclaer))

// --- The castle

void Control_Declare::Request_SiegeInfo() {
    Game().networkMain->GetCastleInfo();
}
void Control_Declare::Receive_SiegeInfo(const CastleInfo_2914kM& castle, int iCastleEnterType) {
    Object().SetActive(true);
    // The filter covers the list until its content is known: without declarations it goes at the
    // end of this method, otherwise DelayReceive removes it.
    ShowPart(Filter, true);
    SetList_Siege(castle);
    SiegeStart_Time(castle._ui32RemainBattleSecond);
    Text_DeclareCnt->SetText(std::to_string(castle._i32DeclareCount));
    // Must be set before Declare_UIUpdate, which hands it to the window's tabs and chooses the
    // button by it.
    told = DeclaerState{castle.Standing.In(castle._ui32DeclareInfo)};
    const bool bCastleTime_Check = castle._ui32RemainBattleSecond == 0; // no time is left: the siege has begun
    Declare_UIUpdate(iCastleEnterType, bCastleTime_Check);
    if (castle._i32DeclareCount >= 1) return Request_SiegeInfo_Declare();
    SetList_SiegeDeclare();
    ShowPart(Filter, false);
    ShowLoadState("UI.SIEGE.DECLARE.MSG.2");
}
void Control_Declare::SetList_Siege(const CastleInfo_2914kM& castle) {
    // The page is about one castle, so every row is hidden and only the first shown again. The
    // list must hold at least one row.
    for (const auto& row : list_Daclare_Siege) ShowPart(row, false);
    ListItem_Declare_Siege& row = *list_Daclare_Siege[0];
    row.Object().SetActive(true);
    UIManager::instance->Select_ListItem(&row.Object());
    row.Setting(castle);
    // The castle's record isn't kept, so the taxes are saved for DefenceCastle_Percentage, which
    // may be pressed much later.
    i32_SaveTradeTax = castle._i32DefenceTradeTax;
    i32_SaveRegionTax = castle._i32DefenceRegionTax;
    i32_SaveTraningTax = castle._iTrainingCenterTax;
}

void Control_Declare::SiegeStart_Time(uint32_t remain) {
    if (remain == 0) return SiegeTimeOff();
    ShowPart(Text_Until, true);
    // The server sends the seconds that remain, but the countdown takes the moment of the end: 60
    // seconds left at time 1000 gives 1060.
    untilSiege.Start(*this, remain + Game().GetTImestampNowRealTime(), [this](int64_t left) {
        if (left == 0) return SiegeTimeOff();
        CountDown::Write(Text_SiegeStart_Time, left, TimeLeftText(left, TimeForm::LargestUnit));
    });
}
void Control_Declare::SiegeTimeOff() {
    untilSiege.Stop();
    // Reached with no time left at the start or when the countdown ends. The stage of the siege
    // then decides: while it is going on, its state is written without the "until" label,
    // otherwise the label stays beside an empty value.
    const bool isOn = Game().Base_SiegeState == Siege_State::Ing;
    ShowPart(Text_Until, !isOn);
    Text_SiegeStart_Time->SetText(isOn ? Words("UI.SIEGE.DECLARE.STATE.EVE") : NoneText);
}

// --- What the own clan can do

bool Control_Declare::IsClanListed() const {
    const uint32_t own = OwnClanUnique();
    // 0 means no clan, so it is ruled out before the search.
    return own != 0 && Game().dic_DeclareInfo.Contains(own);
}
bool Control_Declare::bMasterCheck() const {
    return told == DeclaerState::Defence || told == DeclaerState::Attack || told == DeclaerState::All;
}
void Control_Declare::Declare_UIUpdate(int iCastleEnterType, bool bCastleWar_Ing) {
    // The tabs belong to the window around this page; the button is updated even if no such window
    // is found.
    if (const auto window = Object().GetComponentInParent<Uicon_Siege>())
        window->SiegeTab_Control(told, bCastleWar_Ing, iCastleEnterType);
    ButtonUpdate();
}
// War can be declared until the eve of the siege. The owner can change his taxes only between two sieges.
static bool CanDeclareNow() {
    const Siege_State stage = Game().Base_SiegeState;
    return stage != Siege_State::Eve && stage != Siege_State::Ing;
}
static bool CanChangeTaxesNow() {
    const Siege_State stage = Game().Base_SiegeState;
    return stage == Siege_State::None || stage == Siege_State::End;
}
void Control_Declare::ButtonUpdate() {
    const bool isOwner = told == DeclaerState::Defence;
    // Only a player who can decide for his clan gets the button. The owner has it while taxes can
    // be changed, others while war can be declared. A player who can't decide sees the explanation
    // instead, but only while war could be declared.
    ShowPart(Btn_Declare, bMasterCheck() && (isOwner ? CanChangeTaxesNow() : CanDeclareNow()));
    ShowPart(Text_WhyNot, !bMasterCheck() && CanDeclareNow());
    // Cancel is worked out here from the list. A clan told Attack gets the button for declaring;
    // once it is among the declarations, the same Attack becomes Cancel, with the red button. An
    // owner keeps Defence even if his clan is listed.
    const DeclaerState iMasterDeclareState = !isOwner && IsClanListed() ? DeclaerState::Cancel : told;
    switch (iMasterDeclareState) {
    case DeclaerState::Defence:
        return SetButton("UI.SIEGE.DECLARE.STATE.UI.2", ButtonPicture::Golden,
                         &Control_Declare::DefenceCastle_Percentage);
    case DeclaerState::Cancel:
        return SetButton("UI.SIEGE.DECLARE.STATE.UI.3", ButtonPicture::Red, &Control_Declare::SiegeDeclare_Cancel);
    default: return SetButton("UI.SIEGE.DECLARE.STATE.UI.1", ButtonPicture::Golden, &Control_Declare::SiegeDeclare);
    }
}
void Control_Declare::SetButton(const char* text, const char* sprite, void (Control_Declare::*action)()) {
    Text_Declare->SetText(Words(text));
    SetLit(Btn_Declare->GetComponent<Image>(), true, sprite);
    // Text, picture and action are set together, so that a press does what the button says.
    pressed = action;
}
void Control_Declare::OnClickDeclaer() {
    (this->*pressed)();
}
static bool IsKnownCastle() {
    // The dialogs for declaring war and for taxes open only if the current castle has a row in the
    // table.
    return TextDataHolder::GetTextData_CastleInfo_New().Find(Game().curCastleIndex) != nullptr;
}
void Control_Declare::SiegeDeclare() {
    if (IsKnownCastle()) confirm_Declare->Setting();
}
void Control_Declare::SiegeDeclare_Cancel() {
    // Looked up again at the press, as the declarations may have changed since the button was
    // drawn.
    if (IsClanListed()) confirm_DeclareCancel->Setting();
}
void Control_Declare::DefenceCastle_Percentage() {
    if (IsKnownCastle()) confirm_Defence->Setting(i32_SaveTradeTax, i32_SaveRegionTax, i32_SaveTraningTax);
}

// --- Declarations

void Control_Declare::ShowLoadState(const char* key) {
    ShowPart(LoadStatePanel, key != nullptr);
    if (key) Text_LoadState->SetText(Words(key));
}
void Control_Declare::Request_SiegeInfo_Declare() {
    ShowLoadState("UI.SIEGE.DECLARE.MSG.1");
    Requests::Ask(
        *this, [] { Game().networkMain->GetCastleInfo_Declare(Game().curCastleIndex); },
        [this](RequestEnd how) {
            // Without this, a request that ends unanswered could leave the filter and the loading
            // text on the page.
            if (how != RequestEnd::Answered) DelayReceive(); // shows the declarations that have come so far
        });
    SetList_SiegeDeclare(); // empty until the first one comes
}
void Control_Declare::Receive_SiegeInfo_Declare() {
    // Each declaration starts the wait anew, so a burst fills the list once: arrivals at 0, 0.1
    // and 0.2 seconds lead to one filling at about 0.5. The name must match the one given to
    // After, and Clear uses it too.
    CancelDelayed("DelayReceive");
    After("DelayReceive", 0.3f, [this] { DelayReceive(); });
}
void Control_Declare::DelayReceive() {
    SetList_SiegeDeclare();
    // The player's own clan may be among the new declarations, which turns the button from
    // declaring into withdrawing.
    ButtonUpdate();
    ShowLoadState(declarations.Empty() ? "UI.SIEGE.DECLARE.MSG.2" : nullptr);
    ShowPart(Filter, false);
}
void Control_Declare::SetList_SiegeDeclare() {
    // The copy is replaced before the rows are laid out, so the count and the rows come from the
    // same list. Later changes in dic_DeclareInfo don't shift the rows until the next filling.
    declarations = Game().dic_DeclareInfo.Values();
    infinitScroll->ScrollListSet(declarations.Count());
}
void Control_Declare::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_Declare_SiegeDeclare>();
    // The scroll may ask for a place beyond the list, as with TestVAL; such a row is left
    // unfilled.
    if (row && declarations.Has(listArr)) row->Setting(*declarations[listArr]);
}

void Control_Declare::TestVAL() {
    infinitScroll->ScrollListSet(iTestValue);
}

void Control_Declare::Clear() {
    // The countdown and the delayed filling would otherwise go on writing to a hidden page.
    untilSiege.Stop();
    CancelDelayed("DelayReceive");
    ShowPart(Filter, false);
    ShowPart(LoadStatePanel, false);
    confirm_Declare->Close();
    confirm_DeclareCancel->Close();
    confirm_Defence->Close();
    Object().SetActive(false);
}
