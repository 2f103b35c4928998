// A row of the older window of losses: what was lost, what it costs to get it back, and how long that is possible.
#pragma once

#include "engine/Component.h"

class Image;
class ItemIcon_New;
class Text;
enum class RestoreType_New : int32_t;
enum class enum_CostType : int32_t;

class ListItem_Restore : public Component {
public:
    // key: of the loss in GameMain::dicRestoreExp or dicRestoreItem; bRuby: true for the price in diamonds, false for
    // the one in coins.
    void SetListItem(RestoreType_New tab, uint64_t key, bool bRuby);
    void NoneListItem(); // hides the row
    void SetTime();      // called every second; once the time is over, the loss is forgotten
    std::string GetCost() const;
    void ClickRestoreItem(); // only chooses the row; the window's own button buys the loss back

    uint64_t uUnique = 0; // the key of the loss
    Ref<ItemIcon_New> ItemIcon;
    Ref<Text> Text_Name, Text_Cost, Text_Time;
    Ref<Text> Text_Free; // how many losses are free to restore, and what this one costs afterwards
    Ref<Image> Image_CostIcon;
    uint32_t uLimitTime = 0; // until then the loss can be bought back; server time
    int iBasicCost = 0;
    enum_CostType currency{}; // of iBasicCost: diamonds or coins, as SetListItem was told

    ListItem_Restore() : Component(Steps::None) {}

private:
    bool ShowItem(uint64_t key);
    bool ShowExp(uint32_t key, bool bRuby);
    std::string FreeText() const;
    void TakeTouches(bool on);

    RestoreType_New shownTab{};
    bool isGift = false; // usually costs diamonds, but is free now
};
