// The arrow of a talk lies over the field and its buttons. Whoever presses it once more when the talk has closed means
// the talk, so for a moment neither takes a press.
#pragma once

namespace FieldPresses {
void RestAfterTalk();
bool AreResting();
bool IsBlowMeant(); // where nothing threatens him the button to strike rests longer: it would hit a rabbit
} // namespace FieldPresses
