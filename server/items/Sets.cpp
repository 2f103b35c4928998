/*
 * Adds the stats of item sets to a gain: for each set of the wanted kind it picks the pieces that
 * are its members, and these decide which stats are reached.
 */
#include "server/items/Sets.h"

namespace Server {

void AddSets(const World& world, SetOf kind, const PiecesInUse& pieces, Hero::Gain& gain) {
    for (const Table::Row& set : world.ClientTable("SetItemInfo").Rows()) {
        if (set.Int("kind") != static_cast<int>(kind)) continue;
        const List<int> members = set.Ints("members");
        PiecesInUse own;
        for (const PieceInUse& piece : pieces)
            if (members.Contains(piece.Item)) own.Add(piece);
        if (own.Empty()) continue;
        constexpr int ColumnsOfEach = 2; // a stat and its value
        // With "stat1" in column 6, the stats are in 6, 8, 10 and their values in 7, 9, 11.
        for (int stat = 0, column = set.Place("stat1"); stat < MostPiecesOfSet; ++stat, column += ColumnsOfEach) {
            const StatOfSet given = StatWithPieces(set.Int(column + 1), PiecesFor(stat), own);
            if (given.IsReached) gain.Add(set.Int(column), given.Value);
        }
    }
}

} // namespace Server
