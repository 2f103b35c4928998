// A list that only makes the rows in view. Whatever is scrolled or changed, each entry stands in its place.
#include "ui/framework/InfinitScroll.h"

#include "ListFixture.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/VerticalLayout.h"
#include "ui/framework/RowsAhead.h"

class TestWindowWithList : public TestListWindow {
public:
    // The list that the layout names List_Test ends up in this field, where Make picks it up.
    Ref<InfinitScroll> List_Test;
};
COMPONENT(TestWindowWithList, TestListWindow, FIELDS(List_Test), ACTIONS())

namespace {
class InfinitScrollTest : public ListFixture {
protected:
    // The view is 800 high. Its rows are 100 high, with gaps of 10.
    static constexpr int RowsInView = 8;
    // Rows that stay in view when a flick pulls the list beyond its first or last entry.
    static constexpr int RowsPastAnEnd = 5;
    static constexpr int ListType = 7; // a number by which a window tells its lists apart

    // Opens a window with a filled list. Tests that need a list without entries, or one that is
    // still hidden, call Make and fill it themselves.
    void Open(int count, const std::string& more = "") {
        Make(fmt::format("  List_Test anchor=center size=600,800 row=TestRow gap=10 Type={} {}", ListType, more));
        list->ScrollListSet(count);
        App::RunFrames(2);
    }
    Ref<SceneObject> Make(const std::string& lines, const std::string& state = "") {
        Ref<SceneObject> made = Build("TestWindowWithList" + state + "\n" + lines);
        window = made->GetComponent<TestWindowWithList>();
        list = window->List_Test;
        return made;
    }

    // 1 is the position of the first entry, 0 that of the last one.
    void ScrollTo(float position) {
        list->ScrollRect->SetVerticalPosition(position);
        App::RunFrames(2);
    }
    // Y grows upwards, so dragging from 200 to 900 pulls the content up and brings later entries
    // into view.
    void FlickUp() { Drag({960, 200}, {960, 900}, 3); } // moves the list towards its last entry
    void FlickDown() { Drag({960, 900}, {960, 200}, 3); }

    std::vector<int> Seen() { return SeenRows(&list->Object()); }
    static std::vector<int> FirstRows(int count) {
        std::vector<int> rows;
        for (int row = 0; row < count; ++row) rows.push_back(row);
        return rows;
    }
    // The entries in view follow each other without a hole, and fill the view if there are enough of them.
    void ExpectWhole(const std::string& when) {
        const std::vector<int> seen = Seen();
        const int count = list->GetDataCnt();
        // These checks leave only this function when they fail. The test that called it goes on,
        // which is why each message says when it happened.
        ASSERT_FALSE(seen.empty()) << when;
        for (size_t i = 1; i < seen.size(); ++i) ASSERT_EQ(seen[i], seen[i - 1] + 1) << when;
        ASSERT_GE(seen.front(), 0) << when;
        ASSERT_LT(seen.back(), count) << when;
        // At an end fewer rows are accepted, because the pulled list leaves a part of the view
        // empty. A short list can't show more than it has: for 3 entries the limit is min(5, 3) =
        // 3.
        const bool isAtAnEnd = seen.front() == 0 || seen.back() == count - 1;
        ASSERT_GE(static_cast<int>(seen.size()), std::min(isAtAnEnd ? RowsPastAnEnd : RowsInView, count)) << when;
    }
    // Checks each frame while a flick runs out.
    void ExpectWholeOnTheWay(const std::string& when) {
        // A hole may last for one frame only, so looking just once the list is at rest would miss
        // it.
        for (int frame = 0; frame < 20; ++frame) {
            App::RunFrames(1);
            ExpectWhole(when);
        }
    }

    Ref<TestWindowWithList> window;
    Ref<InfinitScroll> list;
};
} // namespace

TEST_F(InfinitScrollTest, RowsMadeAheadAreAllThatAListNeeds) {
    constexpr double Unhurried = 1; // with so many seconds, all rows are made at once
    const Ref<SceneObject> made = Make("  List_Test anchor=center size=600,800 row=TestRow gap=10", " hidden");
    list->Object().SetActive(false); // as on a page that isn't open
    EXPECT_TRUE(MakeRowsAhead(*window, Unhurried));
    // A list that is switched off is passed over and keeps its single row, yet the work counts as
    // done.
    EXPECT_EQ(list->list_ListItem.Count(), 1);
    list->Object().SetActive(true);
    EXPECT_TRUE(MakeRowsAhead(*window, Unhurried));
    const int rows = list->list_ListItem.Count();
    EXPECT_GT(rows, RowsInView);

    made->SetActive(true); // before the list gets its entries
    App::RunFrames(2);
    // The rows made ahead are switched off until there are entries for them, and this call doesn't
    // find rows that are off.
    EXPECT_LE(made->GetComponentsInChildren<TestRow>().Count(), 1);
    for (const int count : {6, 500}) {
        list->ScrollListSet(count);
        App::RunFrames(2);
        // Seven rows with their gaps take 770 of the 800, so an eighth is partly in view. With 6
        // entries, just those six are seen.
        EXPECT_EQ(Seen(), FirstRows(std::min(count, RowsInView)));
    }
    // Neither filling had to make another row, so enough of them were made ahead.
    EXPECT_EQ(list->list_ListItem.Count(), rows);
}

