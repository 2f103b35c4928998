/*
 * Runs the window in which a soul fire is raised or its slots are refined, from the choice of a
 * tab to the reward at the end. A try locks the window and goes out through Send; its answer
 * arrives in ReceiveEnchantResult, whose coroutine plays the effect and then either starts the
 * next try of an automatic run or calls Finish. Finish is the common way out: it ends the run,
 * unlocks the window and shows what was gained. Whether the buttons raise or refine, and which
 * slot is chosen, is asked of _SoulFIreInfoCon each time, while progress is read from the player
 * data.
 */
#include "ui/growth/soulfire/UICon_SoulFire.h"

#include "engine/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameScreen.h"
#include "game/player/PlayData.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/Hud.h"
#include "requests/NetworkMain.h"
#include "tables/DataHolder.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"
#include "tables/growth/TextData_SoulFire.h"
#include "ui/framework/FollowingText.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/framework/looks/Figures.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/growth/soulfire/SoulFIreInfoCon.h"
#include "ui/growth/soulfire/SoulFireDetailCon.h"
#include "ui/rewards/GainedStats.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(UICon_SoulFire, UICon,
          FIELDS(_MainTabButtonList, _BackgroundObjectList, _SoulFireConRectTr, _EffectTr, _SoulFIreInfoCon,
                 _MessageSkilObject, _AutoEnchantButtonConObject, _ScreenLockObject, _BotButtonCon, _SuccessEffect,
                 _FailEffect, _SoulFireText, _ContentsPowerText, Obj_Closed),
          ACTIONS(ClickEnchantButton, ClickAutoEnchantButton, ClickAutoEnchantStopButton, ClickMessageSkipButton,
                  ClickToolTip))
COMPONENT(SoulFireMainTab, Component, FIELDS(_SelectObject, _TabNameText), ACTIONS(ClickTabButton))

static const bool soulFireRefreshes =
    WindowKinds::RefreshesWith<UICon_SoulFire>(Refresh::Coins, enum_UICon::UICon_SoulFire, [](UICon_SoulFire& window) {
        window.UpdateSoulFire();
        window._SoulFIreInfoCon->CheckItem(); // refining takes some of it
    });
// A change in the bag only affects what can be paid for, so the number of soul fires isn't redrawn
// here; that happens with the coins above.
static const bool soulFireFollowsBag = WindowKinds::RefreshesWith<UICon_SoulFire>(
    Refresh::Items, enum_UICon::UICon_SoulFire, [](UICon_SoulFire& window) { window._SoulFIreInfoCon->CheckItem(); });
// WhyNotTry compares the character's level with the limit of the step, so a level gained while the
// window is open can bring the next step within reach.
static const bool stepsNeedLevels = WindowKinds::RefreshesWith<UICon_SoulFire>(
    Refresh::Level, enum_UICon::UICon_SoulFire, [](UICon_SoulFire& window) { window.UpdateInfo(); });

namespace {
// Keys of the questions before a single try and before an automatic run, each with the warning below it.
struct TryTexts {
    const char *Once, *OnceWarning, *Repeated, *RepeatedWarning;
};
constexpr TryTexts raising{"UICon_SoulFire.ClickEnchantButton.208.87", "UICon_SoulFire.ClickEnchantButton.209.17",
                           "UICon_SoulFire.ClickAutoEnchantButton.231.13",
                           "UICon_SoulFire.ClickAutoEnchantButton.232.13"};
constexpr TryTexts refining{"UICon_SoulFire.ClickEnchantButton2.208.87", "UICon_SoulFire.ClickEnchantButton2.209.17",
                            "UICon_SoulFire.ClickAutoEnchantButton2.231.13",
                            "UICon_SoulFire.ClickAutoEnchantButton2.232.13"};

// The server answers a failed try with this code. Any other code is an error.
int FailedCodeOf(int type) {
    // Each kind of try has its own code, so an answer must be judged together with its type.
    if (type == SoulFireTry::Refine) return Failure::SlotNotRefined;
    return ENUM_ALL_ERROR_SOULFIRE_REFORCE_FAIL;
}
} // namespace

