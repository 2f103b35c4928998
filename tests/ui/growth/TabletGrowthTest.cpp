// Tablets: they grow at stations, are joined into better ones, and open engraved slots.
#include "ui/growth/TabletsFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "game/records/AppliedStates.h"
#include "protocol/Growth.h"
#include "tables/ResultCodes.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "ui/draws/UICon_ConfirmWin_MapaeProb.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/growth/tablets/ListItem_StationInfo.h"
#include "ui/growth/tablets/MapaeDialogs.h"
#include "ui/growth/tablets/MapaeRegistIcon.h"
#include "ui/growth/tablets/TabletParts.h"

namespace {
// Prepares the page where tablets grow, evolve and begin anew, for tests that press its buttons,
// let time pass and read the requests that come out. A press usually starts an effect first, and
// the request follows when the effect has ended, so a test has to pass Begun seconds before it
// looks. OpenGrowth returns a reference into the window, which is valid only while that window
// exists. Stations count from 0 in List_Stations but from 1 in currentStationIdx and in requests,
// where 0 means that none is chosen.
class TabletGrowthTest : public TabletsFixture {
protected:
    // After so many seconds the effect of a press has ended, and the server is asked.
    static constexpr double Begun = 3.3;
    // The last of the stations, from 0. Tablets don't grow there, but begin anew.
    static constexpr int ResetStation = 5;

    // Opens the page of growth. The player has money and pieces to spend there.
    MapaeGrowUpCon& OpenGrowth() {
        Game().money = 100'000;
        Game().mapaePiece = 100;
        Open(Enum_MapaeMainTab::GrowUp);
        return *window->GrowUpCon;
    }
};
} // namespace

TEST_F(TabletGrowthTest, GrowingIsCheaperAtAStationOfTheOwnClan) {
    Deliver({{Zebra, 2}});
    Stations();
    Open(Enum_MapaeMainTab::GrowUp);
    MapaeGrowUpCon& page = *window->GrowUpCon;
    page.ClickUpgrade();
    EXPECT_TRUE(HasToast("UI.MAPAE.UPGRADE.ERROR.NEED_ALL_SELECT"));
    Row(Zebra)->ClickMapaeIcon();
    EXPECT_EQ(page.price().Coins, 4400);
    // The player has no clan until here, so the first price is the full one even if the station
    // belongs to OwnClan.
    me->munpaInfo = std::make_shared<MunpaInfo>();
    me->munpaInfo->MunpaUnique = OwnClan;
    page.List_Stations[1]->SelectStation();
    // A tenth less: 4400 * 9 / 10 is 3960, without a remainder that whole numbers would lose.
    EXPECT_EQ(page.price().Coins, 4400 * 9 / 10);
}

TEST_F(TabletGrowthTest, GrowingTakesItsTimeUnlessItIsStopped) {
    Deliver({{Zebra, 2}, Grown(BlackSteed), Grown(Pony)});
    Stations();
    MapaeGrowUpCon& page = OpenGrowth();
    // Fully grown tablets are listed as well, and the order isn't the one in which they were
    // delivered.
    EXPECT_EQ(Listed(), (List<int>{BlackSteed, Zebra, Pony}));
    Row(Zebra)->ClickMapaeIcon();
    constexpr int Second = 1;
    page.List_Stations[Second]->SelectStation();

    page.ClickUpgrade();
    page.ConfirmGrowUp->ClickUpgrade();
    // Two thirds of 3.3 seconds are 2.2, so the window closes before the effect ends. With the
    // next 2.2 seconds 4.4 have passed since the press, more than enough for a request if closing
    // hadn't stopped it.
    Pass(Begun * 2 / 3);
    page.ConfirmGrowUp->Close();
    Pass(Begun * 2 / 3);
    EXPECT_TRUE(Sent().Empty());
    page.ClickUpgrade();
    // The second press falls into the effect of the first one and must not lead to a request of
    // its own.
    for (int press = 0; press < 2; ++press) page.ConfirmGrowUp->ClickUpgrade();
    Pass(Begun);
    const auto request = Sent<CP_MAPAE_UPGRADE>();
    EXPECT_EQ(request.i32MapaeIndex, Zebra);
    // The station is at position 1 of the list and goes to the server as 2.
    EXPECT_EQ(request.i32StationIndex, Second + 1);

    SP_MAPAE_UPGRADE answer;
    answer.i32MapaeIndex = Zebra;
    answer.NewMapae._i32Index = Zebra;
    answer.NewMapae._i32Level = 2;
    Arrives(answer);
    // The result is shown for a moment before the window closes by itself.
    Pass(1.3);
    EXPECT_FALSE(page.ConfirmGrowUp->Object().ActiveSelf());
    EXPECT_EQ(Tablets::Held(page.currentMapaeIdx)->iMapae_Level, 2);

    Row(Pony)->ClickMapaeIcon(); // a plain tablet that has grown can't go on; only a better one can begin anew
    // 0 means that no tablet is chosen: pressing the pony's row has also taken away the choice of
    // the zebra.
    EXPECT_EQ(page.currentMapaeIdx, 0);
    Row(BlackSteed)->ClickMapaeIcon();
    EXPECT_EQ(page.currentMapaeIdx, BlackSteed);
    // A grown tablet is chosen without a station, as it can't grow at the one used before.
    EXPECT_EQ(page.currentStationIdx, 0);
}

