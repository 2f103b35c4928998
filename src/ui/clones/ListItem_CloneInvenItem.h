// A place of what the clones have gathered.
#pragma once

#include "ui/framework/ListItem.h"

class ItemIcon_New;
class ItemLiveData_New;

class ListItem_CloneInvenItem : public ListItem {
public:
    void SetListItem(int iListArr, const std::shared_ptr<ItemLiveData_New>& Info); // none: an empty place

    Ref<ItemIcon_New> _ItemIcon;
};
