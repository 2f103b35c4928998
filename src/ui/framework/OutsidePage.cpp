#include "ui/framework/OutsidePage.h"

#include "engine/Device.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"

void OpenOutsidePage(const std::string& address) {
    if (address.empty())
        ToastWords("SettingCon_Account.ClickAIHelp.116.56");
    else
        Device().OpenAddress(address);
}