const List<_TextData_SoulFire*>* UICon_SoulFire::StepsOf(int group) {
    return TextDataHolder::GetTextData_SoulFire().m_dicSoulFireMapping.Find(group);
}
const List<_TextData_SoulFireEnchantInfo*>* UICon_SoulFire::LevelsOf(int group) {
    return TextDataHolder::GetTextData_SoulFireEnchantInfo().m_dicSoulFireEnchantInfoMapping.Find(group);
}

int UICon_SoulFire::StepOf(int group) {
    // Fire 1 is at index 0. The caller must make sure that the list has an entry for the fire, as
    // SoulFireStepUpStart does before it asks.
    return Game()._PlayData->_SoulFireList[group - 1];
}
int UICon_SoulFire::LevelOf(FireSlot slot) {
    return Game()._PlayData->_SoulFireEnchantInfoList[slot.Index()];
}

std::optional<FireSlot> UICon_SoulFire::SlotToRefine(int group) {
    const auto* steps = StepsOf(group);
    for (FireSlot slot{.Fire = group}; slot.Step <= StepCount; ++slot.Step) {
        // The search ends at the first step that has no row or can't be refined, instead of
        // skipping it, so a slot behind such a step is never returned.
        if (!steps || !steps->Has(slot.Place()) || !(*steps)[slot.Place()]->CanBeRefined()) break;
        if (NextLevel(slot)) return slot;
    }
    return {};
}
const _TextData_SoulFire* UICon_SoulFire::NextStep(int group) {
    const auto* steps = StepsOf(group);
    const int step = StepOf(group);
    // The step reached, taken as an index, gives the row after it: at step 3, row 3 describes step
    // 4. Both StepCount and the number of rows limit this, so the smaller one decides where the
    // fire ends.
    return steps && step < StepCount && steps->Has(step) ? (*steps)[step] : nullptr;
}
const _TextData_SoulFireEnchantInfo* UICon_SoulFire::NextLevel(FireSlot slot) {
    const auto* levels = LevelsOf(slot.Fire);
    const int level = LevelOf(slot);
    // At level 0 this is the first row. With 5 rows, level 5 is the highest and gives null.
    return levels && levels->Has(level) ? (*levels)[level] : nullptr;
}
static bool Has(int item, int count) {
    return Game().CountToSpend(item) >= count;
}
const char* UICon_SoulFire::WhyNotTry(const _TextData_SoulFire& next) {
    // The level is tested first, so a player who lacks both level and items is told about the
    // level.
    if (OwnCharacter()->level < next.iLimitLevel) return "UICon_SoulFire.EnchantResultCoroutine.342.76";
    return Has(next.iEnchantItem, next.iEnchantItemCount) ? nullptr : "UICon_SoulFire.EnchantResultCoroutine.353.80";
}
const char* UICon_SoulFire::WhyNotTry(const _TextData_SoulFireEnchantInfo& next) {
    const auto [first, second] = next.ItemsNeeded();
    // Both items and the soul fires must suffice. Whichever is missing, the player gets the same
    // text.
    const bool canPay = Has(first.Item, first.Count) && Has(second.Item, second.Count) &&
                        Game()._PlayData->_SoulFireCount >= next.iEnchantUseSoulFire;
    return canPay ? nullptr : "UICon_SoulFire.Enchant2ResultCoroutine.353.80";
}

// --- Opening, and the tabs

void UICon_SoulFire::Open() {
    UICon::Open();
    // The zero makes ClickMainTab below open the first fire even if it was the last one shown;
    // otherwise it would return at once. SetTab fills _FirstGroup, so it has to run before that
    // click.
    _CurrentGroupIndex = _FirstGroup = 0;
    SetTab();
    _SoulFIreInfoCon->eCurSoulFireInfoType = SoulFireInfoType::StepUp;
    ClickMainTab(_FirstGroup);
    UpdateSoulFire();
    _SuccessEffect->SetActive(false);
    _FailEffect->SetActive(false);
    // Skipping the question holds only until the window is opened again.
    _MessageSkip = false;
    _MessageSkilObject->SetActive(false);
    _ScreenLockObject->SetActive(false);
    UpdateContentsPower();
}

