// Something in the field that draws itself: a figure, a thing, an item on the ground. FieldView tells it where it is
// seen, and from which side.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class LayeredPicture;
class Painter;
class TextLayout;

class FieldThing : public Component {
public:
    static constexpr float PersonPixels = 90; // the height of a person that is seen at a scale of 1
    struct Sight {
        Vector2 At;        // its place in the picture
        float Scale = 1;   // by its distance
        float Size = 1;    // by its object
        float Turn = 0;    // where it looks on the screen: radians, counterclockwise from 0, away from the viewer
        float Opacity = 1; // less the further it covers the camera's subject
    };
    // Comes before Draw, with the same sight. What it gives is made first, together with that of all others.
    virtual LayeredPicture* Prepare(const Sight& /*sight*/) { return nullptr; }
    virtual void Draw(Painter& painter, const Sight& sight) = 0;
    virtual float Height(const Sight& sight) const = 0; // above its place, in pixels
    // Half the width and the height of what hides others; none for most.
    virtual Vector2 Cover() const { return {}; }
    void DrawLabel(Painter& painter, float textSize, Vector2 head); // above the head
    virtual bool IsAlone() const { return true; }                   // false: another one draws it
    virtual const SceneObject& Ground() const { return Object(); }  // what stands on the ground for it

    Color Tint; // multiplies it; its alpha fades it
    float Scale = 1;
    float DrawnHeight = 0; // in pixels, where it was last seen
    std::string Label;     // above its head, with markup; for those without a name plate of their own
    Color LabelColor;

protected:
    FieldThing();
    ~FieldThing() override;
    void Enabled() override;
    void Disabled() override;

private:
    std::unique_ptr<TextLayout> text;
};
