// One cell of the older windows that list the items of the bag. Items that the window can't use are covered.
//
//     cell->OnTap.Add(this, &Window::ClickItem);          once, after the cell has been made
//     cell->SetListItem(place, item->unique, InvenListItem::TheBag);
#pragma once

#include "engine/Component.h"
#include "engine/Handlers.h"

class Image;
class ItemIcon;
class ItemLiveData_New;

class InvenListItem : public Component {
public:
    void ItemInit(); // empties the cell
    // What the player wants to do with the items of the list. Items with which he can't do it are covered.
    enum For { TheBag, Deleting, Selling, TheMarket };               // in the bag he can press all items
    void SetListItem(int objArrayNum, uint64_t keyUnique, For type); // the cell's place in the list; the item
    static bool IsUsable(const ItemLiveData_New& item, For type);    // false: the item is covered
    void SetCool();                                                  // shows how long the item can't be used
    void ClickItem();
    Handlers<const Ref<InvenListItem>&> OnTap; // called when an item is pressed that isn't covered

    Ref<::ItemIcon> ItemIcon;
    Ref<Image> Image_Badge;          // marks a new item
    Ref<SceneObject> Image_InActive; // covers the item
    Ref<SceneObject> Image_Check;    // a tick, which the window shows and hides
    Ref<Image> Image_TypeCool;
    uint64_t KeyUnique = 0; // the item; 0: the cell is empty
    int ObjArray = 0;       // the cell's place in the list
    For ListItemType = TheBag;

    InvenListItem() : Component(Steps::None) {}

private:
    Routine TypeCoolTime(float fRemain, float fCool);

    RunningRoutine cooling;
};
