// The picture of the field as a whole.
#include "art/FieldViewTest.h"

#include "engine/world/Light.h"
#include "engine/world/Lines.h"
#include "engine/world/PostProcessing.h"
#include "engine/world/Renderer.h"
#include "engine/world/Ripple.h"

// Strange cameras of scenes and tools: none may fail or hang.
TEST_F(FieldViewTest, EveryDirectionCanBeDrawn) {
    // The label has the name drawn under each of these cameras, too.
    Stand(Middle)->Label = "one";
    for (float pitch : {-90.f, -30.f, 0.f, 5.f, 20.f, 90.f})
        for (float view : {1.f, 60.f, 179.f})
            for (bool flat : {false, true}) {
                // The turn of 33 and the tilt of 10 keep the view off the axes of the world, even
                // where the pitch is 0 or 90.
                camera->Object().SetLocalRotation(Quaternion::Euler(pitch, 33, 10));
                camera->FieldOfView = view;
                camera->IsOrthographic = flat;
                FieldView::Draw(painter);
                App::RunFrame(0.1);
            }
    // The message is only put together when the check fails, so Logged[0] is read only if there is
    // an entry.
    EXPECT_TRUE(Logged.Empty()) << Logged[0].Text;
}

// While nothing moves there is nothing to draw; when something does, the rest of the picture stays right.
TEST_F(FieldViewTest, OnlyChangesAreDrawn) {
    const Ref<Tilemap> map = CreateMap(40, 40);
    // The middle of this tile is at (26.25, 29.25), close to the walker, so his steps have to be
    // repainted next to a tree.
    map->SetLook(17, 19, TileLookName::Named("Earth Pine"));
    auto walker = Stand(Middle);
    auto sun = SceneObject::Create("sun")->AddComponent<Light>();
    sun->Shape = Light::Kind::Sun;
    const auto ripple = SceneObject::Create("ripple")->AddComponent<Ripple>();
    ripple->Object().SetPosition(Middle);
    ripple->Reach = 2;
    ripple->Width = 1;
    ripple->Strength = 0.6f;
    // It starts switched off so that "wave" can be a change of its own.
    ripple->SetEnabled(false);
    VolumeProfile& effects = *camera->Object().AddComponent<PostProcessing>()->Profile;
    const auto step = [&](float x, float z) { walker->Object().SetPosition({x, 0, z}); };
    const auto moveCamera = [&](float x, float z) { rig->SetPosition({x, 0, z}); };
    const Color dusk{0.5f, 0.5f, 0.6f, 1};
    // The order matters, as each change builds on what the earlier ones left: the step behind the
    // blur needs the blur to be on, and the step behind the wave needs the wave. Each entry must
    // also alter at least one pixel, or the comparison with the last picture fails.
    const std::pair<const char*, std::function<void()>> changes[]{
        {"start", [] {}},
        {"step", [&] { step(31, 30); }},
        {"camera", [&] { moveCamera(30.4f, 31); }},
        {"tile", [&] { map->SetLook(21, 20, TileLookName::Named("Water")); }},
        {"night", [&] { sun->Tint = dusk; }},
        {"blur", [&] { effects.DepthOfField.IsActive = true; }},
        {"step behind the blur", [&] { step(29, 30); }},
        {"less blur", [&] { effects.DepthOfField.FocalLength = 20; }},
        {"hardly any", [&] { effects.DepthOfField.FocalLength = 1; }},
        {"clear view", [&] { effects.DepthOfField.IsActive = false; }},
        {"wave", [&] { ripple->SetEnabled(true); }},
        {"step behind the wave", [&] { step(30, 30.5f); }},
        {"no wave", [&] { ripple->SetEnabled(false); }},
        {"bulge", [&] { effects.LensDistortion.Intensity = 0.5f; }},
        {"shine",
         [&] {
             // The bulge is taken back in the same change, so the reference below shows the shine
             // without it.
             effects.LensDistortion.Intensity = 0;
             effects.Bloom.Intensity = 1.5f;
             effects.Bloom.Threshold = 0.2f;
         }},
        {"no shine", [&] { effects.Bloom.Intensity = 0; }},
        {"bare ground", [&] { map->ShowPart(Tilemap::Details, false); }},
        {"no trees", [&] { map->ShowPart(Tilemap::Things, false); }},
        {"no ground", [&] { map->ShowPart(Tilemap::Ground, false); }},
    };
    // Empty at first, so "start", which changes nothing, still counts as a new picture.
    std::string last;
    for (const auto& [what, change] : changes) {
        change();
        const std::string pixels = Seen();
        EXPECT_TRUE(pixels != last) << what;
        // Drawing again without a change must leave the version alone, which shows that the
        // painter wasn't touched.
        const uint64_t version = painter.Version();
        FieldView::Draw(painter);
        EXPECT_EQ(painter.Version(), version) << what;
        // A new painter has nothing to keep, so its picture is drawn in full. The one that was
        // only updated must match it byte for byte, or something stale was left behind. Both need
        // the same size for the bytes to line up.
        Painter anew(width, height);
        FieldView::Draw(anew);
        EXPECT_TRUE(std::memcmp(anew.Pixels(), pixels.data(), pixels.size()) == 0) << what;
        last = pixels;
    }
}

TEST_F(FieldViewTest, PicturesAtOnePlaceAreDrawnByTheirOrder) {
    const auto show = [](const Color& color, const Vector3& place) {
        const auto picture = SceneObject::Create("picture")->AddComponent<SpriteRenderer>();
        picture->Object().SetPosition(place);
        picture->Sprite = "WhiteCircle";
        picture->Tint = color;
        picture->Size = {3, 3};
        return picture;
    };
    // Only the pixel in the middle is looked at, where both circles overlap; whichever colour
    // prevails lies on top.
    const auto seen = [&] {
        FieldView::Draw(painter);
        const Color color = PixelOf(Middle);
        return color.R > color.B ? "red" : "blue";
    };
    // Red is created first. With equal order and place, the later one lies on top.
    const Ref<SpriteRenderer> red = show(Color::Red, Middle), blue = show({0, 0, 1, 1}, Middle);
    EXPECT_STREQ(seen(), "blue");
    red->SortingOrder = 1;
    EXPECT_STREQ(seen(), "red");
    const Vector3 toCamera = camera->Object().Forward() * -1;
    // One unit against the view direction brings blue nearer but keeps it over the middle, so the
    // order of 1 that red has no longer counts.
    blue->Object().SetPosition(Middle + toCamera);
    EXPECT_STREQ(seen(), "blue") << "what is nearer lies over the rest in any order";
    // The layer outweighs nearness: blue is still in front of red, yet lies under it.
    blue->SortingLayer = Renderer::ShadowLayer;
    EXPECT_STREQ(seen(), "red");
}
