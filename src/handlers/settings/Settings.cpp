#include "handlers/NetworkProcess.h"

#include "handlers/items/Shared.h"
#include "protocol/Login.h"
#include "ui/older/BadgeManager.h"
#include "ui/settings/BadgeManager_New.h"

void NetworkProcess::ReceiveSetting(const SP_Setting& packet) {
    Game().SetSetting({packet.dwSettings.begin(), packet.dwSettings.end()});
}
void NetworkProcess::ReceiveUIHideFlag(const SP_UI_HIDE_FLAG& packet) {
    UIManager::instance->Emergency_Block_UI(packet._ui32UIType, packet._ui32Flag);
}
void NetworkProcess::ReceiveNewSync(const SP_New_Sync& packet) {
    if (const auto badges = Badges()) badges->BadgeSync(packet.iType, true);
    if (const auto badges = OlderBadges()) badges->BadgeSync(packet.iType);
}
