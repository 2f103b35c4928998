// A row for a loss that the player can buy back, and how long he still can.
#pragma once

#include "engine/DateTime.h"
#include "ui/framework/ListItem.h"

class Image;
class ItemIcon_New;
class Text;
enum class RestoreType_New : int32_t;
enum class enum_CostType : int32_t;
struct RestoreExpData;

class ListItem_Restore_New : public ListItem {
public:
    void SetListItem(RestoreType_New tab, uint64_t key, bool bRuby); // bRuby: prices in diamonds
    void NoneListItem();
    void SetTime(); // called each second; once the time is over, the loss is forgotten
    std::string GetCost() const;
    void ClickRestoreItem();

    uint64_t uUnique = 0; // the key of the loss in the game's state
    Ref<ItemIcon_New> ItemIcon;
    Ref<Text> Text_TypeName, Text_Name;
    Ref<Image> Image_CostIcon;
    Ref<Text> Text_Cost, Text_Time;
    uint32_t uLimitTime = 0; // when the loss can't be bought back any more, in server time
    RestoreType_New _Tab{};  // the tab of the row
    int iBasicCost = 0;
    enum_CostType currency{}; // of iBasicCost

private:
    bool ShowItem(uint64_t key, bool inDiamonds); // false if there is no such loss
    bool ShowExp(uint32_t key, bool inDiamonds);
    void NotePrice(bool inDiamonds, int price); // and shows the currency; SetTime writes the price
    void TakeTouches(bool on);
};

// The stat that the lost experience belonged to. inQuestion: its name stands in a question, not on a label.
std::string NameOfLost(const RestoreExpData& lost, bool inQuestion);
// How much of it comes back: "1,200(0.50%)", the second as a part of the level. isWhole: or else what coins bring back.
std::string ReturningExp(const RestoreExpData& lost, bool isWhole);
