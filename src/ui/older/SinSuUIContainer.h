// The older windows of divine beasts.
#pragma once

#include "engine/Component.h"

// Puts them on shortcuts.
class QuickRegistCon : public Component {
public:
    void Open();
};

class SinSuUIContainer : public Component {
public:
    void CombineUpdate(); // after some were joined

    Ref<SceneObject> SinSuCombineCon; // joins them
    Ref<QuickRegistCon> QuickRegistCon_;
};

// Shows the shortcuts.
class SinSuQuickUIContainer : public Component {
public:
    void Open();
};
