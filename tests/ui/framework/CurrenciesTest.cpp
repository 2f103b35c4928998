// The name of each currency, and how much of it the player has.
#include "ChangedForNow.h"
#include "net/ConnectedTest.h"

#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "protocol/enums/GameState.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "ui/framework/UIManager.h"

using CurrenciesTest = ConnectedTest;

TEST_F(CurrenciesTest, EachCurrencyHasOneName) {
    // Name is the expected text itself, while Held and SameTexts are keys of the text table. Texts
    // that are kept under several keys are thus held to one wording.
    const struct {
        enum_CostType Kind;
        const char *Name, *Held;
        std::vector<const char*> SameTexts;
    } currencies[] = {
        {enum_CostType::Coin, "엽전", "UI.BASIC.CURCOIN", {"UI.ALL_GOODS_TYPE.Coin", "UI.Mail.Goods.Bronze"}},
        {enum_CostType::Silver,
         "무료 다이아",
         "UI.BASIC.CURSILVER",
         {"UI.ALL_GOODS_TYPE.FreeDia", "UI.Mail.Goods.Silver"}},
        {enum_CostType::Gold, "유료 다이아", "UI.BASIC.CURGOLD", {"UI.ALL_GOODS_TYPE.Dia", "UI.Mail.Goods.Gold"}}};
    for (const auto& one : currencies) {
        EXPECT_EQ(UIManager::instance->GetName_Goods(one.Kind), one.Name);
        EXPECT_EQ(UIManager::instance->GetName_Held(one.Kind), Words(one.Held));
        for (const char* key : one.SameTexts) EXPECT_EQ(Words(key), one.Name) << key;
    }
    EXPECT_EQ(UIManager::instance->GetName_Held(enum_CostType::TotalDia), "보유 다이아");
}

// The sum may be more than an int holds.
TEST_F(CurrenciesTest, WhatThePlayerHasIsCountedOverAllStacks) {
    // Two stacks make 4,000,000,000, beyond the 2,147,483,647 that an int holds. The third stack
    // has another index and must not be counted.
    constexpr int Token = ToInt(CoinItemIndex::Heughyeolgong), SomethingElse = 1, Stack = 2'000'000'000;
    uint64_t unique = 0;
    for (int index : {Token, Token, SomethingElse}) {
        auto item = std::make_shared<ItemLiveData_New>();
        item->index = index;
        item->qtx = Stack;
        // The items get the keys 1, 2 and 3. The lock further down relies on key 1 being one of
        // the two token stacks.
        Game().inventoryItems_New.Set(++unique, item);
    }
    Game().money = 3'000'000'000;
    EXPECT_EQ(UIManager::instance->GetValueOfPriceType(enum_CostType::Heughyeolgong), int64_t{2} * Stack);
    // The price of 2,000,000,001 still fits an int but is one more than a single stack holds.
    EXPECT_TRUE(UIManager::instance->CheckCost(enum_CostType::Heughyeolgong, Stack + 1)) << "out of both stacks";
    // The money is above the greatest int too, so narrowing it before the comparison would make
    // this fail.
    EXPECT_TRUE(UIManager::instance->CheckCost(enum_CostType::Coin, std::numeric_limits<int>::max()));
    // Any balance would cover a price of 0, so the refusal must come from the kind of currency.
    EXPECT_FALSE(UIManager::instance->CheckCost(enum_CostType::PetEXP, 0)) << "nothing is paid with it";
    Game().inventoryItems_New[1]->itemLock = ItemLock::Lock;
    EXPECT_EQ(UIManager::instance->GetValueOfPriceType(enum_CostType::Heughyeolgong), Stack) << "locked ones don't pay";
}

TEST_F(CurrenciesTest, EachRunningEventHasACoinOfItsOwn) {
    constexpr int FirstCoin = 7, SecondCoin = 8, None = 0;
    // The place in the list decides which event a coin belongs to: the second entry, 8, is for
    // EventCoin_2. EventCoin_3 has no entry and gives 0.
    const ChangedForNow coins(TextDataHolder::GetTextData_Define().List_EventCost_Value, {FirstCoin, SecondCoin});
    EXPECT_EQ(UIManager::instance->GetPriceTypeItemindex(enum_CostType::EventCoin_2), SecondCoin);
    EXPECT_EQ(UIManager::instance->GetPriceTypeItemindex(enum_CostType::EventCoin_3), None) << "no third one runs";
}

TEST_F(CurrenciesTest, IconsOfItemsHaveFiveDigits) {
    // Shorter numbers are filled up with zeros in front, so 77 becomes 00077.
    EXPECT_EQ(UIManager::instance->GetCostIconStr(enum_CoinType::Item, 77), "ITEM00077");
}
