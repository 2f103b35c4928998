// How much a quest, a request of the boards or a mission asks for: so many kills, things or deeds. The server counts up
// to it, and all windows show it, since both read their tables by this.
#pragma once

// Whatever changes it belongs here. Some goals aren't counted, and their amount is a level, a place or the like.
constexpr int AmountAsked(int ofTable) {
    return ofTable;
}
