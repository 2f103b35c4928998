/*
 * Runs the row of preset buttons: it fills the row up to Limits::Presets, draws lock and choice on
 * each button, and turns a press into a switch or a purchase. What is open and what is in use
 * comes from PlayData, which all rows share. So does the pause after a switch: _PresetCooltime
 * holds the moment at which it ends, Choose sets it, and a routine in each open button draws what
 * is left.
 */
#include "ui/items/PresetUI.h"

#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/player/PlayData.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Growth.h"
#include "protocol/Limits.h"
#include "protocol/enums/Hud.h"
#include "requests/NetworkMain.h"
#include "ui/framework/CoolDown.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/Shortage.h"

COMPONENT(PresetUI, Component, FIELDS(_Buttons), ACTIONS())
COMPONENT(PresetButton, Component,
          FIELDS(_PresetIndexText, _LockImage, _SelectObject, _PresetIndex, _CooltimeImage, _enum_TextColor,
                 _enum_SizeChange),
          ACTIONS(ClickPresetButton))

static constexpr float PauseAfterSwitch = 5; // seconds until the next switch, whichever preset it is

// For an open preset this only swaps padlock and number; mark and colour are left to the caller.
// For a closed one it also clears both, since nothing else may do so.
void ShowPresetLock(const Ref<Text>& number, const Ref<SceneObject>& padlock, const Ref<SceneObject>& mark,
                    bool isClosed) {
    ShowPart(number, !isClosed);
    ShowPart(padlock, isClosed);
    if (!isClosed) return;
    ShowPart(mark, false);
    PaintTab(number, false);
}

// SetPreset comes first because it makes the missing buttons, which the loop then needs. Locked
// buttons get no cover.
void PresetUI::UpdatePreset() {
    SetPreset(Game()._PlayData->_iPresetNumber);
    for (const Ref<PresetButton>& button : _Buttons)
        if (!button->GetLock()) button->SetCooltime();
}
// The layout has to bring at least one button, as the others are cloned from the parent of the
// first. Each new index is the count before adding: with one button in the layout, the first clone
// gets preset 1. Once the row is full, further calls change nothing.
void PresetUI::MakeButtons() {
    while (_Buttons.Count() < Limits::Presets) {
        const int preset = _Buttons.Count();
        const Ref<SceneObject> place = UIManager::CloneTab(_Buttons[0]->Object().Parent());
        const Ref<PresetButton> button = place->GetComponentInChildren<PresetButton>(true);
        button->Object().SetName(fmt::format("_Buttons ({})", preset)); // as a layout would call it
        button->_PresetIndex = preset;
        _Buttons.Add(button);
    }
}
void PresetUI::SetPreset(int PresetNumber) {
    MakeButtons();
    // A negative number counts as the first preset.
    for (int i = 0; i < _Buttons.Count(); ++i) _Buttons[i]->Show(i == std::max(PresetNumber, 0));
}

PresetButton::PresetButton() : Component(Steps::None), _enum_TextColor(enum_TextColor::Yellow) {}

bool PresetButton::GetLock() const {
    // Presets open in order, and indexes start at 0: with 3 open, 0 to 2 are free and 3 is the
    // first locked one.
    return _PresetIndex >= Game()._PlayData->_iPresetCount;
}
void PresetButton::Show(bool isChosen) {
    WriteText(_PresetIndexText, PresetText(_PresetIndex));
    SetLock(GetLock());
    if (!GetLock()) SetSelect(isChosen);
}
void PresetButton::SetLock(bool IsLock) {
    ShowPresetLock(_PresetIndexText, _LockImage ? &_LockImage->Object() : nullptr, _SelectObject, IsLock);
}
void PresetButton::SetSelect(bool IsSelect) {
    ShowPart(_SelectObject, IsSelect);
    PaintTab(_PresetIndexText, IsSelect, _enum_TextColor);
    bool isLarger = IsSelect && _enum_SizeChange == enum_SizeChange::Change;
    Object().SetLocalScale(Vector3::One * (isLarger ? 1.2f : 1.f));
}

