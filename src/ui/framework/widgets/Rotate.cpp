/*
 * Keeps its own copy of the angles from the start and turns it by frame time, whatever the frame
 * rate.
 */
#include "ui/framework/widgets/Rotate.h"

#include "engine/SceneObject.h"

COMPONENT(Rotate, Component, FIELDS(), ACTIONS())

void Rotate::Started() {
    angle = Object().Rotation().EulerAngles();
}
void Rotate::Step() {
    constexpr float Speed = 100; // degrees a second
    // Wrapped at 360, since a float that kept growing would lose its fine steps.
    angle.Y = std::fmod(angle.Y + Speed * Clock::FrameTime(), 360.f);
    Object().SetRotation(Quaternion::Euler(angle));
}
