#include "ui/enhancement/UpgradeCon_Base.h"

#include "engine/Numbers.h"
#include "engine/ui/Text.h"
#include "game/Define.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/enhancement/ListItem_EnchantMaterial.h"
#include "ui/enhancement/UICon_Upgrade.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(UpgradeCon_Base, Component,
          FIELDS(_ListItem_EnchantMaterial, _ListItem_EnchantLucky, _ListItem_RepairMaterial), ACTIONS())

void UpgradeCon_Base::Initialize(UICon_Upgrade& parent) {
    _parent = &parent;
    if (!_ListItem_EnchantMaterial) _ListItem_EnchantMaterial = parent._ListItem_EnchantMaterial;
    if (!_ListItem_EnchantLucky) _ListItem_EnchantLucky = parent._ListItem_EnchantLucky;
    if (!_ListItem_RepairMaterial) _ListItem_RepairMaterial = parent._ListItem_RepairMaterial;
}

void UpgradeCon_Base::CLickFuntionNetworkPrecess() {
    if (interfaceUpgradeResult) interfaceUpgradeResult->Funtion();
}

void UpgradeCon_Base::ClickEffSkip() {
    _parent->SetEffectSkip(!_parent->IsEffSkip_CheckMarkOn(), true);
}

void UpgradeCon_Base::Set_Text_Coin(int cost) {
    const bool lacks = cost != 0 && Game().money < cost;
    _parent->Text_Coin_Need->SetText(FormatNumber(cost, DEFINE::NumberFormat));
    UIManager::SetTextColor(lacks ? enum_TextColor::Red : enum_TextColor::White, _parent->Text_Coin_Need);
}

int UpgradeCon_Base::MaterialSpecialIndex() const {
    const auto* row = _ListItem_EnchantMaterial ? _ListItem_EnchantMaterial->_ItemIcon->itemInfo : nullptr;
    return row ? row->iSpecialIndex : 0;
}
