// What the older windows of items show after a change.
#include "ui/older/PlayUIManager.h"

#include "engine/SceneObject.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/items/ItemLiveData_New.h"
#include "ui/older/guardians/SinSuUIContainer.h"
#include "ui/older/items/EquipStatUIContainer.h"
#include "ui/older/items/InvenUIContainer.h"
#include "ui/older/items/ItemDetailUIContainer.h"
#include "ui/older/items/OlderItems.h"
#include "ui/older/market/ExchangeInvenContainer.h"
#include "ui/older/market/ExchangeUIContainer.h"
#include "ui/older/settings/QuickSettingUIContainer.h"
#include "ui/older/settings/SettingUIContainer.h"
#include "ui/older/shops/NpcShopUIContainer.h"

static bool Follows(Refresh what) {
    return News::Hears(what, [] {
        if (const Ref<PlayUIManager>& older = Game().PlayUIManager_) older->AllItemUpdate();
    });
}
static const bool olderItemsRefresh[] = {Follows(Refresh::Items), Follows(Refresh::Places)};

void PlayUIManager::SetStartNormalizedPosition(int IIDX) {
    constexpr float AtTheTop = 0.9f; // seen without scrolling
    InvenStartNormalizedPosition = 1;
    int place = 0;
    for (const auto& [unique, item] : Game().inventoryItems_New) {
        if (item->index != IIDX) {
            ++place;
            continue;
        }
        const float position = 1 - static_cast<float>(place) / static_cast<float>(std::max(Game().inventoryCnt, 1));
        if (position <= AtTheTop) InvenStartNormalizedPosition = position;
        return;
    }
}

void PlayUIManager::AllItemUpdate() {
    if (IsShown(InvenUIContainer_)) InvenUIContainer_->ItemUpdate();
    if (IsShown(ExchangeUIContainer_) && IsShown(ExchangeUIContainer_->ExchangeInvenContainer))
        ExchangeUIContainer_->ExchangeInvenContainer->InvenReset();
    if (IsShown(ItemDetailUIContainer_)) {
        if (OlderItems::Find(ItemDetailUIContainer_->ItemUnique))
            ItemDetailUIContainer_->ItemDetailUpdate();
        else
            ItemDetailUIContainer_->Close();
    }
    if (IsShown(EquipStatUIContainer_) && IsShown(EquipStatUIContainer_->EquipContainer))
        EquipStatUIContainer_->EquipContainer->EquipOpen();
    if (IsShown(SettingUIContainer_)) SettingUIContainer_->SetPortionCnt();
    if (IsShown(QuickSettingUIContainer_)) QuickSettingUIContainer_->SetPortionCnt();
    if (const auto beasts = SinSuUIContainer::Opened()) beasts->ItemUpdate();
    if (IsShown(NpcShopUIContainer_)) NpcShopUIContainer_->NpcShopReset();
}