TEST_F(TabletGrowthTest, OnlyBetterOnesBeginAnew) {
    Deliver({{Zebra, 1, 3}, {BlackSteed, 1, 3}});
    Stations();
    Game().money = 100'000;
    // Money and rubies are given so that a lack of them can't be what keeps the question away.
    Game().rubies = 5000;
    Open(Enum_MapaeMainTab::GrowUp);
    MapaeGrowUpCon& page = *window->GrowUpCon;
    // The station has to come first. There neither tablet opens the question, while in the second
    // round the last call does. In the other order that window would still be active and later
    // calls would return true.
    for (const bool atStation : {true, false}) {
        // Returns whether the question about the cost has opened. The two ways to begin anew
        // differ only in the button, so both go through here.
        const auto ask = [&](int tablet) {
            page.SetSelectedMapae(tablet, true);
            if (atStation) {
                page.SetSelectedStation(page.List_Stations[ResetStation]);
                page.ClickUpgrade();
            } else {
                page.ClickResetMapae();
            }
            App::RunFrames(5); // so that the question's window can load
            return manager->IsUIConActive(enum_UICon::UICon_Confirm_Cost_Ex);
        };
        EXPECT_FALSE(ask(Zebra)) << atStation;
        EXPECT_TRUE(
            HasToast(atStation ? "UI.MAPAE.RESET.ERROR.NOT_HERO_GRADE" : "MapaeGrowUpCon.ClickResetMapae.899.64"));
        EXPECT_EQ(ask(BlackSteed), !atStation) << "stations ask for one grade more";
    }
}

TEST_F(TabletGrowthTest, AFullyGrownOneIsOfferedItsWayBackOnly) {
    Deliver({{Zebra}, Grown(BlackSteed)});
    Stations();
    MapaeGrowUpCon& page = OpenGrowth();
    page.SetSelectedMapae(BlackSteed, true);
    // Without a station there is nothing to press for a grown tablet, and no price either.
    EXPECT_FALSE(IsShown(page.Button_Grow));
    EXPECT_FALSE(IsShown(page.Obj_Price));
    page.SetSelectedStation(page.List_Stations[ResetStation]);
    EXPECT_TRUE(IsShown(page.Button_Grow));
    EXPECT_FALSE(IsShown(page.Obj_Price)) << "the row of the station says what it takes";
    EXPECT_FALSE(IsShown(page.Button_Auto));
    page.SetSelectedStation(page.List_Stations[0]);
    // Position 0 of the list would be station 1, so 0 here says that the choice was refused, not
    // that the first station was taken.
    EXPECT_EQ(page.currentStationIdx, 0) << "it can't grow there";
    page.SetSelectedMapae(Zebra, true);
    // A tablet that can still grow gets the first station without a press.
    EXPECT_EQ(page.currentStationIdx, 1);
    EXPECT_TRUE(IsShown(page.Button_Auto));
}

