// A window with the sets of all classes in a tab. The item book opens it above its page of collections.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class InfinitScroll;
class Text;
enum class ItemBookListTab : int32_t;
enum class ItemBookListType : int32_t;

class UICon_Book_Item : public UICon {
public:
    void Open() override;
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickMainTab(int tab);
    void ClickListType(int type);
    void ClickAllability(); // shows the stats of all complete sets
    void Reflesh() { SetList(true); }

    List<Ref<Text>> Text_MainTab, Text_ListType;
    List<Ref<SceneObject>> Check_ListType;
    List<Ref<SceneObject>> Badge_ListType; // in spite of its name one for each main tab, not for each type of list
    Ref<::InfinitScroll> InfinitScroll;

    ::ItemBookListTab ItemBookListTab{};
    ::ItemBookListType ItemBookListType{};
    List<int> list_BookID;

private:
    void SetList(bool bReflesh);
};
