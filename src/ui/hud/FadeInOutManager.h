// Uncovers the screen from a colour: a white flash over results.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class Image;

class FadeInOutManager : public Component {
public:
    // Takes so many seconds. While one runs, another start is ignored, and so is its call.
    void StartFadeIn(float seconds, const Color& color, std::function<void()> uncovered = nullptr);

    Ref<Image> FadeInOutImage;
    Ref<SceneObject> Canvas_UICover_Screen;
    bool isPlaying = false;

protected:
    void Started() override;

private:
    Routine Uncover(float seconds, std::function<void()> uncovered);
};
