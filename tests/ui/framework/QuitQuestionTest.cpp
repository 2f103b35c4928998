// When the player closes the game's window, it asks whether he really wants to leave.
#include "ui/framework/SmallPartsFixture.h"

#include "engine/template/Templates.h"
#include "engine/ui/Input.h"
#include "tools/play/Surroundings.h"
#include "ui/framework/PCQuitManager.h"

using QuitQuestionTest = SmallPartsFixture;

TEST_F(QuitQuestionTest, WhoClosesTheWindowIsAskedFirst) {
    const Ref<PCQuitManager> quitting = Templates::Make<PCQuitManager>("PCQuitManager", &Screen->Object());
    const auto isOpen = [&] { return quitting->Confirm->Object().ActiveInHierarchy(); };
    App::CloseWindow();
    App::RunFrames(2);
    EXPECT_TRUE(isOpen());
    EXPECT_FALSE(App::IsQuitting());
    EXPECT_TRUE(Surroundings::EndsThePlay(*quitting->Confirm->RightBtn)) << "players of scripts would press it";
    EXPECT_FALSE(Surroundings::EndsThePlay(*quitting->Confirm->LeftBtn));
    ASSERT_TRUE(Tap(quitting->Confirm->LeftBtn)); // he stays
    EXPECT_FALSE(isOpen());
    App::CloseWindow();
    App::RunFrames(2);
    Input::Key(KeyCode::Escape);
    App::RunFrames(3);
    EXPECT_FALSE(isOpen());
    EXPECT_FALSE(App::IsQuitting());
    App::CloseWindow();
    App::CloseWindow(); // a second try closes the game
    EXPECT_TRUE(App::IsQuitting());
}
