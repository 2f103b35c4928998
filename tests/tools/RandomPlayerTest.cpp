// The tool that presses at random like a player, and reports what is wrong.
#include "tools/play/RandomPlayer.h"

#include "InterfaceTest.h"
#include "engine/Log.h"
#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "tools/play/Onlooker.h"

// Pressing at random is only useful when the tool reports the right faults.
class RandomPlayerTest : public InterfaceTest {
protected:
    Ref<RandomPlayer> Play(double seconds) {
        auto player = SceneObject::Create("Player")->AddComponent<RandomPlayer>();
        player->SetSeed(1);
        player->Play(seconds);
        Pass(seconds);
        return player;
    }
};

TEST_F(RandomPlayerTest, HeIsContentWhereThereIsMuchToPress) {
    for (float i = 0; i < 20; ++i) Make<Button>("Button", {90 * i, 0, 80, 80});
    EXPECT_EQ(Play(600)->Rest(), "");
    EXPECT_FALSE(HasLogged("Found: "));
}

TEST_F(RandomPlayerTest, HeTellsThatHeIsShutIn) {
    EXPECT_EQ(Play(40)->Rest(), "he is shut in");
    EXPECT_TRUE(HasLogged("Nothing can be pressed for 25 seconds"));

    for (float i = 0; i < 3; ++i) Make<Button>("Button", {90 * i, 0, 80, 80});
    EXPECT_EQ(Play(600)->Rest(), "he is shut in");
    EXPECT_TRUE(HasLogged("Only 3 controls in 250 presses"));
}

TEST_F(RandomPlayerTest, LabelsWithoutATextAreFound) {
    Onlooker::Get();
    for (const char* text : {"UI.Mail.Title", "{0}개 획득", "New Text", "#회 남음", "<NUM>명", "편지", "3.5%",
                             "<b>7#</b>", "test7@mail.kr"})
        Make<Text>("Label", {0, 0, 200, 40})->SetText(text);
    Pass(2);
    std::vector<std::string> found;
    for (const LogEntry& entry : Logged)
        if (entry.Text.starts_with("Found: ")) found.push_back(Split(entry.Text, "\"")[1]);
    EXPECT_EQ(found, (std::vector<std::string>{"UI.Mail.Title", "{0}개 획득", "New Text", "#회 남음", "<NUM>명"}));
    EXPECT_TRUE(HasLogged("A label shows \"UI.Mail.Title\": Canvas/Label"));
}
