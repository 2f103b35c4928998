/*
 * Answers questions about items for the older windows and carries out what the player does with
 * them there. An item is met in two forms: the owned one, found by its unique, and its row in the
 * table, found by its index; either may be missing, which shows as null. Wearing and using build
 * on these lookups and on the tests of kind, then hand over to the network, another window or the
 * base screen. The texts at the end are put together from rows and steps.
 */
#include "ui/older/items/OlderItems.h"

#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/rules/UsedAtOnce.h"
#include "game/texts/CountTexts.h"
#include "game/texts/StatFuntion.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "map/MapManage.h"
#include "protocol/SetStats.h"
#include "protocol/enums/Hud.h"
#include "protocol/enums/ItemKinds.h"
#include "protocol/enums/OlderWindows.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_ItemDogam.h"
#include "tables/growth/TextData_EightStoneInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_SetItemInfo.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/guardians/SinSuUIContainer.h"
#include "ui/older/items/ItemLines.h"
#include "ui/older/items/ItemsUseContainer.h"
#include "ui/older/items/NameChangeUIContainer.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace OlderItems {
const Row* RowOf(int index) {
    return TextDataHolder::GetTextData_ItemInfo().Find(index);
}
Owned Find(uint64_t unique) {
    return Game().inventoryItems_New.Get(unique);
}
const Row* ForOwnClass(const List<int>& items) {
    const Ref<PC> own = OwnCharacter();
    // Jobs count from 1 and the list from 0, so job 3 takes the entry at 2. Without a character
    // the place is -1, which the list doesn't have, and the result is null.
    const int place = own ? ToInt(own->Job()) - 1 : -1;
    return items.Has(place) ? RowOf(items[place]) : nullptr;
}

// --- Kinds

bool IsConsumable(const Row& row) {
    return row.iItem_EquipType == ToInt(enum_Item_EquipType::Consumable);
}
bool IsMaterial(const Row& row) {
    return row.iItem_EquipType == ToInt(enum_Item_EquipType::ETC);
}
bool IsOn(InvenListType tab, const Row* row) {
    switch (tab) {
    // The row may be null: such an item still shows under All, but on neither of the other tabs.
    case InvenListType::All: return true;
    case InvenListType::Equip: return row && row->IsEquipment();
    case InvenListType::Etc: return row && !row->IsEquipment();
    }
    return false;
}
std::optional<ItemEquipPos> PlaceOf(const Row& row) {
    if (!row.IsEquipment()) return std::nullopt;
    return PlaceOf(static_cast<ItemEquipPos_New>(row.iItem_EquipLoc));
}
ItemEquipPos PlaceOf(ItemEquipPos_New place) {
    using enum ItemEquipPos;
    using enum ItemEquipPos_New;
    switch (place) {
    case ITEM_POS_CAP: return cap;
    case ITEM_POS_TOP: return chest;
    case ITEM_POS_BOTTOM: return leg;
    case ITEM_POS_SHOES: return shoes;
    case ITEM_POS_WEAPON: return weapon;
    case ITEM_POS_SUB_WEAPON: return shield;
    case ITEM_POS_NECKLACE: return necklace;
    case ITEM_POS_NOMAL_BRACELET: return bracelet1;
    case ITEM_POS_CASH_BRACELET: return bracelet2;
    case ITEM_POS_NOMAL_RING: return ring1;
    case ITEM_POS_CASH_RING: return ring2;
    case ITEM_POS_BELT: return belt;
    case ITEM_POS_SHOULDER: return shoulder;
    case ITEM_POS_GLOVE: return gloves;
    case ITEM_POS_NORIGAE: return norigea;
    case ITEM_POS_PALTOSHI: return armwarmer;
    // Every value without a case ends here, so a new place that isn't added above would pass for
    // hair.
    default: return hair;
    }
}
bool CanBeEnhanced(const Row& row) {
    return row.IsEquipment() && row.iItem_SafeUpgrade >= 0;
}

bool CheckJobBit(const Row& row) {
    const Ref<PC> own = OwnCharacter();
    // A character whose job is still the zero value fits no item, and neither does a missing one.
    return own && own->Job() != PCJob{} && row.IsForClass(own->Job());
}
Grade GradeOf(const Row& row) {
    // A grade is one less than the rank, so rank 3 becomes grade 2. The rank of the cash shop is
    // taken out first, since it has a constant of its own.
    return row.iItem_ItemRank == ToInt(enum_ItemRank_Harvolen::Cash) ? OfCashShop : Grade{row.iItem_ItemRank - 1};
}

// --- Wearing and using items

bool IsWorn(uint64_t unique) {
    const auto* worn = Game().equipedSet_New.Find(Game().applyingItemSet);
    return worn && worn->Contains(unique);
}
bool IsInAnySet(uint64_t unique) {
    return Game().CheckEquipItem(unique);
}
Owned WornInPlaceOf(const Row& row) {
    if (!row.IsEquipment()) return nullptr;
    return Find(Game().WornAt(static_cast<ItemEquipPos_New>(row.iItem_EquipLoc)));
}

