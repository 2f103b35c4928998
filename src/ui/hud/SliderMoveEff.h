// Gauges that glide to their value, and those of the own character's experience.
#pragma once

#include "engine/Component.h"

class Animation;
class Image;
class ParticleSystem;
class Text;
enum class StatType2914K : int32_t;

class SliderMoveEff : public Component {
public:
    // Writes the text, and moves to the value after a moment; with bReset it fills up and is then empty.
    void StartEff(float delay, float time, float to, bool bReset, const std::string& opt);
    bool StopEff(); // true when it was moving
    void SetOnly(float to, const std::string& opt);
    void SetColor(const Color& color, bool ChangeText);

    Ref<Animation> myAni; // may be missing
    Ref<Image> targetSliderFill;
    Ref<Text> Text_Exp, Text_Lv;

    SliderMoveEff() : Component(Steps::None) {}

protected:
    void Disabled() override { StopEff(); }

private:
    Routine PlayEff(float delay, float time, float to, bool bReset, std::string opt);
    RunningRoutine playRoutine;
};

class SliderMoveEff_Stat : public Component {
public:
    void Set(StatType2914K type, bool NeedEffect);
    void SetOwn(bool bNeedEffect) { Set(statType, bNeedEffect); }
    static float ExperiencePart(); // of what the next level needs
    void LevelUp();
    void FailedEffect();

    Ref<SliderMoveEff> sliderMoveEff;
    StatType2914K statType{};
    bool PerMsgOverride = false; // the number stands in a sentence
    bool _bColorOverRide = false, _bColorOverride_Exp = false;
    Color _ColorOverRide;
    bool UseLevelText = true, UseExpText = true;
    float delay = 0.24f, time = 0.4f;
    Ref<Animation> Animaion_StatLimit; // this and the next may be missing
    Ref<ParticleSystem> UI_EFF_StatEff;

    SliderMoveEff_Stat() : Component(Steps::None) {}
};
