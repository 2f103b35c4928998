// The rows of the older market. Each counts down to the end of its sale.
#pragma once

#include "engine/Component.h"
#include "ui/framework/CountDown.h"

class Image;
class ItemIcon;
class Text;

// What others sell.
class ListItem_Exchange_Search : public Component {
public:
    void ClickListItem();
    void SetTime(uint32_t uLimitT); // in server time
    void DeleteListItem();          // it is gone

    Ref<Text> Text_Name, Text_Cnt, Text_Job, Text_TotalDia, Text_EachDia, Text_Time;
    Ref<::ItemIcon> ItemIcon;
    uint32_t ProductID = 0; // 0 empty

    ListItem_Exchange_Search() : Component(Steps::None) {}

private:
    CountDown remaining;
};

// What the player sells, with the one thing that can be done about it.
class ListItem_Exchange_MyRegist : public Component {
public:
    void ClickButton();
    void SetTime(uint32_t uLimitT);
    void TimeOff(const std::string& strExplain); // tells that instead of a time

    Ref<Text> Text_Name, Text_Cnt, Text_Job, Text_TotalDia, Text_EachDia, Text_Time, Text_BtnMyRegist;
    Ref<::ItemIcon> ItemIcon;
    Ref<Image> Button_Type1_MyRegist;
    uint32_t ProductID = 0;

    ListItem_Exchange_MyRegist() : Component(Steps::None) {}

private:
    CountDown remaining;
};
