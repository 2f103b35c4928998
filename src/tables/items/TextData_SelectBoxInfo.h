// Boxes from which the player chooses one item.
#pragma once

#include "engine/Containers.h"

class _TextData_SelectBoxInfo {
public:
    int _i32Index = 0;
    List<int> _List_i32_ItemIndex; // the items to choose from
    List<int> _List_i32_ItemCount; // how many of each; for equipment, which comes as a single piece, its enhancement
    int PiecesOf(int place) const; // of the item at this place of the lists
    List<bool> _List_i32_ItemBounType;
};
class TextData_SelectBoxInfo {
public:
    bool ReadTextData(std::string_view text);
    Dictionary<int, _TextData_SelectBoxInfo*> m_dicTextData_SelectBoxInfo;
};
