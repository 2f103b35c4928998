// What the pieces of a set give together: worn equipment, or eight stones on a board. The stats of each set stand in
// Harvolen_SetItemInfo, the first for one piece, the next for two, and so on. The server counts stats by this, and the
// client shows them.
#pragma once

constexpr int MostPiecesOfSet = 10; // further ones add nothing
// How many pieces one of the set's stats needs, by its place from 0 on.
constexpr int PiecesFor(int stat) {
    return stat + 1;
}

struct StatOfSet {
    int Value = 0;
    bool IsReached = false; // otherwise windows show it as what more pieces would give
};
// value: as the table has it. needed: from how many pieces on it counts. pieces: how many of the set are in use.
constexpr StatOfSet StatWithPieces(int value, int needed, int pieces) {
    return {.Value = value, .IsReached = pieces >= needed};
}
