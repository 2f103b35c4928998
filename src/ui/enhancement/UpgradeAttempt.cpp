#include "ui/enhancement/UpgradeAttempt.h"

#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/items/Wearable.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Items.h"
#include "ui/enhancement/UpgradeCon_Base.h"

bool UpgradeAttempt::MayBegin(const ItemLiveData_New& target, const ItemLiveData_New* stone, const char* whyNoStep) {
    const auto refuse = [](const char* why) {
        ToastWords(why);
        return false;
    };
    // The server's answer doesn't say which item it is for, so only one request may be open.
    if (Requests::IsAwaited(PROTOCOL::CM_ITEMENCHAN)) {
        ToastUnderWay("UI.UpgradeCon.Reinforcing");
        return false;
    }
    if (whyNoStep) return refuse(whyNoStep);
    if (stone && RefusesLocked(*stone)) return false;
    return !target.bDamage || refuse("SYSTEM.ERROR.UPGRADE.DAMAGE");
}

void UpgradeAttempt::Apply(const AttemptEnd::Answer& answer) const {
    // Looked up again, as the server may have replaced the item.
    if (const auto item = Game().inventoryItems_New.Get(Target->unique))
        AttemptEnd::Renew(*item, answer, _iEnchantGroup);
    UpgradeCon_Base::UseUp(Stone);
    Game().UpdateItem();
}
