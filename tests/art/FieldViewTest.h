// The base of tests of the picture of the field: a camera looks at even ground.
#pragma once

#include "EngineTest.h"

#include "art/field/Figure.h"
#include "engine/draw/Painter.h"
#include "engine/ui/Input.h"
#include "engine/world/Camera.h"
#include "engine/world/FieldView.h"
#include "engine/world/Terrain.h"
#include "engine/world/Tilemap.h"

// Sets up a small scene with a camera on a rig and a terrain, and compares what is painted of it.
// Tests add figures with Stand() or tiles with CreateMap() and Cover(), change something, and draw
// into the shared painter. Seen() draws and then copies the picture, while Pixels() and PixelOf()
// only read what was drawn last, so a test must draw before it calls them. A SetUp() of a derived
// class has to call this one first.
class FieldViewTest : public EngineTest {
protected:
    static constexpr int width = 640, height = 360;
    inline static const Vector3 Middle{30, 0, 30}; // where the camera looks
    void SetUp() override {
        EngineTest::SetUp();
        FieldView::SetQuality(2);
        // The screen is as large as the painter, so points from WorldToScreen() are pixels of the
        // picture.
        Input::SetScreenSize({width, height});
        camera = CreateFieldCamera();
        rig = camera->Object().Parent();
        rig->SetPosition(Middle);
        Camera::SetMain(camera);
        SceneObject::Create("ground")->AddComponent<Terrain>();
    }
    // Somebody stands there.
    Ref<Figure> Stand(const Vector3& position) {
        Ref<SceneObject> object = SceneObject::Create("figure");
        object->SetPosition(position);
        auto figure = object->AddComponent<Figure>();
        figure->Show(Figure::Kind::Person, "one");
        return figure;
    }
    // A map whose tiles are seen, from the corner of the field.
    static Ref<Tilemap> CreateMap(int wide, int deep) {
        const Ref<Tilemap> map = SceneObject::Create("map")->AddComponent<Tilemap>();
        map->IsSeen = true;
        map->SetBounds({0, 0, wide, deep});
        return map;
    }
    static void Cover(Tilemap& map, int wide, int deep, const char* look) {
        for (int x = 0; x < wide; ++x)
            for (int y = 0; y < deep; ++y) map.SetLook(x, y, TileLookName::Named(look));
    }
    static constexpr float TileSide = 1.5f; // in the world
    // Y of a tile runs along Z of the world: tile (19, 20) has its middle at (29.25, height,
    // 30.75).
    static Vector3 MiddleOf(const Int3& tile, float height = 0) {
        return {(static_cast<float>(tile.X) + 0.5f) * TileSide, height, (static_cast<float>(tile.Y) + 0.5f) * TileSide};
    }
    Color PixelOf(const Vector3& point) {
        Vector3 at = camera->WorldToScreen(point);
        // Screen points count from the bottom and rows from the top, so y = 0 is row 359.
        return painter.PixelAt(static_cast<int>(at.X), height - 1 - static_cast<int>(at.Y));
    }
    std::string Pixels() {
        return {reinterpret_cast<const char*>(painter.Pixels()), static_cast<size_t>(painter.BytesPerRow()) * height};
    }
    // What the picture is now.
    std::string Seen() {
        FieldView::Draw(painter);
        return Pixels();
    }

    Painter painter{width, height};
    Ref<Camera> camera;
    Ref<SceneObject> rig;
};
