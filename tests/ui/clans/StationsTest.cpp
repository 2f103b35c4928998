// The stations in the clan's window.
#include "ui/clans/ClanFixture.h"

#include "engine/ui/ShowPart.h"
#include "game/state/OwnClanData.h"
#include "protocol/enums/Clans.h"
#include "protocol/enums/Hud.h"
#include "ui/clans/MunpaManagementCon.h"
#include "ui/clans/StationCon.h"
#include "ui/clans/StationPopups.h"
#include "ui/clans/StationRows.h"

namespace {
// A master looks after the clan's stations here: he picks one from the list, gives the clan's
// coins or diamonds for it, and shares what it brought in. SetUp opens the page without a list and
// drops the requests this caused; TellStations then plays the server's answer, which most steps
// need first. Requests are checked by reading the packets sent, and Forget is called before a
// click whose packet matters. The last two tests need no list and fill single rows made from
// templates.
class StationsTest : public ClanFixture {
protected:
    void SetUp() override {
        ClanFixture::SetUp();
        ReadTables({"StationInfo"});
        BeIn(OwnClan, Rank::Master);
        UICon_Munpa& window = Open();
        window.MunpaManageCon->Object().SetActive(true);
        page = window.MunpaManageCon->StationCon;
        page->Object().SetActive(true);
        Forget();
    }
    // Packets already sent are dropped and open requests are ended, so the next check neither
    // finds an old packet nor has an older request still under way.
    void Forget() {
        Sent().Clear();
        Requests::EndAll(RequestEnd::Answered);
    }
    // Three stations cover the cases of the list: one held by another clan, one held by nobody,
    // whose name is a single space, and one of the player's own clan. The last is told by its
    // _dwMunpaUnique and not by its name.
    void TellStations() {
        SP_STATION_LIST list;
        const char* holders[] = {"청룡문", " ", "내 문파"};
        for (int i = 0; i < 3; ++i) {
            list._stStationInfoList[i]._i32StationIndex = i + 1;
            list._stStationInfoList[i]._i32StationGrade = 2;
            list._stStationInfoList[i]._wMunpaName = holders[i];
            list._stStationInfoList[i]._wTopMunpaName = "달빛 문파";
            list._stStationInfoList[i]._dwMunpaUnique = i == 2 ? OwnClan : 0;
        }
        Arrives(list);
        // The list's rows are filled in the frames after the packet, so they can't be read at
        // once.
        App::RunFrames(2);
    }

    Ref<StationCon> page;
};
} // namespace

TEST_F(StationsTest, TheChosenStationIsDescribed) {
    EXPECT_TRUE(IsShown(page->Obj_NoneList));
    TellStations();
    EXPECT_FALSE(IsShown(page->Obj_NoneList));
    // The own clan's station is found in the list: its place is 2 and its number 3, since numbers
    // start at 1.
    EXPECT_EQ(MyMunpaData().iMunpaStation, 3);
    // Nobody has tapped a row yet, so the first station is the one described.
    EXPECT_EQ(page->Text_OwnMunpa->GetText(), "청룡문");
    const Ref<ListItem>& second = page->_InfinitScroll->list_ListItem[1];
    // A station without a holder has a dash in its row, but the description next to the list says
    // so in a word.
    EXPECT_EQ(second.As<ListItem_Station>()->Text_MunpaName->GetText(), "-");
    ASSERT_TRUE(Tap(&second->Object()));
    EXPECT_EQ(page->Text_OwnMunpa->GetText(), "없음");
    EXPECT_EQ(page->Text_Percent->GetText(), "4%");
    EXPECT_EQ(page->Text_ContributeMunpa->GetText(), "달빛 문파");
    // There is one selection mark for the whole list, and it is hung under the row that was
    // tapped.
    EXPECT_EQ(page->Img_StationSelected->Object().Parent().Get(), &second->Object());
    page->ClickContribute();
    EXPECT_EQ(int{Sent<CP_STATION_OBLATION_RANK>()._i32StationIndex}, 2);
    TellStations(); // a new list keeps the chosen station
    EXPECT_EQ(page->Text_OwnMunpa->GetText(), "없음");
}

TEST_F(StationsTest, TheListIsAskedForAgainOnceItIsTenSecondsOld) {
    TellStations();
    // The list has only just arrived, so this click must send nothing. After 11 seconds the same
    // click asks again.
    page->ClickRefresh();
    EXPECT_TRUE(Sent().Empty());
    Clock::Advance(11);
    App::RunFrames(2);
    page->ClickRefresh();
    ExpectSent<CP_STATION_LIST>();
}

TEST_F(StationsTest, MembersDontPayForTheClan) {
    TellStations();
    // SetUp has made the player master, so the rank is lowered here, when the list is already
    // there.
    BeIn(OwnClan, Rank::Member);
    page->ClickPay();
    EXPECT_FALSE(IsShown(page->_Control_Pay));
}

