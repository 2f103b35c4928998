// The item book and the collections. Players hand in items for good: each entry of the book gives stats, each complete
// collection stats or items.
#include "protocol/BookItems.h"
#include "protocol/Collections.h"
#include "protocol/Items.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/ItemKinds.h"
#include "server/Feature.h"
#include "server/Mornings.h"
#include "server/Table.h"
#include "server/growth/ClassChange.h"

namespace Server {

namespace {
// The bit for an entry in the lists that the client gets.
struct Mark {
    int Word = 0, Bit = 0;
    void SetIn(auto& words, int first = 0) const {
        words[first + Word] = static_cast<uint32_t>(words[first + Word]) | 1u << Bit;
    }
};
struct Entry { // of the item book
    int Item = 0, Stat = 0, Value = 0;
    Mark Registered;
};
struct Place { // one place of a collection, which any of several items can fill
    struct Wanted {
        std::optional<int> Step; // for equipment: the step of enhancement that it must have
        int Count = 1;           // for other items: how many are handed in
    };
    int Season = 0;
    std::map<int, Wanted> Items; // the items that can fill the place; one of them is enough
    Mark Filled;
    int Set = 0;
};
struct Collection {
    std::map<int, int> Stats, Items; // what it gives: values of stats, or counts of items
    std::set<int> Places;
    uint32_t EndsAt = 0, StatsEndAt = 0; // when items can't be registered any more, and when the stats end; 0: never
};

// The entries, places and collections of the client's tables.
struct Rules {
    std::map<int, Entry> Entries;
    std::map<int, Place> Places;
    std::map<int, Collection> Sets;

