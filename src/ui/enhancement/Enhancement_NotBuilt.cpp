// Operations that are not written yet; a written one takes the place of its entry here.
#include "ui/enhancement/ListItem_EnchantMaterial.h"
#include "ui/enhancement/UICon_Confirm_OptionTrade.h"
#include "ui/enhancement/UpgradeCon.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void ListItem_EnchantMaterial::ClickCheckBox(bool) {
    NotBuilt("ListItem_EnchantMaterial::ClickCheckBox");
}
[[gnu::weak]] void UpgradeCon::EnchantCancel() {
    NotBuilt("UpgradeCon::EnchantCancel");
}
[[gnu::weak]] void UICon_Confirm_OptionTrade::OptionSave(int) {
    NotBuilt("UICon_Confirm_OptionTrade::OptionSave");
}
