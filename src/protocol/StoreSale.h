// What the stores of NPCs sell, and whether to a player: the client tells why not, and the server refuses. Whether he
// can pay and carry it is another question.
#pragma once

#include <algorithm>
#include <array>

// Whether an NPC has some goods at all. sellers: as Harvolen_NPCShopInfo has them; 0: none. A rule for all stores
// belongs here.
constexpr bool IsOffered(int npc, const std::array<int, 3>& sellers) {
    return std::ranges::find(sellers, npc) != sellers.end();
}

// The text that tells why they aren't sold to a player; null if they are. left: how many of them he may still buy;
// count: how many he wants. A new condition belongs here.
constexpr const char* WhyNotSold(int left, int count) {
    constexpr const char* IsUsedUp = "UI.SHOP.ERROR.MSG.4";
    return count > left ? IsUsedUp : nullptr;
}
