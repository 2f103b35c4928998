// The actions that the dialog for quantities can ask for: UICon_Confirm_ItemQtx.
#pragma once

#include "engine/Standard.h"

struct Sprite;
class ItemLiveData_New;
class _TextData_ItemInfo_New;
class _TextData_NPCShopInfo_New;

class Interface_UICon_Confirm_Qtx {
public:
    virtual ~Interface_UICon_Confirm_Qtx() = default;
    virtual void UICon_Confirm_ItemQtx_Result(int Value) = 0;
    virtual void UICon_Confirm_ItemQtx_Cancle() {}             // the item is gone
    virtual int UICon_Confirm_ItemQtx_GetMaxButtonValue() = 0; // as many as it advises; below 0: the item is gone
    virtual int UICon_Confirm_ItemQtx_GetRealMaxNumber() = 0;  // the most; -1: the item is gone
    virtual std::shared_ptr<Sprite> UICon_Confirm_ItemQtx_GetMoneySprite();
    virtual std::string UICon_Confirm_ItemQtx_GetMoneyText(int) { return ""; } // without one there is no line
    // How much heavier that many make the bag; usually they leave it.
    virtual int64_t UICon_Confirm_ItemQtx_GetWeight(int itemWeight, int CurValue) {
        return -int64_t{itemWeight} * CurValue;
    }
};

using Dele_Return_Unique_Value = std::function<void(bool bConfirm, uint64_t unique, int Value)>;
using Dele_GetResult = std::function<void(bool bConfirm, int ShopIndex, int Value)>;
// A sum over the chosen items, or goods, without that one.
using Dele_GetSum_Exception_Unique = std::function<int64_t(uint64_t unique)>;
using Dele_GetSum_Exception_ProductId = std::function<int64_t(int ProductId)>;

// --- Items of the inventory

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

class StragyClass_SingleSell_FromInven : public ItemQuantity_Answered {
public:
    using ItemQuantity_Answered::ItemQuantity_Answered;
    std::shared_ptr<Sprite> UICon_Confirm_ItemQtx_GetMoneySprite() override;
    std::string UICon_Confirm_ItemQtx_GetMoneyText(int CurValue) override;

protected:
    virtual int64_t OtherMoney() const { return 0; }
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

class StragyClass_SingeStorage_FormInven : public ItemQuantity_FromInven { // into the storage
public:
    explicit StragyClass_SingeStorage_FormInven(uint64_t unique) : ItemQuantity_FromInven(unique) {}
    void UICon_Confirm_ItemQtx_Result(int Value) override;
};

// --- Items of the storage

class StragyClass_SingleStorage_FromStorage : public Interface_UICon_Confirm_Qtx {
public:
    explicit StragyClass_SingleStorage_FromStorage(uint64_t unique) : Unique(unique) {}
    void UICon_Confirm_ItemQtx_Result(int Value) override;
    int UICon_Confirm_ItemQtx_GetMaxButtonValue() override { return Most(0, false); }
    int UICon_Confirm_ItemQtx_GetRealMaxNumber() override { return Most(0, false); }
    int64_t UICon_Confirm_ItemQtx_GetWeight(int itemWeight, int CurValue) override {
        return int64_t{itemWeight} * CurValue;
    }

protected:
    int Most(int64_t otherWeight, bool isAdvised) const; // as the bag has room for

