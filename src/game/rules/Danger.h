// When the own character's life is in danger. The screen then has a red rim, and a monster that attacks him closes the
// windows.
#pragma once

bool IsInDanger();
