// Collections of guardians and of transforms: the player who has all members of a collection gets its stats.
#pragma once

#include "engine/Containers.h"

struct SpiritSet {
    int Index = 0;
    int Grade = 0; // 0 and Limits::GradeOfFeasts belong to events
    std::string Name;
    List<int> Members;
    Dictionary<int, int> Stats; // how much is added to each
};

class SpiritSets {
public:
    Dictionary<int, SpiritSet*> Rows; // by index
    bool IsSujibEvent = false;        // whether the table has collections of the grade 0

protected:
    // names: the beginning of the text keys that name the collections.
    bool Read(std::string_view text, std::string_view names);
};

class TextData_SinSuCollectionInfo : public SpiritSets {
public:
    bool ReadTextData(std::string_view text) { return Read(text, "TextData.SinSuCollectionInfo.SujibName"); }
};
class TextData_TransformCollectionInfo : public SpiritSets {
public:
    bool ReadTextData(std::string_view text) { return Read(text, "TextData.TransformCollection.Name"); }
};
