// Items and stats as the older windows count them.
#include "ui/older/PlayUIManager.h"

#include "engine/SceneObject.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData.h"
#include "handlers/NetworkProcess.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_DogamInfo.h"
#include "tables/growth/TextData_EightStoneInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ShowPart.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/older/EquipStatUIContainer.h"
#include "ui/older/InvenUIContainer.h"
#include "ui/older/ItemDetailUIContainer.h"

namespace {
using OldRow = _TextData_ItemInfo;
enum Condition { LongTop = 1, Skirt = 2 };

const OldRow* OldRowOf(int index) {
    return TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo.Get(index);
}

// Calls for each thing worn, until one says true.
template <typename F>
void ForWorn(F visit) {
    const GameMain& game = Game();
    const auto* set = game.equipedSet.Find(game.applyingItemSet);
    if (!set) return;
    for (const auto& [unique, place] : *set)
        if (const auto item = game.inventoryItems.Get(unique))
            if (visit(*item, place)) return;
}
bool IsWorn(ItemEquipPos place, int condition) {
    bool isThere = false;
    ForWorn([&](const ItemLiveData& item, ItemEquipPos at) {
        const OldRow* row = at == place ? OldRowOf(item.index) : nullptr;
        return isThere = row && row->iItem_EquipCondition == condition;
    });
    return isThere;
}
} // namespace

void PlayUIManager::CalculateStats() {
    dic_ClientCalculateStats.Clear();
    const auto add = [this](int stat, int value) { dic_ClientCalculateStats.Ensure(stat) += value; };
    const GameMain& game = Game();
    for (const int entry : game.listDogamAttain)
        if (const auto* row = TextDataHolder::GetTextData_DogamInfo().m_dicTextData_DogamInfo.Get(entry))
            add(row->iDogam_Effect, row->iDogam_EffectVar);
    for (const int stone : game.listEightStone_RegistData)
        if (const auto* row = TextDataHolder::GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo.Get(stone))
            for (const auto& [stat, value] : row->dicES_Stats) add(stat, value);
    ForWorn([&](const ItemLiveData& item, ItemEquipPos) {
        const OldRow* row = OldRowOf(item.index);
        if (row)
            for (const auto& [stat, values] : row->dicItem_Stats)
                if (const int* value = values.Find(item.reinforcement)) add(stat, *value);
        return false;
    });
}

int PlayUIManager::GetClientCalculateStats(std::span<const int> Stat, int statType) {
    return statType == 1 && Stat.size() >= 2 ? 7 * Stat[0] + 3 * Stat[1] : 0;
}

bool PlayUIManager::EquipConditionCheck(int index) {
    const OldRow* row = OldRowOf(index);
    if (!row) return false;
    if (row->iItem_EquipCondition == LongTop && IsWorn(ItemEquipPos::leg, Skirt)) {
        Toast("PlayUIManager.EquipConditionCheck.1649.89", "치마를 입은상태에서는 긴상의를 입을수 없습니다.");
        return false;
    }
    if (row->iItem_EquipCondition == Skirt && IsWorn(ItemEquipPos::chest, LongTop)) {
        Toast("PlayUIManager.EquipConditionCheck.1666.89", "긴상의를 입은상태에서는 치마를 입을수 없습니다.");
        return false;
    }
    return true;
}

// Of tablets three are worn; the ridden one goes only when all places are taken.
bool PlayUIManager::ReleaseBeforeItem(int index) {
    const OldRow* row = OldRowOf(index);
    if (!row) return true;
    const auto place = static_cast<ItemEquipPos>(row->iItem_EquipLoc);
    std::shared_ptr<ItemLiveData> replaced;
    int spares = 0;
    ForWorn([&](const ItemLiveData& item, ItemEquipPos at) {
        if (at == place) replaced = Game().inventoryItems.Get(item.unique);
        spares += at == ItemEquipPos::sparehorse1 || at == ItemEquipPos::sparehorse2;
        return false;
    });
    if (!replaced || (place == ItemEquipPos::horse && spares < 2)) return true;
    return Game().networkProcess->SendDequip_New(replaced->index, replaced->unique, false);
}

uint64_t PlayUIManager::GetMapeUID() {
    uint64_t worn = 0;
    ForWorn([&](const ItemLiveData& item, ItemEquipPos at) {
        if (at == ItemEquipPos::horse) worn = item.unique;
        return worn != 0;
    });
    return worn;
}

// --- What is open shows the change

static bool ShowsEquipment(const Ref<EquipStatUIContainer>& window) {
    return IsShown(window) && IsShown(window->EquipContainer);
}

void PlayUIManager::ResultMyItem(uint64_t unique, bool bEquip) {
    Game().SetAddedSkillLv(false);
    if (IsShown(InvenUIContainer_)) InvenUIContainer_->ListItemUpdate(unique);
    if (IsShown(ItemDetailUIContainer_)) {
        if (bEquip || !ItemDetailUIContainer_->bEquip)
            ItemDetailUIContainer_->ItemDetailOpen(unique, false);
        else
            ItemDetailUIContainer_->Close();
    }
    if (ShowsEquipment(EquipStatUIContainer_)) EquipStatUIContainer_->OpenEquip(true);
}
void PlayUIManager::ItemDeleteUpdate() {
    if (IsShown(InvenUIContainer_)) InvenUIContainer_->ItemUpdate();
    if (IsShown(ItemDetailUIContainer_)) ItemDetailUIContainer_->Close();
    if (ShowsEquipment(EquipStatUIContainer_)) EquipStatUIContainer_->EquipContainer->EquipOpen();
    if (const auto store = WindowNamed("NpcShopUIContainer_"); store && store->Object().ActiveSelf())
        store->RunAction("NpcShopReset");
}
void PlayUIManager::AllItemUpdate() {
    if (IsShown(InvenUIContainer_)) InvenUIContainer_->ItemUpdate();
    if (IsShown(ItemDetailUIContainer_))
        ItemDetailUIContainer_->ItemDetailOpen(ItemDetailUIContainer_->ItemUnique, false);
    if (ShowsEquipment(EquipStatUIContainer_)) EquipStatUIContainer_->EquipContainer->EquipOpen();
}

void PlayUIManager::SetStartNormalizedPosition(int IIDX, bool bUpgrade) {
    constexpr int LastStep = 8;
    constexpr float NearTop = 0.9f;
    InvenStartNormalizedPosition = 1;
    int before = 0;
    for (const auto& [unique, item] : Game().inventoryItems) {
        const OldRow* row = OldRowOf(item->index);
        const bool canGrow = row && row->iItem_EquipType == 0 && item->reinforcement <= LastStep &&
                             row->iItem_EquipLoc != static_cast<int>(ItemEquipPos::horse);
        if (bUpgrade && !canGrow) continue;
        if (item->index == IIDX) {
            const float place = 1 - static_cast<float>(before) / static_cast<float>(Game().inventoryCnt);
            InvenStartNormalizedPosition = place > NearTop ? 1 : place;
            return;
        }
        ++before;
    }
}
