// The dialog that chooses a preset of fortunes for each set of equipment.
#include "ui/items/ItemsFixture.h"

#include "engine/ui/Dropdown.h"
#include "engine/ui/Input.h"
#include "engine/ui/InputField.h"
#include "protocol/Growth.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/hud/dialogs/EquipAndFortunePresetTab.h"
#include "ui/hud/dialogs/UICon_Confirm_FortunePreset.h"

using Kind = enum_UICon;

class FortunePresetsTest : public ItemsFixture {
protected:
    // Where all lists of choices have the one in this row of that tab. Rows and tabs count from 0.
    static constexpr int PlaceOf(int row, int tab) { return row * UICon_Confirm_FortunePreset::Tabs + tab; }
};

TEST_F(FortunePresetsTest, TheChoicesOfAllTabsAreSentTogetherOnceTheyAreKnown) {
    constexpr int ThirdPage = 2, SecondPage = 1, NoPage = -1;
    Game().List_FortunePreset = {0, SecondPage, ThirdPage};
    Game().equipAndFortunePresetData[PlaceOf(0, 0)] = ThirdPage;
    Game().equipAndFortunePresetData[PlaceOf(1, 0)] = NoPage;
    manager->Confirm_EquipAndFortunePreset();
    auto dialog = Shown<UICon_Confirm_FortunePreset>(Kind::UICon_Confirm_FortunePreset);
    Sent().Clear();
    dialog->ClickMainTab(1);
    dialog->Click_PresetApplyButton();
    EXPECT_TRUE(Sent().Empty()) << "nobody knows yet what would be overwritten";
    dialog->ShowChoices();
    const auto& choices = dialog->_DropDown_FortunePreset;
    EXPECT_EQ(choices[0]->Options()[ThirdPage], "역술 프리셋 3");
    EXPECT_EQ(choices[0]->Value(), ThirdPage);
    EXPECT_EQ(choices[1]->Value(), 0);
    Requests::EndAll(RequestEnd::Answered);
    App::RunFrame(0);
    Input::Tap(MiddleOf(dialog->_MainTab[1]->Object()));
    App::RunFrames(3);
    EXPECT_EQ(dialog->mainTabNum, 1);
    choices[2]->SetValue(SecondPage);
    dialog->ClickMainTab(2); // this tab wasn't opened before
    Sent().Clear();
    dialog->Click_PresetApplyButton();
    const auto wish = Sent<CP_FORTUNE_PRESET>();
    EXPECT_EQ(wish._i32FortunePreset[PlaceOf(2, 1)], SecondPage);
    EXPECT_EQ(wish._i32FortunePreset[PlaceOf(0, 0)], ThirdPage);
}
