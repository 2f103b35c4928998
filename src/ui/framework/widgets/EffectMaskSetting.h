// Lays its object, the mask of an effect, over a rectangle each time the object is shown. The rectangle may be placed
// only then, such as a row that gets a glow. The mask is one unit wide and is scaled to twice the rectangle.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class RectTransform;

class EffectMaskSetting : public Component {
public:
    void MaskSetting();

    Ref<RectTransform> _List_RectTr;            // set by the layout, or by the code that shows the effect
    float delayTime = 0;                        // seconds to wait until the rectangle has its place; 0: one frame
    List<Ref<SceneObject>> scaleRollbackChilds; // children that keep their size when the mask is scaled

    EffectMaskSetting() : Component(Steps::None) {}

protected:
    void Enabled() override { MaskSetting(); }

private:
    Routine SettingCo();
    RunningRoutine _SettingCo;
};
