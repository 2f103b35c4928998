// The older monster book, which counts kills. Its source is MonsterBooks.cpp.
#pragma once

#include "engine/Containers.h"

struct NpcBookInfo {
    int iKillCount = 0;
    std::string iAbllity, iStat; // the stats that it raises, and by how much; with "/" between them
};
class _TextData_NPCBookInfo {
public:
    int iNpcBook_Index = 0;
    int iNpcBook_Area = 0; // an AreaType; no warp leads to Spacial
    int iNpcBook_Type = 0, iNpcBook_NpcIndex = 0;
    Dictionary<int, NpcBookInfo> dic_NpcBookInfo; // by level: 0, which gives nothing yet, and 2 to 5
    int iNpcBok_WarpInfo = 0, iNpcBook_GroupNumber = 0, iNpcBook_BitNumber = 0;
};

class TextData_NPCBookInfo {
public:
    static constexpr int MostRows = 600; // that a packet of the server carries

    bool ReadTextData(std::string_view text);

    Dictionary<int, int> m_TapInfo; // the tabs of its window, each under its own number
    Dictionary<int, _TextData_NPCBookInfo*> m_dicTextData_NPCBookInfo;
    Dictionary<int, int> m_dicTextData_NPCBookInfo_Mapping; // rows by NPC
};
