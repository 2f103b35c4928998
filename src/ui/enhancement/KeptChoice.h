// A check box in the enhancement window. The device remembers what the player has chosen there.
#pragma once

#include "engine/Ref.h"

class SceneObject;

class KeptChoice {
public:
    // Both are parts of the window, which a layout fills. savedAs: the key among the device's preferences.
    KeptChoice(const Ref<SceneObject>& box, const Ref<SceneObject>& mark, const char* savedAs)
        : box(box), mark(mark), savedAs(savedAs) {}

    bool IsOn() const { return isOn; }
    void Offer(bool isThere); // shows or hides the box
    void Choose(bool nowOn);  // what the player wants from now on
    void Restore();           // what he has chosen last
    void Suspend();           // off until it is restored

private:
    void Show(bool nowOn);

    const Ref<SceneObject>&box, &mark;
    const char* savedAs;
    bool isOn = false;
};
