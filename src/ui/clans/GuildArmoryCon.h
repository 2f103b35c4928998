// The page of the clan window with the clan's armories. Members raise them with items from their inventory.
#pragma once

#include "ui/framework/UICon.h"

class UICon_ConfirmWin_GuildArmoryContribution;

class GuildArmoryCon : public UICon {
public:
    void SetGuildArmoryTabArmoryTab(); // shows all armories anew
    void ReceiveGuildArmoryUpdate();   // does so a moment later
    void ReceiveGuildArmoryRegistUpdate();

    // --- While items are chosen for an armory
    void CoGuildArmoryAddInvenBGUI_Open(); // shows the progress behind the inventory, a moment later
    void GuildArmoryAddInvenBGUI_Close();
    void UpdateGuildArmoryAddInvenPercentBar(float fPoint, int iCostValue, bool bIncrease);

    Ref<SceneObject> Obj_GuildArmroryAddInven_UI; // that progress
    int iGuildArmoryGroupIndex = 0;               // the armory that is being raised
    float fGuildArmoryLogicalPercent = 0;         // its progress with what is chosen; may pass 100
    int iGuildArmoryCosttotal = 0;
    bool bIsGuildArmoryDataUpdated = false; // it has changed meanwhile
    bool bIsGuildArmoryCurGroupAlermStart = false; // somebody else has given to it, too
    Ref<SceneObject> Obj_GuildArmory_Open; // asks whether to open an armory
    Ref<UICon_ConfirmWin_GuildArmoryContribution> Obj_GuildArmoryContribution_Open;
};
