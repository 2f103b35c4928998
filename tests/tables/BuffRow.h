// A row of the table of buffs, for tests that make their own.
#pragma once

#include "engine/Standard.h"
#include "protocol/Enums.h"

struct BuffRow {
    int Index = 0, Base = 301, Level = 1;
    int IsOfItem = 0, IsHarmful = 0;
    // With their formulas; a row has places for five.
    std::vector<std::pair<Skill_Option_Harvolen, const char*>> Effects;
    int Chance = 0; // in billionths

    std::string Text() const {
        constexpr size_t Places = 5;
        std::string text =
            fmt::format("{}\t{}\t0\t{}\t{}\t0\t{}\t0\t0\tx\ticon", Index, Base, Level, IsOfItem, IsHarmful);
        for (size_t i = 0; i < Places; ++i)
            text += i < Effects.size() ? fmt::format("\t{}\t{}", ToInt(Effects[i].first), Effects[i].second) : "\t0\t0";
        return text + fmt::format("\t6000\t{}\t0\t1\t0\t0\n", Chance);
    }
};
