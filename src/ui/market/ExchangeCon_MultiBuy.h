// Buys several sales of an item, one after another.
#pragma once

#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class ExchangeCon_SaleList;
class ExchangeItemData_New;
class Image;
class InfinitScroll;
class ItemIcon_New;
class Text;
enum class enumBuy_State : int32_t;

class ListItem_Exchange_MultiBuy : public ListItem {
public:
    using Sale = std::shared_ptr<ExchangeItemData_New>;
    void Set(const Sale& data);
    void Success(int result); // shows the result of the purchase; 0: bought
    void ClickException();    // takes the sale out of the list
    void AdjustFontSize();
    bool IsTextWithinBounds(float width, float height) const;

    Ref<ItemIcon_New> itemIcon;
    Ref<Text> Text_Name, Text_Price, Text_Each_Price;
    Ref<Image> Image_Button; // the button that takes the sale out; later it shows the result
    int minFontSize = 20, maxFontSize = 28;
    Sale _data;
};

class ExchangeCon_MultiBuy : public UICon {
public:
    using Sale = ListItem_Exchange_MultiBuy::Sale;
    // This is the list of ExchangeCon_SaleList itself, so changes there are also seen here.
    using Sales = std::shared_ptr<List<Sale>>;
    void Open(const Sales& exchangeItemData_News);
    void Close() override;
    void ClickCancle();
    void ClickBuy();
    void EscapeClose(); // does nothing while a purchase is running
    void ClickListItem(const Ref<ListItem_Exchange_MultiBuy>& row);
    void ExchangePurchaseResult(int Result);
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    enumBuy_State eBuy_State{};
    Ref<ExchangeCon_SaleList> SaleList;
    Sales _exchangeItemData_News;
    int64_t SumPrice = 0;
    RunningRoutine Process;                        // the purchase that is running
    uint32_t ResultProcessing_ReadyItemUnique = 0; // the sale that is being bought
    Dictionary<uint32_t, int> Dic_Process_Result;  // the result for each sale; -1 until the answer has come

    Ref<SceneObject> _Obj_LeftButton, _Obj_OnRightButton_Image_Gold;
    Ref<Text> Text_Help, Text_NeedMoney, Text_RightButton;
    Ref<Image> Image_Button;
    Ref<InfinitScroll> _infinitScroll;

private:
    using UICon::ClickListItem;
    using UICon::Open;
    Routine Exchanging();
    Routine Processing(Sale data);
    Routine AskFor(uint32_t sale); // sends the request, and ends when there is an answer, or when none will come
    void ShowButton(const char* sprite, const char* text, bool takesTouches);
};
