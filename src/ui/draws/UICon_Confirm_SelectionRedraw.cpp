/*
 * Lets the player put together a choice of pieces for a paid redraw and requests it. Open sets the
 * kind, price and grade; BuildCandidateList then gathers the indices that fit, and the scroll list
 * turns them into rows through SetListItem. Taps on the rows come back through RedrawWindow to
 * Choose and OnClick_CandidateRemove. Both change _selected together with the places in
 * _listitem_SelectedList, which must hold the same pieces, and end in ShowChoice. ClickGo hands
 * the request to the payment dialog.
 */
#include "ui/draws/UICon_Confirm_SelectionRedraw.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemRedraw.h"
#include "ui/draws/ListItem_Redraw.h"
#include "ui/draws/ListItem_SelectionRedraw.h"
#include "ui/draws/RedrawKinds.h"
#include "ui/draws/RedrawPiece.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/widgets/UICheckBox.h"

COMPONENT(RedrawPieceRow, ListItem, FIELDS(Image_Icon, Image_Bg, Text_Name, Image_Possession), ACTIONS())
COMPONENT(ListItem_SelectionRedraw, RedrawPieceRow, FIELDS(Text_Effect, Text_EffectValue, Obj_SelectedImg),
          ACTIONS(ClickListItem))
COMPONENT(ListItem_SelectionRedrawCandidate, RedrawPieceRow, FIELDS(), ACTIONS(ClickListItem))
COMPONENT(UICon_Confirm_SelectionRedraw, UICon,
          FIELDS(_Text_listTitle, Text_ConfirmDesc, Text_Cost, _InfinitScroll, _listitem_SelectedList,
                 Obj_FilterParents, _FilterBox, Button_Go),
          ACTIONS(ClickFilter, ClickGo))

// Only guardians and transforms fight, so only they can be filtered by their kind of attack.
static bool Fights(ConfirmType kind) {
    return kind == ConfirmType::Sinsu || kind == ConfirmType::Transform;
}

void UICon_Confirm_SelectionRedraw::Created() {
    UICon::Created();
    WorldDisableButtons.Add(Button_Go);
}
void UICon_Confirm_SelectionRedraw::Open(ConfirmType type, int index, int unique) {
    _type = type;
    iRedraw_Unique = unique;
    _selected.Clear();
    // Close clears _selected but not these places, which would otherwise still show the last
    // choice and leave Choose no free one.
    for (const auto& place : _listitem_SelectedList) place->Init();
    UICon::Open();
    for (const RedrawKind& kind : RedrawKinds::All)
        if (kind.Asked == type) _Text_listTitle->SetText(Words(kind.Title));
    WriteText(Text_ConfirmDesc, Words("UI.SELECTION_REDRAW.EXPLAIN"));
    const _TextData_ItemRedraw& costs =
        TextDataHolder::GetTextData_ItemRedraw().GetTextDataItemRedraw(ToInt(type), index);
    // The price doesn't depend on how often this entry was drawn again: it is the one the table
    // gives after MostRedraws.
    price = costs.PriceAfter(ListItem_Redraw::MostRedraws);
    PriceLook::ShowPrice(Text_Cost, price, enum_CostType::Gold);
    const std::optional<RedrawPiece> drawn = RedrawPiece::Of(type, index);
    // Must be set before BuildCandidateList compares grades. An unknown piece gives 0, so the list
    // then holds nothing above grade 0.
    _targetGrade = drawn ? drawn->Grade : 0;
    SetFilterBox(false);
    ShowPart(Obj_FilterParents, Fights(type));
    BuildCandidateList();
    ShowChoice();
}
void UICon_Confirm_SelectionRedraw::Close() {
    UICon::Close();
    _selected.Clear();
}

// --- The pieces that the player can choose

void UICon_Confirm_SelectionRedraw::BuildCandidateList() {
    // _InfoFilter outlives the window, so a filter set for guardians is still there when a kind
    // that doesn't fight is opened. It is ignored then, as its boxes are hidden and the player
    // couldn't undo it.
    const bool filters = _InfoFilter != 0 && Fights(_type);
    _candidates.Clear();
    for (int index : RedrawPiece::All(_type))
        if (const auto piece = RedrawPiece::Of(_type, index);
            piece && piece->Grade == _targetGrade && (!filters || piece->Attack == _InfoFilter))
            _candidates.Add(index);
    _InfinitScroll->ScrollListSet(_candidates.Count());
}
void UICon_Confirm_SelectionRedraw::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_SelectionRedraw>();
    if (!row || !_candidates.Has(listArr)) return;
    row->ListArr = listArr;
    row->SetListItem(_type, _candidates[listArr], _selected.Contains(_candidates[listArr]));
}
// Leaves _selected alone: a chosen piece that the new filter hides keeps its place and still
// counts towards Choices.
void UICon_Confirm_SelectionRedraw::ClickFilter(int filterIndex) {
    if (filterIndex == _InfoFilter) return;
    _InfoFilter = filterIndex;
    SetFilterBox(true);
    BuildCandidateList();
}
void UICon_Confirm_SelectionRedraw::SetFilterBox(bool isSound) {
    for (int i = 0; i < _FilterBox.Count(); ++i) _FilterBox[i]->SetCheck(i == _InfoFilter, isSound);
}

