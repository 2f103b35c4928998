// The meridians: what tries cost, and how points light up when the server's list comes.
#include "ui/items/ItemsFixture.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/News.h"
#include "game/records/GrowthRecords.h"
#include "protocol/Growth.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/growth/meridians/GyeongMaekIcon.h"
#include "ui/growth/meridians/GyeongMaekIconCtrl.h"
#include "ui/growth/meridians/UICon_GyeongMaek.h"

namespace {
constexpr int Bead = 5003; // each try costs two beads more than the last one

// Plays the server's list of meridians against an open window and compares the records with the
// picture. The records change as soon as a list arrives, while the points light up one after
// another, so a test has to let time pass before it counts them. Prices and buttons follow the
// number of tries made and the beads in the bag.
class MeridiansTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        // The list comes before the window opens, so its three points are lit from the beginning
        // and don't count as new.
        Tell(3, 7);
        manager->UIOpen(enum_UICon::UICon_GyeongMaek);
        Pass(1.5f);
        window = manager->Find<UICon_GyeongMaek>(enum_UICon::UICon_GyeongMaek);
        Sent().Clear();
    }
    // The first meridian has so many open points, and so many tries were made there.
    void Tell(int open, int tries) {
        SP_GYEONGMAEK_LIST list;
        // One bit for each open point, from the lowest up: 3 gives (1 << 3) - 1 = 7, which is 111
        // in binary. The number of tries shares the same value in bits of its own.
        list._i32GyeongMaekList[0] =
            SP_GYEONGMAEK_LIST::Points.Of((1 << open) - 1) | SP_GYEONGMAEK_LIST::Tries.Of(tries);
        Arrives(list);
    }
    // How many points are lit.
    long Lit() const {
        // Reads the icons and not the record, so while points are still lighting up the number is
        // lower than the one the server has told.
        const auto& points = window->MainGyeongmaek->list_GyeongMaekIcons;
        return std::count_if(points.begin(), points.end(), [](const auto& point) { return point->bComplete(); });
    }

    Ref<UICon_GyeongMaek> window;
};
} // namespace

TEST_F(MeridiansTest, TheRemainingTriesAreMadeTogether) {
    EXPECT_EQ(Lit(), 3);
    EXPECT_EQ(window->Text_OnePrice->GetText(), "16") << "the eighth try";
    EXPECT_EQ(window->Text_FivePrice->GetText(), "54") << "the last three of ten: 16, 18 and 20";
    window->ClickFiveTry();
    EXPECT_TRUE(Sent().Empty()) << "too dear";
    // One bead less than the 16 of the eighth try.
    OwnSome(Bead, 15);
    window->GoodsUpdate();
    window->ClickOneTry();
    EXPECT_TRUE(Sent().Empty()) << "the price that is shown counts";
    OwnSome(Bead, 60);
    window->GoodsUpdate();
    window->ClickFiveTry();
    // There is no request for several tries at once. Each of the three that remain is sent by
    // itself.
    EXPECT_EQ(Sent().Count(), 3);
    Sent().Clear();
    // All ten tries are used up, so the refusal below has nothing to do with beads.
    Tell(3, 10);
    Pass(1);
    Sent().Clear();
    ShowToasts();
    window->ClickOneTry();
    EXPECT_TRUE(Sent().Empty());
    EXPECT_TRUE(HasToast("UI.Gyeongmaek.ERROR.MSG.2"));
    for (const Ref<Text>& label : {window->Text_OneTry, window->Text_FiveTry}) EXPECT_EQ(label->GetText(), "시도 불가");
    for (const Ref<Text>& price : {window->Text_OnePrice, window->Text_FivePrice}) EXPECT_EQ(price->GetText(), "-");
}

TEST_F(MeridiansTest, TheButtonsForTriesFollowTheBag) {
    const std::string pale = window->Button_OneTry->SpriteName();
    // Exactly the price of the eighth try, and far from the 54 for the last three.
    OwnSome(Bead, 16);
    // The window isn't told directly here: the news about the bag has to reach it and recolour the
    // buttons.
    News::Tell(Refresh::Items);
    EXPECT_NE(window->Button_OneTry->SpriteName(), pale);
    EXPECT_EQ(window->Button_FiveTry->SpriteName(), pale) << "not enough for three";
}

