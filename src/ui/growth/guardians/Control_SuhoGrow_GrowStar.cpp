/*
 * Shows what a guardian's next star costs and takes the player through one attempt to get it. A
 * guardian picked in the list is checked, then shown with its price and chance. ClickGrow either
 * leaves for the stage through Present or asks the server and waits in Grow_ReadyServer.
 * ClickGrowResult receives the answer and starts ShowShortly, which plays the effects, tells the
 * outcome and hands over to GoOn. _e_State ties these steps together: it holds back a second
 * attempt and lets Close finish a show that is still running.
 */
#include "ui/growth/guardians/Control_SuhoGrow_GrowStar.h"

#include "engine/ClassInfo.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/records/GrowthRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/OperatorOrders.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_SinSuInfo.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/UISoundManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/growth/guardians/Control_SuhoGrow_SuhoOverResult.h"
#include "ui/growth/guardians/SpiritIcon.h"
#include "ui/growth/guardians/SpiritRows.h"
#include "ui/growth/guardians/Spirits.h"
#include "ui/growth/guardians/UICon_Confirm_SuhoUpGradeResult.h"
#include "ui/growth/guardians/UICon_Suho.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(Control_SuhoGrow_GrowStar, SuhoGrowth,
          FIELDS(_suhoIcon, _Text_Name, _Text_Level, _Text_Explain, _Text_MaterialCount, _ItemIcon, _GrowTrySuho,
                 _GrowSucessSuho, _GrowFail, _Obj_Skip),
          ACTIONS(ClickSkipButton, ClickGrow))

// How far the player is on the way to a guardian's star: he has only chosen the guardian, or confirmed the attempt.
enum class GrowType : int32_t { Normal = 1, Confirmed = 2 };

namespace {
// The list is indexed by the grade itself, so grade 3 takes effects[3]. A grade without an entry
// shows nothing instead of reading past the end.
void ShowOf(const List<Ref<SceneObject>>& effects, int grade, bool on) {
    if (effects.Has(grade)) ShowPart(effects[grade], on);
}
// Tells the player why a guardian can't rise.
void ErrorMsg_CheckCanGrowStar(e_CheckCanGrowStar why) {
    using enum e_CheckCanGrowStar;
    static const std::map<e_CheckCanGrowStar, const char*> reasons{
        {NoneSuhoTextdata, "UI.SINSUINFO.ERROR.MSG.1"}, {NoneItemTextdata, "UI.SINSUINFO.ERROR.MSG.1"},
        {NotHasSuho, "UI.SINSUINFO.ERROR.MSG.2"},       {MaxStar, "UI.SINSUINFO.ERROR.MSG.3"},
        {NotEnughExp, "UI.SINSUINFO.ERROR.MSG.4"},      {NotEnughItem, "UI.SINSUINFO.ERROR.MSG.5"},
    };
    // at throws for a value without an entry, so a new reason needs a line in the map. Success has
    // none; TellIfItCantRise returns before it could get here.
    ToastWords(reasons.at(why));
}
// True if the guardian can't rise; then the player has been told why. Until he has confirmed an attempt, he can still
// get the experience and the stones that are missing.
bool TellIfItCantRise(int guardian, GrowType type) {
    using enum e_CheckCanGrowStar;
    const e_CheckCanGrowStar found = TextDataHolder::GetTextData_SinSuInfo().CheckCanGrowStar(guardian);
    // With too few stones, Normal gives false without a message, so the panel can show the price.
    // The same guardian with Confirmed gives a message and true, and ClickGrow stops before it
    // asks the server. MaxStar is refused in both cases.
    const bool canStillGet = type == GrowType::Normal && (found == NotEnughExp || found == NotEnughItem);
    if (found == Success || canStillGet) return false;
    ErrorMsg_CheckCanGrowStar(found);
    return true;
}
} // namespace

Control_SuhoGrow_GrowStar::Control_SuhoGrow_GrowStar() : _e_State(State::Close) {}

void Control_SuhoGrow_GrowStar::Open() {
    Object().SetActive(true);
    UIReSet();
    // Set before ShowGuardian, which closes the panel for a guardian that Find doesn't know. The
    // other way round, a hidden panel would be left in Ready.
    _e_State = State::Ready;
    // If none is chosen, or one that can't rise, the panel stays empty until the player picks another in the list.
    const int chosen = Info().ClickedListItemKey();
    // Goes straight to ShowGuardian, because OnClickSuho would close the panel for a guardian that
    // can't rise.
    if (chosen != 0 && !TellIfItCantRise(chosen, GrowType::Normal)) ShowGuardian(chosen);
}
void Control_SuhoGrow_GrowStar::Close() {
    // The player leaves in the middle of the show. Stopping the routine means that its last steps
    // don't run, so the list is renewed and the outcome told from here, with the answer kept in
    // the Temp_ fields. GoOn is left out, so no further window opens.
    if (_e_State == State::Grawoing) {
        Stop(showing);
        OnGrowAnimEnd(Temp_BeforeSinsuData, Temp_AfterSinsuData);
    }
    UIReSet();
    Object().SetActive(false);
    _e_State = State::Close;
}

