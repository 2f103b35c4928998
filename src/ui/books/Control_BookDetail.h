// What a monster drops, as icons; a press on one opens the item's details. A panel of the book of kills.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"
#include "ui/items/ListItem_Item_S.h"

class InfinitScroll;

class ListItem_BookDrop : public ListItem_Item_S {
public:
    void ClickListItem() override;
};

class Control_BookDetail : public UICon {
public:
    void DetailSetting(int npc);           // opens the panel with what this monster drops
    virtual void DetailOpen(int dropList); // an unknown one changes nothing
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    Ref<InfinitScroll> InfinitScroll_BookDetail;
    List<int> list_DropID;

private:
    void Show(List<int> items);
};

// The same for layouts that name a drop list. It closes when there is no such list.
class DropItem_NpcBook : public Control_BookDetail {
public:
    void DetailOpen(int dropList) override;
};
