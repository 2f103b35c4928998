/*
 * Holds one row of settings for each action that gathers many items, so that the window can follow
 * a row instead of knowing the actions. Of looks the row up. Its function pointers then decide
 * whether an item may be chosen, whether it may come off the list again, and which dialog asks for
 * the number. Items tells from the same row whether the bag or the storage is searched.
 */
#include "ui/inventory/BulkUse.h"

#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "protocol/enums/Items.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/OpenWindows.h"
#include "ui/inventory/UICon_Inven.h"
#include "ui/shops/UICon_Store.h"

namespace {
// The general check comes first, and an open store can only narrow its answer. While no store is
// open, the general check decides alone. With `tells` false the answer comes without a message.
bool IsBoughtHere(const BulkUse::Item& item, bool tells) {
    const auto store = Opened<UICon_Store>(enum_UICon::UICon_Store); // a store doesn't buy every kind of item
    const bool can = ItemLiveData_New::CheckCanSellAll(item) &&
                     (!store || TextDataHolder::GetTextData_ItemInfo().SellTypeCheck(item->index, store->_iShopType));
    if (!can && tells) ToastWords("UI.SHOP.ERROR.MSG.6");
    return can;
}
// Items for the clan's armory can be taken off only in the list beside the bag, and not while details of an item are
// open.
bool AreGiftsGivenBack() {
    const auto inventory = Visible<UICon_Inven>(enum_UICon::UICon_Inven);
    if (!inventory || !UIManager::instance->IsUIConActive(enum_UICon::UICon_Confirm_TradeList)) return false;
    // While the bag isn't in the armory's mode, open details don't matter; in that mode they block
    // the return.
    return !inventory->bIsGuildArmoryOpen || !UIManager::instance->IsUIConActive(enum_UICon::UICon_Item_Detail);
}
} // namespace

const BulkUse& BulkUse::Of(enum_TradeListOpenType use) {
    using enum enum_TradeListOpenType;
    // Built at the first call and kept, so the references that Of returns stay valid. A member
    // that a row leaves out has its default from the header: Delete names no Place and so stands
    // BesideBag. The members of a row must follow the order of their declaration.
    static const std::map<enum_TradeListOpenType, BulkUse> uses{
        {NpcShop_Sell,
         {.Title = "UI.TRADELIST.TITLE.TYPE.1",
          .Button = "UI.TRADELIST.BUTTON.TYPE.1",
          .Place = OverLeft,
          .AsksAgain = true,
          .Takes = IsBoughtHere,
          .HowMany = Asks<StragyClass_SingleSell_FromInven>}},
        {NpcShop_Buy,
         {.Title = "UI.TRADELIST.TITLE.TYPE.6",
          .Button = "UI.TRADELIST.BUTTON.TYPE.6",
          .Place = OverRight,
          .Kinds = KindBoxes::None,
          .HasExclusions = false}},
        {Storage,
         {.Title = "UI.TRADELIST.TITLE.TYPE.2",
          .Button = "UI.TRADELIST.BUTTON.TYPE.2",
          .Place = OverLeft,
          .HasCoin = false,
          .AsksAgain = true,
          .Takes = ItemLiveData_New::CheckCanStorage}},
        {Storage_Back,
         {.Title = "UI.TRADELIST.TITLE.TYPE.3",
          .Button = "UI.TRADELIST.BUTTON.TYPE.3",
          .Place = OverRight,
          .HasCoin = false,
          .FromStorage = true,
          .AsksAgain = true,
          .HowMany = Asks<ItemQuantity_ListedFromStorage>}},
        {Delete,
         {.Title = "UI.TRADELIST.TITLE.TYPE.4",
          .Button = "UI.TRADELIST.BUTTON.TYPE.4",
          .OfBag = true,
          .Destroys = true,
          .Takes = ItemLiveData_New::CheckCanDelete}},
        {Scrap,
         {.Title = "UI.TRADELIST.TITLE.TYPE.5",
          .Button = "UI.TRADELIST.BUTTON.TYPE.5",
          .OfBag = true,
          .Destroys = true,
          .Takes = ItemLiveData_New::CheckCanScrap,
          .ShowsYield = true}},
        {GuildArmory,
         {.Title = "UI.MUNPA.GuildArmory.AddConfirm.2",
          .Button = "UI.MUNPA.GuildArmory.AddConfirm.1",
          .Nothing = "UI.MUNPA.GuildArmory.AnyEquipment",
          .Place = BesideSmallBag,
          .Kinds = KindBoxes::OnlyEquipment,
          .OfBag = true,
          .Takes = ItemLiveData_New::CheckCanGuildArmory,
          .GivesBack = AreGiftsGivenBack}},
    };
    // An action without a row gets the defaults: both title and button read "Error", and as Takes
    // is null, it refuses no item.
    static const BulkUse none{};
    const auto found = uses.find(use);
    return found == uses.end() ? none : found->second;
}

const Dictionary<uint64_t, BulkUse::Item>& BulkUse::Items() const {
    // Only Storage_Back sets FromStorage; the other rows and the defaults read the bag.
    return FromStorage ? Game().warehouseItems_New : Game().inventoryItems_New;
}
