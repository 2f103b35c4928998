// The older window of castles: its tabs, challengers, taxes and buildings.
#include "ui/older/OlderCastlesFixture.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/records/ClanRecords.h"
#include "game/records/OlderSiegeRecords.h"
#include "protocol/Castles.h"
#include "protocol/Clans.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/SiegeSchedule.h"

using OlderCastlesTest = OlderCastlesFixture;
// The challenge phases below end this long after Now(). The panel takes 16 hours off the remaining
// time, so with 24 hours left its label reads 8.
static constexpr uint32_t OneDay = 24 * SiegeHours::Hour;

// A single window is opened again for each case, with dic_Castle filled anew, so the tabs have to
// follow the clan's present part and keep nothing from the case before.
TEST_F(OlderCastlesTest, TabsDependOnTheClansPart) {
    window->Open();
    // No castle has been told of yet, so opening the window has to ask the server for them.
    Sent<CP_CastleInfo>();
    EXPECT_EQ(Tabs(), "castles");
    constexpr uint32_t None = 0, Uninvolved = 99;
    constexpr int NotInTable = 9;
    struct Case {
        uint32_t Clan;
        int Defences;
        const char* Tabs;
    };
    // Own with JustTaken holds the city and gets its taxes and defenders. Own with NoOwner merely
    // fights for the city, as Other does as its challenger, so both get the army alone. Clan 99
    // and a player without a clan have no part in it.
    for (const Case& one : {Case{None, JustTaken, "castles"},
                            {Own, JustTaken, "castles taxes defenders army"},
                            {Own, NoOwner, "castles army"},
                            {Other, JustTaken, "castles army"},
                            {Uninvolved, JustTaken, "castles"}}) {
        SCOPED_TRACE(fmt::format("{} {}", one.Clan, one.Defences));
        BeOf(one.Clan);
        Game().dic_Castle.Clear();
        Castle(NotInTable, None, NoOwner); // has no tab
        Castle(City, Own, one.Defences, Other);
        Castle(Fort, None, NoOwner);
        window->bUISet = false;
        window->Open();
        EXPECT_EQ(Tabs(), one.Tabs);
        const auto& tabs = window->Button_Type1_CastleTab;
        // Castle 9 has no row in the table, which the fixture fills for castles 1 to 4. It must
        // not use up a tab: the city and the fort take the first two, and the third stays hidden.
        EXPECT_TRUE(tabs[0] == TabOf(City) && tabs[1] == TabOf(Fort));
        EXPECT_FALSE(IsShown(tabs[2]));
    }
    // Castle() sets a tax rate of 5 but leaves the tribute alone, so the city shows 0% here. A
    // strong point hides this label.
    EXPECT_EQ(TabOf(City)->Text_TaxRate_Tribute_Tab->GetText(), "0%");
    EXPECT_FALSE(IsShown(TabOf(Fort)->Text_TaxRate_TributeT));
    // The clan is still 99 from the last case, and it gets the volunteers' tab once a kind of
    // siege recruits. Only strong points recruit now, so the city's tab goes and the fort's stays.
    Schedule(Type::StrongPoint, State::MercenaryRecruit);
    window->ClickMainTab(ToInt(enum_CastleUIType::MercenaryVolunteer));
    EXPECT_EQ(Tabs(), "castles volunteers");
    EXPECT_FALSE(IsShown(TabOf(City)));
    EXPECT_TRUE(IsShown(TabOf(Fort)));
    window->Close();
    EXPECT_FALSE(IsShown(window));
}

