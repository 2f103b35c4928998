// A picture of the interface. It knows its sprite by name: much of what a window shows is told by names such as
// "UI_Btn1" and "UI_Btn2", and read back from there.
#pragma once

#include "engine/NamedValue.h"
#include "engine/draw/PictureFill.h"
#include "engine/ui/Graphic.h"

class Picture;
struct Sprite;

class Image : public Graphic {
public:
    // None leaves a plain box in the picture's colour.
    void SetSprite(std::shared_ptr<Sprite> newSprite);
    const std::shared_ptr<Sprite>& GetSprite() const { return sprite; }
    bool HasSprite() const { return sprite != nullptr; }
    // Empty without a sprite.
    const std::string& SpriteName() const;
    // A sprite that is known by its name only; an empty name is none.
    void SetSpriteName(const std::string& name);
    static std::shared_ptr<Sprite> NamedSprite(const std::string& name);

    // How much of it shows, 0..1, and from where on. With the method None the amount is only kept.
    float FillAmount() const { return fill; }
    void SetFillAmount(float amount);
    using Fill = PictureFill;
    Fill FillMethod() const { return method; }
    void SetFillMethod(Fill newMethod);

    // The sprite keeps its shape inside the rectangle.
    void SetPreservesAspect(bool on);
    // The size of the sprite in units; 0 without one.
    Vector2 NativeSize() const;
    // Touches count only where the sprite is at least this opaque; 0 takes them everywhere.
    float TouchAlpha = 0;

    bool IsTouchedAt(Vector2 point) const override;
    float PreferredWidth() const override;
    float PreferredHeight() const override;
    void Draw(Painter& painter, Vector2 size) override;

    explicit Image(Steps steps = Steps::None) : Graphic(steps) {}

protected:
    void CopiedFrom(const Component& original, const CopyMap& copies) override;

private:
    const Picture* Art() const;
    Rect ArtBox(Vector2 size) const;

    std::shared_ptr<Sprite> sprite;
    mutable std::shared_ptr<const Picture> art; // found when it is first needed
    float fill = 1;
    Fill method = Fill::FromLeft;
    bool preservesAspect = false;
};

std::span<const NamedValue> MembersOf(PictureFill);
