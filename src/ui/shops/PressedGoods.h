// The goods that the player has pressed in one of the cash shops, the newer or the older one. The server is asked
// whether he may buy them; its answer doesn't name them, so they are noted.
#pragma once

#include "engine/Ref.h"
#include "protocol/Forward.h"

class ListItem_CashShop;

namespace PressedGoods {
void ClickListItem(const Ref<ListItem_CashShop>& row); // asks about them
void CashConfirm(const SP_Cash_Confirm& answer); // offers them if the player may buy them, and tells why not otherwise
bool IsSold(int goods);                          // false once the server has said that they aren't sold any more
} // namespace PressedGoods
