// A cell of the list of items that the clones have gathered.
#pragma once

#include "ui/framework/ListItem.h"

class ItemIcon_New;
class ItemLiveData_New;

class ListItem_CloneInvenItem : public ListItem {
public:
    void SetListItem(int iListArr, const std::shared_ptr<ItemLiveData_New>& Info); // Info: null for an empty cell

    Ref<ItemIcon_New> _ItemIcon;
};
