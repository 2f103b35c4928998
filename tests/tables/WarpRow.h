// Rows of the table of places to warp to, for tests that make their own.
#pragma once

#include "engine/Standard.h"
#include "protocol/Enums.h"

struct WarpRow {
    int Index = 1;
    enum_WarpType Type = enum_WarpType::Local;
    bool IsShown = true;
    const char *Icon = "-", *Currency = "0";
    int Price = 0;
    int Map = 101; // on which most of these tests play
    int Area = 1;  // of the map
    const char *X = "12", *Y = "7", *Level = "0";
    int PlaceOnBar = 0; // of village buttons; 0: it isn't there

    std::string Text() const {
        constexpr const char *name = "-", *isFavourite = "0";
        return fmt::format("{}\t{}\t{:d}\t{}\t{}\t{}\t{}\t{}\t{}\t{}\t{}\t{}\t{}\t{}\n", Index, ToInt(Type), IsShown,
                           name, Icon, Currency, Price, isFavourite, Map, Area, X, Y, Level, PlaceOnBar);
    }
    static std::string Table(std::initializer_list<WarpRow> rows) {
        std::string table;
        for (const WarpRow& row : rows) table += row.Text();
        return table;
    }
};
