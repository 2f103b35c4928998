/*
 * Rolls a long label aside and back in an endless loop. A start first ends the old tweens and
 * returns the label to x = 0, so that repeated calls don't run against each other.
 */
#include "ui/framework/widgets/TextRollingController.h"

#include "engine/TextTools.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Sequence.h"
#include "engine/ui/Text.h"

COMPONENT(TextRollingController, Component, FIELDS(textTransform, animClip, movePerCharacter, minTextLength),
          ACTIONS(Play_TextRolling, StartTextRollingAnimation))

static int LengthOf(const Ref<RectTransform>& label) {
    return Utf16Length(label->Object().GetComponentInChildren<Text>(true)->GetText());
}

void TextRollingController::Play_TextRolling() {
    // A start still waiting from an earlier text could otherwise roll a new one that is short
    // enough to stand still.
    CancelDelayed("StartTextRollingAnimation");
    PutBack();
    if (textTransform && LengthOf(textTransform) >= minTextLength) After("StartTextRollingAnimation", 1);
}

void TextRollingController::StartTextRollingAnimation() {
    // With 14 letters, a minimum of 10 and -15 a letter, this is -15 * 5 = -75. The + 1 makes a
    // text of just 10 letters move too.
    const float way = movePerCharacter * static_cast<float>(LengthOf(textTransform) - minTextLength + 1);
    const float third = animClip / 3;
    PutBack();
    Sequence rolling(textTransform);
    rolling.Add(Tween::MoveXTo(textTransform, way, third).With(Ease::InOutSine));
    rolling.Wait(third);
    rolling.Add(Tween::MoveXTo(textTransform, 0, third).With(Ease::InOutSine));
    rolling.Wait(1);
    rolling.Loop(Tween::Endless);
}

void TextRollingController::PutBack() {
    if (!textTransform) return;
    Tween::KillOf(textTransform);
    textTransform->SetAnchoredPosition({0, textTransform->AnchoredPosition().Y});
}
