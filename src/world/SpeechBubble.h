// The bubble over a character's head: a line of speech, shown for a while and faded out.
#pragma once

#include "engine/Component.h"

class CanvasGroup;
class RectTransform;
class Text;

class SpeechBubble : public Component {
public:
    float ftime = 8, gtime = 1; // seconds that it is shown, and that it takes to fade
    Ref<CanvasGroup> cgroup;
    Ref<Text> speech;
    Ref<RectTransform> tail; // points to the speaker

    void Show(const std::string& newtext);
    void Hide();
    void GiveWay();           // once it has been read it fades, for what happens below it
    void PointTo(float side); // side: how far the speaker's head is from the bubble's middle

protected:
    void Step() override;

private:
    void FitToSpeech();
    float ftimeElapsed = 0;
};
