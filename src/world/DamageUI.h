// A text over a point of the field; it stays there for its time while the camera moves.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class RectTransform;
class Text;

class DamageUI : public Component {
public:
    // --- (DamageUI.cpp)
    void SetDamage(const std::string& damage, const Color& color, const Vector3& point);
    void SetTarget(const Vector3& point); // keeps text and colour
    const Vector3& Point() const { return _TargetPos; }
    void Resize();
    void PoolMe();

    bool KeepsClear = false; // of names and other texts
    float WaitTime = 1;      // seconds; 0 or less: until somebody takes it back
    Ref<RectTransform> _RectTr;
    Ref<Text> Displaytext;

protected:
    void Enabled() override;
    void Disabled() override;
    void Step() override;

private:
    void Place();
    // Both in pixels: nobody's name and no number that came before it lies there, and how far from its own place it
    // finds one like that.
    bool IsFree(const Rect& place) const;
    Vector2 FindShift(const Rect& own) const;

    float timer = 0;
    Vector2 shift;
    int born = 0;
    Rect box; // on the screen
    Vector3 _TargetPos;
};
