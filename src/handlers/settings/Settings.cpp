// Settings that the server keeps, windows that it hides, and its notices that something waits for the player.
#include "handlers/settings/SettingPackets.h"

#include "game/Notices.h"
#include "handlers/Receives.h"
#include "handlers/items/Shared.h"
#include "protocol/Login.h"
#include "requests/OpenSettings.h"

void SettingPackets::ReceiveSetting(const SP_Setting& packet) {
    if (OpenSettings::IsAnswered({packet.dwSettings.begin(), packet.dwSettings.end()})) return;
    Game().SetSetting({packet.dwSettings.begin(), packet.dwSettings.end()});
}
void SettingPackets::ReceiveUIHideFlag(const SP_UI_HIDE_FLAG& packet) {
    Game().Emergency_Block_UI(packet._ui32UIType, packet._ui32Flag);
}
void SettingPackets::ReceiveNewSync(const SP_New_Sync& packet) {
    Notices::BadgeSync(BadgeNews{packet.iType});
}

static const Receives<&SettingPackets::ReceiveSetting, &SettingPackets::ReceiveUIHideFlag,
                      &SettingPackets::ReceiveNewSync>
    settingsMessages;
