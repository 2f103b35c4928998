// The question how the taxes of a castle are shared among the clan.
#include "ui/items/ItemsFixture.h"

#include "protocol/Castles.h"
#include "protocol/enums/CastleBattles.h"
#include "ui/castles/taxes/UICon_Confirm_Distribution.h"

using Kind = enum_UICon;

class TaxSharingTest : public ItemsFixture {};

TEST_F(TaxSharingTest, TaxesAreSharedOnceAtATime) {
    constexpr int ToMaster = ToInt(PrepareSet::Master), ToAll = ToInt(PrepareSet::Equality);
    manager->Confirm_CastleDistribution(HomeCastle);
    auto dialog = Shown<UICon_Confirm_Distribution>(Kind::UICon_Confirm_Distribution);
    dialog->ClickCheckBox(ToMaster);
    dialog->ClickCheckBox(ToMaster); // a second press clears the choice
    dialog->ConfirmPrepare(true);
    EXPECT_TRUE(Sent().Empty());
    dialog->ClickCheckBox(ToAll);
    dialog->ConfirmPrepare(true);
    EXPECT_EQ(Sent<CP_MUNPA_CASTLE_TARIFF_DISTRIBUTION>().i32Type, ToAll);
    dialog->Open(HomeCastle);
    dialog->ClickConfirm(); // too early after the last request
    App::RunFrames(5);
    EXPECT_FALSE(manager->IsUIConActive(Kind::UICon_Confirm_Type1));
    for (int i = 0; i < 21; ++i) App::RunFrame(0.1);
    dialog->ClickConfirm();
    Shown<UICon>(Kind::UICon_Confirm_Type1);
    Requests::EndAll(RequestEnd::Answered); // the back key does nothing while an answer is awaited
    for (int presses = 0; presses < 2; ++presses) manager->EscapeController();
    EXPECT_FALSE(dialog->Object().ActiveSelf()) << "the first press closes the question, the second one the dialog";
}
