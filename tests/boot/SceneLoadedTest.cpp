#include "GameTest.h"
#include "game/records/Quests.h"
#include "tables/DataHolder.h"

// The preference starts anew with the first scene of a run, while the player is still in the tutorial's quests.
TEST_F(GameTest, TheFirstSceneOfARunOpensTheTutorialAgain) {
    const struct { int quest, isCleared; } cases[] = {{20, 0}, {21, 1}};
    for (const auto& [quest, isCleared] : cases) {
        DataHolder::Instance().bCheck = false;
        Game().mainQuest->iQuestIndex = quest;
        Preferences().SetInt("TutorialClear", 1);
        DataHolder::Instance().InitQuestClick();
        EXPECT_EQ(Preferences().GetInt("TutorialClear"), isCleared);
        Preferences().SetInt("TutorialClear", 1);
        DataHolder::Instance().InitQuestClick();
        EXPECT_EQ(Preferences().GetInt("TutorialClear"), 1);
    }
}
