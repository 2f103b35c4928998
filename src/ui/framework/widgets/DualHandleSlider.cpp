/*
 * Adds whole steps, labels, marks and step buttons to RangeSlider, which holds the two ends.
 * Changes made by code go through SetValue, which sorts the two numbers and moves the ends in an
 * order that works from any earlier range. UpdateVisuals then brings the labels and the buttons in
 * line with the ends.
 */
#include "ui/framework/widgets/DualHandleSlider.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/template/Optional.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "ui/framework/ButtonLook.h"

COMPONENT(DualHandleSlider, RangeSlider,
          FIELDS(_Text_MinValue, _Text_MaxValue, _StepCon, Button_LowerMinus, Button_LowerPlus, Button_UpperMinus,
                 Button_UpperPlus),
          ACTIONS(ClickMinValue, ClickMaxValue, SetReset))
OPTIONAL(DualHandleSlider, ClickMinValue, ClickMaxValue) // actions that only some layouts use

void DualHandleSlider::Created() {
    RangeSlider::Created();
    // At least 1, because the places of the marks are divided by it.
    const int last = std::max(Game().MAX_REINFORCEMENT(), 1);
    SetWholeNumbers(true);
    SetMaxValue(static_cast<float>(last));
    for (int i = 0; i < _StepCon.Count(); ++i) {
        _StepCon[i]->Object().SetActive(i <= last);
        // With 10 as the highest step, mark 3 stands at 0.3 of the track. Marks past the highest
        // step are hidden.
        const float place = static_cast<float>(i) / static_cast<float>(last);
        if (i <= last) _StepCon[i]->SetAnchors({place, 0.5f}, {place, 0.5f});
    }
}

void DualHandleSlider::SetValue(int minVal, int maxVal) {
    SetMin(MinValue()); // out of the way, since the upper end can't pass the lower one
    // The upper end goes before the lower one: from 2-4 to 6-8, the lower end could not get past 4
    // otherwise.
    SetMax(static_cast<float>(std::max(minVal, maxVal)));
    SetMin(static_cast<float>(std::min(minVal, maxVal)));
}
void DualHandleSlider::SetReset() {
    SetValue(TruncateToInt<int>(MinValue()), TruncateToInt<int>(MaxValue()));
}
void DualHandleSlider::ClickMinValue(int iValue) {
    // From 3-5, moving the lower end by 3 asks for 6 and 5, which SetValue turns into 5-6.
    SetValue(RoundToInt(CurMinValue()) + iValue, RoundToInt(CurMaxValue()));
}
void DualHandleSlider::ClickMaxValue(int iValue) {
    SetValue(RoundToInt(CurMinValue()), RoundToInt(CurMaxValue()) + iValue);
}

void DualHandleSlider::UpdateVisuals() {
    RangeSlider::UpdateVisuals();
    if (_Text_MinValue) _Text_MinValue->SetText(ToText(RoundToInt(CurMinValue())));
    if (_Text_MaxValue) _Text_MaxValue->SetText(ToText(RoundToInt(CurMaxValue())));
    ShowStepButtons();
}
void DualHandleSlider::ShowStepButtons() const {
    const auto show = [](const Ref<Button>& step, bool isAtEnd) {
        if (step) SetPale(step->GetComponent<Image>(), isAtEnd);
    };
    show(Button_LowerMinus, CurMinValue() <= MinValue());
    // Compared with the end of the track and not with the other handle, since an end may pass the
    // other one and change places with it.
    show(Button_LowerPlus, CurMinValue() >= MaxValue());
    show(Button_UpperMinus, CurMaxValue() <= MinValue());
    show(Button_UpperPlus, CurMaxValue() >= MaxValue());
}
