/*
 * Decides whether an item is of use to a hero yet, and holds it back until it is. IsForLater finds
 * the part of the screen that an item belongs to and asks whether the hero has it. HandOrKeep
 * either hands the item over or adds it to the counts that are stored with the hero.
 * SendWhatServes later asks the same question again for the kept items, on arrival and through
 * EachRise, and mails those that have become useful.
 */
#include "server/items/ForLater.h"

#include "protocol/ScreenParts.h"
#include "server/Feature.h"
#include "server/ForTrying.h"
#include "server/Table.h"
#include "server/items/Bag.h"
#include "server/quests/Quests.h"
#include "server/social/Notices.h"

namespace Server {

namespace {
struct PartsOfScreen {
    explicit PartsOfScreen(const World& world) {
        for (const Table::Row& part : world.ClientTable("ScreenParts").Rows())
            All[part.Text(0)] = {part.Int("quest"), part.Int("level")};
        for (const Table::Row& use : world.OwnTable("later").Rows()) {
            const std::string& part = use.Text("part");
            // HasReachedPart takes an unknown part for reached, so without this error a misspelled
            // name would quietly switch the rule off.
            if (!All.contains(part)) throw std::runtime_error("later.txt names no part of the screen: " + part);
            // A row with a kind covers all items of that kind; with kind 0 it is about the single
            // item.
            if (const int kind = use.Int("kind"); kind != 0)
                ByKind[kind] = part;
            else
                ByItem[use.Int("item")] = part;
        }
    }
    std::map<std::string, PlaceInGame> All;
    std::map<int, std::string> ByKind, ByItem;
};
struct ThingsForLater {
    std::map<int, int> Counts; // how many of each item are kept
};
struct RewardsKept {
    static constexpr Lasts Kept = Lasts::UntilSignIn; // the letter with the items mentions them as well
    bool AreNews = false;
};
} // namespace

void SendWhatServes(GameServer& server, Player& player) {
    std::map<int, int>& counts = player.Self->Of<ThingsForLater>().Counts;
    for (auto each = counts.begin(); each != counts.end();) {
        const auto item = server.world.Items.find(each->first);
        // Such an item has no entry that could be mailed, so its count simply stays.
        const bool isRetired = item == server.world.Items.end(); // see Retired.h
        if (isRetired || IsForLater(*player.Self, server.world, item->second)) {
            ++each;
            continue;
        }
        SendAfter(player, item->second, each->second, "이제 쓸 데가 생겼으니, 그동안 모아 둔 것을 보내오.");
        // Erasing gives the next entry, so the loop must not step forward itself here.
        each = counts.erase(each);
    }
}
static const Greeting sendsOnArrival([](GameServer& server, Session& session) {
    SendWhatServes(server, *session.Playing);
});
static const EachRise sendsWithLevel(SendWhatServes);

bool HasReachedPart(const Hero& hero, const World& world, const std::string& part) {
    const std::map<std::string, PlaceInGame>& parts = world.Of<PartsOfScreen>().All;
    const auto comes = parts.find(part);
    return comes == parts.end() || HasScreenPart({StoryIndex(hero, world), hero.Level}, comes->second);
}
bool HasPart(const Hero& hero, const World& world, const std::string& part) {
    return ForTrying::IsGiven || HasReachedPart(hero, world, part);
}
// A row for the item itself takes precedence over one for its kind, even if that lets the item
// through. Items with neither are never kept.
bool IsForLater(const Hero& hero, const World& world, const ItemKind& item) {
    const PartsOfScreen& parts = world.Of<PartsOfScreen>();
    if (const auto use = parts.ByItem.find(item.Index); use != parts.ByItem.end())
        return !HasPart(hero, world, use->second);
    const auto use = parts.ByKind.find(item.Kind);
    return use != parts.ByKind.end() && !HasPart(hero, world, use->second);
}
// Leaves the player untold; only HandOrKeep asks for the message.
void KeepForLater(Hero& hero, const ItemKind& item, int count) {
    hero.Of<ThingsForLater>().Counts[item.Index] += count;
}
void HandOrKeep(Player& player, const World& world, const ItemKind& item, int count) {
    if (!IsForLater(*player.Self, world, item)) return HandItem(player, item, count);
    KeepForLater(*player.Self, item, count);
    player.Self->Of<RewardsKept>().AreNews = true;
}
// One message, even if several rewards came together.
static const EachSecond tellsOfKeptRewards([](GameServer&, Session& session) {
    // Reading the flag also clears it, so the message isn't repeated in the next second.
    if (std::exchange(session.Playing->Self->Of<RewardsKept>().AreNews, false))
        TellOne(session, NoticeLook::Good,
                "아직 쓸 데가 없는 보상은 맡아 두었다가 쓸 수 있을 때 편지로 보내 드립니다.");
});

} // namespace Server
