/*
 * Remembers shut gates by their tile and adds the tiles they cover to a set of the caller's. The
 * map belongs to the program and not to an object, so it keeps its gates until SeeAgain, Fall or
 * Forget removes them.
 */
#include "world/field/ShutGates.h"

#include "world/NPC.h"
#include "world/field/OccupiedManage.h"

#include <unordered_map>

namespace {
struct ShutGate {
    int Kind = 0, Size = 0;
};
std::unordered_map<Int3, ShutGate> gatesOutOfView; // by their tile
} // namespace

void ShutGates::Keep(const NPC& gate) {
    // Assigned, not inserted: a gate kept again on the same tile replaces the older entry.
    gatesOutOfView[gate.finaltilexy] = {gate.Index(), gate.tileSize};
}
void ShutGates::SeeAgain(const Int3& tile) {
    gatesOutOfView.erase(tile);
}
void ShutGates::Fall(int gate) {
    std::erase_if(gatesOutOfView, [gate](const auto& kept) { return kept.second.Kind == gate; });
}
void ShutGates::Forget() {
    gatesOutOfView.clear();
}
void ShutGates::Bar(std::unordered_set<Int3>& tiles) {
    // A gate of size 1 bars nine tiles, three by three around its own.
    for (const auto& [at, gate] : gatesOutOfView)
        OccupiedManage::EachTaken(at, gate.Size, [&](const Int3& tile) { tiles.insert(tile); });
}
