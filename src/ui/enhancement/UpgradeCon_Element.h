// Gives an item an element. The server no longer offers it, so the window has no tab for it.
#pragma once

#include "ui/enhancement/UpgradeCon_Stone.h"

class UpgradeCon_Element : public UpgradeCon_Stone {
public:
    UpgradeCon_Element();
    void NetworkResult(int result, const ItemInfo_New& item);

protected:
    bool IsStone(const ItemRow& row) const override;
    bool CanWork(const ItemLiveData_New&) const override { return true; }
    void SetEquipText() override;
    void SetMaterialText() override {}
    void Send(uint64_t equipment, uint64_t stone) override;
};
