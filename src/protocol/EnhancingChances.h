// How likely each outcome of an attempt to enhance an item is. The server draws by it, and all windows show it.
#pragma once

struct EnhancingChances {
    static constexpr int Certain = 10'000'000; // 100 percent: all chances are parts of it

    int Rises = 0, RisesMore = 0; // by one step, by two
    // What a failure does: it leaves the item as it is, takes one step, sets it back, destroys it, or damages it.
    int Kept = 0, Lowered = 0, Reset = 0, Broken = 0, Damaged = 0;

    constexpr int Success() const { return Rises + RisesMore; }
    constexpr bool CanWorsen() const { return Lowered > 0 || Reset > 0 || Broken > 0 || Damaged > 0; }
};

// What changes the chances of the table (Harvolen_ItemEnchantInfo) belongs here. What it depends on, the row's
// Chances() in tables/items/TextData_ItemEnchantInfo.cpp fills in for the client, and Attempt in
// server/items/Enhancing.cpp for the server.
constexpr EnhancingChances ChancesOfAttempt(const EnhancingChances& ofTable, bool isProtected) {
    if (!isProtected) return ofTable;
    // Charms let every failure leave the item as it is.
    return {
        .Rises = ofTable.Rises, .RisesMore = ofTable.RisesMore, .Kept = EnhancingChances::Certain - ofTable.Success()};
}
