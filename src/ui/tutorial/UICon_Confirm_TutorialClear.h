// Celebrates the end of the tutorial. It can be closed after a moment.
#pragma once

#include "engine/Component.h"

class Button;

class UICon_Confirm_TutorialClear : public Component {
public:
    // In the device's preferences: 1 once the player has seen it, so that it isn't shown again.
    static constexpr const char* SeenKey = "TutorialClear";

    void InteractableChange(); // it can be closed now
    void ClickDisable();       // closes it, and remembers that the player has seen it

    Ref<SceneObject> TutorialEffect;
    Ref<Button> Button_Click;

    UICon_Confirm_TutorialClear() : Component(Steps::None) {}

protected:
    void Created() override;
    void Enabled() override;
    void Disabled() override;
};
