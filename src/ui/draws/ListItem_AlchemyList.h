// A square of the goblin jar's window: a piece of equipment that can go in, one that lies in the jar, or something that
// can come out. Holding it shows its details.
#pragma once

#include "ui/framework/ListItem.h"

class Image;
class ItemIcon_New;
class ItemLiveData_New;
class Text;
enum class enum_AlchemyListType : int32_t;

class ListItem_AlchemyList : public ListItem {
public:
    void SetItem(const std::shared_ptr<ItemLiveData_New>& item, enum_AlchemyListType Type); // none empties it
    // Something that can come out; 0 empties it. A chance below 0 isn't known.
    void SetExpectationItem(int _iIndex, bool _bBoundType, float prop);
    void ClickListItem() override;
    void OpenDetail();
    void ShowItemDetail(); // the details of its item have opened: they stand beside it

    enum_AlchemyListType enum_Type{};
    Ref<ItemIcon_New> _ItemIcon;
    Ref<Image> _ImageContents, _Image_Time;
    Ref<Text> _Text_Prop; // its parent is shown and hidden
};
