/*
 * Redraws the battery and the connection sign together whenever a caller hands in a ping. The
 * component takes no steps of its own, so the picture stays as it is until the next call.
 */
#include "ui/framework/widgets/SystemInfoManager.h"

#include "engine/Device.h"
#include "engine/ui/Image.h"
#include "ui/framework/widgets/ConnectionSign.h"

COMPONENT(SystemInfoManager, Component,
          FIELDS(Image_Network, Image_BatteryBar, Image_BatteryBorder, Image_BatteryCharging), ACTIONS())

void SystemInfoManager::SetSystemInfo(double averagePing) {
    UpdateBatteryUI();
    ConnectionSign::ShowBars(Image_Network, averagePing);
}

void SystemInfoManager::UpdateBatteryUI() {
    constexpr float Low = 0.15f;
    float level = Device().BatteryLevel;
    DeviceState::BatteryKind kind = Device().Battery;
    // With a negative level or an unknown kind the bar is drawn full and white, so missing data
    // doesn't look like an empty battery.
    bool isKnown = level >= 0 && kind != DeviceState::Unknown;
    bool charges = isKnown && (kind == DeviceState::Charging || kind == DeviceState::Full);
    // A level of exactly 0.15 is still white.
    bool isLow = isKnown && !charges && level < Low;
    Image_BatteryCharging->SetActive(charges);
    Image_BatteryBar->SetFillAmount(!isKnown || kind == DeviceState::Full ? 1 : level);
    Image_BatteryBar->SetColor(charges ? Color::Green : isLow ? Color::Red : Color::White);
    Image_BatteryBorder->SetColor(isLow ? Color::Red : Color::White);
}
