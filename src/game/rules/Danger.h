// When the own character's life is in danger. The screen then has a red rim, and a monster that attacks him closes the
// windows.
#pragma once

// Whether he has less life left than the part at which the player wants to be warned.
bool IsInDanger();
