// The actions that the dialog for quantities can ask for: UICon_Confirm_ItemQtx.
#pragma once

#include "engine/Standard.h"

class ItemLiveData_New;
class _TextData_ItemInfo_New;

class Interface_UICon_Confirm_Qtx {
public:
    virtual ~Interface_UICon_Confirm_Qtx() = default;
    virtual void UICon_Confirm_ItemQtx_Result(int Value) = 0;
    virtual void UICon_Confirm_ItemQtx_Cancle() {}             // the item is gone
    virtual int UICon_Confirm_ItemQtx_GetMaxButtonValue() = 0; // as many as it advises; below 0: the item is gone
    virtual int UICon_Confirm_ItemQtx_GetRealMaxNumber() = 0;  // the most; -1: the item is gone
};

using Dele_Return_Unique_Value = std::function<void(bool bConfirm, uint64_t unique, int Value)>;

class ItemQuantity_FromInven : public Interface_UICon_Confirm_Qtx {
public:
    int UICon_Confirm_ItemQtx_GetMaxButtonValue() override { return Held(); }
    int UICon_Confirm_ItemQtx_GetRealMaxNumber() override { return Held(); }

protected:
    explicit ItemQuantity_FromInven(uint64_t unique) : Unique(unique) {}
    int Held() const; // -1: none any more

    uint64_t Unique;
};

// Answers with the item's unique and the number.
class ItemQuantity_Answered : public ItemQuantity_FromInven {
public:
    ItemQuantity_Answered(Dele_Return_Unique_Value answer, uint64_t unique)
        : ItemQuantity_FromInven(unique), _deleReturn(std::move(answer)) {}
    void UICon_Confirm_ItemQtx_Result(int Value) override { _deleReturn(true, Unique, Value); }
    void UICon_Confirm_ItemQtx_Cancle() override { _deleReturn(false, Unique, 0); }

private:
    Dele_Return_Unique_Value _deleReturn;
};

class StragyClass_SingleUse_FromInven : public ItemQuantity_Answered {
public:
    using ItemQuantity_Answered::ItemQuantity_Answered;
    int UICon_Confirm_ItemQtx_GetRealMaxNumber() override; // no more boxes than their gems find room
};

class StrageClass_SingleDeleteFromInven : public ItemQuantity_FromInven {
public:
    using Dele_Result = std::function<void(int Value, uint64_t unique)>;
    StrageClass_SingleDeleteFromInven(uint64_t unique, Dele_Result confirm)
        : ItemQuantity_FromInven(unique), _Dele_Confirm(std::move(confirm)) {}
    void UICon_Confirm_ItemQtx_Result(int Value) override { _Dele_Confirm(Value, Unique); }

private:
    Dele_Result _Dele_Confirm;
};

const _TextData_ItemInfo_New* ItemRowOf(const std::shared_ptr<ItemLiveData_New>& item); // none without an item
