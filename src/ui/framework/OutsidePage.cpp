/*
 * Hands a known address straight to the device; for an empty one it shows a toast, in which
 * NamedText adds the name if there is one.
 */
#include "ui/framework/OutsidePage.h"

#include "engine/Device.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"

void OpenOutsidePage(const std::string& address, const std::string& name) {
    if (!address.empty()) {
        Device().OpenAddress(address);
        return;
    }
    const std::string notReady = Words("SettingCon_Account.ClickAIHelp.116.56");
    GameScreen::Toast(name.empty() ? notReady : NamedText(name, notReady));
}