TEST_F(TabletGrowthTest, UnaskedGrowthEndsWhenAnotherTabletIsChosen) {
    Deliver({{Zebra}, {Chestnut}});
    MapaeGrowUpCon& page = OpenGrowth();
    // The page opens before any station is known and has to cope with that. When they arrive, it
    // chooses the first by itself.
    EXPECT_EQ(page.currentStationIdx, 0);
    Stations();
    EXPECT_EQ(page.currentStationIdx, 1) << "they have come late";
    // From here on ClickUpgrade starts the effect directly, without the window that asks first.
    page.ClickSkip();
    Row(Zebra)->ClickMapaeIcon();
    page.ClickUpgrade();
    // After 1.1 of the 3.3 seconds another tablet is chosen. The full 3.3 that follow would bring
    // out the zebra's request if the change hadn't ended it.
    Pass(Begun / 3);
    Row(Chestnut)->ClickMapaeIcon();
    Pass(Begun);
    EXPECT_TRUE(Sent().Empty());
    page.ClickUpgrade();
    Pass(Begun);
    EXPECT_EQ(Sent<CP_MAPAE_UPGRADE>().i32MapaeIndex, Chestnut);
}

TEST_F(TabletGrowthTest, GrowsByItselfUntilAnError) {
    Deliver({{Zebra}});
    Stations();
    MapaeGrowUpCon& page = OpenGrowth();
    Row(Zebra)->ClickMapaeIcon();
    // The first request goes out with the press, without waiting for an effect. Reading it also
    // takes it out, so that later checks see only new ones.
    const auto start = [&] {
        page.ClickAutoUpgrade();
        page.AutoGrowUp->ClickAutoUpgrade();
        Sent<CP_MAPAE_UPGRADE>();
    };
    start();
    Requests::EndAll(RequestEnd::Refused); // the server's refusal doesn't say which request it is about
    App::RunFrames(2);
    EXPECT_FALSE(page.bIsAutoUpgrade());
    EXPECT_FALSE(IsShown(page.AutoGrowUp));
    // Starting again works only if the refusal has left nothing locked.
    start();
    SP_MAPAE_UPGRADE answer;
    // Bad luck is an ordinary result and not an error, so the next try follows by itself after
    // about two seconds.
    answer.i32Result = answer.NoLuck;
    answer.i32MapaeIndex = Zebra;
    Arrives(answer);
    Pass(2.2);
    Sent<CP_MAPAE_UPGRADE>(); // the next try
    answer.i32Result = ENUM_ALL_ERROR_MAPAE_UPGRADE_PIECE;
    Arrives(answer);
    // Longer than the 2.2 seconds in which the next try came before, so silence means that the
    // error has ended it.
    Pass(3.1);
    EXPECT_TRUE(Sent().Empty());
    EXPECT_FALSE(page.bIsAutoUpgrade());
}

TEST_F(TabletGrowthTest, FourDifferentOnesOfTheGradeAreGiven) {
    Deliver({Grown(Pony),
             Grown(Donkey),
             Grown(Mule),
             Grown(Foal),
             Grown(Packhorse),
             {Jeju, 1, FullyGrown - 1},
             Grown(Chestnut),
             Grown(RedHare),
             Grown(Girin)});
    Stations();
    MapaeGrowUpCon& page = OpenGrowth();
    page.ClickMapaeListTab(MapaeGrowUpCon::Evolving);
    // Of the nine delivered, the girin is missing as the best grade and Jeju because it is one
    // level short.
    EXPECT_EQ(Listed(), (List<int>{RedHare, Chestnut, Pony, Donkey, Mule, Foal, Packhorse}))
        << "neither the best grade nor what still grows";
    window->ClickSubTab(TabOfGrade(5));
    EXPECT_EQ(Listed(), List<int>{RedHare}) << "its own tab has it, too";
    window->ClickSubTab(ToInt(Enum_MapaeGrade::All));
    // The pony becomes the main tablet and the donkey the first material. The chestnut is refused
    // for its grade and the second donkey as a duplicate; the mule and the foal follow. That makes
    // three materials where four are needed, so ClickUpgrade only complains.
    for (int tablet : {Pony, Donkey, Chestnut, Donkey, Mule, Foal}) page.SetSelectedMapae(tablet, false);
    EXPECT_TRUE(IsTold("같은 등급의 마패만"));
    EXPECT_TRUE(IsTold("마패 재료를 중복 사용할 수 없습니다."));
    page.ClickUpgrade();
    EXPECT_TRUE(HasToast("UI.MAPAE.EVOLUTION.ERROR.NEED_ALL_SELECT"));
    page.ClickMapaeMaterial(1); // takes the first tablet out again
    // The places count from 1 here, so the donkey comes out. The others move up, and the third
    // place is empty again, which RegistMapaeIndex shows as 0.
    EXPECT_EQ(page.list_MapaeMaterialsIdx, (List<int>{Mule, Foal}));
    EXPECT_EQ(page.List_MapaeMaterials[0]->RegistMapaeIndex, Mule);
    EXPECT_EQ(page.List_MapaeMaterials[2]->RegistMapaeIndex, 0);
    page.SetSelectedMapae(Packhorse, false);
    // The donkey may be used again because it was taken out. It now stands last, and the request
    // keeps this order.
    page.SetSelectedMapae(Donkey, false);
    page.ClickUpgrade();
    page.ConfirmEvolution->ClickEvolution();
    Pass(Begun);
    const auto request = Sent<CP_MAPAE_EVOLUTION>();
    EXPECT_EQ(request._i32MainMapeIndex, Pony);
    EXPECT_EQ((List<int>(request._i32MaterialIndex.begin(), request._i32MaterialIndex.end())),
              (List<int>{Mule, Foal, Packhorse, Donkey}));
    SP_MAPAE_EVOLUTION refusal;
    refusal._i32Result = ENUM_ALL_ERROR_FAILED;
    Arrives(refusal);
    Pass(1.3);
    EXPECT_EQ(page.Text_Grown->GetText(), "") << "nothing has grown";
}