TEST_F(InfinitScrollTest, FastScrollingShowsEveryEntryInItsPlace) {
    Open(500);
    const int rows = list->list_ListItem.Count();
    EXPECT_EQ(Seen(), FirstRows(RowsInView));
    for (int i = 0; i < 6; ++i) {
        FlickUp();
        ExpectWholeOnTheWay("towards the last entry");
    }
    // Makes sure that the flicks really went far. The checks on the way would also hold for a list
    // that hardly moved.
    EXPECT_GT(Seen().front(), 40);
    ScrollTo(0);
    EXPECT_EQ(Seen().back(), 499);
    for (int i = 0; i < 4; ++i) {
        FlickDown();
        ExpectWholeOnTheWay("back");
    }
    // The same rows were used again for other entries all the way, and none was added.
    EXPECT_EQ(list->list_ListItem.Count(), rows);
}

TEST_F(InfinitScrollTest, APressReachesTheRowUnderIt) {
    Open(500);
    EXPECT_EQ(window->LastType, ListType);
    // The view is 800 high around the middle of the screen at (960, 540), so it begins at 940. The
    // second row lies from 110 to 210 below that, and 160 is its middle.
    const Vector2 topOfView{960, 540 + 400}, inSecondRow{0, -160};
    Input::Tap(topOfView + inSecondRow);
    App::RunFrames(3);
    EXPECT_EQ(TestRow::Pressed, 1);
}

TEST_F(InfinitScrollTest, ShrinkingAndGrowingDataNeverLeavesTheRange) {
    Open(200);
    // From the last entry, a smaller count takes away the very rows that are in view.
    ScrollTo(0);
    // The counts cover small and large cuts, growth by one, fewer entries than the view holds, an
    // empty list and filling it again.
    for (const int count : {190, 30, 31, 3, 9, 0, 4, 120, 20}) {
        SCOPED_TRACE(count);
        // Only what is asked for after the change counts, as earlier questions may rightly be
        // beyond the new end.
        window->Asked.clear();
        list->ChangeDataCnt(count);
        App::RunFrames(90);
        // With a count of 0 no entry is valid, so the window must not be asked at all.
        for (const int asked : window->Asked) ASSERT_TRUE(asked >= 0 && asked < count) << asked;
        if (count == 0)
            EXPECT_TRUE(Seen().empty());
        else
            ExpectWhole("at rest");
    }
}

TEST_F(InfinitScrollTest, RefreshingWritesTheRowsAnew) {
    Open(20);
    window->Prefix = "New ";
    // No frame runs before the texts are read, so the rows have to be written within this call.
    // The false reaches the window as LastData.
    list->RefreshListItem(false);
    EXPECT_FALSE(window->LastData);
    for (const Ref<ListItem>& row : list->list_ListItem) {
        // Rows that are off are not in use and may still carry an old text.
        if (!row->Object().ActiveSelf()) continue;
        EXPECT_EQ(row.As<TestRow>()->Text_Name->GetText(), fmt::format("New {}", row->ListArr));
    }
}

TEST_F(InfinitScrollTest, ComesBackToASavedPlace) {
    // The second place is less than one row from the end: the list can move by 300 * 110 - 10 -
    // 800 = 32190, and 0.002 of that is about 64.
    constexpr float WithinTheList = 0.37f, CloseToTheEnd = 0.002f;
    Open(300);
    for (const float position : {WithinTheList, CloseToTheEnd}) {
        ScrollTo(position);
        const std::vector<int> before = Seen();
        const float offset = list->Content->AnchoredPosition().Y;
        const int line = list->SaveLine();
        // Filling the list goes back to the top, so what SetLine does next can't be a leftover of
        // the old place.
        list->ScrollListSet(300);
        EXPECT_EQ(Seen().front(), 0);
        list->SetLine(line);
        EXPECT_EQ(Seen(), before);
        // The rows alone would also match at a slightly different offset. The saved line has to
        // bring back the exact one.
        EXPECT_FLOAT_EQ(list->Content->AnchoredPosition().Y, offset);
    }
    ScrollTo(WithinTheList);
    const std::vector<int> before = Seen();
    // The place is about 0.63 * 32190 = 20280 from the top, near entry 184. All entries in view
    // still exist among 250.
    list->RefillInPlace(250);
    EXPECT_EQ(Seen(), before);
}

