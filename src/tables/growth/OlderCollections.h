// Tables for the older windows where the player joins talismans and collects mounts.
#pragma once

#include "engine/Containers.h"

// Talismans: items that make the player stronger for a while. Several of the same kind (Joined) can be joined to a
// better one.
class _TextData_BuJeogInfo {
public:
    static constexpr int Joined = 4;

    std::string strBuJeog_Name, strBuJeog_Icon;
    int iBuJeog_Grade = 0;
    int iBuJeog_Recipe = 0; // the recipe that joins it to a better one; 0: it is the best already
};
class TextData_BuJeogInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_BuJeogInfo*> m_dicTextData_BuJeogInfo; // by item
};

// Each tablet stands for a mount.
class _TextData_HorseInfo {
public:
    std::string strHorse_Name, strHorse_Icon;
    int iHorse_Grade = 0;
    Dictionary<int, int> dicHorse_Stats;
};
class TextData_HorseInfo {
public:
    Dictionary<int, _TextData_HorseInfo*> m_dicTextData_HorseInfo; // by tablet
};

class _TextData_CollectionInfo {
public:
    std::string strCollection_Name;
    List<int> listCollection_Require; // mounts
    Dictionary<int, int> dicCollection_Stats;
};
class TextData_CollectionInfo {
public:
    bool ReadTextData(std::string_view text);
    // The stats of these sets have a numbering of their own, see protocol/MountStats.h; empty for an unknown one.
    static std::string GetStatName(int iStat);

    Dictionary<int, _TextData_CollectionInfo*> m_dicTextData_CollectionInfo;
};

TextData_BuJeogInfo& GetTextData_BuJeogInfo();
TextData_HorseInfo& GetTextData_HorseInfo();
TextData_CollectionInfo& GetTextData_CollectionInfo();
