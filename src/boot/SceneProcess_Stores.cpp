// Where the client is sold, its version, and the notices after which it ends.
#include "boot/SceneProcess.h"

#include "engine/App.h"
#include "engine/Device.h"
#include "net/DEFINE_URL.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"

// The desktop client is sold in no store.
std::string SceneProcess::getStoreURL() const {
    return {};
}
void SceneProcess::StoreOpen() {
    std::string address = getStoreURL();
    if (address.empty())
        Log::Info("공백이에용");
    else
        Device().OpenAddress(address);
}
std::string SceneProcess::GetVersionString() const {
    return fmt::format("Ver.{}.{}.{}.{}.{}", iVersion_Season, iVersion_Client, iVersion_Store, iVersion_Bundle,
                       iVersion_SVN);
}

void SceneProcess::Store_ConfirmRecive(bool) {
    StoreOpen();
    App::Quit();
}
void SceneProcess::Cafe_ConfirmRecive(bool) {
    if (!DEFINE_URL::cafe_url_main.empty()) Device().OpenAddress(DEFINE_URL::cafe_url_main);
    App::Quit();
}
void SceneProcess::TaiwanCSConfirm(bool) {
    const TextData_Define& define = TextDataHolder::GetTextData_Define();
    if (define.Has("TaiwanCSURL")) Device().OpenAddress(define.Value("TaiwanCSURL"));
    App::Quit();
}
void SceneProcess::DisConnect_ConfirmRecive(bool) {
    App::Quit();
}
void SceneProcess::CheckInternet_ConfirmRecive(bool) {
    App::Quit();
}

void SceneProcess::CheckInternet() {
    StopAllRoutines(); // the one that calls runs on to its next wait
    Notice(0, GameMain::GetAutoTranslate("SceneProcess.CheckInternet.753.71", "인터넷 연결이 끊어졌습니다."),
           [this](bool answer) { CheckInternet_ConfirmRecive(answer); });
}
