// Monsters that appear for quests of the story. After a player has used certain items, a few come at a time until the
// quest has enough kills.
#include "server/Feature.h"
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

} // namespace Server
