// What a try costs, and how likely it succeeds, where a table says so, as for awakenings and relics. The server charges
// and draws by it, and all windows show it. The price of work on tablets is put together from several tables, see
// TabletPrice.h. Enhancing has EnhancingTerms.h, making MakingTerms.h, and meridians have MeridianChances.h.
#pragma once

#include <cstdint>

enum class TryAt {
    Awakening,
    GuardianStar,
    TabletLevel,
    TabletEvolution,
    TabletSlot,
    RelicPart,
    RelicClimax,
    ZodiacSlot,
    SoulFire,
    SoulFireSlot,
    SkillByStone,
    Meditation, // always succeeds
    Transcendence,
    Repair
};
// TryChance in tables/ fills it in for the client, and Chance::Succeeds in server/Chance.h for the server.
struct TableTry {
    TryAt What;
    double Chance;      // what the table says; 1: certain
    uint32_t Clock = 0; // the server's
};
// Whatever changes the chances belongs here.
constexpr double ChanceOfTry(const TableTry& attempt) {
    return attempt.Chance;
}
// The same for the price. ofTable: how many coins, items or points the table wants
constexpr int PriceOfTry(TryAt, int ofTable) {
    return ofTable;
}
