// One piece of a record's picture. It covers its part of the picture until it is registered.
#pragma once

#include "ui/framework/ListItem.h"

class Image;

class ListItem_RecordBookPiece : public ListItem {
public:
    // bActive: it is registered. The piece is no longer selected then.
    void ItemTypeSetting(int iPiece_Index, bool bActive);
    void ClickItem();
    void SetSelected(bool on);
    bool OpenCheck() const { return bOpenCheck; }

    Ref<Image> _Img_Piece;

    ListItem_RecordBookPiece() : ListItem(Steps::EveryFrame) {}

protected:
    void LateStep() override; // lights the piece up while a finger is on it

private:
    void ApplyVisual();

    bool bOpenCheck = false, isSelected = false, isHovered = false;
};
