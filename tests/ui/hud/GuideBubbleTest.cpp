// What the guide says, in a bubble beside the part of the screen that it speaks of.
#include "ui/items/ItemsFixture.h"

#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "ui/hud/dialogs/UICon_Confirm_MiniChat.h"

using Kind = enum_UICon;

// Has the guide say something in a bubble and follows it frame by frame: when it appears, how its
// text grows, when it goes, and how it moves out of a window's way and back.
class GuideBubbleTest : public ItemsFixture {};

TEST_F(GuideBubbleTest, ABubbleTypesItsColoursOut) {
    auto bubble = Open<UICon_Confirm_MiniChat>(Kind::UICon_Confirm_MiniChat);
    // "#" begins the yellow part and "^" ends it. The bubble waits 2 seconds and then stays for 3,
    // so after 1 second it isn't there yet.
    bubble->Confirm_MiniChat({.Talk = "A#BC^D", .Side = TalkPosType::우측중단, .LifeTime = 3, .Delay = 2});
    App::RunFrame(1);
    EXPECT_FALSE(bubble->Object().ActiveSelf());
    std::set<std::string> seen;
    // 150 frames of 0.011 are 1.65 seconds, up to 2.65 in all. The steps are small so that each
    // state of the text is caught in a frame.
    for (int i = 0; i < 150; ++i) {
        App::RunFrame(0.011);
        seen.insert(bubble->Text_Info->GetText());
    }
    EXPECT_EQ(bubble->Text_Info->GetText(), "A<color=#ffff00>BC</color>D");
    // The colour is closed even while only B has been typed.
    EXPECT_TRUE(seen.count("A<color=#ffff00>B</color>"));
    // Another 3 seconds make 5.65, past the end at 2 + 3.
    App::RunFrames(30, 0.1);
    EXPECT_FALSE(bubble->Object().ActiveSelf());
}

TEST_F(GuideBubbleTest, WhatTheGuideSaysGoesBackWhenTheWindowCloses) {
    manager->UIOpen(enum_UICon::UICon_Confirm_MiniChat);
    Pass(0.1);
    const auto bubble = manager->Find<UICon_Confirm_MiniChat>(enum_UICon::UICon_Confirm_MiniChat);
    bubble->Confirm_MiniChat({.Talk = "A", .Side = TalkPosType::좌측중단});
    Pass(0.1);
    const auto place = [&] { return bubble->Rect_InnerContainer->AnchoredPosition(); };
    // Compared exactly at the end, so the bubble must return to this place and not just near it.
    const Vector2 own = place();
    std::string layout = "Full fill=0 bare\n  image fill=0,400,0,0 sprite=Panel_Window\n";
    for (int i = 0; i < 12; ++i) layout += fmt::format("  image at={},520 size=60,60 sprite=Icon_Chat\n", 60 * i);
    Templates::SetLayout("Full", layout);
    const auto window = Templates::Make("Full", canvas);
    Pass(1);
    EXPECT_NE(place(), own);
    window->SetActive(false);
    Pass(1);
    EXPECT_EQ(place(), own);
}
