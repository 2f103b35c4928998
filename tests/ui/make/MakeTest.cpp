// Making things from materials.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/Button.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/News.h"
#include "protocol/Items.h"
#include "protocol/enums/GameState.h"
#include "tables/ResultCodes.h"
#include "tables/items/TextData_ItemMakeInfo.h"
#include "ui/make/ListItem_MakeItem.h"
#include "ui/make/UICon_Confirm_MakeResult.h"
#include "ui/make/UICon_Make.h"

namespace {
using Kind = enum_UICon;
using Recipe = _TextData_ItemMakeInfo_New;

// No test here puts either of these into the bag, so a slot that lists nothing else can't be
// filled.
constexpr int Fang = 3002, Fur = 3003;

// Tests of the window for making things, run against recipes that each test writes itself. A test
// fills the bag and calls Add for its recipes, then Open, and from there presses buttons or calls
// the window's methods and looks at its lists, its labels and the messages sent. Add returns the
// recipe itself, so a test can still change its limits afterwards.
class MakeTest : public ItemsFixture {
protected:
    void SetUp() override {
        // The base reads the tables, so it has to run before the recipes are emptied below.
        ItemsFixture::SetUp();
        me->level = 10;
        ShowToasts();
        // Plenty of money and room, so that a recipe is held back only by what a test sets up.
        Game().money = 100'000;
        Game().inventoryLimitWeight = 100'000;
        Table() = {}; // each test has recipes of its own
    }
    static TextData_ItemMakeInfo_New& Table() { return TextDataHolder::GetTextData_ItemMakeInfo_New(); }
    enum : int { Things = 0, Dishes = 5 };                           // tabs of recipes
    enum : int { Potions = 3, Others = 4, Weapons = 7, Soups = 52 }; // kinds
    // A recipe for that item. Each slot lists the materials of which it takes one, with how many pieces it needs, or
    // for equipment with the enhancement that the piece must have. Recipes are numbered from 1 on.
    Recipe& Add(int tab, int kind, int item, List<Dictionary<int, int>> slots) {
        // Each recipe is allocated by itself, so the returned reference and the table's pointer
        // stay valid when the vector grows.
        recipes.push_back(std::make_unique<Recipe>());
        Recipe& recipe = *recipes.back();
        recipe.iMakeItem_Index = static_cast<int>(recipes.size());
        recipe.iMakeItem_Type = tab;
        recipe.iMakeItem_SubType = kind;
        recipe.iMakeItem_SuccessIndex = recipe.iMakeItem_GreatSuccessIndex = item;
        recipe.iMakeItem_SuccessLevel = 1;
        recipe.dic_MakeItemList = std::move(slots);
        recipe.iMakeItem_Goods = 100;
        Table().m_dicTextData_ItemMakeInfo_New.Add(recipe.iMakeItem_Index, &recipe);
        // Recipes may share a tab, so its entry is simply set again.
        Table().dic_OpenTab.Set(tab, 1);
        return recipe;
    }
    // Returns nothing because ASSERT_TRUE can only be used in a void function.
    void Open(MakeType type = MakeType::Equipment) {
        manager->UIOpen(Kind::UICon_Make, ToInt(type));
        App::RunFrames(4);
        window = manager->Find<UICon_Make>(Kind::UICon_Make);
        ASSERT_TRUE(window && manager->IsUIConActive(Kind::UICon_Make));
        // Drops what opening has sent and ends its requests, so that a test sees only the messages
        // it causes itself.
        Sent().Clear();
        Requests::EndAll(RequestEnd::Answered);
    }

    // Owns the recipes, while the table has only plain pointers to them. They have to live as long
    // as the window may look at them.
    std::vector<std::unique_ptr<Recipe>> recipes;
    Ref<UICon_Make> window;
};
} // namespace

