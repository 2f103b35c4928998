// Other lists than InfinitScroll: they are dragged line by line, or have columns, or views inside of views.
#include "ListFixture.h"

#include "engine/ui/ScrollView.h"
#include "ui/framework/InfinitScroll_Chat.h"
#include "ui/framework/InfinitScroll_Horizontal.h"
#include "ui/framework/NestScrollRect.h"
#include "ui/older/InfiniteScrollBase.h"

// Counts its data itself, as the lists of feature windows do.
class TestDragList : public InfiniteScrollBase {
public:
    int Entries = 0;
    // The count is set first, so that the base class works with the new number of entries.
    void ComputeDataCount() override {
        ElementCount = Entries;
        InfiniteScrollBase::ComputeDataCount();
    }
    // An empty slot comes with a negative index, which passes the check and is kept in Shown. An
    // index beyond the entries fails, and Shown then keeps its old value.
    void SetItemData(int _ItemIndex, int _ElementIndex, bool _Active) override {
        InfiniteScrollBase::SetItemData(_ItemIndex, _ElementIndex, _Active);
        ASSERT_LT(_ElementIndex, Entries);
        BaseItems[_ItemIndex]->GetComponent<TestRow>()->Shown = _ElementIndex;
    }
};

class TestOtherLists : public TestListWindow {
public:
    Ref<TestDragList> Drag;
    Ref<InfinitScroll_Horizontal> Across;
    Ref<InfinitScroll_Chat> Chat;
    Ref<NestScrollRect> Inner;
};
// The names in FIELDS tie the parts of a layout to the members, so a layout that has a part called
// Drag fills the member Drag.
COMPONENT(TestDragList, InfiniteScrollBase, FIELDS(), ACTIONS())
COMPONENT(TestOtherLists, TestListWindow, FIELDS(Drag, Across, Chat, Inner), ACTIONS())

namespace {
class OtherListsTest : public ListFixture {
protected:
    // The layout is put one level below the window. Further lines of a layout therefore need four
    // spaces or more to lie inside its first part.
    Ref<TestOtherLists> Open(const std::string& layout) {
        return Build("TestOtherLists\n  " + layout)->GetComponent<TestOtherLists>();
    }
    static constexpr int Top = 1;                           // of a TestDragList, whose lines count from 1
    static constexpr Vector2 Low{960, 300}, High{960, 800}; // two points on the screen
    static constexpr int Entries = 200;
    // Entries must be set before the count is computed, and the count before SetLine, which needs
    // to know the lines. Two frames then let the rows take their places.
    Ref<TestDragList> OpenLong() {
        const Ref<TestDragList> list = Open("Drag anchor=center size=600,800 row=TestRow")->Drag;
        list->Entries = Entries;
        list->Init();
        list->ComputeDataCount();
        list->SetLine(Top);
        App::RunFrames(2);
        return list;
    }
    static std::vector<int> Seen(const Ref<TestDragList>& list) { return SeenRows(&list->Object()); }
    // Entries must follow one another, such as 4, 5, 6. A failed ASSERT leaves just this helper,
    // so the calling test goes on.
    static void ExpectNoHoles(const std::vector<int>& seen, size_t atLeast) {
        ASSERT_GE(seen.size(), atLeast);
        for (size_t i = 1; i < seen.size(); ++i) ASSERT_EQ(seen[i], seen[i - 1] + 1);
    }
};
} // namespace

TEST_F(OtherListsTest, ADraggedListSlidesOnWithoutHoles) {
    const auto list = OpenLong();
    EXPECT_EQ(Seen(list).front(), 0);
    for (int i = 0; i < 5; ++i) {
        Drag(Low, High, 4);
        // Looks at each frame of the slide, since a hole may be there for a single frame while
        // rows are reused.
        for (int frame = 0; frame < 30; ++frame) {
            App::RunFrames(1);
            ExpectNoHoles(Seen(list), 7);
        }
    }
    // Five drags of 500 units make 2500, so more than fifteen rows of 100 must have gone by even
    // without the sliding.
    EXPECT_GT(Seen(list).front(), 15);
    App::RunFrames(300);
    EXPECT_EQ(list->State(), SCROLL_STATE::SCROLL_STOP);
}

TEST_F(OtherListsTest, ADraggedListSpringsBackFromBeyondItsStart) {
    const auto list = OpenLong();
    // The list is at its start and is pulled down further, which makes its position negative. It
    // must come back to exactly 0.
    Drag(High, Low, 10);
    EXPECT_LT(list->ContentsTransform->AnchoredPosition().Y, 0);
    App::RunFrames(120);
    EXPECT_EQ(list->ContentsTransform->AnchoredPosition().Y, 0);
}

TEST_F(OtherListsTest, ADraggedListFollowsItsBar) {
    const auto list = OpenLong();
    // The list is 600 by 800 around the middle of the screen, so this point lies 5 units inside
    // its right edge and 10 above its lower one.
    constexpr Vector2 lowerEndOfBar{960 + 295, 540 - 390}; // from the middle of the screen
    Input::Press(lowerEndOfBar);
    App::RunFrames(2);
    EXPECT_EQ(Seen(list).back(), Entries - 1);
    Input::Release();
    // After the release the list must neither slide on nor spring back from its last entry.
    App::RunFrames(60);
    EXPECT_EQ(Seen(list).back(), Entries - 1);
}

