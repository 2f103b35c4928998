/*
 * Fills the account page of the settings and handles its buttons. Open reads the character, the
 * server, the version, the sign-in and the state of the phone anew; the phone's row is also
 * refreshed when PhoneProof reports an answer. A coupon's code goes from the input field through
 * ClickCoupon to SendCoupon, which checks nothing but its length before sending it. Leaving the
 * game is first checked against the rules for signing out, then confirmed by the player, whose
 * answer goes to UIManager.
 */
#include "ui/settings/SettingCon_Account.h"

#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/ClientInfo.h"
#include "game/GameScreen.h"
#include "game/OwnAccount.h"
#include "game/PhoneProof.h"
#include "game/PublisherBridge.h"
#include "game/rules/SignOutRules.h"
#include "game/texts/PlayerText.h"
#include "game/texts/ServerText.h"
#include "game/texts/Words.h"
#include "net/DEFINE_URL.h"
#include "protocol/Shops.h"
#include "requests/NetworkMain.h"
#include "ui/framework/Launch.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/login/LoginUIMnanger.h"
#include "ui/login/UICon_Confirm_Security.h"
#include "ui/settings/SupportChatManager.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(SettingCon_Account, Component,
          FIELDS(Text_Name, Text_Server, Text_Version, Text_Platform, Platform_Obj, Image_Platform, _Obj_Coupon_Input,
                 _InputField_Coupon, IOS_Reviews, Obj_Phone, Text_Phone, Button_Phone, Text_Inquiry,
                 SupportChatManager_),
          ACTIONS(ClickCafeUrl, ClickPercentageInfoUrl, ClickNoticeUrl, UserCenterUrl, ClickAIHelp, ClickEscape,
                  ClickCouponUrl, Coupon_StringCheck, ClickCouponConfirm, ClickCouponCancle, ClickPhone, ClickLogout))
COMPONENT(Control_CostInput, UICon, FIELDS(), ACTIONS())

static const int settingsTellOfPhone = PhoneProof::Answered.Add([] {
    // An answer can arrive while there is no UIManager or no such page. Nothing is lost then,
    // because Open calls ShowPhone as well.
    const auto page = UIManager::instance ? PartOf<SettingCon_Account>(enum_UICon::UICon_Setting) : nullptr;
    if (page) page->ShowPhone();
});

// The player's character must exist by now, since its name is read without a check.
void SettingCon_Account::Open() {
    const ClientInfo& client = Client();
    WriteText(Text_Name, PlayerText(OwnCharacter()->userName));
    WriteText(Text_Server, ServerText(client.GetCurServer()));
    WriteText(Text_Version, client.GetVersionString());
    PlatformSetting();
    ShowPhone();
    // One address decides both: with it the chat is offered and named, without it the chat is
    // hidden and the text is another one.
    const bool hasHelp = !DEFINE_URL::cs_main_url.empty();
    ShowPart(SupportChatManager_, hasHelp);
    WriteText(Text_Inquiry, Words(hasHelp ? "UI.SettingCon.Account.Inquiry" : "SYSTEM.ERROR.Ready"));
    // The field may still be open from the last visit.
    if (IsShown(_Obj_Coupon_Input)) _Obj_Coupon_Input->Close();
    if (!client.IOSReview) return;
    for (const Ref<SceneObject>& row : IOS_Reviews) ShowPart(row, false);
}

// The player's own account comes first and is shown by name, without a logo. Next come Google and
// Apple, each with its text and logo. For a guest, or a player known only by his device, the whole
// row is hidden. Any other way of signing in leaves the row's visibility and text as they were.
void SettingCon_Account::PlatformSetting() {
    if (!Platform_Obj || !Text_Platform || !Image_Platform) return Log::Info("Null 파일이 존재합니다.");
    auto show = [this](const char* text, const char* logo) {
        ShowPart(Platform_Obj, true);
        Text_Platform->SetText(Words(text));
        Image_Platform->SetSprite(UIManager::instance->GetSprite(logo, AtlasType::BundleIconAtlas));
    };
    const std::string own = OwnAccount::Name();
    // Has to be decided here for both cases, because `show` changes the logo's picture but not
    // whether the logo is visible.
    ShowPart(Image_Platform, own.empty());
    if (!own.empty()) {
        ShowPart(Platform_Obj, true);
        return Text_Platform->SetText(own);
    }
    // Without a publisher, whoever has no account of his own is known by his device.
    const bool isOfDevice = !PublisherBridge::Current().Login;
    if (isOfDevice) return ShowPart(Platform_Obj, false);
    switch (ClientInfo::KeptWay()) {
    case SocialLoginType::Google: return show("UI.SettingCon.Account.Connect.Google", "Logo_Google");
    case SocialLoginType::Apple: return show("UI.SettingCon.Account.Connect.Apple", "Logo_Apple");
    case SocialLoginType::Guest: return ShowPart(Platform_Obj, false);
    default: break;
    }
}

