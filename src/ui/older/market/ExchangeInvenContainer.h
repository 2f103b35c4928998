// The bag beside the player's own sales in the older market. A press on something offers to put it up.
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
    void InvenStartSet(); // as many cells as the bag has places, and everything in them
    void InvenTab(int tab);
    void InvenReset(); // after a change
    void ClickInvenItem(const Ref<::InvenListItem>& cell);

    List<Ref<::InvenListItem>> InvenListItem;
    List<Ref<Image>> InvenTabButton; // by InvenListType
    Ref<Text> Text_Cnt;
    Ref<ScrollView> ScrollRect_Inven;
    int itemindex = 0; // what was pressed last
    InvenListType InvenType{};

    ExchangeInvenContainer() : Component(Steps::None) {}

private:
    void UpdateListItemCnt(int count);
    void Fill(InvenListType type);

    int listened = 0; // cells whose presses are heard
};
