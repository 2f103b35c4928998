// The stone that the next roll takes.
#include "ui/growth/guardians/UICon_Confirm_Sinsung.h"

#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/SinSuTables.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/inventory/UICon_MiniInven.h"
#include "ui/items/ItemIcon_New.h"

// --- Choosing it

void UICon_Confirm_Sinsung::SetSinsungItem(uint64_t unique) {
    // The stone is looked up again by its unique number, because it may have left the inventory.
    // In that case SetMatterItem picks another one or shows which kind is missing.
    if (const auto stone = Game().inventoryItems_New.Get(unique))
        UseStone(*stone);
    else
        SetMatterItem();
    // The count comes last: UseStone may release locked lines, and StonesForRoll goes by the
    // number of locks.
    SetCostCountUpdate();
}
void UICon_Confirm_Sinsung::SetMatterItem() {
    // A locked stone is still taken here, and UseStone then leaves the button pale. With no stone
    // at all, the missing kind is shown with a count of 0 and its price.
    if (const auto stone = AnyStone()) return UseStone(*stone);
    const int missing = MissingStone();
    ShowStone(missing, 0);
    ShowCost(RollOf(missing), false);
}
void UICon_Confirm_Sinsung::AfterLastStone() {
    if (const auto stone = AnyStone(); stone && !stone->MayBeSpent())
        UseStone(*stone); // only locked ones are left: the player sees that he can't use them
    else
        ShowStone(MissingStone(), 0); // the price and the button stay as they are for the next one
    SetCostCountUpdate();
}
void UICon_Confirm_Sinsung::UseStone(const ItemLiveData_New& stone) {
    const OptionRoll* roll = RollOf(stone.index);
    if (roll) {
        // Locks are kept only while the same stone stays chosen. The comparison has to come before
        // SinsungItemUnique is overwritten, or a change of stone would go unnoticed.
        if (stone.unique != SinsungItemUnique)
            for (const auto& line : SinSung_Stat_Before) line->LockChange(false);
        SinsungItemUnique = stone.unique;
        ShowStone(stone.index, stone.qtx);
    }
    // This runs even without a roll. The chosen stone and its picture then stay as they were,
    // while the price falls to 0.
    ShowCost(roll, stone.MayBeSpent());
}

// Takes the first stone that may be spent and falls back to the first locked one. With locked A,
// locked B and free C the result is C; without C it is A. Null means that no item in the inventory
// has a roll.
std::shared_ptr<ItemLiveData_New> UICon_Confirm_Sinsung::AnyStone() const {
    std::shared_ptr<ItemLiveData_New> locked;
    for (const auto& [unique, item] : Game().inventoryItems_New) {
        if (!item || !RollOf(item->index)) continue;
        if (item->MayBeSpent()) return item;
        if (!locked) locked = item;
    }
    return locked;
}
void UICon_Confirm_Sinsung::MiniInvenOpen() {
    const auto fill = [this](enum_UICon kind) {
        const auto picker = UIManager::instance->Find<UICon_MiniInven>(kind);
        if (!picker) return;
        const auto choose = [this](uint64_t unique) {
            SetSinsungItem(unique);
            return true; // the list of stones closes
        };
        // The note may be asked for later, so the function holds its own Ref to this window and
        // gives an empty note when that Ref is empty.
        const auto explain = [self = Ref(this)](const _TextData_ItemInfo_New& stone, int) {
            return self ? self->Explain(stone.iItem_Index) : UseNote();
        };
        picker->Open_For_SinsungMaterial(_enum_SinsungType, {this, choose}, SinsungItemUnique, explain);
    };
    UIManager::instance->UIOpen(enum_UICon::UICon_MiniInven, {this, fill});
}
void UICon_Confirm_Sinsung::ClickProbablityInfo() {
    UIManager::instance->ConfirmWin_SinsungProb(_enum_SinsungType);
}

// --- What it shows

