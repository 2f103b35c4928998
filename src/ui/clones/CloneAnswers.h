// Shows what the server says about the player's clones, in those of their windows that are open.
#pragma once

namespace CloneAnswers {
void ShowClones(bool opens); // opens: the player waits for the window
void ShowNames();
void ShowCalled(); // a clone has come or gone
void ShowSettings();

// --- What the clones have gathered
void ShowGathered();
void ShowOneMore();
void ShowCoins();
void ShowTaken(); // the player has taken some of it
} // namespace CloneAnswers
