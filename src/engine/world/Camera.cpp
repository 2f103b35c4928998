/*
 * Finds the main camera and converts points between the world, the viewport and the screen. Each
 * conversion goes through a View, which takes the camera's place, directions and picture size once
 * and then needs only dot products. Enabling a camera also gives Canvas a function that asks for
 * the main camera each time it is called, so a later change of camera needs no new setup.
 */
#include "engine/world/Camera.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Input.h"
#include "engine/world/ScreenEffects.h"

#include <numbers>

COMPONENT(Camera, Component, FIELDS(FieldOfView, IsOrthographic, OrthographicSize, Near, Far, CullingMask, Background),
          ACTIONS())

namespace {
// The first is set by SetMain and goes before all others. The second only remembers the last
// search, so that Main needn't walk through the scene each time.
Ref<Camera> chosenCamera, taggedCamera;

// Searches depth first, parents before children. An inactive object ends the search of its whole
// branch.
Ref<Camera> FindTagged(const SceneObject& object) {
    if (!object.ActiveInHierarchy()) return nullptr;
    if (object.Tag == Camera::MainTag)
        if (Ref<Camera> camera = object.GetComponent<Camera>(); camera && camera->IsEnabled()) return camera;
    for (int i = 0; i < object.ChildCount(); ++i)
        if (Ref<Camera> camera = FindTagged(*object.Child(i))) return camera;
    return nullptr;
}
} // namespace

Ref<Camera> Camera::Main() {
    if (chosenCamera) return chosenCamera;
    // The remembered camera may have been hidden, disabled or given another tag since, so it is
    // tested again before use.
    if (taggedCamera && taggedCamera->IsActiveAndEnabled() && taggedCamera->Object().Tag == MainTag)
        return taggedCamera;
    for (SceneObject* root : SceneObject::Roots())
        if (Ref<Camera> camera = FindTagged(*root)) {
            taggedCamera = camera;
            return camera;
        }
    return nullptr;
}
// An empty reference makes Main go back to the tag.
void Camera::SetMain(const Ref<Camera>& camera) {
    chosenCamera = camera;
}

void Camera::Enabled() {
    if (!Canvas::LookAtWorld) ShowCanvasesInWorld();
}
// From now on, canvases in the world are where the main camera sees them, whichever that is.
void Camera::ShowCanvasesInWorld() {
    Canvas::LookAtWorld = []() -> Canvas::WorldView {
        const Ref<Camera> camera = Main();
        if (!camera) return [](const Vector3&) { return std::nullopt; };
        return [view = View(*camera), screen = ScreenSize(), near = camera->Near,
                far = camera->Far](const Vector3& point) -> std::optional<Canvas::Place> {
            const Vector3 seen = view.ToViewport(point);
            // This also drops points behind the camera, whose mirrored places would otherwise look
            // valid.
            if (seen.Z < near || seen.Z > far) return std::nullopt;
            // SeenAt works with y from the top, so y is turned over before the call and back after
            // it.
            const Vector2 place = ScreenEffects::SeenAt({seen.X * screen.X, (1 - seen.Y) * screen.Y});
            return Canvas::Place{{place.X, screen.Y - place.Y}, view.UnitAt(seen.Z) * screen.Y};
        };
    };
}

Vector2 Camera::ScreenSize() {
    return Input::ScreenSize();
}

Camera::View::View(const Camera& camera, Vector2 screen) : isOrthographic(camera.IsOrthographic) {
    const SceneObject& object = camera.Object();
    Quaternion rotation = object.Rotation();
    position = object.Position();
    right = rotation * Vector3::Right;
    up = rotation * Vector3::Up;
    forward = rotation * Vector3::Forward;
    float aspect = screen.Y > 0 ? screen.X / screen.Y : 1;
    // Dividing by 360 turns the full angle in degrees into half of it in radians: 60 gives tan
    // 30°, about 0.58. The limits keep the tangent positive and finite.
    halfHeight = isOrthographic
                     ? camera.OrthographicSize
                     : std::tan(std::clamp(camera.FieldOfView, 1.f, 179.f) * std::numbers::pi_v<float> / 360);
    halfWidth = halfHeight * aspect;
}

Vector3 Camera::View::ToViewport(const Vector3& point) const {
    Vector3 way = point - position;
    float distance = Vector3::Dot(way, forward);
    // Points behind the camera come out mirrored. For a point exactly beside the camera, this avoids a division by 0.
    float scale = isOrthographic ? 1 : distance;
    if (std::fabs(scale) < 1e-6f) scale = scale < 0 ? -1e-6f : 1e-6f;
    return {0.5f + Vector3::Dot(way, right) / (2 * halfWidth * scale),
            0.5f + Vector3::Dot(way, up) / (2 * halfHeight * scale), distance};
}
// The reverse of ToViewport, with point.Z as the distance along the forward direction.
Vector3 Camera::View::ToWorld(const Vector3& point) const {
    float scale = isOrthographic ? 1 : point.Z;
    return position + forward * point.Z + right * ((point.X - 0.5f) * 2 * halfWidth * scale) +
           up * ((point.Y - 0.5f) * 2 * halfHeight * scale);
}
float Camera::View::UnitAt(float distance) const {
    // With an OrthographicSize of 5, one unit is 0.1 of the height at any distance.
    return 1 / (2 * halfHeight * (isOrthographic ? 1 : std::max(distance, 1e-3f)));
}

Vector3 Camera::WorldToViewport(const Vector3& point) const {
    return View(*this).ToViewport(point);
}
Vector3 Camera::WorldToScreen(const Vector3& point) const {
    Vector2 screen = ScreenSize();
    return View(*this).ToViewport(point).Scaled({screen.X, screen.Y, 1});
}
Ray Camera::ScreenRay(Vector2 pixel) const {
    const Vector2 screen = ScreenSize();
    const View view(*this, screen);
    const float x = screen.X > 0 ? pixel.X / screen.X : 0, y = screen.Y > 0 ? pixel.Y / screen.Y : 0;
    // Two points one unit of depth apart give the direction. In perspective it leans outwards away
    // from the middle; for an orthographic camera it is simply forward.
    const Vector3 near = view.ToWorld({x, y, Near});
    return {near, view.ToWorld({x, y, Near + 1}) - near};
}

Ref<Camera> CreateFieldCamera(const Ref<SceneObject>& parent) {
    Ref<SceneObject> rig = SceneObject::Create("CameraRig", parent);
    rig->SetLocalRotation(Quaternion::Euler(0, FieldSight::Turn, 0));
    Ref<SceneObject> object = SceneObject::Create("Camera", rig);
    // From 26 up and 30 back, a tilt of 40 degrees meets the rig's level about 31 units ahead,
    // close to the rig itself.
    object->SetLocalPosition(UsualFieldSight.Place);
    object->SetLocalRotation(Quaternion::Euler(UsualFieldSight.Tilt, 0, 0));
    Ref<Camera> camera = object->AddComponent<Camera>();
    camera->FieldOfView = UsualFieldSight.FieldOfView;
    return camera;
}
