// Covers the screen with a colour and fades it out, such as the white flash over results.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class Image;

class FadeInOutManager : public Component {
public:
    // `uncovered` is called when nothing covers the screen any more, and may begin the next fade. While one fade is
    // running, further calls are ignored, and their function isn't called.
    void StartFadeIn(float seconds, const Color& color, std::function<void()> uncovered = nullptr);

    Ref<Image> FadeInOutImage;
    Ref<SceneObject> Canvas_UICover_Screen;
    bool isPlaying = false;

protected:
    void Started() override;

private:
    Routine Uncover(float seconds, std::function<void()> uncovered);
};
