// The controls for betting on the roulette: a button for each grade of beads, and a slider for the stake on a grade.
#pragma once

#include "engine/Component.h"
#include "engine/Handlers.h"
#include "engine/Math.h"

class Image;
class InputField;
class RectTransform;
class Slider;
class Text;

// Moves up while the player bets on its grade.
class RouletteEventBetGradeButton : public Component {
public:
    void Init(int i32Grade, int prob, int odds); // prob, odds: in ten-thousandths, as in the table
    void Active(bool bActive);                   // bActive: whether the player bets on its grade
    void Enable();                               // shows it
    void Disable();                              // hides it

    Ref<RectTransform> _RectBody;
    Ref<Image> _Image_Grade;
    Ref<Text> _Text_Prob, _Text_Odds;
    Ref<SceneObject> _GObj_ActiveEffect;
    Vector2 _originalAnchoredPos;

    RouletteEventBetGradeButton() : Component(Steps::None) {}

protected:
    void Created() override;
};

class RouletteBettingSlider : public Component {
public:
    void SetGrade(int i32Grade);
    void SetSlider_MinMax(int64_t i64Min, int64_t i64Max);
    void SetDirectValue(int64_t i64SliderValue); // sets the stake without calling OnValueChange
    int64_t GetCurrentBetAmount() const;
    void Active();    // shows it
    void DeActive();  // hides it
    void ClearData(); // forgets its grade, its limits and whoever hears of its stakes

    // --- The player sets the stake
    void OnSliderDrag(float f);
    void OnEdit(const std::string& text);
    Handlers<int, int64_t> OnValueChange; // called with the grade and its new stake

    int64_t ClampToRange(int64_t stake) const;
    static int64_t LerpLong(int64_t a, int64_t b, double t);

    Ref<Slider> _Slider;
    Ref<Image> _Image_Grade;
    Ref<Text> _Text_Count;
    Ref<InputField> _InputField;
    int _i32SetGrade = -1; // the grade whose stake it sets; -1 before the first
    int64_t _i64MinCount = 0, _i64MaxCount = 0;

    RouletteBettingSlider() : Component(Steps::None) {}

private:
    void TellValue(int64_t stake);

    int64_t shown = 0; // the stake; the slider's position isn't exact enough to count it
};
