#include "game/GameScreen.h"

#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UIManager.h"
#include "ui/login/LoginUIMnanger.h"

void GameScreen::Toast(const std::string& text, bool isGood) {
    // In the login scene the messages are hidden with the windows.
    if (LoginUIMnanger* login = isGood ? nullptr : LoginUIMnanger::Shown())
        return login->Notice(0, text, LoginUIMnanger::LogAnswer("Toast"));
    const Ref<UIManager> manager = UIManager::instance;
    if (manager && manager->SimpleAlarmManager_) manager->SimpleAlarmManager_->SetAlarm(text, isGood);
}

void GameScreen::Open(enum_UICon window) {
    if (UIManager::instance) UIManager::instance->UIOpen(window);
}
void GameScreen::Close(enum_UICon window) {
    if (UIManager::instance) UIManager::instance->UIClose(window);
}
bool GameScreen::IsOpen(enum_UICon window) {
    return UIManager::instance && UIManager::instance->CheckUIActive(window);
}
bool GameScreen::IsShown(enum_UICon window) {
    return UIManager::instance && UIManager::instance->IsUIConActive(window);
}
