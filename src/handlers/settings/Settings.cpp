#include "handlers/NetworkProcess.h"

#include "protocol/Login.h"
#include "ui/framework/UIManager.h"

void NetworkProcess::ReceiveSetting(const SP_Setting& packet) {
    Game().SetSetting({packet.dwSettings.begin(), packet.dwSettings.end()});
    UIManager::instance->UILock_Off();
}
