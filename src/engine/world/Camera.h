// A camera, which shows the world. It looks in the forward direction of its object.
//
// Points on the screen are in pixels from the lower left corner. In the viewport, 0, 0 is that corner and 1, 1 the
// upper right one. In both, z is the distance in front of the camera, and negative behind it.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/world/Ray.h"

class Camera : public Component {
public:
    float FieldOfView = 60; // from the top to the bottom of the picture, in degrees
    bool IsOrthographic = false;
    float OrthographicSize = 5;    // half the height of the visible area, in units of the world
    float Near = 0.3f, Far = 1000; // nothing nearer or farther is seen, in units of the world
    uint32_t CullingMask = ~0u;    // a bit for each layer that it sees
    Color Background = Color::Bytes(36, 48, 44);
    // The object that the camera follows, and the enemy that it fights with. Whatever covers them is drawn transparent.
    Ref<SceneObject> Subject, Opponent;
    bool ShowsSubject = true; // false if there is no figure at the subject's place

    // The camera that shows the world. That is the one given to SetMain, as long as it exists. Otherwise it is the
    // first visible one whose object has the tag MainTag.
    static Ref<Camera> Main();
    static constexpr std::string_view MainTag = "MainCamera";
    static void SetMain(const Ref<Camera>& camera);

    Vector3 WorldToViewport(const Vector3& point) const;
    Vector3 WorldToScreen(const Vector3& point) const;
    Ray ScreenRay(Vector2 pixel) const; // from the camera to what is seen at that pixel
    bool Sees(int layer) const { return CullingMask >> layer & 1; }

    static Vector2 ScreenSize();

    // The camera's place and direction at one moment, for converting many points quickly.
    class View {
    public:
        explicit View(const Camera& camera, Vector2 screen = ScreenSize());
        Vector3 ToViewport(const Vector3& point) const;
        Vector3 ToWorld(const Vector3& viewportPoint) const;
        // The length of one unit of the world at this distance, as a part of the picture's height.
        float UnitAt(float distance) const;
        bool IsUpright() const { return std::abs(right.Y) < 1e-5f; } // it doesn't lean to the side
        bool operator==(const View&) const = default;

    private:
        Vector3 position, right, up, forward;
        float halfWidth, halfHeight; // at distance 1; for an orthographic camera at any distance
        bool isOrthographic;
    };

    Camera() : Component(Steps::None) {}

protected:
    void Enabled() override;

private:
    static void ShowCanvasesInWorld();
};

// How a camera sees the field. It is held by a rig, which stands where the camera looks, and is turned.
struct FieldSight {
    Vector3 Place; // of the camera, from the rig: above and behind it
    float Tilt, FieldOfView;
    static constexpr float Turn = 45; // so that tiles are seen standing on a corner
};
constexpr FieldSight UsualFieldSight{{0, 26, -30}, 40, 20};

// Makes a camera that sees the field as players do, for tools and tests. Its object is below the rig.
Ref<Camera> CreateFieldCamera(const Ref<SceneObject>& parent = nullptr);
