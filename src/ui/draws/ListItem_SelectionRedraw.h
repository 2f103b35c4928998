// What the player can choose when something is drawn again by choice, and what has been chosen. Its source is
// UICon_Confirm_SelectionRedraw.cpp.
#pragma once

#include "ui/draws/RedrawPiece.h"
#include "ui/framework/ListItem.h"

class Image;
class Text;

class RedrawPieceRow : public ListItem {
public:
    Ref<Image> Image_Icon, Image_Bg;
    Ref<Text> Text_Name;
    Ref<SceneObject> Image_Possession; // the player has one
    int iRedrawIcon_Index = 0;         // 0: empty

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
    void SetListItem(ConfirmType type, int index); // an empty one doesn't light up under the mouse
    void ClickListItem() override;                 // takes it back
};
