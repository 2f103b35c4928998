// The start of the client: the version check, then the content packs (ContentUpdate).
#include "boot/SceneProcess.h"

#include "boot/ContentUpdate.h"
#include "boot/StartOptions.h"
#include "engine/App.h"
#include "engine/Assets.h"
#include "engine/Audio.h"
#include "engine/ContentPack.h"
#include "engine/Device.h"
#include "engine/Files.h"
#include "engine/Http.h"
#include "engine/Json.h"
#include "engine/Numbers.h"
#include "engine/PackCache.h"
#include "engine/Preferences.h"
#include "engine/TextTools.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/ClientInfo.h"
#include "game/ComeBackTo.h"
#include "game/Localization.h"
#include "game/StartMusic.h"
#include "game/texts/Words.h"
#include "net/DEFINE_URL.h"
#include "net/ScramblerKey.h"
#include "net/ServerAddress.h"
#include "protocol/enums/WebAnswers.h"
#include "ui/films/Film.h"
#include "ui/hud/dialogs/StartDialogs.h"
#include "ui/login/LoadingUIManager.h"
#include "ui/login/Server_InspectionCon.h"

COMPONENT(SceneProcess, Component,
          FIELDS(Text_Log, Text_UpdateScene, _Server_InspectionCon, UpdateAndLogin_AudioSource), ACTIONS(GameStart))

Ref<SceneProcess> SceneProcess::instance;

// The keys that the client, its packs and its server share. With --web, the version check names some of them anew.
static void ReadSharedKeys(const StartOptions& options, ContentUpdate& content) {
    const Json keys = Json::Parse(Files::Read(options.SharedKeys()).value_or(""));
    DEFINE_URL::netKey = options.Key.Empty() ? ReadScramblerKey(options.SharedKeys()) : options.Key;
    content.gainedKey = keys["tableKey"].Text();
    content.gainedIv = keys["tableVector"].Text();
    PackCache::bundleBase64Key = keys["bundleBase64Key"].Text();
    PackCache::bundleBase64Iv = keys["bundleBase64Iv"].Text();
}

void SceneProcess::Created() {
    // The command line decides where content packs and servers are. With --web, the client asks the web service, as
    // players' clients do.
    const StartOptions& options = StartOptions::Current();
    instance = this;
    content = Object().AddComponent<ContentUpdate>();
    Client().StartServer = options.Server;
    Client().TestServers = options.TestServers;
    Client().TestAccounts = options.Tokens;
    Client().TestJWT = options.TestAccount - 1;
    Client().EditorDataType = options.Resources     ? enum_EditorDataType::리소스폴더에서
                              : options.Web.empty() ? enum_EditorDataType::스트리밍폴더에서_번들
                                                    : enum_EditorDataType::웹다운로드_번들;
    ReadSharedKeys(options, *content);
    if (!options.Pages.empty()) {
        DEFINE_URL::strWebURL = options.Pages + "/api/";
        DEFINE_URL::cs_main_url = options.Pages + "/help";
        DEFINE_URL::notice_webView_url = options.Pages + "/page";
    }
    if (!options.Web.empty()) DEFINE_URL::SetWebService(options.Web);
    if (UpdateAndLogin_AudioSource) UpdateAndLogin_AudioSource->Clip = AudioClip::ForName("BGM_Update");
    StartMusic::UpdateAndLogin_AudioSource = UpdateAndLogin_AudioSource;
    Film::Folder = options.Content + "/films";
    // Packs that say much about the game are encrypted on the disk. The list of packs isn't: its name has an underscore
    // ("assetbundle_list"), and no pack is named "assetbundlelist".
    PackCache::Enciphered = {"skill_info", "assetbundleVersion", "cameraaction_info", "map_info", "assetbundlelist",
                             "buff_info",  "npc_info",           "en_textdata",       "pet_info", "pc_info"};
    Client().bLowBundle = Preferences().GetInt("LowBundleC") == 1;
    DEFINE_URL::select_server = options.Web.empty() ? DEFINE_URL::ByTestId : DEFINE_URL::ForPlayers;
}

void SceneProcess::Started() {
    Start(Begin());
}

Routine SceneProcess::Begin() {
    ClientInfo::SetLog("SceneProcess/Start");
    co_await NextFrame(); // so that the first picture is shown
    if (LoadingUIManager::ShowsFilms) Start(GameRatingScreenStart());
    GameStart();
}

// Nothing waits for this notice: it lies over the start, and over the film if that has begun.
Routine SceneProcess::GameRatingScreenStart() {
    constexpr float Shown = 2.6f, Fade = 0.3f;
    GameRatingScreen->SetActive(true);
    const Ref<CanvasGroup> group = GameRatingScreen->GetComponent<CanvasGroup>();
    const double since = Clock::ExactRealTime();
    for (float passed = 0; passed < Shown; passed = static_cast<float>(Clock::ExactRealTime() - since)) {
        group->SetAlpha(Clamp01(std::min(passed, Shown - passed) / Fade));
        co_await NextFrame();
    }
    GameRatingScreen->SetActive(false);
}

