// The quests that a player has, how their goals are counted, and what they pay.
#pragma once

#include "protocol/LevelPay.h"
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
// Whether all goals before this one are reached.
bool HasAllBefore(const QuestKind& quest, const HeldQuest& held, int goal);
// Whether a quest still needs this deed, and at this place.
bool IsWaitedFor(const Hero& hero, const World& world, GoalType deed, int target);
// Items that a monster leaves only for a quest.
List<Drop> DropsForQuests(const Hero& hero, const World& world, int npc);
// Why the hero can't accept the quest, or SUCCESS.
int ReasonAgainst(const Hero& hero, const QuestKind& quest, const World& world);

// Counts a deed for all quests that ask for it, and tells the client. `amount` is added for kills, purchases and the
// like; for everything else it is the new total.
void Count(Player& player, const World& world, GoalType deed, int target, int amount = 1);
// The same for requests from the boards of villages.
void CountForRequests(Player& player, const World& world, GoalType deed, int target, int amount);
// Hands out the item for the player's class.
void HandReward(Player& player, const World& world, const QuestReward& reward);
// Pays the reward of a quest.
void PayQuest(Player& player, const World& world, const QuestKind& quest);
// How much a reward is worth at the hero's level.
LevelPay PayFor(const Hero& hero, const World& world, const QuestKind& quest);
LevelPay PayFor(const Hero& hero, const World& world, const LocalRequest& request);
// Tells the client news of a quest. goal: its number, from 1 on; value: what it has reached, for example.
void TellQuest(Player& player, QUEST_MSG_TYPE what, int quest, int goal = 0, int value = 0);
void HandOver(Player& player, const QuestKind& quest); // takes the items that were collected for the quest
// Must be called when a quest was accepted: starts its first talk, hands out what it needs, and counts what the player
// has done already.
void Begin(Player& player, const World& world, const QuestKind& quest);
void CountPossessions(Player& player, const World& world);

// --- Requests from the boards of villages. Each function returns SUCCESS or why it isn't possible.

int TakeRequest(Player& player, const World& world, const LocalRequest& request);
// Pays everything but the experience. The caller gives that after its answer, because a new level would change what the
// client shows as paid.
int PayRequest(Player& player, const World& world, const LocalRequest& request);
void ListRequests(Session& session, const World& world, int region);

} // namespace Server