// Empties the panel but leaves _e_State and skipsStage alone; the callers set the state
// themselves.
void Control_SuhoGrow_GrowStar::UIReSet() {
    _suhoIcon->SetIcon_Null();
    ShowPart(_suhoIcon, false);
    for (const Ref<Text>& label : {_Text_Name, _Text_Level, _Text_Explain, _Text_MaterialCount}) label->SetText("");
    _ItemIcon->Init();
    for (const auto* effects : {&_GrowTrySuho, &_GrowSucessSuho})
        for (const Ref<SceneObject>& effect : *effects) ShowPart(effect, false);
    ShowPart(_GrowFail, false);
}

// Shows what the next star costs.
void Control_SuhoGrow_GrowStar::SetMaterial(int guardian) {
    // next stays null if the guardian isn't held or the table has no star after its present step.
    // The price labels aren't touched then.
    const auto held = Game().dicSinSu_HoldData.Get(guardian);
    const auto* next =
        held ? TextDataHolder::GetTextData_SinSuInfo().GetNextStar(guardian, held->_i32AwakeStep) : nullptr;
    if (!next) return;
    PriceLook::ShowPointsNeeded(_Text_Level, next->_i32NeedExp, held->_i32Exp);
    PriceLook::ShowItemsNeeded(_Text_MaterialCount, next->_i32ItemCount, next->_i32ItemIndex);
    _Text_Explain->SetText(ChanceText(next->Chance()));
    _ItemIcon->SetItemIcon(next->_i32ItemIndex, false, next->_i32ItemCount);
}

// --- The guardian

void Control_SuhoGrow_GrowStar::Picked(const Ref<ListItem_Suho>& row) {
    // While an attempt is asked for or shown, a pick in the list is ignored, so the guardian on
    // the panel can't change under it.
    if (_e_State == State::Ready && row) OnClickSuho(row->DataKey);
}

void Control_SuhoGrow_GrowStar::OnClickSuho(int i32SuhoID) {
    // Held is looked at first, so a guardian that the player doesn't own closes the panel without
    // a message. Missing experience or stones don't close it, since the check runs with Normal.
    if (!Spirits::Guardians().Held(i32SuhoID) || TellIfItCantRise(i32SuhoID, GrowType::Normal)) return Close();
    ShowGuardian(i32SuhoID);
}
// Doesn't check whether the guardian can rise. That lets GoOn show it again after a failure on
// this panel, even if the stones have run out by then.
void Control_SuhoGrow_GrowStar::ShowGuardian(int guardian) {
    const auto row = Spirits::Guardians().Find(guardian);
    if (!row) return Close();
    _suhoIcon->SetIcon(guardian);
    _Text_Name->SetText(row->Name);
    PaintInGrade(_Text_Name, row->Grade);
    SetMaterial(guardian);
}

void Control_SuhoGrow_GrowStar::ClickSkipButton() {
    // Read when the next attempt begins, so a change during a running one has no effect on it.
    // Close doesn't reset it.
    skipsStage = !skipsStage;
    ShowPart(_Obj_Skip, skipsStage);
}

// --- An attempt. It is shown on a stage of its own (Control_SuhoGrow_GrowStar_Stage.cpp), or shortly on this panel if
// the player has chosen to skip that. Both ways end with GoOn.

void Control_SuhoGrow_GrowStar::ClickGrow() {
    // The icon is where the panel keeps its guardian; there is no field for it. So the guardian
    // that is raised is the one that the player sees.
    const int guardian = _suhoIcon->Guardian();
    if (_e_State != State::Ready || !Spirits::Guardians().Held(guardian)) return;
    if (TellIfItCantRise(guardian, GrowType::Confirmed)) return;
    if (!UIManager::instance->SkipsShow(skipsStage)) return Present(guardian);
    // Set before the request goes out, so a second press is turned away by the check for Ready
    // above.
    _e_State = State::Grow_ReadyServer;
    Requests::Ask(
        *this, [guardian] { AskForStar(guardian); },
        [this](RequestEnd) {
            // If the answer has already come, the state is Grawoing, and if the player has left,
            // it is Close. Setting Ready in these cases would allow a new attempt during the show,
            // or on a hidden panel.
            if (_e_State == State::Grow_ReadyServer) ClickGrowResultFail();
        });
}
void Control_SuhoGrow_GrowStar::ClickGrowResultFail() {
    _e_State = State::Ready;
}
// Shared by both ways of showing an attempt. It is static because the stage asks after this panel
// has been closed.
void Control_SuhoGrow_GrowStar::AskForStar(int guardian) {
    CP_SINSUGROW request;
    request._i32Type = GuardianGrowth::Rise;
    request._i32SinsuId = guardian;
    Requests::Send(request, UILock::SinSuExpUp, "CM_SINSUGROW : {}", guardian);
}

