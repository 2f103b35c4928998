// A tween that belongs to a layout: it is described there and played when the object shows, or by code.
#pragma once

#include "engine/Component.h"
#include "engine/Handlers.h"
#include "engine/Math.h"
#include "engine/NamedValue.h"
#include "engine/ui/Tween.h"

class SceneTween : public Component {
public:
    enum class Kind { Fade, Move, Scale, Turn, Fill, Color };
    Kind Changes = Kind::Fade;
    Vector3 Goal; // the alpha or fill amount in X
    Color GoalColor;
    bool Relative = false;
    bool ComesFrom = false; // from the goal to where things are
    float Length = 0.5f, Delay = 0;
    ::Ease Curve = ::Ease::OutQuad;
    int Times = 1; // -1 is for ever
    bool BackAndForth = false;
    bool PlaysWhenShown = true;
    Handlers<> OnEnd;

    void Play();    // from where it stands
    void Rewind();  // back to the start values
    void Restart(); // both
    void Stop();

    SceneTween() : Component(Steps::None) {}

protected:
    void Enabled() override;
    void Disabled() override;
    void CopiedFrom(const Component& original, const CopyMap& copies) override;

private:
    Tween Make() const;
    Tween tween;
};

std::span<const NamedValue> MembersOf(SceneTween::Kind);
