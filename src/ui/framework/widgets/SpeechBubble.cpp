/*
 * Shows a text for ftime seconds, then fades it for gtime seconds and hides the object. Show
 * resets both clock and alpha, so it can interrupt a fade.
 */
#include "ui/framework/widgets/SpeechBubble.h"

#include "engine/TextTools.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Text.h"

COMPONENT(SpeechBubble, Component, FIELDS(ftime, gtime, cgroup, speech), ACTIONS(Show, Hide))

void SpeechBubble::Show(const std::string& newtext) {
    ftimeElapsed = 0;
    constexpr int line = 25;
    std::string start = CutText(newtext, line);
    speech->SetText(Utf16Length(newtext) > line ? start + "\n" + newtext.substr(start.size()) : newtext);
    cgroup->SetAlpha(1);
    Object().SetActive(true);
}

void SpeechBubble::Hide() {
    speech->SetText("");
    Object().SetActive(false);
}

void SpeechBubble::Step() {
    if (ftimeElapsed > ftime) {
        // With ftime 3 and gtime 2, alpha is 0.5 after 4 seconds, and the bubble hides at 5.
        cgroup->SetAlpha(Clamp01(1 - (ftimeElapsed - ftime) / gtime));
        if (ftimeElapsed - ftime >= gtime) Hide();
    }
    ftimeElapsed += Clock::FrameTime();
}
