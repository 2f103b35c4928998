// The defenders of a castle in the older window, where its clan raises their levels.
#include "ui/older/OlderCastlesFixture.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "protocol/Castles.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/CastleActions.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_NPCEnchantInfo.h"
#include "tables/quests/TextData_NPCInfo.h"

namespace {
// The castle has a single defender here, the gate, with levels 3 and 10 in its table. SetUp gives
// the castle to the player's clan and opens the tab of defenders, which asks for their levels. The
// tests then answer through TellLevel() and look at the panel.
class OlderDefendersTest : public OlderCastlesFixture {
protected:
    static constexpr int Low = 3, Highest = 10; // levels
    static constexpr int Cost = 5000;           // the price of the next level

    void SetUp() override {
        OlderCastlesFixture::SetUp();
        gate.iNPC_Index = Gate;
        gate.strNPC_Name = "성문";
        TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.Set(Gate, &gate);
        // The highest level has a price in the table too, so the "-" shown for it can't come from
        // a missing price.
        levels[0].iNPC_UpCost = levels[1].iNPC_UpCost = Cost;
        auto& table = TextDataHolder::GetTextData_NPCEnchantInfo().m_dicTextData_NPCEnchantInfo.Ensure(Gate);
        table.Set(Low, &levels[0]);
        table.Set(Highest, &levels[1]);
        Castle(City, Own);
        BeOf(Own);
        window->Open();
        // Opening the window may have sent requests of its own. They are dropped, so that the one
        // found below comes from pressing the tab.
        Sent().Clear();
        window->ClickMainTab(ToInt(enum_CastleUIType::CastleUpgrade));
        EXPECT_EQ(Sent<CP_CastleUpgradeInfo>().iCastleID, City);
        panel = window->CastleManageContainer;
    }
    // Answers as the server would, with a level for the castle's first defender, which is the
    // gate. The levels told before are cleared, so a test can call this again with another one.
    void TellLevel(int level) {
        SP_CastleUpgradeInfo answer;
        answer.iCastleID = City;
        answer.iCastleUpgrade[0] = level;
        Game().dic_CastleUpgradeInfo.Clear();
        Arrives(answer);
    }

    _TextData_NPCInfo_New gate;
    _TextData_NPCEnchantInfo levels[2];
    Ref<CastleManageContainer> panel;
};
} // namespace

TEST_F(OlderDefendersTest, EachTellsItsLevelAndWhatTheNextOneCosts) {
    for (const auto& [level, cost, canRise] : {std::tuple{Low, "5,000", true}, {Highest, "-", false}}) {
        TellLevel(level);
        EXPECT_EQ(panel->Text_NpcName->GetText(), fmt::format("Lv{} 성문", level));
        EXPECT_EQ(panel->Text_Cost->GetText(), cost);
        EXPECT_EQ(panel->Button_Type1_Upgrade->TakesTouches, canRise);
    }
}

TEST_F(OlderDefendersTest, TheClanPaysForTheNextLevelBeforeABattle) {
    TellLevel(Low);
    // The clan has exactly the price, and that has to be enough.
    Game().munpa_Coin = Cost;
    Schedule(Type::MainCastle, State::War);
    panel->ClickUpgrade();
    // The money and the level would allow it, so the battle alone keeps the question away.
    EXPECT_FALSE(IsShown(question)) << "not while a battle goes on";

    Schedule(Type::MainCastle, State::WarWait);
    panel->UpgradeDataResult();
    Sent().Clear();
    panel->ClickUpgrade();
    ASSERT_TRUE(IsShown(question));
    question->ClickConfirm();
    const auto order = Sent<CP_CastleProcess>();
    // The order names the defender by its number and doesn't say which level it should reach.
    EXPECT_EQ(std::pair(int{order._i32Type}, int{order._i32Value2}), std::pair(int{CastleAction::RaiseDefender}, Gate));
    SP_CastleProcess raised;
    raised._i32Type = CastleAction::RaiseDefender;
    raised._i32CastleIndex = City;
    raised._i32Value2 = Gate;
    // The server answers with level 10 although the gate was at 3. The panel has to show the level
    // it is told, not add one to the old.
    raised._i32Value3 = Highest;
    Arrives(raised);
    EXPECT_EQ(panel->Text_NpcName->GetText(), "Lv10 성문");
}
