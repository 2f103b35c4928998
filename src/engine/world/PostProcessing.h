// Effects over the whole picture, as named switches and values that are read back.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

struct VolumeEffect {
    struct Value {
        float Number = 0;
        Color Tint;
    };
    bool IsActive = false;
    Dictionary<std::string, Value> Values;
    // Makes an unknown value known.
    float Get(const std::string& value) const; // 0 when unknown
    void Set(const std::string& value, float number);
    Color GetColor(const std::string& value) const;
    void SetColor(const std::string& value, const Color& tint);
};

class VolumeProfile {
public:
    std::string Name;
    Dictionary<std::string, VolumeEffect> Effects;
    VolumeEffect* Find(const std::string& effect); // null when it has none of that name

    // With everything that the game switches: MotionBlur, DepthOfField, GrayScale, SideBlur, FilmGrain, Vignette,
    // ChromaticAberration, LensDistortion, Bloom.
    static std::shared_ptr<VolumeProfile> CreateFull(std::string name = {});
};

class PostProcessing : public Component {
public:
    std::shared_ptr<VolumeProfile> Profile; // a full one from the start
    float Weight = 1;

    PostProcessing();
};
