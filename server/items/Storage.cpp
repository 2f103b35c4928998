// The storage, which all characters of an account share. The answers show the storage; changes of the bag are sent item
// by item.
#include "protocol/Items.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/Items.h"
#include "server/Feature.h"
#include "server/items/Bag.h"
#include "tables/ResultCodes.h"

namespace Server {

// Both return SUCCESS or why not, and set the last parameter to the record of the moved stack.
static int Store(GameServer& server, Session& session, const ItemStorageSlot& what, ItemInfo_New& stored) {
    Hero& hero = *session.Playing->Self;
    Account& account = server.accounts.Of(session.Account);
    OwnedItem* item = hero.Find(what.u64ItemUnique);
    if (!item) return ENUM_ALL_ERROR_STORAGE_TRADE_UNIQUE;
    if (!hero.IsSpare(*item) || !server.world.Items.at(item->Index).IsStored) return ENUM_ALL_ERROR_STORAGE_TRADE_TRADE;
    if (what.iItemCnt < 1 || what.iItemCnt > item->Count) return ENUM_ALL_ERROR_STORAGE_TRADE_COUNT;
    stored = Transfer(*session.Playing, *item, what.iItemCnt, server.world.Items.at(item->Index), account.Storage,
                      account.StoragePlaces);
    if (stored.i64unique == 0) return ENUM_ALL_ERROR_STORAGE_TRADE_FULL;
    if (item->Count == 0) hero.Remove(what.u64ItemUnique);
    return SUCCESS;
}

static int Fetch(GameServer& server, Session& session, const ItemStorageSlot& what, ItemInfo_New& carried) {
    Hero& hero = *session.Playing->Self;
    List<OwnedItem>& storage = server.accounts.Of(session.Account).Storage;
    OwnedItem* item = storage.Find([&](const OwnedItem& each) { return each.Unique == what.u64ItemUnique; });
    if (!item) return ENUM_ALL_ERROR_STORAGE_TRADE_UNIQUE;
    if (what.iItemCnt < 1 || what.iItemCnt > item->Count) return ENUM_ALL_ERROR_STORAGE_TRADE_COUNT;
    if (hero.Load(server.world) + int64_t{server.world.Items.at(item->Index).Weight} * what.iItemCnt >
        hero.MostLoad(server.world))
        return ENUM_ALL_ERROR_STORAGE_TRADE_MASS;
    carried =
        Transfer(*session.Playing, *item, what.iItemCnt, server.world.Items.at(item->Index), hero.Items, hero.Places);
    if (carried.i64unique == 0) return ENUM_ALL_ERROR_STORAGE_TRADE_FULL;
    storage.RemoveAll([](const OwnedItem& each) { return each.Count == 0; });
    return SUCCESS;
}

static int MoveThing(GameServer& server, Session& session, int type, const ItemStorageSlot& what, ItemInfo_New& moved) {
    if ((type & StorageMove::TakesOut) != 0) return Fetch(server, session, what, moved);
    return Store(server, session, what, moved);
}

// Moves all items of the request, or none if one of them can't be moved.
static void TradeMany(GameServer& server, Session& session, const CP_STORAGE_TRADE_MANY& request) {
    Hero& hero = *session.Playing->Self;
    Account& account = server.accounts.Of(session.Account);
    const Hero heroBefore = hero;
    const List<OwnedItem> storageBefore = account.Storage;
    SP_STORAGE_TRADE_MANY answer;
    answer.iType = request.iType;
    for (const ItemStorageSlot& what : request.itemStorageSlot) {
        if (what.u64ItemUnique == 0 || answer.iResult != SUCCESS) continue;
        ItemInfo_New moved;
        answer.iResult = MoveThing(server, session, request.iType, what, moved);
    }
    if (answer.iResult != SUCCESS) {
        hero = heroBefore;
        account.Storage = storageBefore;
    }
    for (int i = 0; i < account.Storage.Count(); i++) answer.stStorageInfo[i] = account.Storage[i].Record();
    session.Send(answer);
    TellOfBag(*session.Playing, heroBefore.Items);
}

// Moves a stack or a part of it. An item that is taken out is sent with the answer alone.
static void TradeOne(GameServer& server, Session& session, const CP_Storage_Trade& request) {
    const List<OwnedItem> before = session.Playing->Self->Items;
    const bool isLeaving = (request.iType & StorageMove::TakesOut) != 0;
    SP_Storage_Trade answer;
    ItemInfo_New moved;
    answer.iType = request.iType;
    answer.iResult = MoveThing(server, session, request.iType, request.ItemStorageSlot, moved);
    answer.ItemInfo = moved;
    session.Send(answer);
    if (answer.iResult == SUCCESS && !isLeaving) TellOfBag(*session.Playing, before);
}

static const Answers<TradeMany, TradeOne> requestsOfStorage(Stage::Playing);

} // namespace Server
