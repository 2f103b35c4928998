// Lays its object, the mask of an effect, over a rectangle each time it is shown, such as a glow around a row that gets
// its place only then. The mask is one unit wide and is scaled to twice the rectangle.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class RectTransform;

class EffectMaskSetting : public Component {
public:
    void MaskSetting();

    Ref<RectTransform> _List_RectTr;            // by the layout, or by whoever shows it
    float delayTime = 0;                        // seconds until the rectangle has its place; else the next frame
    List<Ref<SceneObject>> scaleRollbackChilds; // keep their size, whatever that of the mask

    EffectMaskSetting() : Component(Steps::None) {}

protected:
    void Enabled() override { MaskSetting(); }

private:
    Routine SettingCo();
    RunningRoutine _SettingCo;
};
