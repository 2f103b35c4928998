// What lies over the picture of the field: darkness, fog, and the effects of a camera.
#include "art/FieldViewTest.h"

#include "engine/draw/PixelColours.h"
#include "engine/world/Fog.h"
#include "engine/world/Lens.h"
#include "engine/world/Light.h"
#include "engine/world/PictureBehind.h"
#include "engine/world/PostProcessing.h"
#include "engine/world/ScreenEffects.h"

// Draws the field with and without lights, fog and camera effects and compares the pixels.
// DrawCrowd makes the reference picture, and ChangedFrom counts how many pixels of the current one
// differ from it, in the middle and overall. Each test of the fixture changes a component or a
// setting of the profile and draws again before it looks. The last two tests do without the field
// and try Lens and PictureBehind on bare painters.
class FieldEffectsTest : public FieldViewTest {
protected:
    // The middle that ChangedFrom looks at has 39 x 39 = 1521 pixels, so this allows about an
    // eighth of them to change.
    static constexpr int Few = 200; // pixels
    struct Changed {
        int InMiddle = 0, All = 0; // pixels
    };

    // A field full of people, drawn as it is without effects.
    std::string DrawCrowd() {
        // Sixty people stand from 20 to 38 along x and from 22 to 37 along z.
        constexpr int Rows = 6, OfRow = 10;
        for (int row = 0; row < Rows; ++row)
            for (int place = 0; place < OfRow; ++place)
                Stand({20 + 2 * static_cast<float>(place), 0, 22 + 3 * static_cast<float>(row)});
        FieldView::Draw(painter); // so many people need more than one frame to appear
        return Seen();
    }
    Changed ChangedFrom(const std::string& other) {
        constexpr int Reach = 20; // of the middle, to each side
        const std::string now = Pixels();
        Changed changed;
        for (int y = 0; y < height; ++y)
            for (int x = 0; x < width; ++x) {
                const size_t at = static_cast<size_t>(y * painter.BytesPerRow() + x * 4);
                if (now.compare(at, 3, other, at, 3) == 0) continue; // compares the colours without the opacity
                ++changed.All;
                // The condition adds 1 when the pixel is less than Reach from the middle in both
                // directions.
                changed.InMiddle += std::abs(x - width / 2) < Reach && std::abs(y - height / 2) < Reach;
            }
        return changed;
    }
};

TEST_F(FieldEffectsTest, WhereItIsDarkLampsShowTheGround) {
    const Ref<Tilemap> map = CreateMap(40, 40);
    auto brightness = [&](const Vector3& point) {
        float sum = 0;
        // Adds up several points along a short diagonal, so that a single pixel of the ground's
        // pattern doesn't decide the result.
        for (float x = -0.4f; x <= 0.4f; x += 0.1f) sum += PixelOf(point + Vector3(x, 0, -x)).G;
        return sum;
    };
    // The dark point has to lie farther from Middle than the lamp's range of 5, or the lamp would
    // light it too.
    const Vector3 lit = Middle, dark{35, 0, 35};
    FieldView::Draw(painter);
    const float before = brightness(lit), beside = brightness(dark);
    auto sun = SceneObject::Create("sun")->AddComponent<Light>();
    sun->Shape = Light::Kind::Sun;
    sun->Tint = {0.3f, 0.3f, 0.3f, 1};
    FieldView::Draw(painter);
    // The sun's tint of 0.3 scales the ground: a brightness of 100 must fall to between 28 and 32.
    EXPECT_NEAR(brightness(lit), before * 0.3f, before * 0.02f);
    auto lamp = SceneObject::Create("lamp")->AddComponent<Light>();
    lamp->Range = 5;
    lamp->Object().SetPosition(lit);
    FieldView::Draw(painter);
    // The lamp brings back the brightness of day but doesn't exceed it, and the point out of its
    // range stays dark.
    EXPECT_NEAR(brightness(lit), before, before * 0.02f);
    EXPECT_NEAR(brightness(dark), beside * 0.3f, beside * 0.02f);
    lamp->SetEnabled(false);
    FieldView::Draw(painter);
    EXPECT_NEAR(brightness(lit), before * 0.3f, before * 0.02f);
}

