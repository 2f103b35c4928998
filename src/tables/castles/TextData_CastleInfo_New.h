// The castles that clans fight for.
#pragma once

#include "engine/Containers.h"

class _TextData_CastleInfo_New {
public:
    std::string Name() const; // what the windows call the castle

    int iCastle_Index = 0;
    std::string strCastle_Name; // for the castle of servers, Name has another one on each group of servers
    std::string strCastle_Image;
    int iCastle_LimitCost = 0; // the coins that a declaration of war costs
    int iCastle_Type = 0;      // HomeCastle or CastleOfServers
    int iCastle_MapIndex = 0;  // the map on which the battle takes place
    // Not used.
    std::string strCastle_NameKey, strCastle_MiniMap, strCastle_FlagImage;
    int iCastle_MaxCost = 0, iCastle_DungeonIndex = 0, iCastle_DungeonMapIndex = 0, iCastle_WinReward = 0,
        iCastle_LoseReward = 0;
};

class TextData_CastleInfo_New {
public:
    using Row = _TextData_CastleInfo_New;

    bool ReadTextData_New(std::string_view text);
    const Row* Find(int index) const { return m_dicTextData_CastleInfo_New.Get(index); }
    int GetFirstCastleIndex() const;         // 0: the table has no castle
    int GetFirstWorldIndex() const;          // the first castle of servers; 0: there is none
    static std::string GetWorldCastleName(); // with the name of this group of servers

    Dictionary<int, Row*> m_dicTextData_CastleInfo_New;
    Dictionary<int, Dictionary<int, Row*>> m_dicTextData_CastleTypeInfo_New; // by kind, then by index
};
