// Says what a boss is about to do. If the player's character stands where the boss will hit, a button lets him step
// aside. While embers glow, the button leads to the nearest one instead.
#pragma once

#include "engine/Component.h"

class Button;
class Text;

class BossWarning : public Component {
public:
    void StepAside();

    Ref<Text> Text_Move, Text_Aside, Text_Ember, Text_Key;
    Ref<SceneObject> AsideOffer, Calls; // Calls: blinks around the button while that can be pressed
    Ref<Button> Button_Aside;

    BossWarning() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    void Follow();
};
