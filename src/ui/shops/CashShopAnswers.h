// Shows the server's answers about the cash shop in the windows that have asked: the shop with its details and its
// locker, and the older shop.
#pragma once

#include <span>

struct SP_ServerMoveInfo;

namespace CashShopAnswers {
void OpenAsked();   // it's known what is on sale: opens the shop that has waited for it
void AskOnNewDay(); // limits begin anew: asks what is on sale if a shop is open
void ShowBought();  // the server has sold what the player wanted
void Refuse();      // it hasn't
bool ShowDraw(std::span<const int> drawn, int goods); // what was drawn with goods; false if the shop isn't open
void EndFailedPayment();                              // the player hasn't paid in the store of his device
void ShowLocker();                                    // the content of the locker has changed
void ListServers(const SP_ServerMoveInfo& servers);   // those to which the character can move
void OfferServers(bool isPossible);                   // whether characters can move to another server
} // namespace CashShopAnswers
