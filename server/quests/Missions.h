// Missions for a day, a week or a month, and achievements. They count everything that the player does. He has to claim
// the rewards.
#pragma once

#include "protocol/Quests.h"
#include "protocol/enums/QuestActions.h"
#include "server/Called.h"
#include "server/Player.h"

namespace Server {

struct MissionKind {
    int Index = 0, Group = 0;
    enum_Achievement_Type Type{};
    int Level = 0; // its place in its group, whose missions come one after the other
    enum_Achievement_Goal Goal{};
    int Amount = 0;
    int Gold = 0, Silver = 0, Coins = 0; // gold and silver are diamonds, as if bought and as if earned
    QuestReward Reward;
};
const std::map<int, MissionKind>& MissionsOf(const World& world);

// Begins a new day: resets the missions whose day, week or month has ended, and adds the first mission of each group
// that the character doesn't have yet. Returns the longest period that has ended, as in SP_Quest_Init; 0 for none. At
// the sign-in nobody tells the client of it, since it gets a new list of missions then.
int BeginMissions(Hero& hero, const World& world, uint32_t now);
void TellMissions(const Hero& hero, const World& world, SP_MyQuestInfo& to);
// Counts something that the player has done. For Reach_Level the amount is the level that he has now.
void CountMission(Player& player, const World& world, enum_Achievement_Goal goal, int amount = 1);
// The count of a goal after the player has done that: levels aren't added up.
int CountAfter(int before, enum_Achievement_Goal goal, int amount);
// Whether the mission is done and its reward not claimed yet.
bool CanClaim(const Hero& hero, const MissionKind& mission);
// What was paid together, as the client's window then shows it.
struct Receipt {
    SP_ALL_PROCESS_REWARD Answer{};
    int Items = 0; // how many are in the answer

    void Add(int goods, int64_t amount) { Answer._i64RewardValue[goods] += amount; }
    void Add(const QuestReward& reward, int job);
};
// Pays the reward, notes it in `paid`, and begins the next mission of the group. Returns that mission's count.
int Claim(Player& player, const World& world, const MissionKind& mission, Receipt& paid);

void ClaimMission(Session& session, const World& world, int index); // answers a request of the client for a reward

// For operators: opens so many weeks of the guide.
void OpenGuide(Player& player, const World& world, int weeks);

// A function that is called for everything that missions count, so that other features can count it as well.
class CountsToo : public Called<CountsToo, Player&, const World&, enum_Achievement_Goal, int> {
public:
    using Called::Called;
};

} // namespace Server
