// Lets a canvas float over the head of the character that it belongs to: its name plate.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class CanvasGroup;
class Text;

class OverheadCanvas : public Component {
public:
    // Plates go out of view with the rest of the interface, behind the death window for example.
    static void HideAll(bool hide);

    float Height = 0.1f;   // over the top of the head, in world units
    float Scale = 0.0125f; // world units for one unit of the canvas

protected:
    void Created() override;
    void Started() override;
    void Enabled() override;
    void Disabled() override;
    void LateStep() override;

private:
    // Names that would lie on each other are written over each other; who stands in front keeps his place.
    static void SpreadNames();
    // Nobody could read them behind the panels and buttons of the screen, nor those.
    static bool IsBehindScreen(const Rect& name);
    std::optional<Rect> NameBox() const; // on the screen, at its own place
    void Raise(float units);

    std::vector<Ref<Text>> names;
    Ref<CanvasGroup> group;
    float standing = 0, raised = 0; // in world units
    float lowest = 34;              // where the names begin, in units of the canvas
};
