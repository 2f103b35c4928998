// The options of a piece of equipment that changes its class: the player ticks the life and energy options that are to
// change, too. It lies in its stage.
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
    Ref<JobChange_ExchangeCost> exchangeCost; // hidden with what it lies in
    Ref<Text> Text_Fixed;                     // explains the paler marks
    Ref<JobChangeCon_Equip> owner;
    std::shared_ptr<EquipData> equipData;
    EquipData::States tempStates{}; // until they are confirmed

private:
    void RefreshExchangeCost();
    void SetCheckBoxImages(); // and the options beside them
    void ShowOption(int place, int effect);
    void ShowBox(int place, UniqueEffectChangeState state);
};
