// A slider for a range of enhancement steps, from 0 to the highest one. Its two handles have labels.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/widgets/RangeSlider.h"

class Button;
class Text;

class DualHandleSlider : public RangeSlider {
public:
    void SetValue(int minVal, int maxVal); // selects this range; the values can be in either order
    void SetReset();                       // selects the whole range
    // Moves one end by iValue steps. If it passes the other end, the two change places.
    void ClickMinValue(int iValue);
    void ClickMaxValue(int iValue);

    Ref<Text> _Text_MinValue, _Text_MaxValue;
    List<Ref<RectTransform>> _StepCon; // marks of the steps, on the track
    // Each moves one end by a step, and is pale while that end can't go further.
    Ref<Button> Button_LowerMinus, Button_LowerPlus, Button_UpperMinus, Button_UpperPlus;

protected:
    void Created() override;
    void UpdateVisuals() override;

private:
    void ShowStepButtons() const;
};
