// What all things, growth, clans and spent points add to a character, by Item_Option. HeroStats has a part of it summed
// up.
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
    int Of(Item_Option option) const;

private:
    std::map<int, int> sums;
};

// How much a point of a stat counts for its class, in thousandths.
int WeightOf(const Hero& hero, const World& world, CHARACTER_STAT stat);

} // namespace Server
