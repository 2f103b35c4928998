// Celebrates the end of the tutorial. It can be closed after a moment.
#pragma once

#include "engine/Component.h"

class Button;

class UICon_Confirm_TutorialClear : public Component {
public:
    void InteractableChange();
    void ClickDisable(); // closes it, and remembers that the player has seen it

    Ref<SceneObject> TutorialEffect;
    Ref<Button> Button_Click;

    UICon_Confirm_TutorialClear() : Component(Steps::None) {}

protected:
    void Created() override;
    void Enabled() override;
    void Disabled() override;
};
