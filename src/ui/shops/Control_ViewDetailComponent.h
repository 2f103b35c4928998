// Explains goods of the cash shop: in general, what their package holds for the player's class, and what they do.
#pragma once

#include "ui/framework/UICon.h"

class RectTransform;
class Text;

class Control_ViewDetailComponent : public UICon {
public:
    using UICon::Open;
    void Open(int index);
    void SetExplain(int index); // index: an item's row in the item table

    Ref<Text> Text_ExplainMain, Text_ItemName, Text_ExplainEFF;
    Ref<RectTransform> Content;
};
