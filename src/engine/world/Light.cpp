#include "engine/world/Light.h"

#include "engine/ClassInfo.h"

COMPONENT(Light, Component, FIELDS(Shape, Tint, Intensity, Range, ShadowStrength), ACTIONS())
