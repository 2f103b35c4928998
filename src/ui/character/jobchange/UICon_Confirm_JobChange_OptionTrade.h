// Shows what the options of a piece of equipment turn into when the character changes its class. The player ticks the
// options for life and energy that should change, too. The window lies within its stage.
#pragma once

#include "ui/character/jobchange/EquipData.h"
#include "ui/framework/UICon.h"

class Image;
class JobChangeCon_Equip;
class ListItem_Trade;
class Text;

class UICon_Confirm_JobChange_OptionTrade : public UICon {
public:
    using UICon::Open;
    void Open(const Ref<JobChangeCon_Equip>& stage, const std::shared_ptr<EquipData>& edited);
    void OnClickListItem(int idx);
    void OnClickConfirmButton();

    // One for each option.
    List<Ref<ListItem_Trade>> Listitems_Option;
    List<Ref<Image>> Image_BG, Image_Check;
    Ref<ItemIcon_New> srcItemIcon, targetItemIcon;
    Ref<JobChange_ExchangeCost> exchangeCost; // hidden together with its parent
    Ref<Text> Text_Fixed;                     // explains the pale ticks, which the player can't change
    Ref<JobChangeCon_Equip> owner;
    std::shared_ptr<EquipData> equipData;
    EquipData::States tempStates{}; // what the player has ticked but not confirmed

private:
    using State = EquipData::State;
    void RefreshExchangeCost();
    void SetCheckBoxImages(); // also updates the options beside the boxes
    void ShowOption(int place, int effect);
    void ShowBox(int place, State state);
};
