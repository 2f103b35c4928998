// What each currency is called, and how much of it the player has.
#include "net/ConnectedTest.h"

#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "ui/framework/UIManager.h"

using CurrenciesTest = ConnectedTest;

TEST_F(CurrenciesTest, EachCurrencyHasOneName) {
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

TEST_F(CurrenciesTest, CurrenciesAreCountersOrItems) {
    constexpr int Token = ToInt(CoinItemIndex::Heughyeolgong), SomethingElse = 1;
    uint64_t unique = 0;
    for (int index : {Token, Token, SomethingElse}) {
        auto item = std::make_shared<ItemLiveData_New>();
        item->index = index;
        item->qtx = 2'000'000'000;
        Game().inventoryItems_New.Set(++unique, item);
    }
    Game().money = 3'000'000'000;
    EXPECT_EQ(UIManager::instance->GetValueOfPriceType(enum_CostType::Heughyeolgong), 4'000'000'000);
    EXPECT_TRUE(UIManager::instance->CheckCost(enum_CostType::Heughyeolgong, 2'100'000'000)); // out of both stacks
    EXPECT_TRUE(UIManager::instance->CheckCost(enum_CostType::Coin, 2'147'483'647));
    EXPECT_FALSE(UIManager::instance->CheckCost(enum_CostType::PetEXP, 0));
    List<int>& eventCoins = TextDataHolder::GetTextData_Define().List_EventCost_Value;
    List<int> kept = std::exchange(eventCoins, {7, 8});
    EXPECT_EQ(UIManager::instance->GetPriceTypeItemindex(enum_CostType::EventCoin_2), 8);
    EXPECT_EQ(UIManager::instance->GetPriceTypeItemindex(enum_CostType::EventCoin_3), 0); // none runs
    eventCoins = kept;
    EXPECT_EQ(UIManager::instance->GetCostIconStr(enum_CoinType::Item, 77), "ITEM00077");
}
