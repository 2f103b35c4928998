// Making things in the older window.
#include "ui/older/OlderWindowsTest.h"

#include "game/News.h"
#include "protocol/Items.h"
#include "protocol/enums/OlderWindows.h"
#include "ui/older/make/ItemMakeParts.h"
#include "ui/older/make/ItemMakeUIContainer.h"
#include "ui/older/make/KindTabs.h"
#include "ui/older/make/OlderRecipes.h"

// Checks the window for making things, from choosing a recipe to the server's result. The make
// button stands for all conditions at once: materials and money decide whether it takes touches,
// and it is worked out again when the count, the bag or the money changes. The last test looks at
// the recipes themselves, which must each be reachable through a tab.
class OlderMakingTest : public OlderWindowsTest {};

TEST_F(OlderMakingTest, ThingsAreMadeFromOneStackOfEachMaterial) {
    Game().money = 1'000'000;
    Own(WoodenSword);
    OwnSome(Hide, 6);
    // The two stacks hold 12 hides, but just one stack counts. One stack is enough for one sword
    // and not for two, so a count of 2 turns the button off.
    OwnSome(Hide, 6);
    OwnSome(UpgradeStone, 9);
    ItemMakeUIContainer& window = Show(root->ItemMakeUIContainer_);
    window.Open();
    App::RunFrames(2);
    ASSERT_TRUE(Press(&window.ListItem_MakeItem[0]->Object()));
    ASSERT_EQ(window.TargetItemIDX, Sword);
    EXPECT_TRUE(window.Button_Type1_MakeTry->TakesTouches);
    window.ClickMatCntControl(1);
    EXPECT_FALSE(window.Button_Type1_MakeTry->TakesTouches) << "the second stack doesn't count";
    // Adding 200 stops at 100, even though the materials don't allow that many. ClickMost then
    // goes by the materials and comes back to 1.
    window.ClickMatCntControl(200);
    EXPECT_EQ(window.MakeCnt, 100) << "of what can fail, no more are made at once";
    window.ClickMost();
    EXPECT_EQ(window.MakeCnt, 1) << "no more than the materials give";
    ASSERT_TRUE(Press(&window.Button_Type1_MakeTry->Object()));
    Pass(3.5, 0.1);
    const auto request = Sent<CP_Make_Item>();
    EXPECT_EQ(request.iCount, 1);

    SP_Make_Item result;
    result.iIndex = request.iIndex;
    // The counts come from the server and are shown as they are: 1 and 2, although a single one
    // was asked for.
    result._i32SuccessCount = 1;
    result._i32FailCount = 2;
    Arrives(result);
    ItemMakeResultContainer& results = *window.ItemMakeResultContainer;
    results.ClickConfirm(); // shows all other results at once
    Pass(2, 0.1);
    EXPECT_EQ(results.Text_Suc->GetText() + "/" + results.Text_Fail->GetText(), "1/2");
    // The first press went ahead to the end of the results, so it takes this second one to close
    // them.
    results.ClickConfirm();
    EXPECT_FALSE(IsShown(window.ItemMakeResultContainer));
}

TEST_F(OlderMakingTest, TheChosenRecipeFollowsTheBagAndTheMoney) {
    Game().money = 0;
    Own(WoodenSword);
    OwnSome(Hide, 6);
    OwnSome(UpgradeStone, 9);
    ItemMakeUIContainer& window = Show(root->ItemMakeUIContainer_);
    window.Open();
    window.ClickMakeItem(Sword);
    EXPECT_FALSE(window.Button_Type1_MakeTry->TakesTouches);
    Game().money = 1'000'000;
    // The recipe stays chosen. The news makes the window count again, first for the money and then
    // for the bag.
    News::Tell(Refresh::Coins);
    EXPECT_TRUE(window.Button_Type1_MakeTry->TakesTouches);
    Game().inventoryItems_New.Clear();
    News::Tell(Refresh::Items);
    EXPECT_FALSE(window.Button_Type1_MakeTry->TakesTouches);
}

TEST_F(OlderMakingTest, OnlySomeKindsOfJewelleryHaveButtons) {
    ItemMakeUIContainer& window = Show(root->ItemMakeUIContainer_);
    window.Open();
    window.ClickMainTab(ToInt(ItemMakeUIContainer_MainTab::Accessories));
    // The first four buttons are used for this main tab, and the remaining ones have to be hidden.
    for (int i = 0; i < window.Button_Type1_DetailTab.Count(); ++i)
        EXPECT_EQ(IsShown(window.Button_Type1_DetailTab[i]), i < 4) << i;
}

TEST_F(OlderMakingTest, EachRecipeIsInATabWithAButton) {
    GetTextData_ItemMakeInfo().Read();
    ASSERT_FALSE(GetTextData_ItemMakeInfo().m_dicTextData_ItemMakeInfo.Empty());
    for (const auto& [item, recipe] : GetTextData_ItemMakeInfo().m_dicTextData_ItemMakeInfo) {
        const KindTab* tab = TabAt(recipe.iItemMake_Tab, recipe.iItemMake_DetailTab);
        // Three things are needed for a recipe to be found: its pair of tabs exists, that tab has
        // a button, and it takes the kind of the recipe. The check of the pointer comes first, as
        // TabAt may give none.
        EXPECT_TRUE(tab && tab->HasButton && tab->Kinds.contains(ItemDetailType{recipe.iItemMake_DetailType})) << item;
    }
}
