// Chances of the next step of an enhancement.
#pragma once

#include "ui/framework/UICon.h"

class ItemLiveData_New;
class ListItem_EnchantMaterial;
class RectTransform;
class Text;

class UICon_Confirm_UpgradeProb : public UICon {
public:
    using UICon::Open;
    // Beside the item's cell among those that are enhanced together; a single one has none.
    void Open(const std::shared_ptr<ItemLiveData_New>& itemData, const Ref<ListItem_EnchantMaterial>& enchantMaterial,
              std::optional<int> cell);

    Ref<Text> _Text_Title, _Text_ProbExplain;
    Ref<RectTransform> _rect_Main;
};
