/*
 * Adds a list of redrawn pieces to a yes/no question. ConfirmWin hands the callback to the base
 * dialog and keeps the ids and their kind; SetListItem later turns an id into a name and grade by
 * asking the panel that holds the redraws. Both buttons and Close end in Answer.
 */
#include "ui/draws/UICon_Confirm_EntireRegist.h"

#include "engine/ClassInfo.h"
#include "engine/template/Optional.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/TextColours.h"
#include "protocol/enums/Items.h"
#include "ui/draws/RedrawPanel.h"
#include "ui/draws/RedrawPiece.h"
#include "ui/draws/RedrawWindows.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/OpenWindows.h"

COMPONENT(Listitem_RegistListName, ListItem, FIELDS(_Text_Name), ACTIONS())
COMPONENT(UICon_Confirm_EntireRegist, NoticeDialog, FIELDS(Obj_ScrollRoot, _Scroll),
          ACTIONS(Click_LeftBtn, Click_RightBtn))
OPTIONAL(UICon_Confirm_EntireRegist, VarCon, Text_Var) // this window has a list in their place

void Listitem_RegistListName::SetName(const std::string& name, int grade) {
    _Text_Name->SetText(name);
    PaintInGrade(_Text_Name, grade);
}

void UICon_Confirm_EntireRegist::ConfirmWin(Delegate_ConfirmReceive_EntireRegist dele, const List<int>& idList,
                                            ConfirmType confirmType, const QuestionTexts& texts) {
    Show(enum_BtnType::TwoBtn, std::move(dele), texts);
    // The left button is "no" and the right one "yes", which must match the answers in
    // Click_LeftBtn and Click_RightBtn.
    NameButtons(texts.No, texts.Yes);
    _ConfirmType = confirmType;
    _List_TargetRedrawIds = idList;
    // An empty list hides the area, but the count is still set below, so it replaces that of an
    // earlier question.
    ShowPart(Obj_ScrollRoot, !idList.Empty());
    _Scroll->ScrollListSet(idList.Count());
}

// Asks the window with the list of redraws which piece an entry is; empty when the entry is gone.
static std::optional<RedrawPiece> PieceOf(ConfirmType kind, int redraw) {
    // Looked up again for each line, since the window may be gone by then. The line then shows the
    // bare id, such as #12.
    const auto panel = PartOf<RedrawPanel>(RedrawWindows::Of(kind));
    return panel ? RedrawPiece::Of(kind, panel->PieceIndexOf(redraw)) : std::nullopt;
}
void UICon_Confirm_EntireRegist::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<Listitem_RegistListName>();
    if (!row || !_List_TargetRedrawIds.Has(listArr)) return;
    const int redraw = _List_TargetRedrawIds[listArr];
    if (const std::optional<RedrawPiece> piece = PieceOf(_ConfirmType, redraw))
        row->SetName(piece->Name, piece->Grade);
    else
        row->SetName(fmt::format("#{}", redraw), ToInt(enum_ItemRank_Harvolen::Normal));
}

void UICon_Confirm_EntireRegist::Click_LeftBtn() {
    Answer(false, "Sound_UI_Cancle");
}
void UICon_Confirm_EntireRegist::Click_RightBtn() {
    Answer(true, "Sound_UI_Confirm");
}
// Goes through the left button, so closing takes the same path and plays the same sound as "no".
void UICon_Confirm_EntireRegist::Close() {
    Click_LeftBtn();
}
