// Selling things of the bag to the store of an NPC.
#pragma once

#include "engine/Containers.h"

#include <functional>

enum class enum_ItemRank_Harvolen : int32_t;
struct DealItem;
struct ItemShopSell;

// How a store's window asks the player and the server.
struct SaleToStore {
    enum_ItemRank_Harvolen LastPlain{}; // things above this rank are dear, too
    // Names these things, and calls `yes` if the player wants to sell them all the same. Without it, nothing more is
    // asked.
    std::function<void(const List<DealItem>& dear, const std::function<void()>& yes)> AskAgain = nullptr;
    std::function<void(const List<ItemShopSell>& things)> Send;
};

// The player has decided to sell these things. The older store asks once more about what is dear (IsDear).
void SellToStore(const List<DealItem>& offered, const SaleToStore& sale);
