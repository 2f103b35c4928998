// The panel that reforges an item, step by step. The number of reforging steps can't exceed the item's enhancement.
// Each step raises the item's stats and needs certain stones.
#pragma once

#include "ui/enhancement/UpgradeCon_Stone.h"

class UpgradeEffectText;
struct ReforgeRateData;

class UpgradeCon_Reforge : public UpgradeCon_Stone {
public:
    UpgradeCon_Reforge();
    void SetListItemEquip(List<uint64_t>& uniques) override;
    void NetworkResult(int result, int detail);
    static bool Takes(const ItemRow& equipment); // whether such equipment can be reforged at all

    Ref<Text> _Text_CurReinfore, Text_NextReinfore; // the present step, and the next one
    List<Ref<UpgradeEffectText>> list_UpgradeEffectText;

protected:
    bool IsStone(const ItemRow& row) const override;
    bool CanWork(const ItemLiveData_New& equipment) const override;
    const char* Refusal(const ItemLiveData_New&) const override { return "UI.UICon.Item.Detail.Reforge.Max"; }
    bool Fits(const ItemLiveData_New& equipment, const ItemLiveData_New& stone) const override;
    void SetEquipText() override;
    void SetMaterialText() override;
    void Send(uint64_t equipment, uint64_t stone) override;
    void FinishSuccess() override;

private:
    static const ReforgeRateData* NextStep(const ItemLiveData_New& equipment); // null if the table has no further step
};
