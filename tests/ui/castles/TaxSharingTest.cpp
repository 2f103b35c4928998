// The dialogs that share the taxes of a castle among the clan.
#include "ui/ScreenTest.h"
#include "ui/items/ItemsFixture.h"

#include "engine/ui/ShowPart.h"
#include "game/texts/Words.h"
#include "protocol/Castles.h"
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/CastleBattles.h"
#include "ui/castles/siege/Control_InputDeclareCost.h"
#include "ui/castles/taxes/UICon_Confirm_CastleCost.h"
#include "ui/castles/taxes/UICon_Confirm_CastleDistrbution.h"
#include "ui/castles/taxes/UICon_Confirm_Distribution.h"

using Kind = enum_UICon;

// Walks through the dialogs that share out a castle's taxes, from the choice of receiver or
// amount, through a last question, to the message for the server. The first dialog comes from the
// manager and sends a kind of sharing; the payment dialog is made from its template, and takes its
// amounts and number of members from Open(). Amounts have to be chosen after Open() and before the
// question, which then shows and sends them.
class TaxSharingTest : public ItemsFixture {}; // when the player chooses only who gets them
using TaxPaymentTest = ScreenTest;             // when he also chooses how much

TEST_F(TaxSharingTest, TaxesAreSharedOnceAtATime) {
    constexpr int ToMaster = ToInt(PrepareSet::Master), ToAll = ToInt(PrepareSet::Equality);
    manager->Confirm_CastleDistribution(HomeCastle);
    auto dialog = Shown<UICon_Confirm_Distribution>(Kind::UICon_Confirm_Distribution);
    dialog->ClickCheckBox(ToMaster);
    dialog->ClickCheckBox(ToMaster); // a second press clears the choice
    // With the choice cleared there is nothing to confirm, so no request may leave even though the
    // player has said yes.
    dialog->ConfirmPrepare(true);
    EXPECT_TRUE(Sent().Empty());
    dialog->ClickCheckBox(ToAll);
    dialog->ConfirmPrepare(true);
    EXPECT_EQ(Sent<CP_MUNPA_CASTLE_TARIFF_DISTRIBUTION>().i32Type, ToAll);
    // Opening the dialog again mustn't shorten the wait, which runs from the request and not from
    // the opening.
    dialog->Open(HomeCastle);
    dialog->ClickConfirm(); // too early after the last request
    App::RunFrames(5);
    EXPECT_FALSE(manager->IsUIConActive(Kind::UICon_Confirm_Type1));
    // 21 frames of a tenth of a second make 2.1 seconds, after which the same press is accepted.
    App::RunFrames(21, 0.1);
    dialog->ClickConfirm();
    Shown<UICon>(Kind::UICon_Confirm_Type1);
    Requests::EndAll(RequestEnd::Answered); // the back key does nothing while an answer is awaited
    for (int presses = 0; presses < 2; ++presses) manager->EscapeController();
    EXPECT_FALSE(dialog->Object().ActiveSelf()) << "the first press closes the question, the second one the dialog";
}

