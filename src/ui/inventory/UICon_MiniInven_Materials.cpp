// What the windows of growth, crafting and collecting offer as materials.
#include "ui/inventory/UICon_MiniInven.h"

#include "engine/TextTools.h"
#include "game/items/ItemLiveData_New.h"
#include "game/items/Wearable.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/ItemKinds.h"
#include "protocol/enums/Shops.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/books/TextData_ItemDogam.h"
#include "tables/books/TextData_SuJibInfo.h"
#include "tables/growth/TextData_RelicPartsInfo.h"
#include "tables/items/TextData_ItemEnchantInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_ItemMakeInfo.h"
#include "tables/items/TextData_TranscendenceItemInfo.h"
#include "ui/enhancement/Transcendence.h"
#include "ui/enhancement/UICon_Upgrade.h"
#include "ui/enhancement/UpgradeCon_Repair.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/make/Recipes.h"

// Builds the lists of materials that growth, crafting and collecting windows let the player pick
// from. Each function turns its arguments and table rows into a test, a list of wanted items or
// both, and gets an Offer from Search or SearchAmong. It may then set Explain, which writes the
// note on an item, before Show takes the offer and the caller's delegate. Tests run during the
// search and may capture by reference, but Explain is kept by the window and must capture by
// value. Search with an empty list names no missing items, so what the player lacks stays out.
void UICon_MiniInven::Open_For_SuJibInfo(int SujibItemIndex, Delegate_Confirm_MiniInven dele) {
    const auto* wanted = TextDataHolder::GetTextData_SuJibInfo_Item().m_dicTextData_SuJibInfo_Item.Get(SujibItemIndex);
    const auto fits = [&](const ItemLiveData_New& item) {
        // Without a table row nothing fits, so Show gets an empty offer. Items that IsForBook
        // refuses are left out before their numbers are compared.
        if (!wanted || !IsForBook(item)) return false;
        const bool isEquipment = Game().IsEquip(item.index);
        // The two lists run in parallel: place i of one belongs to place i of the other. A
        // mismatch doesn't end the loop, because the same item may stand again further on with
        // another value.
        for (int i = 0; i < wanted->List_iSuJibItem_ItemIndex.Count(); ++i) {
            const int value = wanted->List_iSuJibItem_Var[i];
            // The value means two things. For equipment it is the exact enhancement step, for
            // other items the least amount. With a value of 5, a piece at step 6 doesn't fit, but
            // a stack of 6 does.
            if (wanted->List_iSuJibItem_ItemIndex[i] == item.index &&
                (isEquipment ? item.reinforcement == value : item.qtx >= value))
                return true;
        }
        return false;
    };
    Show("UI.MINIINVEN.TITLE_SUJIB", Place::Middle, Search({}, fits), std::move(dele));
}

void UICon_MiniInven::Open_For_DogamInfo(int FindIndex, Delegate_Confirm_MiniInven dele) {
    const auto* entry = TextDataHolder::GetTextData_ItemDogam().dic_ItemDogam.Get(FindIndex);
    // The null test must come first, as the row may not exist; then nothing fits.
    const auto fits = [&](const ItemLiveData_New& item) {
        return entry && item.index == entry->iItemIndex && IsForBook(item);
    };
    Show("UI.MINIINVEN.TITLE_DOGAM", Place::Middle, Search({}, fits), std::move(dele));
}

void UICon_MiniInven::Open_For_MakeIndex(int FindKey, int Arr, Delegate_Confirm_MiniInven dele, uint64_t uSelectedID) {
    const auto* recipe = TextDataHolder::GetTextData_ItemMakeInfo_New().m_dicTextData_ItemMakeInfo_New.Get(FindKey);
    // Both keys are checked before the slot is read, since everything below holds a reference into
    // that recipe row.
    if (!recipe || !recipe->dic_MakeItemList.Has(Arr)) return Close();
    const Dictionary<int, int>& slot = recipe->dic_MakeItemList[Arr];
    // The keys of the slot are the items that may fill this place, so those the bag lacks are
    // shown as missing.
    Offer offer = Search(slot.Keys(), [&](const ItemLiveData_New& item) {
        const int* value = slot.Find(item.index);
        if (!value) return false;
        // Recipes::Needed tells whether the value stands for an enhancement step. If it doesn't,
        // the item fits whatever its amount is; the amount isn't compared here.
        const std::optional<int> step = Recipes::Needed(item.index, *value).Step;
        if (!step) return true;
        // A piece must have exactly the step asked for and must not be worn. For step 7, pieces at
        // 6 or 8 are refused, and so is a worn one at 7.
        return *step == item.reinforcement && !Game().CheckEquipItem(item.unique) &&
               Game().GetEquipItemCount(item.index, {.Step = item.reinforcement}) >= 1;
    });
    // This must stay ahead of Show, which takes both the offer and the delegate by move;
    // afterwards there would be nothing left to call.
    if (offer.Owned.Count() == 1) dele(offer.Owned[0]);
    offer.IsAsCarried = true;
    Show("UI.MINIINVEN.TITLE", Place::Middle, std::move(offer), std::move(dele), uSelectedID);
}

