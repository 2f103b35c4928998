// The rows of the older market. Each counts down to the end of its sale.
#pragma once

#include "ui/framework/CountDown.h"
#include "ui/framework/ListItem.h"

class Image;
class ItemIcon;
class Text;

struct ExchangeItemData;

// What the rows of both lists show of a sale.
class SaleRow : public ListItem {
public:
    // shows all but the time that is left. False when the item isn't known; then the row is hidden.
    bool Show(const ExchangeItemData& sale);

    Ref<Text> Text_Name, Text_Cnt, Text_CntName, Text_Job, Text_TotalDia, Text_EachDia, Text_Time;
    Ref<::ItemIcon> ItemIcon;
    uint32_t ProductID = 0; // 0: the row is empty

protected:
    // The keys of the texts before the price of one piece, see ExchangeItemData::PriceOfOne.
    SaleRow(const char* beforeEach, const char* beforeSmall) : beforeEach(beforeEach), beforeSmall(beforeSmall) {}

    CountDown remaining;

private:
    const char *beforeEach, *beforeSmall;
};

// A sale of another player.
class ListItem_Exchange_Search : public SaleRow {
public:
    void ClickListItem() override;
    void SetTime(uint32_t uLimitT); // uLimitT: when the sale ends, in server time
    void DeleteListItem();          // the sale is over, or the item is bought

    ListItem_Exchange_Search();
};

// The same for lists of the newer market window: a press hands the row to that.
class ListItem_Exchange_Purchase : public ListItem_Exchange_Search {
public:
    void ClickListItem() override;
};

// A sale of the player himself. Its button ends the sale, or collects the item or the money once it is over.
class ListItem_Exchange_MyRegist : public SaleRow {
public:
    void ClickButton();
    void SetTime(uint32_t uLimitT);
    void TimeOff(const std::string& strExplain); // shows this text in place of the time that is left

    Ref<Text> Text_BtnMyRegist;
    Ref<Image> Button_Type1_MyRegist;

    ListItem_Exchange_MyRegist();
};
