// Shows what the server says about the player's clones, in those of their windows that are open.
#pragma once

namespace CloneAnswers {
void ShowClones(bool opens); // opens: the player waits for the window
void ShowNames();
void ShowSettings();
void AskForClones(); // a clone has come or gone: the open window asks how all are now

// --- What the clones have gathered
void ShowGathered();
void ShowOneMore();
void ShowCoins();
void AskForRest(); // the player has taken some of it: the open window asks what is left
} // namespace CloneAnswers
