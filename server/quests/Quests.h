// The quests of a player: what is held, what counts for it, and when it is done.
#pragma once

#include "protocol/LevelPay.h"
#include "protocol/Quests.h"
#include "server/Player.h"

namespace Server {

SP_MyQuestInfo QuestsOf(const Hero& hero, const World& world);
// As clients know it: they take every number below it for done, so the end of the story has one, too.
int StoryIndex(const Hero& hero, const World& world);
struct StoryEnd {
    int Last = 29; // the quest with which the hero has finished the story; it ended there before this was kept
};

// Null unless the player holds it, or is offered it as the next one.
HeldQuest* FindQuest(Hero& hero, int index);
bool IsReached(const QuestKind& quest, const HeldQuest& held);
bool HasAllBefore(const QuestKind& quest, const HeldQuest& held, int goal);    // each goal before that one
bool IsWaitedFor(const Hero& hero, const World& world, Deed deed, int target); // a quest still lacks it, here
List<Drop> DropsForQuests(const Hero& hero, const World& world, int npc);      // what only the quest brings out
// Why the player can't take it; SUCCESS when nothing speaks against it.
int ReasonAgainst(const Hero& hero, const QuestKind& quest, const World& world);

// Something was done: the quests that wait for it go on, and the client is told. Kills, purchases and
// the like add up, everything else says how much there is now.
void Count(Player& player, const World& world, Deed deed, int target, int amount = 1);
// The same for the requests of local boards.
void CountForRequests(Player& player, const World& world, Deed deed, int target, int amount);
void HandReward(Player& player, const World& world, const QuestReward& reward); // what his class gets of it
// What a quest brings, to who has done it.
void PayQuest(Player& player, const World& world, const QuestKind& quest);
LevelPay PayFor(const Hero& hero, const World& world, const QuestKind& quest); // at his level
LevelPay PayFor(const Hero& hero, const World& world, const LocalRequest& request);
void HandOver(Player& player, const QuestKind& quest); // what was collected for it
// It has been taken: somebody may speak up, and what the player has anyway counts from the start.
void Begin(Player& player, const World& world, const QuestKind& quest);
void CountPossessions(Player& player, const World& world);

// --- The requests of local boards. Each says why it can't be, or SUCCESS.

int TakeRequest(Player& player, const World& world, const LocalRequest& request);
// All but the experience, which is given when the client knows what was paid: a new level would bring more.
int PayRequest(Player& player, const World& world, const LocalRequest& request, LevelPay& pay);
void ListRequests(Session& session, const World& world, int region);

} // namespace Server
