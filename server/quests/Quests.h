// The quests that a player has, how their goals are counted, and what they pay.
#pragma once

#include "protocol/Quests.h"
#include "server/Player.h"

namespace Server {

SP_MyQuestInfo QuestsOf(const Hero& hero, const World& world);
// The index of the present quest of the story for the client. It takes all quests with lower numbers for done, so after
// the end of the story this is one more than the last number.
int StoryIndex(const Hero& hero, const World& world);
struct StoryEnd {
    // The last quest that the hero has done, when he has finished the story; 29 for heroes from before this was kept.
    int Last = 29;
};

// Null unless the hero has the quest, or it is the next one on offer.
HeldQuest* FindQuest(Hero& hero, int index);
bool IsReached(const QuestKind& quest, const HeldQuest& held);
bool HasDone(const Hero& hero, const QuestKind& quest);
// Calls `call` for each quest that the hero has taken: that of the story, the special one and the side quests.
void ForEachTaken(auto& hero, const auto& call) {
    const auto callIfTaken = [&](auto& held) {
        if (held.IsTaken) call(held);
    };
    callIfTaken(hero.Story);
    callIfTaken(hero.Special);
    for (auto& held : hero.SideQuests) callIfTaken(held);
}
// Whether all goals before this one are reached.
bool HasAllBefore(const QuestKind& quest, const HeldQuest& held, int goal);
// Whether a quest still needs this deed, and at this place.
bool IsWaitedFor(const Hero& hero, const World& world, GoalType deed, int target);
// Whether a quest or a request still asks for this item.
bool IsNeeded(const Hero& hero, const World& world, int item);
// Items that a monster leaves only for a quest.
List<Drop> DropsForQuests(const Hero& hero, const World& world, int npc);
// Why the hero can't accept the quest, or SUCCESS.
int ReasonAgainst(const Hero& hero, const QuestKind& quest, const World& world);

// --- Counting, for the quests and requests that ask for it. The client is told.

// Something that the player has done, so many times. Missions of his clan count it as well.
void Count(Player& player, const World& world, GoalType deed, int target, int times = 1);
// The same for what several players have done together: it counts for each of them, but only once for a clan.
void Count(const List<Player*>& players, const World& world, GoalType deed, int target, int times = 1);
// Something that he has or has reached, such as items in his bag or a level: `now` takes the place of what was counted.
void CountStanding(Player& player, const World& world, GoalType what, int target, int now);
// How a count goes on: both functions above pass this to quests and requests.
struct CountChange {
    int Number = 0;
    bool IsStanding = false;
    int After(int before) const { return IsStanding ? Number : before + Number; }
};
void CountForRequests(Player& player, const World& world, GoalType deed, int target, CountChange change);
// Counts all that he has or has reached and that is asked for. This happens each second, and at once for a quest or
// request that he has just taken.
void CountPossessions(Player& player, const World& world);

// --- Rewards and news

// Hands out the item for the player's class.
void HandReward(Player& player, const World& world, const QuestReward& reward);
// Pays the reward of a quest.
void PayQuest(Player& player, const World& world, const QuestKind& quest);
// Tells the client news of a quest or mission. What `goal` and `value` mean depends on the news, see iGoalNum and iVar
// of SP_Quest_Process.
void TellQuest(Player& player, QUEST_MSG_TYPE what, int quest, int goal = 0, int value = 0);
// Counts what the player has collected for the quest anew, since he may have sold or locked it: then he has to get it
// again.
void RecountThings(Player& player, const QuestKind& quest, HeldQuest& held);
void HandOver(Player& player, const QuestKind& quest); // takes the items that were collected for the quest
// Must be called when a quest was accepted: starts its first talk, hands out what it needs, and counts what the player
// has done already.
void Begin(Player& player, const World& world, const QuestKind& quest);
// Takes the player out of a place where a quest has led him.
void LeaveQuestPlace(GameServer& server, Session& session);

// --- Requests from the boards of villages. Each function returns SUCCESS or why it isn't possible.

int TakeRequest(Player& player, const World& world, const LocalRequest& request);
// Pays everything but the experience, which the caller gives. Where its answer doesn't say how much that is, it answers
// first: a new level would change what the client shows.
int PayRequest(Player& player, const World& world, const LocalRequest& request);
void ListRequests(Session& session, const World& world, int region);

} // namespace Server
