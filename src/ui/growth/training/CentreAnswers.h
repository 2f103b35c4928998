// Passes the server's answers about training centres on to the windows that are open: the list with its details and
// auctions, and the window of the centre where the player is. A centre is named by its number.
#pragma once

namespace CentreAnswers {
void ShowList();
void ShowDetails(int centre);
void ShowAuction(int centre);
void ShowBid(int action); // action: the TrainingAction that the player's clan has just done
void EndBid();            // the server has refused the bid
void ShowSettings();      // the player's clan has changed the centre's settings
void RefuseIntroduction();
void CloseCentre();
} // namespace CentreAnswers
