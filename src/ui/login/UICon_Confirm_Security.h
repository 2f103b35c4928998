// Here the player proves that he has a mobile phone: he agrees to the terms, types his number, and then the code that
// the phone has received. There are two forms: one for signing in on a new device, one before the first character is
// created. They use different web addresses, and show their messages in different dialogs.
#pragma once

#include "engine/Math.h"
#include "ui/framework/UICon.h"

#include <span>

class Image;
class InputField;
class SecurityWindow;
class Text;
struct HttpField;
enum class SocialLoginType : int32_t;

// When the player is asked to prove his phone.
enum class SecurityType : int32_t { LoginBefore = 0, LoginAfter = 1, GameScene = 2 };

// The steps in which he does so: Second asks for his consent, Third for the phone and the code. First is never shown.
enum class SecurityConfirm_Type : int32_t { First = 0, Second = 1, Third = 2 };

// One step of a form.
class SecurityPanel : public Component {
public:
    void CheckBox(); // agrees to the terms, or takes that back
    void CheckBoxActive(bool bActive);
    void Next();                      // goes to the next step; the last one sends the code that the player has typed
    void ClickRequest();              // lets the web service send a code to the phone
    void InputFieldCheck();           // called when the player types
    void CodeConActive(bool bActive); // begins or ends the wait for the code, see awaitsCode
    void Cancel();                    // also called when the time for typing the code is over
    bool AsksForConsent() const;
    bool AsksForPhone() const; // true for the step with the phone number and the code

    Ref<SecurityWindow> _UICon_Confirm_Security;
    SecurityConfirm_Type _Type{}; // also its place in the form
    Ref<Image> Button_Next, Image_CheckBox, Button_Request;
    Ref<Text> Text_CheckBox, Text_LimitTime;
    Color Color_Active{1, 0.9f, 0.35f, 1}, Color_UnActive{0.8f, 0.8f, 0.8f, 1};
    bool bCheckBox = false;
    Ref<InputField> Input_PhoneNumber, Input_MessageCode;
    Ref<SceneObject> MessageCon, LimitCon;
    Ref<SceneObject> ConsentCon, PhoneCon; // the parts for the consent, and those for the phone
    static constexpr float TimeForCode = 180;
    float fLimitTime = TimeForCode; // seconds that are left to type the code

protected:
    SecurityPanel() : Component(Steps::None) {}
    void Enabled() override;

    // --- What differs between the two forms
    struct Refusal {
        const char *Key, *Note; // the key of the text for the player, and a text for the log
    };
    struct WebService {
        std::string AsksForCode, Certifies; // addresses
        // By the number in the answer, from 1: why no code was sent, and the key of the text that says why a code isn't
        // accepted; null if the player isn't told.
        std::span<const Refusal> Refusals;
        std::span<const char* const> WhyNotCertified;
    };
    virtual WebService Service() const = 0;
    virtual std::string Token() const = 0;
    virtual void Tell(const std::string& key) = 0;
    virtual void Certified() = 0; // called when the phone is proven

private:
    bool awaitsCode = false; // a code is on its way to the phone, or can be typed

    Routine AskForCode();
    Routine Certify();
    void CodeSent(); // called when the code was sent: the time for typing it begins
    std::vector<HttpField> CodeFields(const std::string& token) const;
    std::vector<HttpField> CertifyFields(const std::string& token) const;
    void StartAgain();
    Routine CountDown();
};

// The base of both forms.
class SecurityWindow : public UICon {
public:
    // _FirebaseToken: with what the player has proven who he is, see LoginUIMnanger::strDeviceGToken; empty in the game
    void Open(const std::string& _DeviceID, const std::string& _FirebaseToken, ::SocialLoginType _SocialLoginType,
              ::SecurityType _SecurityType);
    using UICon::Open;
    void Close() override;
    virtual List<Ref<SecurityPanel>> Panels() const = 0; // the steps of the form, in their order
    virtual void GivenUp() {} // called when the player closes the form before the phone is proven

    void Created() override;

    std::string Device_ID, FirebaseToken;
    ::SocialLoginType SocialLoginType{}; // how the player has signed in
    ::SecurityType SecurityType{};       // where the form was opened
};

class Securitys : public SecurityPanel {
protected:
    void Tell(const std::string& key) override;
    std::string Token() const override;
    WebService Service() const override;
    void Certified() override;
};
class UICon_Confirm_Security : public SecurityWindow {
public:
    List<Ref<Securitys>> Confirm;
    List<Ref<SecurityPanel>> Panels() const override;
    void GivenUp() override; // leads back to the sign-in
};

class Securitys_CharacterCreate : public SecurityPanel {
protected:
    void Tell(const std::string& key) override;
    std::string Token() const override;
    WebService Service() const override;
    void Certified() override;
};
class UICon_Confirm_Security_CharacterCreate : public SecurityWindow {
public:
    List<Ref<Securitys_CharacterCreate>> Confirm;
    List<Ref<SecurityPanel>> Panels() const override;
};
