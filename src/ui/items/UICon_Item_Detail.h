// The details of an item.
#pragma once

#include "ui/framework/UICon.h"

class UICon_Item_Detail : public UICon {
public:
    void UpdateItemForDelete(uint64_t unique);
    void UpdateItemInfo(uint64_t unique);
    void UpdateItem();
    void Close_If_ThisUnique(uint64_t unique); // the panels that show that item
};
