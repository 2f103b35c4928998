// Requests for the bag and the equipment: wearing, deleting, locking and sorting items, and buying places.
#include "protocol/Items.h"
#include "protocol/Combat.h"
#include "protocol/Growth.h"
#include "protocol/ItemRights.h"
#include "protocol/Shops.h"
#include "server/Feature.h"
#include "server/Table.h"
#include "server/items/Presets.h"

namespace Server {

// Places in the bag belong to the hero, those in the storage to the account.
static void BuyPlaces(GameServer& server, Session& session, const CP_Increace_Inventory& request) {
    using Request = CP_Increace_Inventory;
    Player& player = *session.Playing;
    Hero& hero = *player.Self;
    const bool isStorage = request.iType == Request::Storage;
    // A reference, so the addition below changes the hero or the account itself.
    int& places = isStorage ? server.accounts.Of(session.Account).StoragePlaces : hero.Places;
    // The older bag window sends no number.
    const int count = request.iCount == 0 ? Request::NextBundle(isStorage, places) : request.iCount;
    SP_Increace_Inventory answer;
    answer.iType = request.iType;
    // Most is indexed by isStorage: 0 for the bag, 1 for the storage. If it were 100 and the
    // player had 90 places, counts from 1 to 10 would pass. Pay is reached only after this test,
    // so a refused number costs nothing.
    const bool areLeft = count >= 1 && count <= Request::Most[isStorage] - places;
    const bool isPaid = areLeft && Pay(player, Currency::Diamonds, Request::PriceOf(isStorage, places, places + count));
    if (isPaid)
        places += count;
    else
        answer.iResult = ENUM_ALL_ERROR_FAILED;
    // Told on failure, too, and then it is the unchanged number.
    answer.iInvenCnt = places;
    session.Send(answer);
}

// Sends the refusal itself, so a caller that gets true only has to return.
static bool RefuseStunned(GameServer& server, Session& session) {
    const bool isStunned = IsStunned(*session.Playing, server.world);
    if (isStunned) server.Refuse(session, ENUM_ALL_ERROR_MOVE_TILE_MOVE_DEBUFF);
    return isStunned;
}

// Wears an item in the preset in use. An occupied place is refused and not exchanged, so what is
// worn there has to come off first.
static void Equip(GameServer& server, Session& session, const CP_Equip& request) {
    if (RefuseStunned(server, session)) return;
    Hero& hero = *session.Playing->Self;
    const OwnedItem* item = hero.Find(request.u64ItemUnique);
    const ItemKind* kind = item ? &server.world.Items.at(item->Index) : nullptr;
    auto& worn = hero.Worn[static_cast<size_t>(hero.Set)];
    // The order matters: kind may be null, and CanWear is asked before Place serves as an index.
    // The unchecked access below relies on at having accepted the same place here.
    const bool isPlaceFree = kind && hero.CanWear(*kind) && worn.at(static_cast<size_t>(kind->Place)) == 0;
    if (!isPlaceFree) return server.Refuse(session, ENUM_ALL_ERROR_FAILED);
    worn[static_cast<size_t>(kind->Place)] = item->Unique;
    SP_myEquip answer;
    answer.iEquipPos = kind->Place;
    answer.balanceInfo = hero.Balance(server.world);
    answer.u64ItemUnique = item->Unique;
    session.Send(answer);
}

static void Dequip(GameServer& server, Session& session, const CP_Dequip& request) {
    if (RefuseStunned(server, session)) return;
    Hero& hero = *session.Playing->Self;
    if (!hero.IsWearing(request.u64ItemUnique)) return server.Refuse(session, ENUM_ALL_ERROR_FAILED);
    auto& worn = hero.Worn[static_cast<size_t>(hero.Set)];
    // The request names the item and not its place, so the number is searched for. 0 marks a free
    // place, which is what Equip looks for.
    std::replace(worn.begin(), worn.end(), request.u64ItemUnique, uint64_t{0});
    SP_myDequip answer;
    answer.balanceInfo = hero.Balance(server.world);
    answer.u64ItemUnique = request.u64ItemUnique;
    session.Send(answer);
    // The stats may have sunk with the item, so health is limited once it is off.
    LimitHealth(*session.Playing, server.world);
}

// Unlike CP_USER_PRESET (Presets.cpp), this request also serves riders: a change of class takes off the gear of all
// presets with it. The older window of equipment, which sends it, too, refuses them itself.
static void ChangeSet(GameServer& server, Session& session, const CP_Equip_Set& request) {
    Hero& hero = *session.Playing->Self;
    const int why = WhyNotUsePreset(server, session, request.iSetNum);
    if (why != SUCCESS) return server.Refuse(session, why);
    UsePreset(server, session, request.iSetNum);
    SP_Equip_Set answer;
    answer.iSetNum = hero.Set;
    answer.balanceInfo = hero.Balance(server.world);
    session.Send(answer);
}

// Serves both requests for deleting, and sends an answer or a refusal for each item.
static void Delete(GameServer& server, Session& session, uint64_t unique, int count) {
    Hero& hero = *session.Playing->Self;
    OwnedItem* item = hero.Find(unique);
    if (!item || count <= 0) return server.Refuse(session, ENUM_ALL_ERROR_ITEM_DEL_FAIL);
    if (!hero.IsSpare(*item)) return server.Refuse(session, ENUM_ALL_ERROR_ITEM_DEL_LOCK);
    if (!MayDeal(item->AsDealt(server.world.Items.at(item->Index)), ItemDeal::Delete))
        return server.Refuse(session, ENUM_ALL_ERROR_ITEM_DEL_FAIL);
    // Stands before the count changes, so that it is given the item as it was.
    NoteLoss(hero, server.world, *item);
    // Asking for more than there are takes them all: 8 out of 5 leaves 0.
    item->Count = std::max(0, item->Count - count);
    // The answer is filled in before Remove, after which the item must not be read any more.
    SP_Item_Del answer;
    answer.iItemIndex = item->Index;
    answer.u64ItemUnique = unique;
    answer.i32Count = item->Count;
    if (item->Count == 0) hero.Remove(unique);
    session.Send(answer);
}

static void DeleteItem(GameServer& server, Session& session, const CP_Item_Del& request) {
    Delete(server, session, request.u64ItemUnique, request.i32Item_Count);
}

static void DeleteItems(GameServer& server, Session& session, const CP_Item_Del_Bundle& request) {
    // An empty first entry refuses the whole request, while later empty ones are skipped. The
    // others are handled one by one, so a refused item doesn't keep the next from being deleted.
    if (request.itemDel[0].ui64DelUnique == 0) return server.Refuse(session, ENUM_ALL_ERROR_ITEM_DEL_FAIL);
    for (const auto& item : request.itemDel)
        if (item.ui64DelUnique != 0) Delete(server, session, item.ui64DelUnique, item.i32DelCount);
}

// Switches the lock over at each request, unlike LockGem, which sets the state asked for. Sending
// it twice brings back the old state.
static void LockItem(GameServer& server, Session& session, const CP_Item_Lock& request) {
    OwnedItem* item = session.Playing->Self->Find(request.u64ItemUnique);
    if (!item) return server.Refuse(session, ENUM_ALL_ERROR_FAILED);
    item->IsLocked = !item->IsLocked;
    SP_Item_Lock answer;
    answer.iResult = item->IsLocked; // whether the item is locked now
    answer.u64ItemUnique = item->Unique;
    session.Send(answer);
}

// Sorts the bag or the storage by the items' index.
template <typename Answer>
static void Sort(Session& session, List<OwnedItem>& items) {
    items.Sort([](const OwnedItem& a, const OwnedItem& b) { return a.Index < b.Index; });
    Answer answer;
    // The array in the answer must have room for as many numbers as the list has items.
    for (int i = 0; i < items.Count(); i++) answer.u64ItemUnique[i] = items[i].Unique;
    session.Send(answer);
}
static void SortItems(GameServer&, Session& session, const CP_Item_Sort&) {
    Sort<SP_Item_Sort>(session, session.Playing->Self->Items);
}
static void SortStorage(GameServer& server, Session& session, const CP_Storage_Sort&) {
    Sort<SP_Storage_Sort>(session, server.accounts.Of(session.Account).Storage);
}

// Takes away at most one item at a time, the first found whose time is over. Further ones wait for
// the next second.
static const EachSecond ageing([](GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const OwnedItem* gone = hero.Items.Find([&](const OwnedItem& item) { return item.IsOver(server.Clock()); });
    if (!gone) return;
    // Has to be asked before HandIn, which takes the item away and leaves the pointer unfit for
    // use. Only the loss of a worn item changes the stats.
    const bool isWorn = hero.IsWearing(gone->Unique);
    HandIn(*session.Playing, gone->Unique, gone->Count);
    if (!isWorn) return;
    TellNewStats(*session.Playing, server.world);
});

static const Answers<Equip, Dequip, ChangeSet, DeleteItem, DeleteItems, LockItem, SortItems>
    requestsWhileLoadingOfItems(Stage::Loading);
static const Answers<BuyPlaces, SortStorage> requestsWhilePlayingOfItems(Stage::Playing);

} // namespace Server
