// The attendances: events that reward the player for each day on which he comes. A press claims the reward of its day,
// and a dialog shows what the player got.
//
// Each attendance is a row in AttendanceClaims.cpp, by which the event window knows its page, its dot and the answers
// to its claims. What else a further one needs stands in UICon_Event.h.
#pragma once

#include "engine/Containers.h"

class Component;
struct EventData_2;
enum class enum_EventData : int32_t;

// Days are counted from 0.
namespace AttendanceClaims {
using Rewards = Dictionary<int, std::shared_ptr<EventData_2>>; // by day
bool IsAttendance(enum_EventData kind);
const Rewards& RewardsOf(enum_EventData kind);
std::optional<enum_EventData> AnsweredBy(int answer); // whose claims have this EventAnswer; empty for other answers
std::optional<int> FirstWaiting(enum_EventData kind); // the first day whose reward is ready for the player

void Begin(Component& page, enum_EventData kind, int day); // the player has pressed this day's reward on that page
// The server has given a reward of that event. Returns its day; empty if the older event window has claimed it.
std::optional<int> Received(enum_EventData kind);
} // namespace AttendanceClaims