// Coins are given in steps of a hundred thousand, diamonds in steps of a hundred.
TEST_F(StationsTest, OnlyWhatTheClanHasIsGiven) {
    TellStations();
    // More than a 32-bit number holds, so the most that can be given is not all the clan has but
    // the last full step below 2,147,483,647, which is 2,147,400,000. For diamonds the clan's own
    // 12,345 is the limit, cut down to 12,300.
    Game().munpa_Coin = 3'000'000'000;
    Game().munpa_Dia = 12'345;
    page->ClickPay();
    const auto count = page->_Control_Pay->_Control_PayCount;
    constexpr std::nullopt_t All = std::nullopt;
    struct Case {
        PayType Kind;
        std::optional<int> Steps; // beyond the first step; nothing for as many as possible
        int64_t Gives;
        const char* Points;
    };
    // Ten thousand coins are worth one point, so 100,000 give 10. A diamond is worth one and a
    // half: nine steps beyond the first make 1,000 diamonds and 1,500 points.
    for (const Case& now : {Case{PayType::Coin, 0, 100'000, "10"},
                            {PayType::Coin, All, 2'147'400'000, "214740"},
                            {PayType::Diamond, 9, 1000, "1500"},
                            {PayType::Diamond, All, 12'300, "18450"}}) {
        SCOPED_TRACE(now.Gives);
        page->_Control_Pay->ClickPayGoods(now.Kind);
        page->_Control_Pay->ClickPay();
        if (now.Steps)
            count->ClickPlus(*now.Steps);
        else
            count->ClickMax();
        EXPECT_NE(count->Text_CurPoint->GetText().find(now.Points), std::string::npos);
        Forget();
        count->ClickConfirm();
        Agree();
        const auto sent = Sent<CP_STATION_OBLATION>();
        EXPECT_EQ(int{sent._i32CostType}, ToInt(now.Kind));
        EXPECT_EQ(int64_t{sent._i64Cost}, now.Gives);
        // The request is ended without its packet, because SP_STATION_OBLATION closes the pay
        // window, as the end of this test shows, and the next case still needs it.
        Requests::EndAll(RequestEnd::Answered);
    }
    Game().munpa_Dia = 99; // one diamond too few for the first step
    // The kind chosen last, diamonds, still holds, so the 99 are measured against a step of a
    // hundred and nothing can be given.
    page->_Control_Pay->ClickPay();
    count->ClickMax();
    EXPECT_EQ(count->Text_CurValue->GetText(), "0");
    Arrives(SP_STATION_OBLATION());
    EXPECT_FALSE(IsShown(page->_Control_Pay));
}

TEST_F(StationsTest, TheMasterSharesWhatCameIn) {
    TellStations();
    SP_STATION_INFO season;
    Arrives(season);
    EXPECT_TRUE(Tap(page->Obj_PrepareBtn) && IsShown(page->_Control_ManagePrepare)) << "also when nothing has come in";
    season.dwEndDate = 100'000'000;
    season._stStationDetailInfo._i64Money = 500'000;
    // Only the first place of the history is filled. The list therefore isn't empty, and its
    // second row has to stay hidden.
    season._stStationHistory[0]._dwSaveTimeStamp = 90'000'000;
    season._stStationHistory[0]._i32StationIndex = 1;
    Arrives(season);
    page->ClickSeasonRevenue();
    EXPECT_FALSE(IsShown(page->_Control_SeasonRevenue->Obj_NoneList));
    EXPECT_FALSE(IsShown(page->_Control_SeasonRevenue->list_SeasonRevenue[1]));

    page->ClickPrepareSet();
    const auto sharing = page->_Control_ManagePrepare;
    EXPECT_EQ(sharing->Text_MasterSum->GetText(), "엽전 500,000");
    Forget();
    sharing->ClickConfirm(); // too early: he hasn't chosen how to share
    // The first confirmation came without a choice and must not lead to a request. Only after a
    // box is checked does confirming bring up the question that Agree answers.
    sharing->ClickCheckBox(PrepareSet::Equality);
    sharing->ClickConfirm();
    Agree();
    const auto sent = Sent<CP_STATION_DISTRIBUTION>();
    EXPECT_EQ(int{sent._i32DistributionType}, ToInt(PrepareSet::Equality));
    EXPECT_EQ(int64_t{sent._i64Yepjeon}, 500'000);
    Arrives(SP_STATION_DISTRIBUTION());
    EXPECT_FALSE(IsShown(sharing));
}

TEST_F(StationsTest, PastSeasonsOfUnknownStationsAreLeftOut) {
    const auto season = Templates::Make<ListItem_Munpa_SeasonRevenue>("ListItem_Munpa_SeasonRevenue", canvas);
    // This time is 53 minutes past midnight UTC on 5 March 2024, so a date reckoned in a zone west
    // of it would read 2024-03-04.
    stStationHistory data{._dwSaveTimeStamp = 1'709'600'000, ._i32StationIndex = 1, ._i64Coin = 2'000'000};
    season->SetData(data);
    EXPECT_EQ(season->Text_Season->GetText(), "2024-03-05");
    EXPECT_EQ(season->Text_Coin->GetText(), "2,000,000");
    constexpr int NoStation = 0, Unknown = 9999;
    constexpr uint32_t Never = 0;
    for (const int station : {NoStation, Unknown}) {
        data._i32StationIndex = station;
        season->SetData(data);
        EXPECT_FALSE(IsShown(season)) << station;
    }
    // The station is a known one again, so the missing time alone must keep the row hidden.
    data._i32StationIndex = 1;
    data._dwSaveTimeStamp = Never;
    season->SetData(data);
    EXPECT_FALSE(IsShown(season));
}

TEST_F(StationsTest, ClansAreRankedByWhatTheyHaveGiven) {
    const auto clan = Templates::Make<ListItem_Munpa_StationRank>("ListItem_Munpa_StationRank", canvas);
    // A clan that has given nothing has no row, even if a rank is passed for it.
    stStationBidRank given;
    clan->SetInfo(1, given);
    EXPECT_FALSE(IsShown(clan));
    given._dwPoint = 1200;
    clan->SetInfo(3, given);
    EXPECT_EQ(clan->Text_Rank->GetText() + " " + clan->Text_Contribute->GetText(), "3위 1,200");
}
