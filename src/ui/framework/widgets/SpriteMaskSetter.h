// Stretches the sprite of its object, a SpriteRenderer, over the rectangle around it each time it is shown.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class SpriteMaskSetter : public Component {
public:
    bool _IsUpdate = false; // does it also whenever that rectangle changes its size

protected:
    void Enabled() override { MaskSetting(); }
    void Step() override;

private:
    void MaskSetting();
    Routine SettingCo();
    RunningRoutine _SettingCo;
    Vector2 _ParentRect; // the size of the rectangle to which the sprite fits now
};
