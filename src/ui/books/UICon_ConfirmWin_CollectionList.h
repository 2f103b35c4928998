// The collections that an item belongs to.
#pragma once

#include "ui/framework/UICon.h"

class ItemLiveData_New;

class UICon_ConfirmWin_CollectionList : public UICon {
public:
    using UICon::Open;
    void Open(const std::shared_ptr<ItemLiveData_New>& itemData);
};
