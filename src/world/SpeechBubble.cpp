#include "world/SpeechBubble.h"

#include "engine/TextTools.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"

COMPONENT(SpeechBubble, Component, FIELDS(ftime, gtime, cgroup, speech, tail), ACTIONS(Show, Hide))

void SpeechBubble::Show(const std::string& newtext) {
    ftimeElapsed = 0;
    constexpr int line = 25; // letters; Korean can be read on after a break within a word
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

// --- Its place

// How far it must move to a side, to be on the screen and to cover nothing of what is taken. None if that is further
// than `most`. It stays at `before` for as long as it can.
static std::optional<float> WayAside(const Rect& words, float before, float most, const std::vector<Rect>& taken) {
    const auto isFree = [&](float way) {
        const Rect place{words.X + way, words.Y, words.Width, words.Height};
        return place.X >= 0 && place.X + place.Width <= Input::ScreenSize().X &&
               place.Y + place.Height <= Input::ScreenSize().Y &&
               std::ranges::none_of(taken, [&](const Rect& other) { return other.Overlaps(place); });
    };
    if (std::abs(before) <= most && isFree(before)) return before;
    constexpr int Steps = 12;
    for (int i = 0; i <= Steps; ++i)
        for (const float side : {most, -most}) {
            const float way = side * static_cast<float>(i) / Steps;
            if (isFree(way)) return way;
        }
    return std::nullopt;
}
void SpeechBubble::Hang(const Plate& plate, const std::vector<Rect>& taken) {
    constexpr float Corner = 26; // in units of the plate: the tail keeps this far from the bubble's sides
    RectTransform& area = *Object().Rectangle();
    if (!heightOverName) heightOverName = area.AnchoredPosition().Y;
    const float height = plate.Height.value_or(*heightOverName);
    const Vector2 size = area.MeasuredSize() * plate.Unit, head = plate.Place.Point;
    const Rect words{head.X + plate.Aside - size.X / 2, head.Y + height * plate.Unit, size.X, size.Y};
    const float before = area.AnchoredPosition().X * plate.Unit, most = std::max(size.X / 2 - Corner * plate.Unit, 0.f);
    const float aside = WayAside(words, before, most, taken).value_or(0) / plate.Unit;
    area.SetAnchoredPosition({aside, height});
    if (tail) tail->SetAnchoredPosition({-aside, tail->AnchoredPosition().Y}); // it points to the speaker
}

void SpeechBubble::GoToMiddle() {
    RectTransform& area = *Object().Rectangle();
    area.SetAnchoredPosition({0, area.AnchoredPosition().Y});
}
