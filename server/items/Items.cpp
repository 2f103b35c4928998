// Items in the bag and on the body.
#include "protocol/Items.h"
#include "protocol/Combat.h"
#include "protocol/Growth.h"
#include "protocol/Shops.h"
#include "server/Feature.h"
#include "server/Table.h"
#include "server/items/Presets.h"

namespace Server {

namespace {
// What taking things apart gives, mostly by their rank.
struct Scraps {
    struct Yield {
        int Item = 0, Count = 0, Chance = 0; // in parts of 1,000,000
    };
    explicit Scraps(const World& world) {
        constexpr int equipment = 0, skillBooks = 1;
        for (const Table::Row& row : world.ClientTable("ItemDisassemble").Rows()) {
            const int type = row.Int("type");
            if (type == skillBooks) {
                Lessons[row.Int("rank")] = row.Int("count");
                continue;
            }
            List<Yield>& yields =
                type == equipment ? Yields[row.Int("rank")] : Others[world.KnownItem(row.Int("item"))];
            for (int column = row.Place("gives"); row.Has(column + 2); column += 3)
                yields.Add({world.KnownItem(row.Int(column)), row.Int(column + 1), row.Int(column + 2)});
        }
    }
    std::map<int, List<Yield>> Yields; // of what is worn
    std::map<int, List<Yield>> Others; // of other things, by the item
    std::map<int, int> Lessons;        // the training in skill books
};
} // namespace

static void BuyPlaces(GameServer& server, Session& session, const CP_Increace_Inventory& request) {
    using Request = CP_Increace_Inventory;
    const int count = request.iCount == 0 ? Request::Bundle : request.iCount; // the older bag names none
    Player& player = *session.Playing;
    Hero& hero = *player.Self;
    const bool isStorage = request.iType == Request::Storage;
    int& places = isStorage ? server.accounts.Of(session.Account).StoragePlaces : hero.Places;
    SP_Increace_Inventory answer;
    answer.iType = request.iType;
    const bool areLeft = count >= 1 && count <= Request::Most[isStorage] - places;
    const bool isPaid = areLeft && Pay(player, Currency::Diamonds, count * Request::PriceEach);
    if (isPaid)
        places += count;
    else
        answer.iResult = ENUM_ALL_ERROR_FAILED;
    answer.iInvenCnt = places;
    session.Send(answer);
}

static void Equip(GameServer& server, Session& session, const CP_Equip& request) {
    Hero& hero = *session.Playing->Self;
    const OwnedItem* item = hero.Find(request.u64ItemUnique);
    const ItemKind* kind = item ? &server.world.Items.at(item->Index) : nullptr;
    auto& worn = hero.Worn[static_cast<size_t>(hero.Set)];
    const bool fitsHim = kind && kind->IsWorn && kind->IsFor(hero.Job) && kind->Level <= hero.Level;
    const bool isPlaceFree = fitsHim && worn.at(static_cast<size_t>(kind->Place)) == 0;
    if (!isPlaceFree) return server.Refuse(session, ENUM_ALL_ERROR_FAILED);
    worn[static_cast<size_t>(kind->Place)] = item->Unique;
    SP_myEquip answer;
    answer.iEquipPos = kind->Place;
    answer.balanceInfo = hero.Balance(server.world);
    answer.u64ItemUnique = item->Unique;
    session.Send(answer);
}

static void Dequip(GameServer& server, Session& session, const CP_Dequip& request) {
    Hero& hero = *session.Playing->Self;
    if (!hero.IsWearing(request.u64ItemUnique)) return server.Refuse(session, ENUM_ALL_ERROR_FAILED);
    auto& worn = hero.Worn[static_cast<size_t>(hero.Set)];
    std::replace(worn.begin(), worn.end(), request.u64ItemUnique, uint64_t{0});
    SP_myDequip answer;
    answer.balanceInfo = hero.Balance(server.world);
    answer.u64ItemUnique = request.u64ItemUnique;
    session.Send(answer);
    LimitHealth(*session.Playing, server.world);
}

static void ChangeSet(GameServer& server, Session& session, const CP_Equip_Set& request) {
    Hero& hero = *session.Playing->Self;
    if (!IsOpen(session, request.iSetNum)) return server.Refuse(session, ENUM_ALL_ERROR_PRESET_NUMBER_ERROR);
    UseSet(server, session, request.iSetNum);
    SP_Equip_Set answer;
    answer.iSetNum = hero.Set;
    answer.balanceInfo = hero.Balance(server.world);
    session.Send(answer);
}

static void Delete(GameServer& server, Session& session, uint64_t unique, int count) {
    Hero& hero = *session.Playing->Self;
    OwnedItem* item = hero.Find(unique);
    if (!item || count <= 0) return server.Refuse(session, ENUM_ALL_ERROR_ITEM_DEL_FAIL);
    if (!hero.IsSpare(*item)) return server.Refuse(session, ENUM_ALL_ERROR_ITEM_DEL_LOCK);
    NoteLoss(hero, server.world, *item);
    item->Count = std::max(0, item->Count - count);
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
    if (request.itemDel[0].ui64DelUnique == 0) return server.Refuse(session, ENUM_ALL_ERROR_ITEM_DEL_FAIL);
    for (const auto& item : request.itemDel)
        if (item.ui64DelUnique != 0) Delete(server, session, item.ui64DelUnique, item.i32DelCount);
}

namespace {
// What comes of things that are taken apart.
struct Scrapped {
    std::map<int, int> Gains; // by item
    int Training = 0;
    List<uint64_t> Worn; // things that are gone

