// Effects over the whole picture, each with a class: one bends the picture, the other lets bright things shine.
// PostProcessManage sets their values, and each frame writes these into the profile that is in use.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class PostProcessing;

struct ClampValue { // a value that is kept within the range named beside it below
    float _Value = 0;
    bool _bState = true; // false: the effect uses its usual value instead
};

// Bends the picture.
class VolumeProfileContoller : public Component {
public:
    struct {
        ClampValue _Intensity;           // -1 to 1: above 0 the middle bulges, below 0 the corners do
        ClampValue xMultiplier{1, true}; // 0 to 1
        ClampValue yMultiplier{1, true};
        ClampValue scale{1, true}; // 0.01 to 5
        ClampValue centerX{0.5f, true}, centerY{0.5f, true};
    } _LensDistortion;

    Ref<PostProcessing> _Volume;

protected:
    void LateStep() override;
};

// Lets bright things shine.
class VolumeProfileContoller_Bloom : public Component {
public:
    struct {
        ClampValue _Intensity;             // 0 or more
        ClampValue _thredhold{0.9f, true}; // 0 or more: how bright a thing must be to shine
    } _Bloomdata;

    Ref<PostProcessing> _Volume;

protected:
    void LateStep() override;
};
