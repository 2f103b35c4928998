// The older monster book, which counts kills. The source file is MonsterBooks.cpp.
#pragma once

#include "engine/Containers.h"

#include <map>

struct NpcBookInfo {
    int iKillCount = 0;
    List<int> iAbllity, iStat; // the stats, and by how much each is raised; places without a stat hold 0
};
class _TextData_NPCBookInfo {
public:
    int iNpcBook_Index = 0;
    int iNpcBook_Area = 0; // an AreaType; players can't warp to monsters of the area Spacial
    int iNpcBook_Type = 0; // how strong the monster is, from 0; the texts for it count from 1
    int iNpcBook_NpcIndex = 0;
    Dictionary<int, NpcBookInfo> dic_NpcBookInfo; // by the level of the entry: 0, which raises nothing, and 2 to 5
    int iNpcBok_WarpInfo = 0, iNpcBook_GroupNumber = 0, iNpcBook_BitNumber = 0; // not used
    // The map where the monster lives, if others in the book have its name; otherwise 0.
    int Map = 0;
};

class TextData_NPCBookInfo {
public:
    static constexpr int MostRows = 600; // as many as the server's message has room for

    bool ReadTextData(std::string_view text);

    std::map<int, List<int>> m_TapInfo; // the rows of each area, in the order in which the window lists them
    Dictionary<int, _TextData_NPCBookInfo*> m_dicTextData_NPCBookInfo;
    Dictionary<int, int> m_dicTextData_NPCBookInfo_Mapping; // the row of each NPC
};