    void Gain(const List<Scraps::Yield>& yields, Chance& chance) {
        for (const Scraps::Yield& yield : yields)
            if (chance.Range(1, 1'000'000) <= yield.Chance) Gains[yield.Item] += yield.Count;
    }
};
} // namespace
// What is worn gives materials, as better materials do, and skill books give training. A stack can go in part.
static void Scrap(GameServer& server, Session& session, const OwnedItem& item, int count, Scrapped& all) {
    const Scraps& scraps = server.world.Of<Scraps>();
    const ItemKind& kind = server.world.Items.at(item.Index);
    const uint64_t unique = item.Unique;
    const auto others = scraps.Others.find(kind.Index);
    const auto lesson = scraps.Lessons.find(kind.Rank);
    const auto yields = scraps.Yields.find(kind.Rank);
    if (others != scraps.Others.end()) {
        for (int piece = 0; piece < count; ++piece) all.Gain(others->second, server.chance);
        if (count > 0) HandIn(*session.Playing, unique, count);
    } else if (kind.Teaches() != 0 && lesson != scraps.Lessons.end()) {
        all.Training += lesson->second * count;
        if (count > 0) HandIn(*session.Playing, unique, count);
    } else if (kind.IsWorn && yields != scraps.Yields.end()) {
        all.Gain(yields->second, server.chance);
        all.Worn.Add(unique);
        session.Playing->Self->Remove(unique);
    }
}
static void ScrapItems(GameServer& server, Session& session, const CP_Item_Scrap_Bundle& request) {
    Hero& hero = *session.Playing->Self;
    Scrapped all;
    for (size_t i = 0; i < request.u64ItemUnique.size(); ++i) {
        const uint64_t unique = request.u64ItemUnique[i];
        const OwnedItem* item = unique != 0 ? hero.Find(unique) : nullptr;
        if (!item || item->IsBound || !hero.IsSpare(*item)) continue;
        Scrap(server, session, *item, std::clamp(request.i32ItemCount[i], 0, item->Count), all);
    }
    SP_Item_Scrap_Bundle answer;
    answer.iType = request.type;
    answer.iSkillBookExp = all.Training;
    if (all.Worn.Empty() && all.Gains.empty() && all.Training == 0) answer.iResult = ENUM_ALL_ERROR_FAILED;
    for (int i = 0; i < all.Worn.Count(); ++i) answer.u64_Removed_Unique[i] = all.Worn[i];
    if (all.Training != 0) GiveTraining(*session.Playing, all.Training);
    int place = 0;
    for (const auto& [item, count] : all.Gains) {
        HandItem(*session.Playing, server.world.Items.at(item), count);
        if (!answer.ScrapResult_ItemID.Has(place)) continue;
        answer.ScrapResult_ItemID[place] = item;
        answer.ScrapResult_ItemCount[place] = count;
        ++place;
    }
    session.Send(answer);
}

static void LockItem(GameServer& server, Session& session, const CP_Item_Lock& request) {
    OwnedItem* item = session.Playing->Self->Find(request.u64ItemUnique);
    if (!item) return server.Refuse(session, ENUM_ALL_ERROR_FAILED);
    item->IsLocked = !item->IsLocked;
    SP_Item_Lock answer;
    answer.iResult = item->IsLocked; // the new state
    answer.u64ItemUnique = item->Unique;
    session.Send(answer);
}

// The bag and the storage are put in the same order.
template <typename Answer>
static void Sort(Session& session, List<OwnedItem>& items) {
    items.Sort([](const OwnedItem& a, const OwnedItem& b) { return a.Index < b.Index; });
    Answer answer;
    for (int i = 0; i < items.Count(); i++) answer.u64ItemUnique[i] = items[i].Unique;
    session.Send(answer);
}
static void SortItems(GameServer&, Session& session, const CP_Item_Sort&) {
    Sort<SP_Item_Sort>(session, session.Playing->Self->Items);
}
static void SortStorage(GameServer& server, Session& session, const CP_Storage_Sort&) {
    Sort<SP_Storage_Sort>(session, server.accounts.Of(session.Account).Storage);
}

static const EachSecond ageing([](GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const OwnedItem* gone =
        hero.Items.Find([&](const OwnedItem& item) { return item.EndsAt != 0 && item.EndsAt <= server.Clock(); });
    if (!gone) return;
    const bool isWorn = hero.IsWearing(gone->Unique);
    HandIn(*session.Playing, gone->Unique, gone->Count);
    if (!isWorn) return;
    SendStats(*session.Playing, server.world);
    LimitHealth(*session.Playing, server.world);
});

static const Answers<Equip, Dequip, ChangeSet, DeleteItem, DeleteItems, ScrapItems, LockItem, SortItems>
    requestsWhileLoadingOfItems(Stage::Loading);
static const Answers<BuyPlaces, SortStorage> requestsWhilePlayingOfItems(Stage::Playing);

} // namespace Server
