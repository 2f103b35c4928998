// A row of the older window of losses: what it was, what it costs to have it back, and how long that is possible.
#pragma once

#include "engine/Component.h"

class Image;
class ItemIcon_New;
class Text;

class ListItem_Restore : public Component {
public:
    void SetListItem(int tab, uint64_t key, bool bRuby); // ExpTab or ItemTab; whether to pay in diamonds
    void NoneListItem();
    void SetTime(); // every second
    std::string GetCost() const;
    void ClickRestoreItem();

    uint64_t uUnique = 0; // the key of the loss
    Ref<ItemIcon_New> ItemIcon;
    Ref<Text> Text_Name, Text_Cost, Text_Time;
    Ref<Text> Text_Free; // below the price of a gift: what the next one costs
    Ref<Image> Image_CostIcon;
    uint32_t uLimitTime = 0; // server time
    int iBasicCost = 0;

    ListItem_Restore() : Component(Steps::None) {}

private:
    bool ShowItem(uint64_t key);
    bool ShowExp(uint32_t key, bool bRuby);
    std::string FreeText() const;
    void TakeTouches(bool on);

    bool isGift = false; // experience that costs diamonds, but not this time
};
