// Game tokens: the web service gives one for an identity that a sign-in provider has confirmed.
#include "ui/login/LoginUIMnanger.h"

#include "engine/App.h"
#include "engine/Ciphers.h"
#include "engine/DateTime.h"
#include "engine/Device.h"
#include "engine/Http.h"
#include "engine/Json.h"
#include "engine/Preferences.h"
#include "engine/TextTools.h"
#include "game/ClientInfo.h"
#include "game/OwnAccount.h"
#include "net/DEFINE_URL.h"
#include "protocol/enums/WebAnswers.h"
#include "ui/login/UICon_Confirm_Security.h"

int LoginUIMnanger::GetTimestamp() {
    return GetTimestamp(DateTime::UtcNow());
}
// Rounds to the nearest second, so the result can be up to half a second ahead: 99.6 gives 100,
// and a token that ends at 100 then counts as expired.
int LoginUIMnanger::GetTimestamp(const DateTime& time) {
    return static_cast<int>(std::nearbyint(time.UnixSeconds()));
}

// The time at which the token expires; nothing if the text is no token. The signature isn't checked here: the servers
// do that.
static std::optional<int> EndOf(const std::string& token) {
    List<std::string> parts = Split(token, ".");
    // A JSON web token consists of header, claims and signature with dots between them; the claims
    // are the middle part.
    if (parts.Count() != 3) return {};
    Json claims = Json::Parse(Ciphers::FromBase64(parts[1]).value_or(""));
    // A missing or unusable "exp" becomes -1, which the next line turns into nothing. An end of 0
    // is still a valid time, long past.
    const int end = claims.IsObject() && claims.Has("exp") ? claims["exp"].Int(-1) : -1;
    return end >= 0 ? std::optional(end) : std::nullopt;
}
// A token without a readable end counts as not valid here, yet HasEnded doesn't call it ended
// either, so neither method is the opposite of the other. With an end of 1000, the token is valid
// at 999 and has ended at 1000.
bool LoginUIMnanger::JWTExpCheck() {
    const std::optional<int> end = EndOf(ClientInfo::KeptToken());
    if (!end) Log::Info("Invalid token!");
    return end && GetTimestamp() < *end;
}
bool LoginUIMnanger::HasEnded(const std::string& token) {
    const std::optional<int> end = EndOf(token);
    return end && GetTimestamp() >= *end;
}

// The device's id is read once, and then kept until the player logs out.
std::string LoginUIMnanger::GetDeviceUID() {
    std::string kept = Preferences().GetText("DeviceUID", " "); // a blank: none is kept
    if (kept != " ") return kept;
    // Only hyphens with a blank on both sides are replaced: "a - b" becomes "a b", while "a-b"
    // stays.
    std::string id = ReplaceAll(Device().Id, " - ", " ");
    Preferences().SetText("DeviceUID", id);
    return id;
}

void LoginUIMnanger::GetToken(SocialLoginType socialLoginType, const std::string& idToken, const std::string& UserId) {
    Start(RequestToken(socialLoginType, idToken, UserId));
}

// Takes the texts by value, because the routine goes on in later frames, when the strings that the
// caller of GetToken passed by reference may be gone.
Routine LoginUIMnanger::RequestToken(SocialLoginType type, std::string idToken, std::string userId) {
    std::vector<HttpField> fields{{"token", idToken},
                                  {"user_id", userId},
                                  {"device_id", GetDeviceUID()},
                                  {"device_name", Device().Name},
                                  {"os_version", Device().System}};
    // The web service gets the name of the enum value, not its number, so renaming a value of
    // SocialLoginType changes what is sent. For None the field is left out.
    if (type != SocialLoginType::None) fields.push_back({"loginType", std::string(EnumName(type))});
    fields.push_back({"os", SystemToldToWeb});
    std::shared_ptr<HttpRequest> request = Http::Post(DEFINE_URL::strVerifyTokenURL, std::move(fields));
    co_await Done(request);
    const Json answer = Json::Parse(request->Body());
    // An answer that isn't a JSON object is treated like a failed request: a notice, and then the
    // sign-in begins again.
    if (!request->HasFailed() && answer.IsObject()) co_return TakeTokenAnswer(answer, type, idToken);
    Notice(enum_BtnType::OneBtn, GameMain::GetAutoTranslate("LoginUIMnanger._GetToken.749.46"),
           WhateverAnswered([this] { LoginProcessStart_ConfirmRecive(); }));
}

void LoginUIMnanger::TakeTokenAnswer(const Json& answer, SocialLoginType type, const std::string& idToken) {
    using namespace IdentityAnswer;
    const auto text = [](const char* key) { return GameMain::GetAutoTranslate(key); };
    const auto end = WhateverAnswered(ClientInfo::DisConnect_ConfirmRecive);
    const int result = answer["result"].Int(-1);
    switch (result) {
    case Accepted:
    case NewDevice:
        // Comes before the check below, because JWTExpCheck reads the token that the device has
        // kept, not the one in this answer.
        ClientInfo::KeepSignIn(answer["acc_jwt"].Text(), type);
        // With IOSReview set, a new device goes the same way as an accepted one, without the
        // question.
        if (result == NewDevice && !Client().IOSReview) {
            // Both are stored because DeviceSecurity runs only when the player has answered, and
            // its dialog needs them then.
            strDeviceGToken = idToken;
            enum_SocialLoginType = type;
            Notice(enum_BtnType::TwoBtn, text("LoginUIMnanger._GetToken.841.58"),
                   {this, &LoginUIMnanger::DeviceSecurity});
        } else if (JWTExpCheck()) {
            LoginOKGameStart();
        } else {
            // A fresh token can also end up here if the clock of this device is past the token's
            // end.
            LoginProcessStart();
        }
        break;
    // These three refusals end in DisConnect_ConfirmRecive, whatever the player answers; unlike
    // the default case they don't begin the sign-in again.
    case Maintenance: Notice(enum_BtnType::OneBtn, text("LoginUIMnanger._GetToken.793.54"), end); break;
    case NoNewAccounts: Notice(enum_BtnType::OneBtn, text("LoginUIMnanger._GetToken.801.54"), end); break;
    case AddressRefused: Notice(enum_BtnType::OneBtn, text("LoginUIMnanger._GetToken.809.54"), end); break;
    default:
        OwnAccount::ForgetIdentity(); // the player has to sign in again
        Notice(enum_BtnType::OneBtn, fmt::format("{} : {}", text("LoginUIMnanger._GetToken.850.54"), result),
               WhateverAnswered([this] { LoginProcessStart_ConfirmRecive(); }));
    }
}

void LoginUIMnanger::DeviceSecurity(bool bConfirm) {
    if (!bConfirm) {
        App::Quit();
        return;
    }
    _Confirm_Security->Object().SetActive(true);
    _Confirm_Security->Open(GetDeviceUID(), strDeviceGToken, enum_SocialLoginType, SecurityType::LoginBefore);
}
// Passes on the identity that TakeTokenAnswer stored for a new device.
void LoginUIMnanger::SecurityCharacterCreate() {
    _Confirm_Security_CharacterCreate->Object().SetActive(true);
    _Confirm_Security_CharacterCreate->Open(GetDeviceUID(), strDeviceGToken, enum_SocialLoginType,
                                            SecurityType::LoginBefore);
}
