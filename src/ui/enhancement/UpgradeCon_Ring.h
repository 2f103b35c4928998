// Works a stone into a ring: the ring gets one of the options that the stone can give.
#pragma once

#include "ui/enhancement/UpgradeCon_Stone.h"

enum class enum_TextColor : int32_t;

class UpgradeCon_Ring : public UpgradeCon_Stone {
public:
    UpgradeCon_Ring();
    void SetListItemEquip(List<uint64_t>& uniques) override;
    void NetworkResult(int result, const ItemInfo_New& item);

    Ref<Text> _Text_CurSeletedStornName, _Text_CurSeletedStornStat; // the option that the ring has now
    List<Ref<SceneObject>> MaterialParant;                          // lines with what the stone can give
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