void UICon_MiniInven::Open_For_TranscendenceItemCon(int ItemIndex, int Up, bool IsMain,
                                                    const List<uint64_t>& SelectList, Delegate_Confirm_MiniInven dele) {
    // Items chosen already are ruled out first, whichever role is being filled, so one item can't
    // be picked twice.
    Offer offer = Search({}, [&](const ItemLiveData_New& item) {
        return !SelectList.Contains(item.unique) &&
               (IsMain ? Transcendence::CanBeMain(item, ItemIndex) : Transcendence::CanBeGiven(item, ItemIndex, Up));
    });
    // The search was given no wanted items, so it reports none missing. Adding the item here gives
    // the window a grey entry to show when the player owns nothing that fits.
    if (offer.Owned.Empty()) offer.Missing.Add(ItemIndex);
    Show(IsMain ? "UI.ConfirmWin.SelectItemBox.Title" : "UI.TRANSCENDENCE.SELECT_ALTERNATIVE", Place::Middle,
         std::move(offer), std::move(dele));
}

// --- Enhancing

static bool IsLeft(const ItemLiveData_New& item) {
    // Keeps entries with an amount of 0 out of the enhancing offers.
    return item.qtx >= 1;
}

// These are text keys. They are translated when a note is made, not when the window opens.
static constexpr const char *RaisesByOne = "ListItem_MiniInven.Set_Upgrade_MaterialDetailInfo.269.58",
                            *MayRaiseByTwo = "ListItem_MiniInven.Set_Upgrade_MaterialDetailInfo.277.58",
                            *LowersByOne = "ListItem_MiniInven.Set_Upgrade_MaterialDetailInfo.273.58",
                            *RaisesUnranked = "ListItem_MiniInven.Set_Upgrade_MaterialDetailInfo.284.54",
                            *OneIsUsed = "ListItem_MiniInven.Set_Upgrade_MaterialDetailInfo.280.52";

// What an enhancement stone does to that equipment. `target` is null if none is chosen.
static const char* EffectOfStone(const _TextData_ItemInfo_New& stone, const std::shared_ptr<ItemLiveData_New>& target) {
    // Stones of this group are settled before the table is asked, so their effect doesn't depend
    // on the equipment.
    if (stone.iSpecialIndex == EnchantGroup::Lowers) return LowersByOne;
    // Stays null both without a target and when the item table doesn't know it. The lookup below
    // then uses rank 1 and step 1.
    const auto* item = target ? Items().Find(target->index) : nullptr;
    // The row is that of the step to be reached: for a piece at 4, the row for 5 is read.
    const auto* step = TextDataHolder::GetTextData_ItemEnchantInfo().GetTextData(
        stone.iItem_Index, item ? item->iItem_ItemRank : 1, item ? target->reinforcement + 1 : 1);
    // A missing row counts as a plain rise by one. Any chance other than 0 of rising further
    // changes the note.
    return step && step->Terms().Chances.RisesMore != 0 ? MayRaiseByTwo : RaisesByOne;
}
void UICon_MiniInven::Open_For_EnchantMaterial(UICon_Upgrade::BagTab inventap, Delegate_Confirm_MiniInven_Unique dele,
                                               uint64_t uSelectedID, const Enchanted& equipment) {
    // Both must hold: the piece is past the usual steps, and the tables have high steps at all.
    const bool isBeyond = equipment.bOverUpgrade && TextDataHolder::GetTextData_Define().HasHighSteps();
    List<int> wanted;
    const auto& steps = TextDataHolder::GetTextData_ItemEnchantInfo().m_dicTextData_ItemEnchantInfo_New;
    if (inventap == UICon_Upgrade::Ranked) {
        for (const auto& [index, row] : Items().m_dicTextData_ItemInfoEnchant) {
            const bool isForBeyond = row->iSpecialIndex == EnchantGroup::High;
            const bool mayBeUsed = equipment.isSingleUpgrade || row->iSpecialIndex != EnchantGroup::Lowers;
            // The equality works both ways: beyond the usual steps only stones of the High group
            // are offered, and before that all but those. Stones that lower a step are offered for
            // a single piece only, not when many are enhanced at once.
            if (isForBeyond == isBeyond && mayBeUsed) wanted.Add(index);
        }
    } else {
        for (int index : Items().List_EnchantCashIndex) // others in this list are only for crafting
            if (steps.Contains(Items().Find(index)->iSpecialIndex)) wanted.Add(index);
    }
    Offer offer = SearchAmong(wanted, IsLeft);
    // The captured pointer shares ownership of the equipment, so it stays valid for as long as the
    // window keeps Explain.
    offer.Explain = [inventap, target = equipment.Target](const _TextData_ItemInfo_New& stone, int) {
        const char* effect = inventap == UICon_Upgrade::Ranked ? EffectOfStone(stone, target) : RaisesUnranked;
        return UseNote{.Effect = GameMain::GetAutoTranslate(effect),
                       .Amounts = {GameMain::GetAutoTranslate(OneIsUsed)}};
    };
    Show("UI.MINIINVEN.TITLE_ENCHANT", Place::WideMiddle, std::move(offer), std::move(dele), uSelectedID);
}

