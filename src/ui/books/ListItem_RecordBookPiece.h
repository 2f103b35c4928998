// A piece of a record: covers its part of the picture until it is registered.
#pragma once

#include "ui/framework/ListItem.h"

class Image;

class ListItem_RecordBookPiece : public ListItem {
public:
    void ItemTypeSetting(int iPiece_Index, bool bActive); // registered or not; nothing is chosen then
    void ShowBlank();                                     // covers a part of the picture that no piece has
    void ClickItem();
    void SetSelected(bool on);
    bool OpenCheck() const { return bOpenCheck; }

    Ref<Image> _Img_Piece;

    ListItem_RecordBookPiece() : ListItem(Steps::EveryFrame) {}

protected:
    void LateStep() override; // glows while a finger rests on it

private:
    void ApplyVisual();

    bool bOpenCheck = false, isSelected = false, isHovered = false;
    float _lastClickTime = -1;
};
