/*
 * Confirms a player's phone number by a code sent as a text message. A window shows its panels one
 * after another: first the consent, then the form for number and code. SecurityPanel holds the
 * steps they share, from AskForCode through the countdown to Certify, while Securitys and
 * Securitys_CharacterCreate supply the token, the web addresses, the messages and what follows a
 * success. The panels read the device id, identity and sign-in type from their window, so Open has
 * to set these first.
 */
#include "ui/login/UICon_Confirm_Security.h"

#include "engine/Device.h"
#include "engine/Http.h"
#include "engine/Json.h"
#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Text.h"
#include "game/ClientInfo.h"
#include "game/GameScreen.h"
#include "game/PhoneProof.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "net/DEFINE_URL.h"
#include "protocol/Limits.h"
#include "requests/NetworkMain.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/Launch.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/dialogs/ConnectionDialogs.h"
#include "ui/login/LoginUIMnanger.h"

COMPONENT(SecurityPanel, Component,
          FIELDS(_UICon_Confirm_Security, _Type, Button_Next, Image_CheckBox, Button_Request, Text_CheckBox,
                 Text_LimitTime, Input_PhoneNumber, Input_MessageCode, MessageCon, LimitCon, ConsentCon, PhoneCon),
          ACTIONS(CheckBox, Next, ClickRequest, InputFieldCheck, Cancel))
COMPONENT(Securitys, SecurityPanel, FIELDS(), ACTIONS())
COMPONENT(Securitys_CharacterCreate, SecurityPanel, FIELDS(), ACTIONS())
COMPONENT(SecurityWindow, UICon, FIELDS(), ACTIONS())
COMPONENT(UICon_Confirm_Security, SecurityWindow, FIELDS(Confirm), ACTIONS())
COMPONENT(UICon_Confirm_Security_CharacterCreate, SecurityWindow, FIELDS(Confirm), ACTIONS())

// --- The windows

List<Ref<SecurityPanel>> UICon_Confirm_Security::Panels() const {
    // A new list of references to the base type, so that SecurityWindow can handle either kind of
    // panel. It keeps the order of Confirm, because the place of a panel decides its type.
    return List<Ref<SecurityPanel>>(Confirm.begin(), Confirm.end());
}
List<Ref<SecurityPanel>> UICon_Confirm_Security_CharacterCreate::Panels() const {
    return List<Ref<SecurityPanel>>(Confirm.begin(), Confirm.end());
}

void UICon_Confirm_Security::GivenUp() {
    // Before the login there is nothing to return to, so the title and its steps begin again. In
    // the game nothing more happens here.
    if (SecurityType == SecurityType::LoginBefore) LoginUIMnanger::instance->LoginProcessStart();
}

void SecurityWindow::Created() {
    const List<Ref<SecurityPanel>> panels = Panels();
    for (int i = 0; i < panels.Count(); ++i) {
        SecurityPanel& panel = *panels[i];
        // The place in Confirm becomes the type, so moving a panel in that list changes which step
        // it is. AsksForConsent and AsksForPhone rely on this, and so does Open when it picks its
        // panel.
        panel._Type = static_cast<SecurityConfirm_Type>(i);
        panel.Input_PhoneNumber->Limit = Limits::PhoneDigits;
        panel.Input_MessageCode->Limit = Limits::CodeDigits;
    }
}
void SecurityWindow::Open(const std::string& _DeviceID, const std::string& _FirebaseToken,
                          ::SocialLoginType _SocialLoginType, ::SecurityType _SecurityType) {
    UICon::Open();
    Device_ID = _DeviceID;
    FirebaseToken = _FirebaseToken;
    SocialLoginType = _SocialLoginType;
    SecurityType = _SecurityType;
    // Comes last, because the panel may be used from here on and takes the values above from the
    // window.
    Panels()[ToInt(SecurityConfirm_Type::Second)]->Object().SetActive(true); // the consent
}
void SecurityWindow::Close() {
    for (const Ref<SecurityPanel>& panel : Panels()) {
        // The tick is taken away, so that consent given once doesn't count the next time the
        // window opens.
        if (panel->AsksForConsent()) panel->CheckBoxActive(false);
        panel->Object().SetActive(false);
    }
    UICon::Close();
}

void ConnectionDialogs::Confirm_Security(const std::string& DeviceID, const std::string& Token,
                                         SocialLoginType loginType) {
    // The strings are captured as copies, so the window doesn't depend on how long the caller's
    // own ones live.
    Launch<UICon_Confirm_Security>(enum_UICon::UICon_Confirm_Security, [=](UICon_Confirm_Security& window) {
        window.Open(DeviceID, Token, loginType, SecurityType::GameScene);
    });
}

