// Finds out which tabs of the event window need a dot, as a reward waits there. The menu has a dot if any tab has one.
#pragma once

#include "engine/Standard.h"

struct EventData_2;
enum class enum_EventData : int32_t;

namespace EventDots {
bool NeedEvent_Badge(enum_EventData tab);
// Whether an attendance event has the reward of that day ready for the player; day: counted from 0.
bool IsDayWaiting(enum_EventData attendance, int day, const EventData_2& reward);
} // namespace EventDots
