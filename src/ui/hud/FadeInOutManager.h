// Covers the screen with a colour and uncovers it: black while the map changes, a white flash over results.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class Image;

class FadeInOutManager : public Component {
public:
    using Call = std::function<void()>;

    // Covers, then uncovers: at once, or with bScene when the own character stands on the new map. Each way takes
    // `time` seconds. While a fade runs, another start is ignored. Calls that are left out stay as they were.
    void StartFadeOutAndIn(float time, const Color& color, Call deleOE, Call deleIS, Call deleIE, bool bScene = true);
    // Begins covered.
    void StartFadeIn(float time, const Color& color, Call deleIS, Call deleIE);

    Ref<Image> FadeInOutImage;
    Ref<SceneObject> Canvas_UICover_Screen;
    float FadeInOutTime = 2;
    float start = 0, end = 1; // how much covers at either end
    bool isPlaying = false, isSceneMove = true;

protected:
    void Started() override;

private:
    void Begin(float seconds, const Color& color, Call covered, Call uncovers, Call uncovered);
    Routine Fade(float from, float to);
    Routine Cover();
    Routine Uncover();
    Call dgFadeOutEnd, dgFadeInStart, dgFadeInEnd;
};
