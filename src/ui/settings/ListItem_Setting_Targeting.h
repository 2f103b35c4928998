// One kind of target for automatic hunting: whether it counts, and its place in the order. The rows stand among their
// siblings in that order.
#pragma once

#include "engine/Component.h"
#include "protocol/enums/Settings.h"

class Button;
class Image;
class Text;

class ListItem_Setting_Targeting : public Component {
public:
    int StoredOrder() const;
    void SetBattleTargeting(bool bOnlyOnOff); // shows it; otherwise it also takes its place
    void ClickOnOff(int uOnOff);              // 1 is on
    void ClickUpDown(bool bUpDown);           // true is up
    void SaveOrder();
    void ShowOrder();

    // The setting's two fields.
    SettingBit_Control_BattleTargeting Targeting_Button{}, Targeting_Order{};
    Ref<Image> Button_On, Button_Off;
    Ref<Button> Button_Up, Button_Down;
    Ref<Text> Text_Order;
    int iOrder = 0; // 0 is first

    ListItem_Setting_Targeting() : Component(Steps::None) {}
};
