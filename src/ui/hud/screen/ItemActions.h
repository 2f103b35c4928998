// Using, putting on and taking off what the player owns.
#pragma once

#include "ui/hud/screen/ScreenPart.h"

class ItemLiveData_New;

class ItemActions : public ScreenPart {
public:
    void EquipAndUse(uint64_t unique);
    void UseItem(int id, uint64_t unique);
    // Whether it then asks how many of the stack are used. The older bag asks with a dialog of its own instead.
    static bool AsksHowMany(const ItemLiveData_New& stack);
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
