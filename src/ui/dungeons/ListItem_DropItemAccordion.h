// A section in the list of drops: a header that opens and closes a list of items.
#pragma once

#include "engine/Containers.h"
#include "engine/ui/Tween.h"
#include "tables/items/TextData_ItemSources.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class InfinitScroll;
class ItemIcon_New;
class RectTransform;
class Text;

class ListItem_DropItem : public ListItem {
public:
    void Set(int place, int item, int count); // hidden if the table has no such item
    void ClickListItem() override;            // opens the item's details

    Ref<ItemIcon_New> ItemIcon;
    Ref<Text> Text_ItemName;
};

class ListItem_DropItemAccordion : public UICon {
public:
    using Kind = _TextData_DropListInfo::Kind;
    using enum _TextData_DropListInfo::Kind;
    static constexpr float HighestBody = 500;

    // Sets which part of a drop list the section shows. groupIndex is only used for the kind Group. For the kind Named,
    // _label is the name of the group in the table, by which its items are found.
    void SetAccordian(const std::string& _label, int id, Kind type, int groupIndex = 0);
    void Click_ArrowButton() { SetOpen(!isOpen); }
    void SetOpen(bool on);
    void ResetMaxScrollHeight() { MaxScrollHeight = HighestBody; }
    void ToggleAccordion(); // shows or hides expandedContentRoot, a simple body that a layout can have instead
    void Fold();            // closes the section at once, without animation
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    Ref<Text> _Text_Label;
    Ref<InfinitScroll> _InfiniteScroll;
    Ref<RectTransform> RectTrans_Arrow;
    Ref<SceneObject> expandedContentRoot;
    List<int> list_DropID_Etc;
    // Heights of the section's list: the greatest one, and that of the list when it was last opened.
    float MaxScrollHeight = HighestBody, curHeight = -1;

protected:
    void Disabled() override { Fold(); }

private:
    bool Holds(const _TextData_DropListInfo& drop) const;
    List<int> Items() const;
    void Unfold();
    void GrowTo(float height, std::function<void()> then);
    void SetBodyHeight(float height);
    void ScrollIntoView();

    std::string name; // as the header says it
    int _id = 0;      // the number of the drop list
    Kind _accordionType = Materials;
    int _accordionGroupIndex = 0;
    bool isExpanded = false; // expandedContentRoot is shown
    bool isOpen = false;     // also while the list still grows; a list that shrinks counts as closed
    float bodyHeight = 0;    // of the list now, also while it grows or shrinks
    Tween growing;
};

// Shows a drop list in sections: first the materials, then groups and named items. More sections are copied from the
// first one, and unused ones are hidden. The section of materials is open and fills the room that the other headers
// leave.
void ShowDropSections(List<Ref<ListItem_DropItemAccordion>>& sections, int dropList, float room);