TEST_F(TabletGrowthTest, EngravingLocksUntilItsResultIsShown) {
    Deliver({{Pony}});
    Game().money = 10'000;
    Game().mapaePiece = 5;
    OwnSome(Hide, 2);
    Open(Enum_MapaeMainTab::Engraving);
    MapaeEngravingCon& page = *window->EngravingCon;
    constexpr int Last = 2; // the last slot
    page._engravingSlots[Last]->ClickSlotList();
    EXPECT_EQ(page._engravingUpgrade[1]->Text_New->GetText(), "30%");
    page.Click_Engraving();
    EXPECT_TRUE(HasToast("UI.MAPAE.ENGRAVING.MATERIAL.LACK"));
    // The lock is taken only when a request is really going to be made; a press that fails for
    // lack of material must leave it open.
    EXPECT_FALSE(Requests::IsLocked(UILock::Mapae));

    // This adds to the two hides from before: two weren't enough, four are.
    OwnSome(Hide, 2);
    page.Click_Engraving();
    Pass(Begun);
    // Slots are sent counted from 0, unlike stations.
    EXPECT_EQ(Sent<CP_MAPAE_SLOT_ENCHANT>().i32SubSlotIndex, uint32_t{Last});
    EXPECT_TRUE(Requests::IsLocked(UILock::Mapae));
    SP_MAPAE_SLOT_ENCHANT answer;
    answer.i32SubSlotIndex = Last;
    answer.i32SubSlotStep = 1;
    Arrives(answer);
    EXPECT_EQ(page._engravingSlots[Last]->Text_Step->GetText(), "+1");
    // The step changes as soon as the answer arrives, but the lock stays until its effect is over.
    Pass(0.6);
    EXPECT_FALSE(Requests::IsLocked(UILock::Mapae));

    page.Click_Engraving(); // something else closes the window meanwhile, and the player can go on
    window->Object().SetActive(false);
    // No answer will be shown in a closed window, so closing has to release the lock itself, or it
    // would stay for good.
    EXPECT_FALSE(Requests::IsLocked(UILock::Mapae));
}

TEST_F(TabletGrowthTest, ChancesFollowTheStationsLevel) {
    constexpr int Evolution = 0, BestGrade = 6;
    manager->ConfirmWin_MapaeProb(Evolution, 1);
    App::RunFrames(4);
    const auto chances = manager->Find<UICon_ConfirmWin_MapaeProb>(enum_UICon::UICon_ConfirmWin_MapaeProb);
    ASSERT_TRUE(chances);
    // Reads the text anew at each call, so it follows the slider and the tabs.
    const auto fails = [&] { return chances->_Text_FailProb->GetText(); };
    EXPECT_EQ(fails(), "30.00%") << "the lowest level";
    chances->_Slider_StationLv->SetValue(5);
    EXPECT_EQ(fails(), "10.00%");
    chances->OnRankTabClicked(BestGrade);
    EXPECT_EQ(fails(), "-") << "nothing is better";
    // The best grade has nothing to turn into, so there are no rows and no chance to name.
    EXPECT_EQ(chances->_InfinitScroll->GetDataCnt(), 0);
}
