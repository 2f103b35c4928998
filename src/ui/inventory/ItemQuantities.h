// The dialog UICon_Confirm_ItemQtx asks how many items an action takes. Here is a class for each action; those with
// goods of a store are in ui/shops/ShopQuantity.h.
#pragma once

#include "engine/Callback.h"
#include "engine/Containers.h"
#include "engine/Ref.h"

class ItemLiveData_New;
class SceneObject;
class Sprite;
class _TextData_ItemInfo_New;

class Interface_UICon_Confirm_Qtx {
public:
    virtual ~Interface_UICon_Confirm_Qtx() = default;
    virtual void UICon_Confirm_ItemQtx_Result(int Value) = 0;
    virtual void UICon_Confirm_ItemQtx_Cancle() {} // called when the item is gone
    // What the button for the maximum chooses first; below 0: the item is gone.
    virtual int UICon_Confirm_ItemQtx_GetMaxButtonValue() = 0;
    virtual int UICon_Confirm_ItemQtx_GetRealMaxNumber() = 0; // the most that can be chosen; -1: the item is gone
    // How full the bag will be after the action: 1 is all that the player can carry.
    virtual float UICon_Confirm_ItemQtx_GetWeight(int CurValue) = 0;
    // What that many items cost or bring, and the icon of the currency. Empty where no money is paid.
    virtual std::string UICon_Confirm_ItemQtx_GetMoneyText(int /*CurValue*/) { return ""; }
    virtual std::shared_ptr<Sprite> UICon_Confirm_ItemQtx_GetMoneySprite() { return nullptr; }
    virtual bool CountsOthers() const { return false; } // true: the money is the sum for all chosen items
};

// The other items that are chosen together with the one that the dialog asks about.
struct ChosenBeside {
    int64_t Price = 0, Weight = 0;
    int Same = 0;   // how many of them are the same item
    int Places = 0; // how many places of the bag they will take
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
    int Held() const; // how many the bag has; -1 if the item is gone

    uint64_t Unique;
    const _TextData_ItemInfo_New* TextData_Item;
    ChosenBeside Beside;
};

// Passes the item's id and the number on to its owner: to store items, to give them away, or to delete them.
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
    // Of boxes with gems, only as many as there is room for the gems.
    int UICon_Confirm_ItemQtx_GetRealMaxNumber() override;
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
    using Dele_Result = Callback<void(uint64_t unique, int Value)>;
    StrageClass_SingleDeleteFromInven(uint64_t unique, Dele_Result confirm)
        : ItemQuantity_FromInven(unique), _Dele_Confirm(std::move(confirm)) {}
    void UICon_Confirm_ItemQtx_Result(int Value) override { _Dele_Confirm(Unique, Value); }

private:
    Dele_Result _Dele_Confirm;
};

// --- Things that come out of the storage

class StragyClass_SingleStorage_FromStorage : public Interface_UICon_Confirm_Qtx {
public:
    StragyClass_SingleStorage_FromStorage(Dele_Return_Unique_Value answer, uint64_t unique,
                                          const ChosenBeside& beside = {});
    void UICon_Confirm_ItemQtx_Result(int Value) override { _deleReturn(true, Unique, Value); }
    void UICon_Confirm_ItemQtx_Cancle() override { _deleReturn(false, Unique, 0); }
    int UICon_Confirm_ItemQtx_GetMaxButtonValue() override { return Room(false); }
    int UICon_Confirm_ItemQtx_GetRealMaxNumber() override { return Room(false); }
    float UICon_Confirm_ItemQtx_GetWeight(int CurValue) override;

protected:
    int Room(bool staysStrong) const; // staysStrong: only so many that their weight doesn't hinder him in fights

private:
    Dele_Return_Unique_Value _deleReturn;
    uint64_t Unique;
    int Weight = 0; // of one item
    ChosenBeside Beside;
};

// The same for a list of things that are taken out together: the button for the maximum keeps him strong enough first.
class ItemQuantity_ListedFromStorage : public StragyClass_SingleStorage_FromStorage {
public:
    using StragyClass_SingleStorage_FromStorage::StragyClass_SingleStorage_FromStorage;
    int UICon_Confirm_ItemQtx_GetMaxButtonValue() override { return Room(true); }
};

// True if the player can carry one more of that stored item. If not, a message says so.
bool CanTakeOut(uint64_t unique, const ChosenBeside& beside = {});

// How many of a stack the player is offered first when he sells, stores, takes out or discards some of it: all. When he
// uses some: UsesOfferedFirst (game/rules/UsedAtOnce.h). Sales on the market begin with one, the number pad with none.
int CountOffered(const ItemLiveData_New& stack);

// Shows the buttons for +10 and +100 only if more than that can be chosen.
void ShowLargeSteps(const List<Ref<SceneObject>>& buttons, int most);