// The variable exists only so that the callback is added when the program starts. In the game
// Securitys::Certified leaves the window open, and this closes it once PhoneProof reports an
// answer.
static const int questionEnds = PhoneProof::Answered.Add([] {
    // Without a UIManager no window can be looked up, so the answer is then passed over.
    const auto window =
        UIManager::instance ? Visible<UICon_Confirm_Security>(enum_UICon::UICon_Confirm_Security) : nullptr;
    if (window) window->Close();
});

// --- The steps

static void Allow(const Ref<Image>& button, bool on) {
    button->GetComponent<Button>()->SetInteractable(on);
}

static bool IsWholeCode(const Ref<InputField>& field) {
    constexpr int ShortestCode = 5;
    // Four characters are too few, five are enough. The upper end is the Limit that
    // SecurityWindow::Created gives the field.
    return Utf16Length(field->GetText()) >= ShortestCode;
}

bool SecurityPanel::AsksForConsent() const {
    return _Type == SecurityConfirm_Type::Second;
}
bool SecurityPanel::AsksForPhone() const {
    return _Type == SecurityConfirm_Type::Third;
}
void SecurityPanel::Enabled() {
    // One panel object carries both layouts, and its type decides which of them is seen.
    ConsentCon->SetActive(!AsksForPhone());
    PhoneCon->SetActive(AsksForPhone());
    // A form that is shown again begins without a sent code: the number can be typed and a code
    // asked for.
    if (AsksForPhone()) CodeConActive(false);
    if (AsksForConsent()) SetUsable(Button_Next, false);
}
void SecurityPanel::CheckBox() {
    // Other panels ignore a press, so bCheckBox changes only where consent is asked for.
    if (AsksForConsent()) CheckBoxActive(!bCheckBox);
}
void SecurityPanel::CheckBoxActive(bool bActive) {
    bCheckBox = bActive;
    Image_CheckBox->Object().SetActive(bActive);
    Text_CheckBox->SetColor(bActive ? Color_Active : Color_UnActive);
    // The tick is what opens the way to the next panel; taking it away closes it again.
    SetUsable(Button_Next, bActive);
}

void SecurityPanel::Next() {
    if (AsksForPhone()) {
        // The length is checked before anything is sent, so an unfinished code costs no request.
        if (!IsWholeCode(Input_MessageCode)) return Tell("UI.SECURITYS.ERROR.MSG.1");
        // The form stays open while the web service decides. Certified or a message follows from
        // there.
        Start(Certify());
        return;
    }
    Object().SetActive(false);
    const List<Ref<SecurityPanel>> panels = _UICon_Confirm_Security->Panels();
    // The type is also the place in the list, so the next panel is one further. After the last one
    // Has is false, and nothing is shown.
    if (const int next = ToInt(_Type) + 1; panels.Has(next)) panels[next]->Object().SetActive(true);
}

void SecurityPanel::ClickRequest() {
    const std::string& number = Input_PhoneNumber->GetText();
    constexpr int Prefix = 3; // digits
    // Numbers of internet telephones: anybody can have many of them.
    const bool isOfNet = number.starts_with("070") || number.starts_with("050");
    // "01" is refused as too short and "0701234" for its beginning, while "010" would pass.
    // Whether a number really exists is left to the web service.
    if (Utf16Length(number) >= Prefix && !isOfNet)
        Start(AskForCode());
    else
        Tell("UI.SECURITYS.ERROR.MSG.6");
}
void SecurityPanel::InputFieldCheck() {
    Allow(Button_Request, !awaitsCode); // no further code before the present one was used
    Allow(Button_Next, true);           // a press says what is missing
    // Lit and pressable are separate here. With four characters the button looks unready but still
    // takes the press, and Next then tells what is missing.
    if (AsksForPhone()) SetLit(Button_Next, IsWholeCode(Input_MessageCode));
}
void SecurityPanel::CodeConActive(bool bActive) {
    awaitsCode = bActive;
    Allow(Button_Request, !bActive);
    SetLit(Button_Next, IsWholeCode(Input_MessageCode));
    // Certify sends the number from this field once more, so it must remain the one that the code
    // went to.
    Input_PhoneNumber->SetInteractable(!bActive);
    LimitCon->SetActive(bActive);
    MessageCon->SetActive(bActive);
}

void SecurityPanel::StartAgain() {
    // The full time is put back here, so that the next code doesn't begin with what was left of
    // this one.
    fLimitTime = TimeForCode;
    CodeConActive(false);
    for (const Ref<InputField>& field : {Input_PhoneNumber, Input_MessageCode}) field->SetText("");
}
void SecurityPanel::Cancel() {
    StartAgain();
    // Close comes before GivenUp, so the window is gone when the login starts from its title
    // again.
    _UICon_Confirm_Security->Close();
    _UICon_Confirm_Security->GivenUp();
}

