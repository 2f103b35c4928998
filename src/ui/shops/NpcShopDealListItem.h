// A place of a deal: pressing it takes the item out again. Stores and the storage have a strip of them.
#pragma once

#include "engine/Component.h"

class ItemIcon_New;
class Text;
enum class DealListType : int32_t;

class NpcShopDealListItem : public Component {
public:
    void ClickItem();
    void Clear();

    Ref<ItemIcon_New> ItemIcon;
    Ref<Text> Text_Cnt;
    int ListArrNum = 0;
    DealListType _DealListType{}; // whose deal it is

    NpcShopDealListItem() : Component(Steps::None) {}
};