// --- Links

void SettingCon_Account::ClickCafeUrl() {
    ToastWords("SettingCon_Account.ClickCafeUrl.76.56");
}
void SettingCon_Account::ClickPercentageInfoUrl() {
    ToastWords("SettingCon_Account.ClickPercentageInfoUrl.86.56");
}
void SettingCon_Account::ClickNoticeUrl() {
    ToastWords("SettingCon_Account.ClickNoticeUrl.95.56");
}
void SettingCon_Account::UserCenterUrl() {
    ToastWords("SettingCon_Account.UserCenterUrl.104.56");
}
void SettingCon_Account::ClickAIHelp() {
    ToastWords("SettingCon_Account.ClickAIHelp.116.56");
}
void SettingCon_Account::ClickEscape() {
    ToastWords("UI.SettingCon.Account.Prepare");
}

// --- Coupons

void SettingCon_Account::ClickCouponUrl() {
    // The field is emptied at each opening, because neither confirming nor cancelling removes the
    // code typed before.
    _Obj_Coupon_Input->Open();
    _InputField_Coupon->SetText("");
}
void SettingCon_Account::RemoveHyphens(InputField& code) {
    // "AB-12" becomes "AB12". Text without hyphens isn't set again, so if setting it should lead
    // back to Coupon_StringCheck, the second call changes nothing and the matter ends there.
    const std::string plain = ReplaceAll(code.GetText(), "-", "");
    if (plain != code.GetText()) code.SetText(plain);
}
void SettingCon_Account::Coupon_StringCheck() {
    RemoveHyphens(*_InputField_Coupon);
}
void SettingCon_Account::ClickCouponCancle() {
    _Obj_Coupon_Input->Close();
}
void SettingCon_Account::ClickCouponConfirm() {
    _Obj_Coupon_Input->Close();
    // Read after the field has closed, so closing must not empty it.
    ClickCoupon(_InputField_Coupon->GetText());
}
// The length is counted in UTF-16 units, and hyphens count too, as they aren't removed here. True
// only means that the code was sent, not that the coupon was accepted.
bool SettingCon_Account::SendCoupon(const std::string& code) {
    if (Utf16Length(code) < CP_Coupon::Letters) return false;
    Game().networkMain->Coupon(code);
    return true;
}
void SettingCon_Account::ClickCoupon(const std::string& input) {
    if (!SendCoupon(input)) ToastWords("UI.SettingCon.Account.Coupon.None");
}

// --- The player's phone

void SettingCon_Account::ShowPhone() {
    const bool isProven = Game()._bAccountSMS;
    // A confirmed phone is shown even without a page for confirming it. An unconfirmed one is
    // shown only if that page has an address, as its button would otherwise lead nowhere.
    ShowPart(Obj_Phone, isProven || !DEFINE_URL::device_security_url.empty());
    WriteText(Text_Phone,
              isProven ? Words("SettingCon_Account.ShowPhone.1.1") : Words("SettingCon_Account.ShowPhone.2.1"));
    ShowPart(Button_Phone, !isProven);
}
void SettingCon_Account::ClickPhone() {
    UIManager::instance->Confirm_Security(LoginUIMnanger::GetDeviceUID(), "", ClientInfo::KeptWay());
}

// --- Leaving the game

void SettingCon_Account::ClickLogout(bool bCharSelect) {
    UIManager& windows = *UIManager::instance;
    // An empty text means that the player may leave. Otherwise the reason is shown and no question
    // is asked.
    if (const std::string why = WhyNotSignOut("SettingCon_Account.ClickLogout.178.60"); !why.empty())
        return GameScreen::Toast(why);
    // Both are methods of UIManager with the same signature, so only the method and the question
    // differ between the two ways out.
    auto answer = bCharSelect ? &UIManager::GoCharSelect_ConfirmRecive : &UIManager::Logout_ConfirmRecive;
    windows.ConfirmWin_Type1(
        enum_BtnType::TwoBtn, std::bind_front(answer, &windows),
        Words(bCharSelect ? "UI.SettingCon.Account.Select.Character" : "UI.SettingCon.Account.Logout"));
}
