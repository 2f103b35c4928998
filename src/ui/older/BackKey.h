#pragma once

class PlayUIManager;

// Closes the topmost dialog of the older windows, their menu or all of them; false when nothing is open.
bool CloseByBackKey(PlayUIManager& older);
