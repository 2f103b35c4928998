#include "server/items/Packages.h"
#include "protocol/Items.h"
#include "protocol/enums/Items.h"
#include "server/Feature.h"
#include "server/Table.h"
#include "server/items/Bag.h"

namespace Server {

// For equipment, the tables' number says how far the piece is enhanced; for other items, how many there are.
static Choice ChoiceOf(const World& world, int item, int number, bool isBound) {
    if (world.Items.at(world.KnownItem(item)).IsWorn) return {.Item = item, .Step = number, .IsBound = isBound};
    return {.Item = item, .Count = number, .IsBound = isBound};
}
static void GiveChoice(Player& player, const World& world, const Choice& choice) {
    const ItemKind& kind = world.Items.at(choice.Item);
    HandItem(player, kind, choice.Count, choice.IsBound ? Origin::Bound : Origin::Sold, choice.Step);
}

// The table has three columns for each item: its index for each class, the numbers, and whether it is bound.
Packages::Packages(const World& world) {
    for (const Table::Row& row : world.ClientTable("PackageInfo").Rows())
        for (int column = row.Place("items1"); row.Has(column + 1) && row.Text(column) != "0"; column += 3) {
            const List<int> bound = row.Ints(column + 2);
            int job = 1;
            for (const auto& [item, number] : row.Pairs(column, column + 1)) {
                All[{row.Int("package"), job}].Add(ChoiceOf(world, item, number, bound[job - 1] != 0));
                ++job;
            }
        }
}

namespace {
// The boxes from which players choose one item.
struct Boxes {
    explicit Boxes(const World& world) {
        for (const Table::Row& row : world.ClientTable("SelectBoxInfo").Rows())
            All[row.Int("box")].Add(ChoiceOf(world, row.Int("item"), row.Int("count"), row.Int("bound") != 0));
    }
    std::map<int, List<Choice>> All;
};
// The boxes with random contents. Clients show the chances of most of them.
struct Surprises {
    explicit Surprises(const World& world) {
        std::set<int> groups;
        for (const auto& [index, kind] : world.Items)
            if (kind.Is(ItemDetailType::Random_Box)) groups.insert(kind.Contents());
        for (const Table::Row& row : world.ClientTable("GachaRateInfo").Rows())
            if (const int group = row.Int("group"); groups.contains(group))
                All[group].Add({{world.KnownItem(row.Int("outcome")), row.Int("count")}, row.Int("probability")});
    }
    struct Surprise {
        Choice What;
        int Share = 0;
    };
    std::map<int, List<Surprise>> All;
};
} // namespace

// Whether the bag has room for the contents of `count` packages.
static bool HasRoomFor(const auto& contents, int count, bool isLast, const Hero& hero, const World& world) {
    Belongings tried = hero;
    if (isLast) ++tried.Places; // the last package frees its own place
    for (const Choice& content : contents)
        for (int i = 0; i < count; i++)
            if (!tried.TryToCarry({.Index = content.Item, .Count = content.Count, .IsBound = content.IsBound},
                                  world.Items.at(content.Item)))
                return false;
    return true;
}

// Whether the bag has room for whatever can be in so many surprises: a place for each of them, or else room for all
// things that can come out. It is asked before anything is drawn, or players with a full bag could try until they like
// what comes. Clients offer to open so many by the same rule: MostDraws in game/rules/UsedAtOnce.cpp.
static bool HasRoomForAny(const List<Surprises::Surprise>& surprises, int count, bool isLast, const Hero& hero,
                          const World& world) {
    const int free = hero.FreePlaces() + (isLast ? 1 : 0);
    if (free >= count) return true;
    List<Choice> all;
    for (const Surprises::Surprise& one : surprises) all.Add(one.What);
    return HasRoomFor(all, count, isLast, hero, world);
}

void OpenPackages(GameServer& server, Session& session, const OwnedItem& package, int count) {
    const World& world = server.world;
    Player& player = *session.Playing;
    const auto& packages = world.Of<Packages>().All;
    const auto contents = packages.find({world.Items.at(package.Index).Contents(), player.Self->Job});
    if (contents == packages.end()) return server.Refuse(session, ENUM_ALL_ERROR_ITEM_USE_NOT_USETYPE);
    if (!HasRoomFor(contents->second, count, package.Count == count, *player.Self, world))
        return RefuseUse(session, package, ENUM_ALL_ERROR_ITEM_PICKUP_INVENFULL_ERROR);
    AnswerUse(session, package, count);
    for (const Choice& content : contents->second)
        for (int i = 0; i < count; i++) GiveChoice(player, world, content);
}

void OpenSurprises(GameServer& server, Session& session, const OwnedItem& box, int count) {
    const World& world = server.world;
    Player& player = *session.Playing;
    const auto& boxes = world.Of<Surprises>().All;
    const auto found = boxes.find(world.Items.at(box.Index).Contents());
    if (found == boxes.end()) return server.Refuse(session, ENUM_ALL_ERROR_ITEM_USE_NOT_USETYPE);
    if (!HasRoomForAny(found->second, count, box.Count == count, *player.Self, world))
        return RefuseUse(session, box, ENUM_ALL_ERROR_ITEM_PICKUP_INVENFULL_ERROR);
    AnswerUse(session, box, count);
    for (int i = 0; i < count; i++) {
        const Choice content = server.chance.Draw(found->second, &Surprises::Surprise::Share).What;
        HandItem(player, world.Items.at(content.Item), content.Count);
    }
}

static void OpenBoxes(GameServer& server, Session& session, const CP_SelectItemBoxUse& request) {
    const World& world = server.world;
    Player& player = *session.Playing;
    OwnedItem* box = player.Self->Find(request._ui64ItemUnique);
    const ItemKind* kind = box ? &world.Items.at(box->Index) : nullptr;
    const Choice* choice = nullptr;
    const auto& boxes = world.Of<Boxes>().All;
    const auto found = kind && kind->Is(ItemDetailType::SelectBox) ? boxes.find(kind->Contents()) : boxes.end();
    if (found != boxes.end())
        for (const Choice& each : found->second)
            if (each.Item == request._i32SelectItemIndex) choice = &each;
    const int count = request._i32ItemCount;
    SP_SelectItemBoxUse answer;
    answer._i32ItemCount = count;
    answer._i32SelectItemIndex = request._i32SelectItemIndex;
    if (const int reason = WhyNotUse(player, world); reason != SUCCESS)
        answer.iResult = reason;
    else if (!choice || count < 1 || count > box->Count)
        answer.iResult = ENUM_ALL_ERROR_ITEM_USE_NOT_INVENTORY;
    else if (!HasRoomFor(std::array{*choice}, count, box->Count == count, *player.Self, world))
        answer.iResult = ENUM_ALL_ERROR_ITEM_PICKUP_INVENFULL_ERROR;
    else {
        UseUp(*player.Self, *box, count);
        for (int i = 0; i < count; i++) GiveChoice(player, world, *choice);
    }
    session.Send(answer);
}

static const Answers<OpenBoxes> requestsOfPackages(Stage::Playing);

} // namespace Server
