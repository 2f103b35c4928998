// What a try costs, and how likely it succeeds, where a table says so, as for awakenings and relics. The server charges
// and draws by it, and all windows show it. The price of work on tablets is put together from several tables, see
// TabletPrice.h. Enhancing has EnhancingTerms.h, making MakingTerms.h, and the chances of meridians MeridianChances.h.
// Whether a try succeeds is drawn in one place for all of them: Player::DrawTry in server/Player.cpp.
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
    Repair,
    // Of these only the price is asked for here.
    SpiritAwakening, // of guardians and transforms
    Meridian,
    MeridianReset,
    Fortune,
    FortuneReset,
    FortunePage,  // one more page of fortunes
    DivineNature, // of guardians and transforms
    RecordPiece,  // to put a piece into the record book
    RecordOption, // to draw its option again
    EmblemSlots,  // to draw the shapes of an item's slots again
    EmblemMove,   // to another item
    ElementStone, // to work one into an item, and for each that is joined
    RingWork,
    Reforge,
    Jar,     // to shake the goblin jar
    Redraw,  // to draw a guardian, a stone or the like again
    Lesson,  // of a teacher of skills
    Tribute, // to relics, for their energy
    Healing,
    ArmoryGift, // to a clan's armory
    Joining,    // four pieces to one, which may have a better grade; drawn with the others, by DrawChances.h
    // Of these, neither: they are only drawn with the others.
    Enhancing,
    Making,
    Gathering
};
// TryChance in tables/ fills it in for the client, and Player::Succeeds in server/Player.cpp for the server.
struct TableTry {
    TryAt What;
    double Chance;      // what the table says; 1: certain
    uint32_t Clock = 0; // the server's; Limits::HourAt and WeekdayAt tell what time that is
};
// Whatever changes the chances belongs here.
constexpr double ChanceOfTry(const TableTry& attempt) {
    return attempt.Chance;
}
// The same for the price. TryPrice in tables/ fills it in for the client, and Player::PriceOfTry for the server.
struct TablePrice {
    TryAt What;
    int OfTable;        // how many coins, items or points the table wants
    uint32_t Clock = 0; // as above
};
// 0 makes a try free.
constexpr int PriceOfTry(const TablePrice& attempt) {
    return attempt.OfTable;
}
