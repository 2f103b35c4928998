// From which level on somebody can wear or use a thing. The client marks what he can't use yet, and the server holds
// him to it for equipment.
#pragma once

// Client and server ask this when they read the table of items; from then on both go by what they have read, and all
// windows show it.
constexpr int LevelOfItem(int ofTable) {
    return ofTable;
}
// needed: LevelOfItem. Whoever can use things earlier than others becomes a parameter here.
constexpr bool IsGrownForItem(int needed, int level) {
    return level >= needed;
}
