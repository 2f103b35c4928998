// Missions of the day, week and month, and achievements. They count by themselves; their rewards are asked for.
#pragma once

#include "protocol/Quests.h"
#include "protocol/enums/GuideGoals.h"
#include "server/Player.h"

namespace Server {

struct MissionKind {
    int Index = 0, Type = 0, Group = 0;
    int Level = 0; // its step in the chain of its group
    enum_Achievement_Goal Goal{};
    int Amount = 0;
    int Gold = 0, Silver = 0, Coins = 0;
    QuestReward Reward;

    int CoinsFor(const Hero& hero) const;
};
const std::map<int, MissionKind>& MissionsOf(const World& world);

// Done and not asked for when their time was over: they are paid by themselves.
struct UnclaimedMissions {
    List<int> Missions;
};
// On each new day a character gets the missions that it doesn't have yet, of each chain the first, and those whose day,
// week or month is over begin anew. Returns the longest of these, as in SP_Quest_Init; 0 for none.
int BeginMissions(Hero& hero, const World& world, uint32_t now);
// Somebody plays, which counts once a day. Its client hears of what begins anew.
void CountDay(Player& player, const World& world);
void TellMissions(const Hero& hero, const World& world, SP_MyQuestInfo& to);
// Something was done. Levels say which is reached, everything else adds up.
void CountMission(Player& player, const World& world, enum_Achievement_Goal goal, int amount = 1);
// Done, and not paid yet.
bool CanClaim(const Hero& hero, const MissionKind& mission);
void PayMission(Player& player, const World& world, const MissionKind& mission);
// Pays it and goes on with the next of its chain, whose count it returns.
int Claim(Player& player, const World& world, const MissionKind& mission);

void ClaimMission(Session& session, const World& world, int index); // as the client asks

// As operators order: so many weeks of the guide are open at once.
void OpenGuide(Player& player, const World& world, int weeks);

// Hears of everything that missions can count, and counts it for something else.
class CountsToo {
public:
    using Function = void (*)(Player&, const World&, enum_Achievement_Goal goal, int amount);
    explicit CountsToo(Function count) { All().Add(count); }
    static List<Function>& All();
};

} // namespace Server
