#pragma once

class PlayUIManager;

// Closes the topmost dialog of the older windows. If there is none, it closes their menu, or all windows. False if
// nothing was open.
bool CloseByBackKey(PlayUIManager& older);
