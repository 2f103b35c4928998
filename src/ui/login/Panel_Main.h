// Two panels of the login scene, one at a time: what is always at hand, and what lies behind it.
#pragma once

#include "engine/Component.h"

class Panel_Main : public Component {
public:
    void InnerMainOpen() { Show(true); }
    void InnerMainClose() { Show(false); }

    Ref<SceneObject> _Panel_Main, _Panel_InnerMain;

    Panel_Main() : Component(Steps::None) {}

private:
    void Show(bool inner);
};