std::string SceneProcess::GetServerIP() {
    const std::string& named = StartOptions::Current().Server;
    std::string server = named.empty() ? "127.0.0.1" : named;
    Log::Info("{}", server);
    return server;
}
void SceneProcess::GameStart() {
    if (Text_Log) Text_Log->Object().SetActive(false);
    if (Text_UpdateScene) {
        Text_UpdateScene->Object().SetActive(true);
        Text_UpdateScene->SetText("");
    }
    if (StartOptions::Current().Web.empty()) {
        ServerAddress::Read(GetServerIP()).Keep();
        Start(UpdateProcess());
    } else {
        Start(GetVersion());
    }
    ComeBackTo::Nowhere(); // forgets where an earlier run wanted to go back to
}

void SceneProcess::Notice(enum_BtnType buttons, const std::string& text, Callback<void(bool)> answer,
                          const std::string& title) {
    if (!loadingUI) GetLoadingUI();
    Device().HurriesFrames = false;
    loadingUI->SetActive(true);
    // Hidden until the player has answered.
    if (const auto& bar = _LoadingUIManager->SliderContainer) bar->SetActive(false);
    _LoadingUIManager->ConfirmManager_UpdateScene->SetConfirm(buttons, text, std::move(answer), title);
}

static std::shared_ptr<HttpRequest> AskForVersion() {
    // By ClientInfo::Store.
    static const char* const markets[] = {"galaxy_store", "google_store", "apple_store", "one_store", "window"};
    const ClientInfo& client = Client();
    return Http::Post(DEFINE_URL::strVersionURL, {{"SeasonVer", std::to_string(client.iVersion_Season)},
                                                  {"ClientVer", std::to_string(client.iVersion_Client)},
                                                  {"StoreVer", std::to_string(client.iVersion_Store)},
                                                  {"SVNVer", std::to_string(client.iVersion_SVN)},
                                                  {"OS", "Android"},
                                                  {"market_id", markets[client.getStore()]}});
}
static void ShowInspection(Server_InspectionCon& panel, const Json& answer) {
    const auto comment = [&](const char* name) {
        const std::string text = answer[name].Text();
        return text.empty() ? " " : Localization::Say(text);
    };
    panel.SetCoemmnt_1(comment("server_comment_str_1"));
    panel.SetCoemmnt_2(comment("server_comment_str_2"));
    panel.SetTime(static_cast<uint32_t>(answer["cur_server_time"].Long()),
                  static_cast<uint32_t>(answer["server_open_time"].Long()));
}

Routine SceneProcess::GetVersion() {
    const char* const NoAnswer = "SceneProcess.GetVersion.4598.76";
    ClientInfo::SetLog("SceneProcess/GetVersion");
    if (Text_UpdateScene) Text_UpdateScene->SetText(Words("UI.UPDATE.VERSION_CHECK"));
    const std::shared_ptr<HttpRequest> request = AskForVersion();
    co_await Done(request);
    const Json answer = Json::Parse(request->Body());
    if (!request->Error().empty() || !answer.IsObject()) {
        Notice(enum_BtnType::OneBtn, Words(NoAnswer), WhateverAnswered(ClientInfo::DisConnect_ConfirmRecive));
        co_return;
    }
    const int result = answer["result"].Int();
    if (Text_UpdateScene) Text_UpdateScene->SetText("");
    ClientInfo::SetLog(fmt::format("SceneProcess/GetVersion - result : {}", result));
    ReadAlways(answer);
    if (TellIfRefused(result, answer)) co_return;
    if (!ReadAddresses(answer))
        Notice(enum_BtnType::OneBtn, Words(NoAnswer), WhateverAnswered(ClientInfo::DisConnect_ConfirmRecive));
    else if (answer["softUpdate"].Int() == 1)
        Notice(enum_BtnType::TwoBtn, Words("SceneProcess.GetVersion.4850.84"),
               {this, &SceneProcess::SoftUpdate_ConfirmRecive}, Words("SceneProcess.GetVersion.4850.143"));
    else
        Start(UpdateProcess());
}

// The store still has to approve this client.
static const char* WordsOfReview(int store) {
    static constexpr const char* words[] = {"SceneProcess.GetVersion.4884.88", "SceneProcess.GetVersion.4881.88",
                                            "SceneProcess.GetVersion.4887.88", "SceneProcess.GetVersion.4890.88",
                                            "SceneProcess.GetVersion.4893.88"}; // by ClientInfo::Store
    return store >= 0 && store < std::ssize(words) ? words[store] : "SceneProcess.GetVersion.4896.88";
}

bool SceneProcess::TellIfRefused(int result, const Json& answer) {
    switch (static_cast<VersionResult>(result)) {
    case VersionResult::Fits: return false;
    case VersionResult::TooOld:
        Notice(enum_BtnType::OneBtn, Words("SceneProcess.GetVersion.4861.80"),
               WhateverAnswered([] { Client().Store_ConfirmRecive(); }));
        return true;
    case VersionResult::Inspection: ShowInspection(*_Server_InspectionCon, answer); return true;
    case VersionResult::SeeCommunity:
        Notice(enum_BtnType::OneBtn, Words(WordsOfReview(Client().getStore())),
               WhateverAnswered([] { Client().Cafe_ConfirmRecive(); }));
        return true;
    }
    Notice(enum_BtnType::OneBtn, Words("SceneProcess.GetVersion.4904.80") + std::to_string(result),
           WhateverAnswered(ClientInfo::DisConnect_ConfirmRecive));
    return true;
}

