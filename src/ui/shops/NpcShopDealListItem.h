// A place of a deal: pressing it takes the item out again. Stores and the storage have a strip of them.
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
    // Equipment shows itself, other things only their kind.
    void Show(const DealItem& deal, const _TextData_ItemInfo_New& item, const std::shared_ptr<ItemLiveData_New>& owned);
    void ShowCount(const DealItem& deal, const _TextData_ItemInfo_New& item);
    // Brings a place to the right end of the view, as far as the strip goes.
    static void ScrollTo(const Ref<ScrollView>& strip, const List<Ref<NpcShopDealListItem>>& places, int place);

    Ref<ItemIcon_New> ItemIcon;
    Ref<Text> Text_Cnt;
    int ListArrNum = 0;
    DealListType _DealListType{}; // whose deal it is

    NpcShopDealListItem() : Component(Steps::None) {}
};