void UICon_SoulFire::Close() {
    UICon::Close();
    // The board is hidden and stays in _dicSoulFire, so the next opening can use it again.
    if (_CurrentSoulFireDetail) _CurrentSoulFireDetail->Object().SetActive(false);
    _CurrentSoulFireDetail = nullptr;
    // With the run ended, a result that is still being shown leads to no further try.
    ClickAutoEnchantStopButton();
}

void UICon_SoulFire::UpdateSoulFire() {
    _SoulFireText->SetText(PriceLook::HeldText(Game()._PlayData->_SoulFireCount, enum_CostType::Null));
}
void UICon_SoulFire::UpdateContentsPower() {
    ShowContentsPower(_ContentsPowerText, PowerOf::SoulFire);
}

void UICon_SoulFire::SetTab() {
    int place = 0;
    for (const auto& [group, steps] : TextDataHolder::GetTextData_SoulFire().m_dicSoulFireMapping) {
        if (place == 0) _FirstGroup = group;
        // Tabs are kept between openings and copied only when they run out. With three fires and
        // one tab in the layout, the first opening makes two copies and the next one none. The
        // first tab must exist, as it is the pattern for the others.
        if (!_MainTabButtonList.Has(place)) {
            SceneObject& first = _MainTabButtonList[0]->Object();
            _MainTabButtonList.Add(SceneObject::Copy(&first, first.Parent())->GetComponent<SoulFireMainTab>());
        }
        const Ref<SoulFireMainTab>& tab = _MainTabButtonList[place++];
        tab->_SoulFire = this;
        tab->Object().SetActive(true);
        tab->SetSoulFireGroup(group);
    }
    // Tabs beyond the number of fires get group 0, which ClickTabButton ignores and which matches
    // no fire, since fires count from 1.
    for (; place < _MainTabButtonList.Count(); ++place) {
        _MainTabButtonList[place]->SetSoulFireGroup(0);
        _MainTabButtonList[place]->Object().SetActive(false);
    }
}

void UICon_SoulFire::ClickMainTab(int GroupIndex) {
    // A click on the tab that is already open changes nothing, so it doesn't end an automatic run
    // either.
    if (GroupIndex == _CurrentGroupIndex) return;
    // The board is looked up before anything changes: if there is none, the window stays with the
    // fire it shows.
    const Ref<SoulFireDetailCon> board = FindSoulFire(GroupIndex);
    if (!board) return;
    if (_CurrentSoulFireDetail) _CurrentSoulFireDetail->Object().SetActive(false);
    // Send works with _CurrentGroupIndex, so a run left on would continue with the newly opened
    // fire and spend the player's items there.
    ClickAutoEnchantStopButton();
    _CurrentSoulFireDetail = board;
    board->Object().SetActive(true);
    ComputeSoulFireSize();
    // This must be set before the info panel is given the fire, since functions of the window that
    // work on the open fire, such as SetCurrentSoulFireDetail_OpenGroup_CurStap, read it.
    _CurrentGroupIndex = GroupIndex;
    _SoulFIreInfoCon->SetGroupIndex(GroupIndex, this);
    for (int i = 0; i < _MainTabButtonList.Count(); ++i) {
        const bool isChosen = _MainTabButtonList[i]->SetSelect(GroupIndex);
        if (_BackgroundObjectList.Has(i)) _BackgroundObjectList[i]->SetActive(isChosen);
    }
}

Ref<SoulFireDetailCon> UICon_SoulFire::FindSoulFire(int GroupIndex) {
    // Each board is made once, on first use, from the prefab with the number of its fire, such as
    // SoulFirePrefab_2. If that fails nothing is stored, so the next click tries again.
    if (const auto* made = _dicSoulFire.Find(GroupIndex)) return *made;
    const Ref<SceneObject> made =
        MakeFrom(DataHolder::Instance().AssetBundle_Prefabs, "SoulFirePrefab_" + std::to_string(GroupIndex),
                 &_SoulFireConRectTr->Object());
    const auto board = made ? made->GetComponentInChildren<SoulFireDetailCon>(true) : nullptr;
    if (board) _dicSoulFire.Add(GroupIndex, board);
    return board;
}

