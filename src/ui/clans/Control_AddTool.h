// What can be done with a member of the clan; a press on his row opens it there.
#pragma once

#include "ui/framework/UICon.h"

class Image;
class RectTransform;
class Text;
struct MunpaMemberData;

class Control_AddTool : public UICon {
public:
    static bool TellsOf(const MunpaMemberData& member); // more than the row
    using UICon::Open;
    void Open(uint32_t unique, const RectTransform& row);
    enum Tool { ChangeRank = 0, Exile = 5 };
    void ClickBtn(Tool tool);
    void Close() override;

    Ref<RectTransform> AddToolCon;
    Ref<Text> Text_Name, Text_Words; // what the member tells the others
    Ref<Image> Button_MemberClass, Button_Exile;

private:
    uint32_t ui32unique = 0; // of the member
};
