// The glow of a chosen tab, which fades in.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class CanvasGroup;

class TabSelectEffect : public Component {
public:
    float _fDelayTime = 0; // seconds that are left until it fades in

protected:
    void Created() override;
    void Enabled() override;
    void Step() override;

private:
    Ref<CanvasGroup> glow;
    float _fAlpha = 0;
};

// On the object around the tabs: whenever they are shown, their glows wait until the window has opened.
class TopConMaskControl : public Component {
public:
    float _fDelayTime = 0.3f;

    TopConMaskControl() : Component(Steps::None) {}

protected:
    void Enabled() override;
};
