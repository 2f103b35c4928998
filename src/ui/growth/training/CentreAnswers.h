// What the server answers about training centres, for the windows that are open: the list with its details and
// auctions, and that of the centre to which the player has come. A centre is told by its number.
#pragma once

namespace CentreAnswers {
void ShowList();
void ShowDetails(int centre);
void ShowAuction(int centre);
void ShowBid(int action); // a TrainingAction of the own clan is done
void EndBid();            // it is refused
void ShowSettings();      // the own clan has changed them
void RefuseIntroduction();
void CloseCentre();
} // namespace CentreAnswers
