// The base class of everything that is seen in the interface: pictures and texts. They can also take touches.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class Painter;
class RectTransform;

class Graphic : public Component {
public:
    const Color& GetColor() const { return color; }
    void SetColor(const Color& newColor);
    float Alpha() const { return color.A; }
    void SetAlpha(float alpha) { SetColor(color.WithAlpha(alpha)); }

    // A temporary tint, by which controls show their state. Its colour is multiplied with the picture's own.
    enum class StateTint { None, Lit, Pressed, Dead, DeadWords };
    void SetStateTint(StateTint tint);
    bool HasStateTint() const { return stateTint != StateTint::None; }
    Color ShownColor() const;
    static const Color LitTint; // for a control under the mouse
    static const Color PressedTint;
    static const Color DeadTint;  // pale and without colour, for a control that does nothing at present
    static const Color DeadWords; // for the texts of such a pale control, which stay readable

    // Paints the picture as if its control were switched off. The control itself doesn't change. If it is off as well,
    // the picture looks the same.
    void SetPale(bool on);
    bool IsPale() const { return isPale; }

    // If it is false, touches go through the picture. A button with such a picture can't be pressed.
    bool TakesTouches = true;
    // For a control: takes touches in any case, since a press shows why the control does nothing.
    bool TellsWhyDead = false;
    bool CatchesTouches() const { return TakesTouches || TellsWhyDead; } // whether a touch really ends here
    // The name of a special way to draw it, such as "Gray" or a kind of outline. Empty for the usual one.
    std::string Material;

    InterfaceRole RoleInInterface() const override { return InterfaceRole::Look; }
    RectTransform& Rectangle() const;
    // Whether a touch at that point counts. The point is relative to the pivot.
    virtual bool IsTouchedAt(Vector2 /*point*/) const { return true; }

    // --- For layouts: the size that it would like to have, or a negative number if any size will do
    virtual float PreferredWidth() const { return -1; }
    virtual float PreferredHeight() const { return -1; }

    // Draws itself into the box from 0, 0 to `size`, with y down.
    virtual void Draw(Painter& painter, Vector2 size) = 0;

protected:
    explicit Graphic(Steps steps) : Component(steps) {}
    void Attached() override;
    void CopiedFrom(const Component& original, const CopyMap& copies) override;
    void LookChanged() const; // it must be drawn again
    void SizeChanged() const; // it must be drawn again, and layouts must measure it again

private:
    Color color;
    StateTint stateTint = StateTint::None;
    bool isPale = false;
};
