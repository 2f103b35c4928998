// Everything that is seen in the interface and can be touched: pictures and texts.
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

    // A passing tint over its colour, by which controls show their state.
    void SetStateTint(const Color& tint);
    Color ShownColor() const;

    // Off, touches go through it; a button whose picture takes none can't be pressed.
    bool TakesTouches = true;
    bool TellsWhyDead = false; // of a control: takes touches all the same, as a press says why it does nothing
    bool CatchesTouches() const { return TakesTouches || TellsWhyDead; }
    // A look that only names what it is to be drawn with: "Gray", a text's outline material. Empty is the plain one.
    std::string Material;

    RectTransform& Rectangle() const;
    // Whether the point, seen from the pivot, touches it.
    virtual bool IsTouchedAt(Vector2 /*point*/) const { return true; }

    // --- For layouts: the size it would like to have; below 0 it doesn't care.
    virtual float PreferredWidth() const { return -1; }
    virtual float PreferredHeight() const { return -1; }

    // Draws itself into the box 0, 0 … size, y down.
    virtual void Draw(Painter& painter, Vector2 size) = 0;

protected:
    explicit Graphic(Steps steps) : Component(steps) {}
    void Attached() override;
    void CopiedFrom(const Component& original, const CopyMap& copies) override;
    void LookChanged() const; // the next frame draws anew
    void SizeChanged() const; // layouts measure it again, too

private:
    Color color, stateTint;
};
