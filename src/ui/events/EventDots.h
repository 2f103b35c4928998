// Finds out which tabs of the event window need a dot, as a reward waits there. The menu has a dot if any tab has one.
#pragma once

#include "engine/Standard.h"

enum class enum_EventData : int32_t;

namespace EventDots {
bool NeedEvent_Badge(enum_EventData tab);
} // namespace EventDots
