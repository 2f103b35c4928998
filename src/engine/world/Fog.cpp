/*
 * Keeps each enabled fog in a shared list, where DrawFog takes the first.
 */
#include "engine/world/Fog.h"

#include "engine/ClassInfo.h"
#include "engine/world/Shown.h"

COMPONENT(Fog, Component, FIELDS(Tint, Start, End), ACTIONS())

void Fog::Enabled() {
    Shown<Fog>::Add(this);
}
void Fog::Disabled() {
    Shown<Fog>::Remove(this);
}
