/*
 * Turns each ping result into pictures. The handler below hands the average to the main screen's
 * system info and repaints the sign on the dark screen, each only while it is shown. ShowBars
 * chooses its sprite by the kind of network and the ping, ShowKind by the kind alone.
 */
#include "ui/framework/widgets/ConnectionSign.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "requests/NetworkMain.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/SystemInfoManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/settings/SaveModeCon.h"

// Initialising this static adds the handler, so no other code has to call it.
static const int showsPing = NetworkMain::Pinged.Add([](double average) {
    const Ref<BaseScreenUI> screen = MainScreen();
    if (IsShown(screen) && screen->SystemInfoManager_) screen->SystemInfoManager_->SetSystemInfo(average);
    const Ref<SaveModeCon> dark = UIManager::instance ? UIManager::instance->UI_SaveMode_SaveModeCon : nullptr;
    if (IsShown(dark)) ConnectionSign::ShowKind(dark->Image_WifiOrLte);
});

// How many bars a connection has, from 1 to 5.
static int BarsFor(double ping) {
    // Milliseconds; the connection loses a bar for each limit that it reaches.
    constexpr double Limits[] = {30, 100, 170, 1000};
    // 120 ms reaches the limits 30 and 100, which leaves 5 - 2 = 3 bars. From 1000 ms on, all four
    // count and one bar remains.
    return 5 - static_cast<int>(std::ranges::count_if(Limits, [ping](double limit) { return ping >= limit; }));
}
static void PaintSign(const Ref<Image>& sign, const std::string& sprite) {
    if (sign) sign->SetSprite(UIManager::instance->GetSprite(sprite, AtlasType::BundleIconAtlas));
}

void ConnectionSign::ShowBars(const Ref<Image>& sign, double averagePing) {
    const NetworkStatus network = SaveModeCon::GetNetworkStatus();
    // Without a network the average doesn't matter: the sign is "Wifi_01".
    const int bars = network == NetworkStatus::None ? 1 : BarsFor(averagePing);
    PaintSign(sign, fmt::format("{}_0{}", network == NetworkStatus::LTE ? "LTE" : "Wifi", bars));
}
void ConnectionSign::ShowKind(const Ref<Image>& sign) {
    const NetworkStatus network = SaveModeCon::GetNetworkStatus();
    ShowPart(sign, network != NetworkStatus::None);
    PaintSign(sign, network == NetworkStatus::LTE ? "Icon_LTE" : "Icon_WIFI");
}
