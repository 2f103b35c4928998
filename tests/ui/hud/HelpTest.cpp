// The help, with a picture on each page.
#include "ui/hud/OnScreenFixture.h"

#include "ui/hud/dialogs/ExplanationWindows.h"

using Kind = enum_UICon;

using HelpTest = OnScreenFixture;

// Turns a page of the help and then changes the topic, to see that a button to turn pages is there
// only when a page lies that way.
TEST_F(HelpTest, TheHelpTurnsItsPages) {
    manager->UIOpen(Kind::UICon_ConfirmWin_ToolTip);
    auto help = Shown<UICon_ConfirmWin_ToolTip>(Kind::UICon_ConfirmWin_ToolTip);
    auto buttons = [&] {
        return std::pair(help->_Button_PrevPage->ActiveSelf(), help->_Button_NextPage->ActiveSelf());
    };
    // Pages count from 1. The first has only a next one, and the second, the last of this topic,
    // only a previous one.
    EXPECT_EQ(buttons(), std::pair(false, true));
    help->ClickNextPage();
    EXPECT_EQ(buttons(), std::pair(true, false));
    EXPECT_EQ(help->_Image_targetUI->SpriteName(), "Guide_Move_2");
    help->ClickSubTab(2); // this topic has a single page
    EXPECT_EQ(buttons(), std::pair(false, false));
    // The page was 2 before. If the topic kept it, it would point past its single page.
    EXPECT_EQ(help->curPage, 1);
}
