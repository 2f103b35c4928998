// The sum of all stats that items, growth, the clan and spent points give to a character, by Item_Option.
#pragma once

#include <map>

enum class CHARACTER_STAT : int32_t;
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

// How much one point of a stat counts for the hero's class, in thousandths.
int WeightOf(const Hero& hero, const World& world, CHARACTER_STAT stat);

} // namespace Server