void UICon_SoulFire::ComputeSoulFireSize() {
    constexpr float Filled = 0.9f; // how much of the room the board fills; the rest is margin
    if (!_CurrentSoulFireDetail) return;
    const Vector2 area = _SoulFireConRectTr->MeasuredSize(), board = _CurrentSoulFireDetail->_RectTr->MeasuredSize();
    // The shorter side of the area decides the scale. An area of 1000 x 600 and a board of 800 x
    // 800 give 600 / 800 = 0.75, and with the margin 0.675, so the board is 540 high. Only the
    // shape of the area is compared, not that of the board.
    const float fit = area.X > area.Y ? area.Y / board.Y : area.X / board.X;
    _CurrentSoulFireDetail->Object().SetLocalScale(Vector3::One * (fit * Filled));
}

void UICon_SoulFire::UpdateInfo() {
    _SoulFIreInfoCon->UpdateInfo();
}

void UICon_SoulFire::SetCurrentSoulFireDetail_OpenGroup_CurStap() {
    if (!_CurrentSoulFireDetail) return;
    SoulFireDetailCon& board = *_CurrentSoulFireDetail;
    board.OpenGroup(_CurrentGroupIndex);
    const auto* steps = StepsOf(_CurrentGroupIndex);
    // While refining, a single step that can't be refined is enough to show this.
    ShowPart(Obj_Closed, IsRefining() && steps && !std::ranges::all_of(*steps, &_TextData_SoulFire::CanBeRefined));
    if (!IsRefining()) return board.SetCurrentStap(StepOf(_CurrentGroupIndex), SoulFireInfoType::StepUp);

    board.SetSoulFireSlotsOpen(StepCount, SoulFireInfoType::Enchant);
    constexpr int Hidden = StepCount; // an index behind the last slot, which hides the mark
    // SlotToRefine only decides whether there is a mark at all. It stands at the chosen slot,
    // which may be a different one from the slot found.
    board.SetNextEffectTrPosition(SlotToRefine(_CurrentGroupIndex) ? ChosenSlot().Place() : Hidden);
}

// --- Trying

void UICon_SoulFire::Ask(const char* question, const char* warning, const Delegate_ConfirmReceive_Type1& answer) {
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, answer,
                                          {.Content = Words(question), .Notes = Words(warning)});
}

bool UICon_SoulFire::IsRefining() const {
    return _SoulFIreInfoCon->IsRefining();
}
FireSlot UICon_SoulFire::ChosenSlot() const {
    return _SoulFIreInfoCon->_iCurrentSoulFireEnchantIndex;
}

void UICon_SoulFire::StartTry() {
    if (IsRefining())
        SoulFireEnchantStart();
    else
        SoulFireStepUpStart();
}

void UICon_SoulFire::ClickEnchantButton() {
    // Forgets earlier successes, so that ViewResult reports only what comes of this click.
    _IsSuccess = false;
    if (_MessageSkip) return StartTry();
    const TryTexts& texts = IsRefining() ? refining : raising;
    Ask(texts.Once, texts.OnceWarning, {this, OnYes([this] { StartTry(); })});
}

// Unlike a single try, a run is confirmed even if the player has switched the question off. If he
// declines, SetRunning(false) in AnswerRun brings the usual buttons back.
void UICon_SoulFire::ClickAutoEnchantButton() {
    _IsSuccess = false;
    _BotButtonCon->SetActive(false); // until the player has answered
    const TryTexts& texts = IsRefining() ? refining : raising;
    Ask(texts.Repeated, texts.RepeatedWarning, {this, &UICon_SoulFire::AnswerRun});
}
void UICon_SoulFire::AnswerRun(bool confirm) {
    SetRunning(confirm); // first, since a try that can't be sent ends the run again
    if (confirm) StartTry();
}
void UICon_SoulFire::ClickAutoEnchantStopButton() {
    SetRunning(false);
}
void UICon_SoulFire::SetRunning(bool on) {
    _AutoEnchant = on;
    _AutoEnchantButtonConObject->SetActive(on); // the button that stops the run, in place of the usual ones
    _BotButtonCon->SetActive(!on);
}

