// Tells what is drawn for an object of the field. It stands on the model's object. The direction is that of the object;
// pose and step come from the state of the Animator beside or below it, by name: one with "Run" in it walks, one with
// "Horse" rides.
#pragma once

#include "art/field/FigurePicture.h"
#include "art/field/LandArt.h"
#include "engine/world/FieldThing.h"

class Animator;
struct ClipInfo;

class Figure : public FieldThing {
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
    Ref<SceneObject> Neck;     // of a mount: its head turns with it
    BannerLook Banner;         // of a flag
    bool IsOfStone = false;    // all of it, with what it rides
    Color Mark = Color::Clear; // a ring under its feet

    LayeredPicture* Prepare(const Sight& sight) override;
    void Draw(Painter& painter, const Sight& sight) override;
    float Height(const Sight& sight) const override;
    Vector2 Cover() const override;
    bool IsAlone() const override { return kind != Kind::Mount; }
    const SceneObject& Ground() const override; // the mount, if there is one

protected:
    void Disabled() override;
    void CopiedFrom(const Component& original, const CopyMap& copies) override;

private:
    struct Moment {
        FigurePose Pose = FigurePose::Stand;
        bool IsRiding = false;
        float Phase = 0;
    };
    Moment Now();
    int HeadTurn() const;

    Kind kind = Kind::Person;
    std::string name;
    PropKind prop = PropKind::Rock;
    Ref<Animator> animator;
    std::shared_ptr<const ClipInfo> posed; // what Pose and IsRiding of `moment` were read from
    Moment moment;
    FigurePicture picture;
    bool isRiding = false; // in `picture`
};
