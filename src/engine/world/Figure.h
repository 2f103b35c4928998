// Tells what is drawn for an object of the field. It stands on the model's object; pose and phase come from the
// Animator beside or below it, the direction from the object's.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

struct FigureLook;

class Figure : public Component {
public:
    enum class Kind { Person, Player, Monster, Item, Prop, Hidden };

    // Sets the look from the name of a model: monsters and townspeople by what their names say, players by job and sex.
    void SetLook(Kind kind, const std::string& name);
    void SetPlayer(int job, bool isWoman, int variant = 0);
    Kind Shape() const { return kind; }
    const std::string& Look() const { return name; }

    std::string Weapon, Mount; // by name; empty without
    Color Tint;                // multiplies the figure; its alpha fades it
    float Scale = 1;
    // --- What stands above it
    std::string Title, Label;
    Color LabelColor;
    float Health = -1; // 0..1; below 0 no bar
    // A ring under its feet.
    Color Mark = Color::Clear;

    const FigureLook& Art() const;

    Figure();
    ~Figure() override;

protected:
    void Enabled() override;
    void Disabled() override;
    void CopiedFrom(const Component& original, const CopyMap& copies) override;

private:
    friend class FieldView;
    Kind kind = Kind::Person;
    std::string name;
    std::unique_ptr<FigureLook> look;
};