void UICon_SoulFire::ClickMessageSkipButton() {
    _MessageSkip = !_MessageSkip;
    _MessageSkilObject->SetActive(_MessageSkip);
}

void UICon_SoulFire::ClickToolTip() {
    UIManager::instance->UIOpen(enum_UICon::UICon_ConfirmWin_ToolTip);
}

void UICon_SoulFire::SoulFireStepUpStart() {
    // StepOf reads the list without a check, so this one has to come first. If there is no entry,
    // nothing is sent and the window isn't locked.
    if (!Game()._PlayData->_SoulFireList.Has(_CurrentGroupIndex - 1)) return;
    Send(SoulFireTry::Raise, StepOf(_CurrentGroupIndex) + 1);
}

void UICon_SoulFire::SoulFireEnchantStart() {
    if (!Game()._PlayData->_SoulFireEnchantInfoList.Has(ChosenSlot().Index())) return;
    // The server is told which slot to refine, not which level is wanted; for raising, the number
    // is the step to reach, 4 for a fire at step 3.
    Send(SoulFireTry::Refine, ChosenSlot().Step);
}

void UICon_SoulFire::Send(int type, int step) {
    // The lock holds until Finish. GoOn leads from one try to the next without unlocking, so it
    // covers a whole automatic run.
    _ScreenLockObject->SetActive(true);
    Game().SoundEffect("Sound_SoulFire_Upgrading");
    // An answered request is left to ReceiveEnchantResult, since calling Finish here would end the
    // run and unlock the window before the effect has played. If the owner is gone, there is no
    // window left to unlock.
    Requests::Ask(
        *this, [=, this] { Game().networkMain->SendSoulFireEnchant(type, _CurrentGroupIndex, step); },
        [this](RequestEnd how) {
            // Without an answer no result comes that would unlock the window.
            if (how != RequestEnd::Answered && how != RequestEnd::OwnerGone) Finish();
        });
}

// --- What comes of it

void UICon_SoulFire::ReceiveEnchantResult(const SP_SOULFIRE_ENFORCE& SoulFireEnchat) {
    const int type = SoulFireEnchat._i32Type, result = SoulFireEnchat._i32Result;
    if (type != SoulFireTry::Raise && type != SoulFireTry::Refine) return;
    // A failed try is an ordinary outcome: it gets its effect, and an automatic run goes on after
    // it. Any other code is reported below and ends the run.
    if (result == SUCCESS || result == FailedCodeOf(type)) {
        Start(EnchantResultCoroutine(type, result));
        return;
    }
    if (type == SoulFireTry::Raise)
        GameScreen::Toast(Words("UICon_SoulFire.ReceiveEnchantResult.273.60") + std::to_string(result));
    else
        TellRefusal(result);
    Finish();
}

// During a run, successes aren't shown one by one. ViewResult comes only here, so a run with
// several of them ends in a single reward window.
void UICon_SoulFire::Finish() {
    ClickAutoEnchantStopButton();
    _ScreenLockObject->SetActive(false);
    ViewResult();
}

void UICon_SoulFire::ShowEffect(int Type, int Result) {
    const bool isGood = Result == SUCCESS;
    if (_CurrentSoulFireDetail) {
        // After a success the fire is already one step higher than the slot that was tried.
        const int tried = StepOf(_CurrentGroupIndex) - (isGood ? 1 : 0);
        // Raising from step 3 to 4 gives index 3 either way: after a success 4 - 1, after a
        // failure the unchanged 3. This needs the player data to be up to date before the effect
        // starts. Refining leaves the slot where it is, so its place needs no correction.
        const int slot = Type == SoulFireTry::Refine ? ChosenSlot().Place() : tried;
        _EffectTr->SetAnchoredPosition(_CurrentSoulFireDetail->GetStepAnchoredPosition(slot));
        _EffectTr->Object().SetLocalScale(_CurrentSoulFireDetail->GetStepScale(slot));
    }
    // The sound is set for 0.5 seconds later, shortly before the coroutine updates the panel at
    // 0.6.
    Game().SoundEffect_Deley(isGood ? "Sound_SoulFire_Success" : "Sound_SoulFire_Fail", 0.5f);
    ShowPart(isGood ? _SuccessEffect : _FailEffect, true);
}

