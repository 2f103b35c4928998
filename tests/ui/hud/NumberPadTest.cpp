// The pad on which numbers are typed, such as how many are bought.
#include "ui/hud/OnScreenFixture.h"

#include "engine/ui/InputField.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/hud/dialogs/ConfirmManager_Calculator.h"

using Kind = enum_UICon;

using NumberPadTest = OnScreenFixture;

TEST_F(NumberPadTest, TheNumberPadKeepsToItsLimits) {
    auto& shop = TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New;
    const int goods = shop.Keys()[0], limit = std::exchange(shop[goods]->iCashShop_LimitCnt, 5);
    Game().dic_NpcShopInfo_Limit.Set(goods, 2);
    List<int> dealt;
    auto ask = [&](int most) {
        manager->ConfirmWin_Calculator(Confirm_Calculator_Deal([&](int count, int, uint64_t) { dealt.Add(count); }),
                                       goods, 0, most);
        return Shown<ConfirmManager_Calculator>(Kind::UICon_Confirm_Calculator);
    };
    auto pad = ask(50);
    EXPECT_EQ(pad->_InputField_Value->GetText(), "1");
    EXPECT_TRUE(pad->_ConfirmBtn->TakesTouches);
    pad->ClickMax();
    pad->ClickConfirm();
    Game().dic_NpcShopInfo_Limit.Set(goods, 9); // more than allowed were bought
    ask(50)->ClickMax();
    EXPECT_FALSE(pad->_ConfirmBtn->TakesTouches);
    shop[goods]->iCashShop_LimitCnt = limit;
    ask(50);
    for (int digit : {0, 7, 3}) pad->ClickAdd(digit);
    EXPECT_EQ(pad->_InputField_Value->GetText(), "50");
    pad->ClickDel();
    pad->ClickConfirm();
    ask(2'000'000'000);
    for (int digit = 1; digit <= 9; ++digit) pad->ClickAdd(digit);
    EXPECT_EQ(pad->_InputField_Value->GetText(), "12,345,678");
    EXPECT_EQ(dealt, (List<int>{3, 5}));
}
