#include "engine/world/FieldThing.h"

#include "engine/draw/TextLayout.h"
#include "engine/world/Shown.h"

FieldThing::FieldThing() : Component(Steps::None) {}
FieldThing::~FieldThing() = default;

void FieldThing::Enabled() {
    Shown<FieldThing>::Add(this);
}
void FieldThing::Disabled() {
    Shown<FieldThing>::Remove(this);
}
