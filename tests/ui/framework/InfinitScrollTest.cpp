// The list that makes only the rows in view: whatever is scrolled or changed, each entry stands in its place.
#include "ui/framework/InfinitScroll.h"

#include "ListFixture.h"
#include "engine/ui/ScrollView.h"
#include "ui/framework/RowsAhead.h"

class TestWindowWithList : public TestListWindow {
public:
    Ref<InfinitScroll> List_Test;
};
COMPONENT(TestRow, ListItem, FIELDS(Text_Name), ACTIONS())
COMPONENT(TestListWindow, UICon, FIELDS(), ACTIONS())
COMPONENT(TestWindowWithList, TestListWindow, FIELDS(List_Test), ACTIONS())

namespace {
class InfinitScrollTest : public ListFixture {
protected:
    // 800 high: rows of 100 with gaps of 10.
    void Open(int count, const std::string& more = "") {
        Ref<SceneObject> made =
            Build("TestWindowWithList\n  List_Test anchor=center size=600,800 row=TestRow gap=10 Type=7 " + more);
        window = made->GetComponent<TestWindowWithList>();
        list = window->List_Test;
        list->ScrollListSet(count);
        App::RunFrames(2);
    }
    std::vector<int> Seen() { return SeenRows(&list->Object()); }
    // What is seen follows entry by entry without a hole, and fills the view as far as there are entries.
    void ExpectWhole(const char* when) {
        std::vector<int> seen = Seen();
        ASSERT_FALSE(seen.empty()) << when;
        for (size_t i = 1; i < seen.size(); ++i) ASSERT_EQ(seen[i], seen[i - 1] + 1) << when;
        ASSERT_GE(seen.front(), 0) << when;
        ASSERT_LT(seen.back(), list->GetDataCnt()) << when;
        bool atEnds = seen.front() == 0 || seen.back() == list->GetDataCnt() - 1;
        ASSERT_TRUE(seen.size() >= 8 || (atEnds && seen.size() >= 5) || int(seen.size()) == list->GetDataCnt())
            << when << ": only " << seen.size();
    }
    Ref<TestWindowWithList> window;
    Ref<InfinitScroll> list;
};
} // namespace

TEST_F(InfinitScrollTest, RowsMadeAheadAreAllThatAListNeeds) {
    const Ref<SceneObject> made =
        Build("TestWindowWithList hidden\n  List_Test anchor=center size=600,800 row=TestRow gap=10");
    window = made->GetComponent<TestWindowWithList>();
    list = window->List_Test;
    list->Object().SetActive(false); // on a page that isn't seen
    EXPECT_TRUE(MakeRowsAhead(*window, 1));
    EXPECT_EQ(list->list_ListItem.Count(), 1);
    list->Object().SetActive(true);
    EXPECT_TRUE(MakeRowsAhead(*window, 1));
    const int rows = list->list_ListItem.Count();
    EXPECT_GT(rows, 8);

    made->SetActive(true); // before its entries have come
    App::RunFrames(2);
    EXPECT_LE(made->GetComponentsInChildren<TestRow>().Count(), 1);
    list->ScrollListSet(6);
    App::RunFrames(2);
    EXPECT_EQ(Seen(), (std::vector<int>{0, 1, 2, 3, 4, 5}));
    list->ScrollListSet(500);
    App::RunFrames(2);
    EXPECT_EQ(Seen(), (std::vector<int>{0, 1, 2, 3, 4, 5, 6, 7}));
    EXPECT_EQ(list->list_ListItem.Count(), rows);
}

TEST_F(InfinitScrollTest, FastScrollingShowsEveryEntryInItsPlace) {
    Open(500);
    int rows = list->list_ListItem.Count();
    EXPECT_EQ(Seen(), (std::vector<int>{0, 1, 2, 3, 4, 5, 6, 7}));
    EXPECT_EQ(window->LastType, 7);
    Input::Tap({960, 540 + 400 - 160});
    App::RunFrames(3);
    EXPECT_EQ(TestRow::Pressed, 1);

    for (int i = 0; i < 6; ++i) {
        Drag({960, 200}, {960, 900}, 3); // a flick
        for (int frame = 0; frame < 20; ++frame) {
            App::RunFrames(1);
            ExpectWhole("flicking down");
        }
    }
    EXPECT_GT(Seen().front(), 40);
    list->ScrollRect->SetVerticalPosition(0);
    App::RunFrames(2);
    EXPECT_EQ(Seen().back(), 499);
    for (int i = 0; i < 4; ++i) {
        Drag({960, 900}, {960, 200}, 3);
        for (int frame = 0; frame < 20; ++frame) {
            App::RunFrames(1);
            ExpectWhole("flicking up");
        }
    }
    EXPECT_EQ(list->list_ListItem.Count(), rows);
}

