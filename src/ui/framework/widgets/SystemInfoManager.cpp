#include "ui/framework/widgets/SystemInfoManager.h"

#include "engine/Device.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "requests/NetworkMain.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"

COMPONENT(SystemInfoManager, Component,
          FIELDS(Image_Network, Image_BatteryBar, Image_BatteryBorder, Image_BatteryCharging), ACTIONS())

static const int showsPing = NetworkMain::Pinged.Add([](double average) {
    const Ref<BaseScreenUI> screen = MainScreen();
    if (IsShown(screen) && screen->SystemInfoManager_) screen->SystemInfoManager_->SetSystemInfo(average);
});

void SystemInfoManager::SetSystemInfo(double averagePing) {
    UpdateBatteryUI();
    std::string sprite = "Wifi_01";
    if (Device().Network != DeviceState::NoNetwork) {
        sprite = Device().Network == DeviceState::Carrier ? "LTE_0" : "Wifi_0";
        sprite += averagePing < 30     ? "5"
                  : averagePing < 100  ? "4"
                  : averagePing < 170  ? "3"
                  : averagePing < 1000 ? "2"
                                       : "1";
    }
    Image_Network->SetSprite(UIManager::instance->GetSprite(sprite, AtlasType::BundleIconAtlas));
}

void SystemInfoManager::UpdateBatteryUI() {
    float level = Device().BatteryLevel;
    DeviceState::BatteryKind kind = Device().Battery;
    bool isKnown = level >= 0 && kind != DeviceState::Unknown;
    bool charges = isKnown && (kind == DeviceState::Charging || kind == DeviceState::Full);
    bool isLow = isKnown && !charges && level < 0.15f;
    Image_BatteryCharging->SetActive(charges);
    Image_BatteryBar->SetFillAmount(!isKnown || kind == DeviceState::Full ? 1 : level);
    Image_BatteryBar->SetColor(charges ? Color::Green : isLow ? Color::Red : Color::White);
    Image_BatteryBorder->SetColor(isLow ? Color::Red : Color::White);
}
