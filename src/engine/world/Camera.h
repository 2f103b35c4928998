// What the world is seen through. It looks along its object's forward direction.
//
// Points on the screen are in pixels from the lower left corner; in the viewport 0, 0 is that corner and 1, 1 the upper
// right one. Their z is the distance in front of the camera, below 0 behind it.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/world/Ray.h"

class Camera : public Component {
public:
    float FieldOfView = 60; // from top to bottom, in degrees
    bool IsOrthographic = false;
    float OrthographicSize = 5; // half of what is seen from top to bottom
    float Near = 0.3f, Far = 1000;
    uint32_t CullingMask = ~0u; // the layers it sees
    float Depth = 0;            // cameras draw from the lowest on
    Color Background = Color::Bytes(36, 48, 44);
    // What stands in front of them becomes transparent: whom it follows, and whom that one has chosen to fight with.
    Ref<SceneObject> Subject, Opponent;
    bool ShowsSubject = true; // false where nobody stands there
    // Cameras that draw on top of this one, in this order.
    List<Ref<Camera>> Stack;

    // The one that the world is seen through: the one set here, as long as it exists, or else the first shown one whose
    // object has the tag "MainCamera".
    static Ref<Camera> Main();
    static void SetMain(const Ref<Camera>& camera);

    Vector3 WorldToViewport(const Vector3& point) const;
    Vector3 WorldToScreen(const Vector3& point) const;
    Vector3 ScreenToWorld(const Vector3& point) const;
    Vector3 ScreenToViewport(const Vector3& point) const;
    Ray ScreenRay(Vector2 pixel) const;
    Ray ViewportRay(Vector2 point) const;
    bool Sees(int layer) const { return CullingMask >> layer & 1; }

    static Vector2 ScreenSize();

    // The place of the camera worked out once, for many points.
    class View {
    public:
        explicit View(const Camera& camera, Vector2 screen = ScreenSize());
        Vector3 ToViewport(const Vector3& point) const;
        Vector3 ToWorld(const Vector3& viewportPoint) const;
        // Viewport heights that one unit takes at this distance.
        float UnitAt(float distance) const;
        bool IsUpright() const { return std::abs(right.Y) < 1e-5f; } // not leaning to a side
        bool operator==(const View&) const = default;

    private:
        Vector3 position, right, up, forward;
        float halfWidth, halfHeight; // at distance 1, or everywhere
        bool isOrthographic;
    };

    Camera() : Component(Steps::None) {}

protected:
    void Enabled() override;
};

// The camera of the field: a rig that stands on what it follows, turned by 45 degrees, with the camera above and behind
// it. Returns the camera; its object's parent is the rig.
Ref<Camera> CreateFieldCamera(const Ref<SceneObject>& parent = nullptr);
