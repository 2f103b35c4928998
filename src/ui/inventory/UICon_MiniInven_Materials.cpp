// What serves as material for the windows in which things grow.
#include "game/items/ItemLiveData_New.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/books/TextData_ItemDogam.h"
#include "tables/books/TextData_SuJibInfo.h"
#include "tables/growth/TextData_RelicPartsInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_ItemMakeInfo.h"
#include "tables/items/TextData_TranscendenceItemInfo.h"
#include "ui/inventory/UICon_MiniInven.h"

using Row = _TextData_ItemInfo_New;
using Holder = TextDataHolder;

// Worn, or in the set that the player uses.
static bool IsInUse(const ItemLiveData_New& item) {
    const auto* set = Game().equipedSet_New.Find(Game().applyingItemSet);
    return Game().equipedItem.Contains(item.unique) || (set && set->Contains(item.unique));
}
static bool IsLocked(const ItemLiveData_New& item) {
    return item.itemLock == ItemLock::Lock;
}

// --- Books

void UICon_MiniInven::Open_For_SuJibInfo(int, int SujibItemIndex, Delegate_Confirm_MiniInven dele) {
    Begin("UI.MINIINVEN.TITLE_SUJIB", Place::Centre);
    const auto* place = Holder::GetTextData_SuJibInfo_Item().m_dicTextData_SuJibInfo_Item.Get(SujibItemIndex);
    Offer([&](const ItemLiveData_New& item, const Row& row) {
        if (!place || IsInUse(item) || IsLocked(item) || item.boundType) return false;
        for (int i = 0; i < place->List_iSuJibItem_ItemIndex.Count(); ++i) {
            const int wanted = place->List_iSuJibItem_Var[i];
            if (place->List_iSuJibItem_ItemIndex[i] == item.index &&
                (row.iItem_EquipType == 0 ? item.reinforcement == wanted : item.qtx >= wanted))
                return true;
        }
        return false;
    });
    Answer(std::move(dele));
    Process();
}

void UICon_MiniInven::Open_For_DogamInfo(int FindIndex, Delegate_Confirm_MiniInven dele) {
    Begin("UI.MINIINVEN.TITLE_DOGAM", Place::Centre);
    const auto* entry = Holder::GetTextData_ItemDogam().dic_ItemDogam.Get(FindIndex);
    Offer([&](const ItemLiveData_New& item, const Row&) {
        return entry && item.index == entry->iItemIndex && !IsInUse(item) && !Game().CheckEquipItem(item.unique) &&
               !IsLocked(item) && !item.boundType;
    });
    Answer(std::move(dele));
    Process();
}

// --- Making and transcending

void UICon_MiniInven::Open_For_MakeIndex(int FindKey, int Arr, Delegate_Confirm_MiniInven dele, bool bCheck,
                                         uint64_t uSelectedID) {
    Begin("UI.MINIINVEN.TITLE", Place::Centre);
    SeletedId = uSelectedID;
    const auto* recipe = Holder::GetTextData_ItemMakeInfo_New().m_dicTextData_ItemMakeInfo_New.Get(FindKey);
    const Dictionary<int, int> materials =
        recipe && recipe->dic_MakeItemList.Has(Arr) ? recipe->dic_MakeItemList[Arr] : Dictionary<int, int>();
    OfferAmong(materials.Keys(), [&](const ItemLiveData_New& item, const Row& row) {
        GameMain& game = Game();
        return row.iItem_EquipType != 0 ||
               (item.reinforcement == materials[item.index] && !game.CheckEquipItem(item.unique) &&
                game.GetEquipItemCount(item.index, item.reinforcement, true, true, true) > 0);
    });
    Answer(std::move(dele));
    MakeProcess(bCheck);
}

void UICon_MiniInven::Open_For_TranscendenceItemCon(int ItemIndex, int Up, bool IsMain, const Uniques& SelectList,
                                                    Delegate_Confirm_MiniInven dele) {
    Begin(IsMain ? "UI.ConfirmWin.SelectItemBox.Title" : "UI.TRANSCENDENCE.SELECT_ALTERNATIVE", Place::Centre);
    constexpr int unlikeOthers = 6; // from that rank on only its own kind serves
    const Row* wanted = Holder::GetTextData_ItemInfo().Find(ItemIndex);
    Offer([&](const ItemLiveData_New& item, const Row& row) {
        if (IsInUse(item) || Game().CheckEquipItem(item.unique) || IsLocked(item) || item.bDamage ||
            SelectList.Contains(item.unique))
            return false;
        if (IsMain) return item.index == ItemIndex;
        if (!wanted || item.reinforcement < Up) return false;
        if (wanted->iItem_ItemRank >= unlikeOthers) return item.index == ItemIndex;
        return row.iItem_ItemRank == wanted->iItem_ItemRank &&
               TextData_TranscendenceItemInfo::CheckParts(wanted->iItem_DetailType, row.iItem_DetailType);
    });
    if (_lst_Show_Unique.Empty()) _lst_Show_Index.Add(ItemIndex);
    Answer(std::move(dele));
    Process();
}

// --- Enhancing