// --- The chosen pieces

void UICon_Confirm_SelectionRedraw::Choose(int itemIndex) {
    // Comes before the check for a full choice, so that tapping a chosen piece again does nothing
    // instead of showing the message.
    if (_selected.Contains(itemIndex)) return;
    if (_selected.Count() >= Choices)
        return GameScreen::Toast(ReplaceAll(Words("UICon_Confirm_SelectionRedraw.Full"), "<COUNT>", ToText(Choices)));
    _selected.Add(itemIndex);
    // A place is free while its index is 0, and the first free one is taken. With A, B and C
    // chosen, removing B and choosing D puts D in the middle, so the places needn't follow the
    // order of _selected.
    if (auto* free = _listitem_SelectedList.Find([](const auto& place) { return place->iRedrawIcon_Index == 0; }))
        (*free)->SetListItem(_type, itemIndex);
    ShowChoice();
}
void UICon_Confirm_SelectionRedraw::OnClick_CandidateRemove(int itemIndex) {
    // A tap on an empty place ends here, as its index 0 isn't among the chosen ones.
    if (!_selected.Remove(itemIndex)) return;
    if (auto* place =
            _listitem_SelectedList.Find([itemIndex](const auto& each) { return each->iRedrawIcon_Index == itemIndex; }))
        (*place)->Init();
    ShowChoice();
}
void UICon_Confirm_SelectionRedraw::ShowChoice() {
    SetUsable(Button_Go, _selected.Count() == Choices);
    _InfinitScroll->RefreshListItem(true);
}
void UICon_Confirm_SelectionRedraw::ClickGo() {
    if (_selected.Count() != Choices) return;
    // Reads the fields when it is called, not when the button is clicked, so _selected must still
    // hold the choice when the dialog calls it.
    const auto send = [this] { Game().networkMain->SendSelectRedraw(ToInt(_type), iRedraw_Unique, _selected); };
    Dialogs::Pay(price, enum_CostType::Gold, {this, send});
}

// --- Rows

static Ref<UICon_Confirm_SelectionRedraw> RedrawWindow() {
    // Rows look the window up at each tap instead of keeping a reference, and do nothing if it
    // isn't found.
    return UIManager::instance->Find<UICon_Confirm_SelectionRedraw>(enum_UICon::UICon_Confirm_SelectionRedraw);
}

std::optional<RedrawPiece> RedrawPieceRow::ShowPiece(ConfirmType type, int index) {
    // Noted even if no piece is found, as taps and the search for a free place go by this index.
    iRedrawIcon_Index = index;
    const std::optional<RedrawPiece> piece = RedrawPiece::Of(type, index);
    ShowPart(Image_Icon, piece.has_value());
    ShowPart(Image_Possession, piece && piece->IsHeld);
    if (piece) {
        piece->Show(Image_Icon, Image_Bg, Text_Name);
    } else {
        // Rows and places are used again for other pieces, so an empty one must overwrite the
        // background and name of the last.
        Image_Bg->SetSprite(UIManager::instance->GetSprite("Slot", AtlasType::BundleUIAtlas));
        Text_Name->SetText("");
    }
    return piece;
}
void ListItem_SelectionRedraw::SetListItem(ConfirmType type, int itemIndex, bool isSelected) {
    // Without a piece, a default one supplies the stats, so the texts of the row's last piece
    // don't stay.
    RedrawPiece::ShowStats(ShowPiece(type, itemIndex).value_or(RedrawPiece()).Stats, Text_Effect, Text_EffectValue);
    ShowPart(Obj_SelectedImg, isSelected);
}
void ListItem_SelectionRedraw::ClickListItem() {
    if (const auto window = RedrawWindow()) window->Choose(iRedrawIcon_Index);
}
void ListItem_SelectionRedrawCandidate::SetListItem(ConfirmType type, int index) {
    const bool isFilled = ShowPiece(type, index).has_value();
    // Only a filled place reacts to taps. The search includes inactive children, so the button is
    // found even while it is hidden.
    if (const auto button = Object().GetComponentInChildren<Button>(true))
        button->GetComponent<Image>()->TakesTouches = isFilled;
}
void ListItem_SelectionRedrawCandidate::ClickListItem() {
    if (const auto window = RedrawWindow()) window->OnClick_CandidateRemove(iRedrawIcon_Index);
}