// Called when the web service has answered 0 to a request for a code. The time has to be full
// before CountDown starts, since its loop ends at once at zero.
void SecurityPanel::CodeSent() {
    CodeConActive(true);
    fLimitTime = TimeForCode;
    StopAllRoutines(); // ends an earlier countdown, too; the routine that has called this still runs to its end
    Start(CountDown());
}
Routine SecurityPanel::CountDown() {
    while (fLimitTime > 0) {
        int left = TruncateToInt<int>(fLimitTime); // written as "남은 시간 : 02분 5초"
        // Taken off after left was read, so the full time is shown first. From 3 it writes 3, 2
        // and 1, waits one more second and then leaves the loop.
        fLimitTime -= 1;
        ::CountDown::Write(
            Text_LimitTime, left,
            NamedText(Words("UI.Confirm.Security.Left.Time"), TimeLeftText(left, TimeForm::TwoDigitMinutes)));
        co_await Seconds(1);
    }
    // Time that runs out counts the same as the player's own Cancel: the fields are emptied and
    // the window closes.
    Cancel();
}

// --- What goes to the web service

std::vector<HttpField> SecurityPanel::CodeFields(const std::string& token) const {
    // The names in these pairs are what the web service reads, so they can't be changed on this
    // side alone.
    return {{"phone_number", Input_PhoneNumber->GetText()},
            {"device_id", _UICon_Confirm_Security->Device_ID},
            {"gtoken", token},
            {"osversion", Device().System},
            {"os", LoginUIMnanger::SystemToldToWeb}};
}
std::vector<HttpField> SecurityPanel::CertifyFields(const std::string& token) const {
    std::vector<HttpField> fields{{"phone_number", Input_PhoneNumber->GetText()},
                                  {"certify_id", Input_MessageCode->GetText()},
                                  {"gtoken", token}};
    ::SocialLoginType type = _UICon_Confirm_Security->SocialLoginType;
    // For None and Email the field is left out altogether, not sent empty. Otherwise the name of
    // the enumerator itself is sent, so renaming one changes the request.
    if (type != ::SocialLoginType::None && type != ::SocialLoginType::Email)
        fields.push_back({"loginType", EnumName(type)});
    return fields;
}
// The result number in an answer. Nothing, with a line in the log, if the answer can't be used.
static std::optional<int> ResultOf(const HttpRequest& request) {
    if (request.HasFailed()) {
        Log::Info("{}", request.Error());
        return std::nullopt;
    }
    Json answer = Json::Parse(request.Body());
    // 0 means success, so it can't stand for a missing number. The lowest int does this instead
    // and becomes nullopt.
    constexpr int NoNumber = std::numeric_limits<int>::min();
    int result = answer["result"].Int(NoNumber);
    return result == NoNumber ? std::nullopt : std::optional(result);
}

// The reason for a number in an answer, an empty one if there is none. The first reason has the number 1.
template <typename Reason>
static Reason ReasonOf(std::span<const Reason> reasons, int number) {
    // With six reasons, 1 gives the first and 6 the last. 0, 7 or a negative number gives
    // Reason{}, which the callers test as empty.
    const bool isKnown = number >= 1 && number <= static_cast<int>(reasons.size());
    return isKnown ? reasons[static_cast<size_t>(number - 1)] : Reason{};
}

Routine SecurityPanel::AskForCode() {
    // The fields are read when the request is made; what is typed during the wait doesn't change
    // it.
    const auto request = Http::Post(Service().AsksForCode, CodeFields(Token()));
    co_await Done(request);
    const std::optional<int> result = ResultOf(*request);
    // The panel is left as it was, so the player can ask for a code again.
    if (!result) co_return;
    if (*result == 0) {
        CodeSent();
    } else if (const Refusal refusal = ReasonOf(Service().Refusals, *result); refusal.Key) {
        // The player gets the text for Key, while Note goes to the log only.
        Tell(refusal.Key);
        Log::Info("{}", refusal.Note);
    } else {
        Log::Info("알 수 없는 오류입니다.{}", *result);
    }
}

Routine SecurityPanel::Certify() {
    // The number, code and token are gathered anew here, so the token is the one valid for this
    // form at the moment of the press.
    const auto request = Http::Post(Service().Certifies, CertifyFields(Token()));
    co_await Done(request);
    const std::optional<int> result = ResultOf(*request);
    // A failed connection isn't taken for a wrong code: the form and its countdown go on, and the
    // player may press again.
    if (!result) co_return;
    if (*result == 0)
        Certified();
    else if (const char* reason = ReasonOf(Service().WhyNotCertified, *result))
        Tell(reason);
    else
        Log::Info("인증에 실패하였습니다.");
}

// --- The form for signing in on a new device

