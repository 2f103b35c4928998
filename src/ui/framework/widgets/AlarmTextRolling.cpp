/*
 * Moves a label and its copy to the left, one behind the other, so that a wide text seems to run
 * endlessly. Enabled only marks the measured width as stale; the next Step then measures and, if
 * the text is too wide, places both labels. Later steps let the first wait run out and then move
 * them, until the text or the width changes. StandStill hides the copy, which is kept for the next
 * time, and lets the first label fill its place again.
 */
#include "ui/framework/widgets/AlarmTextRolling.h"

#include "engine/Clock.h"
#include "engine/SceneObject.h"
#include "engine/template/Optional.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"

COMPONENT(AlarmTextRolling, Component, FIELDS(rollingText1, rollingSpeed), ACTIONS())
OPTIONAL(AlarmTextRolling, rollingText1)

void AlarmTextRolling::Enabled() {
    if (!rollingText1) rollingText1 = Object().GetComponentInChildren<Text>(true);
    maskWidth = -1; // the text is measured again and starts from its beginning
}
void AlarmTextRolling::Disabled() {
    if (IsRolling()) StandStill();
}
bool AlarmTextRolling::IsRolling() const {
    return IsShown(rollingText2);
}

void AlarmTextRolling::Step() {
    if (!rollingText1) return;
    if (rollingText1->GetText() != measured || Object().Rectangle()->Width() != maskWidth)
        return CheckTextLengthAndStartRolling();
    if (!IsRolling()) return;
    waits -= Clock::FrameTime();
    if (waits <= 0) Roll(rollingSpeed * Clock::FrameTime());
}

static constexpr float FirstPlace = 30;

bool AlarmTextRolling::WasRead() const {
    constexpr float Glance = 30;
    // The end of the text starts at FirstPlace + textWidth and has to be Glance units inside the
    // right edge. With a place of 200 and a text of 300, that is after more than 160 units, or 3.2
    // seconds at speed 50. A text that doesn't roll counts as read.
    return !IsRolling() || rolled + maskWidth > FirstPlace + textWidth + Glance;
}

void AlarmTextRolling::CheckTextLengthAndStartRolling() {
    constexpr float ReadFirst = 1; // seconds that the beginning stands still to be read
    // Comes before measuring because the new text may fit; the function then returns with the
    // label already back in its place.
    if (IsRolling()) StandStill();
    measured = rollingText1->GetText();
    maskWidth = Object().Rectangle()->Width();
    textWidth = rollingText1->PreferredWidth();
    if (textWidth <= maskWidth) return;
    if (!rollingText2) rollingText2 = SceneObject::Copy(&rollingText1->Object(), &Object())->GetComponent<Text>();
    waits = ReadFirst;
    rolled = 0;
    rollingText2->SetText(measured);
    rollingText2->Object().SetActive(true);
    float x = FirstPlace;
    for (const Ref<Text>& text : {rollingText1, rollingText2}) {
        RectTransform& place = text->Rectangle();
        place.SetAnchors({0, 0}, {0, 1});
        place.SetPivot({0, 0.5f});
        place.SetSizeOverAnchors({textWidth + 2, 0});
        place.SetAnchoredPosition({x, 0});
        x += textWidth + gapBetweenRepeats();
    }
}

// A tenth of the text's width, within limits: 300 gives 30, 80 gives 10 and 600 gives 50.
float AlarmTextRolling::gapBetweenRepeats() const {
    constexpr float Least = 10, Most = 50;
    return std::clamp(textWidth / 10, Least, Most);
}
void AlarmTextRolling::Roll(float way) {
    rolled += way;
    RectTransform &first = rollingText1->Rectangle(), &second = rollingText2->Rectangle();
    for (RectTransform* text : {&first, &second}) text->SetAnchoredPosition(text->AnchoredPosition() - Vector2{way, 0});
    // A label that has left on the left side goes behind the other. With a width of 300, the first
    // at -300 and the second at 30, the first moves to 30 + 300 + 30 = 360. Counting from the
    // other label keeps the gap exact even after a long frame.
    for (const auto& [text, other] : {std::pair(&first, &second), std::pair(&second, &first)})
        if (text->AnchoredPosition().X <= -textWidth)
            text->SetAnchoredPosition({other->AnchoredPosition().X + textWidth + gapBetweenRepeats(), 0});
}
void AlarmTextRolling::StandStill() {
    if (rollingText2) rollingText2->Object().SetActive(false);
    if (rollingText1) rollingText1->Rectangle().Stretch();
}
