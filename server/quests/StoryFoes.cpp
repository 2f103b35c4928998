// Monsters that appear for quests of the story. After a player has used certain items, a few come at a time until the
// quest has enough kills. Another one laughs at players who have accused the wrong person (world/guesses.txt).
#include "server/quests/StoryFoes.h"

#include "server/Feature.h"
#include "server/Table.h"
#include "server/quests/Quests.h"

namespace Server {

static void BringFoes(GameServer& server, Session& session) {
    constexpr int AtATime = 3, StayMs = 60'000;
    const Player& player = *session.Playing;
    const Hero& hero = *player.Self;
    if (!hero.Story.IsTaken || !player.IsAlive()) return;
    const QuestKind& quest = server.world.Quests.at(hero.Story.Index);
    const QuestGoal &thing = quest.Goals[0], &foes = quest.Goals[1];
    if (thing.Type != GoalType::Use || foes.Type != GoalType::Kill || hero.Story.Counts[0] < thing.Amount) return;
    if (hero.Map != quest.Map || hero.At.StepsTo(quest.Place) > thing.Within) return;
    const int left = foes.Amount - hero.Story.Counts[1];
    if (left > 0)
        server.FieldOf(session).CallWave(player, server.world.Npcs.at(foes.Targets[0]), std::min(left, AtATime),
                                         StayMs);
}
static const EachSecond storyFoes(BringFoes);

// Whether the player has questioned everybody for the quest and now has to name the liar.
static bool IsGuessing(const QuestKind& quest, const HeldQuest& story) {
    if (IsReached(quest, story)) return false;
    for (int goal = 0; goal < quest.Goals.Count(); ++goal)
        if (quest.Goals[goal].ComesLast) return HasAllBefore(quest, story, goal);
    return HasAllBefore(quest, story, quest.Goals.Count());
}
void LaughAtGuess(GameServer& server, Session& session, int talk) {
    constexpr int StayMs = 30'000;
    const Player& player = *session.Playing;
    const HeldQuest& story = player.Self->Story;
    const Table::Row* guess = server.world.OwnTable("guesses").Find({{"talk", talk}});
    if (!guess || guess->Int("quest") != story.Index || !story.IsTaken || !player.IsAlive()) return;
    if (IsGuessing(server.world.Quests.at(story.Index), story))
        server.FieldOf(session).CallWave(player, server.world.Npcs.at(guess->Int("npc")), 1, StayMs);
}

} // namespace Server
