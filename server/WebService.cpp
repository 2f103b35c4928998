/*
 * Answers the requests of the web service. Answer picks a handler by path; the handlers read form
 * fields, consult the shared accounts and return a WebAnswer, mostly JSON. SignIn trades a
 * password for a proof token, and VerifyToken trades this proof for the sign-in token that Certify
 * and TakeMark ask for; accounts without a password go to VerifyToken directly. RequestSms has to
 * come before Certify, which compares with the code stored there. Settings in the faults can
 * replace the results of several handlers.
 */
#include "server/WebService.h"

#include "engine/Ciphers.h"
#include "engine/Files.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "net/ScramblerKey.h"
#include "protocol/Limits.h"
#include "protocol/enums/WebAnswers.h"
#include "server/Days.h"
#include "server/GameServer.h"
#include "server/Passwords.h"
#include "server/social/WebRankings.h"

namespace Server {

// How long the sign-in token from VerifyToken lasts. The proof from SignIn has a longer life of
// its own.
static constexpr int64_t TokenSeconds = 7 * Days::Day;
// The second text promises a return in one hour. Version sends the current time plus Days::Hour as
// "server_open_time", so the two have to change together.
static constexpr const char *Maintenance = "정기 점검을 하고 있습니다.", *Afterwards = "한 시간 뒤에 다시 만나요.";

// Where the service answers. The version check tells clients most of these addresses.
namespace WebPath {
constexpr const char *Version = "/api/version", *Account = "/api/auth/account", *VerifyToken = "/api/auth/verifytoken",
                     *RequestSms = "/api/auth/requestsms", *Certify = "/api/auth/certifydevices", *Rank = "/api/rank";
constexpr const char *Page = "/page", *Help = "/help", *Notice = "/notice", *Shop = "/shop", *Marks = "/marks",
                     *Packs = "/packs";
constexpr const char* Inquiry = "/users/page/cs/inquiry_add.php"; // clients know this one by themselves
} // namespace WebPath

// Refusals such as a wrong password go out with status 200, too; only the JSON tells them from a
// success.
static WebAnswer JsonAnswer(const Json& json) {
    return {200, "application/json", json.Write()};
}
static WebAnswer Result(int result) {
    return JsonAnswer(Json::Object({{"result", result}}));
}

// Title and text go into the markup as they are, which suits the fixed texts that Answer passes.
// Anything else would have to be escaped first.
static WebAnswer Page(const std::string& title, const std::string& text) {
    return {
        200, "text/html; charset=utf-8",
        fmt::format("<!doctype html><html lang=\"ko\"><title>{0}</title><h1>{0}</h1><p>{1}</p></html>", title, text)};
}

static const WebAnswer NothingHere{404, "text/plain", "Nothing here"};

// A missing field and an empty one look the same to the handlers, so they need to test only for
// empty text.
static std::string FieldOf(const WebRequest& request, const std::string& name) {
    auto found = request.Fields.find(name);
    return found == request.Fields.end() ? "" : found->second;
}

// The part of a path after this folder; nothing for paths that lead elsewhere.
static std::optional<std::string> Within(const std::string& folder, const std::string& path) {
    // The slash belongs to the comparison: "/marks/mark7.png" gives "mark7.png", while "/marks"
    // and "/marksman" give nothing.
    const std::string inside = folder + "/";
    return path.starts_with(inside) ? std::optional(path.substr(inside.size())) : std::nullopt;
}

WebAnswer WebService::Answer(const WebRequest& request) {
    using Answerer = std::function<WebAnswer(WebService&, const WebRequest&)>;
    // The map is built once and shared by all instances, so it holds member functions without an
    // object, and the call below passes *this. Its keys are views, which is fine for the constants
    // of WebPath, since these last as long as the program.
    static const std::map<std::string_view, Answerer> answerers{
        {WebPath::Version, &WebService::Version},         {WebPath::Account, &WebService::SignIn},
        {WebPath::VerifyToken, &WebService::VerifyToken}, {WebPath::RequestSms, &WebService::RequestSms},
        {WebPath::Certify, &WebService::Certify},         {WebPath::Rank, &WebService::Ranking},
        {WebPath::Inquiry, &WebService::TakeInquiry},     {WebPath::Marks, &WebService::TakeMark}};
    static const std::map<std::string_view, WebAnswer> pages{
        {WebPath::Page,
         Page("안내", "이 서버에는 따로 실린 글이 없습니다. 뽑기와 합성의 확률은 게임의 확률 창에서 볼 수 있습니다.")},
        {WebPath::Help, Page("도움말", "땅을 누르면 걷고, 몬스터를 누른 뒤 오른쪽의 큰 버튼을 누르면 싸웁니다.")},
        {WebPath::Notice, Page("점검 안내", fmt::format("{} {}", Maintenance, Afterwards))},
        {WebPath::Shop,
         Page("웹 상점", "이 서버에는 웹 상점이 없습니다. 모든 상품은 게임의 상점에서 살 수 있습니다.")}};
    // Whole paths are tried before folders. So "/marks" itself takes an upload, and
    // "/marks/mark7.png" falls through to Mark, which delivers the picture.
    if (const auto found = answerers.find(request.Path); found != answerers.end()) return found->second(*this, request);
    if (const auto found = pages.find(request.Path); found != pages.end()) return found->second;
    if (const auto name = Within(WebPath::Marks, request.Path)) return Mark(*name);
    if (const auto path = Within(WebPath::Packs, request.Path)) return Pack(*path);
    return NothingHere;
}

WebAnswer WebService::Mark(const std::string& name) const {
    // The name is compared with the current mark of each clan. Once TakeMark has given a clan a
    // new mark, the old file name leads to nothing. Pictures are kept as Base64 and decoded only
    // here.
    for (const auto& clan : accounts.Clans)
        if (!clan->Picture.empty() && clan->Mark._wMunpaCustum.Text() + ".png" == name)
            return {200, "image/png", Ciphers::FromBase64(clan->Picture).value_or("")};
    return NothingHere;
}

WebAnswer WebService::Version(const WebRequest&) const {
    const std::string here = Address();
    const KeyTexts texts = HideScramblerKey(key);
    std::vector<std::pair<std::string, Json>> answer{
        {"result", faults.Version},
        {"web_shop_url", here + WebPath::Shop},
        {"value1", texts[0]},
        {"value2", texts[1]},
        {"value3", texts[2]},
        {"munpa_up_url", here + WebPath::Marks},
        {"munpa_do_url", here + WebPath::Marks},
        {"annurl", here + WebPath::Notice},
        {"ServerSelect", "0"},
        {"address", here + WebPath::Packs},
        {"serverurl", here + "/api/"},
        {"verifyurl", here + WebPath::VerifyToken},
        {"accounturl", here + WebPath::Account},
        {"requestsms", here + WebPath::RequestSms},
        {"certifydevices", here + WebPath::Certify},
        {"requestsmschar", here + WebPath::RequestSms},
        {"certifydeviceschar", here + WebPath::Certify},
        {"csurl_main", here + WebPath::Help},
        {"csurl_write", here + WebPath::Help},
        {"survey_onestore", here + WebPath::Page},
        {"rankurl", here + WebPath::Rank},
        {"bundleVer", "1"},
        {"gainedKey", ""},
        {"gainedIv", ""},
        {"softUpdate", faults.Newer},
        {"IOSReview", faults.Review},
        {"server_ip", "127.0.0.1"},
        {"port", std::to_string(game.Port())},
        {"server_open_time", std::to_string(game.Clock() + Days::Hour)},
        {"cur_server_time", std::to_string(game.Clock())},
        {"server_comment_str_1", Maintenance},
        {"server_comment_str_2", Afterwards},
        // The client has no use for these, but another version may not go on without them.
        {"inapplive", "false"},
        {"paymenturl", here + WebPath::Page},
        {"guides", Json::Array({})},
        {"Event_0", ""},
        {"AOSReview", "0"},
    };
    // The client uses none of these addresses unless it gets all of them. There is nothing to see.
    for (const char* name : {"cafe_url_main", "cafe_url_cashShopAgree", "cafe_url_probability", "store_url_google",
                             "store_url_one", "store_url_galaxy", "store_url_apple", "notice_webView_url"})
        answer.emplace_back(name, here + WebPath::Page);
    // The client has no use for these, either, see above.
    for (const char* name :
         {"BasicScreen", "CharInfo", "ItemUp", "ItemEleUp", "RingUp", "EightStone", "GyeongMaek", "BasicScreen_New",
          "CharInfo_New", "Skill_New", "Trans_New", "EightStone_New", "GyeongMaek_New", "ItemUp_New"})
        answer.emplace_back(std::string("Guide_") + name, here + WebPath::Page);
    // The packs' own file tells their version and keys.
    const Json own = packs.empty() ? Json() : Json::Parse(Files::Read(packs + "/version.json").value_or(""));
    // The entries of the file come after the built-in ones. A name that is already there, such as
    // "bundleVer", is then in the list twice, the second time with the file's value.
    for (const std::string& name : own.Names()) answer.emplace_back(name, own[name]);
    return JsonAnswer(Json::Object(answer));
}

static bool IsAccountName(std::string_view id) {
    constexpr size_t Longest = 40; // as many letters as the client's window takes
    // The letter is unsigned because std::isalnum is undefined for negative values, and the limit
    // of 128 keeps the answer to ASCII in every locale. As only ASCII passes, the size in bytes is
    // also the number of letters.
    return !id.empty() && id.size() <= Longest && std::ranges::all_of(id, [](unsigned char letter) {
        return letter < 128 &&
               (std::isalnum(letter) || letter == '.' || letter == '_' || letter == '-' || letter == '@');
    });
}
// Signs in to an account with a password, or creates one when the client asks for it. The token in
// the answer only proves the password; it can't be used where AccountOf expects a sign-in token.
WebAnswer WebService::SignIn(const WebRequest& request) {
    using namespace PasswordAnswer;
    constexpr size_t Longest = 256;
    constexpr int64_t ProofSeconds = 30 * Days::Day;
    const std::string id = FieldOf(request, "user_id"), password = FieldOf(request, "password");
    const auto known = accounts.ByName().find(id);
    // Comes before the branches, so that neither Is nor Set has to work on an overlong password.
    if (password.size() > Longest) return Result(Wrong);
    if (known != accounts.ByName().end()) {
        if (!known->second.Shared.Of<OwnPassword>().Is(password)) return Result(Wrong);
    } else {
        // Only names without an account are held to these rules, so an existing account with
        // another kind of name can still sign in. The password is measured in UTF-16 units: a
        // Korean syllable counts as one, though it has three bytes in UTF-8.
        if (!IsAccountName(id) || Utf16Length(password) < Limits::PasswordLetters) return Result(Unfit);
        // Without the wish for a new account, a mistyped name is answered with Unknown and leaves
        // no account behind.
        if (FieldOf(request, "new") != "1") return Result(Unknown);
        accounts.Of(id).Shared.Of<OwnPassword>().Set(password);
    }
    const std::string token =
        accounts.Passes().Issue(id, game.TokenClock() + ProofSeconds, Tokens::Use::ProvesPassword);
    return JsonAnswer(Json::Object({{"result", int{Accepted}}, {"token", token}}));
}

// Gives out the sign-in token. An account that has a password needs the proof from SignIn; the
// result then depends on the faults and on whether the phone has been proven.
WebAnswer WebService::VerifyToken(const WebRequest& request) {
    using namespace IdentityAnswer;
    constexpr size_t LongestName = 80;
    // Players who sign in through an outside service are let in without asking that service. Only accounts with a
    // password, which this server keeps itself, are checked.
    std::string account = FieldOf(request, "user_id");
    // The device stands in for players who send no name, and its id then becomes the name of the
    // account.
    if (account.empty()) account = FieldOf(request, "device_id");
    if (account.empty() || account.size() > LongestName) return Result(Refused);
    const auto known = accounts.ByName().find(account);
    const bool isThere = known != accounts.ByName().end();
    // An empty digest means that no password was ever set, as for accounts that came into being in
    // this method.
    const bool needsPassword = isThere && !known->second.Shared.Of<OwnPassword>().Digest.empty();
    const auto proven =
        accounts.Passes().AccountOf(FieldOf(request, "token"), game.TokenClock(), Tokens::Use::ProvesPassword);
    // The proof is an optional, and an empty one never equals a name. So a missing, expired or
    // forged token is refused here, and so is a proof for another account.
    if (needsPassword && proven != account) return Result(Refused);
    const bool hasProvenPhone = isThere && known->second.Shared.Of<ProvenPhone>().IsProven;
    // With the fault set to NewDevice, the first call answers NewDevice. After Certify has marked
    // the phone as proven, the next call for the same account answers Accepted.
    const int result = faults.Sign == NewDevice && hasProvenPhone ? int{Accepted} : faults.Sign;
    // NewDevice goes on to get a token as well, because Certify learns from it which account to
    // mark. Other results end here, before an account is created.
    if (result != Accepted && result != NewDevice) return Result(result);
    // the account exists from now on; otherwise somebody could still create it, and this token would open it
    accounts.Of(account);
    const std::string token = accounts.Passes().Issue(account, game.TokenClock() + TokenSeconds);
    return JsonAnswer(Json::Object({{"result", result}, {"acc_jwt", token}}));
}

std::optional<std::string> WebService::AccountOf(const WebRequest& request, const std::string& field) const {
    // Leaves the use at its default, SignsIn, so a password proof gives no account here. The clock
    // has to be the one that VerifyToken issued the token by.
    return accounts.Passes().AccountOf(FieldOf(request, field), game.TokenClock());
}

WebAnswer WebService::RequestSms(const WebRequest& request) {
    constexpr int BadNumber = 1;
    // Must not fall below Limits::CodeDigits, since the code is cut off the end of the number by a
    // subtraction that would wrap around.
    constexpr size_t Shortest = 10;
    const std::string number = FieldOf(request, "phone_number");
    if (number.size() < Shortest || number.size() > Limits::PhoneDigits ||
        number.find_first_not_of("0123456789") != std::string::npos)
        return Result(BadNumber);
    // A fault is reported before a code is stored, so Certify finds none from this request.
    if (faults.Sms != 0) return Result(faults.Sms);
    // No message is sent. Whoever tries this finds the code in the log, and it is always the end of the number.
    codes[number] = number.substr(number.size() - Limits::CodeDigits);
    tell(fmt::format("Message to {}: your code is {}", number, codes[number]));
    return Result(0);
}

// Marks the phone of an account as proven when the code fits the number. VerifyToken reads that
// mark.
WebAnswer WebService::Certify(const WebRequest& request) {
    constexpr int Fails = 1;
    std::optional<std::string> account = AccountOf(request, "gtoken");
    auto code = codes.find(FieldOf(request, "phone_number"));
    // The order matters: the code may be read only after the comparison with end(). A bad token,
    // an unknown number and a wrong code all get the same answer.
    if (!account || code == codes.end() || code->second != FieldOf(request, "certify_id")) return Result(Fails);
    // Comes after the real check and before the erase, so the code is still valid once the fault
    // is gone.
    if (faults.Certify != 0) return Result(faults.Certify);
    // Each code works once; another try needs a new call of RequestSms.
    codes.erase(code);
    accounts.Of(*account).Shared.Of<ProvenPhone>().IsProven = true;
    return Result(0);
}

WebAnswer WebService::Ranking(const WebRequest& request) const {
    const int type = ParseNumberOr(FieldOf(request, "type"), 0);
    // Held in a variable because the next line passes on only the bare pointer. A missing or
    // unreadable "cunique" counts as 0.
    const auto own = accounts.Numbered(ParseNumberOr(FieldOf(request, "cunique"), 0u));
    return JsonAnswer(WebRankingOf(game.Ranked(), WebRankType{type}, own.get(), game.Clock()));
}

// The clan that a character of this account leads gets the picture.
WebAnswer WebService::TakeMark(const WebRequest& request) {
    // Has to stay below LongestBody in WebService_Http.cpp, which limits the whole form, or that
    // limit would strike first.
    constexpr size_t Largest = 1'000'000;
    const std::optional<std::string> account = AccountOf(request, "token");
    const std::string picture = FieldOf(request, "imgfile");
    const auto answer = [](bool success, const std::string& name) {
        return JsonAnswer(Json::Object({{"success", success}, {"name", name}}));
    };
    if (!account || faults.Upload != 0 || picture.empty() || picture.size() > Largest) return answer(false, "");
    const std::string name = fmt::format("mark{}", accounts.NumberForItem()); // a new one, so that clients load it anew
    bool isTaken = false;
    // If several characters of the account lead clans, all those clans get the picture under the
    // same name. If none does, the answer is a failure, and the number drawn for the name is used
    // up.
    for (const auto& hero : accounts.Of(*account).Heroes) {
        if (!hero->LeadsClan()) continue;
        // Stored as "mark7", answered as "mark7.png": Mark adds the same ending before it
        // compares.
        hero->OwnClan->Mark._wMunpaCustum = name; // clients add the ending
        hero->OwnClan->Picture = Ciphers::ToBase64(picture);
        isTaken = true;
    }
    return answer(isTaken, isTaken ? name + ".png" : "");
}

// An inquiry needs no token. It isn't kept, since nobody would read it.
WebAnswer WebService::TakeInquiry(const WebRequest& request) const {
    // The form names the field that holds the picture: with "name" set to "photo", the bytes are
    // in the field "photo".
    const std::string fieldOfPicture = FieldOf(request, "name"), picture = FieldOf(request, fieldOfPicture);
    // Goes by the first bytes of the content, not by a file name or type that the client states.
    const bool success = picture.starts_with("\x89PNG\r\n") || picture.starts_with("\xFF\xD8\xFF"); // PNG or JPG
    if (success) tell(fmt::format("An inquiry came with a picture of {} bytes", picture.size()));
    const int bytes = success ? static_cast<int>(picture.size()) : 0;
    return JsonAnswer(Json::Object({{"success", success}, {"bytes", bytes}}));
}

WebAnswer WebService::Pack(std::string_view path) const {
    // Packs lie in this folder. Those that clients fetch by a label lie in the folder "add" within it.
    constexpr std::string_view ByLabel = "add/";
    // For "add/spring" only "spring" is checked as a plain name, but the file is read from the
    // full path, "add/spring" within the folder of packs. A slash anywhere else stays in the name
    // that is checked.
    const bool isByLabel = path.starts_with(ByLabel);
    std::string_view name = isByLabel ? path.substr(ByLabel.size()) : path;
    if (packs.empty() || !Files::IsPlainName(name)) return {404, "text/plain", "No such pack"};
    std::optional<std::string> bytes = Files::Read(packs + "/" + std::string(path));
    // A file that can't be read gets the same answer as a name that is refused.
    if (!bytes) return {404, "text/plain", "No such pack"};
    return {200, "application/octet-stream", std::move(*bytes)};
}

} // namespace Server
