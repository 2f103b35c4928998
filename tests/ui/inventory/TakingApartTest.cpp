// The dialog that chooses which items are taken apart automatically.
#include "ui/items/ItemsFixture.h"

#include "game/Settings.h"
#include "game/records/Hunting.h"
#include "ui/inventory/UICon_Confirm_AutoDecomposition.h"
#include "ui/items/ListItem_Item_S.h"

using Kind = enum_UICon;

// Each test starts from the item fixture with toasts turned on, because refused saves are
// recognised by their toast.
class TakingApartTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        ShowToasts();
    }
};

// Two saves are refused, one dialog is cancelled and one save goes through. The order matters,
// since each attempt goes on from the marks that the one before has left.
TEST_F(TakingApartTest, WhatIsTakenApartCountsWhenSaved) {
    Game().autoDecompData = std::make_shared<AutoDecompData>();
    // This pointer shares the record that the game holds, so the checks below read what the dialog
    // wrote into it.
    const auto choices = Game().autoDecompData;
    using Dialog = UICon_Confirm_AutoDecomposition;
    auto open = [&] { return Open<Dialog>(Kind::UICon_Confirm_AutoDecomposition); };
    const auto window = open();
    const std::string error = "UI.Setting.Acquire.Error.Auto.Decomposition.";
    window->ClickRank(Dialog::Rare);
    window->Click_Save();
    EXPECT_TRUE(HasToast((error + "NeedTypeSetting").c_str()));
    window->ClickType(Dialog::Equipment);
    // A second press takes the mark off Rare again. A type is now chosen without a rank, which
    // gives the other error.
    window->ClickRank(Dialog::Rare);
    window->Click_Save();
    EXPECT_TRUE(HasToast((error + "NeedRankSetting").c_str()));
    EXPECT_TRUE(Sent().Empty());
    window->ClickRank(Dialog::Common);
    window->Click_Cancel();
    EXPECT_FALSE(choices->Type_Equipment);

    open(); // the dialog begins with the present settings
    // The reference from the first opening is used again, so this relies on the manager reopening
    // the same window object.
    EXPECT_FALSE(window->typeChecks[Dialog::Equipment]->ActiveSelf());
    window->ClickType(Dialog::Consumable);
    window->ClickRank(Dialog::Uncommon);
    window->ClickExcludeCollectible();
    window->Click_Save();
    EXPECT_FALSE(manager->IsUIConActive(Kind::UICon_Confirm_AutoDecomposition));
    EXPECT_TRUE(choices->Type_Consumable && choices->Rank_Uncommon && choices->ExcludeCollectible);
    // The settings store the opposite of the exclusions. Excluding collectibles turns
    // CollectibleToo off, while ReinforcedToo is on because its exclusion wasn't pressed.
    for (const SettingField& on :
         {Settings::AutoDecomp_Consumable, Settings::AutoDecomp_Uncommon, Settings::AutoDecomp_ReinforcedToo})
        EXPECT_TRUE(on.IsOn()) << on.First;
    for (const SettingField& off :
         {Settings::DropItemGet_AutoDecompActive, Settings::AutoDecomp_Equipment, Settings::AutoDecomp_Common,
          Settings::AutoDecomp_Rare, Settings::AutoDecomp_CollectibleToo})
        EXPECT_FALSE(off.IsOn()) << off.First;
    // One message for the whole test: the refused saves and the cancelled dialog have added
    // nothing.
    EXPECT_EQ(Sent().Count(), 1);
}
