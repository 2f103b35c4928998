#include "ui/enhancement/UpgradeAttempt.h"

#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "ui/enhancement/UpgradeCon_Base.h"

void UpgradeAttempt::Apply(const AttemptEnd::Answer& answer) const {
    // Looked up again, as the server may have replaced the item.
    if (const auto item = Game().inventoryItems_New.Get(Target->unique))
        AttemptEnd::Renew(*item, answer, _iEnchantGroup);
    UpgradeCon_Base::UseUp(Stone);
    Game().UpdateItem();
}
