// Proves a mobile phone: consent, number, then the code that the phone has received. One form is for signing in on a
// new device, the other for the first character; they ask other addresses and answer in other dialogs.
#pragma once

#include "engine/Math.h"
#include "ui/framework/UICon.h"

#include <span>

class Image;
class InputField;
class SecurityWindow;
class Text;
struct HttpField;
enum class SecurityConfirm_Type : int32_t;
enum class SecurityType : int32_t;
enum class SocialLoginType : int32_t;

// One step of a form.
class SecurityPanel : public Component {
public:
    void CheckBox();
    void CheckBoxActive(bool bActive);
    void Next();
    void ClickRequest();
    void InputFieldCheck();
    void CodeConActive(bool bActive); // a code is on its way: it can be typed now
    void Cancel();
    bool AsksForConsent() const;
    bool AsksForPhone() const; // for its number, and then for the code that it has received

    Ref<SecurityWindow> _UICon_Confirm_Security;
    SecurityConfirm_Type _Type{};
    Ref<Image> Button_Next, Image_CheckBox, Button_Request;
    Ref<Text> Text_CheckBox, Text_LimitTime;
    Color Color_Active{1, 0.9f, 0.35f, 1}, Color_UnActive{0.8f, 0.8f, 0.8f, 1};
    bool bCheckBox = false;
    Ref<InputField> Input_PhoneNumber, Input_MessageCode;
    Ref<SceneObject> MessageCon, LimitCon;
    Ref<SceneObject> ConsentCon, PhoneCon; // what belongs to the second and to the third step
    static constexpr float TimeForCode = 180;
    float fLimitTime = TimeForCode; // seconds left for it
    int iArr = 0;                   // its place in the form

protected:
    SecurityPanel() : Component(Steps::None) {}
    void Enabled() override;

    // --- What the two forms have of their own
    struct Refusal {
        const char *Key, *Note; // what the player reads, and what the log keeps
    };
    struct WebService {
        std::string AsksForCode, Certifies; // addresses
        std::span<const Refusal> Refusals;  // of a code, by the number in the answer, from 1
        int NotTold = 0;                    // the number of a refused proof of which the player hears nothing
    };
    virtual WebService Service() const = 0;
    virtual std::string Token() const = 0;
    virtual void Tell(const std::string& key) = 0;
    virtual void Certified() = 0; // the phone is proven

private:
    Routine AskForCode();
    Routine Certify();
    void CodeSent(); // the phone has it; the time runs
    std::vector<HttpField> CodeFields(const std::string& token) const;
    std::vector<HttpField> CertifyFields(const std::string& token) const;
    void StartAgain();
    Routine CountDown();
};

// Both forms.
class SecurityWindow : public UICon {
public:
    // _FirebaseToken isn't read: each form has a token of its own.
    void Open(const std::string& _DeviceID, const std::string& _FirebaseToken, ::SocialLoginType _SocialLoginType,
              ::SecurityType _SecurityType);
    using UICon::Open;
    void Close() override;
    virtual List<Ref<SecurityPanel>> Panels() const = 0; // step by step
    virtual void GivenUp() {}                            // closed without the proof

    void Created() override;

    std::string Device_ID;
    ::SocialLoginType SocialLoginType{};
    ::SecurityType SecurityType{};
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
    void GivenUp() override; // leads back to the ways of signing in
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
