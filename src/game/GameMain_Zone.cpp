#include "game/GameMain.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] Routine GameMain::MainProcess() {
    NotBuilt("GameMain::MainProcess");
    co_return;
}

[[gnu::weak]] Routine GameMain::ConnectZone() {
    NotBuilt("GameMain::ConnectZone");
    co_return;
}

[[gnu::weak]] void GameMain::MapLoadProcess() {
    NotBuilt("GameMain::MapLoadProcess");
}

[[gnu::weak]] void GameMain::Recive_FadeOutEnd() {
    NotBuilt("GameMain::Recive_FadeOutEnd");
}

[[gnu::weak]] void GameMain::Recive_FadeInStart() {
    NotBuilt("GameMain::Recive_FadeInStart");
}

[[gnu::weak]] Routine GameMain::MapLoadEnd() {
    NotBuilt("GameMain::MapLoadEnd");
    co_return;
}

[[gnu::weak]] Routine GameMain::MapEnter() {
    NotBuilt("GameMain::MapEnter");
    co_return;
}

[[gnu::weak]] void GameMain::MapStart() {
    NotBuilt("GameMain::MapStart");
}

[[gnu::weak]] Routine GameMain::ZonePlay() {
    NotBuilt("GameMain::ZonePlay");
    co_return;
}

[[gnu::weak]] void GameMain::GameMainLoop() {
    NotBuilt("GameMain::GameMainLoop");
}

[[gnu::weak]] void GameMain::DungeonClear() {
    NotBuilt("GameMain::DungeonClear");
}

[[gnu::weak]] void GameMain::Logout() {
    NotBuilt("GameMain::Logout");
}

[[gnu::weak]] void GameMain::GoCharSelect() {
    NotBuilt("GameMain::GoCharSelect");
}

[[gnu::weak]] void GameMain::GoServerSelect() {
    NotBuilt("GameMain::GoServerSelect");
}

[[gnu::weak]] Routine GameMain::FadeLogout() {
    NotBuilt("GameMain::FadeLogout");
    co_return;
}

[[gnu::weak]] void GameMain::ConfirmRecive_LogOut(bool) {
    NotBuilt("GameMain::ConfirmRecive_LogOut");
}

[[gnu::weak]] void GameMain::DisConnect_ConfirmRecive(bool) {
    NotBuilt("GameMain::DisConnect_ConfirmRecive");
}

[[gnu::weak]] void GameMain::QuitApplication() {
    NotBuilt("GameMain::QuitApplication");
}

[[gnu::weak]] void GameMain::FB_Google_Error() {
    NotBuilt("GameMain::FB_Google_Error");
}

[[gnu::weak]] void GameMain::AppRestart_ConfirmReceive(bool) {
    NotBuilt("GameMain::AppRestart_ConfirmReceive");
}

[[gnu::weak]] void GameMain::SetAppleLogin(const std::string&) {
    NotBuilt("GameMain::SetAppleLogin");
}

[[gnu::weak]] Routine GameMain::AppleLogin(std::string) {
    NotBuilt("GameMain::AppleLogin");
    co_return;
}

[[gnu::weak]] void GameMain::LogOutCall() {
    NotBuilt("GameMain::LogOutCall");
}

[[gnu::weak]] void GameMain::OpenAppSetting() {
    NotBuilt("GameMain::OpenAppSetting");
}

[[gnu::weak]] void GameMain::PayResultCall(const std::string&) {
    NotBuilt("GameMain::PayResultCall");
}

[[gnu::weak]] void GameMain::PayResultCancel(const std::string&) {
    NotBuilt("GameMain::PayResultCancel");
}
