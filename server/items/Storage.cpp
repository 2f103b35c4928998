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
    List<ItemInfo_New> Stacks; // where the pieces lie now
};
} // namespace

// places: what Put has returned for these items
static Move MovedTo(const List<OwnedItem>& items, const std::optional<List<int>>& places) {
    if (!places) return {ENUM_ALL_ERROR_STORAGE_TRADE_FULL, {}};
    Move move;
    for (const int place : *places) move.Stacks.Add(items[place].Record());
    return move;
}

static Move Store(GameServer& server, Session& session, const ItemStorageSlot& what) {
    Hero& hero = *session.Playing->Self;
    Account& account = server.accounts.Of(session.Account);
    OwnedItem* item = hero.Find(what.u64ItemUnique);
    if (!item) return {ENUM_ALL_ERROR_STORAGE_TRADE_UNIQUE, {}};
    const ItemKind& kind = server.world.Items.at(item->Index);
    if (!hero.IsSpare(*item) || !MayDeal(item->AsDealt(kind), ItemDeal::Store))
        return {ENUM_ALL_ERROR_STORAGE_TRADE_TRADE, {}};
    if (what.iItemCnt < 1 || what.iItemCnt > item->Count) return {ENUM_ALL_ERROR_STORAGE_TRADE_COUNT, {}};
    const OwnedItem pieces = SplitOff(*session.Playing, *item, what.iItemCnt);
    if (item->Count == 0) hero.Remove(what.u64ItemUnique);
    const int freePlaces = account.StoragePlaces - account.Storage.Count();
    return MovedTo(account.Storage, Put(pieces, kind, account.Storage, freePlaces, &server.accounts));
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
    const OwnedItem pieces = SplitOff(*session.Playing, *item, what.iItemCnt);
    storage.RemoveAll([](const OwnedItem& each) { return each.Count == 0; });
    return MovedTo(hero.Items, hero.Carry(pieces, kind, server.accounts));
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
    if (move.Result != SUCCESS) return session.Send(answer, move.Result);
    for (const ItemInfo_New& stack : move.Stacks) {
        answer.ItemInfo = stack;
        session.Send(answer);
    }
    if (!TakesOut(request.iType)) TellOfBag(*session.Playing, before);
}

static const Answers<TradeMany, TradeOne> requestsOfStorage(Stage::Playing);

} // namespace Server
