/*
 * Shows an effect above the dialogs, with a button that can be pressed only after a delay. The
 * press hides this object, stores SeenKey and hides the tutorial window if it is open.
 */
#include "ui/tutorial/UICon_Confirm_TutorialClear.h"

#include "engine/Preferences.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/ShowPart.h"
#include "ui/framework/OpenWindows.h"

COMPONENT(UICon_Confirm_TutorialClear, Component, FIELDS(TutorialEffect, Button_Click),
          ACTIONS(InteractableChange, ClickDisable))

// It is shown together with a dialog, and in front of it.
void UICon_Confirm_TutorialClear::Created() {
    const Ref<Canvas> canvas = Object().AddComponent<Canvas>();
    canvas->SetSortingLayer("UIHighst");
    canvas->SetOverridesSorting(true);
}

void UICon_Confirm_TutorialClear::Enabled() {
    Button_Click->SetInteractable(false);
    ShowPart(TutorialEffect, true);
    // A call left from an earlier showing would come too early: hidden after 1 and shown again,
    // the button would already work 2 later.
    CancelDelayed("InteractableChange");
    After("InteractableChange", 3); // so that nobody presses it away unseen
}
void UICon_Confirm_TutorialClear::Disabled() {
    ShowPart(TutorialEffect, false);
}
void UICon_Confirm_TutorialClear::InteractableChange() {
    Button_Click->SetInteractable(true);
}
void UICon_Confirm_TutorialClear::ClickDisable() {
    Object().SetActive(false);
    Preferences().SetInt(SeenKey, 1);
    if (const auto tutorial = Opened<UICon>(enum_UICon::Tutorial)) tutorial->Object().SetActive(false);
}