TEST_F(OlderCastlesTest, ClansChallengeByPoints) {
    constexpr uint32_t None = 0, Attacker = 99;
    Castle(City, Other, 5, Attacker);
    Castle(Fort, Other);
    Castle(OtherFort, Other);
    Castle(OfServers, None, NoOwner);
    BeOf(Own);
    Schedule(Type::MainCastle, State::ChallengeRequest, Now() + OneDay);
    window->Open();
    CastleInfoContainer& panel = *window->CastleInfoContainer;
    EXPECT_EQ(Sent<CP_CastleChallengeInfo>().iCastleID, City);
    // The city has been defended 5 times, while its row lists {0, 100, 200, 300}. A count past the
    // end of the list has to give the last reward, not read beyond it.
    EXPECT_EQ(panel.Text_DefenseSucCnt_Dia->GetText(), "300");
    EXPECT_EQ(panel.Text_DecisionTime->GetText(), "전쟁선포 : 8시간 남음") << "it ends 16 hours before the siege does";

    SP_CastleChallengeInfo answer;
    answer.iCastleID = City;
    CastleChallengeInfo& clan = answer.m_CastleChallengeInfoList[0];
    clan.iRank = 1;
    clan.m_MunpaSimpleInfo.uMUnique = Own;
    clan.iMunpaMemberCnt = 12;
    clan.iMunpaExp = 123'456;
    clan.iChallengeDeposit_Dia = 30'000;
    clan.iChallengeDeposit_Coin = 12'000'000;
    clan.iOccupiedTerritoryCnt = 5;
    Arrives(answer);
    // What the numbers in the answer bring: 12 members give 12 points, 123,456 experience gives 12
    // (10,000 a point, rounded down), 30,000 diamonds give 60, 12,000,000 coins give 24 and 5
    // lands give 200. Together that is 308.
    constexpr int ForPeople = 12, ForExperience = 12, ForDiamonds = 60, ForCoins = 24, ForLand = 200;
    constexpr int ForAll = ForPeople + ForExperience + ForDiamonds + ForCoins + ForLand;
    EXPECT_EQ(panel.ListItem_CastleChallenge_My->Text_Point->GetText(), fmt::format("{}점", ForAll));
    EXPECT_TRUE(IsShown(panel.list_ListItem_CastleChallenge[0]));
    // Own is among the challengers now, so the button offers to call the declaration off.
    EXPECT_EQ(panel.Text_Challenge->GetText(), "전쟁 선포 취소");
    // Land brings no points for a strong point. Where all servers fight, money brings half as many.
    for (const auto& [id, points] :
         {std::pair{City, ForAll}, {Fort, ForAll - ForLand}, {OfServers, ForAll - (ForDiamonds + ForCoins) / 2}}) {
        // The city's challengers are put under each id, so that nothing but the kind of castle can
        // change the result: 308 for the city, 308 - 200 = 108 for the strong point, and 308 - 84
        // / 2 = 266 where all servers fight.
        Game().dic_CastleChallenge.Set(id, Game().dic_CastleChallenge[City]);
        panel.CastleID = id;
        EXPECT_EQ(panel.GetChallengePoint(Own), points);
    }
    // The loop has left the panel at the castle of servers. The age of the list is checked for the
    // city, so the panel goes back to it first.
    panel.CastleID = City;
    Sent().Clear();
    panel.Open(City);
    EXPECT_TRUE(Sent().Empty()) << "it is fresh";
    Clock::Advance(21); // in seconds, after which the list is asked for again
    panel.Open(City);
    EXPECT_FALSE(Sent().Empty());
}

