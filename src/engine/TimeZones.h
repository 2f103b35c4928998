// The time zones that the system knows by their names, such as "Asia/Seoul". For the device's own one see Clock.h.
#pragma once

#include "engine/Standard.h"

// The seconds to add to a moment in UTC for the time in that zone; nothing for an unknown one.
std::optional<int> OffsetOfZone(const std::string& zone, int64_t utcSeconds);
