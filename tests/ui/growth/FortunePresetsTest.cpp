// The dialog that chooses a preset of fortunes for each set of equipment.
#include "ui/items/ItemsFixture.h"

#include "engine/ui/Dropdown.h"
#include "protocol/Growth.h"
#include "ui/hud/dialogs/EquipAndFortunePresetTab.h"
#include "ui/hud/dialogs/UICon_Confirm_FortunePreset.h"

// Checks that the dialog sends the choices of its tabs in one message, and nothing before it knows
// them. SetUp stores the choices before opening, because the dialog reads them from Game().
// ShowChoices then fills the dropdowns, and a change is kept under its tab until the apply button
// sends everything.
class FortunePresetsTest : public ItemsFixture {
protected:
    using Dialog = UICon_Confirm_FortunePreset;
    // Pages count from 0, while their labels count from 1: ThirdPage is 2 and reads as preset 3.
    static constexpr int SecondPage = 1, ThirdPage = 2, NoPage = -1;

    void SetUp() override {
        ItemsFixture::SetUp();
        Game().List_FortunePreset = {0, SecondPage, ThirdPage};
        Game().equipAndFortunePresetData[Dialog::PlaceOf(0, 0)] = ThirdPage;
        Game().equipAndFortunePresetData[Dialog::PlaceOf(1, 0)] = NoPage;
        manager->Confirm_EquipAndFortunePreset();
        dialog = Shown<Dialog>(enum_UICon::UICon_Confirm_FortunePreset);
        Sent().Clear();
    }
    Ref<Dialog> dialog;
};

TEST_F(FortunePresetsTest, NothingIsSentBeforeTheChoicesAreKnown) {
    dialog->ClickMainTab(1);
    dialog->Click_PresetApplyButton();
    EXPECT_TRUE(Sent().Empty()) << "nobody knows yet what would be overwritten";
}

TEST_F(FortunePresetsTest, TheChoicesOfAllTabsAreSentTogether) {
    dialog->ShowChoices();
    const auto& choices = dialog->_DropDown_FortunePreset;
    EXPECT_EQ(choices[0]->Options()[ThirdPage], "역술 프리셋 3");
    EXPECT_EQ(choices[0]->Value(), ThirdPage);
    EXPECT_EQ(choices[1]->Value(), 0) << "without a choice, the first page is shown";
    Requests::EndAll(RequestEnd::Answered);
    App::RunFrame(0);
    EXPECT_TRUE(Tap(&dialog->_MainTab[1]->Object()));
    EXPECT_EQ(dialog->mainTabNum, 1);
    choices[2]->SetValue(SecondPage);
    dialog->ClickMainTab(2); // this tab wasn't opened before
    Sent().Clear();
    dialog->Click_PresetApplyButton();
    const auto wish = Sent<CP_FORTUNE_PRESET>();
    // PlaceOf takes the dropdown first and the tab second. The choice was made on tab 1 and must
    // outlast the move to tab 2.
    EXPECT_EQ(wish._i32FortunePreset[Dialog::PlaceOf(2, 1)], SecondPage);
    EXPECT_EQ(wish._i32FortunePreset[Dialog::PlaceOf(0, 0)], ThirdPage);
}