// Each step changes one condition and presses the button again. The steps build on one another:
// the cleared list of challengers and the alliance last until the end.
TEST_F(OlderCastlesTest, OnlyTheMasterOfAClanThatIsNoFriendDeclares) {
    constexpr uint32_t Attacker = 99;
    class_CastleInfo& castle = Castle(City, Other, 5, Attacker);
    BeOf(Own);
    Schedule(Type::MainCastle, State::ChallengeRequest, Now() + OneDay);
    window->Open();
    CastleInfoContainer& panel = *window->CastleInfoContainer;
    SP_CastleChallengeInfo declared;
    declared.iCastleID = City;
    declared.m_CastleChallengeInfoList[0].iRank = 1;
    declared.m_CastleChallengeInfoList[0].m_MunpaSimpleInfo.uMUnique = Own;
    Arrives(declared);
    // Tells which question a press brings up: one with a field for the price, one without it, or
    // none. The question is hidden first, since one left over from an earlier press would pass for
    // a new one.
    const auto asks = [&] {
        question->Object().SetActive(false);
        panel.ClickChallenge();
        return !IsShown(question) ? "" : IsShown(question->CostInputContainer) ? "price" : "withdraw";
    };
    EXPECT_STREQ(asks(), "withdraw");
    Game().dic_CastleChallenge.Clear();
    EXPECT_STREQ(asks(), "price");
    BeOf(Own, MunpaMemberClass::ViceMaster);
    EXPECT_STREQ(asks(), "") << "only the master declares";
    BeOf(Own);
    // The entry holds null, so the key alone has to be enough to make Other an ally.
    Game().dicAllianceMunpaData.Set(Other, nullptr);
    EXPECT_STREQ(asks(), "") << "not on an ally";
    // castle refers to the record in dic_Castle, so the city changes hands at once. Its new owner
    // isn't in the list of allies, so the refusal that follows has another cause than the one
    // before.
    castle.m_MunpaSimpleInfo.uMUnique = Own;
    EXPECT_STREQ(asks(), "") << "nor on itself";
}

TEST_F(OlderCastlesTest, TaxesAreShared) {
    Castle(City, Own);
    BeOf(Own);
    window->Open();
    SP_Castle_Tax_UI taxes;
    // The panel shows the gold tax as diamonds and the money tax as coins: there are 100 and 900
    // to share.
    taxes._i32UsableGoldTax = 100;
    taxes._i32UsableMoneyTax = 900;
    Arrives(taxes);
    window->ClickMainTab(ToInt(enum_CastleUIType::CastleManage));
    SP_Munpa_Member_List list;
    for (int i = 0; i < 3; ++i) {
        // The members are 7, 8 and 9, and 7 is the player. They have contributed 1, 2 and 3, which
        // makes 6 in all.
        list.MunpaMemberList[i].uCUnique = OwnUnique + static_cast<uint32_t>(i);
        list.MunpaMemberList[i].uMemberInfo = i == 0; // the first member is the master
        list.MunpaMemberList[i].uWeeklyContribution = static_cast<uint32_t>(i + 1);
    }
    Arrives(list);
    CastleManageContainer& panel = *window->CastleManageContainer;
    ASSERT_TRUE(IsShown(panel.CastleManageObj));
    using CastleOrders::Payee;
    // Chooses a way of sharing and returns the diamonds of each member. The player has a row of
    // his own and isn't repeated in the list, so three members give three numbers, his first.
    const auto shares = [&](Payee payee) {
        panel.ClickDistribute(payee);
        std::string text = panel.ListItem_CastleReward_M_My->Text_ShareOut_Dia->GetText() + " ";
        for (const auto& row : panel.list_ListItem_CastleReward_M)
            if (IsShown(row)) text += row->Text_ShareOut_Dia->GetText() + " ";
        return text;
    };
    EXPECT_EQ(shares(Payee::Master), "100 0 0 ");
    EXPECT_EQ(shares(Payee::EachAlike), "33 33 33 ");
    // 100 * 1 / 6, 100 * 2 / 6 and 100 * 3 / 6, each rounded down, make 16, 33 and 50. The one
    // diamond that is left over goes to nobody.
    EXPECT_EQ(shares(Payee::EachByContribution), "16 33 50 ");
    // With no contributions the sum to divide by is zero, and the shares have to fall back to
    // equal parts.
    for (const auto& [id, member] : Game().dicMunpaMemberData) member->WeeklyContribution = 0;
    EXPECT_EQ(shares(Payee::EachByContribution), "33 33 33 ");
    EXPECT_EQ(panel.list_ListItem_CastleReward_M[0]->Text_ShareOut_Coin->GetText(), "300");
    // When a large sum is shared by three, the result is rounded down.
    int& coins = Game().dic_Castle[City]->iDistributableTax_Coin;
    // A third of this is 16,076,666.67. A float has steps of 1 at this size and would give
    // 16,076,667, and three such shares make 48,230,001, one more than there is.
    const int before = std::exchange(coins, 48'230'000);
    panel.ClickDistribute(Payee::EachAlike);
    EXPECT_EQ(panel.list_ListItem_CastleReward_M[0]->Text_ShareOut_Coin->GetText(), "16,076,666")
        << "not more than all";
    // coins refers to the castle's own record, and the request below has to carry the 900 again.
    coins = before;

    // A single request pays all members.
    Sent().Clear();
    panel.ClickShareOut();
    question->ClickConfirm();
    // The coins travel in the 64-bit value and the diamonds in the 32-bit one.
    const auto asked = Sent<CP_CastleProcess>();
    EXPECT_EQ(int{asked._i32Type}, int{CastleAction::PayToMembers});
    EXPECT_EQ(asked._i64Value1, 900);
    EXPECT_EQ(asked._i32Value2, 100);
}

