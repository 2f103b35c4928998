// Two panels of the login scene, of which only one is shown: the main panel, and the inner one that it opens.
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
