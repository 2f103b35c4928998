// The four buildings of a castle. Each raises a stat of all members of the clan that holds the castle, and raises it
// more with every level.
#pragma once

#include "engine/Containers.h"
#include "protocol/ClanPrice.h"

class _TextData_CastleBuildingInfo {
public:
    int iStat = 0, iStatValue = 0; // the stat that this level raises, and by how much
    // What the next level costs the clan: gold and building material; 0 for the highest level.
    int iUpGold = 0, iUpMaterial = 0;
    int64_t Gold() const { return ClanPrice(iUpGold); }
    int64_t Material() const { return ClanPrice(iUpMaterial); }
};

class TextData_CastleBuildingInfo {
public:
    using Row = _TextData_CastleBuildingInfo;
    static constexpr int Buildings = 4, HighestLevel = 10;

    static TextData_CastleBuildingInfo& Table();
    bool ReadTextData(std::string_view text);
    // Buildings are counted from 0, levels from 1. Null for unknown ones.
    const Row* Find(int building, int level) const;

private:
    Dictionary<int, Row*> rows; // the key joins building and level
};