    explicit Rules(const World& world) {
        for (const Table::Row& row : world.ClientTable("ItemDogam").Rows()) {
            const int stat = row.Int("stat"), value = row.Int("value");
            Entries[row.Int("index")] = {row.Int("item"), stat, value, MarkOf(row)};
        }
        for (const Table::Row& row : world.ClientTable("SuJibInfo_Item").Rows()) {
            Place& place = Places[row.Int("index")];
            place.Season = row.Int("season");
            place.Filled = MarkOf(row);
            place.Set = row.Int("set");
            for (const auto& [item, value] : row.Pairs("items", "values")) {
                const auto kind = world.Items.find(item);
                const bool isWorn = kind != world.Items.end() && kind->second.IsWorn;
                place.Items[item] = isWorn ? Place::Wanted{.Step = value} : Place::Wanted{.Count = value};
            }
        }
        for (const Table::Row& row : world.ClientTable("SuJibInfo").Rows()) {
            Collection& set = Sets[row.Int("index")];
            const bool givesItems = row.Int("reward") == TableReward::Item;
            for (int at = row.Place("kind1"); at < row.Place("place1"); at += 2) {
                const int kind = row.Int(at);
                if (kind == 0) continue;
                if (givesItems)
                    set.Items[kind] = row.Int(at + 1);
                else
                    set.Stats[kind] = row.Int(at + 1);
            }
            for (int at = row.Place("place1"); at < row.Place("start"); at++)
                if (row.Int(at) != 0) set.Places.insert(row.Int(at));
            set.EndsAt = static_cast<uint32_t>(row.Int("end"));
            const auto ownEnd = static_cast<uint32_t>(row.Int("rewardEnd"));
            set.StatsEndAt = ownEnd != 0 ? ownEnd : set.EndsAt;
        }
    }

private:
    static Mark MarkOf(const Table::Row& row) { return {row.Int("word"), row.Int("bit")}; }
};
struct Books {
    // The registered entries of the book and the filled places of collections. The tables may have lost some of them
    // since, see Retired.h.
    std::set<int> Entries, Places;
    std::set<int> Rewards; // the rewards for a number of entries that the player has got
};
Books& Of(Session& session) {
    return session.Playing->Self->Of<Books>();
}

bool IsComplete(const Books& own, const Collection& set) {
    return std::includes(own.Places.begin(), own.Places.end(), set.Places.begin(), set.Places.end());
}
bool IsFree(const Hero& hero, const OwnedItem& item) {
    return IsTakenByBook({.IsSpare = hero.IsSpare(item), .IsBound = item.IsBound});
}

// Counts the stats of the book and the collections anew, and tells the client.
void TellStats(GameServer& server, Session& session) {
    const Rules& rules = server.world.Of<Rules>();
    const Books& own = Of(session);
    Hero::Gain gain;
    for (const auto& [index, entry] : rules.Entries)
        if (own.Entries.contains(index)) gain.Stats[entry.Stat] += entry.Value;
    for (const auto& [index, set] : rules.Sets) {
        const bool hasEnded = set.StatsEndAt != 0 && set.StatsEndAt <= server.Clock();
        if (hasEnded || !IsComplete(own, set)) continue;
        for (const auto& [stat, value] : set.Stats) gain.Stats[stat] += value;
    }
    SetGain(*session.Playing, server.world, GainOf::ItemBook, gain);
}

// Rewards for reaching a number of entries. Each is given only once, so it is marked as given here.
std::vector<std::pair<int, int>> TakeEarned(GameServer& server, Session& session) {
    std::vector<std::pair<int, int>> earned; // items and their counts
    Books& own = Of(session);
    const int job = session.Playing->Self->Job - 1;
    for (const Table::Row& row : server.world.ClientTable("DogamInfo_Reward").Rows()) {
        const List<int> needed = row.Ints("entries"), items = row.Ints("items"), counts = row.Ints("counts");
        const bool isEarned = static_cast<int>(own.Entries.size()) >= needed[job];
        if (!isEarned || own.Rewards.contains(row.Int("index"))) continue;
        own.Rewards.insert(row.Int("index"));
        earned.emplace_back(items[job], counts[job]);
    }
    return earned;
}
void RewardEntries(GameServer& server, Session& session) {
    for (const auto& [item, count] : TakeEarned(server, session))
        HandItem(*session.Playing, server.world.Items.at(item), count);
}
// The end of a collection takes its stats away, so they are counted again each day.
const DailyGreeting statsOfBooks(TellStats);
// A reward may be newer than the entries that earn it. It then comes by mail, which says what it is for.
const Greeting lateRewards([](GameServer& server, Session& session) {
    for (const auto& [item, count] : TakeEarned(server, session))
        SendMail(*session.Playing, MailFrom::ItemBook, "도감에 등록한 아이템 수에 따른 보상입니다.",
                 {Gift::Things(item, count)});
});

// --- The book

void ListEntries(GameServer& server, Session& session, const CP_Dogam_List&) {
    SP_Dogam_List answer;
    for (const auto& [index, entry] : server.world.Of<Rules>().Entries)
        if (Of(session).Entries.contains(index)) entry.Registered.SetIn(answer.dwAttainDogam);
    session.Send(answer);
}

// Takes the item for its entry, whether the player has chosen it or registers all.
void Enter(Session& session, int entry, uint64_t item) {
    Of(session).Entries.insert(entry);
    HandIn(*session.Playing, item, 1);
}
// Registers one item for each entry that is still missing. Enhanced items are left alone: the player has to choose
// those himself.
void RegisterAll(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const std::set<int>& registered = Of(session).Entries;
    SP_DOGAM_REGIST_BULK answer;
    answer.i32Result = ENUM_ALL_ERROR_DOGAM_HAVE_NOT;
    for (const auto& [index, entry] : server.world.Of<Rules>().Entries) {
        if (registered.contains(index)) continue;
        const OwnedItem* item = hero.Items.Find([&, wanted = entry.Item](const OwnedItem& one) {
            return one.Index == wanted && IsTakenWithAll(one.Step) && IsFree(hero, one);
        });
        if (!item) continue;
        Enter(session, index, item->Unique);
        entry.Registered.SetIn(answer.i32RegistBit);
        answer.i32Result = SUCCESS;
    }
    session.Send(answer);
    TellStats(server, session);
    RewardEntries(server, session);
}

void Register(GameServer& server, Session& session, const CP_DogamRegist& request) {
    if (request.iType == BookEntry::All) return RegisterAll(server, session);
    Hero& hero = *session.Playing->Self;
    SP_DogamRegist answer;
    answer.iDogamID = request.iDogamID;
    const auto& entries = server.world.Of<Rules>().Entries;
    const auto entry = entries.find(request.iDogamID);
    const OwnedItem* item = hero.Items.Find([&](const OwnedItem& one) {
        return static_cast<uint32_t>(one.Unique) == request.ui64ItemUnique && IsFree(hero, one);
    });
    const bool fits = item && entry != entries.end() && entry->second.Item == item->Index;
    if (!fits || Of(session).Entries.contains(entry->first)) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    Enter(session, entry->first, item->Unique);
    session.Send(answer);
    TellStats(server, session);
    RewardEntries(server, session);
}

// --- The collections

void ListPlaces(GameServer& server, Session& session, const CP_SuJib_List&) {
    SP_SuJib_List answer;
    for (const auto& [index, place] : server.world.Of<Rules>().Places) {
        if (!Of(session).Places.contains(index)) continue;
        if (place.Season == 0)
            place.Filled.SetIn(answer.dwAttainSuJib);
        else
            place.Filled.SetIn(answer.dwSeasonSujib, answer.FirstWordOf(place.Season));
    }
    session.Send(answer);
}

// Hands in so many of an item, but none that are bound or locked, even if the player also has free ones.
bool HandInFree(Player& player, int kind, int count) {
    const Hero& hero = *player.Self;
    std::vector<std::pair<uint64_t, int>> stacks;
    int held = 0;
    for (const OwnedItem& item : hero.Items) {
        if (item.Index != kind || !IsFree(hero, item)) continue;
        stacks.emplace_back(item.Unique, item.Count);
        held += item.Count;
    }
    if (held < count) return false;
    for (const auto& [unique, there] : stacks) {
        const int used = std::min(there, count);
        if (used > 0) HandIn(player, unique, used);
        count -= used;
    }
    return true;
}
// Hands in what is wanted of that kind from the bag. False when there isn't enough, or when the player has chosen
// something else: `unique` is the number of what he has chosen, 0 for anything that fits.
bool HandInFor(Player& player, int kind, const Place::Wanted& wanted, uint64_t unique) {
    const OwnedItem* item = player.Self->Items.Find([&](const OwnedItem& one) {
        const bool isMeant = unique == 0 || one.Unique == unique;
        return one.Index == kind && (!wanted.Step || one.Step == *wanted.Step) && isMeant && IsFree(*player.Self, one);
    });
    if (!item) return false;
    // Of things in stacks he has only chosen the kind, since one stack may be too small.
    if (!wanted.Step) return HandInFree(player, kind, wanted.Count);
    HandIn(player, item->Unique, 1);
    return true;
}
// Fills a place of a collection with one of the items that it takes.
bool Fill(GameServer& server, Session& session, int index, uint64_t unique) {
    const Rules& rules = server.world.Of<Rules>();
    const auto found = rules.Places.find(index);
    if (found == rules.Places.end() || Of(session).Places.contains(index)) return false;
    const uint32_t end = rules.Sets.at(found->second.Set).EndsAt;
    if (end != 0 && end <= server.Clock()) return false;
    for (const auto& [kind, wanted] : found->second.Items)
        if (HandInFor(*session.Playing, kind, wanted, unique)) {
            Of(session).Places.insert(index);
            return true;
        }
    return false;
}

// Hands out the items of a complete collection; most collections give stats instead.
void RewardSet(GameServer& server, Session& session, const Collection& set) {
    if (!IsComplete(Of(session), set)) return;
    for (const auto& [item, count] : set.Items) HandItem(*session.Playing, server.world.Items.at(item), count);
}
// A request names one place and the item for it, or a whole collection, which is then filled with any fitting items.
struct Filling {
    std::set<int> Places;
    uint64_t Item = 0; // the item's number; 0: any that fits
};
Filling AskedFor(const Rules& rules, const CP_SuJibRegist& request) {
    if (request.iType == BookEntry::One)
        return {{request.iSuJibID}, static_cast<uint64_t>(int64_t{request.iSujibUnique})};
    const auto set = rules.Sets.find(request.iSuJibID);
    return set == rules.Sets.end() ? Filling() : Filling{set->second.Places};
}
void FillPlaces(GameServer& server, Session& session, const CP_SuJibRegist& request) {
    const Rules& rules = server.world.Of<Rules>();
    SP_SuJibRegist answer;
    answer.iType = request.iType;
    const Filling asked = AskedFor(rules, request);
    List<int> filled;
    for (int place : asked.Places)
        if (Fill(server, session, place, asked.Item)) filled.Add(place);
    if (filled.Empty()) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    for (int i = 0; i < filled.Count(); i++) answer.iSuJibItemIndex[i] = filled[i];
    session.Send(answer);
    RewardSet(server, session, rules.Sets.at(rules.Places.at(filled[0]).Set));
    TellStats(server, session);
}

const Answers<ListEntries, Register, ListPlaces, FillPlaces> books(Stage::Playing);
} // namespace

static bool Exchange(std::set<int>& registered, const std::set<int>& from, const std::set<int>& to) {
    for (int index : from)
        if (registered.erase(index) == 0) return false;
    registered.insert(to.begin(), to.end());
    return true;
}
bool ChangeEntries(Hero& hero, const std::set<int>& from, const std::set<int>& to) {
    return Exchange(hero.Of<Books>().Entries, from, to);
}
bool ChangeCollections(Hero& hero, const World& world, const std::set<int>& from, const std::set<int>& to) {
    const auto placesOf = [&](const std::set<int>& collections) {
        std::set<int> places;
        for (int index : collections) {
            const std::set<int>& own = world.Of<Rules>().Sets.at(index).Places;
            places.insert(own.begin(), own.end());
        }
        return places;
    };
    return Exchange(hero.Of<Books>().Places, placesOf(from), placesOf(to));
}

} // namespace Server
