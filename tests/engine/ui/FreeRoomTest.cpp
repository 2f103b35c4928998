// Messages find room on the screen where nothing is read or pressed.
#include "InterfaceTest.h"

#include "engine/ui/Button.h"
#include "engine/ui/FreeRoom.h"
#include "engine/ui/Text.h"

// Lays out labels, panels and buttons and asks FreeRoom what a message would cover or where it
// could go. Label and Ground build the scene, and Under runs a frame and makes a new FreeRoom at
// each call, so changes between two calls show in the answer. It gives the name of the part in the
// way, or an empty string for free room. A guest set by a test is left out of the search;
// otherwise it is null. Boxes are measured from the lower left corner, with y growing upwards.
class FreeRoomTest : public InterfaceTest {
protected:
    Ref<Text> Label(const std::string& name, const Rect& area, const std::string& text, float size = 20) {
        const Ref<RectTransform> box = RectTransform::Create(name, &Screen->Object());
        // With anchor and pivot both at 0, the position is the box's own corner, so area can be
        // used as it stands.
        box->SetAnchor({0, 0});
        box->SetPivot({0, 0});
        box->SetAnchoredPosition({area.X, area.Y});
        box->SetMeasuredSize({area.Width, area.Height});
        const Ref<Text> label = box->Object().AddComponent<Text>();
        label->SetText(text);
        label->SetFontSize(size);
        return label;
    }
    Ref<SceneObject> Ground(const Rect& area) {
        const Ref<SceneObject> ground = Box("ground", area);
        ground->GetComponent<Image>()->SetSpriteName("Panel_Window");
        return ground;
    }
    // The name of what a message in this box would cover.
    std::string Under(const Rect& box) {
        App::RunFrames(1);
        const FreeRoom room(guest.Get());
        const FreeRoom::Part* part = room.Under(box);
        return part ? part->Object->Name() : "";
    }
    Ref<SceneObject> guest; // the message itself, which doesn't count
};

TEST_F(FreeRoomTest, WhatIsReadOrPressedIsntFree) {
    const Rect top{800, 1000, 300, 50}, low{800, 300, 300, 50};
    Label("title", {700, 980, 500, 80}, "거래소");
    Label("empty", low, "");
    const auto button = Make<Button>("button", {1300, 1000, 100, 50});
    button->GetComponent<Image>()->SetSpriteName("UI_Btn1");
    // The title's box reaches from 700 to 1200 and holds all of top, but its short text ends
    // before 800. The words count, not their box.
    EXPECT_EQ(Under(top), ""); // the text stands at the left
    EXPECT_EQ(Under({690, 1020, 100, 50}), "title");
    EXPECT_EQ(Under(low), "");
    EXPECT_EQ(Under({1350, 1020, 100, 50}), "button");
}

TEST_F(FreeRoomTest, WhatAWindowCoversIsFree) {
    Label("title", {700, 980, 500, 80}, "거래소");
    const Rect overItsStart{690, 1020, 100, 50};
    EXPECT_EQ(Under(overItsStart), "title");
    // The panel is made after the title and so covers it. A bare panel is itself free room.
    Ground({0, 0, 1920, 1080});
    EXPECT_EQ(Under(overItsStart), "");
}

TEST_F(FreeRoomTest, AMessageIsNotInItsOwnWay) {
    const Rect place{800, 1000, 300, 50};
    const Ref<SceneObject> message = Box("message", place);
    // The words are a child of the message. They are in the way while guest is null, and once it
    // is the message they are left out along with it.
    Label("words", place, "알림")->Object().SetParent(message);
    EXPECT_EQ(Under(place), "words");
    guest = message;
    EXPECT_EQ(Under(place), "");
}

TEST_F(FreeRoomTest, PanelsAndLabelsHideTheField) {
    const Rect money{1400, 1000, 300, 50};
    Ground({0, 0, 1920, 1080});
    Ground(money);
    Label("amount", {1410, 1010, 200, 30}, "300");
    Label("empty", {100, 100, 200, 30}, "");
    Label("quest", {100, 500, 200, 30}, "달빛");
    App::RunFrames(1);
    const std::vector<Rect> boxes = FreeRoom::BoxesOverField();
    // Five things are made, and two remain: the money panel and the quest. The screen-wide panel
    // is a window, "amount" stands on the money panel, and the empty label shows nothing.
    ASSERT_EQ(boxes.size(), 2u) << "no whole window, and what stands on a panel is a part of it";
    EXPECT_EQ(boxes[0], money);
    EXPECT_TRUE(boxes[1].X >= 100 && boxes[1].Width < 200) << "as wide as the words";
}

TEST_F(FreeRoomTest, TheNearestFreePlaceIsFound) {
    Label("title", {0, 1000, 1920, 80}, "글자가 화면의 위쪽을 모두 덮는 아주 긴 제목", 70);
    App::RunFrames(1);
    const Rect wish{500, 1020, 300, 50}, place = FreeRoom(nullptr).Nearest(wish);
    // The wish reaches up to 1070, into the title that begins at 1000. The place has to end below
    // the words but stay close under them; a wish that is already free comes back unchanged.
    EXPECT_LT(place.Y + place.Height, 1010);
    EXPECT_GT(place.Y, 900);
    EXPECT_EQ(FreeRoom(nullptr).Nearest({500, 500, 300, 50}), (Rect{500, 500, 300, 50}));
}

TEST_F(FreeRoomTest, WhatStandsBelowIsInLine) {
    for (const Rect& area : {Rect{800, 1000, 280, 60}, Rect{1000, 900, 60, 60}})
        Box("bar", area)->GetComponent<Image>()->SetSpriteName("UI_Btn1");
    App::RunFrames(1);
    const std::optional<Rect> place = FreeRoom(nullptr).Below({900, 1010, 200, 50});
    ASSERT_TRUE(place);
    // The upper bar's centre is 800 + 280 / 2 = 940, and the place lines up with that, not with
    // the 1000 asked for. From 840 to 1040 it would still meet the lower bar, which starts at
    // 1000, so it goes down below 900.
    EXPECT_NEAR(place->Center().X, 940, 1);
    EXPECT_NEAR(place->Y + place->Height, 900, 2) << "below both";
    EXPECT_EQ(FreeRoom(nullptr).Below({100, 500, 200, 50}), (Rect{100, 500, 200, 50})) << "nothing is there";
}
