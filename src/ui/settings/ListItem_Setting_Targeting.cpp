/*
 * Runs one row of the targeting list, with its switch and its arrows. The row's position among its
 * siblings is its place in the order, so moving the object is what changes the order. The panel is
 * then asked to save, and SaveOrder writes a row's position into its setting. SetBattleTargeting
 * goes the other way and brings the row in line with the settings.
 */
#include "ui/settings/ListItem_Setting_Targeting.h"

#include "engine/Numbers.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/settings/SettingCon_Control.h"

COMPONENT(ListItem_Setting_Targeting, Component,
          FIELDS(Targeting_Button, Button_On, Button_Off, Button_Up, Button_Down, Text_Order),
          ACTIONS(ClickOnOff, ClickUpDown))

SettingField ListItem_Setting_Targeting::Targeting_Order() const {
    return Settings::PlaceInOrder(Targeting_Button);
}
int ListItem_Setting_Targeting::StoredOrder() const {
    return Settings::PlaceOf(Targeting_Button);
}
void ListItem_Setting_Targeting::SetBattleTargeting(bool bOnlyOnOff) {
    const bool isOn = Settings::ComesFirst(Targeting_Button).IsOn();
    SetChosen(Button_On, isOn);
    SetChosen(Button_Off, !isOn);
    if (bOnlyOnOff) return;
    // The row has to move first, because ShowOrder reads its position.
    Object().SetSiblingIndex(StoredOrder());
    ShowOrder();
}
int ListItem_Setting_Targeting::Place() const {
    return Object().SiblingIndex();
}
// Counts all children of the parent, so anything there that isn't a row would shift the end of the
// list.
int ListItem_Setting_Targeting::LastPlace() const {
    return Object().Parent()->ChildCount() - 1;
}
void ListItem_Setting_Targeting::ShowOrder() {
    // Places count from 0 but are shown from 1. In a list of three, place 2 shows 3 and its down
    // button is off.
    Text_Order->SetText(ToText(Place() + 1));
    Button_Up->SetInteractable(Place() > 0);
    Button_Down->SetInteractable(Place() < LastPlace());
}

void ListItem_Setting_Targeting::ClickOnOff(int uOnOff) {
    const SettingField field = Settings::ComesFirst(Targeting_Button);
    // Any number other than 1 switches off.
    Settings::AttackFirst(field, uOnOff == 1);
    Log::Info("{}", Game().uSettings[field.Word]);
    SetBattleTargeting(true);
}

void ListItem_Setting_Targeting::ClickUpDown(bool bUpDown) {
    // A row at the end towards which it should move stays, and nothing is saved.
    if (Place() == (bUpDown ? 0 : LastPlace())) return;
    Object().SetSiblingIndex(Place() + (bUpDown ? -1 : 1));
    // The neighbour has moved, too.
    if (const auto panel = Object().GetComponentInParent<SettingCon_Control>()) panel->SaveBattleTargetingOrder();
}

void ListItem_Setting_Targeting::SaveOrder() {
    Targeting_Order().Write(static_cast<uint32_t>(Place()));
    // The arrows depend on the place, so a row that has come to an end, or left it, needs them set
    // anew.
    ShowOrder();
}
