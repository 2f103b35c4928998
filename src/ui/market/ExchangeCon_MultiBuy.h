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

// How far the client is in buying many sales one after another.
enum class enumBuy_State : int32_t { Ready = 0, Processing = 1, End = 2 };

class ListItem_Exchange_MultiBuy : public ListItem {
public:
    using Sale = std::shared_ptr<ExchangeItemData_New>;
    void Set(const Sale& data);
    void Success(int result); // shows the result of the purchase; 0: bought
    void ClickException();    // takes the sale out of the list
    void AdjustFontSize();    // writes the name with the largest letters with which it fits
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
    void Open(const List<Sale>& exchangeItemData_News);
    void Close() override;
    void ClickCancle();
    void ClickBuy();
    void ClickListItem(const Ref<ListItem_Exchange_MultiBuy>& row); // takes a sale out, unless the purchase has begun
    void ExchangePurchaseResult(int Result);                        // of the sale that is being bought; 0: bought
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    enumBuy_State eBuy_State{};
    Ref<ExchangeCon_SaleList> SaleList; // where the player has chosen the sales
    List<Sale> _exchangeItemData_News;
    int64_t SumPrice = 0;
    RunningRoutine Process;                        // buys them
    uint32_t ResultProcessing_ReadyItemUnique = 0; // the sale that is being bought; 0 for none
    static constexpr int NoAnswer = -1;
    Dictionary<uint32_t, int> Dic_Process_Result; // by sale: the server's result, or NoAnswer

    Ref<SceneObject> _Obj_LeftButton, _Obj_OnRightButton_Image_Gold;
    Ref<Text> Text_Help, Text_NeedMoney, Text_RightButton;
    Ref<Image> Image_Button;
    Ref<InfinitScroll> _infinitScroll;

private:
    using UICon::ClickListItem;
    using UICon::Open;
    void ShowChosen();
    Routine Exchanging();
    Routine Processing(uint32_t sale); // buys one sale; ends when there is an answer, or when none will come
    void ShowButton(const char* sprite, const char* text, bool takesTouches);
};
