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

    bool KeepsClear = false; // true: moves aside for names and other texts
    float WaitTime = 1;      // seconds; 0 or less: until PoolMe is called
    Ref<RectTransform> _RectTr;
    Ref<Text> Displaytext;

protected:
    void Enabled() override;
    void Disabled() override;
    void Step() override;

private:
    void Place();
    // In pixels. IsFree: no name and no earlier number is there. FindShift: how far the text must move from its own
    // point to be free.
    bool IsFree(const Rect& place) const;
    Vector2 FindShift(const Rect& own) const;

    float timer = 0;
    Vector2 shift;
    int born = 0;
    Rect box; // on the screen
    Vector3 _TargetPos;
};
