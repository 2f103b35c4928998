// The dialog that chooses which items are taken apart automatically.
#include "ui/items/ItemsFixture.h"

#include "game/Settings.h"
#include "game/records/Hunting.h"
#include "ui/inventory/UICon_Confirm_AutoDecomposition.h"
#include "ui/items/ListItem_Item_S.h"

using Kind = enum_UICon;

class TakingApartTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        ShowToasts();
    }
};

TEST_F(TakingApartTest, WhatIsTakenApartCountsWhenSaved) {
    Game().autoDecompData = std::make_shared<AutoDecompData>();
    const auto choices = Game().autoDecompData;
    auto open = [&] { return Open<UICon_Confirm_AutoDecomposition>(Kind::UICon_Confirm_AutoDecomposition); };
    const auto window = open();
    enum : int { Equipment, Consumable };
    enum : int { Common, Uncommon, Rare };
    const std::string error = "UI.Setting.Acquire.Error.Auto.Decomposition.";
    window->ClickRank(Rare);
    window->Click_Save();
    EXPECT_TRUE(HasToast((error + "NeedTypeSetting").c_str()));
    window->ClickType(Equipment);
    window->ClickRank(Rare);
    window->Click_Save();
    EXPECT_TRUE(HasToast((error + "NeedRankSetting").c_str()));
    EXPECT_TRUE(Sent().Empty());
    window->ClickRank(Common);
    window->Click_Cancel();
    EXPECT_FALSE(choices->Type_Equipment);

    open(); // the dialog begins with the present settings
    EXPECT_FALSE(window->typeChecks[0]->ActiveSelf());
    window->ClickType(Consumable);
    window->ClickRank(Uncommon);
    window->ClickExcludeCollectible();
    window->Click_Save();
    EXPECT_FALSE(manager->IsUIConActive(Kind::UICon_Confirm_AutoDecomposition));
    EXPECT_TRUE(choices->Type_Consumable && choices->Rank_Uncommon && choices->ExcludeCollectible);
    // The bits that follow the bit of the switch. For what is spared the bit is 0.
    constexpr uint32_t Consumables = 1 << 2, SecondRank = 1 << 4, Enhanced = 1 << 7;
    constexpr SettingField First = Settings::DropItemGet_AutoDecompActive;
    EXPECT_EQ(Game().uSettings[First.Word] >> First.First, Consumables | SecondRank | Enhanced);
    EXPECT_EQ(Sent().Count(), 1);
}
