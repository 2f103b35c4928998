/*
 * Fills the shared stone panel with the rules and texts for rings. The base class runs the choice
 * and the attempt and calls in here for what differs: which items count as stone or ring, what the
 * lines show and how the request is sent. When the choice changes, SetEquipText shows the ring's
 * present option, then SetMaterialText the stone's possible ones. The answer arrives in
 * NetworkResult, which renews the ring, uses up the stone and starts the shared success effect.
 */
#include "ui/enhancement/UpgradeCon_Ring.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/Items.h"
#include "protocol/Structures.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_RingWork.h"
#include "ui/enhancement/ListItem_EnchantMaterial.h"
#include "ui/enhancement/UICon_Upgrade.h"
#include "ui/framework/looks/PriceLook.h"

COMPONENT(UpgradeCon_Ring, UpgradeCon_Stone,
          FIELDS(_Text_CurSeletedStornName, _Text_CurSeletedStornStat, MaterialParant, Text_MaterialStats,
                 Text_Materialvalues),
          ACTIONS())

UpgradeCon_Ring::UpgradeCon_Ring()
    : UpgradeCon_Stone({.Request = PROTOCOL::CM_RING_ENCHANT,
                        .Button = "UI.UpgradeCon.Ring.Craft",
                        .Success = "UI.UpgradeCon.Ring.Success",
                        .Incomplete = "UI.UpgradeCon.Ring.Confirm",
                        .NoMoney = "UI.UpgradeCon.Ring.Money.Lack",
                        .Busy = "UI.UpgradeCon.Ring.Reinforcing",
                        .Gone = "UI.UpgradeCon.Ring.Impossible"}) {}

bool UpgradeCon_Ring::IsStone(const ItemRow& row) const {
    return row.iItem_DetailType == ToInt(ItemDetailType::EnchantStorn_Ring);
}
bool UpgradeCon_Ring::CanWork(const ItemLiveData_New& equipment) const {
    // The socket count comes from the given object, but the second check looks the ring up by its
    // number, so it sees the object that the inventory holds now.
    return equipment._iSoketValue > 0 &&
           ItemLiveData_New::CheckCanRingEnchant(Game().inventoryItems_New.Get(equipment.unique), false);
}
bool UpgradeCon_Ring::Takes(const ItemRow& equipment) {
    // Decides only which rings are listed. A listed ring that fails CanWork stays in the list, but
    // is grey and is refused when clicked.
    return equipment.iItem_DetailType == ToInt(ItemDetailType::TOSHI) && equipment.iItem_ItemRank != 0;
}

static bool IsFor(ItemDetailType material, ItemDetailType equipment) {
    using enum ItemDetailType;
    // The ranges compare the numbers of the kinds, so moving or inserting a kind in the enum
    // changes what is accepted. A material without a case fits everything.
    switch (material) {
    case EnchantStorn_Whepone: return equipment >= NECKLACE && equipment <= BELT;
    case ReforgeStone: return equipment < SHIELD;
    case Sinsu_Charm: return equipment >= PAULDRONS && equipment <= MISFORTUNE_GUARD;
    default: return true;
    }
}
bool UpgradeCon_Ring::CheckProperType_InEquip(const List<uint64_t>& equips, uint64_t material) {
    const ItemRow* stone = RowOf(Game().inventoryItems_New.Get(material));
    // A missing material is treated as a lucky stone and returns true on the next line. After
    // that, stone can't be null.
    const ItemDetailType kind{stone ? stone->iItem_DetailType : ToInt(ItemDetailType::EnchantStorn_Lucky)};
    if (kind == ItemDetailType::EnchantStorn_Lucky) return true;
    const bool takesStepsBack = stone->iSpecialIndex < 0;
    // One item that doesn't fit, or that has no row, refuses the whole list; an empty list passes.
    // A material with a negative iSpecialIndex also refuses items at step 0, which have no step to
    // lose.
    return std::ranges::all_of(equips, [&](uint64_t unique) {
        const Item item = Game().inventoryItems_New.Get(unique);
        const ItemRow* row = RowOf(item);
        return row && IsFor(kind, ItemDetailType{row->iItem_DetailType}) &&
               !(takesStepsBack && item->reinforcement == 0);
    });
}
int UpgradeCon_Ring::GetWantedUpgradeValue(int MaterialValue, int CurReinforcement) {
    // With -3 an item at step 2 ends at 0, not at -1. Upwards, the result stops at the game's
    // highest step.
    return std::clamp(MaterialValue + CurReinforcement, 0, Game().itemEnchantMax());
}

