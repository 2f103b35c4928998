// Using, putting on and taking off what the player owns.
#pragma once

#include "ui/hud/screen/ScreenPart.h"

class ItemLiveData_New;

class ItemActions : public ScreenPart {
public:
    void EquipAndUse(uint64_t unique);
    // Asks how many of a stack are used. False: the player has no choice, so one is used.
    using AsksHowMany = bool (*)(const ItemLiveData_New& stack);
    void UseItem(int id, uint64_t unique, AsksHowMany older = nullptr); // older: the dialog of the older bag
    void EquipItem(int id, uint64_t unique);
    void DequipItem(int id, uint64_t unique);
    // Is it worn in the present preset, or with bAllPreset in any preset?
    bool IsEquiped(uint64_t unique, bool bAllPreset);
    uint64_t IsAlreadyEquipedLoc(int id); // the gear that is worn in the place of item `id`; 0 for none
    // --- Called when the player has chosen how many to use: of an item, of draws, or of boxes with a choice
    void ClickConfirm(bool bConfirm, uint64_t unique, int count);
    void ClickConfirmGacha(bool bConfirm, uint64_t unique, int count);
    void ClickConfirm_SelectBox(bool bConfirm, uint64_t unique, int count);
    // Calls `action`; if gems will be joined automatically, the player is asked first.
    void ConfirmAutoGemSynthesis(std::function<void()> action);
};
