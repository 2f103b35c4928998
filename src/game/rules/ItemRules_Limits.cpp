// How much the inventory can hold, whether more still fits in, and what it brings when it is sold.
#include "game/rules/ItemRules.h"

#include "engine/Numbers.h"
#include "game/Define.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/Settings.h"
#include "game/items/ItemLiveData_New.h"
#include "game/player/PlayData.h"
#include "game/rules/UsedAtOnce.h"
#include "game/texts/Words.h"
#include "protocol/MostCarried.h"
#include "protocol/StackRoom.h"
#include "protocol/StoreTerms.h"
#include "protocol/enums/ItemKinds.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCShopInfo.h"

// --- Weight

int64_t ItemRules::WeightOf(const _TextData_ItemInfo_New* item, int count) {
    // Widened before the multiplication: a weight of 3,000 times 1,000,000 pieces is
    // 3,000,000,000, which doesn't fit into an int.
    return item ? int64_t{item->iItem_Weight} * count : 0;
}
void ItemRules::ApplyWeightLimit() {
    GameMain& game = Game();
    const int limit = MostWeight(game._PlayData->_Stat.IncreaseWeight(), game.inventoryCnt);
    // Listeners hear only of real changes. The new limit is stored before they are told, so they
    // already read it.
    if (game.inventoryLimitWeight == limit) return;
    game.inventoryLimitWeight = limit;
    News::Tell(Refresh::Weight);
}
int ItemRules::GetInvenTotalWeight() {
    int64_t sum = 0;
    for (const auto& [unique, item] : Game().inventoryItems_New) {
        // An item that the table doesn't know has no row and adds nothing to the sum.
        const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(item->index);
        const bool isStacked = row && row->iItem_OverlapMaxCnt > 1;
        sum += WeightOf(row, isStacked ? item->qtx : 1); // what doesn't stack is one piece, whatever its count says
    }
    return static_cast<int>(sum);
}
float ItemRules::GetInvenWeight(int AdjustWeight) {
    // AdjustWeight may be negative, for things about to leave the bag, and the sum never falls
    // below 0. With 400 in the bag and a limit of 1000, an adjustment of 100 gives 0.5 and one of
    // -500 gives 0.
    return static_cast<float>(std::max(GetInvenTotalWeight() + AdjustWeight, 0)) /
           static_cast<float>(Game().inventoryLimitWeight);
}
float ItemRules::BagWith(int64_t weight) {
    // An int ends at 2,147,483,647, which leaves about 1,147,000,000 for the bag itself. The clamp
    // also makes the cast to int lossless.
    constexpr int64_t Most = 1'000'000'000; // together with the weight of the bag it mustn't overflow
    return GetInvenWeight(static_cast<int>(std::clamp(weight, -Most, Most)));
}
float ItemRules::FullestBag(uint32_t choice) {
    constexpr float Percents[]{DEFINE::WeightLimit, 70, 75, 80, 85};
    // A choice beyond the list falls back to the first entry, the general limit: choice 2 gives
    // 75, choice 9 gives DEFINE::WeightLimit.
    return Percents[choice < std::size(Percents) ? choice : 0];
}
// Auto-hunting stops when the inventory is fuller than the player allows.
bool ItemRules::InvenWeightCheck() {
    // GetInvenWeight returns a fraction and the setting is in percent, hence the factor of 100. A
    // bag exactly at the chosen percentage may still go on.
    return GetInvenWeight(0) * 100 <= FullestBag(Settings::DropItemGet_WeightLimit.Read());
}
bool ItemRules::IsLightEnoughToFight() {
    const auto limit = static_cast<float>(Game().inventoryLimitWeight);
    // Here the limit itself is already too heavy, unlike in InvenWeightCheck.
    return static_cast<float>(GetInvenTotalWeight()) < DEFINE::WeightLimit * limit / 100;
}
bool ItemRules::CheckInvenWeight(int addWeight) {
    // ToFight is 0, so a caller whose added weight comes to 0 gets the test for fighting, not the
    // one for the full limit. Any other weight may fill the bag exactly: 900 and 100 more fit a
    // limit of 1000.
    const bool isLightEnough = addWeight == ToFight ? IsLightEnoughToFight()
                                                    : GetInvenTotalWeight() + addWeight <= Game().inventoryLimitWeight;
    if (!isLightEnough) ToastWords("UI.INVENTORY.ERROR.MSG.2");
    return isLightEnough;
}
// What remains after the bag and the other weight: with a limit of 1000, 500 in the bag and 200
// beside it, 300. It is negative if the bag is already over the limit. staysStrong lowers the
// limit to the share up to which the player can fight.
static int64_t FreeWeight(int64_t beside, bool staysStrong) {
    const int all = Game().inventoryLimitWeight;
    const int limit = staysStrong ? TruncateToInt<int>(DEFINE::WeightLimit / 100 * static_cast<float>(all)) : all;
    return limit - beside - Game().GetInvenTotalWeight();
}
int ItemRules::GetMaxNum_BaseOnWeight(float itemWeight, int extraWeight, bool ConsiderMaxWeightPer) {
    // A fraction in itemWeight is cut off before the calculation.
    return MostMore(
        {.FreeWeight = FreeWeight(extraWeight, ConsiderMaxWeightPer), .Weight = static_cast<int64_t>(itemWeight)});
}
int ItemRules::MostToCarry(const _TextData_ItemInfo_New* item, int64_t beside, bool staysStrong) {
    return item ? MostMore({.FreeWeight = FreeWeight(beside, staysStrong), .Weight = item->iItem_Weight}) : 0;
}

