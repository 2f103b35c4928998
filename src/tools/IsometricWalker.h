// Figures that walk freely instead of tile by tile. The stick steers one of them, the keys steer another. They appear
// in the demo scene: client --scene Demo.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class Animator;
class FlatCollider;
class Joystick;

class IsometricCharacterRenderer_Tavrin : public Component {
public:
    // The animations for standing and running in each of eight directions. The first one is away from the viewer; the
    // others follow counterclockwise.
    static const std::array<const char*, 8> staticDirections, runDirections;

    void SetDirection(Vector2 direction); // almost 0: the figure stands, and keeps looking where it went
    static int DirectionToIndex(Vector2 dir, int sliceCount);

    Ref<Animator> animator;
    int lastDirection = 0;

    IsometricCharacterRenderer_Tavrin() : Component(Steps::None) {}

protected:
    void Created() override;
};

class IsometricPlayerMovementController_Tavrin : public Component {
public:
    float movementSpeed = 1; // units of the world in a second
    float reach = 1000;      // how far from the middle of the scene the figure can go; the ground ends there
    Ref<IsometricCharacterRenderer_Tavrin> isoRenderer;
    Ref<Joystick> joystick;

protected:
    void Created() override;
    void FixedStep() override;
};

// Walks with the arrow keys or W, A, S and D. Diagonal steps are longer, since both axes move at full speed. The log
// names everybody the figure runs into.
class TestPlayerMovement : public Component {
public:
    float moveSpeed = 2; // units of the world in a second
    Ref<FlatCollider> rb;

protected:
    void Created() override;
    void Step() override;
    void FixedStep() override;

private:
    float moveH = 0, moveV = 0;
};
