/*
 * Leads the player through the choice of a new clan mark and sends the result. `step` decides
 * which parts are visible and what the confirm button does: Symbol leads to Border and then to
 * Result, while Picture leads straight to Result. The chosen numbers and imagePath hold the
 * choice, and DrawChosen turns them into images for the previews. Whatever changes the choice must
 * therefore redraw, as the clicks on marks do through ShowWhole and a click on a colour through
 * Tint.
 */
#include "ui/clans/Control_MunpaMarkChange.h"

#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/ClanMark.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/texts/Words.h"
#include "net/DEFINE_URL.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/TextData_MunpaLevelInfo.h"
#include "tables/clans/TextData_MunpaMarkColorInfo.h"
#include "ui/clans/Control_MunpaMark.h"
#include "ui/clans/MunpaManagementCon.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/RowPool.h"

COMPONENT(ListItem_MunpaMarkColor, ListItem, FIELDS(Img_ColorImage), ACTIONS(ClickColor))
COMPONENT(Control_MunpaMarkChange, UICon,
          FIELDS(SelectCon, SelectMarkCon, SelectMarkBgCon, CustomCon, CustomConBtn, MarkConfirmCon, List_MarkInner,
                 List_MarkOutline, List_Colors, Obj_SelectMark, Obj_SelectColor, Img_ConfirmInner, Img_ConfirmOutline,
                 Obj_ResultMark, Obj_ResultFlag, Img_ResultMarkInner, Img_ResultMarkOutline, Img_ResultFlagInner,
                 Img_ResultFlagOutline, displayImage, Obj_InfoText, control_ReadyMarks, Img_Found, Btn_Confirm,
                 Text_Confirm, Whole, Img_WholeInner, Img_WholeOutline, Obj_SampleTab),
          ACTIONS(ClickInnerMark, ClickOutlineMark, ClickShowFlagSample, ClickReadyMarks, ClickConfirm,
                  ClickCustomImage, ClickSelectGalleryImage, ClickFound, Close))

namespace {
// A single frame object serves a whole list: it is hung under the chosen entry, which takes it
// away from the former one. Position and scale are reset after the move, as Keep::Local would
// otherwise carry the old local values over to the new parent.
void PutOnto(const Ref<SceneObject>& mark, SceneObject& target) {
    mark->SetParent(&target, Keep::Local);
    mark->SetLocalPosition(Vector3::Zero);
    mark->SetLocalScale(Vector3::One);
    mark->SetActive(true);
}
void CopyLook(const Ref<Image>& from, const Ref<Image>& to) {
    to->SetSprite(from->GetSprite());
    to->SetColor(from->GetColor());
}
} // namespace

void ListItem_MunpaMarkColor::ClickColor() {
    // The cell doesn't know its panel, so it reaches it through the clan window.
    UICon_Munpa::Window().MunpaManageCon->control_MunpaMark->SelectColor(*this);
}

