// Effects on the whole picture. Each has a name, a switch and values, which the game sets and reads.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

struct VolumeEffect {
    struct Value {
        float Number = 0;
        Color Tint;
        bool Holds = true; // if false, the effect uses its usual value
    };
    bool IsActive = false;
    Dictionary<std::string, Value> Values;
    // Returns `usual` if there is no such value or it doesn't hold.
    float Get(const std::string& value, float usual = 0) const;
    void Set(const std::string& value, float number); // adds the value if it is missing, as SetColor does
    Color GetColor(const std::string& value) const;   // also if it doesn't hold; white if there is no such value
    void SetColor(const std::string& value, const Color& tint);
};

class VolumeProfile {
public:
    std::string Name;
    Dictionary<std::string, VolumeEffect> Effects;
    VolumeEffect* Find(const std::string& effect);                   // null if there is no effect of that name
    const VolumeEffect* FindActive(const std::string& effect) const; // also null while the effect is off

    // Makes a profile with all effects that the game uses. These are their values; one of another name does nothing:
    //     MotionBlur (none)            SideBlur: amount, radius
    //     DepthOfField: focalLength    ChromaticAberration: intensity
    //     GrayScale: amount            Vignette: color, smoothness
    //     FilmGrain: intensity         Bloom: intensity, threshold
    //     LensDistortion: intensity, scale, xMultiplier, yMultiplier, centerX, centerY
    // Vignette, LensDistortion and Bloom are on from the start, with values that change nothing.
    static std::shared_ptr<VolumeProfile> CreateFull(std::string name = {});
};

class PostProcessing : public Component {
public:
    std::shared_ptr<VolumeProfile> Profile; // has all effects from the start
    // Applies its lens effects and its bloom to the whole screen, with the interface. Its other effects aren't shown
    // then.
    bool IsOverAll = false;
    static VolumeProfile* OverAll(); // the profile of the visible component with IsOverAll; null without one

    PostProcessing();

protected:
    void Enabled() override;
    void Disabled() override;
};
