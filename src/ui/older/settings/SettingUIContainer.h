// The older window of settings, in three tabs: what the character does automatically; whom it attacks first, and the
// sound; the account.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class InputField;
class Slider;
class Text;

// What the character does automatically: rows of options, in inner tabs.
class AutoSettingContainer : public Component {
public:
    void Open();
    void ClickInnerTab(int tab);
    void SetPortionCnt(); // shows how many potions the player has

    List<Ref<SceneObject>> Image_TabActive, TabCon;
    Ref<Image> Image_Portion_HP, Image_Portion_MP;
    Ref<Text> Text_PortionCnt_Hp, Text_PortionCnt_Mp;

    AutoSettingContainer() : Component(Steps::None) {}
};

class SettingUIContainer : public Component {
public:
    void Open();
    void Close(); // sends the changed settings to the server
    void Tab_AutoSetting();
    void Tab_OperationAndEnvironment();
    void Tab_Info();

    // --- Hunting and sound
    void SetOperation(); // shows whom the character attacks first
    // shift: a row from 1, or 0 for automatic attacks as a whole, which also end when all rows are off
    void ClickOperation(int shift);
    void SetEnvironment();                // shows the volumes
    void Environment_SoundOnOff(int arr); // arr: one of SoundChannels, up to Alarms
    void Environment_SliderUpdateOrEnd(int arr);

    // --- The account
    // The client has all resources from the start, so the button is dead and its layout says why.
    void ClickResourcesLoad() {}
    void CouponStringCheck();           // takes the hyphens out of a typed coupon
    void ClickCoupon();                 // redeems it
    void ClickLogout(bool bCharSelect); // bCharSelect: only goes back to the choice of a character
    void ClickCafe();                   // opens the players' forum
    void SetPortionCnt();
    void ComingSoon(); // for buttons whose feature doesn't exist yet

    Ref<SceneObject> TabCheckmark_AutoSetting, TabCheckmark_OAndE, TabCheckmark_Info, TitleContainer;
    Ref<::AutoSettingContainer> AutoSettingContainer;
    Ref<SceneObject> OperationAndEnvironmentContainer, InfoContainer;
    Ref<Image> Button_Type1_Operation;
    Ref<Text> Text_Operation;
    List<Ref<SceneObject>> ListItem_Operation, Image_Checkmark_Order, Image_Inactive;
    List<Ref<Text>> Text_Per_Environment;
    List<Ref<Slider>> Slider_Environment;
    List<Ref<SceneObject>> Image_Inactive_Vol, TabCheckmark_OnOff;
    Ref<Text> Text_PlayerID, Text_CharName, Text_Version;
    Ref<InputField> CouponInput;
    Ref<Image> Button_Type1_Resources, Button_Cafe;
    Ref<SceneObject> ListItem_Coupon;

    SettingUIContainer() : Component(Steps::None) {}

private:
    void ShowTab(const Ref<SceneObject>& mark);
    void ShowSwitch(int row, bool isOn);
};
