// What each new scene begins with.
#include "GameTest.h"
#include "game/records/Quests.h"
#include "tables/DataHolder.h"

using SceneLoadedTest = GameTest;

// While a character is at its first quests, each run of the client forgets that the tutorial's end was shown.
TEST_F(SceneLoadedTest, TheFirstSceneOfARunForgetsThatTheTutorialHasEnded) {
    constexpr int LastEarlyQuest = 20;
    const auto staysCleared = [] { // in one more scene
        Preferences().SetInt("TutorialClear", 1);
        DataHolder::Instance().InitQuestClick();
        return Preferences().GetInt("TutorialClear") == 1;
    };
    for (const int quest : {LastEarlyQuest, LastEarlyQuest + 1}) {
        DataHolder::Instance().bCheck = false; // as at the start
        Game().mainQuest->iQuestIndex = quest;
        EXPECT_EQ(staysCleared(), quest > LastEarlyQuest);
        EXPECT_TRUE(staysCleared()) << "only the first scene asks";
    }
}
