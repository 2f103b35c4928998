// Fades a whole part of the interface, or stops the player from using it.
#pragma once

#include "engine/Component.h"

class CanvasGroup : public Component {
public:
    float Alpha() const { return alpha; } // is multiplied by that of the groups above
    void SetAlpha(float newAlpha);
    // While it is false, no control in this part can be used.
    bool Interactable = true;
    // While it is false, touches go through everything in this part.
    bool TakesTouches() const { return takesTouches; }
    void SetTakesTouches(bool on);
    // Whether this part shows what happens in the field, such as numbers that rise from a fight. Nothing makes room for
    // it (FreeRoom.h).
    bool IsOfField = false;

    // The combined effect of all groups on an object and above it.
    static float OpacityOf(const SceneObject& object);
    static bool AllowsUse(const SceneObject& object);
    static bool AllowsTouches(const SceneObject& object);

    InterfaceRole RoleInInterface() const override { return InterfaceRole::Group; }

    CanvasGroup() : Component(Steps::None) {}

protected:
    void CopiedFrom(const Component& original, const CopyMap& copies) override;

private:
    float alpha = 1;
    bool takesTouches = true;
};
