// The list of all stats that a book or a collection gives.
#include "ui/items/ItemsFixture.h"

#include "ui/character/UICon_ConfirmWin_Allability.h"

// Opens the same window twice, first with one stat and then with none, and checks that the
// progress text and the sign for an empty list follow what was passed last.
class AllAbilitiesTest : public ItemsFixture {};

TEST_F(AllAbilitiesTest, ShowsHowMuchIsComplete) {
    const auto open = [this](const std::string& abilities, int done, int all) {
        manager->ConfirmWin_Allability("모은 효과", abilities, done, all);
        App::RunFrames(5);
        return manager->Find<UICon_ConfirmWin_Allability>(enum_UICon::UICon_ConfirmWin_Allability);
    };
    auto window = open("체력 + 10", 3, 4);
    // 3 of 4 is 0.75, written as a percentage with two decimals.
    EXPECT_EQ(window->Text_Achieved->GetText(), "3 / 4 (75.00%)");
    EXPECT_FALSE(window->_Obj_NoneList->ActiveSelf());
    window = open("", 0, 0);
    EXPECT_FALSE(window->BotCon->ActiveSelf());
    EXPECT_TRUE(window->_Obj_NoneList->ActiveSelf());
}
