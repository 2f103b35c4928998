// The actions that the dialog for quantities can ask for: UICon_Confirm_ItemQtx. Those with goods of a store stand in
// ui/shops/ShopQuantity.h.
#pragma once

#include "engine/Callback.h"

class ItemLiveData_New;
class Sprite;
class _TextData_ItemInfo_New;

class Interface_UICon_Confirm_Qtx {
public:
    virtual ~Interface_UICon_Confirm_Qtx() = default;
    virtual void UICon_Confirm_ItemQtx_Result(int Value) = 0;
    virtual void UICon_Confirm_ItemQtx_Cancle() {}             // the item is gone
    virtual int UICon_Confirm_ItemQtx_GetMaxButtonValue() = 0; // as many as it advises; below 0: the item is gone
    virtual int UICon_Confirm_ItemQtx_GetRealMaxNumber() = 0;  // the most; -1: the item is gone
    // How full the bag will be then; 1 is all that the player can carry.
    virtual float UICon_Confirm_ItemQtx_GetWeight(int CurValue) = 0;
    // What so many cost or bring, and in what; none where no money changes hands.
    virtual std::string UICon_Confirm_ItemQtx_GetMoneyText(int /*CurValue*/) { return ""; }
    virtual std::shared_ptr<Sprite> UICon_Confirm_ItemQtx_GetMoneySprite() { return nullptr; }
    virtual bool CountsOthers() const { return false; } // it is the sum of all that is chosen
};

// What else is chosen together with the item that is asked about.
struct ChosenBeside {
    int64_t Price = 0, Weight = 0;
    int Same = 0; // how many of that very item
};

using Dele_Return_Unique_Value = Callback<void(bool bConfirm, uint64_t unique, int Value)>;

// --- Things that leave the bag

class ItemQuantity_FromInven : public Interface_UICon_Confirm_Qtx {
public:
    int UICon_Confirm_ItemQtx_GetMaxButtonValue() override { return Held(); }
    int UICon_Confirm_ItemQtx_GetRealMaxNumber() override { return Held(); }
    float UICon_Confirm_ItemQtx_GetWeight(int CurValue) override;

protected:
    explicit ItemQuantity_FromInven(uint64_t unique, const ChosenBeside& beside = {});
    int Held() const; // -1: none any more

    uint64_t Unique;
    const _TextData_ItemInfo_New* TextData_Item;
    ChosenBeside Beside;
};

// Answers with the item's unique and the number. So things go to the storage, or are given or thrown away.
class ItemQuantity_Answered : public ItemQuantity_FromInven {
public:
    ItemQuantity_Answered(Dele_Return_Unique_Value answer, uint64_t unique, const ChosenBeside& beside = {})
        : ItemQuantity_FromInven(unique, beside), _deleReturn(std::move(answer)) {}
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
    std::string UICon_Confirm_ItemQtx_GetMoneyText(int CurValue) override;
    std::shared_ptr<Sprite> UICon_Confirm_ItemQtx_GetMoneySprite() override;
    bool CountsOthers() const override { return Beside.Price != 0; }
};

class StrageClass_SingleDeleteFromInven : public ItemQuantity_FromInven {
public:
    using Dele_Result = Callback<void(int Value, uint64_t unique)>;
    StrageClass_SingleDeleteFromInven(uint64_t unique, Dele_Result confirm)
        : ItemQuantity_FromInven(unique), _Dele_Confirm(std::move(confirm)) {}
    void UICon_Confirm_ItemQtx_Result(int Value) override { _Dele_Confirm(Value, Unique); }

private:
    Dele_Result _Dele_Confirm;
};

// --- Things that come out of the storage

class StragyClass_SingleStorage_FromStorage : public Interface_UICon_Confirm_Qtx {
public:
    // Of several things it first advises no more than the player can carry into a fight.
    StragyClass_SingleStorage_FromStorage(Dele_Return_Unique_Value answer, uint64_t unique,
                                          const std::optional<ChosenBeside>& beside = {});
    void UICon_Confirm_ItemQtx_Result(int Value) override { _deleReturn(true, Unique, Value); }
    void UICon_Confirm_ItemQtx_Cancle() override { _deleReturn(false, Unique, 0); }
    int UICon_Confirm_ItemQtx_GetMaxButtonValue() override { return Room(Beside.has_value()); }
    int UICon_Confirm_ItemQtx_GetRealMaxNumber() override { return Room(false); }
    float UICon_Confirm_ItemQtx_GetWeight(int CurValue) override;

private:
    int Room(bool staysStrong) const;

    Dele_Return_Unique_Value _deleReturn;
    uint64_t Unique;
    int Weight = 0; // of a piece
    std::optional<ChosenBeside> Beside;
};

// Whether the player can carry one more of what is stored there; he is told when he can't.
bool CanTakeOut(uint64_t unique, const ChosenBeside& beside = {});

const _TextData_ItemInfo_New* ItemRowOf(const std::shared_ptr<ItemLiveData_New>& item); // none without an item
float BagWith(int64_t weight);   // how full the bag is with so much more, or less
int WeightInBag(int64_t weight); // as the rules for the bag take it
