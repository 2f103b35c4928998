// The list of the chat: its newest line stands at the bottom, and the lines that a player is reading stay in view.
#include "ListFixture.h"

#include "engine/ui/ScrollView.h"
#include "ui/chat/Data_Chat.h"
#include "ui/framework/InfinitScroll_Chat.h"
#include "ui/framework/UIManager.h"

// Chat has the name that the layout in SetUp gives the list, so the tests can reach it through the
// window.
class TestChatWindow : public TestListWindow {
public:
    Ref<InfinitScroll_Chat> Chat;
};
COMPONENT(TestChatWindow, TestListWindow, FIELDS(Chat), ACTIONS())

namespace {
// Sixty lines of different heights. One of them has been removed again.
class ChatLinesTest : public ListFixture {
protected:
    static constexpr int Newest = 59, Removed = 57, Gap = 10;
    void SetUp() override {
        ListFixture::SetUp();
        manager = SceneObject::Create("UIManager")->AddComponent<UIManager>();
        UIManager::instance = manager;
        // The heights go round through 90, 120, 150 and 180, so a place in the list can't be
        // worked out from one fixed height.
        for (int id = 0; id <= Newest; ++id) Say(id, 90.f + id % 4 * 30);
        // Only the data goes; the number stays in list_ChatID. The list must pass over a number
        // without data and leave no gap for it.
        manager->dic_ChatData.Remove(Removed);
        list = Build("TestChatWindow\n  Chat anchor=center size=600,800 row=TestRow gap=10")
                   ->GetComponent<TestChatWindow>()
                   ->Chat;
        list->ScrollListSet();
        App::RunFrames(2);
    }
    void Say(int id, float height) {
        auto line = std::make_shared<Data_Chat>();
        line->fChatAddHeight = height;
        manager->dic_ChatData.Set(id, line);
        // The newest number stands first, the reverse of the order on the screen.
        manager->list_ChatID.Insert(0, id);
    }
    // Another line comes while the list is open.
    void Add(int id) {
        // AddChat is told nothing about the line, so it must be with the manager before.
        Say(id, 150);
        list->AddChat();
        App::RunFrames(1);
    }
    // The lines in view, from top to bottom. Each must stand exactly above the next one.
    std::vector<int> Lines() const {
        std::map<float, Ref<TestRow>, std::greater<>> rows;
        const auto view = list->ViewPort->WorldCorners();
        for (const Ref<TestRow>& row : list->Object().GetComponentsInChildren<TestRow>()) {
            const auto corners = row->_RectOwn().WorldCorners();
            // A row must reach into the view by more than one unit, so one that merely touches the
            // edge isn't counted.
            if (corners[1].Y > view[0].Y + 1 && corners[0].Y < view[1].Y - 1) rows[corners[0].Y] = row;
        }
        std::vector<int> ids;
        float above = 0;
        for (const auto& [bottom, row] : rows) {
            // A row with its bottom at 300 and a height of 120 ends at 420, so with the gap the
            // row above must begin at 430.
            EXPECT_TRUE(ids.empty() || std::abs(bottom + row->_RectOwn().Height() + Gap - above) < 0.01f);
            above = bottom;
            ids.push_back(row->Shown);
        }
        return ids;
    }
    Ref<UIManager> manager;
    Ref<InfinitScroll_Chat> list;
};
} // namespace

TEST_F(ChatLinesTest, TheNewestStandsAtTheBottom) {
    const std::vector<int> seen = Lines();
    EXPECT_EQ(seen.back(), Newest);
    EXPECT_EQ(std::count(seen.begin(), seen.end(), Removed), 0);
    EXPECT_EQ(std::count(seen.begin(), seen.end(), Removed - 1), 1);
    Add(60);
    EXPECT_EQ(Lines().back(), 60);
    manager->list_ChatID.Clear();
    list->ScrollListSet();
    EXPECT_TRUE(Lines().empty());
}

TEST_F(ChatLinesTest, WhatIsBeingReadStaysInView) {
    list->ScrollRect->SetVerticalPosition(0.5f);
    App::RunFrames(2);
    std::vector<int> seen = Lines();
    Add(60);
    App::RunFrames(1);
    EXPECT_EQ(Lines(), seen);

    Input::Press({960, 500});
    App::RunFrames(1);
    for (float y : {520.f, 540.f}) {
        Input::Move({960, y});
        App::RunFrames(1);
    }
    seen = Lines();
    // The new line adds 150 and a gap of 10, so the content shifts by 160 while the finger moves
    // by only 1. The list must make up for that during the drag.
    Add(61);
    Input::Move({960, 541});
    App::RunFrames(1);
    EXPECT_EQ(Lines(), seen) << "also under a finger that moves it";
    EXPECT_LT(std::abs(list->ScrollRect->Velocity().Y), 1500) << "the shift is no speed of the finger";
    Input::Release();
}

TEST_F(ChatLinesTest, DraggingReachesTheOldestWithoutHoles) {
    for (int i = 0; i < 12; ++i) {
        Drag({960, 800}, {960, 300}, 4);
        for (int frame = 0; frame < 15; ++frame) {
            App::RunFrames(1);
            // Four rows of the greatest height take 750 with their gaps, less than the view's 800.
            // Fewer rows in any frame would mean a hole.
            ASSERT_GE(Lines().size(), 4u);
        }
    }
    // The list comes to rest before its top line is read.
    App::RunFrames(60);
    EXPECT_EQ(Lines().front(), 0);
}