TEST_F(InfinitScrollTest, GoesToAnEntry) {
    Open(300);
    EXPECT_TRUE(list->Go_ScrollView_Align_For_WantDataCount(101)); // this function counts from 1
    const std::vector<int> seen = Seen();
    // The wanted entry stands in the middle. The division drops the half, so eight rows from 97 to
    // 104 also give 100.
    EXPECT_EQ((seen.front() + seen.back()) / 2, 100);
    EXPECT_FALSE(list->Go_ScrollView_Align_For_WantDataCount(301));
    // SetLine counts from 0, so this is the last entry. It comes to rest at the lower end of the
    // view, as nothing follows it.
    list->SetLine(299);
    EXPECT_EQ(Seen().back(), 299);
    list->ResetLine();
    EXPECT_EQ(Seen().front(), 0);
    const Ref<ListItem> beyondTheView = list->list_ListItem.Last();
    const int entry = beyondTheView->ListArr;
    list->ViewPortHitCheck(beyondTheView);
    // The row is brought into view, and its entry must be there once, not in a second row as well.
    EXPECT_EQ(std::ranges::count(Seen(), entry), 1);
}

TEST_F(InfinitScrollTest, GridsHideTheCellsBehindTheLastEntry) {
    Open(23, "columns=5");
    std::set<float> columns;
    int shown = 0;
    for (const Ref<ListItem>& row : list->list_ListItem) {
        // Cells that are switched off are counted here as well, so they too must stand in one of
        // the five columns.
        columns.insert(row->_RectOwn().AnchoredPosition().X);
        shown += row->Object().ActiveSelf();
    }
    EXPECT_EQ(columns.size(), 5u);
    // Five lines of five have 25 cells. The last two have no entry and must be off.
    EXPECT_EQ(shown, 23);
    EXPECT_EQ(Seen().size(), 5u) << "lines";
}

TEST_F(InfinitScrollTest, AWindowCanAskForAnotherGrid) {
    constexpr int Columns = 3, Gap = 10;
    Open(23, "columns=5");
    // The new number of columns has to be set before the list is filled, as the cells are laid out
    // anew for it then.
    list->ColumnCnt = Columns;
    list->ScrollListSet(400);
    ScrollTo(0);
    std::set<int> entries;
    for (const Ref<ListItem>& row : list->list_ListItem) {
        if (!row->Object().ActiveSelf()) continue;
        EXPECT_TRUE(entries.insert(row->ListArr).second) << "twice: " << row->ListArr;
        // The right edge, counted in columns.
        const float rightEdge = row->_RectOwn().AnchoredPosition().X / (row->_RectOwn().Width() + Gap);
        // The right edge lacks one gap to a whole number of columns, and rounding makes up for it.
        // In the first column it gives 1, less 1 is 0, the rest of entries 0, 3, 6 and so on.
        EXPECT_EQ(row->ListArr % Columns, std::lround(rightEdge) - 1) << row->ListArr;
    }
    EXPECT_EQ(*entries.rbegin(), 399);
}

// A list in a hidden panel has no size yet when its data comes.
TEST_F(InfinitScrollTest, AListFilledWhileHiddenIsWholeWhenShown) {
    const Ref<SceneObject> made = Make("  column name=Panel hidden\n    List_Test flex=1 row=TestRow gap=10\n");
    // The number of rows that fit can't be known yet. The list has to make up for it when the
    // panel is shown, without being filled again.
    list->ScrollListSet(100);
    made->FindBelow("Panel")->SetActive(true);
    App::RunFrames(3);
    ExpectWhole("shown");
    // Nine rows with gaps take 990 of the 1080, so a tenth begins within the view.
    EXPECT_EQ(Seen().size(), 10u) << "the whole height of the screen";
    Input::SetScreenSize({1920, 1620});
    App::RunFrames(3);
    // The higher screen needs more rows than the list had, and they must come without a new call
    // from the window.
    EXPECT_GE(Seen().size(), 14u);
}

TEST_F(InfinitScrollTest, AnUnsoundListIsFound) {
    Open(20);
    EXPECT_TRUE(list->CheckBase());
    // Keeps the row at hand, as it is put back after the list has been emptied.
    const Ref<ListItem> row = list->list_ListItem[0];
    list->list_ListItem.Clear();
    EXPECT_FALSE(list->CheckBase());
    EXPECT_TRUE(HasLogged("리스트아이템은 없는경우"));
    list->list_ListItem.Add(row);
    EXPECT_FALSE(list->CheckBase()) << "a single row in a high view";
    list->Content->Object().AddComponent<VerticalLayout>();
    EXPECT_FALSE(list->CheckBase());
    // The single row already makes the check fail, so the message is what shows that the layout
    // was noticed.
    EXPECT_TRUE(HasLogged("그리드레이아웃이 켜져있습니다"));
}
