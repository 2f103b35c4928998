// Figures that move freely instead of tile by tile, as the camera sees the ground: the stick leads one of them, the
// keys another one, and a component of its own shows each in one of eight directions, standing or walking. They stand
// in the scene of client --scene Demo.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class Animator;
class FlatCollider;
class Joystick;

class IsometricCharacterRenderer_Tavrin : public Component {
public:
    // What it plays in each direction. They begin with away from the viewer and go on counterclockwise.
    static const std::array<const char*, 8> staticDirections, runDirections;

    void SetDirection(Vector2 direction); // nearly 0 stands, still facing where it went
    static int DirectionToIndex(Vector2 dir, int sliceCount);

    Ref<Animator> animator;
    int lastDirection = 0;

    IsometricCharacterRenderer_Tavrin() : Component(Steps::None) {}

protected:
    void Created() override;
};

class IsometricPlayerMovementController_Tavrin : public Component {
public:
    float movementSpeed = 1; // a second
    float reach = 1000;      // from where the scene has its middle; there the ground ends
    Ref<IsometricCharacterRenderer_Tavrin> isoRenderer;
    Ref<Joystick> joystick;

protected:
    void Created() override;
    void FixedStep() override;
};

// By the arrow keys or W, A, S and D. Slanting it is faster, as each way counts by itself. The log names whom it meets.
class TestPlayerMovement : public Component {
public:
    float moveSpeed = 2; // a second
    Ref<FlatCollider> rb;

protected:
    void Created() override;
    void Step() override;
    void FixedStep() override;

private:
    float moveH = 0, moveV = 0;
};
