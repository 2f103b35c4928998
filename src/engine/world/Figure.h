// Tells what is drawn for an object of the field. It stands on the model's object. The direction is that of the object;
// pose and step come from the state of the Animator beside or below it, by name: one with "Run" in it walks, one with
// "Horse" rides.
#pragma once

#include "engine/Component.h"
#include "engine/draw/FigureArt.h"
#include "engine/world/Ray.h"

class Animator;
class SceneObject;
class TextLayout;
struct ClipInfo;

class Figure : public Component {
public:
    enum class Kind {
        Person,
        Monster,
        Mount, // seen only below its rider, or as the flag behind him; his own state tells that he rides
        Item,  // lies on the ground under the sprite of its name; Tint is the colour of its grade
        Prop,  // a thing or building by its name: "Pine", "Lantern", "House"
    };
    // Finds a look for the name of a model. A player's job and sex are then set in Look.
    void Show(Kind newKind, const std::string& newName);
    Kind Shape() const { return kind; }
    const std::string& Name() const { return name; }
    FigureLook Look;
    // What a rider has with him while they are shown: both are drawn with him, where his mount stands.
    Ref<Figure> Mount, Flag;
    BannerLook Banner; // of a flag

    Color Tint; // multiplies the figure; its alpha fades it
    float Scale = 1;
    Color Mark = Color::Clear; // a ring under its feet
    std::string Label;         // above its head, with markup; for those without a name plate of their own
    Color LabelColor;

    Figure();
    ~Figure() override;

protected:
    void Enabled() override;
    void Disabled() override;
    void CopiedFrom(const Component& original, const CopyMap& copies) override;

private:
    friend class FieldView;
    const SceneObject& Ground() const; // what stands on the ground: the mount, if there is one
    struct Moment {
        FigurePose Pose = FigurePose::Stand;
        bool IsRiding = false;
        float Phase = 0;
    };
    Moment Now();

    Kind kind = Kind::Person;
    std::string name;
    PropKind prop = PropKind::Rock;
    Ref<Animator> animator;
    std::shared_ptr<const ClipInfo> posed; // what Pose and IsRiding of `moment` were read from
    Moment moment;
    std::unique_ptr<TextLayout> text;
};
