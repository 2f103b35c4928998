// The window to choose whole kinds and ranks of items that go into the storage or leave it. UICon_Storage_Trades.cpp
// opens it.
#pragma once

#include "engine/Ref.h"

class UICon_Confirm_TradeList;

// way: StorageMove::PutsIn or TakesOut; null if the window isn't open for that.
Ref<UICon_Confirm_TradeList> StorageBulk(int way);
void CloseStorageBulk();
