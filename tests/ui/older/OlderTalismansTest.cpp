// The older window of talismans and mounts.
#include "ui/older/OlderScreenTest.h"

#include "game/records/GrowthRecords.h"
#include "game/texts/Words.h"
#include "protocol/Clans.h"
#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "tables/growth/OlderCollections.h"
#include "tables/items/TextData_ItemMakeInfo.h"
#include "tables/quests/TextData_StationInfo.h"
#include "ui/older/make/UICon_Confirm_ItemMaking.h"
#include "ui/older/talismans/BuJeogUIContainer.h"

namespace {
constexpr int Strength = 2201, Guard = 2205; // each is the first of four grades

// The player has more than enough money and pieces, so a join never fails for its cost. Each test
// gives him talismans or mounts before it opens a page, since the page works from what he holds
// then.
class OlderTalismansTest : public OlderScreenTest {
protected:
    void SetUp() override {
        OlderScreenTest::SetUp();
        Game().money = 1'000'000;
        Game().mapaePiece = 1000;
    }
    BuJeogUIContainer& Open(BuJeogUIContainer::Page page) {
        BuJeogUIContainer& window = Show(root->BuJeogUIContainer_);
        window.ClickPage(page);
        App::RunFrames(2);
        return window;
    }
};
} // namespace

TEST_F(OlderTalismansTest, ClosingTheWindowCallsJoiningOff) {
    // Four of a kind make one join, the least that can be begun.
    OwnSome(Strength, 4);
    BuJeogUIContainer& window = Open(BuJeogUIContainer::Joining);
    BuJeogCombineCon& joining = *window.CombineCon;
    joining.ClickAll();
    ASSERT_TRUE(Tap(&joining.Button_Join->Object()));
    // Two frames start the joining without finishing it. The gauge is still filling when the
    // windows close.
    App::RunFrames(2);
    window.CallUIAllOff();
    App::RunFrames(2);
    // The window is switched on again directly, without being opened anew, so a gauge that was
    // left running would be seen.
    window.Object().SetActive(true);
    EXPECT_FALSE(IsShown(joining.Gauge));
    EXPECT_FALSE(joining.IsJoining());
}

TEST_F(OlderTalismansTest, JoinsOneKindAfterTheOtherAndShowsEachAsACard) {
    OwnSome(Strength, 9);
    OwnSome(Guard, 4);
    OwnSome(Guard + 3, 4); // talismans of the best grade can't be joined
    BuJeogUIContainer& window = Open(BuJeogUIContainer::Joining);
    BuJeogCombineCon& joining = *window.CombineCon;
    joining.ClickAll();
    // Nine of the first kind make two fours with one left over, and four of the second make one.
    // That is 12 talismans for 3 new ones. The four of the best grade aren't counted.
    EXPECT_EQ(joining.Text_Chosen->GetText(), "부적 12장으로 새 부적 3장");

    // First the talismans of the first kind are joined. Two new ones come out, one of them a grade better than usual.
    ASSERT_TRUE(Tap(&joining.Button_Join->Object()));
    // The request goes out only after the gauge has filled, and a second and a half of frames is
    // enough for that.
    App::RunFrames(15, 0.1f);
    const auto first = Sent<CP_Make_Item>();
    EXPECT_EQ(first.iCount, 2);
    EXPECT_EQ(first._i32MaterialIndex[0], Strength);

    SP_Make_Item made;
    // The answer names the recipe of the request, which tells the window what came out.
    made.iIndex = first.iIndex;
    // Two joins came out as one usual success and one better than that, which makes two cards. The
    // better one lies first: it is two grades above the old talismans, the usual one a single
    // grade.
    made._i32SuccessCount = made._i32PerpectCount = 1;
    Arrives(made);
    App::RunFrames(2);
    BuJeogCombineResult& result = *joining.Result;
    const auto& cards = result.ListItem_BuJeogCombineResult;
    ASSERT_TRUE(IsShown(cards[1]) && !IsShown(cards[2]));
    EXPECT_FALSE(result.Button_ConfirmOrNext->TakesTouches) << "the cards lie face down";
    ASSERT_TRUE(Tap(&cards[0]->Object()));
    // A card takes its time to turn: after two seconds it is still closed, after four it is open.
    App::RunFrames(20, 0.1f);
    EXPECT_FALSE(cards[0]->IsOpen());
    App::RunFrames(20, 0.1f);
    EXPECT_TRUE(cards[0]->IsOpen());
    // This turns the cards that are still closed, here the second.
    ASSERT_TRUE(Tap(&result.Button_AllOpen->Object()));
    const auto& names = GetTextData_BuJeogInfo().m_dicTextData_BuJeogInfo;
    EXPECT_EQ(cards[0]->Text_Name->GetText(), names[Strength + 2]->strBuJeog_Name);
    EXPECT_EQ(cards[1]->Text_Name->GetText(), names[Strength + 1]->strBuJeog_Name);

    // Then those of the second kind follow.
    ASSERT_TRUE(Tap(&result.Button_ConfirmOrNext->Object()));
    App::RunFrames(15, 0.1f);
    const auto next = Sent<CP_Make_Item>();
    EXPECT_EQ(next._i32MaterialIndex[0], Guard);
    made.iIndex = next.iIndex;
    // The answer is used again with its one usual success left in, so the second kind brings a
    // single card.
    made._i32PerpectCount = 0;
    Arrives(made);
    result.AllOpen();
    ASSERT_TRUE(Tap(&result.Button_ConfirmOrNext->Object()));
    EXPECT_FALSE(IsShown(joining.Result)) << "nothing is left to be joined";
}