void Control_MunpaMarkChange::Open() {
    Reset();
    if (const auto* level =
            TextDataHolder::GetTextData_MunpaLevelInfo().m_dicTextData_MunpaLevelInfo.Get(Game().munpa_Level))
        ShowPart(CustomConBtn, !DEFINE_URL::munpa_upload_url.empty() && level->Opens(level->OwnPicture));
    // The cells need their indexes before LetChoose runs, because TickColor looks there for the
    // chosen colour.
    ShowColors();
    UICon::Open();
    LetChoose(Step::Symbol);
}
void Control_MunpaMarkChange::Close() {
    Reset();
    UICon::Close();
}
// The button says "next", and on the last step "done". While a picture is needed and none is chosen, the button is
// dark, and a press says so.
void Control_MunpaMarkChange::ShowConfirm() {
    SetLit(Btn_Confirm, step != Step::Picture || IsOwnPicture());
    enum { GoesOn, Ends };
    ShowPart(Text_Confirm[GoesOn], step != Step::Result);
    ShowPart(Text_Confirm[Ends], step == Step::Result);
}
void Control_MunpaMarkChange::Reset() {
    // Cleared first, since IsOwnPicture depends on it: the drawing further down then uses the
    // symbol and border instead of a picture that has been given up.
    imagePath.clear();
    ShowPart(Obj_SelectColor, false);
    ShowPart(control_ReadyMarks, false);
    ClickShowFlagSample(false);
    UIManager::instance->Select_ListItem(nullptr);
    iCurrentMarkIdx = iCurrentMarkBgIdx = iCurrentMarkColorIdx = iCurrentMarkBgColorIdx = 1;
    // Follows the reset of the numbers, so the lists return to the first colour before GoTo draws
    // the preview from them.
    Tint();
    GoTo(Step::Symbol);
}
void Control_MunpaMarkChange::ShowColors() {
    const auto colors = TextDataHolder::GetTextData_MunpaMarkColorInfo().m_dicTextData_MunpaMarkColorInfo.Values();
    ShowRows(List_Colors, colors.Count(), [&](int i, ListItem_MunpaMarkColor& cell) {
        cell.iIndex = colors[i]->iIndex;
        cell.Img_ColorImage->SetColor(ClanMark::ColorOf(cell.iIndex));
    });
}
void Control_MunpaMarkChange::TickColor() {
    // The border's colour counts only while the border is being chosen; in the other steps the
    // symbol's colour is taken.
    const int chosen = step == Step::Border ? iCurrentMarkBgColorIdx : iCurrentMarkColorIdx;
    // Hidden cells are passed over, as they may still carry an index from an earlier filling.
    for (const Ref<ListItem_MunpaMarkColor>& cell : List_Colors)
        if (IsShown(cell) && cell->iIndex == chosen) PutOnto(Obj_SelectColor, cell->Object());
}
// Draws all symbols and borders in the colours that the player has chosen.
void Control_MunpaMarkChange::Tint() {
    for (const Ref<Image>& mark : List_MarkInner) mark->SetColor(ClanMark::ColorOf(iCurrentMarkColorIdx));
    for (const Ref<Image>& mark : List_MarkOutline) mark->SetColor(ClanMark::ColorOf(iCurrentMarkBgColorIdx));
    ShowWhole();
}
void Control_MunpaMarkChange::ShowWhole() {
    ShowPart(Whole, IsChoosingPart());
    if (IsChoosingPart()) DrawChosen(Img_WholeInner, Img_WholeOutline);
}
void Control_MunpaMarkChange::DrawChosen(const Ref<Image>& inner, const Ref<Image>& outline) {
    if (IsOwnPicture()) {
        CopyLook(displayImage, inner);
        outline->SetSpriteName("BIN_ICON"); // the background of an own picture
        outline->SetColor(Color::White);
    } else {
        // The numbers count from 1 and the lists from 0: symbol 3 is List_MarkInner[2]. The colour
        // is copied from the list's image as well, so Tint must have run since the last change of
        // colour.
        CopyLook(List_MarkInner[iCurrentMarkIdx - 1], inner);
        CopyLook(List_MarkOutline[iCurrentMarkBgIdx - 1], outline);
    }
}

void Control_MunpaMarkChange::ClickInnerMark(int index) {
    // A number outside the list changes neither the frame nor the choice.
    if (!List_MarkInner.Has(index - 1)) return;
    PutOnto(Obj_SelectMark, List_MarkInner[index - 1]->Object());
    iCurrentMarkIdx = index;
    ShowWhole();
}
void Control_MunpaMarkChange::ClickOutlineMark(int index) {
    if (!List_MarkOutline.Has(index - 1)) return;
    PutOnto(Obj_SelectMark, List_MarkOutline[index - 1]->Object());
    iCurrentMarkBgIdx = index;
    ShowWhole();
}
void Control_MunpaMarkChange::SelectColor(const ListItem_MunpaMarkColor& listItem) {
    // In the other steps there is no part to colour, and a click has no effect.
    if (!IsChoosingPart()) return;
    PutOnto(Obj_SelectColor, listItem.Object());
    (step == Step::Border ? iCurrentMarkBgColorIdx : iCurrentMarkColorIdx) = listItem.iIndex;
    Tint();
}

