// The window in which whole kinds and ranks are chosen, while it is open to put them into the storage or to take them
// out. UICon_Storage_Trades.cpp opens it.
#pragma once

#include "engine/Ref.h"

class UICon_Confirm_TradeList;

Ref<UICon_Confirm_TradeList> StorageBulk(bool isLeaving); // none while it isn't open for that way
void CloseStorageBulk();
