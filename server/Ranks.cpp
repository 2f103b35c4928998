#include "server/Ranks.h"

#include <algorithm>
#include <random>

namespace Server {

List<Rival> RivalsSince(uint32_t start, uint32_t length, uint32_t clock, int people, int most) {
    constexpr uint32_t Hunts = 5;             // each in its part of the time
    constexpr int LeastPercent = 20;          // of the most that somebody slays
    constexpr uint32_t ApartInChance = 7919u; // so that people who stand side by side hunt at other hours
    const int64_t part = length / Hunts, now = int64_t{clock} - start;
    List<Rival> all;
    for (int person = 0; person < people; ++person) {
        std::minstd_rand own(start + ApartInChance * static_cast<uint32_t>(person + 1));
        own.discard(5); // the first ones still resemble the seed
        const auto upTo = [&](int64_t limit) { return static_cast<int64_t>(own()) % limit; };
        const int64_t ofEach = most * (LeastPercent + upTo(100 - LeastPercent)) / 100 / Hunts;
        int64_t kills = 1 + upTo(9);
        for (int64_t hunt = 0; hunt < Hunts; ++hunt) {
            const int64_t begins = hunt * part + upTo(part / 2), lasts = part / 8 + upTo(part / 4);
            kills += ofEach * std::clamp<int64_t>(now - begins, 0, lasts) / lasts;
        }
        all.Add({person, static_cast<int>(kills)});
    }
    all.Sort([](const Rival& a, const Rival& b) { return a.Kills > b.Kills; });
    return all;
}

} // namespace Server