void UpgradeCon_Ring::SetListItemEquip(List<uint64_t>& uniques) {
    uniques.Clear();
    ListOwned(uniques, [](const Item&, const ItemRow& row) { return Takes(row); });
}

void UpgradeCon_Ring::SetEquipText() {
    const Item& ring = Equipment();
    _Text_EquipName->SetText(NameOf(ring));
    // The row tells which option the ring has, the ring itself how much of it. Without a ring,
    // without a worked option or with a row that the table lacks, both texts and the explanation
    // become empty.
    const auto done = ring ? ring->WorkOfRing : std::nullopt;
    const auto* row = done ? TextDataHolder::GetTextData_RingWork().m_dicTextData_RingWork.Get(done->Row) : nullptr;
    _Text_CurSeletedStornName->SetText(row ? OptionName(row->_iOption) : "");
    _Text_CurSeletedStornStat->SetText(row ? OptionValue(row->_iOption, done->Value) : "");
    _parent->SetExplainText(row ? Words("UI.UpgradeCon.Ring.Again") : "");
}

void UpgradeCon_Ring::ShowLine(int line, enum_TextColor color, const std::string& option, const std::string& values) {
    // The callers check the line against MaterialParant only, so both text lists need at least as
    // many entries.
    ShowPart(MaterialParant[line], true);
    Text_MaterialStats[line]->SetText(option);
    Text_Materialvalues[line]->SetText(values);
    TextColours::SetTextColor(color, Text_MaterialStats[line]);
    TextColours::SetTextColor(color, Text_Materialvalues[line]);
}

// Shows the options that the stone can give, and the price, which the first option's row contains.
void UpgradeCon_Ring::SetMaterialText() {
    const TextData_RingWork& table = TextDataHolder::GetTextData_RingWork();
    int64_t cost = 0;
    int line = 0;
    if (const ItemRow* row = RowOf(Stone()))
        for (uint32_t index : table.GetTextData_Index_by_OptionGrop(row->iSpecialIndex)) {
            const _TextData_RingWork& work = *table.m_dicTextData_RingWork[index];
            // line counts the options shown, not the rows read, so the price is overwritten until
            // one is shown. If the first row has no values and the second has some, the price is
            // the second's.
            if (line == 0) cost = work._iCost;
            if (!MaterialParant.Has(line) || work._Lst_Value.Empty()) continue;
            // The first and last values are taken as the range, so the table must list them in
            // rising order. A range of 1 to 5 is green; one that starts at 0 or below is red.
            const int least = work._Lst_Value.First(), most = work._Lst_Value.Last();
            ShowLine(line, least >= 1 ? enum_TextColor::Green : enum_TextColor::Red, OptionName(work._iOption),
                     OptionRange(work._iOption, least, most));
            ++line;
        }
    // Without a stone, or with one whose options can't be shown, the first line asks the player to
    // choose. Counting it keeps the loop below from hiding it again.
    if (line == 0) {
        ShowLine(0, enum_TextColor::White, Words("UI.UpgradeCon.Ring.Choose"), "");
        ++line;
    }
    for (; line < MaterialParant.Count(); ++line) ShowPart(MaterialParant[line], false);
    if (Stone())
        _ListItem_EnchantMaterial->SetStone(Stone(), PriceLook::ItemsNeededText(1, Stone()->index, Stone()->qtx));
    // Also called with 0, so that the price of a stone that was removed doesn't stay on the panel.
    Set_Text_Coin(cost);
}

void UpgradeCon_Ring::Send(uint64_t equipment, uint64_t stone) {
    // This must be the request that the constructor names, because ClickFuntion looks for that one
    // to see whether an answer is still awaited.
    Game().networkMain->Item_RingUpgrade(static_cast<int64_t>(equipment), static_cast<int64_t>(stone));
}
void UpgradeCon_Ring::NetworkResult(int result, const ItemInfo_New& item) {
    // On false, Renew has already told the player and ended the attempt, and no stone is used up.
    if (!Renew(result, item)) return;
    // Uses triedStone, as Stone() is empty once the panel was closed. It must come before
    // ShowSuccess, which refreshes the items and may do so at once.
    if (triedStone) UseUp(triedStone);
    ShowSuccess(SoundType::세공_시도, SoundType::세공_결과);
}