// --- Steps

void Control_MunpaMarkChange::GoTo(Step next) {
    // Must come first: IsChoosingPart, ShowWhole and ShowConfirm all read `step`, and would
    // otherwise show the parts of the step just left.
    step = next;
    ShowPart(SelectCon, IsChoosingPart());
    ShowPart(SelectMarkCon, next == Step::Symbol);
    ShowPart(SelectMarkBgCon, next == Step::Border);
    ShowPart(CustomCon, next == Step::Picture);
    ShowPart(MarkConfirmCon, next == Step::Result);
    ShowWhole();
    ShowConfirm();
}
void Control_MunpaMarkChange::LetChoose(Step part) {
    GoTo(part);
    // Needs the new step, which tells whose colour to frame. The click that follows repeats the
    // present choice; it moves the shared frame into the list that is now visible and redraws the
    // preview.
    TickColor();
    if (part == Step::Border)
        ClickOutlineMark(iCurrentMarkBgIdx);
    else
        ClickInnerMark(iCurrentMarkIdx);
}

void Control_MunpaMarkChange::ClickReadyMarks() {
    control_ReadyMarks->Open();
}
void Control_MunpaMarkChange::ClickConfirm() {
    // An own picture and a symbol share the Result step, and there IsOwnPicture decides which of
    // the two requests goes out.
    switch (step) {
    case Step::Symbol:
        iCurrentMarkBgIdx = 1; // the choice of a border begins with the first one
        return LetChoose(Step::Border);
    case Step::Border: return SetConfirmIcon();
    case Step::Picture:
        if (!IsOwnPicture()) return ToastWords("Control_MunpaMarkChange.ClickConfirm.351.64");
        return SetConfirmIcon();
    case Step::Result:
        if (IsOwnPicture()) return SendPicture();
        // The server gets the numbers as they are, counted from 1, without the shift that the
        // lists need.
        return Game().networkMain->ChangeMunpaSymbol(iCurrentMarkIdx, iCurrentMarkBgIdx, iCurrentMarkColorIdx,
                                                     iCurrentMarkBgColorIdx);
    }
}
void Control_MunpaMarkChange::SetConfirmIcon() {
    const bool isCustom = IsOwnPicture();
    GoTo(Step::Result);
    // A player's own picture fills the whole frame; a symbol leaves room for its border.
    const float edge = isCustom ? 20 : 70;
    // The lower corner moves in by `edge` and the upper one by the same amount, hence the minus
    // sign below. With 70 the image is 140 narrower and lower than the area between its anchors,
    // with 20 only 40.
    Img_ConfirmInner->Object().Rectangle()->SetOffsetMin({edge, edge});
    Img_ConfirmInner->Object().Rectangle()->SetOffsetMax({-edge, -edge});
    ShowPart(Img_ConfirmOutline, !isCustom);
    DrawChosen(Img_ConfirmInner, Img_ConfirmOutline);
    // The last step begins with the mark alone. The call also draws that sample anew, which may
    // still show an earlier choice.
    ClickShowFlagSample(false);
}
void Control_MunpaMarkChange::ClickShowFlagSample(bool isFlag) {
    const Ref<Image>&inner = isFlag ? Img_ResultFlagInner : Img_ResultMarkInner,
          &outline = isFlag ? Img_ResultFlagOutline : Img_ResultMarkOutline;
    // Only the sample about to be shown is drawn. The other one keeps its old look until its tab
    // is pressed, which comes through here again.
    DrawChosen(inner, outline);
    // Comes after the drawing, so the images already have their new sprites when they are fitted.
    ClanMark::Fit(inner, outline, IsOwnPicture());
    ShowPart(Obj_ResultMark, !isFlag);
    ShowPart(Obj_ResultFlag, isFlag);
    enum { Mark, Flag };
    ShowPart(Obj_SampleTab[Mark], !isFlag);
    ShowPart(Obj_SampleTab[Flag], isFlag);
}
