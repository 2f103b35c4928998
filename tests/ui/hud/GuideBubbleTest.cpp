// What the guide says, in a bubble beside the part of the screen that it speaks of.
#include "ui/items/ItemsFixture.h"

#include "engine/ui/Text.h"
#include "ui/hud/dialogs/UICon_Confirm_MiniChat.h"

using Kind = enum_UICon;

class GuideBubbleTest : public ItemsFixture {};

TEST_F(GuideBubbleTest, ABubbleTypesItsColoursOut) {
    auto bubble = Open<UICon_Confirm_MiniChat>(Kind::UICon_Confirm_MiniChat);
    bubble->Confirm_MiniChat({.Talk = "A#BC^D", .Side = TalkPosType::우측중단, .LifeTime = 3, .Delay = 2});
    App::RunFrame(1);
    EXPECT_FALSE(bubble->Object().ActiveSelf());
    std::set<std::string> seen;
    for (int i = 0; i < 150; ++i) {
        App::RunFrame(0.011);
        seen.insert(bubble->Text_Info->GetText());
    }
    EXPECT_EQ(bubble->Text_Info->GetText(), "A<color=#ffff00>BC</color>D");
    EXPECT_TRUE(seen.count("A<color=#ffff00>B</color>"));
    App::RunFrames(30, 0.1);
    EXPECT_FALSE(bubble->Object().ActiveSelf());
}
