// Gauges that glide to their value, and those of the own character's experience.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Animation;
class Image;
class Text;
enum class StatType2914K : int32_t;

class SliderMoveEff : public Component {
public:
    // Writes opt beside the gauge, and moves to the value after a moment; with bReset it fills up first.
    void StartEff(float delay, float time, float to, bool bReset, const std::string& opt);
    bool StopEff(); // true when it was moving
    void SetOnly(float to, const std::string& opt);
    void SetColor(const Color& color, bool ChangeText); // of the text, too, or else that is white
    void PlayBackground_Anim(); // a flash over what is filled; the gauge's own animation calls it

    Ref<Animation> myAni;                       // may be missing
    Ref<SceneObject> Obj_Background_Cover_Base; // what flashes, and where its copies stand; both may be missing
    Ref<SceneObject> BackGroundPosition;
    Ref<Image> targetSliderFill;
    Ref<Text> Text_Exp, Text_Lv;

    SliderMoveEff() : Component(Steps::None) {}

protected:
    void Disabled() override;

private:
    Routine PlayEff(float delay, float time, float to, bool bReset, std::string opt);
    Routine HideCover(Ref<SceneObject> cover);
    RunningRoutine playRoutine;
    List<Ref<SceneObject>> covers; // hidden ones are ready for the next flash
};

class SliderMoveEff_Stat : public Component {
public:
    void Set(bool NeedEffect);     // shows the present value; with the effect it glides there
    static float ExperiencePart(); // of what the next level needs
    static std::string ExperienceText(float part);
    void LevelUp();      // it fills up before it shows what is left
    void FailedEffect(); // nothing more can be gained

    Ref<SliderMoveEff> sliderMoveEff;
    StatType2914K statType{};
    bool PerMsgOverride = false;      // the number stands in a sentence
    bool _bColorOverRide = false;     // _ColorOverRide takes the place of the usual colour
    bool _bColorOverride_Exp = false; // the text has the gauge's colour, too
    Color _ColorOverRide;
    bool UseLevelText = true, UseExpText = true;
    float delay = 0.24f, time = 0.4f;  // seconds
    Ref<Animation> Animaion_StatLimit; // this and the next tell that there is no more to gain; both may be missing
    Ref<SceneObject> UI_EFF_StatEff;

    SliderMoveEff_Stat() : Component(Steps::None) {}

private:
    bool IsOfLevel() const;
    std::string LabelOf(float part) const;
    Color GaugeColor() const;
};
