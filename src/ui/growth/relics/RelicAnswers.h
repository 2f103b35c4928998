// Tells the player how his tries with relics went, in the window that has asked: the newer one, or the older one.
#pragma once

struct SP_RELICS_OPEN;

namespace RelicAnswers {
void ShowRestored(const SP_RELICS_OPEN& answer, int before); // before: the outcome that the part had; 0: none
void ShowClimax(const SP_RELICS_OPEN& answer);
void ShowOffered(); // the server has accepted an offering
} // namespace RelicAnswers
