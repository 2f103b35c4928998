// The nature of divine beasts in the older window. Stones roll it, and the player decides whether to keep each roll.
#include "ui/older/OlderGuardiansFixture.h"

#include "protocol/Growth.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/GrowthActions.h"
#include "ui/older/guardians/SinSungContainer.h"

namespace {
// Plays both sides of a roll. Roll and Decide press the buttons of the open panel, check the
// packet that this sends and let the server's answer arrive, so a test reads as OpenNature, Roll,
// Decide. Each answer names Guardian, so a roll belongs to that beast even if the panel of another
// one is opened later.
class OlderNatureTest : public OlderGuardiansFixture {
protected:
    static constexpr int Guardian = Dog, Other = Magpie;
    static constexpr int Stat = ToInt(Item_Option::ITO_ADD_FINAL_DAMAGE);
    void SetUp() override {
        OlderGuardiansFixture::SetUp();
        Hold(Guardian);
    }
    static const Dictionary<int, int>& Nature() { return Game().dicSinSu_HoldData[Guardian]->dic_SinSungStat; }
    // Opens the panel of a guardian, with a stone in it.
    SinSungContainer& OpenNature(int guardian, const std::shared_ptr<ItemLiveData_New>& stone = nullptr) {
        Open(guardian);
        window->SinSungBuyeoOpen(stone ? stone->unique : 0);
        App::RunFrames(2);
        return *window->SinSungContainer;
    }
    void Roll(const ItemLiveData_New& stone, int value) {
        window->SinSungContainer->ClickSinSungBuyeo();
        EXPECT_EQ(Sent<CP_SinSung_Buyeo>().u64ItemUnique, stone.unique);
        SP_SinSung_Buyeo answer;
        answer.iType = NatureRoll::Guardian;
        answer.iSinsuIndex = Guardian;
        // A line of nature is one packed number, with the stat and the value or-ed together. Only
        // the first slot is filled, so a roll brings a single line.
        answer.dwSinsungInfo[0] = NatureDetail::Stat.Of(Stat) | NatureDetail::Value.Of(value);
        Arrives(answer);
        App::RunFrames(2);
    }
    // The question must be open already. Which decision is sent depends on the button that raised
    // it: the panel's ClickConfirm leads to Keep, its ClickClose to Leave.
    void Decide(int decision) {
        root->ConfirmManager_->ClickConfirm();
        App::RunFrames(2);
        EXPECT_EQ(Sent<CP_Apply_SinSung_Buyeo>().iConfirm, decision);
        SP_Apply_SinSung_Buyeo answer;
        answer.iConfirm = decision;
        answer.iType = NatureRoll::Guardian;
        answer.iSinsuIndex = Guardian;
        // The answer hands back the roll that the game still holds as undecided, whichever way the
        // player decided.
        answer.dwSinsungInfo = Game()._SinsungSaveData->dwSinsungInfo;
        Arrives(answer);
        App::RunFrames(2);
    }
};
} // namespace

TEST_F(OlderNatureTest, ItIsShownWithTheStoneThatWasChosen) {
    Game().dicSinSu_HoldData[Guardian]->dic_SinSungStat.Add(Stat, 3);
    const auto other = Own(GoodStone), stone = Own(Stone);
    Row(Stone).strItem_Explain = "신성을 부여한다. (최대 5)";
    SinSungContainer& panel = OpenNature(Guardian, stone);
    EXPECT_EQ(panel.SinSung_Stat_Before[0]->Text_Var->GetText(), "+3%");
    EXPECT_FALSE(IsShown(panel.SinSung_Stat_Before[1]));
    EXPECT_EQ(panel.Text_Max->GetText(), "최대 5");
    EXPECT_EQ(panel.BuyeoItemUnique, stone->unique);
    EXPECT_TRUE(panel.Button_Type1_SinSungBuyeo->TakesTouches);
    // The other stone has the lower number, so the check of BuyeoItemUnique can't pass merely
    // because the panel took the first stone it found.
    ASSERT_LT(other->unique, stone->unique);
    panel.ClickClose();
    EXPECT_FALSE(IsShown(window->SinSungContainer));
    EXPECT_EQ(window->iClickedSinSuID, Guardian);
}

TEST_F(OlderNatureTest, ARollWaitsForTheDecision) {
    const auto stone = Own(Stone);
    SinSungContainer& panel = OpenNature(Guardian, stone);
    EXPECT_FALSE(panel.Button_Type1_Confirm->TakesTouches);
    Roll(*stone, 4);
    // The beast had no nature yet, so the old side stays empty and the 4 stands on the new side
    // until it is kept.
    EXPECT_FALSE(IsShown(panel.SinSung_Stat_Before[0]));
    EXPECT_EQ(panel.SinSung_Stat_After[0]->Text_Var->GetText(), "+4%");
    // Cleared so that the next check sees only what a second press would send.
    Sent().Clear();
    panel.ClickSinSungBuyeo();
    EXPECT_TRUE(Sent().Empty()) << "another one would take the old lines away";
    panel.ClickConfirm();
    Decide(RollAnswer::Keep);
    EXPECT_EQ(panel.SinSung_Stat_Before[0]->Text_Var->GetText(), "+4%");
    EXPECT_FALSE(IsShown(panel.SinSung_Stat_After[0]));
}

TEST_F(OlderNatureTest, ARollThatWasLeftIsFoundAgainAtItsGuardian) {
    const auto stone = Own(Stone);
    SinSungContainer& panel = OpenNature(Guardian, stone);
    Roll(*stone, 4);
    panel.ClickConfirm();
    Decide(RollAnswer::Keep);
    // From here 4 is the kept nature and 1 the undecided roll.
    Roll(*stone, 1);
    window->Object().SetActive(false); // the player closes the window without a decision
    Hold(Other);
    OpenNature(Other, stone);
    Sent().Clear();
    // The panel shows Other, while the undecided roll belongs to Guardian. The press therefore
    // sends nothing and switches the panel to Guardian.
    panel.ClickSinSungBuyeo();
    EXPECT_TRUE(Sent().Empty()) << "the one of another guardian would be lost";
    EXPECT_EQ(panel.OpenSinSuID, Guardian) << "it leads there";
    OpenNature(Guardian);
    EXPECT_EQ(panel.SinSung_Stat_Before[0]->Text_Var->GetText(), "+4%");
    EXPECT_EQ(panel.SinSung_Stat_After[0]->Text_Var->GetText(), "+1%");
    panel.ClickClose();
    EXPECT_TRUE(IsShown(window->SinSungContainer)) << "it asks first";
    Decide(RollAnswer::Leave);
    EXPECT_FALSE(IsShown(window->SinSungContainer));
    // Leaving drops the 1, so the 4 that was kept before still counts.
    EXPECT_EQ(Nature().Get(Stat), 4);
}
