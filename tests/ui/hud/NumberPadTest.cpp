// The pad on which numbers are typed, such as how many are bought.
#include "ui/hud/OnScreenFixture.h"

#include "engine/ui/InputField.h"
#include "protocol/enums/Shops.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/hud/dialogs/ConfirmManager_Calculator.h"

// The player buys something that he may have five times.
class NumberPadTest : public OnScreenFixture {
protected:
    static constexpr int Goods = 1, Allowed = 5;

    void SetUp() override {
        OnScreenFixture::SetUp();
        Allow(Allowed);
    }
    // Changes the shared table row of the goods. A count of 0 lifts the limit altogether, it
    // doesn't forbid buying.
    static void Allow(int count) {
        _TextData_NPCShopInfo_New& goods =
            *TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New[Goods];
        goods.iCashShop_LimitType1 = count > 0 ? BuyingLimit::PerCharacter : BuyingLimit::Unlimited;
        goods.iCashShop_LimitCnt = count;
    }
    static void HasBought(int count) { Game().dic_NpcShopInfo_Limit.Set(Goods, count); }

    ConfirmManager_Calculator& Ask(int most) {
        manager->ConfirmWin_Calculator(Confirm_Calculator_Deal([this](int count, int, uint64_t) { dealt.Add(count); }),
                                       Goods, 0, most);
        return *Shown<ConfirmManager_Calculator>(enum_UICon::UICon_Confirm_Calculator);
    }

    // Gets one entry per confirmed deal, so comparing the whole list also shows that nothing was
    // dealt twice.
    List<int> dealt;
};

// The smaller bound wins: 5 allowed less 2 bought leaves 3, although 50 were offered. The pad
// starts at 0, which can't be confirmed.
TEST_F(NumberPadTest, TheMostIsWhatIsStillAllowed) {
    constexpr int Before = 2;
    HasBought(Before);
    ConfirmManager_Calculator& pad = Ask(50);
    EXPECT_EQ(pad._InputField_Value->GetText(), "0");
    EXPECT_FALSE(pad._ConfirmBtn->TakesTouches);
    pad.ClickMax();
    pad.ClickConfirm();
    EXPECT_EQ(dealt, List<int>{Allowed - Before});
}

// Here 5 less 9 gives -4, which must count as none and not reach the deal as a negative number.
TEST_F(NumberPadTest, WhoHasMoreThanIsAllowedBuysNone) {
    HasBought(Allowed + 4);
    ConfirmManager_Calculator& pad = Ask(50);
    pad.ClickMax();
    EXPECT_FALSE(pad._ConfirmBtn->TakesTouches);
}

TEST_F(NumberPadTest, TypedNumbersEndAtTheMost) {
    constexpr int AsManyAsHeLikes = 0;
    Allow(AsManyAsHeLikes);
    ConfirmManager_Calculator& pad = Ask(50);
    // The leading 0 vanishes, 7 stays 7, and 73 is cut to the most, 50. Deleting a digit then
    // leaves 5.
    for (int digit : {0, 7, 3}) pad.ClickAdd(digit);
    EXPECT_EQ(pad._InputField_Value->GetText(), "50");
    pad.ClickDel();
    pad.ClickConfirm();
    EXPECT_EQ(dealt, List<int>{5}) << "without its last digit";
    // So high a bound that 123,456,789 would fit under it, which leaves the number of digits as
    // the only thing that stops the ninth one.
    Ask(2'000'000'000);
    for (int digit = 1; digit <= 9; ++digit) pad.ClickAdd(digit);
    EXPECT_EQ(pad._InputField_Value->Label->GetText(), "12,345,678") << "eight digits are enough";
}
