// The rows of the older market. Each counts down to the end of its sale.
#pragma once

#include "engine/Component.h"
#include "ui/framework/CountDown.h"

class Image;
class ItemIcon;
class Text;

struct ExchangeItemData;

// What both kinds of rows show of a sale.
class SaleRow : public Component {
public:
    bool Show(const ExchangeItemData& sale); // all but its time; false, and hidden, for an item that isn't known

    Ref<Text> Text_Name, Text_Cnt, Text_CntName, Text_Job, Text_TotalDia, Text_EachDia, Text_Time;
    Ref<::ItemIcon> ItemIcon;
    uint32_t ProductID = 0; // 0 empty

    SaleRow() : Component(Steps::None) {}

protected:
    virtual const char* BeforeEach(bool isSmall) const = 0; // the key of what opens the bracket with a piece's price
    CountDown remaining;
};

// What others sell.
class ListItem_Exchange_Search : public SaleRow {
public:
    void ClickListItem();
    void SetTime(uint32_t uLimitT); // in server time
    void DeleteListItem();          // it is gone

protected:
    const char* BeforeEach(bool isSmall) const override;
};

// What the player sells, with the one thing that can be done about it.
class ListItem_Exchange_MyRegist : public SaleRow {
public:
    void ClickButton();
    void SetTime(uint32_t uLimitT);
    void TimeOff(const std::string& strExplain); // tells that instead of a time

    Ref<Text> Text_BtnMyRegist;
    Ref<Image> Button_Type1_MyRegist;

protected:
    const char* BeforeEach(bool isSmall) const override;
};
