// Collections of divine beasts and of transforms: who holds all of one gets stats.
#pragma once

#include "engine/Containers.h"

struct SpiritSet {
    int Index = 0;
    int Grade = 0; // 7 and 0 belong to an event
    std::string Name;
    List<int> Members;
    Dictionary<int, int> Stats;
};

class SpiritSets {
public:
    Dictionary<int, SpiritSet*> Rows;
    bool IsSujibEvent = false; // there are collections of an event

protected:
    bool Read(std::string_view text, std::string_view names); // the texts with the names begin so
};

class TextData_SinSuCollectionInfo : public SpiritSets {
public:
    bool ReadTextData(std::string_view text) { return Read(text, "TextData.SinSuCollectionInfo.SujibName"); }
};
class TextData_TransformCollectionInfo : public SpiritSets {
public:
    bool ReadTextData(std::string_view text) { return Read(text, "TextData.TransformCollection.Name"); }
};
