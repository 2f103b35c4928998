// Who is led by the tutorial. It belongs to the first quests of the story, so whoever is behind them isn't led any
// more.
#include "protocol/Quests.h"
#include "protocol/enums/QuestActions.h"
#include "server/Feature.h"

namespace Server {

// Skips the quests of the tutorial, and with them their rewards. False if the hero is behind them already.
static bool LeaveTutorial(const World& world, Hero& hero) {
    int next = 0;
    for (const auto& [index, quest] : world.Quests)
        if (quest.Tutorial == QuestTutorial::Leads && hero.Story.Index != 0 && hero.Story.Index <= index)
            next = quest.Next; // the quest after the last one of the tutorial remains
    if (next != 0) hero.Story = HeldQuest::Offered(next);
    return next != 0;
}
static void SkipTutorial(GameServer& server, Session& session, const CP_TUTORIAL_SKIP&) {
    Hero& hero = *session.Playing->Self;
    SP_TUTORIAL_SKIP answer;
    if (LeaveTutorial(server.world, hero))
        answer._iQuestIndex = hero.Story.Index;
    else
        answer._i32Result = ENUM_ALL_ERROR_FAILED;
    session.Send(answer);
}
static const Answers<SkipTutorial> tutorial(Stage::Playing);

} // namespace Server
