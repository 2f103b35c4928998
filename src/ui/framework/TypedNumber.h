// Numbers that the player types into a field, or enters with the buttons beside it, in all windows.
//
//     count = PossibleNumber(TypedNumber(field->GetText(), 1), 1, held);
#pragma once

#include "engine/Standard.h"

// The whole number in the text, however many digits it has; commas between them don't count. ifNone: what holds when
// the text is no number.
int64_t TypedNumber(std::string_view text, int64_t ifNone);
// The number that the player wants, or the nearest one that is possible. What he is told when he wants too much belongs
// here; a few windows have words of their own for that.
int64_t PossibleNumber(int64_t wanted, int64_t least, int64_t most);
