// The slider for quantities in dialogs. Its functions add to the value, set it or set the highest one, and each reports
// the change. The buttons "-" and "+" beside it are pale while they would change nothing.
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
    // Below 0: takes away; the slider never leaves its range. A hidden slider tells nobody, so its window has to look.
    void AddValue(float Value);
    void SetValue(float Value); // does nothing if the slider has that value already
    void ClickMax();            // sets the highest value
    void SliderEvent_On_Corutine(float Value) { Event_SliderEvent_On_Corutine.Fire(Value); }
    void SliderAnimStop_Immediately(float NewValue); // sets the value at once, as if the player had moved the slider

protected:
    void Created() override;
    void Step() override;
    void CopiedFrom(const Component& original, const CopyMap& copies) override;

private:
    struct Ends {
        bool IsLeast, IsHighest;
        bool operator==(const Ends&) const = default;
    };
    std::optional<Ends> shownEnds; // what the buttons show of the value
};
