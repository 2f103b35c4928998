// The slider for quantities in dialogs. Its functions add to the value, set it or set the highest one, and each reports
// the change.
#pragma once

#include "engine/Component.h"
#include "engine/Handlers.h"
#include "engine/ui/Slider.h"

class Slider_Animation : public Component {
public:
    Ref<Slider> slider; // the one on the same object when left out
    // For changes made by these functions; changes by dragging are reported by the slider itself.
    Handlers<float> Event_SliderEvent_On_Corutine;

    // The player chooses a whole number, by the bar or by the buttons beside it; the window hears of every change.
    template <typename Window>
    void ChooseNumber(Window* window, void (Window::*changed)(float)) {
        slider->SetWholeNumbers(true);
        slider->OnChanged.Add(window, changed);
        Event_SliderEvent_On_Corutine.Add(window, changed);
    }
    void AddValue(float Value);
    void SetValue(float Value); // does nothing if the slider has that value already
    void ClickMax();
    void SliderEvent_On_Corutine(float Value) { Event_SliderEvent_On_Corutine.Fire(Value); }
    void SliderAnimStop_Immediately(float NewValue); // as if the player had moved the slider

    Slider_Animation() : Component(Steps::None) {}

protected:
    void Created() override;
    void CopiedFrom(const Component& original, const CopyMap& copies) override;
};
