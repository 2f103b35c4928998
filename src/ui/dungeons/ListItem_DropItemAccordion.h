// A section of what drops: a header that folds out a list of items.
#pragma once

#include "engine/Containers.h"
#include "engine/ui/Tween.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class InfinitScroll;
class ItemIcon_New;
class RectTransform;
class Text;
class _TextData_DropListInfo;

class ListItem_DropItem : public ListItem {
public:
    void Set(int place, int item, int count); // hidden when there is no such item
    void ClickListItem() override;            // its details

    Ref<ItemIcon_New> ItemIcon;
    Ref<Text> Text_ItemName;
};

class ListItem_DropItemAccordion : public UICon {
public:
    enum Kind { Materials, Group, Named };
    static constexpr float HighestBody = 500;

    // A section of a drop list; only those of a group have its number.
    void SetAccordian(const std::string& _label, int id, Kind type, int groupIndex = 0);
    void Click_ArrowButton();
    void ResetMaxScrollHeight() { MaxScrollHeight = HighestBody; }
    void Fold(); // at once
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    Ref<Text> _Text_Label;
    Ref<InfinitScroll> _InfiniteScroll;
    Ref<RectTransform> RectTrans_Arrow;
    List<int> list_DropID_Etc;
    float MaxScrollHeight = HighestBody; // of the list
    float curHeight = -1;

protected:
    void Disabled() override { Fold(); }

private:
    bool Holds(const _TextData_DropListInfo& drop) const; // the label of a named section is the name of its group
    List<int> Items() const;
    void Unfold();
    void GrowTo(float height, std::function<void()> then);
    void SetBodyHeight(float height);
    void ScrollIntoView();

    int _id = 0; // of the drop list
    Kind _accordionType = Materials;
    int _accordionGroupIndex = 0;
    float bodyHeight = 0;
    Tween growing;
};

// Makes sections of a drop list: materials first, then groups and named items. More are cloned from the first, and the
// rest is hidden. Materials are open and fill the room that the others leave.
void ShowDropSections(List<Ref<ListItem_DropItemAccordion>>& sections, int dropList, float room);
