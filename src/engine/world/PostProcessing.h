// Effects over the whole picture, as named switches and values that are read back.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

struct VolumeEffect {
    struct Value {
        float Number = 0;
        Color Tint;
        bool Holds = true; // otherwise the effect has its usual value
    };
    bool IsActive = false;
    Dictionary<std::string, Value> Values;
    float Get(const std::string& value, float usual = 0) const; // the usual one when it is unknown or doesn't hold
    void Set(const std::string& value, float number);           // makes an unknown value known, as SetColor does
    Color GetColor(const std::string& value) const;
    void SetColor(const std::string& value, const Color& tint);
};

class VolumeProfile {
public:
    std::string Name;
    Dictionary<std::string, VolumeEffect> Effects;
    VolumeEffect* Find(const std::string& effect);                   // null when it has none of that name
    const VolumeEffect* FindActive(const std::string& effect) const; // null while it is off, too

    // With everything that the game switches: MotionBlur, DepthOfField, GrayScale, SideBlur, FilmGrain, Vignette,
    // ChromaticAberration, LensDistortion, Bloom. The last two are on from the start, with nothing to be seen of them.
    static std::shared_ptr<VolumeProfile> CreateFull(std::string name = {});
};

class PostProcessing : public Component {
public:
    std::shared_ptr<VolumeProfile> Profile; // a full one from the start
    float Weight = 1;
    // Its lens and bloom show everything that is on the screen, with the interface. Nothing else of it is seen.
    bool IsOverAll = false;
    static VolumeProfile* OverAll(); // of the one that is shown; null without

    PostProcessing();

protected:
    void Enabled() override;
    void Disabled() override;
};
