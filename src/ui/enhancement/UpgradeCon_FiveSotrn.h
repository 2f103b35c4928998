// The panel that engraves stones of the five elements into an item. An item has up to three sockets, and the stone in
// each gives it an option.
#pragma once

#include "ui/enhancement/UpgradeCon_Stone.h"

class FiveGemSlot;

class UpgradeCon_FiveSotrn : public UpgradeCon_Stone {
public:
    UpgradeCon_FiveSotrn();
    void SetListItemEquip(List<uint64_t>& uniques) override;
    bool ClickEquipItem(uint64_t unique) override;
    void ClickCurSlot(int i); // chooses the socket for the next stone
    void ClickFuntion() override;
    // For layouts with a button that tries without an animation. This panel plays none anyway.
    void EffSkipUpgrade() { ClickFuntion(); }
    void NetworkResult(int result, const ItemInfo_New& item);

    List<Ref<FiveGemSlot>> Lst_fiveGemSlots;
    // The stone in the chosen socket; its name and its option.
    Ref<ItemIcon_New> SeletedSoketIcon;
    Ref<Text> _Text_CurSeletedStornName;
    int _iSelecedSlot = -1;

protected:
    bool IsStone(const ItemRow& row) const override;
    bool CanWork(const ItemLiveData_New& equipment) const override;
    const char* Refusal(const ItemLiveData_New& equipment) const override { return WhyNoSocket(equipment); }
    bool IsReady() const override { return UpgradeCon_Stone::IsReady() && _iSelecedSlot >= 0; }
    void SetEquipText() override;
    void SetMaterialText() override;
    void Send(uint64_t equipment, uint64_t stone) override;
};
