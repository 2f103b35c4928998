// A plain list of the sets of items, by equipment, other things and events. Sets are filled in the item book.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class InfinitScroll;
class ListItem_Book_Item;
class Text;
enum class ItemBookListTab : int32_t;
enum class ItemBookListType : int32_t;

class UICon_Book_Item : public UICon {
public:
    void Open() override;
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickMainTab(int tab);
    void ClickListType(int type);
    void ClickAllability(); // what all complete sets give
    void Reflesh() { SetList(true); }
    void SuJibRegistResult(); // fills the waiting row anew

    List<Ref<Text>> Text_MainTab, Text_ListType;
    List<Ref<SceneObject>> Check_ListType, Badge_ListType;
    Ref<::InfinitScroll> InfinitScroll;

    ::ItemBookListTab ItemBookListTab{};
    ::ItemBookListType ItemBookListType{};
    List<int> list_BookID;
    Ref<ListItem_Book_Item> Update_ListItem_Book_Item;

private:
    void SetList(bool bReflesh);
};
