// Covers the screen with a colour: black while the map changes, and a white flash over results.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class Image;

class FadeInOutManager : public Component {
public:
    using Turn = std::function<void()>;

    // Covers the screen, and uncovers it again: at once, or with bScene when the own character stands on the new map.
    // Each of both takes so many seconds. `covered` is called when all is covered, `uncovers` before that ends, and
    // `uncovered` when nothing covers the screen any more; that one may begin the next fade. While one fade is running,
    // further calls are ignored, and their functions aren't called.
    void StartFadeOutAndIn(float seconds, const Color& color, Turn covered, Turn uncovers, Turn uncovered = nullptr,
                           bool bScene = true);
    // The same from where all is covered.
    void StartFadeIn(float seconds, const Color& color, Turn uncovered = nullptr);

    Ref<Image> FadeInOutImage;
    Ref<SceneObject> Canvas_UICover_Screen;
    bool isPlaying = false;

protected:
    void Started() override;

private:
    void Show(const Color& color);
    Routine Fade(float seconds, float from, float to);
    Routine Cover(float seconds, Turn covered, Turn uncovers, Turn uncovered, bool bScene);
    Routine Uncover(float seconds, Turn uncovered);
};