void SceneProcess::ReadAlways(const Json& answer) {
    const std::pair<const char*, std::string*> links[] = {
        {"cafe_url_main", &DEFINE_URL::cafe_url_main},
        {"cafe_url_cashShopAgree", &DEFINE_URL::cafe_url_cashShopAgree},
        {"cafe_url_probability", &DEFINE_URL::cafe_url_probability},
        {"store_url_google", &DEFINE_URL::store_url_google},
        {"store_url_one", &DEFINE_URL::store_url_one},
        {"store_url_galaxy", &DEFINE_URL::store_url_galaxy},
        {"store_url_apple", &DEFINE_URL::store_url_apple},
        {"notice_webView_url", &DEFINE_URL::notice_webView_url}};
    // The links are only used if the answer has all of them.
    if (std::ranges::all_of(links, [&](const auto& link) { return answer.Has(link.first); }))
        for (const auto& [name, field] : links) *field = answer[name].Text();
    auto take = [&](const char* name, std::string& field) {
        if (answer.Has(name)) field = answer[name].Text();
    };
    take("web_shop_url", DEFINE_URL::web_shop_url);
    if (answer.Has("value1") && answer.Has("value2") && answer.Has("value3"))
        ReadKey(answer["value1"].Text(), answer["value2"].Text(), answer["value3"].Text());
    take("munpa_up_url", DEFINE_URL::munpa_upload_url);
    take("munpa_do_url", DEFINE_URL::munpa_download_url);
    take("annurl", DEFINE_URL::notice_webView_announce);
    if (answer.Has("ServerSelect")) DEFINE_URL::select_server = answer["ServerSelect"].Int();
}

void SceneProcess::ReadKey(const std::string& value1, const std::string& value2, const std::string& value3) {
    List<int> key = ReadKeyText(PickKeyText({value1, value2, value3}));
    if (key.Count() == 3)
        DEFINE_URL::netKey = key;
    else
        Log::Error("The version answer holds no key");
}

// Reads the addresses of the servers. False when one is missing without which the client can't start.
bool SceneProcess::ReadAddresses(const Json& answer) {
    for (const char* needed : {"address", "serverurl", "verifyurl", "bundleVer", "server_ip", "port"})
        if (!answer.Has(needed)) {
            Log::Error("The version answer lacks {}", needed);
            return false;
        }
    Client().strBundleURL = content->webBundleURL = answer["address"].Text();
    const std::pair<const char*, std::string*> addresses[] = {
        {"serverurl", &DEFINE_URL::strWebURL},
        {"verifyurl", &DEFINE_URL::strVerifyTokenURL},
        {"accounturl", &DEFINE_URL::account_url},
        {"requestsms", &DEFINE_URL::device_security_url},
        {"certifydevices", &DEFINE_URL::device_security_message_url},
        {"requestsmschar", &DEFINE_URL::device_character_create_security_url},
        {"certifydeviceschar", &DEFINE_URL::device_character_create_security_message_url},
        {"csurl_main", &DEFINE_URL::cs_main_url},
        {"csurl_write", &DEFINE_URL::cs_write_url},
        {"survey_onestore", &DEFINE_URL::onestore_cs_url},
        {"rankurl", &DEFINE_URL::rank_url}};
    for (const auto& [name, field] : addresses)
        if (answer.Has(name)) *field = answer[name].Text();
    Client().iVersion_Bundle = answer["bundleVer"].Int();
    content->gainedKey = answer["gainedKey"].Text();
    content->gainedIv = answer["gainedIv"].Text();
    if (answer.Has("IOSReview")) Client().IOSReview = answer["IOSReview"].Int() == 1;
    Client().OpeningVideoLimitCount =
        answer.Has("OpeningVideoLimitCount") ? answer["OpeningVideoLimitCount"].Int() : ClientInfo::UsualVideoLimit;
    ServerAddress{answer["server_ip"].Text(), answer["port"].Int()}.Keep();
    return true;
}

void SceneProcess::SoftUpdate_ConfirmRecive(bool bConfirm) {
    if (!bConfirm) {
        Start(UpdateProcess());
        return;
    }
    Client().StoreOpen();
    App::Quit();
}

Routine SceneProcess::UpdateProcess() {
    ClientInfo::SetLog("SceneProcess/UpdateProcess Start");
    // Until the title is shown, or the player is asked or has to wait for a long download.
    Device().HurriesFrames = true;
    Object().KeepAcrossScenes();
    co_await NextFrame();
    StartMusic::Begin();
    co_await NextFrame();
    if (Client().UsesPacks())
        content->Start(content->DownLoad_Assetbundle_list());
    else
        content->Start(content->LoadDataFromResources());
}
