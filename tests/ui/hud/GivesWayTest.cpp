// Which parts of the main screen stay in view beside a window, and which way out of a place is shown.
#include "ui/items/ItemsFixture.h"

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Control.h"
#include "engine/ui/Input.h"
#include "engine/ui/PointerHandlers.h"
#include "engine/ui/RectTransform.h"
#include "ui/framework/MessageTurns.h"
#include "ui/framework/widgets/GivesWay.h"
#include "ui/hud/dialogs/UICon_Confirm_MiniChat.h"

// Builds small screens from layout texts, opens a window over them and asks which parts can still
// be seen. A part is hidden by its opacity and stays active, so IsSeen looks at CanvasGroup.
// Changes need a moment to show: the tests let time pass, or call GivesWay::Look to have the parts
// checked at once.
class GivesWayTest : public ItemsFixture {
protected:
    Ref<SceneObject> Build(const std::string& name, const std::string& layout) {
        // The layout has to be known under its name before Make can build from it.
        Templates::SetLayout(name, layout);
        return Templates::Make(name, canvas);
    }
    // The main screen, with these parts.
    void BuildScreen(std::initializer_list<std::string> parts) {
        // The indentation in a layout says what lies in what. The parts are indented by two
        // spaces, which puts them directly into the screen.
        std::string layout = "Screen fill=0 bare\n";
        for (const std::string& part : parts) layout += part;
        Build("Screen", layout);
    }
    // The layout of such a part.
    static std::string Part(const char* name, int x, int y, const std::string& group = "") {
        return fmt::format("  box name={} at={},{} size=90,90 with=GivesWay{}\n"
                           "    image fill=0 sprite=Icon_Chat\n",
                           name, x, y, group.empty() ? "" : " Group=" + group);
    }
    // A window that covers the upper part of the screen from there on, to the right.
    Ref<SceneObject> OpenWindow(int left = 350) {
        // With the usual left edge, the window covers 350 to 1250 across and 0 to 500 down. The
        // places of the parts are chosen by these numbers.
        return Build("Window",
                     fmt::format("Window fill=0 bare\n  image at={},0 size=900,500 sprite=Panel_Window\n", left));
    }
    static bool IsSeen(const char* name) {
        const Ref<SceneObject> part = SceneObject::Find(name);
        // A name that isn't found counts as not seen.
        return part && CanvasGroup::OpacityOf(*part) > 0;
    }
};

TEST_F(GivesWayTest, WhatAWindowCutsGoesAsAWhole) {
    // The window begins at 350, so it touches only the second picture, from 300 to 390. The first
    // one ends at 90 and must go too. Free begins at 600, below the window's lower edge.
    BuildScreen({"  box name=Cut at=0,0 size=400,100 with=GivesWay\n"
                 "    image at=0,0 size=90,90 sprite=Icon_Chat\n"
                 "    image at=300,0 size=90,90 sprite=Icon_Chat\n",
                 Part("Free", 0, 600)});
    const auto window = OpenWindow();
    Pass(0.1);
    EXPECT_FALSE(IsSeen("Cut"));
    EXPECT_TRUE(IsSeen("Free"));
    window->SetActive(false);
    Pass(0.2);
    EXPECT_TRUE(IsSeen("Cut"));
    EXPECT_TRUE(IsSeen("Free"));
}

TEST_F(GivesWayTest, AWindowIsKnownByWhatItsLayoutCallsABackground) {
    BuildScreen({Part("Cut", 500, 0)});
    const std::string picture = "  image at=350,0 size=900,500 sprite=BG_Sea";
    // The same picture in the same place is used twice. Only the word "background" in the second
    // layout makes it a window that parts give way to.
    Build("Scenery", "Scenery fill=0 bare\n" + picture + "\n");
    Pass(0.2);
    EXPECT_TRUE(IsSeen("Cut"));
    Build("Window", "Window fill=0 bare\n" + picture + " background\n");
    Pass(0.2);
    EXPECT_FALSE(IsSeen("Cut"));
}

