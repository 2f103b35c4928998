// The storage, which all characters of an account share. The client hears of the storage in the answers, and of its bag
// item by item; only a single thing that it takes back is told by the answer alone.
#include "game/enums/Items.h"
#include "protocol/Items.h"
#include "server/Bag.h"
#include "server/GameServer.h"
#include "tables/ResultCodes.h"

namespace Server {

// When it is set, things go from the storage to the bag by Fetch; otherwise Store takes them the
// other way.
static constexpr int Leaving = 1; // a bit of the trade's type

// What becomes of it there has a number of its own, unless the whole stack goes.
ItemInfo_New GameServer::Transfer(OwnedItem& item, int count, List<OwnedItem>& to, int places) {
    // Works on a copy, so the source is untouched until the place is certain.
    OwnedItem moved = item;
    moved.Count = count;
    // Of a stack of 100, 30 that are moved get a new number and the 70 that stay keep the old one.
    if (count < item.Count) moved.Unique = accounts.NextItem()++;
    const OwnedItem* there = Put(moved, world.Items.at(item.Index), to, places);
    // The empty record has the number 0, by which Store and Fetch know that there was no room.
    if (!there) return {};
    // This may leave a stack of 0; the caller has to remove it.
    item.Count -= count;
    return there->Record();
}

int GameServer::Store(Session& session, const ItemStorageSlot& what) {
    Hero& hero = *session.Playing->Self;
    Account& account = accounts.Of(session.Account);
    OwnedItem* item = hero.Find(what.u64ItemUnique);
    if (!item) return ENUM_ALL_ERROR_STORAGE_TRADE_UNIQUE;
    // What is locked, belongs to a set or isn't meant for the storage stays in the bag.
    if (item->IsLocked || hero.IsInAnySet(item->Unique) || !world.Items.at(item->Index).IsStored)
        return ENUM_ALL_ERROR_STORAGE_TRADE_TRADE;
    // Transfer doesn't check the count itself; beyond these bounds it would leave or make stacks
    // below zero.
    if (what.iItemCnt < 1 || what.iItemCnt > item->Count) return ENUM_ALL_ERROR_STORAGE_TRADE_COUNT;
    const ItemInfo_New stored = Transfer(*item, what.iItemCnt, account.Storage, account.StoragePlaces);
    if (stored.i64unique == 0) return ENUM_ALL_ERROR_STORAGE_TRADE_FULL;
    if (item->Count == 0) hero.Remove(what.u64ItemUnique);
    return SUCCESS;
}

int GameServer::Fetch(Session& session, const ItemStorageSlot& what) {
    Hero& hero = *session.Playing->Self;
    List<OwnedItem>& storage = accounts.Of(session.Account).Storage;
    OwnedItem* item = storage.Find([&](const OwnedItem& each) { return each.Unique == what.u64ItemUnique; });
    if (!item) return ENUM_ALL_ERROR_STORAGE_TRADE_UNIQUE;
    if (what.iItemCnt < 1 || what.iItemCnt > item->Count) return ENUM_ALL_ERROR_STORAGE_TRADE_COUNT;
    // Reckoned in 64 bits, because the count times the weight may not fit an int: 50000 * 100000
    // is 5000000000. Exactly the most load is still allowed.
    if (hero.Load(world) + int64_t{world.Items.at(item->Index).Weight} * what.iItemCnt > hero.MostLoad(world))
        return ENUM_ALL_ERROR_STORAGE_TRADE_MASS;
    const ItemInfo_New carried = Transfer(*item, what.iItemCnt, hero.Items, hero.Places);
    if (carried.i64unique == 0) return ENUM_ALL_ERROR_STORAGE_TRADE_FULL;
    // A stack that was fetched whole has a count of 0 by now. The item pointer must not be used
    // after this.
    storage.RemoveAll([](const OwnedItem& each) { return each.Count == 0; });
    return SUCCESS;
}

// Compares the bag with an earlier copy by item number. A stack that went from 10 to 7 is told as
// a removal with 7 left, one that went from 10 to 12 as an item with its new record, and an
// unchanged one not at all.
void GameServer::TellOfBag(Session& session, const List<OwnedItem>& before) {
    Hero& hero = *session.Playing->Self;
    std::map<uint64_t, int> counts;
    for (const OwnedItem& item : before) {
        counts[item.Unique] = item.Count;
        const OwnedItem* left = hero.Find(item.Unique);
        if (left && left->Count >= item.Count) continue;
        SP_Item_Del news;
        news.iItemIndex = item.Index;
        news.u64ItemUnique = item.Unique;
        // This is what is left, not what was taken.
        news.i32Count = left ? left->Count : 0;
        session.Send(news);
    }
    for (const OwnedItem& item : hero.Items) {
        const auto known = counts.find(item.Unique);
        if (known != counts.end() && known->second >= item.Count) continue;
        SP_Item news;
        news.iType = ToKeep + (known == counts.end() ? 0 : 2); // new, or more of it
        news.item = item.Record();
        session.Send(news);
    }
}

// All or nothing.
void GameServer::TradeMany(Session& session, const CP_STORAGE_TRADE_MANY& request) {
    Hero& hero = *session.Playing->Self;
    Account& account = accounts.Of(session.Account);
    // Store and Fetch change both sides at once, so both are copied before the first trade.
    const Hero heroBefore = hero;
    const List<OwnedItem> storageBefore = account.Storage;
    SP_STORAGE_TRADE_MANY answer;
    answer.iType = request.iType;
    for (const ItemStorageSlot& what : request.itemStorageSlot) {
        // Empty slots have the number 0. After a failure the others are passed over, and its code
        // stays in the answer.
        if (what.u64ItemUnique == 0 || answer.iResult != SUCCESS) continue;
        answer.iResult = (request.iType & Leaving) != 0 ? Fetch(session, what) : Store(session, what);
    }
    if (answer.iResult != SUCCESS) {
        // Puts everything back, also what earlier slots had moved successfully.
        hero = heroBefore;
        account.Storage = storageBefore;
    }
    // The storage goes out whole, after a failure as it was before.
    for (int i = 0; i < account.Storage.Count(); i++) answer.stStorageInfo[i] = account.Storage[i].Record();
    session.Send(answer);
    // After a failure the bag equals its copy, so nothing is told here.
    TellOfBag(session, heroBefore.Items);
}

void GameServer::SortStorage(Session& session, const CP_Storage_Sort&) {
    List<OwnedItem>& items = accounts.Of(session.Account).Storage;
    // The new order stays in the storage, and the answer lists the item numbers in that order.
    items.Sort([](const OwnedItem& a, const OwnedItem& b) { return a.Index < b.Index; });
    SP_Storage_Sort answer;
    for (int i = 0; i < items.Count(); i++) answer.u64ItemUnique[i] = items[i].Unique;
    session.Send(answer);
}

} // namespace Server
