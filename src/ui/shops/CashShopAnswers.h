// Passes the server's answers about the cash shop on to the windows that show them: the shop with its details and its
// locker, the older shop, and the older events, which list what is on sale.
#pragma once

#include "protocol/Forward.h"

namespace CashShopAnswers {
void ShowInfo(const SP_CashShopInfo& packet);  // what is on sale; opens the shop that has asked for it
void AskOnNewDay();                            // limits begin anew: asks what is on sale if a shop is open
void ShowGoods(const SP_Cash_Confirm& packet); // the player may buy them, or not
void ShowBought();                             // the server has sold what the player wanted
void Refuse();                                 // it hasn't
void EndFailedPayment();                       // the player hasn't paid in the store of his device
void ShowLocker(const SP_CashShopLockerList& packet);
void TookOut();                     // the player has taken goods out of the locker
void OfferServers(bool isPossible); // whether characters can move to another server
} // namespace CashShopAnswers
