// A picture of the interface. It keeps the name of its sprite, since code often tells the state of a window by names
// such as "UI_Btn1" and "UI_Btn2".
#pragma once

#include "engine/EnumMember.h"
#include "engine/draw/PictureFill.h"
#include "engine/ui/Graphic.h"

class Picture;
struct Sprite;

class Image : public Graphic {
public:
    // Without a sprite, the image is a plain box in its colour.
    void SetSprite(std::shared_ptr<Sprite> newSprite);
    const std::shared_ptr<Sprite>& GetSprite() const { return sprite; }
    bool HasSprite() const { return sprite != nullptr; }
    // Empty if there is no sprite.
    const std::string& SpriteName() const;
    // Sets a sprite of which only the name is known. An empty name removes the sprite.
    void SetSpriteName(const std::string& name);
    static std::shared_ptr<Sprite> NamedSprite(const std::string& name);
    // The name of the sprite that the layout gives the picture, whatever it shows now. Empty without one.
    std::string LaidOutSprite;
    // Whether it is the background of a window (WindowsInSight.h). Layouts say so, mostly for all with the same sprite.
    bool IsBackground = false;

    // How much of the picture is shown, 0 to 1, and from which side. With the method None, the amount is kept but
    // changes nothing.
    float FillAmount() const { return fill; }
    void SetFillAmount(float amount);
    using Fill = PictureFill;
    Fill FillMethod() const { return method; }
    void SetFillMethod(Fill newMethod);

    // If it is on, the sprite keeps its proportions inside the rectangle.
    void SetPreservesAspect(bool on);
    // The size of the sprite in units. 0 without a sprite.
    Vector2 NativeSize() const;
    // A touch only counts where the sprite is at least this opaque. With 0 it counts everywhere.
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
    mutable std::shared_ptr<const Picture> art; // looked up when it is first needed
    float fill = 1;
    Fill method = Fill::FromLeft;
    bool preservesAspect = false;
};

EnumMembers MembersOf(PictureFill);
