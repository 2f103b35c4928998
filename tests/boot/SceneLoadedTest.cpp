// What the first map after a sign-in begins with.
#include "boot/SceneLoaded.h"

#include "GameTest.h"
#include "game/records/QuestRecords.h"
#include "ui/tutorial/UICon_Confirm_TutorialClear.h"

using SceneLoadedTest = GameTest;

// The device remembers that the end of the tutorial was shown. A character that is at its first quests shall see it,
// too, whoever has played there before.
TEST_F(SceneLoadedTest, ForANewCharacterTheEndOfTheTutorialIsStillToBeShown) {
    constexpr int LastEarlyQuest = 20;
    const auto isSeenAfterMap = [] { // whether the device still remembers it when he has come into a map
        constexpr const char* Key = UICon_Confirm_TutorialClear::SeenKey;
        Preferences().SetInt(Key, 1);
        InitQuestClick();
        return Preferences().GetInt(Key) == 1;
    };
    for (const auto& [quest, staysSeen] : {std::pair(LastEarlyQuest, false), {LastEarlyQuest + 1, true}}) {
        Game().isMainQuestStarted = false; // as the sign-in leaves it
        Game().mainQuest->iQuestIndex = quest;
        EXPECT_EQ(isSeenAfterMap(), staysSeen) << quest;
        EXPECT_TRUE(isSeenAfterMap()) << "only the first map forgets it";
    }
}
