// Effects on the whole picture. Each has a switch and values, which the game sets and reads.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

// Those that are on from the start change nothing with their first values.
struct VolumeProfile {
    struct {
        bool IsActive = false;
    } MotionBlur; // the last picture shows through
    struct {
        bool IsActive = false;
        float FocalLength = 50; // the longer, the more the whole picture is blurred
    } DepthOfField;
    struct {
        bool IsActive = false;
        float Amount = 0;
    } GrayScale;
    struct {
        bool IsActive = false;
        float Intensity = 0;
    } FilmGrain; // only seen while GrayScale is
    struct {
        bool IsActive = false;
        float Amount = 0, Radius = 0; // Radius: how far it reaches inwards, from 0 to 1
    } SideBlur;
    struct {
        bool IsActive = false;
        float Intensity = 0; // how far red and blue are apart in the corners, from 0 to 1
    } ChromaticAberration;
    struct {
        bool IsActive = true;
        Color Tint = Color::Black; // black isn't drawn
        float Smoothness = 0;      // how wide the coloured rim is
    } Vignette;
    struct {
        bool IsActive = true;
        float Intensity = 0; // from -1 to 1; above 0 the middle bulges, below 0 the corners do
        float XMultiplier = 1, YMultiplier = 1, Scale = 1, CenterX = 0.5f, CenterY = 0.5f;
    } LensDistortion;
    struct {
        bool IsActive = true;
        float Intensity = 0;
        float Threshold = 0.9f; // how bright a thing must be to shine
    } Bloom;
};

class PostProcessing : public Component {
public:
    std::shared_ptr<VolumeProfile> Profile = std::make_shared<VolumeProfile>(); // never null
    // Applies its lens effects and its bloom to the whole screen, with the interface. Its other effects aren't shown
    // then.
    bool IsOverAll = false;
    static const VolumeProfile* OverAll(); // the profile of the visible component with IsOverAll; null without one

    PostProcessing() : Component(Steps::None) {}

protected:
    void Enabled() override;
    void Disabled() override;
};
