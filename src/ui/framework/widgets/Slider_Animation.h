// The slider for quantities in dialogs. Its functions add to the value, set it or set the highest one, and each reports
// the change.
#pragma once

#include "engine/Component.h"
#include "engine/Handlers.h"
#include "engine/ui/Slider.h"

class Slider_Animation : public Component {
public:
    Ref<Slider> slider; // if the layout names none, the one on the same object
    // For changes made by these functions; changes by dragging are reported by the slider itself.
    Handlers<float> Event_SliderEvent_On_Corutine;

    // Lets the player choose a whole number with the slider or the buttons beside it. `changed` is called for each
    // change.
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