TEST_F(OlderTalismansTest, GivesFiveGrownMountsOfAGradeForAnotherOne) {
    // The numbers 11 to 15 are five grown mounts of one grade. The other two are there to be
    // passed over, one for its level and one for its grade.
    constexpr int First = 11, Last = 15, Young = 16, OfOtherGrade = 41, Made = 21;
    for (int mount : {First, 12, 13, 14, Last, Young, OfOtherGrade}) {
        auto tablet = std::make_shared<MapaeData>();
        tablet->iMapae_Index = mount;
        tablet->iMapae_Cnt = tablet->iMapae_RegistCnt = 2;
        // Level 5 counts as grown. The young one has the right grade but stays at level 1.
        tablet->iMapae_Level = mount == Young ? 1 : 5;
        Game().dicMapae_HoldData.Set(mount, tablet);
    }
    constexpr int Capital = 1, Level = 3;
    stStationInfo_Client station;
    // The cost depends on the level of the capital, so the expected sum is read from the row of
    // level 3.
    station._i32StationGrade = Level;
    Game().dicStation_Data.Set(Capital, station);
    BuJeogUIContainer& window = Open(BuJeogUIContainer::Mounts);
    HorseCombineCon& joining = *window.HorseCombineCon;
    joining.ClickAuto();
    const auto& levels = TextDataHolder::GetTextData_StationInfo().m_dicTextData_StationInfo[Capital];
    EXPECT_EQ(joining.Text_Cost->GetText(), Amount(levels[Level]->iEvolutionCost_Value[0]));
    ASSERT_TRUE(Tap(&joining.Button_Join->Object()));
    const auto asked = Sent<CP_MAPAE_EVOLUTION>();
    // The first mount is the main one and the four after it are the material, so the last of these
    // has index 3 and is number 15.
    EXPECT_EQ(asked._i32MainMapeIndex, First);
    EXPECT_EQ(asked._i32MaterialIndex[3], Last);
    SP_MAPAE_EVOLUTION news;
    news._bEvlolution = true;
    news._i32NewMapaeIndex = Made;
    Arrives(news);
    ASSERT_TRUE(IsShown(joining.ResultPanel));
    // The new list of mounts arrives while the card still covers the result. It lowers the count
    // of the first mount from 2 to 1 and already contains the new one.
    SP_MAPAE_LIST left;
    left._mapaeInven[0]._i32Index = First;
    left._mapaeInven[1]._i32Index = Made;
    left._mapaeInven[0]._i32Count = left._mapaeInven[1]._i32Count = 1;
    Arrives(left);
    EXPECT_EQ(window.ListItem_Horse_F[0]->Text_Cnt->GetText(), "1") << "it is given away";
    // No row may show the new mount yet, or the list would give away what the card is about to
    // reveal.
    for (const auto& row : window.ListItem_Horse_F)
        EXPECT_FALSE(IsShown(row) && row->HIdx == Made) << "the card hides it";
    // The first call turns the card and names the mount. It takes a second one to close the panel.
    joining.CloseResult();
    EXPECT_EQ(joining.ListItem_HorseCombineResult->Text_Name->GetText(),
              GetTextData_HorseInfo().m_dicTextData_HorseInfo[Made]->strHorse_Name);
    joining.CloseResult();
    EXPECT_FALSE(IsShown(joining.ResultPanel));
}

TEST_F(OlderTalismansTest, SetsOfMountsTellTheirStatsAndWhatIsMissing) {
    auto& set = *NewRow<_TextData_CollectionInfo>();
    set.strCollection_Name = "명마";
    constexpr int Health = 1, Experience = 51, NoStat = 0;
    constexpr int Held = 11, Missing = 12, NoMount = 0;
    // The entry without a stat has a value, so it would show if the page judged by the value
    // alone.
    set.dicCollection_Stats = {{Health, 500}, {Experience, 3}, {NoStat, 9}};
    // Of the three entries one is empty and doesn't count. One of the two real ones is there,
    // hence 1/2.
    set.listCollection_Require = {Held, NoMount, Missing};
    // The table is replaced as a whole, so this set is certain to be in the first row.
    GetTextData_CollectionInfo().m_dicTextData_CollectionInfo = {{1, &set}};
    Game().dicMapae_CollectionData.Set(Held, 1);
    const auto& row = Open(BuJeogUIContainer::Sets).ListItem_Collection[0];
    EXPECT_EQ(row->Text_Name->GetText(), "명마 (1/2)");
    // Health is added as a plain number, while experience is a percentage. The page has to tell
    // them apart by the kind of stat.
    EXPECT_EQ(row->Text_Stat->GetText(), "최대 체력 +500\n경험치 획득률 +3%");
    EXPECT_FALSE(IsShown(row->CollectionHorseList));
    row->ClickListItem();
    EXPECT_TRUE(IsShown(row->CollectionHorseList));
    EXPECT_TRUE(IsShown(row->ListItem_CollectionHorse[1]->Image_InActive));
}