TEST_F(FieldEffectsTest, WhatIsFarAwayLiesInTheFog) {
    const Vector3 near{24, 0, 24}, far{38, 0, 38};
    // Subtracting green cancels grey brightness, so what remains shows the red of the fog.
    const auto redness = [&](const Vector3& point) {
        const Color color = PixelOf(point);
        return color.R - color.G;
    };
    FieldView::Draw(painter);
    const float before = redness(near);
    auto fog = SceneObject::Create("fog")->AddComponent<Fog>();
    fog->Tint = Color::Red;
    fog->Start = 38;
    fog->End = 50;
    FieldView::Draw(painter);
    // The equality is exact: before Start, the fog must not touch a pixel.
    EXPECT_EQ(redness(near), before);
    EXPECT_GT(redness(far), 0.3f);
    fog->Object().SetActive(false);
    FieldView::Draw(painter);
    EXPECT_LT(redness(far), 0.1f);
}

TEST_F(FieldEffectsTest, BlurAndColourFringesChangeOnlyTheEdgesAndLeaveNothing) {
    VolumeProfile& profile = *camera->Object().AddComponent<PostProcessing>()->Profile;
    const std::string clear = DrawCrowd();
    profile.SideBlur = {.Amount = 1, .Radius = 0.6f};
    profile.ChromaticAberration = {.Intensity = 1};
    // The pointers lead to the switches in the profile, so each effect is tried alone and is off
    // again before the next.
    for (const auto& [name, isActive] : {std::pair{"side blur", &profile.SideBlur.IsActive},
                                         {"colour fringes", &profile.ChromaticAberration.IsActive}}) {
        *isActive = true;
        FieldView::Draw(painter);
        const Changed changed = ChangedFrom(clear);
        EXPECT_LT(changed.InMiddle, Few) << name;
        // More than a twentieth of the picture has to change, so an effect that does nothing fails
        // here.
        EXPECT_GT(changed.All, width * height / 20) << name;
        *isActive = false;
        FieldView::Draw(painter);
        EXPECT_TRUE(Pixels() == clear) << name;
    }
}

TEST_F(FieldEffectsTest, AShakeBlursThePictureWithTheLastOne) {
    VolumeProfile& profile = *camera->Object().AddComponent<PostProcessing>()->Profile;
    const std::string clear = DrawCrowd();
    profile.MotionBlur.IsActive = true;
    FieldView::Draw(painter); // there is no earlier frame to blur with
    EXPECT_EQ(ChangedFrom(clear).All, 0);
    rig->SetPosition({30.5f, 0, 30});
    FieldView::Draw(painter);
    // The comparison is with the sharp picture from the same new position, not with the one before
    // the move. What differs then comes from the blur and not from the shift.
    const std::string blurred = Pixels();
    profile.MotionBlur.IsActive = false;
    FieldView::Draw(painter);
    EXPECT_GT(ChangedFrom(blurred).InMiddle, Few);
}

// What belongs to a place in the field stays there while a lens bends the picture.
TEST_F(FieldEffectsTest, NamesFollowTheBentPicture) {
    const Ref<Tilemap> map = CreateMap(40, 40);
    const Int3 pond(23, 17);
    // Water makes the tile blue, and by this the loop below recognises it in the bent picture.
    map->SetLook(pond.X, pond.Y, TileLookName::Named("Water"));
    const Vector3 seen = camera->WorldToScreen(MiddleOf(pond));
    VolumeProfile& profile = *camera->Object().AddComponent<PostProcessing>()->Profile;
    profile.LensDistortion.Intensity = 0.7f;
    // With this on, SeenAt must return the point unchanged although the distortion is set to 0.7.
    profile.DepthOfField.IsActive = true;
    FieldView::Draw(painter);
    const Vector2 aside{20, 10};
    EXPECT_EQ(ScreenEffects::SeenAt(aside), aside); // behind a dialog, nothing is bent
    profile.DepthOfField.IsActive = false;
    for (const float bulge : {0.7f, -0.6f, 0.f}) { // straight again for the next test
        profile.LensDistortion.Intensity = bulge;
        FieldView::Draw(painter);
        // WorldToScreen counts y from below, SeenAt and PixelAt from above: in a picture 600 high,
        // 250 becomes 350.
        const Vector2 at = ScreenEffects::SeenAt({seen.X, height - seen.Y});
        const Color color = painter.PixelAt(static_cast<int>(at.X), static_cast<int>(at.Y));
        EXPECT_GT(color.B, color.R + 0.2f) << bulge;
    }
}

