// The bag beside the player's own sales in the older market. A press on an item shows its details, from which he can
// put it up for sale.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class InvenListItem;
class ScrollView;
class Text;
enum class InvenListType : int32_t;

class ExchangeInvenContainer : public Component {
public:
    void InvenStartSet();   // makes a cell for each place of the bag, and lists all items
    void InvenTab(int tab); // tab: an InvenListType
    void InvenReset();      // the bag has changed
    void ClickInvenItem(const Ref<::InvenListItem>& cell);

    List<Ref<::InvenListItem>> InvenListItem;
    List<Ref<Image>> InvenTabButton; // by InvenListType
    Ref<Text> Text_Cnt;
    Ref<ScrollView> ScrollRect_Inven;
    InvenListType InvenType{};

    ExchangeInvenContainer() : Component(Steps::None) {}

private:
    void UpdateListItemCnt(int count); // makes cells until there are so many
    void Fill(InvenListType type);

    int listened = 0; // how many cells already report their presses
};
