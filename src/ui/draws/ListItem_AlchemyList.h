// A cell of the goblin jar's window: a piece of equipment that can go into the jar, one that lies in it, or a possible
// result. Holding the cell shows the item's details.
#pragma once

#include "ui/framework/ListItem.h"

class Image;
class ItemIcon_New;
class ItemLiveData_New;
class Text;

// The lists of the goblin jar: items to choose from, what can come out, and what lies in it.
enum class enum_AlchemyListType : int32_t { ListItem = 0, Expectation = 1, Matter = 2 };

class ListItem_AlchemyList : public ListItem {
public:
    // item: null empties the cell.
    void SetItem(const std::shared_ptr<ItemLiveData_New>& item, enum_AlchemyListType Type);
    // Shows a possible result; index 0 empties the cell. prop is its chance from 0 to 1; below 0 it is unknown and
    // hidden.
    void SetExpectationItem(int _iIndex, bool _bBoundType, float prop);
    void ClickListItem() override;
    void OpenDetail();
    void ShowItemDetail(); // called when the item's details have opened: moves them beside this cell

    enum_AlchemyListType enum_Type{};
    Ref<ItemIcon_New> _ItemIcon;
    Ref<Image> _ImageContents;
    Ref<Image> _Image_Time; // the ring of HeldRow, which shows how long the cell must be held
    Ref<Text> _Text_Prop;   // a chance; its parent is shown and hidden
};
