// A text over a point of the field; it stays there for its time while the camera moves.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"
#include "engine/draw/TextEffect.h"

class RectTransform;
class Text;

class DamageUI : public Component {
public:
    // --- (DamageUI.cpp)
    void SetDamage(const std::string& damage, const Color& color, const Vector3& point); // Color::Clear: the usual one
    void SetTarget(const Vector3& point);                                                // keeps text and colour
    void SetRim(const Color& color);                                                     // until the next SetDamage
    const Vector3& Point() const { return _TargetPos; }
    void Resize();
    void PoolMe();

    bool MovesAside = false; // for names and other texts; HudManage knows which kinds do
    float WaitTime = 1;      // seconds; 0 or less: until PoolMe is called
    Ref<RectTransform> _RectTr;
    Ref<Text> Displaytext;

protected:
    void Enabled() override;
    void Disabled() override;
    void Step() override;

private:
    void Place();
    bool IsFree(const Rect& place) const;     // neither a name nor an earlier number is there
    Vector2 FindShift(const Rect& own) const; // how far it must move from its own place to find a free one

    std::optional<Color> usualColor;    // that of the layout, noted before the text gets another one
    std::optional<TextEffect> usualRim; // the same, while it has another one
    float timer = 0;
    int born = 0; // its number among all that were shown
    // In pixels of the screen: where it stands, and how far that is from its own place.
    Rect box;
    Vector2 shift;
    Vector3 _TargetPos;
};