// The pause begins before the request is sent, so a second press while the answer is pending is
// refused too. A switch at second 100 sets 105, and a press at 103 still finds 2 seconds left.
// Pressing the preset in use or a locked one ends before any of this.
void PresetUI::Choose(int preset) {
    PlayData& play = *Game()._PlayData;
    if (preset == play._iPresetNumber || preset >= play._iPresetCount) return;
    if (TellIfResting(play._PresetCooltime, "UI.WHY.TRY_LATER")) return;
    play._PresetCooltime = static_cast<float>(Clock::RealTime()) + PauseAfterSwitch;
    const auto ended = [](RequestEnd how) { // without a switch there is no pause
        if (how != RequestEnd::Answered) Game()._PlayData->_PresetCooltime = 0;
    };
    NetworkMain& network = *Game().networkMain;
    Requests::Ask(
        network, [&] { network.SendPreset(preset); }, ended);
}

// Chosen is asked before the lock, so it also receives the indexes of locked presets and has to
// deal with them itself.
void PresetButton::ClickPresetButton() {
    if (const Ref<PresetUI> row = Object().GetComponentInParent<PresetUI>(); row && row->Chosen)
        return row->Chosen(_PresetIndex);
    if (!GetLock()) return PresetUI::Choose(_PresetIndex);
    const std::string price = GameMain::GetTranslationFile("UI.CONFIRM_COST_USER_TYPE.COST", "<ITEM_NAME>",
                                                           UIManager::instance->GetName_Goods(enum_CostType::TotalDia));
    // The text names the next preset to open, whichever locked button was pressed: with 3 open, a
    // press on index 5 still names index 3.
    UIManager::instance->ConfirmWin_CostUserType(
        UserCost::CostType,
        {.Label = price,
         .Cost = CP_USER_PRESET_OPEN::Price,
         .Currency = enum_CostType::TotalDia,
         .Explanation =
             Words("UI.FORTUNE.CONFIRM.PRESET_ADD") + "\n" +
             GameMain::GetTranslationFile("UI.PRESET.ABOUT", "<COUNT>", PresetText(Game()._PlayData->_iPresetCount))},
        {this, &PresetButton::ConfirmPresetOpen});
}
// The money is compared only now, after the player has agreed. The request carries no index, in
// keeping with the offer of the next preset.
void PresetButton::ConfirmPresetOpen(bool confirm) {
    if (!confirm) return;
    if (Game().TotalDia() < CP_USER_PRESET_OPEN::Price)
        ToastShortage(enum_CostType::TotalDia, CP_USER_PRESET_OPEN::Price);
    else
        Game().networkMain->SendPresetOpen();
}

// Stopping first keeps a button from having two routines at once, and removes a cover left from an
// earlier pause.
void PresetButton::SetCooltime() {
    StopCooltime();
    if (Clock::RealTime() < Game()._PlayData->_PresetCooltime && Object().ActiveInHierarchy())
        Start(_CooltimeCoroutine, ShowCooltime());
}
void PresetButton::StopCooltime() {
    if (!_CooltimeCoroutine) return;
    Stop(_CooltimeCoroutine);
    _CooltimeCoroutine = nullptr;
    ShowPart(_CooltimeImage, false);
}
// The end is read anew in each frame, so when a failed request sets it to 0, the cover goes in the
// next frame. With 2 seconds left, the cover is filled for 2 of 5.
Routine PresetButton::ShowCooltime() {
    ShowPart(_CooltimeImage, true);
    const auto left = [] { return Game()._PlayData->_PresetCooltime - static_cast<float>(Clock::RealTime()); };
    while (left() > 0) {
        FillCover(_CooltimeImage, left(), PauseAfterSwitch);
        co_await NextFrame();
    }
    ShowPart(_CooltimeImage, false);
    // Without this, StopCooltime would take the finished routine for a running one.
    _CooltimeCoroutine = nullptr;
}