TEST_F(OtherListsTest, ADraggedListShowsThatItGoesOn) {
    const auto list = Open("Drag anchor=center size=600,840 row=TestRow")->Drag; // a part of the eighth row fits
    list->Entries = Entries;
    list->Init();
    list->ComputeDataCount();
    // Three frames pass before the look, so that the fades can follow the line that was just set.
    const auto fades = [&](const char* end) {
        App::RunFrames(3);
        return list->Object().FindChild("Viewport")->FindChild(end)->ActiveSelf();
    };
    list->SetLine(Top);
    EXPECT_FALSE(fades("NearFade"));
    EXPECT_TRUE(fades("FarFade"));
    // Lines count from 1, so Entries is the last line. Only the fade at the start may be seen
    // there.
    list->SetLine(Entries);
    EXPECT_TRUE(fades("NearFade"));
    EXPECT_FALSE(fades("FarFade"));
}

TEST_F(OtherListsTest, AListThatHasBecomeShortShowsAllEntries) {
    const auto list = OpenLong();
    list->SetLine(Entries);
    App::RunFrames(2);
    list->Entries = 3;
    list->ComputeDataCount();
    list->SetLine(50);
    App::RunFrames(2);
    EXPECT_EQ(Seen(list), (std::vector<int>{0, 1, 2}));
}

TEST_F(OtherListsTest, EmptySlotsArentEntriesAndDraggingStopsAtAWholeRow) {
    // At least 14 slots are shown, so 5 entries leave 9 empty ones.
    auto list = Open("Drag anchor=center size=600,800 row=TestRow columns=2 AutoFixing=true MinItemCount=14")->Drag;
    list->Entries = 5;
    list->Init();
    list->ComputeDataCount();
    list->SetData();
    int shown = 0, empty = 0;
    for (const auto& row : list->BaseItems) {
        shown += row->Object().ActiveSelf();
        // An empty slot is a row that is visible but has no entry, which its negative index tells.
        empty += row->Object().ActiveSelf() && row->GetComponent<TestRow>()->Shown < 0;
    }
    EXPECT_EQ(shown, 14);
    EXPECT_EQ(empty, 9);
    list->Resize(); // the screen has changed: the empty slots must not become entries
    EXPECT_EQ(list->ElementCount, 5);

    list->Entries = 100;
    list->ComputeDataCount();
    list->SetLine(Top);
    // The drag is 180 units long, between one row of 110 and two of 220, so the list has to move
    // on by itself to reach a whole row.
    Drag({960, 500}, {960, 680}, 10);
    App::RunFrames(200);
    float at = list->ContentsTransform->AnchoredPosition().Y;
    EXPECT_GT(at, 0);
    // std::remainder measures to the nearest multiple, so a place just below a whole row, such as
    // 219.995, gives a small number too and not almost 110.
    EXPECT_NEAR(std::remainder(at, 110.f), 0, 0.01f); // the list stops at a whole row: 100 units and a gap of 10
}

TEST_F(OtherListsTest, FewLinesFillTheViewAlsoWhenTheScreenGrows) {
    constexpr int Few = 3, Gap = 10;
    canvas->GetComponent<Canvas>()->SetMatch(1); // so that a wider screen has room for more
    const auto list = Open("Across fill=0 row=TestRow gap=10 LinesFill=true")->Across;
    list->ScrollListSet(Few);
    const auto expectFull = [&] {
        App::RunFrames(3);
        const float view = list->ViewPort->Width();
        // Three lines have four gaps, as there's one at both ends as well. A view of 1920 would
        // give (1920 - 40) / 3, about 626.7 for each.
        EXPECT_NEAR(list->list_ListItem[0]->_RectOwn().Width(), (view - Gap * (Few + 1)) / Few, 1);
        EXPECT_NEAR(list->Content->Width(), view, Few);
        return view;
    };
    const float before = expectFull();
    Input::SetScreenSize({2560, 1080});
    EXPECT_GT(expectFull(), before);
    Input::SetScreenSize({1920, 1080});
    // The widths must be computed from the view anew each time. Were they scaled from the last
    // ones, rounding could keep them from returning exactly.
    EXPECT_EQ(expectFull(), before);
}

TEST_F(OtherListsTest, AListInColumnsShowsEachEntryOnce) {
    auto window = Open("Across anchor=center size=1000,300 row=TestRow RowCount=2 gap=10");
    auto list = window->Across;
    // In columns of two, 41 entries make 21 columns, and the last one holds entry 40 alone.
    list->ScrollListSet(41);
    App::RunFrames(2);
    for (int i = 0; i < 8; ++i) {
        Drag({1300, 600}, {600, 600}, 4);
        App::RunFrames(20);
    }
    std::set<int> shown;
    for (const Ref<ListItem>& row : list->list_ListItem) {
        // Hidden rows are spare ones and stand for no entry at the moment.
        if (!row->Object().ActiveSelf()) continue;
        // The insertion fails if another visible row already shows the same entry.
        EXPECT_TRUE(shown.insert(row->ListArr).second);
        // Two entries form a column, which is placed by its right edge.
        EXPECT_FLOAT_EQ(row->_RectOwn().AnchoredPosition().X, (row->ListArr / 2 + 1) * (row->_RectOwn().Width() + 10));
    }
    EXPECT_EQ(*shown.rbegin(), 40);
    // Rows are reused, so far fewer than 41 are needed however far the list is dragged.
    EXPECT_LE(shown.size(), 16u);
}

