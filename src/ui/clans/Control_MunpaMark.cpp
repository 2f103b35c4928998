/*
 * Offers the ready-made marks from the table and sends the chosen one as the clan's new mark.
 * ShowReadyMarks fills the rows and gives each a callback; a press on a row runs it, and here it
 * leads to MarkSelect, which remembers the index and draws the large preview. ClickConfirm asks
 * the player first and sends the mark only if he agrees.
 */
#include "ui/clans/Control_MunpaMark.h"

#include "engine/ui/Image.h"
#include "game/ClanMark.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "protocol/Structures.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/TextData_MunpaMarkColorInfo.h"
#include "ui/framework/RowPool.h"

COMPONENT(ListItem_Munpa_Mark, ListItem, FIELDS(Image_Mark, Image_MarkOutline), ACTIONS(ClickMark))
COMPONENT(Control_MunpaMark, UICon, FIELDS(list_ListItem_Munpa_Mark, Image_SelectedMark, Image_SelectedMarkBg),
          ACTIONS(ClickConfirm, Close))

static const auto& ReadyMarks() {
    return TextDataHolder::GetTextData_MunpaMarkPreset().m_dicTextData_MunpaMarkPresetInfo;
}

// The index must be a key of the table, since the entry is used without a check.
stMunpaSymbolInfo ReadyMark(int index) {
    const _TextData_MunpaMarkPreset& preset = *ReadyMarks()[index];
    stMunpaSymbolInfo mark;
    mark._i32SymbolIndex = preset.strInnerImage;
    mark._i32borderIndex = preset.strOutlineImage;
    mark._i32Color = preset.iInnerColorCode;
    mark._i32borderColor = preset.iOutlineColorCode;
    return mark;
}
void ShowReadyMarks(List<Ref<ListItem_Munpa_Mark>>& rows,
                    const std::function<void(const ListItem_Munpa_Mark&)>& choose) {
    const auto marks = ReadyMarks().Keys();
    ShowRows(rows, marks.Count(), [&](int i, ListItem_Munpa_Mark& row) {
        row.MarkIDX = marks[i];
        // Set anew on each filling, so a row that is used again reports to the present caller.
        row.Chosen = choose;
        ClanMark::DrawPreset(ReadyMark(marks[i]), row.Image_Mark, row.Image_MarkOutline);
    });
    // Makes sure that a choice exists before the player presses anything. An empty table has no
    // first row, and `choose` isn't called.
    if (!marks.Empty()) choose(*rows.First());
}
void ListItem_Munpa_Mark::ClickMark() {
    // Calling an empty std::function would throw, so a row that has no callback ignores the press.
    if (Chosen) Chosen(*this);
}

void Control_MunpaMark::Open() {
    UICon::Open();
    ShowReadyMarks(list_ListItem_Munpa_Mark, [this](const ListItem_Munpa_Mark& row) { MarkSelect(row); });
}
void Control_MunpaMark::MarkSelect(const ListItem_Munpa_Mark& row) {
    UIManager::instance->Select_ListItem(&row.Object());
    iMunpaMark = row.MarkIDX;
    ClanMark::DrawPreset(ReadyMark(iMunpaMark), Image_SelectedMark, Image_SelectedMarkBg);
}
void Control_MunpaMark::ClickConfirm() {
    // The mark is captured by value, so the answer applies to the one that was chosen when the
    // question appeared.
    const auto answer = [this, mark = ReadyMark(iMunpaMark)](bool confirm) {
        if (confirm)
            Game().networkMain->ChangeMunpaSymbol(mark._i32SymbolIndex, mark._i32borderIndex, mark._i32Color,
                                                  mark._i32borderColor);
        else
            Close(); // the clan keeps its mark
    };
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, {this, answer},
                                          Words("Control_MunpaMark.ClickConfirm.65.85"));
}
