// An effect of the field or the interface: it ends by itself after its time, or stays until its owner gives it back.
#pragma once

#include "engine/Component.h"

class EffectEndEvent : public Component {};