// --- Slots

int ItemRules::TakenPlaces() const {
    // Each entry takes one place, however many pieces it has. Worn items count as well, since they
    // stay in this dictionary.
    return Game().inventoryItems_New.Count();
}
int ItemRules::FreePlaces() const {
    // Negative if there are more entries than places, which is why HasFreePlace asks for more than
    // 0.
    return Game().inventoryCnt - TakenPlaces();
}
bool ItemRules::HasFreePlace() const {
    return FreePlaces() > 0;
}
StackRoom ItemRules::RoomFor(const _TextData_ItemInfo_New& item, bool isBound) const {
    // The coming pieces are taken to have no end time. Whether they can join a held stack is up to
    // ShareStack, which compares item, binding and end.
    const StackKind coming{.Item = item.iItem_Index, .IsBound = isBound, .EndsAt = 0};
    // At least 1, so that an item whose table value is 0 still gets one piece into a place.
    StackRoom room{.MostInStack = std::max(item.iItem_OverlapMaxCnt, 1)};
    for (const auto& [unique, held] : Game().inventoryItems_New)
        if (ShareStack({.Item = held->index, .IsBound = held->boundType, .EndsAt = held->delTimeStemp}, coming))
            room.OnStacks += room.On(held->qtx);
    return room;
}
bool ItemRules::CheckInvenCnt() {
    if (HasFreePlace()) return true;
    ToastWords("UI.INVENTORY.ERROR.MSG.1");
    if (Game().networkMain) Game().networkMain->WeightCheck_Loop();
    return false;
}
bool ItemRules::TellIfTooFullToFight() {
    // Weight comes first, and a bag that is too heavy ends the test there, so the player sees one
    // message and not both.
    return !CheckInvenWeight(ToFight) || !CheckInvenCnt();
}

// --- How many goods of a shop can be bought

static const _TextData_NPCShopInfo_New* Goods(int ProductId) {
    return TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New.Get(ProductId);
}

int ItemRules::GetMaxNum_BaseOnLimit(int ProductId) {
    const _TextData_NPCShopInfo_New* goods = Goods(ProductId);
    if (!goods) return -1;
    if (!goods->HasLimit()) return Unlimited;
    const int* bought = Game().dic_NpcShopInfo_Limit.Find(ProductId);
    // No entry is not the same as nothing bought: until a count is recorded, a limited product
    // can't be bought at all. With an entry, a limit of 10 and 3 bought leave 7.
    if (!bought) {
        Log::Info("구매 한도 아이템이 등록 안되있나?{}", ProductId);
        return 0;
    }
    return goods->iCashShop_LimitCnt - *bought;
}

// --- What stores pay

int64_t ItemRules::SoldFor(const ItemLiveData_New& item, int count) {
    const _TextData_ItemInfo_New* kind = TextDataHolder::GetTextData_ItemInfo().Find(item.index);
    return kind ? SoldFor(*kind, count) : 0;
}
int64_t ItemRules::SoldFor(const _TextData_ItemInfo_New& kind, int count) {
    // iItem_DealType is a set of flags, so selling is tested as a bit, not by equality.
    return kind.iItem_DealType & ItemDeal::Sell ? PaidFor(kind.iItem_SellingPrice, count) : 0;
}

// --- Whether what an item creates finds a place

bool ItemRules::CheckItemUseInventoryCnt_New(int id, int _Count) {
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(id);
    if (!row) return false;
    // Pieces that fit onto stacks already there need no place, so this can pass with a full bag.
    // RoomFor is asked for pieces that aren't bound. The contents of a package are tested
    // separately below, not added: with 3 free places, a package that takes 1 and contents that
    // take 3 both pass.
    if (FreePlaces() < RoomFor(*row).PlacesFor(_Count)) return false;
    // Whoever makes packages has room to open one of them.
    return ItemDetailType{row->iItem_DetailType} != ItemDetailType::Package_Item ||
           FreePlaces() >= PlacesForPackages(row->iSpecialIndex, 1);
}
