// One cell of the older windows that list what is in the bag. It covers what its window can't use.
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
    void ItemInit(); // empties it
    // What the player can do with the things that are listed. It covers those with which he can't.
    enum For { TheBag, Deleting, Selling, TheMarket }; // the bag lets him look at all of them
    void SetListItem(int objArrayNum, uint64_t keyUnique, For type);
    static bool IsUsable(const ItemLiveData_New& item, For type); // or covered
    void SetCool();                                               // shows how long the item can't be used
    void ClickItem();
    Handlers<const Ref<InvenListItem>&> OnTap; // of an item that can be used

    Ref<::ItemIcon> ItemIcon;
    Ref<Image> Image_Badge;          // it is new
    Ref<SceneObject> Image_InActive; // covers it
    Ref<SceneObject> Image_Check;    // its window shows and hides it
    Ref<Image> Image_TypeCool;
    uint64_t KeyUnique = 0; // 0 empty
    int ObjArray = 0;       // its place in the list
    For ListItemType = TheBag;

    InvenListItem() : Component(Steps::None) {}

private:
    Routine TypeCoolTime(float fRemain, float fCool);

    RunningRoutine cooling;
};
