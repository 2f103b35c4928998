// The book of kills: its levels, what monsters drop, and the way to them.
#include "ui/books/MonsterBookFixture.h"

#include "engine/ui/ShowPart.h"
#include "game/records/MonsterKills.h"
#include "protocol/Collections.h"
#include "tables/books/TextData_NPCBookInfo.h"
#include "tables/items/TextData_ItemSources.h"
#include "ui/books/Control_BookDetail.h"
#include "ui/books/NpcBookCon.h"
#include "ui/books/UICon_Book_NPC.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/UICon_Item_Detail.h"
#include "ui/items/detail/ItemDetailCon_Base.h"

using KillBookTest = MonsterBookFixture;

// Drives the counts 48, 49, 50 and 1000 through the packet and reads the window after each step.
// The counts are totals, not additions: were they added up, 48 and 49 would already pass the 50 of
// the next level and light the badge too early.
TEST_F(KillBookTest, KillsLeadToLevels) {
    // OfNextLevel, OfLast: kills for the next level and for the last one
    constexpr int HareNpc = 2001, OfNextLevel = 50, OfLast = 1000;
    const auto kills = [](int count) {
        SP_MONSTER_COLLECTION packet;
        packet._i32NpcIndex = HareNpc;
        packet._i32HuntCount = count;
        Arrives(packet);
    };
    // 48 arrives before the window opens and serves as the starting point. The step to 49 then
    // shows that a new count alone lights nothing; the badge needs a level to be reached, at 50.
    kills(OfNextLevel - 2); // what is known from the start is no news
    Open();
    EXPECT_FALSE(IsShown(book->Badge_KillBook));
    kills(OfNextLevel - 1);
    EXPECT_FALSE(IsShown(book->Badge_KillBook));
    kills(OfNextLevel);
    EXPECT_TRUE(IsShown(book->Badge_KillBook));

    ASSERT_TRUE(Tap(book->Badge_KillBook->Parent()));
    EXPECT_FALSE(IsShown(book->Badge_KillBook)) << "it is looked at";
    const Listitem_NpcBookInfo& hare = *book->KillBook->InfoCon;
    // Two labels are joined so that one comparison covers both. At 50 kills the hare stands on
    // level 3, and the 150 still missing put level 4 at 200 kills.
    EXPECT_EQ(hare.Text_CurLevel->GetText() + hare.Text_NextLevel->GetText(), "Lv.3Lv.4");
    EXPECT_EQ(hare.Text_CurStat[0]->GetText() + "/" + hare.Text_NextStat[0]->GetText(), "20/30");
    EXPECT_EQ(hare.Text_RemainProgress->GetText(), "다음 단계까지 남은 처치 수 : 150");
    // At the last level there is no next one, so its half of the panel is hidden and a dash takes
    // the place of the number. The two spaces before the dash belong to the expected text.
    kills(OfLast);
    EXPECT_FALSE(IsShown(hare.NextCon));
    EXPECT_EQ(hare.Text_RemainProgress->GetText(), "다음 단계까지 남은 처치 수 :  -");
}

TEST_F(KillBookTest, AStatMayBeginAtALaterLevel) {
    constexpr int Hare = 1, FirstStep = MonsterKills::FirstStep;
    Open();
    ASSERT_TRUE(Tap(book->Badge_KillBook->Parent()));
    _TextData_NPCBookInfo entry = *TextDataHolder::GetTextData_NPCBookInfo().m_dicTextData_NPCBookInfo[Hare];
    // The first stat is 0 and the second 5. A stat of 0 must keep its place: were it skipped, the
    // 5 would move up into the first label.
    entry.dic_NpcBookInfo[FirstStep].iStat = {0, 5};
    Listitem_NpcBookInfo& hare = *book->KillBook->InfoCon;
    hare.NpcInfoSetting(entry);
    EXPECT_EQ(hare.Text_NextStat[0]->GetText() + "/" + hare.Text_NextStat[1]->GetText(), "0/5");
}

TEST_F(KillBookTest, TheKillBookTellsWhatAMonsterDrops) {
    Open();
    ASSERT_TRUE(Tap(book->Badge_KillBook->Parent()));
    ASSERT_TRUE(Tap(book->KillBook->InfoCon->Object().FindBelow("Button_Exhibit")));
    App::RunFrames(Arrived);
    Listitem_NpcBookInfo& info = *book->KillBook->InfoCon;
    Control_BookDetail& drops = *info.control_BookDetail;
    // The place in list_DropID is also the place of the icon's row in the scroll list. IndexOf is
    // checked before use, as a missing tail would give no valid index for the tap below.
    const int place = drops.list_DropID.IndexOf(HareTail);
    ASSERT_GE(place, 0);
    ASSERT_TRUE(Tap(&drops.InfinitScroll_BookDetail->list_ListItem[place]->Object()));
    EXPECT_EQ(Shown<UICon_Item_Detail>(enum_UICon::UICon_Item_Detail)->_ItemDetailCon_Base()->itemIcon->index,
              HareTail);
    book->KillBook->ShowAgain();
    EXPECT_TRUE(IsShown(info.control_BookDetail)) << "the hunt goes on while he reads";
    // Any monster other than the hare will do, so the last key of the table is taken. Showing the
    // same monster again keeps the drop list open; choosing another one closes it.
    const int other = TextDataHolder::GetTextData_NPCBookInfo().m_dicTextData_NPCBookInfo.Keys().Last();
    book->KillBook->Choose(other);
    EXPECT_FALSE(IsShown(info.control_BookDetail));
}

// It only stands for layouts.
TEST_F(KillBookTest, APanelForADropListClosesWithoutOne) {
    constexpr int Unknown = 987654, Known = 987655;
    auto& lists = TextDataHolder::GetTextData_DropListInfo().m_dicTextData_DropListInfo;
    _TextData_DropListInfo none, hide;
    hide.iItemIndex = Hide;
    // The list holds one entry without an item and the same item twice. The empty entry is dropped
    // and the repeated one is kept, which leaves {Hide, Hide}.
    lists.Set(Known, {&none, &hide, &hide});
    const auto panel = Templates::Make<DropItem_NpcBook>("DropItem_NpcBook", canvas);
    panel->DetailOpen(Known);
    EXPECT_EQ(panel->list_DropID, (List<int>{Hide, Hide}));
    panel->DetailOpen(Unknown);
    EXPECT_FALSE(IsShown(panel));
    // The table outlives this test, but the list points to the locals none and hide, so it must be
    // removed before they go out of scope. The checks above are EXPECT and not ASSERT, so a failed
    // one still lets the test get here.
    lists.Remove(Known);
}

TEST_F(KillBookTest, TheKillBookLeadsIntoDungeons) {
    constexpr int FrostWolf = 2020;
    Open();
    ASSERT_TRUE(Tap(book->Badge_KillBook->Parent()));
    const auto& entries = TextDataHolder::GetTextData_NPCBookInfo();
    Listitem_NpcBookInfo& wolf = *book->KillBook->InfoCon;
    // The book's rows have keys of their own. The mapping turns the monster's number 2020 into
    // such a key, and that key finds the row.
    wolf.NpcInfoSetting(*entries.m_dicTextData_NPCBookInfo[entries.m_dicTextData_NPCBookInfo_Mapping[FrostWolf]]);
    ASSERT_TRUE(Tap(&wolf.Button_Warp->Object()));
    App::RunFrames(Arrived);
    EXPECT_TRUE(manager->IsUIConActive(enum_UICon::UICon_Dungeon));
}
