// How the pieces of an item lie in a bag, in the storage and with clones: stacks that aren't full take them first, and
// the others lie in new stacks. The server puts them there by this rule, and the client offers no more than there is
// room for.
#pragma once

#include "protocol/Stated.h"

#include <algorithm>
#include <cstdint>

// Only pieces that are alike in all of this share a stack.
struct StackKind {
    Stated<int> Item;
    Stated<bool> IsBound;
    Stated<uint32_t> EndsAt; // when they disappear; 0: never
};
constexpr bool ShareStack(const StackKind& one, const StackKind& other) {
    return one.Item == other.Item && one.IsBound == other.IsBound && one.EndsAt == other.EndsAt;
}

// For how many more pieces of a kind there is room. ItemRules::RoomFor (game/rules/) fills it in for the client, Put in
// server/items/OwnedItem.cpp for the server.
struct StackRoom {
    int MostInStack = 1;  // 1: each piece needs a place of its own
    int64_t OnStacks = 0; // on the stacks that they can share

    constexpr int On(int pieces) const { // on a stack that has so many already
        return MostInStack > 1 ? std::max(MostInStack - pieces, 0) : 0;
    }
    constexpr int64_t In(int freePlaces) const { // with the stacks
        return OnStacks + int64_t{MostInStack} * std::max(freePlaces, 0);
    }
    constexpr int PlacesFor(int64_t pieces) const { // how many free places so many of them take
        return static_cast<int>((std::max<int64_t>(pieces - OnStacks, 0) + MostInStack - 1) / MostInStack);
    }
};
