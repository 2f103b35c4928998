// Shows some goods of the cash shop and buys them, as many as the player wants, may have and can pay.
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
    void Open(const Ref<ListItem_CashShop>& Purchased_ListItem, int cidx);

    void CountPlus(int plus);
    void CountMonus(); // one less
    void CountInit();  // a single one
    void OnInputCountEndEdit(const std::string& text);

    void ClickBuy();
    // It was bought: counts it where only so many may be had, and then shows what has changed.
    void BuyCashCount_Limit();
    void BuyCashShopResult();

    const _TextData_CashShop* _CSInfo = nullptr; // the goods, and their row in the shop
    Ref<ListItem_CashShop> _ListItem;
    int _Count = 1, iMaxCount = 1;

    Ref<Text> Text_Name, Text_LimitCnt, Text_Price, Text_Sale, Text_MyMoney, Text_FreeDia, Text_Mileage, Text_MoneyType,
        Text_Expain, Text_Warning;
    List<Ref<Image>> Image_PriceIcon;
    List<Ref<Button>> ControlCountBtns;
    Ref<SceneObject> Image_Sale, InitCountObj, Obj_MyMoeny, Obj_MileageCon, IconContainer, CashShop_Prefab_Image_Icon,
        Obj_Contents; // hidden for goods that hold only themselves
    Ref<InputField> Input_Count;
    List<Ref<SceneObject>> Go_Texts;
    Ref<Button> Button_Purchase;
    Ref<RectTransform> rect_Expain, Rect_PopUp, Rect_PriceCon, Rect_Warning;
    List<Ref<ListItem_GoodsDetail>> list_GoodsDetail;

protected:
    void Created() override;

private:
    bool BuyCheck() const;                 // something limits who may buy it, or how often
    int64_t PaidPart(int64_t price) const; // in paid diamonds
    int64_t MileageFor(int count) const;
    int MostAtOnce() const;
    void ShowAsInShop(); // name, limit and sale
    void ShowIcon();
    void ShowExplanation();
    void ShowWarning();
    void ShowPayment(); // which diamonds are spent
    void Arrange();
    void Want(int count);       // no more than are sold at once
    void Afford(int64_t count); // as many of them as can be paid
    void SetCnt();              // shows the count, and what follows from it
    void NoteForAnswer(UICon_CashShop& shop) const;
    void Buy() const;
};
