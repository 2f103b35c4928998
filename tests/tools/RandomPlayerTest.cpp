// The tool that presses at random like a player, and reports what is wrong.
#include "tools/play/RandomPlayer.h"

#include "InterfaceTest.h"
#include "engine/Log.h"
#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/DoublePress.h"
#include "engine/ui/Text.h"
#include "net/RecordingNetwork.h"
#include "protocol/World.h"
#include "tools/play/Onlooker.h"

// Pressing at random is only useful when the tool reports the right faults.
class RandomPlayerTest : public InterfaceTest {
protected:
    // Lets the player press for the given time and returns him while he still exists, so that his
    // findings can be read. The fixed seed makes him press the same things in every run.
    Ref<RandomPlayer> Play(double seconds) {
        auto player = SceneObject::Create("Player")->AddComponent<RandomPlayer>();
        player->SetSeed(1);
        player->Play(seconds);
        Pass(seconds);
        return player;
    }
};

TEST_F(RandomPlayerTest, HeIsContentWhereThereIsMuchToPress) {
    // The buttons are 80 wide and stand 90 apart, so they don't cover one another and each can be
    // pressed.
    for (float i = 0; i < 20; ++i) Make<Button>("Button", {90 * i, 0, 80, 80});
    EXPECT_EQ(Play(600)->Rest(), "");
    EXPECT_FALSE(HasLogged("Found: "));
}

TEST_F(RandomPlayerTest, HeTellsThatHeIsShutIn) {
    // There is no button yet, and 40 seconds are longer than the 25 after which he complains.
    EXPECT_EQ(Play(40)->Rest(), "he is shut in");
    EXPECT_TRUE(HasLogged("Nothing can be pressed for 25 seconds"));

    // Now there is something to press, but the same three controls over and over also count as
    // being shut in.
    for (float i = 0; i < 3; ++i) Make<Button>("Button", {90 * i, 0, 80, 80});
    EXPECT_EQ(Play(600)->Rest(), "he is shut in");
    EXPECT_TRUE(HasLogged("Only 3 controls in 250 presses"));
}

TEST_F(RandomPlayerTest, HeTellsWhatADoublePressDoesTwice) {
    const auto network = SceneObject::Create("Network")->AddComponent<RecordingNetwork>();
    const auto ask = [&] { network->send(CP_CharStatUp(), sizeof(CP_CharStatUp)); };
    const Ref<SceneObject> panel = Box("panel", {0, 500, 400, 200});
    Make<Text>("Label", {0, 0, 200, 40}, panel);
    // Two calls leave the panel as it was, which is just what a double press must not do
    // unnoticed.
    const auto turn = [&] { panel->SetActive(!panel->ActiveSelf()); };
    // These give the player enough else to press, so that the button in question isn't nearly all
    // he finds.
    for (float i = 0; i < 4; ++i) Make<Button>("Other", {200 * i, 0, 80, 80});
    // Declared before the cases because their functions refer to it. It is filled in the loop,
    // before the first press.
    Ref<Button> button;
    struct Case {
        const char* Name;
        std::function<void()> Press;
        // What the report must contain, or nullptr when a double press is harmless here.
        const char* Finding;
    };
    for (const Case& now : std::vector<Case>{
             {"asks", ask, "sends CM_CHAR_STAT_UP twice"},
             {"asks later", [&] { button->After("ask", 0.4f, ask); }, "sends CM_CHAR_STAT_UP twice"},
             {"asks once", [&] { ask(), DoublePress::HappensOnce(); }, nullptr},
             {"opens and closes", [&] { button->After("turn", 0.05f, turn); }, "opens and closes Canvas/panel"},
             {"shows what ends by itself", [&] { turn(), button->After("turn", 0.05f, turn); }, nullptr},
             {"does nothing", [] {}, nullptr},
         }) {
        SCOPED_TRACE(now.Name);
        // Here the requests go out by themselves every 0.1 seconds, and the button must not be
        // blamed for them. It is the last case, so the repetition can't disturb the others.
        if (std::string_view(now.Name) == "does nothing") network->Repeat("ask", 0, 0.1f, ask);
        button = Make<Button>(now.Name, {0, 200, 200, 80});
        button->OnClick.Add(now.Press);
        // The player has to go before the next case, or two of them would press at once.
        SceneObject::Destroy(Play(60));
        EXPECT_EQ(HasLogged(fmt::format("Found: A double press on Canvas/{} ", now.Name)), now.Finding != nullptr);
        if (now.Finding) {
            EXPECT_TRUE(HasLogged(now.Finding));
        }
        SceneObject::Destroy(&button->Object());
    }
}

TEST_F(RandomPlayerTest, LabelsWithoutATextAreFound) {
    // The onlooker must be there before the labels are made.
    Onlooker::Get();
    // The first five are keys or have gaps that nobody filled. The last four look similar, with a
    // dot, a percent sign or a # after a number, but are proper texts.
    for (const char* text : {"UI.Mail.Title", "{0}개 획득", "New Text", "#회 남음", "<NUM>명", "편지", "3.5%",
                             "<b>7#</b>", "test7@mail.kr"})
        Make<Text>("Label", {0, 0, 200, 40})->SetText(text);
    Pass(2);
    std::vector<std::string> found;
    // The text stands between the first pair of quotes of a report, so it is the second part after
    // splitting.
    for (const LogEntry& entry : Logged)
        if (entry.Text.starts_with("Found: ")) found.push_back(Split(entry.Text, "\"")[1]);
    EXPECT_EQ(found, (std::vector<std::string>{"UI.Mail.Title", "{0}개 획득", "New Text", "#회 남음", "<NUM>명"}));
    EXPECT_TRUE(HasLogged("A label shows \"UI.Mail.Title\": Canvas/Label"));
}
