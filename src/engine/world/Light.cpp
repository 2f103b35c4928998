/*
 * Enters a light in Shown<Light> while it is enabled and takes it out afterwards.
 */
#include "engine/world/Light.h"

#include "engine/ClassInfo.h"
#include "engine/world/Shown.h"

COMPONENT(Light, Component, FIELDS(Shape, Tint, Intensity, Range, ShadowStrength), ACTIONS())

void Light::Enabled() {
    Shown<Light>::Add(this);
}
void Light::Disabled() {
    Shown<Light>::Remove(this);
}
