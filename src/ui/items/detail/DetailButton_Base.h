// The action of one button in an item's details. The object lives as long as its button, and always works with the item
// that the panel shows at that moment. Those that buy also ask the store or the market which offer of it the player has
// chosen.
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

    enum State { Hidden, Refused, Usable };
    // What the player can do with the button now. If it refuses, it looks disabled, and a press on it says why: then
    // `tells` is true.
    virtual State Judge(bool tells) = 0;
    bool IsActive(bool tells) { return Judge(tells) == Usable; }
    bool IsObjectActive() { return Judge(false) != Hidden; } // false: the button isn't there

    virtual void Click() = 0; // also called while the button refuses, so it has to ask again
    virtual std::string GetBtnName() = 0;
    virtual std::string GetBtnSpriteName() = 0; // the button's picture while it can be used

    // Makes the object for a kind of button; null if that kind has none.
    static std::unique_ptr<DetailButton_Base> Make(enum_DetailButton kind, const Ref<ItemDetailCon_Base>& panel);

    Ref<ItemDetailCon_Base> item_Detail;

protected:
    using Item = std::shared_ptr<ItemLiveData_New>;
    Item Owned() const;                        // the shown item if the player owns it, otherwise null
    Item Carried() const;                      // the shown item if it is in the inventory, otherwise null
    const _TextData_ItemInfo_New* Row() const; // the shown item's row in the item table; null while nothing is shown
    bool MayClick(bool tells);                 // true if the button can be used and the tutorial allows it
};
