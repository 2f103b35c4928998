// One press takes the rewards of all attendance events that wait. Each is claimed after the answer to the one before,
// and at the end one dialog shows all that the player got.
#pragma once

#include "engine/Containers.h"

class Component;
struct EventData_2;
enum class enum_EventData : int32_t;

// Days are counted from 0.
namespace AttendanceClaims {
using Rewards = Dictionary<int, std::shared_ptr<EventData_2>>; // by day
const Rewards& RewardsOf(enum_EventData kind);
std::optional<int> FirstWaiting(enum_EventData kind); // the first day whose reward is ready for the player

void Begin(Component& page, enum_EventData kind, int day); // the player has pressed this day's reward on that page
// The server has given a reward of that event. Returns its day; empty if the older event window has claimed it.
std::optional<int> Received(enum_EventData kind);
} // namespace AttendanceClaims
