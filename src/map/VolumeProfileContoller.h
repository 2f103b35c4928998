// Effects over the whole picture, a class for each: how it is bent, and how what is bright shines. PostProcessManage
// sets their values; each frame writes them into the profile that holds just then.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class PostProcessing;
struct VolumeEffect;

struct ClampValue { // is kept within the range that it has below
    float _Value = 0;
    bool _bState = true; // it holds; otherwise the effect has its usual value
};

// How the picture is bent.
class VolumeProfileContoller : public Component {
public:
    struct {
        ClampValue _Intensity;           // -1 to 1: above 0 the middle bulges, below it the corners
        ClampValue xMultiplier{1, true}; // 0 to 1
        ClampValue yMultiplier{1, true};
        ClampValue scale{1, true}; // 0.01 to 5
        ClampValue centerX{0.5f, true}, centerY{0.5f, true};
    } _LensDistortion;

    Ref<PostProcessing> _Volume;

protected:
    void LateStep() override;
};

// How much what is bright shines around itself.
class VolumeProfileContoller_Bloom : public Component {
public:
    struct {
        ClampValue _Intensity;             // from 0
        ClampValue _thredhold{0.9f, true}; // from 0: how bright it must be
    } _Bloomdata;

    Ref<PostProcessing> _Volume;

protected:
    void LateStep() override;
};
