/*
 * Moves figures over the ground by setting their position in each fixed step. Input from a stick
 * or from keys becomes a velocity in screen directions. The renderer picks the animation and the
 * turn from it, and the camera's yaw turns the same velocity into a way on the ground. Keys are
 * read in Step and kept for FixedStep, while the stick is read in FixedStep itself.
 */
#include "tools/IsometricWalker.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "engine/ui/Input.h"
#include "engine/ui/Joystick.h"
#include "engine/world/Animator.h"
#include "engine/world/Camera.h"
#include "engine/world/Collider.h"
#include "world/Character.h"

COMPONENT(IsometricCharacterRenderer_Tavrin, Component, FIELDS(), ACTIONS())
COMPONENT(IsometricPlayerMovementController_Tavrin, Component, FIELDS(movementSpeed, reach), ACTIONS())
COMPONENT(TestPlayerMovement, Component, FIELDS(moveSpeed), ACTIONS())

// Turns a direction on the screen into one on the ground: up on the screen is away from the camera.
static float CameraYaw() {
    // Only the yaw counts; the camera's pitch would tilt the way into the ground. Without a
    // camera, up on the screen is simply +Z.
    return Camera::Main() ? Camera::Main()->Object().Rotation().EulerAngles().Y : 0;
}
static Vector3 OnGround(Vector2 way) {
    return Quaternion::Euler(0, CameraYaw(), 0) * Vector3(way.X, 0, way.Y);
}

const std::array<const char*, 8> IsometricCharacterRenderer_Tavrin::staticDirections{
    "NPC_Stand_N", "NPC_Stand_NW", "NPC_Stand_W", "NPC_Stand_SW",
    "NPC_Stand_S", "NPC_Stand_SE", "NPC_Stand_E", "NPC_Stand_NE"},
    IsometricCharacterRenderer_Tavrin::runDirections{"NPC_Walk_N", "NPC_Walk_NW", "NPC_Walk_W", "NPC_Walk_SW",
                                                     "NPC_Walk_S", "NPC_Walk_SE", "NPC_Walk_E", "NPC_Walk_NE"};

void IsometricCharacterRenderer_Tavrin::Created() {
    animator = Object().GetComponent<Animator>();
}

// A negative result becomes 0, since SetDirection casts the index to size_t, where -1 would lie
// far outside the arrays.
int IsometricCharacterRenderer_Tavrin::DirectionToIndex(Vector2 dir, int sliceCount) {
    return std::max(Character::DirectionTo8(dir, sliceCount), 0);
}

void IsometricCharacterRenderer_Tavrin::SetDirection(Vector2 direction) {
    if (direction.Length() < 0.01f) {
        animator->SetTrigger("Bored");
        return animator->Play(staticDirections[static_cast<size_t>(lastDirection)]);
    }
    // The index picks the animation and also counts turns of 45 degrees from the camera's yaw:
    // with a yaw of 30 and index 2, the figure is turned to 30 - 90 = -60.
    lastDirection = DirectionToIndex(direction, 8);
    animator->Play(runDirections[static_cast<size_t>(lastDirection)]);
    // A figure has only one picture, so it is turned in space.
    Object().SetRotation(Quaternion::Euler(0, CameraYaw() - 45 * static_cast<float>(lastDirection), 0));
}

void IsometricPlayerMovementController_Tavrin::Created() {
    isoRenderer = Object().GetComponentInChildren<IsometricCharacterRenderer_Tavrin>();
}

void IsometricPlayerMovementController_Tavrin::FixedStep() {
    if (!joystick) return;
    Vector2 push = joystick->Direction();
    // Only longer pushes are cut, so (1, 1) becomes about (0.71, 0.71), while a half push still
    // walks at half speed.
    if (push.Length() > 1) push = push.Normalized();
    const Vector2 way = push * movementSpeed;
    isoRenderer->SetDirection(way);
    const Vector3 place = Object().Position() + OnGround(way) * Clock::FixedStep;
    // Each axis is limited by itself, so a figure at the edge can still slide along it. reach must
    // not be negative, or std::clamp has no valid range.
    Object().SetPosition({std::clamp(place.X, -reach, reach), place.Y, std::clamp(place.Z, -reach, reach)});
}

// --- Walking with the keys

void TestPlayerMovement::Created() {
    rb = Object().GetComponent<FlatCollider>();
    rb->IsTrigger = true;
    rb->Entered.Add([](Collider& other) { Log::Info("{}", other.Object().Name()); });
}
void TestPlayerMovement::Step() {
    const auto held = [](KeyCode arrow, KeyCode letter) {
        return static_cast<float>(Input::IsHeld(arrow) || Input::IsHeld(letter));
    };
    // Opposite keys cancel each other. With a speed of 2, right and up together give (2, 2), a
    // length of about 2.83.
    moveH = (held(KeyCode::RightArrow, KeyCode::D) - held(KeyCode::LeftArrow, KeyCode::A)) * moveSpeed;
    moveV = (held(KeyCode::UpArrow, KeyCode::W) - held(KeyCode::DownArrow, KeyCode::S)) * moveSpeed;
}
void TestPlayerMovement::FixedStep() {
    const Vector2 way(moveH, moveV);
    // The renderer gets the screen direction, not the one on the ground, because it adds the
    // camera's yaw itself. Without a renderer the object still moves.
    if (const auto look = Object().GetComponent<IsometricCharacterRenderer_Tavrin>()) look->SetDirection(way);
    Object().SetPosition(Object().Position() + OnGround(way) * Clock::FixedStep);
}
