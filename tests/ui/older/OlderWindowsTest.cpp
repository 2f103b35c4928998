// How the older windows close all together.
#include "ui/older/OlderWindowsTest.h"

#include "engine/ClassInfo.h"

TEST_F(OlderWindowsTest, QuestionsAndResultsStayWhenTheWindowsClose) {
    List<Ref<Component>> dialogs;
    // The dialogs are found by the start of their field's name, so a new ConfirmManager field of
    // the root is tested without a change here.
    for (const FieldInfo& field : ClassInfo::Of(*root).Fields)
        if (std::string_view(field.Name).starts_with("ConfirmManager")) dialogs.Add(root->WindowNamed(field.Name));
    // With no dialog found, both loops would do nothing and the test would pass.
    ASSERT_FALSE(dialogs.Empty());
    for (const Ref<Component>& dialog : dialogs) ShowPart(dialog, true);
    root->AllUIOff();
    for (const Ref<Component>& dialog : dialogs) EXPECT_TRUE(IsShown(dialog)) << dialog->Object().Name();
}
