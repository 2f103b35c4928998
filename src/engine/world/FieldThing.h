// The base class of everything in the field that draws itself: figures, objects, and items on the ground. FieldView
// tells it where and from which side it is seen.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"
#include "engine/TileLook.h"

class LayeredPicture;
class Painter;
class TextLayout;

class FieldThing : public Component {
public:
    static constexpr float PersonPixels = 90; // height in pixels of a person at a Scale of 1
    struct Sight {
        Vector2 At;      // place in the picture
        float Scale = 1; // depends on the distance
        float Size = 1;  // its own, with the scale of the object
        // Direction in which it looks on the screen, in radians: 0 is away from the viewer, counterclockwise.
        float Turn = 0;
        float Opacity = 1; // lower when it covers the figure that the camera follows
    };
    // Called before Draw, with the same sight. If it returns a picture, that is made together with those of all other
    // things.
    virtual LayeredPicture* Prepare(const Sight& /*sight*/) { return nullptr; }
    virtual void Draw(Painter& painter, const Sight& sight) = 0;
    virtual float Height(const Sight& sight) const = 0;            // in pixels above its place
    virtual CoveredArea Cover(float /*size*/) const { return {}; } // at that Size of its Sight
    // `head` is the point above which the text is written
    void DrawLabel(Painter& painter, float textSize, Vector2 head);
    virtual bool IsPartOfOther() const { return false; } // true if another thing draws this one, as a rider his horse
    // The object that touches the ground, for example the horse of a rider.
    virtual const SceneObject& Ground() const { return Object(); }

    Color Tint; // is multiplied with the colours; its alpha makes the thing transparent
    float Size = 1;
    Sight LastSight;       // how the camera has last seen it
    float DrawnHeight = 0; // its height in pixels then
    std::string Label;     // text above the head, with markup; for things without a name plate
    Color LabelColor;

protected:
    FieldThing();
    ~FieldThing() override;
    void Enabled() override;
    void Disabled() override;

private:
    std::unique_ptr<TextLayout> text;
};
