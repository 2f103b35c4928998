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
    if (!std::exchange(bScrolling, false) || !Select_Text) return;
    Select_Text->SetStyle(usual);
    PlaceAt(*Select_Text, 0);
}

// Writes the text in full size on one line. It leaves the box at the left and comes in again from the right.
Routine Scrolling_Text::IE_Scrolling_Process() {
    bScrolling = true;
    TextStyle whole = usual;
    whole.BestFit = whole.Wrap = false;
    whole.Anchor = TextAnchor::MiddleCenter;
    Select_Text->SetStyle(whole);
    constexpr float Pause = 0.5f;      // seconds until the text comes in again; not the first time
    constexpr float NearerAtFirst = 5; // units by which the text comes in nearer the first time
    const float width = Select_Text->PreferredWidth(), furthest = width + fPlusValue;
    float x = width / 2; // the text begins in the middle of the box
    for (bool isFirst = true;; isFirst = false) {
        for (; x > -furthest; x -= fScrollSpeed * Clock::FrameTime()) {
            if (!Select_Text) co_return; // the row of the text was destroyed
            PlaceAt(*Select_Text, x);
            co_await NextFrame();
        }
        x = furthest - (isFirst ? NearerAtFirst : 0);
        if (!isFirst) co_await Seconds(Pause);
    }
}
