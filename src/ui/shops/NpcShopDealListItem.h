// An item in the strip that shows a deal, at a store or in the storage. A press takes the item out of the deal again.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class ItemIcon_New;
class ItemLiveData_New;
class ScrollView;
class Text;
class _TextData_ItemInfo_New;
enum class DealListType : int32_t;
struct DealItem;

class NpcShopDealListItem : public Component {
public:
    void ClickItem();
    void Clear();
    // owned: the player's own item. The icon of equipment also shows its enhancement and damage.
    void Show(const DealItem& deal, const _TextData_ItemInfo_New& item, const std::shared_ptr<ItemLiveData_New>& owned);
    // Scrolls the strip until this place is at the right end of the view, if the strip is long enough.
    static void ScrollTo(const Ref<ScrollView>& strip, const List<Ref<NpcShopDealListItem>>& places, int place);

    Ref<ItemIcon_New> ItemIcon;
    Ref<Text> Text_Cnt;
    int ListArrNum = 0;
    DealListType _DealListType{}; // which window hears of a press; its layout says so

    NpcShopDealListItem() : Component(Steps::None) {}
};
