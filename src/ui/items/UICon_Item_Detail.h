// The details of an item.
#pragma once

#include "ui/framework/UICon.h"

class ItemDetailCon_Base;
class ItemLiveData_New;
enum class enum_UICon_Item_DetailOpenType : int32_t;

class UICon_Item_Detail : public UICon {
public:
    void DetailOpen(const std::shared_ptr<ItemLiveData_New>& itemLiveData_New,
                    enum_UICon_Item_DetailOpenType enum_OpenType);
    void DetailOpen(int iIndex, bool boundType, int iUp, enum_UICon_Item_DetailOpenType enum_OpenType);
    // Beside the first: what the player wears in its place.
    void DetailOpen_Secondn(const std::shared_ptr<ItemLiveData_New>& itemLiveData_New,
                            enum_UICon_Item_DetailOpenType enum_OpenType);
    void CloseAtOwn(); // after the main panel has closed itself
    void UpdateItemForDelete(uint64_t unique);
    void UpdateItemInfo(uint64_t unique);
    void UpdateItem();
    void Close_If_ThisUnique(uint64_t unique); // the panels that show that item

    List<Ref<ItemDetailCon_Base>> Lst_itemDetailCon_Base; // the main panel, and the one to compare with
};
