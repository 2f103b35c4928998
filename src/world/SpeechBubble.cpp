#include "world/SpeechBubble.h"

#include "engine/TextTools.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"

COMPONENT(SpeechBubble, Component, FIELDS(ftime, gtime, cgroup, speech, tail), ACTIONS(Show, Hide))

void SpeechBubble::Show(const std::string& newtext) {
    ftimeElapsed = 0;
    constexpr int line = 25;
    std::string start = CutText(newtext, line);
    speech->SetText(Utf16Length(newtext) > line ? start + "\n" + newtext.substr(start.size()) : newtext);
    FitToSpeech();
    cgroup->SetAlpha(1);
    Object().SetActive(true);
}

// The bubble is as large as its text needs, so that short words aren't lost in it and long ones stay readable. Two
// short lines fit over the head better than a long one.
void SpeechBubble::FitToSpeech() {
    constexpr float Narrowest = 100, Widest = 580, Highest = 140, Long = 290, Half = 0.56f;
    RectTransform& bubble = *Object().Rectangle();
    const Vector2 rim = bubble.MeasuredSize() - speech->Rectangle().MeasuredSize();
    const float whole = speech->PreferredWidth();
    const bool isOneLine = speech->GetText().find('\n') == std::string::npos;
    bubble.SetWidth(std::clamp(isOneLine && whole > Long ? whole * Half : whole, Narrowest, Widest) + rim.X);
    bubble.SetHeight(std::min(speech->PreferredHeight(), Highest) + rim.Y);
}

void SpeechBubble::PointTo(float side) {
    if (tail) tail->SetAnchoredPosition({side, tail->AnchoredPosition().Y});
}

void SpeechBubble::Hide() {
    speech->SetText("");
    Object().SetActive(false);
}

void SpeechBubble::GiveWay() {
    constexpr float ToRead = 2.5f;
    if (ftimeElapsed > ToRead) ftimeElapsed = std::max(ftimeElapsed, ftime);
}

void SpeechBubble::Step() {
    if (ftimeElapsed > ftime) {
        cgroup->SetAlpha(Clamp01(1 - (ftimeElapsed - ftime) / gtime));
        if (ftimeElapsed - ftime >= gtime) Hide();
    }
    ftimeElapsed += Clock::FrameTime();
}
