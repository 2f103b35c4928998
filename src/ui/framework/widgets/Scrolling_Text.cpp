#include "ui/framework/widgets/Scrolling_Text.h"

#include "engine/TextTools.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"

COMPONENT(Scrolling_Text, Component, FIELDS(), ACTIONS())

static void PlaceAt(Text& label, float x) {
    label.Rectangle().SetAnchoredPosition({std::round(x), 0});
}

void Scrolling_Text::Start_Scrolling(const Ref<Text>& text, int iLimitCnt) {
    if (bScrolling && text && text == Select_Text && text->GetText() == moved) return;
    End_Scrolling();
    Select_Text = text;
    if (!text || Utf16Length(text->PlainText()) <= iLimitCnt) return;
    moved = text->GetText();
    usual = text->Style();
    Start(process, IE_Scrolling_Process());
}
void Scrolling_Text::End_Scrolling() {
    Stop(process);
    const bool hasMoved = bScrolling;
    bScrolling = false;
    if (!hasMoved || !Select_Text) return;
    Select_Text->SetStyle(usual);
    PlaceAt(*Select_Text, 0);
}

// In its full size and on one line, out at the left and in again from the right.
Routine Scrolling_Text::IE_Scrolling_Process() {
    bScrolling = true;
    TextStyle whole = usual;
    whole.BestFit = whole.Wrap = false;
    whole.Anchor = TextAnchor::MiddleCenter;
    Select_Text->SetStyle(whole);
    constexpr float Pause = 0.5f;      // seconds before it comes in, from the second time on
    constexpr float NearerAtFirst = 5; // the first time it comes in without a pause, and from a little nearer
    const float width = Select_Text->PreferredWidth(), furthest = width + fPlusValue;
    float x = width / 2; // it begins in the middle of the box
    for (bool isFirst = true;; isFirst = false) {
        for (; x > -furthest; x -= fScrollSpeed * Clock::FrameTime()) {
            if (!Select_Text) co_return; // its row has gone
            PlaceAt(*Select_Text, x);
            co_await NextFrame();
        }
        x = furthest - (isFirst ? NearerAtFirst : 0);
        if (!isFirst) co_await Seconds(Pause);
    }
}
