// Using and wearing what the player owns.
#pragma once

#include "ui/hud/screen/ScreenPart.h"

class ItemActions : public ScreenPart {
public:
    void EquipAndUse(uint64_t unique);
    void UseItem(int id, uint64_t unique);
    void EquipItem(int id, uint64_t unique);
    void DequipItem(int id, uint64_t unique);
    bool IsEquiped(uint64_t unique, bool bAllPreset); // in the preset in use, or also in another
    uint64_t IsAlreadyEquipedLoc(int id);             // what is worn at its place; 0 nothing
    // --- The player has said how many to use: of a thing, of draws, of boxes to choose from
    void ClickConfirm(bool bConfirm, uint64_t unique, int count);
    void ClickConfirmGacha(bool bConfirm, uint64_t unique, int count);
    void ClickConfirm_SelectBox(bool bConfirm, uint64_t unique, int count);
    void ConfirmAutoGemSynthesis(std::function<void()> action); // where gems are joined by themselves it asks first

    // --- Boxes that are opened one after the other: how many are left, of how many, and their stack
    int remainGachaCnt = 0, useItemCnt = 0;
    uint64_t GachaUnique = 0;
};
