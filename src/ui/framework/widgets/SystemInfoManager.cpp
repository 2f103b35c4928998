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

// How many bars a connection has, from 1 to 5.
static int BarsFor(double ping) {
    // Milliseconds; the connection loses a bar for each limit that it reaches.
    constexpr double Limits[] = {30, 100, 170, 1000};
    return 5 - static_cast<int>(std::ranges::count_if(Limits, [ping](double limit) { return ping >= limit; }));
}
void SystemInfoManager::SetSystemInfo(double averagePing) {
    UpdateBatteryUI();
    const bool isConnected = Device().Network != DeviceState::NoNetwork;
    const char* kind = Device().Network == DeviceState::Carrier ? "LTE" : "Wifi";
    const std::string sprite = fmt::format("{}_0{}", kind, isConnected ? BarsFor(averagePing) : 1);
    Image_Network->SetSprite(UIManager::instance->GetSprite(sprite, AtlasType::BundleIconAtlas));
}

void SystemInfoManager::UpdateBatteryUI() {
    constexpr float Low = 0.15f;
    float level = Device().BatteryLevel;
    DeviceState::BatteryKind kind = Device().Battery;
    bool isKnown = level >= 0 && kind != DeviceState::Unknown;
    bool charges = isKnown && (kind == DeviceState::Charging || kind == DeviceState::Full);
    bool isLow = isKnown && !charges && level < Low;
    Image_BatteryCharging->SetActive(charges);
    Image_BatteryBar->SetFillAmount(!isKnown || kind == DeviceState::Full ? 1 : level);
    Image_BatteryBar->SetColor(charges ? Color::Green : isLow ? Color::Red : Color::White);
    Image_BatteryBorder->SetColor(isLow ? Color::Red : Color::White);
}
