// How the older windows close, by the back key and all together.
#include "ui/older/OlderWindowsTest.h"

#include "engine/ClassInfo.h"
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

TEST_F(OlderWindowsTest, QuestionsAndResultsStayWhenTheWindowsClose) {
    List<Ref<Component>> dialogs;
    for (const FieldInfo& field : ClassInfo::Of(*root).Fields)
        if (std::string_view(field.Name).starts_with("ConfirmManager")) dialogs.Add(root->WindowNamed(field.Name));
    ASSERT_FALSE(dialogs.Empty());
    for (const Ref<Component>& dialog : dialogs) ShowPart(dialog, true);
    root->AllUIOff();
    for (const Ref<Component>& dialog : dialogs) EXPECT_TRUE(IsShown(dialog)) << dialog->Object().Name();
}
