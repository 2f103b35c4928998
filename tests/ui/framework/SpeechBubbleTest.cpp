// What characters say, in a bubble above them.
#include "ui/framework/WidgetFixture.h"

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "world/SpeechBubble.h"

using SpeechBubbleTest = WidgetFixture;

// Shows texts of different lengths in a speech bubble, checks line breaks and size, and then runs
// frames of 0.1 s until it fades. The emoji moves to the next line as a whole after 24 letters.
TEST_F(SpeechBubbleTest, SpeechFadesAndBreaksBetweenCharacters) {
    auto bubble = Make<SpeechBubble>();
    bubble->Show(std::string(24, 'a') + "😀b");
    EXPECT_EQ(bubble->speech->GetText(), std::string(24, 'a') + "\n😀b");
    std::string sentence;
    for (int i = 0; i < 60; ++i) sentence += "말";
    bubble->Show(sentence);
    // The text has enough room, so it isn't made smaller.
    EXPECT_GE(bubble->speech->Rectangle().Height(), bubble->speech->PreferredHeight());
    const float whole = bubble->Object().Rectangle()->Width();
    bubble->Show("안녕하신가");
    EXPECT_LT(bubble->Object().Rectangle()->Width(), whole / 2);
    EXPECT_EQ(bubble->speech->GetText(), "안녕하신가");
    // 85 frames make 8.5 s, in the middle of the fade; 8 more bring it to 9.3 s, when the bubble
    // has switched itself off.
    App::RunFrames(85, 0.1);
    EXPECT_NEAR(bubble->cgroup->Alpha(), 0.6f, 0.11f);
    App::RunFrames(8, 0.1);
    EXPECT_FALSE(bubble->Object().ActiveSelf());

    bubble->Show("안녕하신가");
    for (const bool isRead : {false, true}) { // a fight only hides what could be read
        // The first call comes right after Show and leaves the bubble up, even 3 s later. By the
        // second it has been up for those 3 s, so it goes.
        bubble->GiveWay();
        App::RunFrames(30, 0.1);
        EXPECT_EQ(bubble->Object().ActiveSelf(), !isRead);
    }
}

TEST_F(SpeechBubbleTest, WhereItFindsNoRoomItHangsOverTheHead) {
    auto bubble = Make<SpeechBubble>();
    bubble->Show("안녕하신가");
    SpeechBubble::Plate plate;
    plate.Unit = 1;
    const Rect screen{0, 0, Input::ScreenSize().X, Input::ScreenSize().Y};
    for (const Vector2& head : {Vector2{900, 500}, Vector2{900, -200}}) { // on the screen, and below it
        plate.Place.Point = head;
        // The plate's unit of 1 must leave the scale at 1, and the bubble stays centred over the
        // head in both places.
        bubble->Hang(plate, {screen});
        EXPECT_EQ(bubble->Object().LocalScale().X, 1);
        EXPECT_EQ(bubble->Object().Rectangle()->AnchoredPosition().X, 0);
    }
}