void ListItem_SinsungItem::SetListItem(int iItemIndex, int iItemCount) {
    const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(iItemIndex);
    // An item that isn't in the table hides the whole row, and DataKey keeps its former value.
    Object().SetActive(row != nullptr);
    if (!row) return;
    DataKey = iItemIndex;
    _ItemIcon->SetItemIcon(iItemIndex, false, iItemCount);
    // A count of 0 blurs the picture, which marks a stone that the player doesn't have.
    ShowPart(_Image_Blur, iItemCount < 1);
}
void UICon_Confirm_Sinsung::ShowStone(int index, int count) {
    _ListItem_SinsungItem->SetListItem(index, count);
    const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(index);
    Text_SimpleExplain->SetText(row ? row->GetName(false) : "");
    if (row) PaintInGrade(Text_SimpleExplain, row->iItem_ItemRank);
}

// Without a roll the price is 0 with the picture of coins. A cost type other than the two known
// ones leaves the picture that was there before.
void UICon_Confirm_Sinsung::ShowCost(const OptionRoll* roll, bool hasStone) {
    constexpr int Coins = 0, Diamonds = 1;
    const int kind = roll ? roll->iCostType : Coins, cost = roll ? roll->iCost : 0;
    if (kind == Coins || kind == Diamonds)
        _Image_Cost->SetSprite(
            UIManager::instance->GetSprite_Goods(kind == Coins ? enum_CostType::Coin : enum_CostType::Gold));
    // Every roll is paid in coins, whatever the picture.
    const bool isAffordable = PriceLook::ShowPrice(Text_Cost, cost, enum_CostType::Coin);
    SetUsable(_Button_Enchant, isAffordable && hasStone);
    _Button_Enchant->TakesTouches = true; // a pale button can still be pressed, and then says what is missing
}

int UICon_Confirm_Sinsung::StonesForRoll() const {
    const OptionRoll* roll = OwnRoll();
    // The list is indexed by the number of locked lines. If it held 1, 3 and 5, a roll with one
    // locked line would take 3 stones. Without a roll the count is 1.
    return roll ? roll->EnchantLockList[Locked()] : 1;
}
void UICon_Confirm_Sinsung::SetCostCountUpdate() {
    Text_ConsumeCount->SetText(Words("UI.SINSUNG.ENCHANT_COST_COUNT") + PiecesInText(StonesForRoll()));
}
int UICon_Confirm_Sinsung::CostWithLocks(int stone) const {
    const auto chosen = Game().inventoryItems_New.Get(SinsungItemUnique);
    // Kinds are compared here, not unique numbers, so another stack of the chosen kind gets the
    // same answer. 0 tells Explain to leave out the part about locks.
    return chosen && chosen->index == stone && Locked() > 0 ? StonesForRoll() : 0;
}
UseNote UICon_Confirm_Sinsung::Explain(int stone) const {
    const OptionRoll* roll = RollOf(stone);
    if (!roll) return {};
    std::string options = FormatText(GameMain::GetAutoTranslate("ListItem_MiniInven.Set_SinSungDetailInfo.225.50"),
                                     roll->iEnchantCountMin, roll->iEnchantCountMax);
    if (!roll->EnchantOptionList.Empty()) {
        // Only the range of the first option is shown, and none if the list is empty.
        const auto& first = roll->EnchantOptionList[0];
        options += GameMain::GetTranslationFile(
            "UI.SINSUNG.VALUES", List<std::string>{"<MIN>", "<MAX>"},
            {StatNumber(first.iMin, StatDigits::Plain), StatNumber(first.iMax, StatDigits::Plain)});
    }
    // Place 0 is the number of stones without locked lines, from the same list that StonesForRoll
    // reads.
    std::string price = FormatText(GameMain::GetAutoTranslate("ListItem_MiniInven.Set_SinSungDetailInfo.226.46"),
                                   roll->EnchantLockList.Empty() ? 0 : roll->EnchantLockList[0]);
    if (const int withLocks = CostWithLocks(stone); withLocks != 0)
        price += GameMain::GetTranslationFile("UI.SINSUNG.WITH_LOCKS", "<CNT>", std::to_string(withLocks));
    const std::string most =
        FormatText(GameMain::GetAutoTranslate("ListItem_MiniInven.Set_SinSungDetailInfo.227.48"), roll->iMaxLockCount);
    return {.Effect = options, .Amounts = {price, most}};
}
