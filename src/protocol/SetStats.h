// What the pieces of a set give together: worn equipment, or eight stones on a board. The stats of each set stand in
// Harvolen_SetItemInfo, the first for one piece, the next for two, and so on. The server counts stats by this, and the
// client shows them.
#pragma once

#include "engine/Containers.h"

struct PieceInUse {
    int Item = 0; // the kind of equipment, or the stone
    int Step = 0; // how far it is enhanced; stones have 0
    bool operator==(const PieceInUse&) const = default;
};
using PiecesInUse = List<PieceInUse>;

constexpr int MostPiecesOfSet = 10; // further ones add nothing
// How many pieces one of the set's stats needs, by its place from 0 on.
constexpr int PiecesFor(int stat) {
    return stat + 1;
}

struct StatOfSet {
    int Value = 0;
    bool IsReached = false; // otherwise windows show it as what more pieces would give
};
// value: as the table has it. needed: from how many pieces on it counts. pieces: those of the set that are in use.
inline StatOfSet StatWithPieces(int value, int needed, const PiecesInUse& pieces) {
    return {.Value = value, .IsReached = pieces.Count() >= needed};
}
