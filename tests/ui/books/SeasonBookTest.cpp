// Seasons of the monster book: their groups of monsters rise in grades, and give more with each grade.
#include "ui/books/MonsterBookFixture.h"

#include "ChangedForNow.h"
#include "ItemNumbers.h"
#include "engine/ui/ShowPart.h"
#include "protocol/Collections.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_SeasonMonsterDogam.h"
#include "ui/books/SeasonMonsterInfoCon.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/npc/NpcTalkUIContainer.h"

namespace {
// Adds the season's packets to the base of the monster book. A test sends the grades twice when it
// wants a rise: the first packet is the starting point, and the second is compared with it.
class SeasonBookTest : public MonsterBookFixture {
protected:
    static constexpr int SeasonTab = 3;
    // The server tells that groups 0 and 1 of the season have reached these grades.
    static SP_SEASON_MONSTER_COLLECTION Season(int first, int second) {
        SP_SEASON_MONSTER_COLLECTION packet;
        packet._i32Season = 1;
        packet._dwEndTime = 2'000'000'000;
        // The season is written into all entries of the packet, also those of groups that have no
        // grade yet. A test that needs another season changes the same field in all of them.
        for (auto& state : packet._stSeasonMonsterCollection) state._ui16Season = 1;
        packet._stSeasonMonsterCollection[0]._ui16Step = static_cast<uint16_t>(first);
        // Just the first group gets a count. It comes back below as the 4 in 4 / 100.
        packet._stSeasonMonsterCollection[0]._ui32Count = 4;
        packet._stSeasonMonsterCollection[1]._ui16Step = static_cast<uint16_t>(second);
        return packet;
    }
};
} // namespace

TEST_F(SeasonBookTest, AGroupThatHasRisenIsMarkedUntilItIsRead) {
    Arrives(Season(1, 2));
    EXPECT_FALSE(Control_SeasonMonsterDogam::HasBadge()) << "nothing was known before";
    Open();
    EXPECT_EQ(book->Text_MainTab[SeasonTab]->GetText(), "시즌 1");
    book->ClickMainTab(SeasonTab);
    const auto season = book->_SeasonDogam;
    EXPECT_FALSE(IsShown(season->_EndSeasonBlocker));
    EXPECT_EQ(season->_AllStatText->GetText(),
              "근거리방어력 + 2\n최대 체력 + 35\n");         // the two groups give 10 and 25 life
    // The 3 is the sum of the grades in the packet, 1 for the first group and 2 for the second.
    EXPECT_EQ(book->Text_AreaProgress[0]->GetText(), "25%"); // 3 of 12

    // Only the first group rises, from 1 to 2, so its card gets the mark. Opening the card counts
    // as reading it and puts the mark out.
    Arrives(Season(2, 2));
    EXPECT_TRUE(IsShown(book->SubTab_Badge[0]) && IsShown(book->MainTab_Badge[SeasonTab]));
    EXPECT_TRUE(IsShown(Card(0)->Obj_MonsterBadge) && IsShown(Card(0)->_Obj_CompleteEff));
    Card(0)->ClickMonster();
    EXPECT_FALSE(Control_SeasonMonsterDogam::HasBadge() || IsShown(Card(0)->Obj_MonsterBadge));
    const std::string text = season->_MonsterInfoCon->_MonsterInfoText->GetText();
    EXPECT_NE(text.find("[도감 단계]: 2"), text.npos);
    EXPECT_NE(text.find("[다음 단계까지]: 4 / 100"), text.npos);
    EXPECT_EQ(season->_MonsterInfoCon->_CurRewardText->GetText(), "최대 체력 + 25");
    EXPECT_EQ(season->_MonsterInfoCon->_NextRewardText->GetText(), "최대 체력 + 50");

    // The panel is open while the grade changes: it has to take over the new text without closing.
    Arrives(Season(3, 2));
    EXPECT_TRUE(IsShown(Card(0)->Obj_FrameComplete));
    EXPECT_TRUE(season->_MonsterInfoCon->Object().ActiveInHierarchy()) << "the player goes on reading";
    EXPECT_NE(season->_MonsterInfoCon->_MonsterInfoText->GetText().find("[도감 단계]: 3"), text.npos);
    auto next = Season(1, 1);
    for (auto& state : next._stSeasonMonsterCollection) state._ui16Season = 2;
    // Marks from the season before are cleared first, so that a badge could only come from the new
    // packet. Its grade differs from the known 3, but it belongs to season 2 and has nothing to be
    // compared with.
    Game()._badgeGroups.Clear();
    Arrives(next);
    EXPECT_FALSE(Control_SeasonMonsterDogam::HasBadge()) << "another season begins anew";
}

