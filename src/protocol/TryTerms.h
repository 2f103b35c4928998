// What a try costs, and how likely it succeeds, where a table says so, as for awakenings and relics. The server charges
// and draws by it, and all windows show it. The price of work on tablets is put together from several tables, see
// TabletPrice.h. Enhancing has EnhancingTerms.h, making MakingTerms.h, and the chances of meridians MeridianChances.h.
// Whether a try succeeds is drawn in one place for all of them: Player::DrawTry in server/Player.cpp.
#pragma once

// Whatever changes all chances belongs here. ofTable: what the table says; 1 is certain.
constexpr double ChanceOfTry(double ofTable) {
    return ofTable;
}
// Whatever changes all prices belongs here; 0 makes a try free. ofTable: the coins, items or points that it wants.
constexpr int PriceOfTry(int ofTable) {
    return ofTable;
}