TEST_F(MakeTest, ListsWhatCanBeMadeFirst) {
    constexpr int Swordsmen = 1, Archers = 2;
    // Five hides and no fangs: recipe 1 lacks its material, while recipe 4 can still be made from
    // two hides instead of ten fangs.
    OwnSome(Hide, 5);
    const int lacksFangs = Add(Things, Weapons, BetterSword, {{{Fang, 1}}}).iMakeItem_Index;
    Add(Things, Potions, Potion, {{{Hide, 1}}});
    Recipe& ofArchers = Add(Things, Weapons, WoodenSword, {{{Hide, 1}}});
    ofArchers.iMakeItem_Job = Archers;
    const int takesEither = Add(Things, Weapons, Sword, {{{Fang, 10}, {Hide, 2}}}).iMakeItem_Index;
    Recipe& later = Add(Things, Weapons, BetterSword, {{{Hide, 1}}});
    // Far above the player's level of 10, so the hides alone don't help.
    later.iLimitLevel = 50;
    Recipe& limited = Add(Things, Weapons, BetterSword, {{{Hide, 1}}});
    limited.iMakeItem_LimitUnit = Recipe::PerCharacter;
    limited.iMakeItem_LimitCount = 2;
    limited.iMakeItem_Job = Swordsmen;
    const int usedUp = limited.iMakeItem_Index;
    // Both pieces that the limit allows count as made already.
    Game().dic_ItemMakeCount.Set(usedUp, {.ui16Count = 2});
    Open();
    EXPECT_EQ(window->iTabIndex, (List<int>{Weapons, Potions}));
    // The order is 4, 3, 1, 5, 6: first what can be made, then what lacks a material, then what
    // needs a higher level, and last what is used up. Recipe 2 is missing because it is of another
    // kind.
    EXPECT_EQ(window->list_MakeItemID,
              (List<int>{takesEither, ofArchers.iMakeItem_Index, lacksFangs, later.iMakeItem_Index, usedUp}));
    EXPECT_EQ(window->iMakeIndex, takesEither);
    EXPECT_EQ(window->ChosenItems(), List<int>{Hide});
    // Recipe 3 is for archers and drops out. Those without a class stay, as does the one for
    // swordsmen.
    window->_JobDropBox->SetValue(Swordsmen);
    EXPECT_EQ(window->list_MakeItemID, (List<int>{takesEither, lacksFangs, later.iMakeItem_Index, usedUp}))
        << "for that class, and for everybody";
    ASSERT_TRUE(Tap(&window->SubTabList[1]->Object()));
    EXPECT_EQ(window->curSubtabNum, 1);
}

TEST_F(MakeTest, WhatCanBeMadeIsLitAtOnce) {
    Add(Things, Potions, Potion, {{{Hide, 1}}}).iLimitLevel = 11;
    Open();
    const auto row = window->listItem_MakeItemList[0].As<ListItem_MakeItem>();
    EXPECT_TRUE(IsShown(row->_Image_Filter));
    // Neither the new hide nor the level is enough alone. The row is lit by the news, without the
    // window being opened again.
    OwnSome(Hide, 1);
    me->level = 11;
    News::Tell(Refresh::Level);
    EXPECT_FALSE(IsShown(row->_Image_Filter));
    EXPECT_TRUE(window->Btn_Before->GetComponent<Image>()->TakesTouches);
}

