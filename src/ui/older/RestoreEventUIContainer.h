// The older window that brings back a lost piece of equipment.
#pragma once

#include "engine/Component.h"
#include "protocol/Forward.h"

#include <span>

class RestoreEventUIContainer : public Component {
public:
    void RestoreListResult(std::span<const ItemInfo> _Item, int cur, int last);
    void Close();
    void ClickRestoreListItem(const Ref<class ListItem_RestoreEvent>& ListItem);
    void ClickRestoreInnerTab(int detailType, int arr);
};
