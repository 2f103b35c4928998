// The component that decides what is drawn for a person, monster or thing in the field. It is on the object of the
// model, and takes the direction from it. Pose and step come from the Animator beside or below it: in a state with
// "Run" in its name the figure walks, in one with "Horse" it rides.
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
        Mount, // never drawn by itself, but together with its rider
        Flag,  // the flag behind a rider, which is drawn with him, too
        Item,  // an item on the ground; the name is that of its sprite
        Prop,  // a thing or building, such as "Pine", "Lantern" or "House"
    };
    // Chooses a look by the name of the model. For players, job and sex are set in Look after this.
    void Show(Kind newKind, const std::string& newName);
    Kind Shape() const { return kind; }
    const std::string& Name() const { return name; }
    FigureLook Look;
    // The rider's mount and his flag. They are drawn together with him, at the mount's place.
    Ref<Figure> Mount, Flag;
    Ref<SceneObject> Neck;      // for mounts: the head is drawn in the direction of this object
    BannerLook Banner;          // for flags
    FigureState State{};        // of the figure and its mount
    Color Light = Color::White; // around an item on the ground
    Color Mark = Color::Clear;  // the colour of a ring under its feet

    LayeredPicture* Prepare(const Sight& sight) override;
    void Draw(Painter& painter, const Sight& sight) override;
    float Height(const Sight& sight) const override;
    CoveredArea Cover(float size) const override;
    bool IsPartOfOther() const override { return kind == Kind::Mount || kind == Kind::Flag; }
    const SceneObject& Ground() const override; // the mount's object if there is one, otherwise the figure's own

protected:
    void Disabled() override;
    void CopiedFrom(const Component& original, const CopyMap& copies) override;

private:
    struct Moment {
        FigurePose Pose = FigurePose::Stand;
        bool IsRiding = false;
        float Phase = 0;
    };
    Moment Now(); // by what the animator plays
    int HeadTurn() const;

    Kind kind = Kind::Person;
    std::string name;
    PropKind prop = PropKind::Rock;
    Ref<Animator> animator;
    struct Scene { // what a clip shows, by the words in its name
        std::shared_ptr<const ClipInfo> Clip;
        FigurePose Pose = FigurePose::Stand;
        bool IsRiding = false;
    };
    Scene lastPlayed; // kept, so that its name isn't searched in every frame
    FigurePicture picture;
    bool isRiding = false; // whether `picture` shows the figure riding
};
