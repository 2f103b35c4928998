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

class GivesWayTest : public ItemsFixture {
protected:
    Ref<SceneObject> Build(const std::string& name, const std::string& layout) {
        Templates::SetLayout(name, layout);
        return Templates::Make(name, canvas);
    }
    static bool IsSeen(const char* name) {
        const Ref<SceneObject> part = SceneObject::Find(name);
        return part && CanvasGroup::OpacityOf(*part) > 0;
    }
};

TEST_F(GivesWayTest, WhatAWindowCutsGoesAsAWhole) {
    const auto screen = Build("Screen", "Screen fill=0 bare\n"
                                        "  box name=Cut at=0,0 size=400,100 with=GivesWay\n"
                                        "    image at=0,0 size=90,90 sprite=Icon_Chat\n"
                                        "    image at=300,0 size=90,90 sprite=Icon_Chat\n"
                                        "  box name=Free at=0,600 size=90,90 with=GivesWay\n"
                                        "    image fill=0 sprite=Icon_Chat\n"
                                        "  box name=Friend at=0,800 size=90,90 with=GivesWay Group=Two\n"
                                        "    image fill=0 sprite=Icon_Chat\n"
                                        "  box name=Side at=0,900 size=90,90 with=GivesWay Group=TwoSide\n"
                                        "    image fill=0 sprite=Icon_Chat\n"
                                        "  box name=Main at=200,800 size=90,90 with=GivesWay Group=One\n"
                                        "    image fill=0 sprite=Icon_Chat\n"
                                        "  box name=MainSide at=700,0 size=90,90 with=GivesWay Group=OneSide\n"
                                        "    image fill=0 sprite=Icon_Chat\n"
                                        "  box name=Mate at=500,0 size=90,90 with=GivesWay Group=Two\n"
                                        "    image fill=0 sprite=Icon_Chat\n");
    const auto window = Build("Window", "Window fill=0 bare\n  image at=350,0 size=900,500 sprite=Panel_Window\n");
    Pass(0.1);
    EXPECT_FALSE(IsSeen("Cut"));
    EXPECT_TRUE(IsSeen("Free"));
    EXPECT_FALSE(IsSeen("Friend")) << "its mate is cut";
    EXPECT_FALSE(IsSeen("Side")) << "what it stands beside is gone";
    EXPECT_TRUE(IsSeen("Main")) << "only what stands beside it is cut";
    const auto way = SceneObject::Find("Friend")->GetComponent<GivesWay>();
    way->StaysAlone = true; // as when the player is to lay something on it
    GivesWay::Look();
    EXPECT_TRUE(IsSeen("Friend"));
    way->StaysAlone = false;
    window->SetActive(false);
    Pass(0.2);
    for (const char* part : {"Cut", "Free", "Friend", "Mate"}) EXPECT_TRUE(IsSeen(part)) << part;
}

TEST_F(GivesWayTest, AHintAboutPlayingWaitsUntilTheFieldIsSeen) {
    const auto plate = Build("Plate", "Plate at=1300,900 size=500,50 bare\n  image fill=0 sprite=Icon_Chat\n");
    plate->SetActive(false);
    const auto window = Build("Window", "Window fill=0 bare\n  image at=350,0 size=900,500 sprite=Panel_Window\n");
    MessageTurns::Tell({plate, "hint", MessageTurns::Hint, [plate] { plate->SetActive(true); }});
    Pass(0.3);
    EXPECT_FALSE(plate->ActiveSelf());
    window->SetActive(false);
    Pass(0.3);
    EXPECT_TRUE(plate->ActiveSelf());
}

// A part under the mouse grows, so a window would cover it. It must stay in view until the player has pressed it.
TEST_F(GivesWayTest, WhatTheMousePointsAtStaysBesideAWindow) {
    const auto screen = Build("Screen", "Screen fill=0 bare\n"
                                        "  box name=Bar at=0,0 size=100,100 with=GivesWay\n"
                                        "    button name=Slot fill=0 sprite=Icon_Chat\n");
    const auto window = Build("Window", "Window fill=0 bare\n  image at=92,0 size=900,500 sprite=Panel_Window\n");
    PointerData mouse;
    mouse.Id = Input::Mouse;
    const Ref<Control> slot = SceneObject::Find("Slot")->GetComponent<Control>();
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
    const Vector2 own = place();
    std::string layout = "Full fill=0 bare\n  image fill=0,400,0,0 sprite=Panel_Window\n";
    for (int i = 0; i < 12; ++i) layout += fmt::format("  image at={},520 size=60,60 sprite=Icon_Chat\n", 60 * i);
    const auto window = Build("Full", layout);
    Pass(1);
    EXPECT_NE(place(), own);
    window->SetActive(false);
    Pass(1);
    EXPECT_EQ(place(), own);
}

TEST_F(GivesWayTest, OneWayLeadsOut) {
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