// The items of the present equipment set, each with its row in the table.
static List<std::pair<const Row*, Owned>> Worn() {
    // Uniques that Find doesn't know, or whose index has no row, are left out, so callers can use
    // both pointers of a pair without a test.
    List<std::pair<const Row*, Owned>> things;
    if (const auto* worn = Game().equipedSet_New.Find(Game().applyingItemSet))
        for (uint64_t unique : worn->Keys())
            if (const Owned item = Find(unique))
                if (const Row* row = RowOf(item->index)) things.Add({row, item});
    return things;
}
bool EquipConditionCheck(int index) {
    constexpr enum_Item_ETC_Option LongCoat{2}, Skirt{3}; // bits of the items' table that only the older windows read
    const Row* wanted = RowOf(index);
    if (!wanted) return false;
    const auto wears = [](enum_Item_ETC_Option kind) {
        return std::ranges::any_of(Worn(), [kind](const auto& it) { return it.first->Get_ETCOption_Value(kind); });
    };
    // Both orders are caught: the coat put on over a worn skirt, and the skirt put on under a worn
    // coat. Each has its own toast, while an unknown index is refused above without one.
    const bool isCoatOverSkirt = wanted->Get_ETCOption_Value(LongCoat) && wears(Skirt),
               isSkirtUnderCoat = wanted->Get_ETCOption_Value(Skirt) && wears(LongCoat);
    if (isCoatOverSkirt) OlderToast("PlayUIManager.EquipConditionCheck.1649.89");
    if (isSkirtUnderCoat) OlderToast("PlayUIManager.EquipConditionCheck.1666.89");
    return !isCoatOverSkirt && !isSkirtUnderCoat;
}

void WearOrTakeOff(const ItemLiveData_New& item, const char* key) {
    const Row* row = RowOf(item.index);
    // Taking off comes first and needs neither a row nor the right class, so those tests can't
    // keep a worn item on.
    if (IsWorn(item.unique)) {
        Game().networkMain->SendDequip_New(item.index, item.unique);
        return;
    }
    // The key is the text for an item of another class. A clash of coat and skirt has its toast
    // from EquipConditionCheck, so nothing more is said about it here.
    if (!row || !CheckJobBit(*row)) return OlderToast(key);
    if (EquipConditionCheck(item.index)) UIManager::instance->BaseScreenUI_->EquipItem(item.index, item.unique);
}
bool Use(const ItemLiveData_New& item, const char* key) {
    const Row* row = RowOf(item.index);
    const Ref<PlayUIManager>& windows = Game().PlayUIManager_;
    if (!row || !Game().CheckQuestItemUse(item.index)) return false;
    // Charms and name changers only open their own windows, so they return before the cooldown and
    // the room in the bag are tested, and with false, since nothing was used.
    if (row->iItem_DetailType == ToInt(ItemDetailType::Sinsu_Charm)) {
        if (const auto& quick = windows->SinSuQuickUIContainer_) {
            UICon::ComeIntoView(quick->Object());
            quick->Open();
        }
        return false;
    }
    if (row->iItem_DetailType == ToInt(ItemDetailType::NameChanger)) {
        if (IsOnCastleMap())
            OlderToast("BaseScreenUI.UseItem.2048.81");
        else
            windows->Show(windows->NameChangeUIContainer_, item.unique);
        return false;
    }
    if (!Game().ItemCoolCheck(item.index)) {
        OlderToast(key);
        return false;
    }
    if (!CheckItemUseInventoryCnt(item, 1)) return false;
    ItemActions& actions = *UIManager::instance->BaseScreenUI_;
    // The count window is tried only for items that AsksHowMany picks out. SetItem opens it when
    // it returns true; if it returns false, or the window doesn't exist, one piece is used without
    // asking.
    if (!ItemActions::AsksHowMany(item))
        actions.UseItem(item.index, item.unique); // for some items this asks a question first
    else if (const auto& howMany = windows->ItemsUseContainer_; !howMany || !howMany->SetItem(item.index, item.unique))
        actions.ClickConfirm(true, item.unique, 1); // he has no choice
    // True also stands for a question that is still open, so a caller can't conclude that the item
    // is used up already.
    return true;
}

void ShowPotionCounts(const Ref<Text>& life, const Ref<Text>& energy) {
    const auto show = [](const Ref<Text>& label, int potion) { // this screen writes no separators
        label->SetText(ReplaceAll(PotionCountText(Game().GetInvenItemCount(potion)), ",", ""));
    };
    show(life, Game().mainHpIndex);
    show(energy, Game().mainMpIndex);
}

Dictionary<int, StatSum> CalculateStats() {
    Dictionary<int, StatSum> sums;
    // Ensure makes the entry when the first source names a stat, so a stat that only the stones or
    // the worn items give is in the result as well.
    for (const auto& [stat, value] : TextDataHolder::GetTextData_ItemDogam().dic_DogamAbilitys)
        sums.Ensure(stat).Book = value;
    const TextData_EightStoneInfo& stones = TextDataHolder::GetTextData_EightStoneInfo();
    for (const auto& [stat, value] : stones.GetStat(stones.Get_CurUsed_EightStorn_Index()))
        sums.Ensure(stat).Stones += value;
    // Several worn items can give the same stat, so their values add up: 5 from one and 7 from
    // another make 12.
    for (const auto& [row, item] : Worn())
        for (const auto& [stat, line] : TextDataHolder::GetTextData_ItemInfo().GetItem_StatDiff_New(*item, false))
            sums.Ensure(stat).Worn += line.GetValue();
    return sums;
}