// Lenses draw some pixels of a row at once. These sizes leave a rest.
TEST(LensTest, AnEvenRiseOfColourStaysEven) {
    // 251 leaves a rest of 3 when divided by 4 or by 8. The highest grey, 250, still fits into a
    // channel.
    constexpr int width = 251, height = 99;
    Painter field(width, height), seen(width, height);
    field.Begin();
    field.DrawPixels(NewLook(), true, [](const PixelArea& area) {
        for (int y = area.Top; y < area.Bottom; ++y)
            for (int x = area.Left; x < area.Right; ++x) {
                const auto grey = static_cast<uint32_t>(x);
                area.Row(y)[x] = PixelOf(grey, grey, grey);
            }
    });
    const Lens::Bend bulge{.Bulge = 0.5f};
    // Blur, fringe and bend are each tried alone and then all together.
    for (const Lens& lens : {Lens{.Blur = 3, .Rim = 0.9f}, Lens{.Fringe = 1}, Lens{.Bent = bulge},
                             Lens{.Blur = 3, .Rim = 0.9f, .Fringe = 1, .Bent = bulge}}) {
        seen.Begin();
        lens.Draw(seen, field);
        const auto* pixels = reinterpret_cast<const uint32_t*>(seen.Pixels());
        const int perRow = seen.BytesPerRow() / 4;
        for (int i = 0; i < perRow * height; ++i) {
            // Skips the last column, which has no neighbour to its right, and any padding at the
            // end of a row.
            if (i % perRow >= width - 1) continue;
            for (const auto channel : {RedOf, GreenOf, BlueOf}) {
                // The field rises by 1 per pixel, and a lens may turn that into anything from -1
                // to 3. The casts come before the subtraction because an unsigned difference would
                // wrap round when the colour falls.
                const int rise = static_cast<int>(channel(pixels[i + 1])) - static_cast<int>(channel(pixels[i]));
                ASSERT_TRUE(rise >= -1 && rise <= 3) << rise << " at " << i % perRow << ", " << i / perRow;
            }
        }
    }
}

// When a blur begins or ends, the field needn't be drawn again.
TEST(PictureBehindTest, WhatWasSeenIsNotDrawnAgain) {
    Painter painter(200, 100);
    PictureBehind behind;
    int drawn = 0;
    const auto draw = [&](bool isNeeded) {
        Painter& field = behind.Begin(painter, isNeeded);
        field.Begin();
        field.Clear(Color::Black);
        // The number 7 stays the same in all calls and so marks the pixels as unchanged; the
        // counter shows whether they were worked out again all the same.
        field.DrawPixels(7, true, [&](const PixelArea& area) {
            ++drawn;
            constexpr uint32_t White = ~0u;
            for (int y = area.Top; y < area.Bottom; ++y)
                std::fill(area.Row(y) + area.Left, area.Row(y) + area.Right, White);
        });
        // Reading a pixel before the counter is taken makes sure that the drawing has happened,
        // and that a picture which was kept is still the right one.
        EXPECT_EQ(field.PixelAt(150, 50), Color::White);
        // Returns the count and sets it to 0 for the next call.
        return std::exchange(drawn, 0);
    };
    EXPECT_GT(draw(false), 0);
    EXPECT_EQ(draw(true), 0);
    // Painting over the painter proves that the field was kept apart from it: the last draw must
    // show white again without working out a single pixel.
    painter.Clear(Color::Black); // what the effect makes of it
    EXPECT_EQ(painter.PixelAt(150, 50), Color::Black);
    EXPECT_EQ(draw(false), 0);
}
