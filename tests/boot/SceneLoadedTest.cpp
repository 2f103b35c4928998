// What each new scene begins with.
#include "GameTest.h"
#include "game/records/Quests.h"
#include "tables/DataHolder.h"

// Whoever is still in the quests of the tutorial finds it open again in each run of the client.
TEST_F(GameTest, TheFirstSceneOfARunOpensTheTutorialAgain) {
    constexpr int LastOfTutorial = 20;
    const auto staysCleared = [] { // in one more scene
        Preferences().SetInt("TutorialClear", 1);
        DataHolder::Instance().InitQuestClick();
        return Preferences().GetInt("TutorialClear") == 1;
    };
    for (const int quest : {LastOfTutorial, LastOfTutorial + 1}) {
        DataHolder::Instance().bCheck = false; // as at the start
        Game().mainQuest->iQuestIndex = quest;
        EXPECT_EQ(staysCleared(), quest > LastOfTutorial);
        EXPECT_TRUE(staysCleared()) << "only the first scene asks";
    }
}
