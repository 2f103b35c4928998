// Missions of the day, week and month, and achievements. They count by themselves; their rewards are asked for.
#pragma once

#include "protocol/Quests.h"
#include "server/Player.h"

enum class enum_Achievement_Goal : int32_t;

namespace Server {

// Whoever signs in gets the missions that it doesn't have yet, of each chain the first; some count the sign-in.
void GreetForMissions(Hero& hero, const World& world);
void TellMissions(const Hero& hero, const World& world, SP_MyQuestInfo& to);
// Something was done. Levels say which is reached, everything else adds up.
void CountMission(Player& player, const World& world, enum_Achievement_Goal goal, int amount = 1);
// Done, not paid yet, and there is room in the bag.
bool CanClaim(const Hero& hero, const MissionKind& mission);
// Pays it and goes on with the next of its chain, whose count it returns.
int Claim(Player& player, const World& world, const MissionKind& mission, uint64_t& nextItem);

// Hears of everything that missions can count, and counts it for something else.
class CountsToo {
public:
    using Function = void (*)(Player&, const World&, enum_Achievement_Goal goal, int amount);
    explicit CountsToo(Function count) { All().Add(count); }
    static List<Function>& All();
};

} // namespace Server
