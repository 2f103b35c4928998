// The part of the inventory that gives items to the clan's armory. The inventory then stands over the clan window and
// shows what can be given. A press on a cell chooses the item, and holding the cell shows its details.
#pragma once

#include "engine/Containers.h"
#include "engine/Routine.h"
#include "ui/framework/HeldRow.h"

class ItemLiveData_New;
class ListItem_Item_S;
class UICon_Confirm_TradeList;
class UICon_Inven;

class ArmoryGifts {
public:
    using Gift = std::shared_ptr<ItemLiveData_New>;
    using Gifts = Dictionary<Gift, int>; // how many of each item

    static void OpenForArmory();      // opens the inventory for this
    void OpenGuildArmoryAddInvenUI(); // shows the list of the chosen items, with the armory's progress behind it
    void GuildArmoryConfirm(bool bConfirm, const Gifts& _Dic_Livedata_TradeValue); // asks before they are given
    void StartSendGuildArmoryAddInvenButtonEvent(); // the player agrees: pays for them and gives them
    void StopSendGuildArmoryAddInvenButtonEvent();  // he declines, even if he had just agreed

    bool bIsGuildArmoryOpen = false; // the inventory is open for this
    Gifts Dic_GuildArmoryTemp;       // the items that will be given once the player has confirmed it

protected:
    ~ArmoryGifts() = default;
    virtual UICon_Inven& Bag() = 0;

    bool MayGiveToArmory(const Gift& item);         // false, with a message, if the armory takes no more
    void UpdateGuildArmoryGetItemPointPrecentBar(); // other items are chosen now: the armory shows what they bring
    void FollowHeldCell();                          // called each frame
    void LeaveArmory();

private:
    Routine CoSendGuildArmoryAddInvenButtonEvent();
    void OnGuildArmoryAddConfirmButtonClick(); // gives the items

    HeldRow<ListItem_Item_S> held;
    RunningRoutine _CoGuildArmoryAddInven;
};
