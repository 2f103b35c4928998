// The panel that works a stone into a ring. The ring gets one of the options that the stone can give, at random.
#pragma once

#include "ui/enhancement/UpgradeCon_Stone.h"

enum class enum_TextColor : int32_t;

class UpgradeCon_Ring : public UpgradeCon_Stone {
public:
    UpgradeCon_Ring();
    void SetListItemEquip(List<uint64_t>& uniques) override;
    void NetworkResult(int result, const ItemInfo_New& item);
    static bool Takes(const ItemRow& equipment); // whether it is a ring that a stone can be worked into

    // --- Rules for other materials, which the panel doesn't need
    // Whether the material is for the kinds of all these items. Also true without a material.
    static bool CheckProperType_InEquip(const List<uint64_t>& equips, uint64_t material);
    // The step that an item reaches with a material that changes it by so many.
    static int GetWantedUpgradeValue(int MaterialValue, int CurReinforcement);

    // The name and the value of the ring's present option.
    Ref<Text> _Text_CurSeletedStornName, _Text_CurSeletedStornStat;
    List<Ref<SceneObject>> MaterialParant; // the lines with the stone's possible options
    List<Ref<Text>> Text_MaterialStats, Text_Materialvalues;

protected:
    bool IsStone(const ItemRow& row) const override;
    bool CanWork(const ItemLiveData_New& equipment) const override;
    void SetEquipText() override;
    void SetMaterialText() override;
    void Send(uint64_t equipment, uint64_t stone) override;

private:
    void ShowLine(int line, enum_TextColor color, const std::string& option, const std::string& values);
};
