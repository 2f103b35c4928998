// A tween that a layout describes. It plays when its object is shown, or when code starts it.
#pragma once

#include "engine/Component.h"
#include "engine/EnumMember.h"
#include "engine/Math.h"
#include "engine/ui/Tween.h"

class SceneTween : public Component {
public:
    enum class Kind { Fade, Move, Scale, Turn };
    Kind Changes = Kind::Fade;
    Vector3 Goal;           // a place, a scale or an angle in degrees; an alpha is in X
    bool Relative = false;  // Goal is added to the present place or angle, and multiplied with the present scale
    bool ComesFrom = false; // moves from the goal to the present state instead
    float Length = 0.5f;
    Ease Curve = Ease::OutQuad;
    int Times = 1; // -1 repeats it for ever
    bool BackAndForth = false;
    bool PlaysWhenShown = true;

    void Play();    // goes on from where it is
    void Rewind();  // returns to the start values
    void Restart(); // returns to the start values and plays
    void Stop();

    SceneTween() : Component(Steps::None) {}

protected:
    void Enabled() override;
    void Disabled() override;

private:
    Tween Make() const;
    Tween tween;
};

EnumMembers MembersOf(SceneTween::Kind);