void Securitys::Tell(const std::string& key) {
    ToastWords(key);
}
// Before the player is connected there is no token for his character yet. Then the game token is used, which this form
// has to confirm.
std::string Securitys::Token() const {
    const bool isBeforeLogin = _UICon_Confirm_Security->SecurityType == SecurityType::LoginBefore;
    return isBeforeLogin ? ClientInfo::KeptToken() : Game().CharJWT;
}
SecurityPanel::WebService Securitys::Service() const {
    // Static, because the returned WebService only refers to these lists and is used after this
    // function has ended. Their order is the numbering of the web service, beginning with 1.
    static constexpr Refusal refusals[]{{"UI.SECURITYS.ERROR.MSG.3", "Firebase 인증 오류 입니다."},
                                        {"UI.SECURITYS.ERROR.MSG.4", "문자 전송 오류입니다."}};
    static constexpr const char* whyNotCertified[]{"UI.SECURITYS.ERROR.MSG.1", "UI.SECURITYS.ERROR.MSG.2",
                                                   "UI.SECURITYS.ERROR.MSG.3", "UI.SECURITYS.ERROR.MSG.4",
                                                   "UI.SECURITYS.ERROR.MSG.5"};
    return {DEFINE_URL::device_security_url, DEFINE_URL::device_security_message_url, refusals, whyNotCertified};
}

// Goes on with the sign-in. The game token may have ended while the player waited for the code: then his identity gives
// him a new one.
static void SignInProven(SocialLoginType type, const std::string& identity) {
    LoginUIMnanger& login = *LoginUIMnanger::instance;
    // A token that is still good is used as it is, which saves a request for another.
    if (LoginUIMnanger::HasEnded(ClientInfo::KeptToken()))
        login.GetToken(type, identity, DEFINE_URL::androidJO_UID);
    else
        login.LoginOKGameStart();
}
void Securitys::Certified() {
    const std::string done = Words("UI.SECURITYS.Device.Complete");
    const SecurityWindow& form = *_UICon_Confirm_Security;
    if (form.SecurityType == SecurityType::LoginBefore) {
        // Type and identity are copied, because the notice is answered after the form has closed.
        // Any answer goes on with the sign-in.
        const auto goOn = WhateverAnswered(
            [type = form.SocialLoginType, identity = form.FirebaseToken] { SignInProven(type, identity); });
        // Closed without GivenUp, which would send the player back to the title although he has
        // succeeded.
        _UICon_Confirm_Security->Close();
        LoginUIMnanger::instance->Notice(enum_BtnType::OneBtn, done, goOn);
    } else {
        GameScreen::Toast(done, true);
        // In the game no new sign-in is needed; the game server is asked about the account
        // instead, and the window stays for now.
        Game().networkMain->SendRequestAccountSMS();
    }
}

// --- The form before the first character

void Securitys_CharacterCreate::Tell(const std::string& key) {
    LoginUIMnanger::instance->Notice(enum_BtnType::OneBtn, Words(key),
                                     LoginUIMnanger::LogAnswer("SelectChar_ConfirmRecive"));
}
std::string Securitys_CharacterCreate::Token() const {
    // No character exists yet, so there is no choice between two tokens as in Securitys.
    return ClientInfo::KeptToken();
}
SecurityPanel::WebService Securitys_CharacterCreate::Service() const {
    static constexpr Refusal refusals[]{{"UI.CHARACTERSECURITYS.ERROR.MSG.1", "전화번호 형식 오류"},
                                        {"UI.CHARACTERSECURITYS.ERROR.MSG.2", "블럭된 전화번호"},
                                        {"UI.CHARACTERSECURITYS.ERROR.MSG.3", "계정 갯수 제한"},
                                        {"UI.CHARACTERSECURITYS.ERROR.MSG.4", "1분 후 재요청"},
                                        {"UI.CHARACTERSECURITYS.ERROR.MSG.5", "캐릭 생성 제한 갯수 초과"},
                                        {"UI.CHARACTERSECURITYS.ERROR.MSG.6", "문자 전송 오류입니다."}};
    // The nullptr holds the third place, so that 4 and 5 still find their own texts. For 3 the
    // player is told nothing, and Certify writes its general line to the log.
    static constexpr const char* whyNotCertified[]{"UI.SECURITYS.ERROR.MSG.1", "UI.SECURITYS.ERROR.MSG.2", nullptr,
                                                   "UI.SECURITYS.ERROR.MSG.4", "UI.SECURITYS.ERROR.MSG.5"};
    return {DEFINE_URL::device_character_create_security_url, DEFINE_URL::device_character_create_security_message_url,
            refusals, whyNotCertified};
}

void Securitys_CharacterCreate::Certified() {
    // Unlike in Securitys, nothing waits for the notice to be answered: the creation of the
    // character opens right away.
    Tell("UI.SECURITYS.Device.Complete");
    LoginUIMnanger::instance->MoveCharacterCreate();
    _UICon_Confirm_Security->Close();
}