void UICon_MiniInven::Open_For_EnchantMaterial(int inventap, Delegate_Confirm_MiniInven_Unique dele,
                                               uint64_t uSelectedID, bool isSingleUpgrade, bool bOverUpgrade) {
    Begin("UI.MINIINVEN.TITLE_ENCHANT", Place::CentreWide);
    SeletedId = uSelectedID;
    constexpr int forHighSteps = 3, lowers = 7; // groups of stones
    constexpr int onlyForOne = 32020;
    const TextData_ItemInfo& table = Holder::GetTextData_ItemInfo();
    if (inventap == 0) {
        const bool isHigh = bOverUpgrade && Holder::GetTextData_Define().Has("UpgradeLimit");
        List<int> stones;
        for (const auto& [index, stone] : table.m_dicTextData_ItemInfoEnchant)
            if ((stone->iSpecialIndex == forHighSteps) == isHigh) stones.Add(index);
        OfferAmong(stones, [&](const ItemLiveData_New& item, const Row& row) {
            return row.iItem_EquipType == 2 && item.qtx > 0 && (isSingleUpgrade || row.iSpecialIndex != lowers);
        });
    } else
        OfferAmong(table.List_EnchantCashIndex, [](const ItemLiveData_New& item, const Row& row) {
            return row.iItem_EquipType != 0 || item.qtx > 0;
        });
    if (!isSingleUpgrade) _lst_Show_Index.Remove(onlyForOne);
    Answer(std::move(dele));
    Process();
}

// The groups of materials that exchange the options of items of a rank.
static bool ServesRank(const Row& material, int rank) {
    const int group = material.iSpecialIndex;
    switch (rank) {
    case -1: return true;
    case 1:
    case 2:
    case 3:
    case 4: return group == 1 || group == 2;
    case 5: return group >= 3 && group <= 6;
    case 6: return group == 3 || group == 4;
    default: return false;
    }
}
void UICon_MiniInven::Open_For_OptionMaterial(int iRank, Delegate_Confirm_MiniInven_Unique dele, uint64_t uSelectedID) {
    Begin("UI.MINIINVEN.TITLE_ENCHANT", Place::Right);
    SeletedId = uSelectedID;
    List<int> materials;
    for (const auto& [index, material] : Holder::GetTextData_ItemInfo().m_dicTextData_ItemInfoCreation)
        if (ServesRank(*material, iRank)) materials.Add(index);
    OfferAmong(materials, [](const ItemLiveData_New& item, const Row&) { return item.qtx > 0; });
    Answer(std::move(dele));
    Process();
}

void UICon_MiniInven::Open_For_RepairMaterial(int iItemIndex, Delegate_Confirm_MiniInven_Unique dele, uint64_t unique) {
    Begin("UI.MINIINVEN.TITLE_REPAIR", Place::CentreWide);
    List<int> materials{iItemIndex};
    auto add = [&](int index) {
        if (index != 0 && !materials.Contains(index)) materials.Add(index);
    };
    if (const Item broken = Game().inventoryItems_New.Get(unique)) add(broken->index);
    const Row* row = Holder::GetTextData_ItemInfo().Find(iItemIndex);
    if (const auto* ways =
            row ? Holder::GetTextData_Restoration().m_dicTextData_RankData.Find(row->iItem_ItemRank) : nullptr)
        for (const auto& [index, way] : *ways) add(way->iItemIndex);
    OfferAmong(materials, [&](const ItemLiveData_New& item, const Row&) {
        return item.unique != unique && !IsInUse(item) && !IsLocked(item) && !item.bDamage;
    });
    Answer(std::move(dele));
    Process();
}

// --- Relics, guardians and transforms

void UICon_MiniInven::Open_For_RelicMaterial(int iIndex, Delegate_Confirm_MiniInven dele, uint64_t uSelectedID,
                                             int iType) {
    Begin("UI.MINIINVEN.TITLE", Place::CentreWide);
    SeletedId = uSelectedID;
    const auto* part = Holder::GetTextData_RelicPartsInfo().m_dicTextData_RelicPartsInfo.Get(iIndex);
    List<int> materials;
    if (part && (iType == 0 || iType == 1))
        for (const RelicMaterialData& each : iType == 0 ? part->List_RelicMaterial : part->List_ClimaxMaterial)
            if (Holder::GetTextData_ItemInfo().Find(each.iMaterialIndex)) materials.Add(each.iMaterialIndex);
    // The server takes them by their kind: one row of each is enough.
    OfferAmong(materials, [](const ItemLiveData_New& item, const Row&) {
        return item.unique == Game().GetItemUnique(item.index);
    });
    Answer(std::move(dele));
    Process();
}

void UICon_MiniInven::Open_For_SinsungMaterial(int inventap, Delegate_Confirm_MiniInven_Unique dele,
                                               uint64_t uSelectedID) {
    const bool forGuardian = inventap == 1;
    Begin(forGuardian ? "UI.MINIINVEN.TITLE_SINSUNG_SINSU" : "UI.MINIINVEN.TITLE_SINSUNG_TRANSFORM", Place::Right);
    SeletedId = uSelectedID;
    const int kind =
        ToInt(forGuardian ? ItemDetailType::Sinsu_EngraveMaterial : ItemDetailType::Transform_EngraveMaterial);
    List<int> materials;
    for (const auto& [index, row] : Holder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New)
        if (row->iItem_DetailType == kind) materials.Add(index);
    OfferAmong(materials, [](const ItemLiveData_New&, const Row&) { return true; });
    Answer(std::move(dele));
    Process();
}
