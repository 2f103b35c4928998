// Lists what a monster drops.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class InfinitScroll;

class Control_BookDetail : public UICon {
public:
    void DetailSetting(int npc);
    virtual void DetailOpen(int dropList); // an unknown one changes nothing
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    Ref<InfinitScroll> InfinitScroll_BookDetail;
    List<int> list_DropID;
};

// The same as a window of its own, which closes when there is nothing to list.
class DropItem_NpcBook : public Control_BookDetail {
public:
    void DetailOpen(int dropList) override;
};
