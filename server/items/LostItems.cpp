/*
 * Takes an item from a player who dies twice within ten minutes, and keeps it for seven days,
 * during which he can buy it back. LoseItem moves it from the bag to the hero's LostItems; BuyBack
 * returns it for diamonds or coins. Both work on the same list, in which CanComeBack tells what
 * can still be had and Record names the price.
 */
#include "server/items/LostItems.h"

#include "protocol/Shops.h"
#include "server/Days.h"
#include "server/ForTrying.h"
#include "server/field/Deaths.h"
#include "server/items/Bag.h"
#include "tables/ResultCodes.h"

namespace Server {

bool LostItem::CanComeBack(const World& world, uint32_t now) const {
    return EndsAt > now && world.Items.contains(Item.Index);
}
// Ask CanComeBack first, as at throws for an item that the tables lack.
RestoreItem LostItem::Record(const World& world) const {
    const RestorePrice price = PriceToRestore(world.Items.at(Item.Index));
    RestoreItem record;
    record.ItemInfo = Item.Record();
    record.limitTime = EndsAt;
    record.CashCost = price.Diamonds;
    record.CoinCost = price.Coins;
    return record;
}

const LostItem* LoseItem(Player& player, const World& world) {
    constexpr uint32_t Soon = 10 * Days::Minute, KeptFor = 7 * Days::Day;
    const int spared = ForTrying::IsGiven ? 0 : 20; // the level below which players lose no items
    const Hero& hero = *player.Self;
    const uint32_t now = player.Clock();
    LostItems& lost = player.Self->Of<LostItems>();
    // Notes this death even if nothing gets lost, so each is measured from the one before: of
    // deaths at minutes 0, 8 and 16, the last two fall within the time.
    const bool fallsAgain = now - std::exchange(lost.DiedAt, now) < Soon;
    lost.Items.RemoveAll([&](const LostItem& item) { return item.EndsAt <= now; });
    // when as many are lost as the client can list, no more are taken
    const bool isListFull = lost.Items.Count() >= SP_RestoreInfo::MostOfEach;
    if (hero.Level < spared || !fallsAgain || isListFull) return nullptr;
    // What he has got last, as a rule on this hunt, is the least loss. It is found by its number, as he may have sorted
    // the bag.
    const OwnedItem* newest = nullptr;
    for (const OwnedItem& item : hero.Items)
        if (world.Items.at(item.Index).IsWorn && item.EndsAt == 0 && hero.IsSpare(item) &&
            (!newest || item.Unique > newest->Unique))
            newest = &item;
    if (!newest) return nullptr;
    // Copied before HandIn, since newest points into the bag.
    lost.Items.Add({*newest, now + KeptFor});
    HandIn(player, newest->Unique, newest->Count);
    return &lost.Items.Last();
}

int BuyBack(Player& player, const World& world, uint64_t unique, bool forDiamonds) {
    Hero& hero = *player.Self;
    List<LostItem>& items = hero.Of<LostItems>().Items;
    const LostItem* found = items.Find(
        [&](const LostItem& lost) { return lost.Item.Unique == unique && lost.CanComeBack(world, player.Clock()); });
    if (!found) return ENUM_ALL_ERROR_FAILED;
    const RestoreItem offer = found->Record(world);
    const Currency currency = forDiamonds ? Currency::Diamonds : Currency::Coins;
    const int price = forDiamonds ? offer.CashCost : offer.CoinCost;
    if (!CanPay(hero, currency, price)) return ENUM_ALL_ERROR_CASH_BUY_ERROR_COST;
    const List<OwnedItem> before = hero.Items;
    // Carry comes before Pay, so a full bag costs nothing and the item stays in the list.
    if (!hero.Carry(found->Item, world.Items.at(found->Item.Index), player.Link.server.accounts))
        return ENUM_ALL_ERROR_ITEM_PICKUP_INVENFULL_ERROR;
    // Ends the use of found, which points into this list; the price was copied before.
    items.RemoveAll([&](const LostItem& lost) { return lost.Item.Unique == unique; });
    Pay(player, currency, price);
    TellOfBag(player, before);
    return SUCCESS;
}

} // namespace Server