    uint64_t Unique;
};

// --- Entries of a list of chosen ones: what the others weigh and cost counts, too

class StragyClass_TradeListControlSell : public StragyClass_SingleSell_FromInven {
public:
    StragyClass_TradeListControlSell(uint64_t unique, Dele_Return_Unique_Value answer,
                                     Dele_GetSum_Exception_Unique price)
        : StragyClass_SingleSell_FromInven(std::move(answer), unique), _GetPrice_Exception_Unique(std::move(price)) {}

protected:
    int64_t OtherMoney() const override { return _GetPrice_Exception_Unique(Unique); }

private:
    Dele_GetSum_Exception_Unique _GetPrice_Exception_Unique;
};

class StrageClass_TradeListControl_FromStorage_Inven : public ItemQuantity_Answered { // into the storage
public:
    StrageClass_TradeListControl_FromStorage_Inven(uint64_t unique, Dele_Return_Unique_Value answer,
                                                   Dele_GetSum_Exception_Unique weight)
        : ItemQuantity_Answered(std::move(answer), unique), _GetWeight_Exception_Unique(std::move(weight)) {}
    int64_t UICon_Confirm_ItemQtx_GetWeight(int itemWeight, int CurValue) override;

private:
    Dele_GetSum_Exception_Unique _GetWeight_Exception_Unique;
};

class StrageClass_TradeListControl_FromStorage : public StragyClass_SingleStorage_FromStorage {
public:
    StrageClass_TradeListControl_FromStorage(uint64_t unique, Dele_Return_Unique_Value answer,
                                             Dele_GetSum_Exception_Unique weight)
        : StragyClass_SingleStorage_FromStorage(unique), _dele_Return_Unique_Value(std::move(answer)),
          _GetWeight_Exception_Unique(std::move(weight)) {}
    void UICon_Confirm_ItemQtx_Result(int Value) override { _dele_Return_Unique_Value(true, Unique, Value); }
    void UICon_Confirm_ItemQtx_Cancle() override { _dele_Return_Unique_Value(false, Unique, 0); }
    int UICon_Confirm_ItemQtx_GetMaxButtonValue() override { return Most(OtherWeight(), true); }
    int UICon_Confirm_ItemQtx_GetRealMaxNumber() override { return Most(OtherWeight(), false); }
    int64_t UICon_Confirm_ItemQtx_GetWeight(int itemWeight, int CurValue) override {
        return OtherWeight() + int64_t{itemWeight} * CurValue;
    }

private:
    int64_t OtherWeight() const { return _GetWeight_Exception_Unique(Unique); }

    Dele_Return_Unique_Value _dele_Return_Unique_Value;
    Dele_GetSum_Exception_Unique _GetWeight_Exception_Unique;
};

// --- Goods of a shop

class StragyClass_SingleBuy_FormShop : public Interface_UICon_Confirm_Qtx {
public:
    int UICon_Confirm_ItemQtx_GetMaxButtonValue() override { return Most(true); }
    int UICon_Confirm_ItemQtx_GetRealMaxNumber() override { return Most(false); }
    std::shared_ptr<Sprite> UICon_Confirm_ItemQtx_GetMoneySprite() override;
    std::string UICon_Confirm_ItemQtx_GetMoneyText(int CurValue) override;
    int64_t UICon_Confirm_ItemQtx_GetWeight(int itemWeight, int CurValue) override {
        return OtherWeight() + int64_t{itemWeight} * CurValue;
    }

protected:
    explicit StragyClass_SingleBuy_FormShop(int product);
    virtual int64_t OtherWeight() const = 0; // of what else is chosen
    virtual int64_t OtherPrice() const = 0;

    int _iShopProducdId;

private:
    int Most(bool isAdvised) const; // by what the player may buy, can pay and can carry

    const _TextData_NPCShopInfo_New* TextData_Shop;
    const _TextData_ItemInfo_New* TextData_Item;
};

class StragyClass_TradeListControlBuy : public StragyClass_SingleBuy_FormShop {
public:
    StragyClass_TradeListControlBuy(Dele_GetResult answer, Dele_GetSum_Exception_ProductId weight,
                                    Dele_GetSum_Exception_ProductId price, int product)
        : StragyClass_SingleBuy_FormShop(product), _dele_GetResult(std::move(answer)),
          _dele_GetWeight_Exception_productId(std::move(weight)), _dele_GetPrice_Exception_productId(std::move(price)) {
    }
    void UICon_Confirm_ItemQtx_Result(int Value) override { _dele_GetResult(true, _iShopProducdId, Value); }
    void UICon_Confirm_ItemQtx_Cancle() override { _dele_GetResult(false, _iShopProducdId, 0); }

protected:
    int64_t OtherWeight() const override { return _dele_GetWeight_Exception_productId(_iShopProducdId); }
    int64_t OtherPrice() const override { return _dele_GetPrice_Exception_productId(_iShopProducdId); }

private:
    Dele_GetResult _dele_GetResult;
    Dele_GetSum_Exception_ProductId _dele_GetWeight_Exception_productId, _dele_GetPrice_Exception_productId;
};
const _TextData_ItemInfo_New* ItemRowOf(const std::shared_ptr<ItemLiveData_New>& item); // none without an item
