/*
 * Lists each ripple in Shown from Enabled until Disabled, so that others can find it.
 */
#include "engine/world/Ripple.h"

#include "engine/ClassInfo.h"
#include "engine/world/Shown.h"

COMPONENT(Ripple, Component, FIELDS(Reach, Width, Strength, FacesCamera), ACTIONS())

void Ripple::Enabled() {
    Shown<Ripple>::Add(this);
}
void Ripple::Disabled() {
    Shown<Ripple>::Remove(this);
}
