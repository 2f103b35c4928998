// The account in the settings: who plays where, coupons, links, and the ways out of the game.
#pragma once

#include "ui/framework/UICon.h"

class Button;
class Image;
class InputField;
class SupportChatManager;
class Text;

// What asks for the code of a coupon, within the panel.
class Control_CostInput : public UICon {};

class SettingCon_Account : public Component {
public:
    void Open();
    void PlatformSetting(); // with whom the player has signed in
    // These have no page yet.
    void ClickCafeUrl();
    void ClickPercentageInfoUrl();
    void ClickNoticeUrl();
    void UserCenterUrl();
    void ClickAIHelp();
    void ClickEscape();

    void ClickCouponUrl();
    void Coupon_StringCheck(); // takes the hyphens out
    void ClickCouponConfirm();
    void ClickCouponCancle();
    void ClickCoupon(const std::string& input);

    void ShowPhone(); // whether its player has proven one
    void ClickPhone();

    void ClickLogout(bool bCharSelect); // true only leads back to the characters

    Ref<Text> Text_Name, Text_Server, Text_Version, Text_Platform;
    Ref<SceneObject> Platform_Obj, Obj_Phone;
    Ref<Text> Text_Phone;
    Ref<Image> Button_Phone;
    List<Ref<Image>> Button_Unready;             // they only say so
    Ref<SupportChatManager> SupportChatManager_; // only where it has a page
    Ref<Image> Image_Platform;
    Ref<Control_CostInput> _Obj_Coupon_Input;
    Ref<InputField> _InputField_Coupon;
    List<Ref<SceneObject>> IOS_Reviews; // hidden while a store looks at the client

    SettingCon_Account() : Component(Steps::None) {}
};
