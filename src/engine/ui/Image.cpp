/*
 * Shows a sprite, or a plain box if there is none, either of them whole or in part. The picture
 * for the sprite is looked up by name when it is first needed, and kept until SetSprite drops it.
 * Draw and IsTouchedAt both use ArtBox, so a touch is tested against the same box in which the
 * picture is painted.
 */
#include "engine/ui/Image.h"

#include "engine/Assets.h"
#include "engine/ClassInfo.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Picture.h"
#include "engine/draw/SpriteArt.h"
#include "engine/ui/DoublePress.h"
#include "engine/ui/RectTransform.h"

COMPONENT(Image, Graphic, FIELDS(TouchAlpha), ACTIONS(SetSpriteName, SetFillAmount, SetFillMethod, SetPreservesAspect))

void Image::SetSprite(std::shared_ptr<Sprite> newSprite) {
    if (sprite == newSprite) return;
    // This must come before the assignment below, since SpriteName reads the present sprite.
    // Another sprite object with the same name isn't reported.
    if (SpriteName() != (newSprite ? newSprite->Name : "")) DoublePress::Changes(this);
    sprite = std::move(newSprite);
    // The old picture belongs to the old name, and Art only looks for a new one while this is
    // null.
    art = nullptr;
    SizeChanged();
}
const std::string& Image::SpriteName() const {
    static const std::string none;
    return sprite ? sprite->Name : none;
}
void Image::SetSpriteName(const std::string& name) {
    // NamedSprite makes a new object each time, so SetSprite would take the same name for a change
    // and have the layout measured again.
    if (SpriteName() != name) SetSprite(NamedSprite(name));
}
std::shared_ptr<Sprite> Image::NamedSprite(const std::string& name) {
    if (name.empty()) return nullptr;
    auto named = std::make_shared<Sprite>();
    named->Name = name;
    return named;
}

void Image::SetFillAmount(float amount) {
    // Limiting comes before the comparison, so that 1.5 on a full picture counts as no change.
    amount = Clamp01(amount);
    if (fill == amount) return;
    fill = amount;
    LookChanged();
}
void Image::SetFillMethod(Fill newMethod) {
    method = newMethod;
    LookChanged();
}
void Image::SetPreservesAspect(bool on) {
    preservesAspect = on;
    LookChanged();
}

void Image::CopiedFrom(const Component& original, const CopyMap& copies) {
    Graphic::CopiedFrom(original, copies);
    const auto& from = static_cast<const Image&>(original);
    LaidOutSprite = from.LaidOutSprite;
    IsBackground = from.IsBackground;
    sprite = from.sprite;
    art = from.art;
    fill = from.fill;
    method = from.method;
    preservesAspect = from.preservesAspect;
}

const Picture* Image::Art() const {
    // If nothing is found, `art` stays null and the next call searches again.
    if (!art && sprite) art = SpriteArt::Find(sprite->Name);
    return art.get();
}

Vector2 Image::NativeSize() const {
    if (!sprite) return {};
    // A size given by the sprite itself comes first, and then the picture needn't be looked up.
    if (sprite->Width > 0 && sprite->Height > 0)
        return {static_cast<float>(sprite->Width), static_cast<float>(sprite->Height)};
    const Picture* picture = Art();
    return picture ? picture->Size() : Vector2();
}
float Image::PreferredWidth() const {
    return sprite ? NativeSize().X : -1;
}
float Image::PreferredHeight() const {
    return sprite ? NativeSize().Y : -1;
}

// The place of the sprite in a box of that size.
Rect Image::ArtBox(Vector2 size) const {
    Vector2 own = preservesAspect ? NativeSize() : Vector2();
    if (own.X <= 0 || own.Y <= 0) return {0, 0, size.X, size.Y};
    // The smaller scale makes both sides fit. A sprite of 200 x 100 in a box of 300 x 300 gets
    // min(1.5, 3) = 1.5, so it becomes 300 x 150 with 75 left above and below.
    float scale = std::min(size.X / own.X, size.Y / own.Y);
    Vector2 kept = own * scale;
    return {(size.X - kept.X) / 2, (size.Y - kept.Y) / 2, kept.X, kept.Y};
}

bool Image::IsTouchedAt(Vector2 point) const {
    const Picture* picture = TouchAlpha > 0 ? Art() : nullptr;
    // Without a picture to test, the whole rectangle counts.
    if (!picture) return true;
    Rect area = Rectangle().Area(), box = ArtBox({area.Width, area.Height});
    if (box.Width <= 0 || box.Height <= 0) return false;
    // The point has y up and the box has y down. With area.Y = -50, a height of 100 and point.Y =
    // 30, the touch is 100 - 80 = 20 below the upper edge.
    Vector2 inBox{point.X - area.X - box.X, area.Height - (point.Y - area.Y) - box.Y};
    // Few pictures need this test, and only when they are touched. So the picture is simply drawn in small to look at
    // the touched pixel. Only that pixel is drawn, as dozens of such pictures may lie over each other.
    constexpr int probed = 64;
    thread_local Painter probe(1, 1); // static, so that its memory is used again
    probe.Begin();
    probe.Clear(Color::Clear);
    // The picture is shifted until the touched spot lies on the painter's only pixel. A touch at a
    // quarter of the width gives 0.25 * 64 = 16, so drawing begins at -16. A point outside the box
    // leaves the pixel clear and doesn't count.
    probe.DrawPicture(*picture, {-std::floor(inBox.X / box.Width * probed), -std::floor(inBox.Y / box.Height * probed),
                                 probed, probed});
    return probe.PixelAt(0, 0).A >= TouchAlpha;
}

void Image::Draw(Painter& painter, Vector2 size) {
    const Rect box = ArtBox(size);
    // A sprite whose picture isn't found draws nothing. The plain box is only for an image without
    // a sprite.
    if (const Picture* picture = Art())
        painter.DrawPicture(*picture, box, {ShownColor(), method, fill});
    else if (!sprite)
        painter.FillBox(FilledPart(box, method, fill), ShownColor());
}

EnumMembers MembersOf(PictureFill) {
    using enum PictureFill;
    static constexpr EnumMember names[] = {{None, "None"},
                                           {FromLeft, "FromLeft"},
                                           {FromRight, "FromRight"},
                                           {FromBottom, "FromBottom"},
                                           {FromTop, "FromTop"},
                                           {Clockwise, "Clockwise"},
                                           {Counterclockwise, "Counterclockwise"}};
    return names;
}
