// The dialog in which the player ticks stats, such as those that an emblem is to have.
#include "ui/items/ItemsFixture.h"

#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "ui/books/UICon_Confirm_StatFilter.h"

using StatFilterTest = ItemsFixture;

TEST_F(StatFilterTest, ChoiceOfTheBestStatsStandsBesideItsBox) {
    const auto best = std::make_shared<StatData>(StatData{0, "최상급 스탯만 각인", FilterType::Check});
    StatFilterSettingInfo settings({}, nullptr, nullptr, "");
    settings.additionalOptionDatas = {best};
    manager->Confirm_StatFilter(settings);
    App::RunFrames(3);
    const auto dialog = manager->Find<UICon_Confirm_StatFilter>(enum_UICon::UICon_Confirm_StatFilter);
    ASSERT_TRUE(dialog);
    const ListItem_Filter_CheckBox& choice = *dialog->AdditionalCheckBoxes[0];
    const Rect mark = choice.Check_Type->Rectangle()->ScreenBox();
    EXPECT_GT(choice.Text_type->Rectangle().ScreenBox().X, mark.X + mark.Width);
}
