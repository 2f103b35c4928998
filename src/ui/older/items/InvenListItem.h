// One cell of the older windows that list what is in the bag. It covers what its window can't use.
//
//     cell->OnTap.Add(this, &Window::ClickItem);          once, after the cell has been made
//     cell->SetListItem(place, item->unique, 0, false);
#pragma once

#include "engine/Component.h"
#include "engine/Handlers.h"

class Image;
class ItemIcon;
class ItemLiveData_New;

class InvenListItem : public Component {
public:
    void ItemInit(); // empties it
    // Types: 0 the bag, 1 selling to a shop, 2 the storage, 3 the market.
    void SetListItem(int objArrayNum, uint64_t keyUnique, int type, bool bBundleDeleteState);
    static bool IsUsable(const ItemLiveData_New& item, int type, bool isDeleting); // or covered
    void SetCool(); // shows how long the item can't be used; only in the bag
    void ClickItem();
    Handlers<const Ref<InvenListItem>&> OnTap; // of an item that can be used

    Ref<::ItemIcon> ItemIcon;
    Ref<SceneObject> Image_Badge;    // it is new
    Ref<SceneObject> Image_InActive; // covers it
    Ref<SceneObject> Image_Check;    // its window shows and hides it
    Ref<Image> Image_TypeCool;
    uint64_t KeyUnique = 0; // 0 empty
    int ObjArray = 0;       // its place in the list
    int ListItemType = 0;

    InvenListItem() : Component(Steps::None) {}

private:
    Routine TypeCoolTime(float fRemain, float fCool);

    RunningRoutine cooling;
};