TEST_F(MeridiansTest, WithTheOlderScreenNewPointsWaitForATap) {
    const auto opened = [](int points) {
        SP_GYEONGMAEK answer;
        answer._i32OpenCount = points;
        Arrives(answer);
    };
    Game().isOlderScreen = true;
    // As from the server, the answer with the number of opened points comes first and the list
    // after it. The numbers of both answers add up, 2 + 1 = 3, in the text below.
    opened(2);
    Tell(5, 8);
    opened(1);
    Tell(6, 9);
    Pass(2);
    EXPECT_EQ(Lit(), 3);
    EXPECT_EQ(window->Text_Result->GetText(), "혈 3개가 열렸습니다.");
    EXPECT_TRUE(IsShown(window->Obj_Result));
    const auto& points = window->MainGyeongmaek->list_GyeongMaekIcons;
    EXPECT_FALSE(IsShown(points[3]->Obj_Next));
    // Points 0 to 2 were lit before. The new ones, 3 to 5, wait, and the rest stay as they were.
    for (int i = 0; i < points.Count(); ++i) EXPECT_EQ(IsShown(points[i]->Obj_Wait), i >= 3 && i < 6) << i;
    // Stands for the player's tap, after which the waiting points light up.
    window->GyeongMaekResult();
    Pass(2);
    EXPECT_EQ(Lit(), 6);
    Game().isOlderScreen = false;
}

TEST_F(MeridiansTest, NewPointsLightUpInTheirTurn) {
    Tell(5, 8);
    EXPECT_EQ(Lit(), 3);
    // The price doesn't wait for the lights: eight tries are made, so the ninth costs 9 × 2 = 18.
    EXPECT_EQ(window->Text_OnePrice->GetText(), "18") << "the price of the next try";
    Pass(0.3f);
    EXPECT_EQ(Lit(), 4);
    // A change of tab is ignored while points light up, so the name of the first meridian stays.
    window->ClickMainTab(1);
    EXPECT_EQ(window->Text_Name->GetText(), "폐경(肺經)") << "not while they light up";
    Pass(1);
    EXPECT_EQ(Lit(), 5);
    EXPECT_EQ(window->Text_Grade->GetText(), "현재 단계 : 다섯째 혈");
    Tell(20, 10);
    Pass(5);
    EXPECT_TRUE(window->AllOpen());
    EXPECT_EQ(window->Text_OnePrice->GetText(), "-");
    EXPECT_FALSE(window->Button_OneTry->TakesTouches);
}

TEST_F(MeridiansTest, PointsThatCloseWhileOthersLightUpAreClosedInThePicture) {
    ShowToasts();
    Tell(9, 8);
    Pass(0.5f);
    // Nine points were on their way to be lit. The record drops to two, below the three that were
    // lit at first, so the picture has to close one as well.
    Game().dic_GyeongMaek[0]->iGyeongMaek_OpenCount = 2;
    Pass(0.5f);
    EXPECT_TRUE(HasToast("UI.GYEONGMAEK.ERROR.MSG.7"));
    EXPECT_EQ(Lit(), 2);
    EXPECT_TRUE(IsShown(window->MainGyeongmaek->list_GyeongMaekIcons[2]->Obj_Next));
}

TEST_F(MeridiansTest, WhatOpenedMeanwhileIsLitWhenTheWindowOpensAgain) {
    Tell(10, 9);
    // Long enough for the lighting to begin but not to finish. The new opening shows all ten and
    // doesn't go on from where it stopped.
    Pass(0.3f);
    window->Close();
    manager->UIOpen(enum_UICon::UICon_GyeongMaek);
    Pass(0.6f);
    EXPECT_EQ(Lit(), 10);
}

TEST_F(MeridiansTest, AfterATestersResetTheLostPointsFlashWhenTheWindowOpensAgain) {
    // Comes while the three points are still on record, as the empty list that follows no longer
    // tells which were lost.
    window->ReceiveGyeongMaekReset();
    window->Close();
    Tell(0, 0);
    manager->UIOpen(enum_UICon::UICon_GyeongMaek);
    Pass(0.6f);
    const auto& points = window->MainGyeongmaek->list_GyeongMaekIcons;
    EXPECT_EQ(Lit(), 0);
    // Index 2 is the last of the three lost points, index 3 the first that was never open.
    EXPECT_TRUE(IsShown(points[2]->Obj_Reset));
    EXPECT_FALSE(IsShown(points[3]->Obj_Reset)) << "it wasn't open before";
}
