// The account in the settings: the character and its server, coupons, links, and leaving the game.
#pragma once

#include "ui/framework/UICon.h"

class Button;
class Image;
class InputField;
class SupportChatManager;
class Text;

// The field for a coupon's code, which opens within this panel.
class Control_CostInput : public UICon {};

class SettingCon_Account : public Component {
public:
    void Open();
    void PlatformSetting(); // shows the account with which the player has signed in
    // These links have no page yet.
    void ClickCafeUrl();
    void ClickPercentageInfoUrl();
    void ClickNoticeUrl();
    void UserCenterUrl();
    void ClickAIHelp();
    void ClickEscape();

    void ClickCouponUrl();
    void Coupon_StringCheck(); // removes hyphens from the code
    void ClickCouponConfirm();
    void ClickCouponCancle();
    void ClickCoupon(const std::string& input);
    // For the older settings, too:
    static void RemoveHyphens(InputField& code);
    static bool SendCoupon(const std::string& code); // false if it is too short to be one

    void ShowPhone(); // shows whether the player has confirmed his phone
    void ClickPhone();

    void ClickLogout(bool bCharSelect); // bCharSelect: true only leads back to the choice of a character

    Ref<Text> Text_Name, Text_Server, Text_Version, Text_Platform;
    Ref<SceneObject> Platform_Obj, Obj_Phone;
    Ref<Text> Text_Phone;
    Ref<Image> Button_Phone;
    Ref<Text> Text_Inquiry;                      // where the player can ask something
    Ref<SupportChatManager> SupportChatManager_; // used only if the customer service has a page
    Ref<Image> Image_Platform;
    Ref<Control_CostInput> _Obj_Coupon_Input;
    Ref<InputField> _InputField_Coupon;
    List<Ref<SceneObject>> IOS_Reviews; // hidden while a store reviews the client

    SettingCon_Account() : Component(Steps::None) {}
};
