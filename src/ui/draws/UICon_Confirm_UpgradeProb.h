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
    // cell: where the item lies among several that are enhanced together; null for a single item.
    void Open(const std::shared_ptr<ItemLiveData_New>& itemData, const Ref<ListItem_EnchantMaterial>& enchantMaterial,
              const Ref<SceneObject>& cell);

    Ref<Text> _Text_Title, _Text_ProbExplain;
    Ref<RectTransform> _rect_Main;
};