void UICon_MiniInven::Open_For_OptionMaterial(int iRank, Delegate_Confirm_MiniInven_Unique dele, uint64_t uSelectedID) {
    List<int> wanted;
    // AnyRank skips the rank test, so every stone of this table is wanted while no equipment is
    // chosen.
    for (const auto& [index, row] : Items().m_dicTextData_ItemInfoCreation)
        if (iRank == AnyRank || OptionStone::Serves(row->iSpecialIndex, iRank)) wanted.Add(index);
    Show("UI.MINIINVEN.TITLE_ENCHANT", Place::Beside, SearchAmong(wanted, IsLeft), std::move(dele), uSelectedID);
}

void UICon_MiniInven::Open_For_RelicMaterial(int iIndex, Delegate_Confirm_MiniInven dele, uint64_t uSelectedID,
                                             RelicTry::Kind iType) {
    const auto* part = TextDataHolder::GetTextData_RelicPartsInfo().m_dicTextData_RelicPartsInfo.Get(iIndex);
    if (!part) return Close();
    List<int> wanted;
    // Restore reads one list of the part, and any other kind of try reads the other. Materials
    // that the item table doesn't know are dropped.
    for (const RelicMaterialData& material :
         iType == RelicTry::Restore ? part->List_RelicMaterial : part->List_ClimaxMaterial)
        if (Items().Find(material.iMaterialIndex)) wanted.Add(material.iMaterialIndex);
    // If several entries in the bag share an index, only the one that GetItemUnique names is
    // offered, so each material appears once.
    Show("UI.MINIINVEN.TITLE", Place::WideMiddle,
         SearchAmong(wanted,
                     [](const ItemLiveData_New& item) { return Game().GetItemUnique(item.index) == item.unique; }),
         std::move(dele), uSelectedID);
}

// --- Blessing guardians and transforms

void UICon_MiniInven::Open_For_SinsungMaterial(enum_SinsungType type, Delegate_Confirm_MiniInven_Unique dele,
                                               uint64_t uSelectedID, Explanation use) {
    // Any type other than Sinsu is handled as a transform, for the material kind as well as for
    // the title.
    const bool isBeast = type == enum_SinsungType::Sinsu;
    const int kind = ToInt(isBeast ? ItemDetailType::Sinsu_EngraveMaterial : ItemDetailType::Transform_EngraveMaterial);
    List<int> wanted;
    for (const auto& [index, row] : Items().m_dicTextData_ItemInfo_New)
        if (row->iItem_DetailType == kind) wanted.Add(index);
    Offer offer = SearchAmong(wanted);
    // This may be empty, and then the items carry no note.
    offer.Explain = std::move(use);
    Show(isBeast ? "UI.MINIINVEN.TITLE_SINSUNG_SINSU" : "UI.MINIINVEN.TITLE_SINSUNG_TRANSFORM", Place::Beside,
         std::move(offer), std::move(dele), uSelectedID);
}

// --- Repairing

void UICon_MiniInven::Open_For_RepairMaterial(Delegate_Confirm_MiniInven_Unique dele, uint64_t unique) {
    // An item that has left the bag, or that the item table doesn't know, closes the window before
    // anything is searched.
    const Item damaged = Game().inventoryItems_New.Get(unique);
    const _TextData_ItemInfo_New* equipment = damaged ? Items().Find(damaged->index) : nullptr;
    if (!equipment) return Close();
    List<int> wanted{damaged->index}; // another item of the same kind repairs it, too
    // A rank without costs is no error: then only another item of the same kind is offered.
    if (const auto* costs =
            TextDataHolder::GetTextData_Restoration().m_dicTextData_RankData.Find(equipment->iItem_ItemRank))
        for (const auto& [key, cost] : *costs)
            if (cost->iItemIndex != 0 && !wanted.Contains(cost->iItemIndex)) wanted.Add(cost->iItemIndex);
    // The damaged piece has a wanted index itself, so it must be ruled out by its unique number.
    // Other pieces must be spare and undamaged.
    Offer offer = SearchAmong(wanted, [unique](const ItemLiveData_New& item) {
        return item.unique != unique && IsSpare(item) && !item.bDamage;
    });
    // How many of the material the repair takes, and how many the player has.
    offer.Explain = [equipment](const _TextData_ItemInfo_New& material, int held) {
        const int needed = UpgradeCon_Repair::Needed(*equipment, material.iItem_Index);
        return UseNote{.Effect = "", .Amounts = {PriceLook::ItemsNeededText(needed, material.iItem_Index, held)}};
    };
    Show("UI.MINIINVEN.TITLE_REPAIR", Place::WideMiddle, std::move(offer), std::move(dele));
}
