// Good new guardians and eight stones wait until the player keeps them. Before that he can pay for another one, a few
// times and for some days. What the older windows of both know and say about those that wait; OlderRedrawPage shows
// them.
#pragma once

#include "engine/Containers.h"
#include "protocol/Growth.h"

#include <optional>

enum class ConfirmType : int32_t;

namespace OlderRedraws {
using Entries = Dictionary<int, STRUCT_REDRAWINFO>; // by iIndex, in the order of the list

// Takes an entry from the server. Of one that is known, only the thing and the number of its changes are new.
void Take(Entries& entries, const STRUCT_REDRAWINFO& entry);
const STRUCT_REDRAWINFO* At(const Entries& entries, int place); // null where the server hasn't sent the entry yet
// The player pays for another thing. `index`: of the entry.
void Buy(ConfirmType kind, const Entries& entries, int index);
// The entry has got another thing. Returns its place in the list; empty if it isn't known.
std::optional<int> Change(Entries& entries, int index, int thing);

int64_t SecondsLeft(const STRUCT_REDRAWINFO& entry); // until it can't be changed any more
int ChangesLeft(const STRUCT_REDRAWINFO& entry);
// The price of the next change; empty if it can't be changed.
std::optional<int> PriceOf(ConfirmType kind, const STRUCT_REDRAWINFO& entry);
std::string DaysText(const STRUCT_REDRAWINFO& entry); // for a cell: the days that are left, or why it can't be changed
// Why the player can't change it; empty if he can.
std::string WhyNoChange(ConfirmType kind, const STRUCT_REDRAWINFO& entry);
} // namespace OlderRedraws
