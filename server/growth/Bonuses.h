// The sum of all stats that items, growth, the clan and spent points give to a character, by Item_Option.
#pragma once

#include <map>

enum class Item_Option : int32_t;

namespace Server {

class World;
struct Hero;

class Bonuses {
public:
    Bonuses(const Hero& hero, const World& world);
    static Bonuses WithoutGains(const Hero& hero, const World& world); // without what Hero::Gains adds
    int Of(Item_Option option) const;

private:
    Bonuses() = default;
    std::map<int, int> sums;
};

// What the points bring that the hero has spent on his base stats (protocol/StatFormulas.h). Life, energy, attack and
// defence count as his own (OwnStats), the rest among the bonuses.
std::map<Item_Option, int> BroughtByPoints(const Hero& hero, const World& world);

} // namespace Server
