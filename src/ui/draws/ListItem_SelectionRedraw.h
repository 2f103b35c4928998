// Two rows of the window in which the player chooses what a redraw can bring: a piece that he can choose, and one that
// he has chosen. Their source is UICon_Confirm_SelectionRedraw.cpp.
#pragma once

#include "ui/draws/RedrawPiece.h"
#include "ui/framework/ListItem.h"

class Image;
class Text;

class RedrawPieceRow : public ListItem {
public:
    Ref<Image> Image_Icon, Image_Bg;
    Ref<Text> Text_Name;
    Ref<SceneObject> Image_Possession; // marks pieces that the player owns
    int iRedrawIcon_Index = 0;         // the piece's index; 0 while the row is empty

protected:
    std::optional<RedrawPiece> ShowPiece(ConfirmType type, int index);
};

class ListItem_SelectionRedraw : public RedrawPieceRow {
public:
    void SetListItem(ConfirmType type, int itemIndex, bool isSelected);
    void ClickListItem() override;

    Ref<Text> Text_Effect, Text_EffectValue;
    Ref<SceneObject> Obj_SelectedImg;
};

class ListItem_SelectionRedrawCandidate : public RedrawPieceRow {
public:
    void Init() { SetListItem({}, 0); }
    // Index 0 empties the row; an empty row doesn't light up under the mouse.
    void SetListItem(ConfirmType type, int index);
    void ClickListItem() override; // removes the piece from the chosen ones
};
