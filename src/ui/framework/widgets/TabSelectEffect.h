// The glow of a chosen tab, which comes softly.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class CanvasGroup;

class TabSelectEffect : public Component {
public:
    float _fDelayTime = 0; // seconds until it begins; they run down

protected:
    void Created() override;
    void Enabled() override;
    void Step() override;

private:
    Ref<CanvasGroup> glow;
    float _fAlpha = 0;
};

// Around tabs: each time they come into view, their glows wait until the window stands.
class TopConMaskControl : public Component {
public:
    float _fDelayTime = 0.3f;

    TopConMaskControl() : Component(Steps::None) {}

protected:
    void Enabled() override;
};
