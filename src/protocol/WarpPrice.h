// The price of a warp to one of the named places. The client shows it, and the server charges it.
#pragma once

// price: what the warp table says. Within the map where the player already is, a warp costs nothing.
constexpr int WarpPrice(int price, int ownMap, int targetMap) {
    return ownMap == targetMap ? 0 : price;
}
