// The arrow of a talk lies over the field and its buttons. Whoever presses it once more when the talk has closed means
// the talk, so for a moment neither takes a press.
#pragma once

namespace FieldPresses {
void RestAfterTalk();
bool AreResting();
} // namespace FieldPresses
