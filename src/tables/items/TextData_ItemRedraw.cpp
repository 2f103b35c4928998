/*
 * Reads the prices for drawing things again, sorted by type and index, and finds the row for
 * something that was drawn. The name of a row comes from the localized texts, and IsFixed relies
 * on it.
 */
#include "tables/items/TextData_ItemRedraw.h"

#include "game/Localization.h"
#include "game/texts/Words.h"
#include "tables/TableReader.h"

TextData_ItemRedraw& TextDataHolder::GetTextData_ItemRedraw() {
    return Held<TextData_ItemRedraw>();
}
static const TableResource itemRedraw("Harvolen_ItemRedraw", TextDataHolder::GetTextData_ItemRedraw,
                                      &TextData_ItemRedraw::ReadTextData);

bool TextData_ItemRedraw::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::Any, [this](const TableRow& row) {
        enum Column { Type = 2, Cost1 = 6, End = 12 };
        auto* draw = NewRow<_TextData_ItemRedraw>();
        row.Read(0, draw->iRedraw_Index);
        row.Read(Type, draw->iRedraw_Type, draw->iRedraw_Group, draw->iRedraw_ItemIndex, draw->iRedraw_DrawPer);
        // Six prices, from columns 6 to 11: indexes 0 to 4 are the draws, 5 is the free choice.
        for (int column = Cost1; column < End; ++column) draw->iRedraw_ChangeCost.Add(row[column].Int());
        if (const auto* name = Localization::Find("TextData." + fmt::format("ItemRedraw.Name.{}", draw->iRedraw_Index)))
            draw->strRedraw_Name = *name;
        m_dicTextData_Redraw.Ensure(draw->iRedraw_Type).Set(draw->iRedraw_Index, draw);
    });
}
bool _TextData_ItemRedraw::IsFixed() const {
    // Compares localized texts, so both must have the same wording in each language.
    return strRedraw_Name == Words("SYSTEM.SINSU.CHECK_SINSU_NAME");
}
const _TextData_ItemRedraw& TextData_ItemRedraw::GetTextDataItemRedraw(int iType, int iItemIndex) const {
    // Static, so that the returned reference stays valid. Its price list is empty, and PriceAfter
    // gives 0.
    static const _TextData_ItemRedraw none;
    if (const auto* draws = m_dicTextData_Redraw.Find(iType))
        for (const auto& [index, draw] : *draws)
            if (draw->iRedraw_ItemIndex == iItemIndex) return *draw;
    return none;
}
