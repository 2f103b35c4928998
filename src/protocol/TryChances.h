// How likely a try succeeds that has its chance from a table, such as one at an awakening or a relic. The server draws
// by it, and all windows show it. Enhancing has EnhancingTerms.h, making MakingTerms.h, meridians MeridianChances.h.
#pragma once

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
    Transcendence,
    Repair
};
struct TableTry {
    TryAt What;
    double Chance; // what the table says; 1: certain
};
// Whatever changes the chances belongs here.
constexpr double ChanceOfTry(const TableTry& attempt) {
    return attempt.Chance;
}
