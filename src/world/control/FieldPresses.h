// The arrow that continues a talk covers the field and its buttons. If the player presses it once more after the talk
// has closed, he doesn't mean the field. So for a moment the field and its buttons ignore presses.
#pragma once

namespace FieldPresses {
void RestAfterTalk();
bool AreResting();
// In a safe village the attack button ignores presses for longer, since it would hit a harmless animal.
bool IsBlowMeant();
} // namespace FieldPresses
