// The four buildings of a castle. Each makes the whole clan that holds it stronger, the more with every level.
#pragma once

#include "engine/Containers.h"

class _TextData_CastleBuildingInfo {
public:
    int iStat = 0, iStatValue = 0;    // what the level gives
    int iUpGold = 0, iUpMaterial = 0; // what the next one costs the clan; 0 for the highest
};

class TextData_CastleBuildingInfo {
public:
    using Row = _TextData_CastleBuildingInfo;
    static constexpr int Buildings = 4, HighestLevel = 10;

    static TextData_CastleBuildingInfo& All();
    bool ReadTextData(std::string_view text);
    const Row* Find(int building, int level) const; // null without one

private:
    Dictionary<int, Row*> rows; // by building and level in one number
};
