// One loss that can be bought back, and how long.
#pragma once

#include "engine/DateTime.h"
#include "ui/framework/ListItem.h"

class Image;
class ItemIcon_New;
class Text;

class ListItem_Restore_New : public ListItem {
public:
    void SetListItem(int tab, uint64_t key, bool bRuby); // ExpTab or ItemTab
    void NoneListItem();
    void SetTime(); // each second
    std::string GetCost() const;
    void ClickRestoreItem();

    uint64_t uUnique = 0; // the key of the loss
    Ref<ItemIcon_New> ItemIcon;
    Ref<Text> Text_TypeName, Text_Name;
    Ref<Image> Image_CostIcon;
    Ref<Text> Text_Cost, Text_Time;
    uint32_t uLimitTime = 0; // server time
    int _Tab = 0;            // that it stands on
    int iBasicCost = 0;

private:
    bool ShowItem(uint64_t key, bool inDiamonds); // false when it is unknown
    bool ShowExp(uint32_t key, bool inDiamonds);
    void ShowPrice(bool inDiamonds, int price);
    void TakeTouches(bool on);
};
