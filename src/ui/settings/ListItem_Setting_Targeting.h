// A kind of target for automatic hunting: a switch, and its place in the order in which targets are attacked. The rows
// are listed in that order.
#pragma once

#include "engine/Component.h"
#include "game/Settings.h"
#include "protocol/enums/Settings.h"

class Button;
class Image;
class Text;

class ListItem_Setting_Targeting : public Component {
public:
    int StoredOrder() const; // the place by the settings
    // Shows the stored values. bOnlyOnOff: leaves the row where it is; otherwise also moves it to its place
    void SetBattleTargeting(bool bOnlyOnOff);
    void ClickOnOff(int uOnOff);    // uOnOff: 1 for on
    void ClickUpDown(bool bUpDown); // bUpDown: true for up
    void SaveOrder();               // stores the row's place as the setting
    void ShowOrder();
    int Place() const;                    // in the order, from 0
    SettingField Targeting_Order() const; // the setting that keeps the place

    SettingBit_Control_BattleTargeting Targeting_Button{}; // the kind, by the setting of its switch
    Ref<Image> Button_On, Button_Off;
    Ref<Button> Button_Up, Button_Down;
    Ref<Text> Text_Order;

    ListItem_Setting_Targeting() : Component(Steps::None) {}

private:
    int LastPlace() const;
};
