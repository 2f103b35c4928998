// What the older windows join and collect: talismans, mounts, and sets of mounts.
#pragma once

#include "engine/Containers.h"

// Items that make their bearer stronger for a while. So many of a kind join to a better one.
class _TextData_BuJeogInfo {
public:
    static constexpr int Joined = 4;

    std::string strBuJeog_Name, strBuJeog_Icon;
    int iBuJeog_Grade = 0;
    int iBuJeog_Recipe = 0; // by which it is joined; 0 for the best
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
    static constexpr int FirstRate = 51; // from that stat on its values are percents

    bool ReadTextData(std::string_view text);
    static std::string GetStatName(int iStat); // these have numbers of their own; empty for others

    Dictionary<int, _TextData_CollectionInfo*> m_dicTextData_CollectionInfo;
};

TextData_BuJeogInfo& GetTextData_BuJeogInfo();
TextData_HorseInfo& GetTextData_HorseInfo();
TextData_CollectionInfo& GetTextData_CollectionInfo();
