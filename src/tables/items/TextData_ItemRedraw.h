// What it costs to draw something again. The price changes with each draw.
#pragma once

#include "engine/Containers.h"

class _TextData_ItemRedraw {
public:
    int iRedraw_Index = 0;
    std::string strRedraw_Name;                 // TextData.ItemRedraw.Name. and its index; empty if there is none
    int iRedraw_Type = 0;                       // ConfirmType
    int iRedraw_ItemIndex = 0;                  // what can be drawn again: a mount, guardian, stone or transform
    int iRedraw_Group = 0, iRedraw_DrawPer = 0; // not used
    // The prices in diamonds of the five draws, one after the other, and at last that of choosing freely.
    List<int> iRedraw_ChangeCost;
    bool IsFixed() const; // can't be drawn again at any price: the texts say so in place of a name
    // The price when it has been drawn again so often; 0 if there is none.
    int PriceAfter(int draws) const { return iRedraw_ChangeCost.Has(draws) ? iRedraw_ChangeCost[draws] : 0; }
};

class TextData_ItemRedraw {
public:
    bool ReadTextData(std::string_view text);
    // iType is a ConfirmType, iItemIndex what was drawn. An empty row if the table has none for it.
    const _TextData_ItemRedraw& GetTextDataItemRedraw(int iType, int iItemIndex) const;

    Dictionary<int, Dictionary<int, _TextData_ItemRedraw*>> m_dicTextData_Redraw; // by type and index
};
