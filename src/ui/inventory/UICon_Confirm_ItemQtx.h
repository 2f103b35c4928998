// Asks how many of an item an action takes. The dialog knows no action: its opener hands it a strategy, which sets the
// limits, writes the lines for money and weight and gets the answer. It stays open until the opener closes it.
#pragma once

#include "ui/framework/UICon.h"

class ItemLiveData_New;
struct Sprite;

class Interface_UICon_Confirm_Qtx {
public:
    virtual ~Interface_UICon_Confirm_Qtx() = default;
    virtual void UICon_Confirm_ItemQtx_Result(int Value, int iReturnValue, uint64_t ulReturnValue);
    virtual void UICon_Confirm_ItemQtx_Cancle(); // the item is gone
    virtual int UICon_Confirm_ItemQtx_GetMaxButtonValue(int ItemIndex, int iReturnValue);
    virtual int UICon_Confirm_ItemQtx_GetRealMaxNumber(); // -1: the item is gone
    virtual std::shared_ptr<Sprite> UICon_Confirm_ItemQtx_GetMoneySprite();
    virtual std::string UICon_Confirm_ItemQtx_GetMoneyText(int ItemIndex, int iReturnValue, int CurValue);
    virtual std::string UICon_Confirm_ItemQtx_GetWeight(int ItemIndex, int iReturnValue, int CurValue);
};

using Dele_Return_Unique_Value = std::function<void(bool bConfirm, uint64_t unique, int Value)>;
// A sum over the chosen items without that one.
using Dele_GetSum_Exception_Unique = std::function<int64_t(uint64_t unique)>;

// Using up an item of the inventory.
class StragyClass_SingleUse_FromInven : public Interface_UICon_Confirm_Qtx {
public:
    StragyClass_SingleUse_FromInven(Dele_Return_Unique_Value answer, uint64_t unique)
        : _deleReturn(std::move(answer)), _ulItemUnique(unique) {}

    Dele_Return_Unique_Value _deleReturn;
    uint64_t _ulItemUnique;
};

// Throwing items of the inventory away.
class StrageClass_SingleDeleteFromInven : public Interface_UICon_Confirm_Qtx {
public:
    using Dele_Result = std::function<void(int Value, uint64_t unique)>;
    StrageClass_SingleDeleteFromInven(uint64_t unique, Dele_Result confirm)
        : Unique(unique), _Dele_Confirm(std::move(confirm)) {}

    uint64_t Unique;
    Dele_Result _Dele_Confirm;
};

// How many of an item a list of chosen ones holds. What the others weigh and cost together counts, too.
class StragyClass_TradeListControl : public Interface_UICon_Confirm_Qtx {
public:
    StragyClass_TradeListControl(uint64_t unique, Dele_Return_Unique_Value answer, Dele_GetSum_Exception_Unique weight,
                                 Dele_GetSum_Exception_Unique price)
        : Unique(unique), _deleReturn(std::move(answer)), _GetWeight_Exception_Unique(std::move(weight)),
          _GetPrice_Exception_Unique(std::move(price)) {}

    uint64_t Unique;
    Dele_Return_Unique_Value _deleReturn;
    Dele_GetSum_Exception_Unique _GetWeight_Exception_Unique, _GetPrice_Exception_Unique;
};
class StragyClass_TradeListControlSell : public StragyClass_TradeListControl {
public:
    using StragyClass_TradeListControl::StragyClass_TradeListControl;
};
class StrageClass_TradeListControl_FromStorage : public StragyClass_TradeListControl { // out of the storage
public:
    using StragyClass_TradeListControl::StragyClass_TradeListControl;
};
class StrageClass_TradeListControl_FromStorage_Inven : public StragyClass_TradeListControl { // into it
public:
    using StragyClass_TradeListControl::StragyClass_TradeListControl;
};

class UICon_Confirm_ItemQtx : public UICon {
public:
    using UICon::Open;
    // For an owned item. Without a name the right button is called as the title.
    void Open(const std::shared_ptr<Interface_UICon_Confirm_Qtx>& interface_UICon_Confirm_Qtx,
              const std::shared_ptr<ItemLiveData_New>& itemLiveData_New, int StartValue, const std::string& Title,
              int MinValue, uint64_t ulReturnValue, const std::string& rightButtonName);
};