Routine UICon_SoulFire::EnchantResultCoroutine(int Type, int Result) {
    ShowEffect(Type, Result);
    // Until this wait is over, the coroutine leaves the panel as it was, so that the effect comes
    // before the news.
    co_await Seconds(0.6f);
    if (Result == SUCCESS) {
        _IsSuccess = true;
        _SoulFIreInfoCon->UpdateInfo();
        const bool bIsSoulFireEnchant_SuccessUpdate = Type == SoulFireTry::Refine;
        if (bIsSoulFireEnchant_SuccessUpdate) UpdateContentsPower();
    }
    _SoulFIreInfoCon->CheckItem();
    co_await Seconds(0.45f);
    // Both are switched off because either may have been shown. This is 1.05 seconds after the
    // start, and the next try of a run begins no earlier.
    _SuccessEffect->SetActive(false);
    _FailEffect->SetActive(false);
    // Read only now, so pressing stop during the effect still prevents the next try. The result is
    // then finished like that of a single try.
    if (_AutoEnchant) {
        GoOn(Type);
        co_return;
    }
    if (Result != SUCCESS)
        ToastWords(Type == SoulFireTry::Refine ? "UICon_SoulFire.NotRefined"
                                               : KeyOfRefusal(ENUM_ALL_ERROR_SOULFIRE_REFORCE_FAIL));
    Finish();
}

void UICon_SoulFire::GoOn(int Type) {
    const bool refines = Type == SoulFireTry::Refine;
    const auto* level = refines ? NextLevel(ChosenSlot()) : nullptr;
    const auto* step = refines ? nullptr : NextStep(_CurrentGroupIndex);
    // Both are null once the last step or the highest level is reached. The run then ends without
    // a message, since nothing is missing.
    if (!level && !step) return Finish();
    // If level is null, step can't be, because the line above has returned in that case.
    const char* why = level ? WhyNotTry(*level) : WhyNotTry(*step);
    // StartTry goes by IsRefining and not by Type, so the mode has to stay the same throughout a
    // run.
    if (!why) return StartTry();
    ToastWords(why);
    Finish();
}

void UICon_SoulFire::ViewResult() {
    if (!_IsSuccess) return;
    _IsSuccess = false;
    const int fire = _CurrentGroupIndex;
    // Step and level are read at the end, so a run from step 3 to 6 passes 6 to the reward.
    UIManager::instance->Confirm_Win_StatReward(IsRefining()
                                                    ? GainedStats::OfRefinedSoulFire(fire, LevelOf(ChosenSlot()))
                                                    : GainedStats::OfSoulFire(fire, StepOf(fire)));
}

// --- A tab

void SoulFireMainTab::SetSoulFireGroup(int Index) {
    _SoulFireGroupIndex = Index;
    // A tab without a fire keeps its old name, which isn't seen because SetTab hides it.
    if (Index != 0) _TabNameText->SetText(Words("UI.SoulFire.MainTabName_" + std::to_string(Index)));
}

// The result lets ClickMainTab switch on the background at the same place as the chosen tab and
// switch off the others.
bool SoulFireMainTab::SetSelect(int GroupIndex) {
    const bool isChosen = GroupIndex == _SoulFireGroupIndex;
    _SelectObject->SetActive(isChosen);
    PaintTab(_TabNameText, isChosen);
    return isChosen;
}

void SoulFireMainTab::ClickTabButton() {
    if (_SoulFireGroupIndex != 0) _SoulFire->ClickMainTab(_SoulFireGroupIndex);
}
