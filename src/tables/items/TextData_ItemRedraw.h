// What it costs to draw something again. The price changes with each draw.
#pragma once

#include "engine/Containers.h"

class _TextData_ItemRedraw {
public:
    int iRedraw_Index = 0;
    std::string strRedraw_Name;
    int iRedraw_Type = 0; // ConfirmType
    int iRedraw_Group = 0, iRedraw_ItemIndex = 0, iRedraw_DrawPer = 0;
    List<int> iRedraw_ChangeCost; // the price of the first new draw, of the second and so on
};

class TextData_ItemRedraw {
public:
    bool ReadTextData(std::string_view text);
    // An empty row if the table has none for this item.
    const _TextData_ItemRedraw& GetTextDataItemRedraw(int iType, int iItemIndex) const;

    Dictionary<int, Dictionary<int, _TextData_ItemRedraw*>> m_dicTextData_Redraw; // by type and index
};
