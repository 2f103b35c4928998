#include "server/Ranks.h"

#include "server/Channels.h"
#include "server/Days.h"
#include "server/Invented.h"

#include <algorithm>
#include <random>

namespace Server {

// A hunt of somebody who kills monsters evenly from its beginning to its end.
struct HuntOfRival {
    int64_t Begins, Lasts; // seconds
    int64_t Kills;
    int64_t KillsBy(int64_t time) const { return Kills * std::clamp<int64_t>(time - Begins, 0, Lasts) / Lasts; }
};

List<Rival> RivalsSince(uint32_t start, uint32_t length, uint32_t clock, int people, int most) {
    constexpr uint32_t Hunts = 5;             // each person hunts once in each fifth of the time
    constexpr int LeastPercent = 20;          // the worst hunter kills at least so much of `most`
    constexpr uint32_t ApartInChance = 7919u; // keeps the hours of people apart who are neighbours in the list
    const int64_t part = length / Hunts, now = int64_t{clock} - start;
    List<Rival> all;
    for (int person = 0; person < people; ++person) {
        std::minstd_rand own(start + ApartInChance * static_cast<uint32_t>(person + 1));
        own.discard(5); // the first random numbers still resemble the seed
        const auto upTo = [&](int64_t limit) { return static_cast<int64_t>(own()) % limit; };
        const int64_t percent = LeastPercent + upTo(100 - LeastPercent);
        int64_t kills = 1 + upTo(9); // everybody begins with a few, so that nobody has 0
        for (int64_t number = 0; number < Hunts; ++number) {
            const int64_t begins = number * part + upTo(part / 2), lasts = part / 8 + upTo(part / 4);
            kills += HuntOfRival{begins, lasts, most * percent / 100 / Hunts}.KillsBy(now);
        }
        all.Add({person, static_cast<int>(kills)});
    }
    all.Sort([](const Rival& a, const Rival& b) { return a.Kills > b.Kills; });
    return all;
}
List<Rival> RivalsToday(uint32_t clock, int people, int most) {
    return RivalsSince(Days::StartForPlayers(Days::OfPlayers(clock)), Days::Day, clock, people, most);
}

static_assert(std::size(Invented::ClansElsewhere) == std::size(Channels), "each server has one of these clans");
Stranger StrangerOf(int own, int person, int turn) {
    const auto server = static_cast<size_t>(person + turn) % std::size(Channels);
    const Channel& from = Channels[server];
    if (from.Index == own) return {Invented::People[person], Invented::ClanOf(person).Name, from};
    return {Invented::PeopleElsewhere[person], Invented::ClansElsewhere[server], from};
}

} // namespace Server
