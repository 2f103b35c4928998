// What one button of an item's details does. The object lives as long as its button and looks at what the panel's icon
// shows at that moment.
#pragma once

#include "engine/Ref.h"

class ItemDetailCon_Base;
class ItemLiveData_New;
class _TextData_ItemInfo_New;
enum class enum_DetailButton : int32_t;

class DetailButton_Base {
public:
    explicit DetailButton_Base(const Ref<ItemDetailCon_Base>& _item_Detail) : item_Detail(_item_Detail) {}
    virtual ~DetailButton_Base() = default;

    virtual void Click() = 0; // also of a grey button: it checks again
    virtual std::string GetBtnName() = 0;
    virtual std::string GetBtnSpriteName() = 0;    // while it can be used
    virtual bool IsActive(bool tells) = 0;         // can be used; otherwise it may tell why
    virtual bool IsRefused() { return false; }     // looks dead, and pressed it tells why
    virtual bool IsObjectActive() { return true; } // is there at all

    // What serves a kind of button; none for kinds that nothing serves.
    static std::unique_ptr<DetailButton_Base> Make(enum_DetailButton kind, const Ref<ItemDetailCon_Base>& panel);

    Ref<ItemDetailCon_Base> item_Detail;

protected:
    using Item = std::shared_ptr<ItemLiveData_New>;
    Item Owned() const;                        // the shown item; null for one of the item table
    Item Carried() const;                      // the same while the inventory has it
    const _TextData_ItemInfo_New* Row() const; // of the item table; null while nothing is shown
    bool MayClick(bool tells);                 // can be used, and the tutorial allows it
};
