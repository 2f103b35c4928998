// Shows what the server has answered about the lines and engravings of guardians and transforms, in the windows that
// are open.
#pragma once

#include <cstdint>
#include <span>

enum class enum_SinsungType : int32_t;

namespace NatureAnswers {
void ShowRoll(enum_SinsungType kind, int index, std::span<const uint32_t> lines); // a stone has drawn new lines
// The player has decided about them. decision: a RollAnswer; lines: those that were drawn
void ShowDecision(int decision, enum_SinsungType kind, int index, std::span<const uint32_t> lines);
void ShowEngraving(int result, int index); // result: 0 for a success
} // namespace NatureAnswers