TEST_F(OlderCastlesTest, ServersDecideTheTaxRateOfTheirOwnCastle) {
    Castle(City, Own);
    BeOf(Own);
    window->Open();
    window->ClickMainTab(ToInt(enum_CastleUIType::CastleManage));
    SP_Munpa_Member_List members;
    members.MunpaMemberList[0].uCUnique = OwnUnique;
    Arrives(members);
    CastleManageContainer& panel = *window->CastleManageContainer;
    EXPECT_TRUE(panel.Button_Type1_TaxRate->TakesTouches);
    // rows[0] is the city's row, and the table points to it, so this turns the city into a castle
    // of servers while its owner and the player's rank stay the same. The panel has to be opened
    // again to take notice.
    rows[0].iCastle_Type = ToInt(Type::WorldCastle);
    panel.Open(City);
    EXPECT_FALSE(panel.Button_Type1_TaxRate->TakesTouches);
}

// The castle of servers comes in a packet of its own, here before the others. What it told has to
// be kept until they arrive, and then shown in a tab beside theirs.
TEST_F(OlderCastlesTest, TheCastleOfServersIsOneOfThem) {
    BeOf(Own);
    SP_WORLD_TAVRIN_CASTLE_INFO capital;
    capital.i32CastleYepjeonTariff = 12;
    capital.i64CastleDiaBalance = 700;
    capital.stSaveData._ui32OwnerClanunique = Own;
    capital.stSaveData._i32RelayCount = 1;
    Arrives(capital);
    EXPECT_TRUE(Game().dic_Castle.Empty()) << "the others are still to be asked for";
    SP_CastleInfo own;
    own._CastleInfo._iCastleIndex = City;
    own._CastleInfo._ui32GuildUnique = Other;
    Arrives(own);
    window->Open();
    // The city alone isn't enough: the window still waits for an answer about castles. The strong
    // point that arrives next brings the tabs.
    EXPECT_TRUE(Locks().contains(UILock::CP_CastleInfo)) << "nobody has spoken of the strong points";
    own._CastleInfo._iCastleIndex = OtherFort;
    Arrives(own);
    EXPECT_TRUE(IsShown(TabOf(OtherFort)));
    EXPECT_EQ(TabOf(OfServers)->Text_TaxRate_Tab->GetText(), "12%");
    // This tab shows the castles that the player's clan holds. The city belongs to Other, so the
    // castle of servers remains.
    window->ClickMainTab(ToInt(enum_CastleUIType::CastleManage));
    EXPECT_FALSE(IsShown(TabOf(City)));
    EXPECT_TRUE(IsShown(TabOf(OfServers)));
    Sent().Clear();
    window->CastleManageContainer->ClickShareOut();
    question->ClickConfirm();
    // This castle pays out by a request of its own, not by the CP_CastleProcess that the city uses
    // in TaxesAreShared.
    EXPECT_EQ(Sent<CP_MUNPA_CASTLE_TARIFF_DISTRIBUTION>().i32CastleIndex, 2) << "as the newer windows call it";
}
