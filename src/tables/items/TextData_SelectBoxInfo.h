// Boxes from which the player chooses one item.
#pragma once

#include "engine/Containers.h"

class _TextData_SelectBoxInfo {
public:
    int _i32Index = 0;
    // Each item to choose from has the same place in these three lists.
    List<int> _List_i32_ItemIndex;
    List<int> _List_i32_ItemCount;     // how many of it; for equipment, which comes as a single piece, its enhancement
    List<bool> _List_i32_ItemBounType; // whether it comes bound
    int PiecesOf(int place) const;     // one of equipment
};
class TextData_SelectBoxInfo {
public:
    bool ReadTextData(std::string_view text);
    Dictionary<int, _TextData_SelectBoxInfo*> m_dicTextData_SelectBoxInfo;
};
