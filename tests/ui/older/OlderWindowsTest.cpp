// What the back key does while older windows are open.
#include "ui/older/OlderWindowsTest.h"

#include "ui/older/OlderWindows.h"
#include "ui/older/market/ExchangeUIContainer.h"

TEST_F(OlderWindowsTest, TheBackKeyClosesWhatIsOpenBeforeItAsksToQuit) {
    Show(root->ExchangeUIContainer_).Open("");
    App::RunFrames(3, 0.1);
    Requests::EndAll(RequestEnd::Answered);
    OlderNotice("거래소");
    EXPECT_TRUE(IsShown(root->ConfirmManager_));
    manager->EscapeController();
    EXPECT_FALSE(IsShown(root->ConfirmManager_));
    EXPECT_TRUE(IsShown(root->ExchangeUIContainer_));
    manager->EscapeController();
    EXPECT_FALSE(IsShown(root->ExchangeUIContainer_));
    root->MenuClick();
    manager->EscapeController();
    EXPECT_FALSE(IsShown(root->TopRightUI_InnerMain) || IsShown(manager->ExitMessage));
    Pass(1);
    manager->EscapeController();
    EXPECT_TRUE(IsShown(manager->ExitMessage));
}
