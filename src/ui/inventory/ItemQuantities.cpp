/*
 * Answers what the dialog for quantities asks: how many are possible, how full the bag gets and
 * what money is involved. The classes keep the item's id and look up its stack at each question,
 * so an item that vanishes meanwhile is noticed and gives -1. What is chosen beside it counts as
 * leaving the bag in the first group and as entering it in the second.
 */
#include "ui/inventory/ItemQuantities.h"

#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/rules/UsedAtOnce.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"

int CountOffered(const ItemLiveData_New& stack) {
    return stack.qtx;
}

void ShowLargeSteps(const List<Ref<SceneObject>>& buttons, int most) {
    int step = 10;
    for (const Ref<SceneObject>& button : buttons) {
        // The steps follow the order of the buttons: 10, 100 and so on. With a most of 100 only
        // the first is shown, as 100 isn't more than 100.
        ShowPart(button, most > step);
        step *= 10;
    }
}

// --- Things that leave the bag

ItemQuantity_FromInven::ItemQuantity_FromInven(uint64_t unique, const ChosenBeside& beside)
    : Unique(unique), TextData_Item(ItemRowOf(Game().inventoryItems_New.Get(unique))), Beside(beside) {}

int ItemQuantity_FromInven::Held() const {
    const auto item = Game().inventoryItems_New.Get(Unique);
    return item ? item->qtx : -1;
}
float ItemQuantity_FromInven::UICon_Confirm_ItemQtx_GetWeight(int CurValue) {
    // Both weights are negative because the things leave: 30 beside and 20 here pass -50.
    return Game().BagWith(-Beside.Weight - ItemRules::WeightOf(TextData_Item, CurValue));
}

int StragyClass_SingleUse_FromInven::UICon_Confirm_ItemQtx_GetRealMaxNumber() {
    const auto item = Game().inventoryItems_New.Get(Unique);
    return item ? UsesInNewerBag(*item) : -1;
}

std::string StragyClass_SingleSell_FromInven::UICon_Confirm_ItemQtx_GetMoneyText(int CurValue) {
    const auto item = Game().inventoryItems_New.Get(Unique);
    // The sum includes the other chosen items: 500 beside and 200 for this one show 700. If the
    // item is gone, it adds 0.
    return MoneyText(Beside.Price + (item ? ItemRules::SoldFor(*item, CurValue) : 0), enum_CostType::Coin);
}
std::shared_ptr<Sprite> StragyClass_SingleSell_FromInven::UICon_Confirm_ItemQtx_GetMoneySprite() {
    return UIManager::instance->GetSprite_Goods(enum_CostType::Coin);
}

// --- Things that come out of the storage

StragyClass_SingleStorage_FromStorage::StragyClass_SingleStorage_FromStorage(Dele_Return_Unique_Value answer,
                                                                             uint64_t unique,
                                                                             const ChosenBeside& beside)
    : _deleReturn(std::move(answer)), Unique(unique), Beside(beside) {
    if (const auto* row = ItemRowOf(Game().warehouseItems_New.Get(unique))) Weight = row->iItem_Weight;
}
int StragyClass_SingleStorage_FromStorage::Room(bool staysStrong) const {
    const auto item = Game().warehouseItems_New.Get(Unique);
    const auto* row = ItemRowOf(item);
    // The smaller of stack and room counts: of 40 stored with room for 25, he gets 25. The check
    // of the row also has to cover a missing item, so ItemRowOf must give null for that.
    return row ? std::min(item->qtx, Game().MostToCarry(row, Beside.Weight, staysStrong)) : -1;
}
float StragyClass_SingleStorage_FromStorage::UICon_Confirm_ItemQtx_GetWeight(int CurValue) {
    // Widened before the multiplication, since 50000 * 50000 wouldn't fit into an int.
    return Game().BagWith(Beside.Weight + int64_t{Weight} * CurValue);
}
bool CanTakeOut(uint64_t unique, const ChosenBeside& beside) {
    if (!Game().warehouseItems_New.Contains(unique)) return false;
    // Made only to ask for the room. It has no answer to call, so neither its result nor its
    // cancel method may be used.
    StragyClass_SingleStorage_FromStorage one(nullptr, unique, beside);
    if (one.UICon_Confirm_ItemQtx_GetRealMaxNumber() >= 1) return true;
    ToastWords("UI.STORAGE.ERROR_MSG.1");
    return false;
}
