/*
 * Keeps one set of facts about the running client and acts on them. Client() hands the same object
 * to all callers, so what start-up or the version answer writes into it is what later code reads.
 * The sign-in functions are static and keep nothing in the object: they go straight to storage on
 * the device. The functions for notices look up an address, open it if there is one, and mostly
 * quit afterwards.
 */
#include "game/ClientInfo.h"

#include "engine/App.h"
#include "engine/Clock.h"
#include "engine/Device.h"
#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/PackCache.h"
#include "engine/Preferences.h"
#include "engine/TextTools.h"
#include "net/DEFINE_URL.h"
#include "protocol/enums/Login.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"

ClientInfo& Client() {
    static ClientInfo client;
    return client;
}

void ClientInfo::SetLog(const std::string& strLog) {
    Log::Info("{} / RSSTime : {}", strLog, Clock::RealTime());
}

std::string ClientInfo::GetVersionString() const {
    return fmt::format("Ver.{}.{}.{}.{}.{}", iVersion_Season, iVersion_Client, iVersion_Store, iVersion_Bundle,
                       iVersion_SVN);
}

bool ClientInfo::UsesPacks() const {
    return EditorDataType != enum_EditorDataType::리소스폴더에서;
}
// Returns a reference, so both choices have to be lasting strings; a temporary here would leave
// the caller with a dangling reference.
const std::string& ClientInfo::GetBundleURL() const {
    return EditorDataType == enum_EditorDataType::스트리밍폴더에서_번들 ? PackCache::LocalFolder : strBundleURL;
}

std::string ClientInfo::GetTestJWT(int arr) const {
    List<std::string> tokens = SplitLines(Files::Read(TestAccounts).value_or(""));
    // The empty case is tested first, since Count() - 1 would then be -1. With three tokens, arr =
    // 5 becomes min(5, 2) = 2, the last one.
    return tokens.Empty() ? "" : tokens[std::min(arr, tokens.Count() - 1)];
}

// --- The kept sign-in

static constexpr const char *TokenKey = "Token_JWT", *WayKey = "SocialLoginType";

void ClientInfo::KeepSignIn(const std::string& token, SocialLoginType way) {
    // The token goes to the secure store, while the way of signing in is kept in the ordinary
    // preferences.
    SecureStore().SetText(TokenKey, token);
    Preferences().SetInt(WayKey, static_cast<int>(way));
}
std::string ClientInfo::KeptToken() {
    return SecureStore().GetText(TokenKey);
}
SocialLoginType ClientInfo::KeptWay() {
    return static_cast<SocialLoginType>(Preferences().GetInt(WayKey));
}
void ClientInfo::ForgetToken() {
    SecureStore().SetText(TokenKey, "");
}
void ClientInfo::ForgetSignIn() {
    ForgetToken();
    Preferences().SetText("DeviceUID", " "); // none is kept, see LoginUIMnanger::GetDeviceUID
    Preferences().Delete(WayKey);
}

// --- The lighter content

void ClientInfo::ChooseLowBundle(bool isWanted) {
    bLowBundle = isWanted;
    Preferences().SetInt("LowBundleC", isWanted);
}
bool ClientInfo::LowMemoryCheck() const {
    return bLowBundle || TextDataHolder::GetTextData_Define().Has("LowBundleC");
}

// --- Pages

std::string ClientInfo::getStoreURL() const {
    switch (store) {
    case STORE_GALAXY: return DEFINE_URL::store_url_galaxy;
    case STORE_GOOGLE: return DEFINE_URL::store_url_google;
    case STORE_APPLE: return DEFINE_URL::store_url_apple;
    case STORE_ONE: return DEFINE_URL::store_url_one;
    // Falls out to the empty text below, on which StoreOpen only writes a log line.
    case STORE_WIN: break;
    }
    return {};
}
void ClientInfo::StoreOpen() const {
    const std::string address = getStoreURL();
    if (address.empty())
        Log::Info("공백이에용"); // "it's blank": the store of this client has no address
    else
        Device().OpenAddress(address);
}

void ClientInfo::Store_ConfirmRecive() const {
    StoreOpen();
    App::Quit();
}
void ClientInfo::StoreMoveAsk_ConfirmRecive(bool bConfirm) const {
    if (bConfirm) StoreOpen();
}
// The page is opened before the client quits, and it quits even when there is no page.
static void LeaveFor(const std::string& page) {
    if (!page.empty()) Device().OpenAddress(page);
    App::Quit();
}
void ClientInfo::Cafe_ConfirmRecive() const {
    LeaveFor(DEFINE_URL::cafe_url_main);
}
void ClientInfo::Announce_ConfirmRecive() const {
    LeaveFor(DEFINE_URL::notice_webView_announce);
}
void ClientInfo::TaiwanCSConfirm() const {
    LeaveFor(TextDataHolder::GetTextData_Define().Value("TaiwanCSURL"));
}
void ClientInfo::DisConnect_ConfirmRecive() {
    App::Quit();
}
