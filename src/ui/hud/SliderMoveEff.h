// Gauges that glide to their value, and gauges for the experience of the player's character.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Animation;
class Image;
class Text;
enum class StatType2914K : int32_t;

class SliderMoveEff : public Component {
public:
    // Moves the gauge to the value `to`, from 0 to 1, and writes the text `opt` beside it. It waits `delay` seconds,
    // and then glides for `time` seconds. bReset: it fills up, and then jumps to the value.
    void StartEff(float delay, float time, float to, bool bReset, const std::string& opt);
    bool StopEff();                                 // returns whether the gauge was moving
    void SetOnly(float to, const std::string& opt); // shows the value and the text at once
    // ChangeText: the text gets the same colour; otherwise it is white
    void SetColor(const Color& color, bool ChangeText);
    void PlayBackground_Anim(); // flashes the filled part; called by the gauge's own animation

    Ref<Animation> myAni;                       // can be null
    Ref<SceneObject> Obj_Background_Cover_Base; // what flashes, and the parent for its copies; both can be null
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
    List<Ref<SceneObject>> covers; // copies for the flash; hidden ones can be used again
};

class SliderMoveEff_Stat : public Component {
public:
    void Set(bool NeedEffect);     // shows the present value; NeedEffect: the gauge glides there
    static float ExperiencePart(); // how much of the experience for the next level the player has, from 0 to 1
    static std::string ExperienceText(float part);
    static Color ExperienceColour(); // of the bar, on the main screens and in the character's window
    void LevelUp();      // fills the gauge up, then shows the rest; the text is ExperienceText on all gauges
    void FailedEffect(); // shows that the player can't gain any more

    Ref<SliderMoveEff> sliderMoveEff;
    Ref<Animation> Animaion_StatLimit; // this and the next field are for FailedEffect; both can be null
    Ref<SceneObject> UI_EFF_StatEff;

    // --- What the gauge's layout can choose
    StatType2914K statType{};     // Level: the experience. The other stats have none, and their gauges stay empty
    bool UseExpText = true;       // shows the number
    bool PerMsgOverride = false;  // writes the number within a sentence
    bool UseLevelText = true;     // shows Text_Lv of sliderMoveEff
    bool _bColorOverRide = false; // _ColorOverRide replaces the usual colour
    Color _ColorOverRide;
    bool _bColorOverride_Exp = false; // the text has the same colour as the gauge
    float delay = 0.24f, time = 0.4f; // seconds

    SliderMoveEff_Stat() : Component(Steps::None) {}

private:
    std::string LabelOf(float part) const;
};
