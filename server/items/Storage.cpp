// The storage, which all characters of an account share. The answers show the storage; changes of the bag are sent item
// by item.
#include "protocol/ItemRights.h"
#include "protocol/Items.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/Items.h"
#include "server/Feature.h"
#include "server/items/Bag.h"
#include "tables/ResultCodes.h"

namespace Server {

namespace {
struct Move {
    int Result = SUCCESS;
    ItemInfo_New Stack; // the stack where it is now
};
} // namespace

static Move Store(GameServer& server, Session& session, const ItemStorageSlot& what) {
    Hero& hero = *session.Playing->Self;
    Account& account = server.accounts.Of(session.Account);
    OwnedItem* item = hero.Find(what.u64ItemUnique);
    if (!item) return {ENUM_ALL_ERROR_STORAGE_TRADE_UNIQUE, {}};
    const ItemKind& kind = server.world.Items.at(item->Index);
    if (!hero.IsSpare(*item) || !MayDeal(item->AsDealt(kind), ItemDeal::Store))
        return {ENUM_ALL_ERROR_STORAGE_TRADE_TRADE, {}};
    if (what.iItemCnt < 1 || what.iItemCnt > item->Count) return {ENUM_ALL_ERROR_STORAGE_TRADE_COUNT, {}};
    const ItemInfo_New stored = Transfer(*session.Playing, *item, what.iItemCnt, [&](const OwnedItem& moved) {
        return Put(moved, kind, account.Storage, account.Storage.Count() < account.StoragePlaces);
    });
    if (stored.i64unique == 0) return {ENUM_ALL_ERROR_STORAGE_TRADE_FULL, {}};
    if (item->Count == 0) hero.Remove(what.u64ItemUnique);
    return {SUCCESS, stored};
}
static Move Fetch(GameServer& server, Session& session, const ItemStorageSlot& what) {
    const World& world = server.world;
    Hero& hero = *session.Playing->Self;
    List<OwnedItem>& storage = server.accounts.Of(session.Account).Storage;
    OwnedItem* item = storage.Find([&](const OwnedItem& each) { return each.Unique == what.u64ItemUnique; });
    if (!item) return {ENUM_ALL_ERROR_STORAGE_TRADE_UNIQUE, {}};
    if (what.iItemCnt < 1 || what.iItemCnt > item->Count) return {ENUM_ALL_ERROR_STORAGE_TRADE_COUNT, {}};
    const ItemKind& kind = world.Items.at(item->Index);
    if (what.iItemCnt > hero.MostToCarry(world, kind)) return {ENUM_ALL_ERROR_STORAGE_TRADE_MASS, {}};
    const ItemInfo_New carried = Transfer(*session.Playing, *item, what.iItemCnt,
                                          [&](const OwnedItem& moved) { return hero.Carry(moved, kind); });
    if (carried.i64unique == 0) return {ENUM_ALL_ERROR_STORAGE_TRADE_FULL, {}};
    storage.RemoveAll([](const OwnedItem& each) { return each.Count == 0; });
    return {SUCCESS, carried};
}
static bool TakesOut(int type) {
    return (type & StorageMove::TakesOut) != 0;
}

// Moves all these items, or none if one of them can't be moved. Returns what has become of the last one. Only the items
// are put back, so whatever else a move brings or costs follows once all of them have moved.
static Move MoveAll(GameServer& server, Session& session, int type, const List<ItemStorageSlot>& items) {
    List<OwnedItem>& bag = session.Playing->Self->Items;
    List<OwnedItem>& storage = server.accounts.Of(session.Account).Storage;
    const List<OwnedItem> bagBefore = bag, storageBefore = storage;
    Move last;
    for (const ItemStorageSlot& what : items) {
        last = (TakesOut(type) ? Fetch : Store)(server, session, what);
        if (last.Result == SUCCESS) continue;
        bag = bagBefore;
        storage = storageBefore;
        return last;
    }
    return last;
}

static void TradeMany(GameServer& server, Session& session, const CP_STORAGE_TRADE_MANY& request) {
    const List<OwnedItem> bagBefore = session.Playing->Self->Items;
    List<ItemStorageSlot> items;
    for (const ItemStorageSlot& what : request.itemStorageSlot)
        if (what.u64ItemUnique != 0) items.Add(what);
    SP_STORAGE_TRADE_MANY answer;
    answer.iType = request.iType;
    answer.iResult = MoveAll(server, session, request.iType, items).Result;
    const List<OwnedItem>& storage = server.accounts.Of(session.Account).Storage;
    for (int i = 0; i < storage.Count(); i++) answer.stStorageInfo[i] = storage[i].Record();
    session.Send(answer);
    TellOfBag(*session.Playing, bagBefore);
}

// Moves a stack or a part of it. An item that is taken out is sent with the answer alone: by that the client puts it
// into the bag.
static void TradeOne(GameServer& server, Session& session, const CP_Storage_Trade& request) {
    const List<OwnedItem> before = session.Playing->Self->Items;
    const Move move = MoveAll(server, session, request.iType, {request.ItemStorageSlot});
    SP_Storage_Trade answer;
    answer.iType = request.iType;
    answer.ItemInfo = move.Stack;
    session.Send(answer, move.Result);
    if (move.Result == SUCCESS && !TakesOut(request.iType)) TellOfBag(*session.Playing, before);
}

static const Answers<TradeMany, TradeOne> requestsOfStorage(Stage::Playing);

} // namespace Server