TEST_F(OtherListsTest, AnInnerViewHandsOnWhatItCantUse) {
    // Without inertia, the views stop with the pointer and their places can be compared right
    // after a drag.
    const auto inner = Open("scroll anchor=center size=600,800 Inertia=false\n"
                            "    Inner height=600 Inertia=false\n"
                            "      space height=900\n"
                            "    space height=1400\n")
                           ->Inner;
    // Begins at the parent, so that the inner view isn't found itself.
    const auto around = inner->Object().Parent()->GetComponentInParent<ScrollView>();
    App::RunFrames(2);
    const auto moved = [&] {
        return std::pair(inner->Content->AnchoredPosition().Y > 1, around->Content->AnchoredPosition().Y > 1);
    };
    Drag({960, 500}, {960, 700}, 10);
    EXPECT_EQ(moved(), std::pair(true, false));
    // The inner view is 600 high and its content 900, so 300 is as far as it goes. The next drag
    // in that direction has to move the outer view instead.
    inner->Content->SetAnchoredPosition({0, 300}); // the end of the content
    Drag({960, 500}, {960, 700}, 10);
    EXPECT_EQ(moved(), std::pair(true, true));
    EXPECT_FLOAT_EQ(inner->Content->AnchoredPosition().Y, 300);
}

TEST_F(OtherListsTest, AListInAViewLeavesItWhatItCantUse) {
    // The chat gets no entries, so it has nothing to scroll and must leave the whole drag to the
    // view around it.
    auto list =
        Open("scroll anchor=center size=600,800\n    Chat height=700 row=TestRow\n    space height=900\n")->Chat;
    auto around = list->Object().Parent()->GetComponentInParent<ScrollView>();
    App::RunFrames(2);
    Drag({960, 500}, {960, 700}, 10);
    EXPECT_GT(around->Content->AnchoredPosition().Y, 1);
}

TEST_F(OtherListsTest, AListInColumnsStaysWhereItIsWhenEntriesAreAdded) {
    const auto window = Open("Across anchor=center size=1000,300 row=TestRow gap=10");
    const auto list = window->Across;
    list->ScrollListSet(40);
    App::RunFrames(2);
    Drag({1300, 600}, {600, 600}, 4);
    App::RunFrames(300); // until it rests
    const float place = list->Content->AnchoredPosition().X;
    // The list must really have left its start, or an unchanged place would prove nothing.
    ASSERT_LT(place, -100);
    list->ChangeDataCnt(41);
    // The new prefix shows whether the rows are filled again by the window, even though the list
    // itself doesn't move.
    window->Prefix = "New ";
    list->RefreshListItem(true);
    App::RunFrames(2);
    EXPECT_EQ(list->Content->AnchoredPosition().X, place);
    EXPECT_EQ(list->GetDataCnt(), 41);
    EXPECT_TRUE(list->list_ListItem[0].As<TestRow>()->Text_Name->GetText().starts_with("New"));
}

TEST_F(OtherListsTest, AListAtItsEndLetsAnotherOneScrollAcross) {
    const auto made = Build("box\n"
                            "  scroll name=Pages along=row anchor=center size=600,800 Inertia=false\n"
                            "    scroll name=List width=700 height=800 Inertia=false with=ScrollView_To_ScrollView "
                            "ScrollRects=Pages\n"
                            "      space height=2000\n"
                            "    space width=900 height=800\n");
    const auto pages = made->FindBelow("Pages")->GetComponent<ScrollView>();
    const auto list = made->FindBelow("List")->GetComponent<ScrollView>();
    App::RunFrames(2);
    // The content moves to the left as the pages go on, so its sign is turned to make progress
    // positive.
    const auto across = [&] { return -pages->Content->AnchoredPosition().X; };
    const auto down = [&] { return list->Content->AnchoredPosition().Y; };
    // The drag goes 100 units sideways and 20 upwards. The list could use those 20, but the
    // direction is mostly sideways, so the pages take it and the list stays.
    Drag({1100, 500}, {1000, 520}, 10);
    EXPECT_GT(across(), 50) << "at the upper end";
    EXPECT_LT(down(), 1);
    const float before = across();
    // Brings the list to about 200 of the 1200 units that it can move, well away from both ends.
    Drag({960, 400}, {960, 600}, 10);
    EXPECT_GT(down(), 100);
    // The same sideways drag must now leave the pages alone, because the list hands it on only at
    // an end.
    Drag({1100, 500}, {1000, 500}, 10);
    EXPECT_EQ(across(), before) << "between its ends";
}
