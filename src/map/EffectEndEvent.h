// An effect of the field or the interface: it ends by itself after its time, or stays until its owner gives it back.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class Clickable;

class EffectEndEvent : public Component {
public:
    // It now belongs to the character, who keeps it under the key; `vecFloor` is the ground below it.
    void InitEffect(const Ref<Clickable>& character, int key, const Vector3& vecFloor);
    // Plays at that speed, and calls back at the end.
    void StartEffect(std::function<void()> EndEvent, float PlaySpeed);
    void SetDamage(int damage);                   // shown as its text
    void PoolMe();                                // back to its pool
    void CharPoolEffect(const std::string& from); // through its owner, who forgets it

    float WaitTime = 1; // seconds that it lives; 0 or less: until somebody ends it
};
