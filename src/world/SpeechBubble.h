// The bubble over a character's head: a line of speech, shown for a while and faded out.
#pragma once

#include "engine/Component.h"
#include "engine/ui/Canvas.h"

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
    void GiveWay(); // once it has been read it fades, for what happens below it

    // The name plate that it belongs to, as it is on the screen.
    struct Plate {
        Canvas::Place Place;
        float Unit;                  // pixels for one unit of the plate
        float Aside;                 // pixels by which it has moved aside
        std::optional<float> Height; // of the bubble over it, in units of the plate; none: over the name
    };
    // Moves it to where it covers nothing of what is taken, or over the speaker's head if it would lose touch with
    // that.
    void Hang(const Plate& plate, const std::vector<Rect>& taken);
    void GoToMiddle();
    void SetHeight(float units) { heightOverName = units; } // of its place over the name, in units of the plate

protected:
    void Step() override;

private:
    void FitToSpeech();
    std::optional<float> heightOverName; // none before it is hung up for the first time
    float ftimeElapsed = 0;
};