TEST_F(SeasonBookTest, AGroupOfAnUnknownMonsterIsLeftOut) {
    Arrives(Season(1, 1));
    Open();
    book->ClickMainTab(SeasonTab);
    const auto card = Card(0);
    ASSERT_TRUE(IsShown(card));
    auto& group = *TextDataHolder::GetTextData_SeasonMonsterDogam().GetSeasonMonsterDogam(1, 0, 1);
    const ChangedForNow npc(group.iNpcIndex, -1);
    // The same card is filled a second time, now that its group names no known monster. It was
    // visible a moment ago, so it must be hidden actively.
    book->SetListItem(0, card, true, 0);
    EXPECT_FALSE(IsShown(card)) << "it would keep the picture of the monster before";
}

TEST_F(SeasonBookTest, DotsOfOtherTabsDontStayOnASeasonThatIsOver) {
    // The tabs share the badges of the sub tabs. The hare's waiting reward lights the first one,
    // and changing to the season must put it out again, as no season has arrived here.
    Complete(Hare, false);
    Open();
    EXPECT_TRUE(IsShown(book->SubTab_Badge[0]));
    book->ClickMainTab(SeasonTab);
    EXPECT_FALSE(IsShown(book->SubTab_Badge[0]));
}

// The window adds up the items that all grades give.
TEST_F(SeasonBookTest, SeasonRewardsAreSummedUp) {
    auto packet = Season(0, 0);
    // The third group is raised by hand, since Season() sets grades for the first two. Card 2
    // shows it.
    packet._stSeasonMonsterCollection[2]._ui16Step = 2;
    Arrives(packet);
    Open();
    book->ClickMainTab(SeasonTab);
    Card(2)->ClickMonster();
    const auto panel = book->_SeasonDogam->_MonsterInfoCon;
    std::string items;
    // Icons that aren't needed stay in the list but are hidden, so they are passed over.
    for (const auto& icon : panel->_CurRewardItems)
        if (IsShown(icon)) items += fmt::format("{}x{} ", icon->index, icon->UpOrCnt);
    EXPECT_EQ(items, fmt::format("{}x30 {}x1 ", Potion, UpgradeStone));
    // This group has grade 0: it has given nothing yet, so the present reward is hidden and the
    // next one is still shown.
    Card(0)->ClickMonster();
    EXPECT_FALSE(IsShown(panel->_CurRewardCon));
    EXPECT_TRUE(IsShown(panel->_NextRewardCon));
}

TEST_F(SeasonBookTest, TheRewardOfAGradeWaitsForATalkThatBeginsWithIt) {
    constexpr int AnyLine = 51;
    const auto screen = BringMainScreen();
    const auto isTold = [this] { return manager->IsUIConActive(enum_UICon::UICon_Confirm_StatReward); };
    Arrives(Season(1, 1));
    Arrives(Season(2, 1));
    // The talk starts right after the rise, with no time passing in between, so the popup has not
    // appeared yet and must wait for the talk to end.
    manager->NpcTalkUIContainer_->NpcTalkStart_Many({AnyLine}, nullptr);
    // Twice the time that is enough for the popup after the talk has been skipped, so its absence
    // here is no matter of waiting too briefly.
    Pass(2);
    EXPECT_FALSE(isTold());
    manager->NpcTalkUIContainer_->ClickSkip();
    Pass(1);
    EXPECT_TRUE(isTold());
}