TEST_F(TaxPaymentTest, TheMoneyOfACastleIsHandedOut) {
    using namespace CastleAction;
    // Made from the template straight onto the canvas; the same dialog then serves all rows, so
    // whatever Open() fails to reset would show in the next one.
    const auto dialog = Templates::Make<UICon_Confirm_CastleCost>("UICon_Confirm_CastleCost", canvas);
    struct Case {
        UICon_Confirm_CastleCost_CostType To;
        int Members;
        int64_t Coin, Gold;
        std::string Lines; // the amounts that the last question shows
        int Asks;
        uint32_t Receiver;
    };
    using enum UICon_Confirm_CastleCost_CostType;
    // Shares are rounded down: 100 gold among 24 members give 4 each, and 48 coins give 2. Without
    // members the share is 0 and nothing may be divided by their number. A money of which there is
    // none has no line at all.
    for (const Case& now :
         {Case{Master, 24, 48'230'001, 100, "gold 100, coins 48,230,001, ", PayToOne, TaxReceiver::Master},
          {Guild, 24, 500, 0, "coins 500, ", PayToOne, TaxReceiver::Clan},
          {GuildMember, 24, 48, 100, "gold 100, each 4, coins 48, each 2, ", PayToMembers, TaxShare::Equal},
          {GuildMember, 0, 0, 100, "gold 100, each 0, ", PayToMembers, TaxShare::Equal}}) {
        SCOPED_TRACE(now.Lines);
        dialog->Open(now.Coin, now.Gold, now.Members, now.To);
        // From the second row on, this press also proves that Open() has cleared the amounts
        // chosen before.
        dialog->OnClickCastleCost();
        const auto question = dialog->_CastleDistrbution;
        EXPECT_FALSE(IsShown(question)); // no amount was chosen
        dialog->ClickMax_Coin();
        dialog->ClickMax_Gold();
        dialog->OnClickCastleCost();
        // Only visible lines enter the text, gold before coins, so one comparison covers both the
        // amounts and which lines are hidden.
        std::string lines;
        for (const auto& [name, line, amount] :
             {std::tuple("gold", question->Gold_SingleCon, question->Text_Gold_Single),
              {"each", question->Gold_MultiCon, question->Text_Gold_Multi},
              {"coins", question->Coin_SingleCon, question->Text_Coin_Single},
              {"each", question->Coin_MultiCon, question->Text_Coin_Multi}})
            if (IsShown(line)) lines += fmt::format("{} {}, ", name, amount->GetText());
        EXPECT_EQ(lines, now.Lines);
        question->Click_RightBtn();
        const auto sent = Sent<CP_CastleProcess>();
        Requests::EndAll(RequestEnd::Answered);
        EXPECT_EQ(int{sent._i32Type}, now.Asks);
        // The full amount is sent, also when members share it: 48 coins and not the 2 that each
        // one gets.
        EXPECT_EQ(int64_t{sent._i64Value1}, now.Coin);
        EXPECT_EQ(int{sent._i32Value2}, now.Gold);
        // The master and the clan are paid by the same kind of request and differ in this value
        // alone; for members it holds the way of sharing.
        EXPECT_EQ(uint32_t{sent._i32Value3}, now.Receiver);
        EXPECT_FALSE(IsShown(dialog));
    }
}

TEST_F(TaxPaymentTest, OneRequestHandsOutSoMuchOfEitherMoney) {
    // Gold travels in a field of 32 bits, which 5,000,000,000 would overflow; 2,000,000,000 still
    // fits.
    constexpr int64_t Most = 2'000'000'000, Earned = 5'000'000'000;
    const auto dialog = Templates::Make<UICon_Confirm_CastleCost>("UICon_Confirm_CastleCost", canvas);
    dialog->Open(Earned, Earned, 1, UICon_Confirm_CastleCost_CostType::Master);
    const auto expectMost = [&] {
        EXPECT_EQ(dialog->Text_CurValue_Coin->GetText(), Amount(Most));
        EXPECT_EQ(dialog->Text_CurValue_Gold->GetText(), Amount(Most));
    };
    dialog->ClickMax_Coin();
    dialog->ClickMax_Gold();
    expectMost();
    // Hands over the amount as the pad does, without the button for the most, so this way has to
    // apply the limit too.
    dialog->InputCost_Value(UICon_Confirm_CastleCost::Money::Tax_Coin, Earned);
    dialog->InputCost_Value(UICon_Confirm_CastleCost::Money::Tax_Gold, Earned);
    expectMost();
}

TEST_F(TaxPaymentTest, TheLastCoinsOfACastleCanBeTyped) {
    const auto dialog = Templates::Make<UICon_Confirm_CastleCost>("UICon_Confirm_CastleCost", canvas);
    dialog->Open(7, 0, 1, UICon_Confirm_CastleCost_CostType::Master);
    dialog->ClickInputCost(ToInt(UICon_Confirm_CastleCost::Money::Tax_Coin));
    // Seven coins are all there is, so the pad must accept so small an amount here, while the one
    // for a declaration refuses 21.
    dialog->control_InputDeclareCost->ClickNum(7);
    dialog->control_InputDeclareCost->Request_InputCost();
    EXPECT_EQ(dialog->Text_CurValue_Coin->GetText(), "7");
}
