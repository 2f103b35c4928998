// Shows the chances of the next step when an item is enhanced.
#pragma once

#include "ui/framework/UICon.h"

class ItemLiveData_New;
class ListItem_EnchantMaterial;
class RectTransform;
class Text;

class UICon_Confirm_UpgradeProb : public UICon {
public:
    using UICon::Open;
    // cell: the item's place among several items that are enhanced together, from 0; empty for a single item.
    void Open(const std::shared_ptr<ItemLiveData_New>& itemData, const Ref<ListItem_EnchantMaterial>& enchantMaterial,
              std::optional<int> cell);

    Ref<Text> _Text_Title, _Text_ProbExplain;
    Ref<RectTransform> _rect_Main;
};