TEST_F(MakeTest, CountsWhatTheMaterialsAreEnoughFor) {
    OwnSome(Hide, 10);
    Recipe& recipe = Add(Things, Weapons, Potion, {{{Hide, 3}}});
    Open();
    // The count starts at 1, so one less is refused with a toast.
    window->Minus();
    EXPECT_TRUE(HasToast("UI.ITEM_MAKE.MAKE_COUNT_MIN_ERROR"));
    window->Plus(1);
    window->Plus(1);
    EXPECT_EQ(window->iMakeCount, 3);
    EXPECT_EQ(window->Text_Goods->GetText(), "300");
    // Three potions need 9 of the 10 hides and cost 3 times 100. A fourth would need 12 hides, so
    // the next press changes nothing but the toast.
    EXPECT_EQ(window->Material_List[0]->Text_Name->GetText(), "10 / 9");
    window->Plus(1);
    EXPECT_EQ(window->iMakeCount, 3);
    EXPECT_TRUE(HasToast("UI.ITEM_MAKE.MAKE_COUNT_MAX_ERROR"));

    recipe.iMakeItem_LimitUnit = Recipe::PerAccount;
    recipe.iMakeItem_LimitCount = 5;
    // Three of five are made, which leaves 2. That is now less than the 3 the hides would give,
    // and the smaller number wins.
    Game().dic_ItemMakeCount.Set(1, {.ui16Count = 3});
    window->Min();
    window->Plus(10);
    EXPECT_EQ(window->iMakeCount, 2);

    // Now 9,010 hides are enough for 3,003 pieces and the limit leaves 4,997, so neither of them
    // can be what stops the count here.
    OwnSome(Hide, 9'000);
    recipe.iMakeItem_LimitCount = 5'000;
    window->Min();
    window->Plus(2'000);
    EXPECT_EQ(window->iMakeCount, Limits::MadeAtOnce) << "the server refuses more";
}

TEST_F(MakeTest, MakesAfterTheGaugeHasRun) {
    OwnSome(Hide, 10);
    constexpr int Enhancement = 2;
    Own(WoodenSword, Enhancement);
    // The second slot takes hides or fur. The bag has only hides, so the request must name Hide at
    // index 1, the place of that slot.
    Add(Things, Others, Sword, {{{WoodenSword, Enhancement}}, {{Hide, 3}, {Fur, 1}}});
    Open();
    EXPECT_EQ(window->Material_List[0]->Text_Name->GetText(), "+2 강화 · 1 / 1");
    ASSERT_TRUE(Tap(&window->Btn_Before->Object()));
    Pass(2);
    EXPECT_TRUE(window->_MakeReadyEnergyEff->ActiveSelf());
    // Together the two waits are longer than the gauge of three seconds, so a gauge that went on
    // after the cancel would show up as a message.
    window->ClickMakeCancel();
    Pass(2);
    EXPECT_TRUE(Sent().Empty());

    constexpr float Gauge = 3, Moment = 0.2f; // seconds
    ASSERT_TRUE(Tap(&window->Btn_Before->Object()));
    // Looks shortly before and shortly after the end of the gauge, to pin down when the request
    // leaves.
    Pass(Gauge - Moment);
    EXPECT_TRUE(Sent().Empty());
    Pass(Moment + 0.3f);
    const auto asked = Sent<CP_Make_Item>();
    EXPECT_EQ(asked.iIndex, 1);
    EXPECT_EQ(asked.iCount, 1);
    EXPECT_EQ(asked._i32MaterialIndex[1], Hide);

    SP_Make_Item answer;
    answer.iIndex = 1;
    // Only one piece was asked for, but the answer tells of one great success and two failures.
    // The result has to follow the answer, with a row for each outcome.
    answer._i32PerpectCount = 1;
    answer._i32FailCount = 2;
    Arrives(answer);
    EXPECT_TRUE(window->_MakeHuseSuccessEff->ActiveSelf());
    // The effect of the success plays first, and the result opens after it.
    Pass(1.3f);
    const auto result = manager->Find<UICon_Confirm_MakeResult>(Kind::UICon_Confirm_MakeResult);
    ASSERT_TRUE(result && result->Object().ActiveSelf());
    const auto& rows = result->List_MakeItem_Result;
    ASSERT_EQ(std::count_if(rows.begin(), rows.end(), [](const auto& row) { return row->Object().ActiveSelf(); }), 2);
    EXPECT_EQ(rows[1]->Text_Count->GetText(), " x 2");
    const SceneObject& failed = rows[1]->Object();
    EXPECT_EQ(failed.SiblingIndex(), rows[0]->Object().SiblingIndex() + 1); // the button comes after both rows
    result->Close();
    EXPECT_TRUE(window->Btn_Before->Object().ActiveSelf());
}

TEST_F(MakeTest, WhatIsMadeMustBeLightEnough) {
    constexpr const char* TooHeavy = "UI.MAKE.ERROR.MSG1";
    OwnSome(Hide, 10);
    // Hides weigh nothing, so the ten in the bag don't blur what the potions weigh.
    Row(Hide).iItem_Weight = 0;
    Row(Potion).iItem_Weight = 30;
    Add(Things, Potions, Potion, {{{Hide, 1}}});
    Open();
    Game().inventoryLimitWeight = 100;
    window->ValueUpdate(2);
    EXPECT_FALSE(HasToast(TooHeavy));
    window->ValueUpdate(3);
    EXPECT_TRUE(HasToast(TooHeavy));
}

TEST_F(MakeTest, TakesAnotherPieceOfEquipmentEachTime) {
    Own(WoodenSword);
    Own(WoodenSword);
    // A locked piece doesn't count as held, which is why the label says 2 and not 3.
    Own(WoodenSword)->itemLock = ItemLock::Lock;
    constexpr int NotEnhanced = 0;
    Add(Things, Others, Sword, {{{WoodenSword, NotEnhanced}}});
    Open();
    window->Plus(1);
    // A reference to the label itself, so it shows each new count. The colour below is a copy,
    // kept to compare with later.
    const Text& held = *window->Material_List[0]->Text_Name;
    EXPECT_EQ(held.GetText(), "2 / 2");
    const Color enough = held.GetColor();
    window->Plus(1); // the player could still unlock the third one
    EXPECT_EQ(held.GetText(), "2 / 3");
    EXPECT_NE(held.GetColor(), enough);
}

// After a refusal the window is as it was before.
TEST_F(MakeTest, GoesOnAfterARefusal) {
    OwnSome(Hide, 10);
    Add(Things, Others, Potion, {{{Hide, 1}}});
    Open();
    window->Before();
    Pass(3.3f); // until the gauge has run
    Sent<CP_Make_Item>();
    // The button stays away while the answer is outstanding, and even a refusal has to bring it
    // back.
    EXPECT_FALSE(window->Btn_Before->Object().ActiveSelf());
    SP_Make_Item answer;
    answer.iResult = ENUM_ALL_ERROR_MAKE_MONEY_ERROR;
    Arrives(answer);
    EXPECT_TRUE(window->Btn_Before->Object().ActiveSelf());
}

TEST_F(MakeTest, LeadsFromAMaterialToItsOwnRecipe) {
    Recipe& ofFangs = Add(Things, Others, Fang, {{{Hide, 1}}});
    // Add files a recipe only under its own number. The way from a material to its recipe goes by
    // the item made, so that entry is added by hand.
    Table().m_dicTextData_ItemMakeInfo_To_ItemIndex.Add(Fang, &ofFangs);
    const Recipe& ofSwords = Add(Things, Weapons, Sword, {{{Fang, 1}}});
    Open();
    window->GoToRecipe(ofSwords);
    ASSERT_EQ(window->iMakeIndex, ofSwords.iMakeItem_Index);
    // The fang is made by a recipe of another kind, so the jump also has to leave the kind that is
    // open.
    window->Material_List[0]->ClickMakeIcon();
    EXPECT_EQ(window->iMakeIndex, ofFangs.iMakeItem_Index);
}

TEST_F(MakeTest, ListsDishesApart) {
    Add(Things, Others, WoodenSword, {{{Hide, 1}}});
    Add(Dishes, Soups, Potion, {{{Hide, 1}}});
    Open();
    EXPECT_TRUE(IsShown(window->_MainTabLine[0]));
    window->Open(MakeType::Cook);
    for (const auto& line : window->_MainTabLine) EXPECT_FALSE(IsShown(line));
    EXPECT_EQ(window->list_MakeItemID, List<int>{2});
    // Recipes count from 1, so 0 means that no dish is chosen yet. The recipe shows once its row
    // is clicked.
    EXPECT_EQ(window->iMakeIndex, 0);
    window->ClickListItem(&window->listItem_MakeItemList[0]->Object(), 2);
    EXPECT_TRUE(window->RecipeCon->ActiveSelf());
}

TEST_F(MakeTest, TheServerHidesOneHalfOfTheWindow) {
    Add(Things, Others, WoodenSword, {{{Hide, 1}}});
    Add(Dishes, Soups, Potion, {{{Hide, 1}}});
    Open();
    const auto opens = [&](MakeType type) {
        // Both halves share one window, so it is closed first. Otherwise one left open by the call
        // before would pass for a success.
        if (window->Object().ActiveSelf()) window->Close();
        window->Open(type);
        return window->Object().ActiveSelf();
    };
    constexpr int Making = ToInt(enum_UI_HIDE::Make), Cooking = ToInt(enum_UI_HIDE::Cook), Hidden = 0, Shown = 1;
    // The server tells this again at each sign-in.
    for (int times = 0; times < 2; ++times) Game().Emergency_Block_UI(Making, Hidden);
    EXPECT_FALSE(opens(MakeType::Equipment));
    EXPECT_TRUE(opens(MakeType::Cook));
    Game().Emergency_Block_UI(Making, Shown);
    EXPECT_TRUE(opens(MakeType::Equipment));
    EXPECT_TRUE(opens(MakeType::Cook));
    // Now the other way round: hiding the dishes must leave equipment alone.
    Game().Emergency_Block_UI(Cooking, Hidden);
    EXPECT_TRUE(opens(MakeType::Equipment));
    EXPECT_FALSE(opens(MakeType::Cook));
    // Leaves neither half hidden at the end.
    Game().Emergency_Block_UI(Cooking, Shown);
}
