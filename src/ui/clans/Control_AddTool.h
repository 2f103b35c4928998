// A popup for a member of the clan, with what can be done with him. A press on the member's row opens it beside the
// row.
#pragma once

#include "ui/framework/UICon.h"

class Image;
class RectTransform;
class Text;

class Control_AddTool : public UICon {
public:
    using UICon::Open;
    void Open(uint32_t unique, const RectTransform& row);
    enum Tool { ChangeRank = 0, Exile = 5 };
    void ClickBtn(Tool tool);
    void Close() override;

    Ref<RectTransform> AddToolCon;
    Ref<Text> Text_Name, Text_Words; // the member's message to the others
    Ref<Image> Button_MemberClass, Button_Exile;

private:
    uint32_t ui32unique = 0; // the member's number
};
