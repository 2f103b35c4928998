// Fades, locks or opens to touches a whole part of the interface.
#pragma once

#include "engine/Component.h"

class CanvasGroup : public Component {
public:
    float Alpha() const { return alpha; } // times that of the groups above
    void SetAlpha(float newAlpha);
    // Off, no control below can be used.
    bool Interactable = true;
    // Off, touches go through everything below.
    bool BlocksTouches() const { return blocksTouches; }
    void SetBlocksTouches(bool on);
    // Neither locked nor let through by groups above.
    bool IgnoresParentGroups = false;

    // What the groups on an object and above it come to.
    static float OpacityOf(const SceneObject& object);
    static bool AllowsUse(const SceneObject& object);
    static bool AllowsTouches(const SceneObject& object);

    CanvasGroup() : Component(Steps::None) {}

protected:
    void CopiedFrom(const Component& original, const CopyMap& copies) override;

private:
    float alpha = 1;
    bool blocksTouches = true;
};
