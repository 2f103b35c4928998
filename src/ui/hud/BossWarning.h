// What a boss is about to do, and the offer to step aside as long as the own character stands where it will hit, or to
// go to the nearest ember as long as some glow.
#pragma once

#include "engine/Component.h"

class Button;
class Text;

class BossWarning : public Component {
public:
    void StepAside();

    Ref<Text> Text_Move, Text_Aside, Text_Ember, Text_Key;
    Ref<SceneObject> AsideOffer;
    Ref<Button> Button_Aside;

    BossWarning() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    void Follow();
};
