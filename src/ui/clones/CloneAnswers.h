// What news can't tell the windows of the player's clones (game/News.h): what opens one, or has it ask the server.
#pragma once

namespace CloneAnswers {
void ShowClones(bool opens); // all clones are known anew; opens: the player waits for the window
void AskForClones();         // a clone has come or gone: the open window asks how all are now
void AskForRest();           // the player has taken some of what they gathered, so what is left must be known anew
} // namespace CloneAnswers
