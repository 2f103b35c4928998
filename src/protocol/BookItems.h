// Which things the item book and the collections take from a player. The client offers only those, and the server
// refuses the others.
#pragma once

#include "protocol/Stated.h"

// What it depends on. IsForBook in game/items/Wearable.cpp fills it in for the client, IsFree in
// server/growth/ItemBooks.cpp for the server; everything else asks these two.
struct BookItem {
    Stated<bool> IsSpare; // neither locked nor worn
    Stated<bool> IsBound; // its owner can't sell or trade it
};
constexpr bool IsTakenByBook(const BookItem& item) {
    return item.IsSpare && !item.IsBound;
}

// Whether "register all" also takes equipment that is enhanced so far. The player chooses the others himself.
constexpr bool IsTakenWithAll(int step) {
    return step == 0;
}