void Control_SuhoGrow_GrowStar::ClickGrowResult(const Guardian& BeforeSinsuData, const Guardian& AfterSinsuData) {
    // While the stage is open, it shows the outcome.
    if (Visible<UICon_Confirm_SuhoUpGradeResult>(enum_UICon::UICon_Confirm_SuhoUpGradeResult)) return;
    if (_e_State == State::Close) return OnGrowAnimEnd(BeforeSinsuData, AfterSinsuData); // the player has left
    // The state and both Temp_ fields are set before the routine starts, so that a Close at any
    // moment of the show finds the answer it has to tell.
    _e_State = State::Grawoing;
    Temp_BeforeSinsuData = BeforeSinsuData;
    Temp_AfterSinsuData = AfterSinsuData;
    Start(showing, ShowShortly(BeforeSinsuData, AfterSinsuData));
}
// Takes its guardians by value, since a coroutine goes on after the caller's references may have
// ended. A failure appears after about 0.5 seconds, a success after about 1, and the panel is free
// again after about 2.
Routine Control_SuhoGrow_GrowStar::ShowShortly(Guardian before, Guardian after) {
    const auto guardian = Spirits::Guardians().Find(after->iSinSu_Index);
    const int grade = guardian ? guardian->Grade : 0;
    const bool hasGrown = HasGrown(before, after);
    ShowOf(_GrowTrySuho, grade, true);
    UISoundManager::Play(SoundType::강화_시도);
    co_await RealSeconds(0.5f);
    if (!hasGrown) {
        co_await NextFrame();
        UISoundManager::Play(SoundType::강화_하향);
        ShowPart(_GrowFail, true);
    }
    co_await RealSeconds(0.5f);
    if (hasGrown) {
        UISoundManager::Play(SoundType::강화_성공);
        ShowOf(_GrowSucessSuho, grade, true);
    }
    co_await RealSeconds(1);
    // Must come before GoOn. After a success GoOn calls Close, which in Grawoing would stop this
    // routine and tell the outcome a second time.
    _e_State = State::Ready;
    UIReSet();
    OnGrowAnimEnd(before, after);
    GoOn(before, after);
}

bool Control_SuhoGrow_GrowStar::HasGrown(const Guardian& before, const Guardian& after) {
    // Going from step 2 to 3 is a success; staying at 2 or falling to 1 counts as a failure.
    return before->_i32AwakeStep < after->_i32AwakeStep;
}
void Control_SuhoGrow_GrowStar::RenewList() {
    // The outcome can arrive when the list is no longer on screen, and then it isn't rebuilt.
    if (Info().Object().ActiveInHierarchy()) Info().UpdateList();
}
void Control_SuhoGrow_GrowStar::OnGrowAnimEnd(const Guardian& before, const Guardian& after) {
    RenewList();
    TellOutcome(before, after);
}
OutcomeWords Control_SuhoGrow_GrowStar::WordsFor(const Guardian& before, const Guardian& after) {
    const auto guardian = Spirits::Guardians().Find(after->iSinSu_Index);
    if (!guardian || !HasGrown(before, after)) return {.Text = Words("UI.SUHO.GROW.MSG.3")};
    return {.Text = GameMain::GetTranslationFile("UI.SUHO.GROW.MSG.4", "<SUHO>", guardian->Name), .IsGood = true};
}
void Control_SuhoGrow_GrowStar::TellOutcome(const Guardian& before, const Guardian& after) {
    const OutcomeWords words = WordsFor(before, after);
    GameScreen::Toast(words.Text, words.IsGood);
}
void Control_SuhoGrow_GrowStar::ShowOverResult(const Guardian& before, const Guardian& after) {
    Window().Control_SuhoGrow_SuhoOverResult->SetEffect(after->iSinSu_Index, before->_i32AwakeStep,
                                                        after->_i32AwakeStep);
}
void Control_SuhoGrow_GrowStar::GoOn(const Guardian& before, const Guardian& after) {
    if (HasGrown(before, after)) {
        ShowOverResult(before, after);
        return Close();
    }
    if (_e_State != State::Close) ShowGuardian(after->iSinSu_Index);
}

void Control_SuhoGrow_GrowStar::Test_EXp() {
    constexpr int Amount = 100'000, NotSet = -1;
    Game().networkMain->SendGMChat(OperatorOrder::FeedGuardians, NotSet, Amount, NotSet, "");
}
