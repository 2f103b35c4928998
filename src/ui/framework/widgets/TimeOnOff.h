// Lets Target blink while the component's own object is shown, to catch the player's eye.
//
//     button … with=TimeOnOff fTime=0.6
//       Target fill=-4 sprite=Selected_Circle touch=false
#pragma once

#include "engine/Component.h"

class TimeOnOff : public Component {
public:
    void OnOffStart(); // begins anew, with the target shown

    Ref<SceneObject> Target;
    float fTime = 0.5f; // seconds that the target is shown, and then hidden

    TimeOnOff() : Component(Steps::None) {}

protected:
    void Enabled() override { OnOffStart(); }

private:
    Routine Blink();
    RunningRoutine blinking;
};