TEST_F(InfinitScrollTest, ShrinkingAndGrowingDataNeverLeavesTheRange) {
    Open(200);
    list->ScrollRect->SetVerticalPosition(0);
    App::RunFrames(2);
    for (int count : {190, 30, 31, 3, 9, 0, 4, 120, 20}) {
        window->Asked.clear();
        list->ChangeDataCnt(count);
        for (int asked : window->Asked) ASSERT_TRUE(asked >= 0 && asked < count) << asked << " of " << count;
        App::RunFrames(90);
        for (int asked : window->Asked) ASSERT_TRUE(asked >= 0 && asked < count) << asked << " of " << count;
        if (count == 0)
            EXPECT_TRUE(Seen().empty());
        else
            ExpectWhole(fmt::format("{} entries", count).c_str());
    }
    window->Prefix = "New ";
    list->RefreshListItem(false);
    EXPECT_FALSE(window->LastData);
    for (const Ref<ListItem>& row : list->list_ListItem) {
        if (!row->Object().ActiveSelf()) continue;
        EXPECT_EQ(row.As<TestRow>()->Text_Name->GetText(), fmt::format("New {}", row->ListArr));
    }
}

TEST_F(InfinitScrollTest, KeepsAndFindsPlaces) {
    Open(300);
    for (float position : {0.37f, 0.002f}) { // the second is close to the end
        list->ScrollRect->SetVerticalPosition(position);
        App::RunFrames(2);
        std::vector<int> before = Seen();
        float offset = list->Content->AnchoredPosition().Y;
        int line = list->SaveLine();
        list->ScrollListSet(300);
        EXPECT_EQ(Seen().front(), 0);
        list->SetLine(line);
        EXPECT_EQ(Seen(), before);
        EXPECT_FLOAT_EQ(list->Content->AnchoredPosition().Y, offset);
    }

    EXPECT_TRUE(list->Go_ScrollView_Align_For_WantDataCount(101));
    std::vector<int> seen = Seen();
    EXPECT_EQ((seen.front() + seen.back()) / 2, 100);
    EXPECT_FALSE(list->Go_ScrollView_Align_For_WantDataCount(301));
    list->SetLine(299);
    EXPECT_EQ(Seen().back(), 299);
    list->ResetLine();
    EXPECT_EQ(Seen().front(), 0);
    Ref<ListItem> last = list->list_ListItem.Last();
    int entry = last->ListArr;
    list->ViewPortHitCheck(last);
    seen = Seen();
    EXPECT_NE(std::find(seen.begin(), seen.end(), entry), seen.end());
}

TEST_F(InfinitScrollTest, GridsHideTheCellsBehindTheLastEntry) {
    Open(23, "columns=5");
    auto count = [&] { return SeenRows(&list->Object()).size(); };
    std::set<float> columns;
    int shown = 0;
    for (const Ref<ListItem>& row : list->list_ListItem) {
        columns.insert(row->_RectOwn().AnchoredPosition().X);
        shown += row->Object().ActiveSelf();
    }
    EXPECT_EQ(columns.size(), 5u);
    EXPECT_EQ(shown, 23);
    EXPECT_EQ(count(), 5u); // lines
    list->ColumnCnt = 3;    // the window asks for another grid
    list->ScrollListSet(400);
    list->ScrollRect->SetVerticalPosition(0);
    App::RunFrames(2);
    std::set<int> entries;
    for (const Ref<ListItem>& row : list->list_ListItem)
        if (row->Object().ActiveSelf()) {
            EXPECT_TRUE(entries.insert(row->ListArr).second);
            EXPECT_EQ(row->ListArr % 3,
                      std::lround(row->_RectOwn().AnchoredPosition().X / (row->_RectOwn().Width() + 10)) - 1);
        }
    EXPECT_EQ(*entries.rbegin(), 399);
}

// A list in a panel that is hidden while its data comes has no size yet.
TEST_F(InfinitScrollTest, AListFilledWhileHiddenIsWholeWhenShown) {
    Ref<SceneObject> made =
        Build("TestWindowWithList\n  column name=Panel hidden\n    List_Test flex=1 row=TestRow gap=10\n");
    window = made->GetComponent<TestWindowWithList>();
    list = window->List_Test;
    list->ScrollListSet(100);
    made->FindBelow("Panel")->SetActive(true);
    App::RunFrames(3);
    ExpectWhole("shown");
    EXPECT_EQ(Seen().size(), 10u); // the whole height of the screen
    Input::SetScreenSize({1920, 1620});
    App::RunFrames(3);
    EXPECT_GE(Seen().size(), 14u);
}
