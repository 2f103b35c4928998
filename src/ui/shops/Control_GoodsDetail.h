// The details of goods in the cash shop, with their price. The player chooses here how many he buys.
#pragma once

#include "engine/Math.h"
#include "ui/framework/UICon.h"

class Image;
class InputField;
class ListItem_CashShop;
class ListItem_GoodsDetail;
class RectTransform;
class Text;
class UICon_CashShop;
class _TextData_CashShop;

class Control_GoodsDetail : public UICon {
public:
    using UICon::Open;
    void Open(const Ref<ListItem_CashShop>& Purchased_ListItem, int cidx); // cidx: the goods' row in the shop table

    void CountPlus(int plus);
    void CountMonus(); // one less
    void CountInit();  // a single one
    void OnInputCountEndEdit(const std::string& text);

    void ClickBuy();
    void BuyCashShopResult(); // called when something was bought: counts the purchase, and shows what has changed

    const _TextData_CashShop* _CSInfo = nullptr; // the goods; _ListItem is their row in the shop
    Ref<ListItem_CashShop> _ListItem;
    int _Count = 1, iMaxCount = 1;

    Ref<Text> Text_Name, Text_LimitCnt, Text_Price, Text_Sale, Text_MyMoney, Text_FreeDia, Text_Mileage, Text_MoneyType,
        Text_Expain, Text_Warning;
    List<Ref<Image>> Image_PriceIcon;
    List<Ref<Button>> ControlCountBtns;
    Ref<SceneObject> Image_Sale, InitCountObj, Obj_MyMoeny, Obj_MileageCon, IconContainer, CashShop_Prefab_Image_Icon,
        Obj_Contents; // lists what they hold
    Ref<InputField> Input_Count;
    List<Ref<SceneObject>> Go_Texts;
    Ref<Button> Button_Purchase;
    Ref<RectTransform> rect_Expain, Rect_PopUp, Rect_PriceCon, Rect_Warning;
    List<Ref<ListItem_GoodsDetail>> list_GoodsDetail;

protected:
    void Created() override;

private:
    bool BuyCheck() const; // true if something limits who may buy the goods, or how often
    int64_t PriceFor(int count) const;
    int64_t MileageFor(int count) const;
    int MostAtOnce() const;
    void ShowSale(); // by how much the goods cost less now
    void ShowIcon();
    void ShowExplanation();
    void ShowWarning();
    void ShowPayment(); // shows how many free and how many paid diamonds are spent
    void Arrange();
    void Want(int count);       // chooses this number, or the most that can be bought at once
    void Afford(int count);     // chooses this number, or as many as the player can pay
    void SetCnt();              // shows the number, the price and the mileage
    std::string WhyNot() const; // why he can't buy so many; empty if he may try
    void NoteForAnswer(UICon_CashShop& shop) const;
    void Buy() const;
};