// --- Texts

std::string NameOf(const ItemLiveData_New& item) {
    const Row* row = RowOf(item.index);
    return row ? NameWithStep(*row, item.reinforcement) : "";
}
std::string NameInText(const ItemLiveData_New& item) {
    const Row* row = RowOf(item.index);
    return row ? row->NameInText(false, item.reinforcement) : "";
}
std::string ListOf(const Dictionary<std::string, int>& counts) {
    constexpr int Most = 8;
    List<std::string> names;
    for (const auto& [name, count] : counts) names.Add(PiecesText(name, count));
    return ListText(names, Most);
}
std::string StatsOf(const Row& row, int step) {
    constexpr int UsualQuality = 1; // that of items in the table
    std::string text;
    // The break goes before each line but the first, so the joining leaves none at the end;
    // StatsUnder relies on that to tell one stat from several.
    for (const auto& [stat, line] :
         TextDataHolder::GetTextData_ItemInfo().GetItem_StatDiff_New(row.iItem_Index, UsualQuality, step))
        text += (text.empty() ? "" : "\n") + StatGainText(stat, line.GetValue());
    return text;
}
std::string StatsUnder(const std::string& caption, const Row& row, int step) {
    const std::string stats = IsMaterial(row) ? "" : StatsOf(row, step);
    // One stat stays beside the caption, several begin on the line below it. Without stats the
    // caption goes too, and materials count as having none, whatever the table gives them.
    return stats.empty() ? "" : caption + (Contains(stats, "\n") ? "\n" : "") + stats;
}
std::string RightsOf(const Row& row) {
    // A set of bits: the lines below read the rights from it, and the Sell bit decides whether the
    // price or the text of GetItemSell ends the list.
    const int deals = static_cast<int>(row.iItem_DealType);
    std::string text =
        NamedText(Words("UI.ITEM.DETAIL.DATA.1"), TextDataHolder::GetTextData_ItemInfo().GetItem_Job(row.iItem_Index));
    if (row.iItem_UseLimitLevel > 1) text += "\n" + NeededLevelLine(row.iItem_UseLimitLevel);
    return text + "\n" + TextData_ItemInfo::GetItemExchangel(deals) + "\n" +
           TextData_ItemInfo::GetItemWarehouse(deals) + "\n" +
           (deals & ItemDeal::Sell
                ? Words("OlderItems.RightsOf.1.1") + MoneyText(ItemRules::SoldFor(row), enum_CostType::Coin)
                : TextData_ItemInfo::GetItemSell(deals, row.iItem_SellingPrice));
}

static std::string PaintReached(const std::string& text, bool isReached) {
    return TextColours::RichTextColor(TextColours::OfReached(isReached, TextColours::EffectsOf::OlderSets), text);
}
// What a set gives with so many pieces: "[3세트효과] : 공격력 + 5". Its text closes the bracket and opens the colour,
// which is that of PaintReached.
static std::string StepLine(int pieces, const std::string& gain, bool isReached) {
    return "[" + ToText(pieces) +
           Words(isReached ? "ItemDetailUIContainer.SetInfoExplain.750.62"
                           : "ItemDetailUIContainer.SetInfoExplain.754.62") +
           gain + "</color>\n";
}
std::string SetEffectOf(const Row& row) {
    const auto& sets = TextDataHolder::GetTextData_SetItemInfo_New().m_dicTextData_SetItemInfo_New_New;
    // An ID of 0 stands for no set; one that the table lacks gives the same empty text.
    const auto* set = row.iItem_SetInfoID != 0 ? sets.Get(row.iItem_SetInfoID) : nullptr;
    if (!set) return "";
    const std::string belowFirst(24, ' '); // as wide as the caption before the first member
    std::string text = Words("ItemDetailUIContainer.SetInfoExplain.723.26");
    for (int index : set->List_SetItem) {
        const Row* member = RowOf(index);
        if (!member) continue;
        // The blanks after each member's break indent the next one, so the first stands right
        // after the caption and the others line up below it.
        text += PaintReached(member->GetName(), Game().CheckEquipItemCurPreset(index)) + "\n" + belowFirst;
    }
    text += "\n";
    const int worn = TextDataHolder::GetTextData_SetItemInfo_New().GetCurEquipItemSetNum().Get(row.iItem_SetInfoID);
    for (const auto& [entry, stat] : set->dicSetItem_Stats) {
        const int needed = PiecesFor(entry);
        const StatOfSet given = StatWithPieces(stat.Value, needed, worn);
        text += StepLine(needed, StatGainText(stat.Key, given.Value), given.IsReached);
    }
    return text;
}
} // namespace OlderItems