// What stands beside a group goes with it, but the group doesn't go with what stands beside it.
TEST_F(GivesWayTest, PartsOfAGroupGoTogether) {
    // CutFight lies under the window and takes FreeFight along, and also BesideFight through the
    // group with "Side" after its name. CutBesideChart is covered as well, but it mustn't take
    // FreeChart along.
    BuildScreen({
        Part("CutFight", 500, 0, "Fight"),
        Part("FreeFight", 0, 800, "Fight"),
        Part("BesideFight", 0, 900, "FightSide"),
        Part("FreeChart", 200, 800, "Chart"),
        Part("CutBesideChart", 700, 0, "ChartSide"),
    });
    const auto window = OpenWindow();
    Pass(0.1);
    EXPECT_FALSE(IsSeen("FreeFight"));
    EXPECT_FALSE(IsSeen("BesideFight"));
    EXPECT_TRUE(IsSeen("FreeChart"));
    const auto fight = SceneObject::Find("FreeFight")->GetComponent<GivesWay>();
    fight->StaysAlone = true; // as when the player is to lay something on it
    GivesWay::Look();
    EXPECT_TRUE(IsSeen("FreeFight"));
    // Put back before the window closes, so that the group's return is tested without the
    // exception.
    fight->StaysAlone = false;
    window->SetActive(false);
    Pass(0.2);
    for (const char* part : {"FreeFight", "CutFight"}) EXPECT_TRUE(IsSeen(part)) << part;
}

TEST_F(GivesWayTest, AHintAboutPlayingWaitsUntilTheFieldIsSeen) {
    // The plate is at 1300, 900, where the window doesn't reach. So it waits because a window is
    // open, not because it would be covered.
    const auto plate = Build("Plate", "Plate at=1300,900 size=500,50 bare\n  image fill=0 sprite=Icon_Chat\n");
    plate->SetActive(false);
    const auto window = OpenWindow();
    MessageTurns::Tell({plate, "hint", MessageTurns::Hint, [plate] { plate->SetActive(true); }});
    Pass(0.3);
    EXPECT_FALSE(plate->ActiveSelf());
    window->SetActive(false);
    Pass(0.3);
    EXPECT_TRUE(plate->ActiveSelf());
}

// A part under the mouse grows, so a window would cover it. It must stay in view until the player has pressed it.
TEST_F(GivesWayTest, WhatTheMousePointsAtStaysBesideAWindow) {
    BuildScreen({"  box name=Bar at=0,0 size=100,100 with=GivesWay\n"
                 "    button name=Slot fill=0 sprite=Icon_Chat\n"});
    // The window covers only 92 to 100 of the bar, which is enough to send it away once the mouse
    // has left.
    OpenWindow(92); // over the edge of the bar
    PointerData mouse;
    mouse.Id = Input::Mouse;
    const Ref<Control> slot = SceneObject::Find("Slot")->GetComponent<Control>();
    // The handlers are called directly, so the result doesn't depend on where the real pointer is.
    slot->OnPointerEnter(mouse);
    GivesWay::Look();
    EXPECT_TRUE(IsSeen("Bar"));
    slot->OnPointerExit(mouse);
    Pass(0.5);
    GivesWay::Look();
    EXPECT_FALSE(IsSeen("Bar"));
}

TEST_F(GivesWayTest, WhatTheGuideSaysGoesBackWhenTheWindowCloses) {
    manager->UIOpen(enum_UICon::UICon_Confirm_MiniChat);
    Pass(0.1);
    const auto bubble = manager->Find<UICon_Confirm_MiniChat>(enum_UICon::UICon_Confirm_MiniChat);
    bubble->Confirm_MiniChat({.Talk = "A", .Side = TalkPosType::좌측중단});
    Pass(0.1);
    const auto place = [&] { return bubble->Rect_InnerContainer->AnchoredPosition(); };
    // The bubble's own place, taken before there is a window. It has to come back to exactly this
    // one.
    const Vector2 own = place();
    std::string layout = "Full fill=0 bare\n  image fill=0,400,0,0 sprite=Panel_Window\n";
    // Twelve pictures of 60 side by side fill 0 to 720 at that height, which leaves the bubble no
    // room where it was.
    for (int i = 0; i < 12; ++i) layout += fmt::format("  image at={},520 size=60,60 sprite=Icon_Chat\n", 60 * i);
    const auto window = Build("Full", layout);
    Pass(1);
    EXPECT_NE(place(), own);
    window->SetActive(false);
    Pass(1);
    EXPECT_EQ(place(), own);
}

TEST_F(GivesWayTest, OneWayLeadsOut) {
    // Both ways out have a WayOut, and the one with Rank=2 wins while it is active. No time passes
    // between the steps, so the change has to show at once.
    const auto ways = Build("Ways", "Ways fill=0 bare\n"
                                    "  box name=OnMap size=90,40 with=WayOut\n"
                                    "  box name=InPanel hidden size=90,40 with=WayOut Rank=2\n");
    EXPECT_TRUE(IsSeen("OnMap"));
    ways->FindBelow("InPanel")->SetActive(true);
    EXPECT_TRUE(IsSeen("InPanel"));
    EXPECT_FALSE(IsSeen("OnMap"));
    ways->FindBelow("InPanel")->SetActive(false);
    EXPECT_TRUE(IsSeen("OnMap"));
}
