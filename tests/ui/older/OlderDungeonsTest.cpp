// The older window of dungeons: its tabs, and what can be found in each dungeon.
#include "ui/older/OlderScreenTest.h"

#include "engine/DateTime.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "protocol/Dungeons.h"
#include "protocol/Growth.h"
#include "ui/older/dungeons/DungeonUIContainer.h"

// Checks the window through its list of dungeons, whose rows are used again for every tab. A first
// press on a row lists what can drop there, and a second one opens the details if the dungeon is
// open at that hour. The tests begin with the server's answer about the time left, since the rows
// show it, and run some frames after presses and packets before they look at the result.
class OlderDungeonsTest : public OlderScreenTest {
protected:
    using enum OlderDungeonTab;
    static constexpr int GoblinCave = 1; // the first of the special dungeons

    // Opens the window, and the server tells that there is time left for the first dungeon.
    DungeonUIContainer& OpenWithTimeLeft() {
        DungeonUIContainer& window = Show(root->DungeonUIContainer_);
        Sent<CP_Dungeon_Info>();
        SP_Dungeon_Info times;
        times.stDungeonTimeInfo[0] = {.i32DungeonIndex = GoblinCave, .ui32RemainTime = 1200};
        Arrives(times);
        App::RunFrames(2);
        return window;
    }
};

TEST_F(OlderDungeonsTest, APressListsTheDropsAndAnotherOpensTheDetails) {
    const DungeonUIContainer& window = OpenWithTimeLeft();
    const auto& list = *window.SpecialDungeonContainer;
    const auto first = list.ListItem_SpecialDungeon[0], second = list.ListItem_SpecialDungeon[1];
    EXPECT_EQ(first->DungeonIndex, GoblinCave);
    EXPECT_EQ(first->Text_Days->GetText(), "일/월/화/수/목/금/토/");
    EXPECT_EQ(second->Text_RemainT->GetText(), "입장 불가") << "it opens at ten";
    // For an open dungeon two presses bring up the details, as the first row shows below. Here the
    // second press has to be refused.
    for (int press = 0; press < 2; press++) ASSERT_TRUE(Tap(&second->BackImage->Object()));
    App::RunFrames(4);
    EXPECT_FALSE(manager->IsUIConActive(enum_UICon::UICon_Confirm_DungeonInfo)) << "it is closed";

    ASSERT_TRUE(Tap(&first->BackImage->Object()));
    EXPECT_TRUE(IsShown(window.DropItemContainer));
    // One press must go no further than the list of drops.
    EXPECT_FALSE(manager->IsUIConActive(enum_UICon::UICon_Confirm_DungeonInfo));
    ASSERT_TRUE(Tap(&first->BackImage->Object()));
    App::RunFrames(4);
    EXPECT_TRUE(manager->IsUIConActive(enum_UICon::UICon_Confirm_DungeonInfo));
}

TEST_F(OlderDungeonsTest, ADungeonOpensAtItsHourWhileItIsListed) {
    // The hour is set before the window opens, so that the row is first filled while the dungeon
    // is closed.
    SetTimeInKorea(DateTime(2026, 3, 1, 9, 59, 0));
    const auto mine = OpenWithTimeLeft().SpecialDungeonContainer->ListItem_SpecialDungeon[1];
    EXPECT_EQ(mine->Text_RemainT->GetText(), "입장 불가");
    // Ten o'clock passes while the window stays open, and the server sends nothing new. The row
    // has to notice the hour by itself.
    SetTimeInKorea(DateTime(2026, 3, 1, 10, 1, 0));
    for (int press = 0; press < 2; press++) ASSERT_TRUE(Tap(&mine->BackImage->Object()));
    App::RunFrames(4);
    EXPECT_NE(mine->Text_RemainT->GetText(), "입장 불가");
    EXPECT_TRUE(manager->IsUIConActive(enum_UICon::UICon_Confirm_DungeonInfo));
}

TEST_F(OlderDungeonsTest, EachTabHasItsDungeonsAndTimePassesOnlyInThem) {
    DungeonUIContainer& window = OpenWithTimeLeft();
    const auto& list = *window.SpecialDungeonContainer;
    const auto first = list.ListItem_SpecialDungeon[0];
    const std::string left = first->Text_RemainT->GetText();
    EXPECT_NE(left, "-");
    ASSERT_TRUE(Tap(&first->BackImage->Object()));
    // The drops belong to the dungeon pressed before, so they have to go with its tab.
    window.ClickTab(Contests);
    EXPECT_FALSE(IsShown(window.DropItemContainer));
    // The first row now stands for another dungeon. first still refers to that same row, so its
    // text can be compared again once the tab is back.
    EXPECT_NE(list.ListItem_SpecialDungeon[0]->DungeonIndex, GoblinCave);
    window.ClickTab(Cave);
    EXPECT_TRUE(IsShown(window.traningCaveCon));
    EXPECT_FALSE(IsShown(window.DungeonContents));
    // The player is in none of the dungeons, so these 600 seconds must not be taken from the time
    // left.
    Clock::Advance(600);
    window.ClickTab(Special);
    EXPECT_FALSE(IsShown(window.traningCaveCon));
    EXPECT_EQ(first->Text_RemainT->GetText(), left);
}

TEST_F(OlderDungeonsTest, TheTabStaysOnceWhenDungeonsHaveOpened) {
    auto& window = Show(root->DungeonUIContainer_);
    const auto& list = *window.SpecialDungeonContainer;
    window.ClickTab(Contests);
    // The flag is good for one opening: the next Show() keeps the tab, and the one after it goes
    // back to the first tab.
    window.bUpdateData = true;
    Show(root->DungeonUIContainer_);
    EXPECT_EQ(list.CurTab, Contests);
    // The answer is empty: it brings no times, and its arrival alone must not change the tab.
    SP_Dungeon_Info times;
    Arrives(times);
    App::RunFrames(2);
    EXPECT_EQ(list.CurTab, Contests) << "the server's answer leaves it alone, too";
    Show(root->DungeonUIContainer_);
    EXPECT_EQ(list.CurTab, Special);
}
