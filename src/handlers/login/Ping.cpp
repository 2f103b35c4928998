// How good the connection is: the mean of the last answers, for the main screen.
#include "handlers/login/LoginPackets.h"

#include "engine/ui/ShowPart.h"
#include "handlers/Receives.h"
#include "protocol/Login.h"
#include "ui/framework/widgets/SystemInfoManager.h"
#include "ui/hud/BaseScreenUI.h"

void LoginPackets::Ping(double elapsed) {
    constexpr int Kept = 3;
    // Added before the check of the screen, so the mean is up to date when it opens. After 40, 60
    // and 80, an answer of 100 pushes out the 40, and the mean becomes 80.
    ListPing.Add(elapsed);
    if (ListPing.Count() > Kept) ListPing.RemoveAt(0);
    const auto screen = MainScreen();
    if (!IsShown(screen)) return;
    double sum = 0;
    for (double time : ListPing) sum += time;
    dAveragePing = sum / ListPing.Count();
    if (screen->SystemInfoManager_) screen->SystemInfoManager_->SetSystemInfo(dAveragePing);
}

static void ReceivePing(const SP_Ping& packet) {
    // With 32-bit ticks, the unsigned difference stays right when the counter wraps.
    Game().networkProcess->Ping(static_cast<uint32_t>(Clock::Tick()) - packet._Tick);
}

static const Receives<ReceivePing> pingMessages;
