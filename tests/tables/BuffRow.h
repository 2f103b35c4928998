// A row of the table of buffs, for tests that make their own.
#pragma once

#include "protocol/Enums.h"
#include "tables/RowOf.h"

struct BuffRow {
    int Index = 0, Base = 301, Level = 1;
    int IsOfItem = 0, IsHarmful = 0;
    std::vector<std::pair<Skill_Option_Harvolen, const char*>> Effects; // with their formulas; up to five
    int Chance = 0;                                                     // in billionths

    std::string Text() const {
        struct Column {
            enum : int { Index, Base, Level = 3, IsOfItem, IsHarmful = 6, Ability1 = 11, Chance = 22, Count = 27 };
        };
        std::vector<ColumnText> cells{{Column::Index, Index},         {Column::Base, Base},
                                      {Column::Level, Level},         {Column::IsOfItem, IsOfItem},
                                      {Column::IsHarmful, IsHarmful}, {Column::Chance, Chance}};
        int column = Column::Ability1;
        for (const auto& [ability, formula] : Effects) {
            cells.push_back({column++, ToInt(ability)});
            cells.push_back({column++, formula});
        }
        return RowOf(Column::Count, cells);
    }
};
