// The panel that gives an item an element, in a free socket.
#pragma once

#include "ui/enhancement/UpgradeCon_Stone.h"

class UpgradeCon_Element : public UpgradeCon_Stone {
public:
    UpgradeCon_Element();
    void NetworkResult(int result, const ItemInfo_New& item);
    void SetListItemEquip(List<uint64_t>& uniques) override;

    Ref<Text> Text_Elements;   // the elements that the item has
    Ref<SceneObject> Obj_Full; // says that no socket is free

protected:
    bool IsStone(const ItemRow& row) const override;
    bool CanWork(const ItemLiveData_New& equipment) const override; // true if a socket is free
    const char* Refusal(const ItemLiveData_New& equipment) const override { return WhyNoSocket(equipment); }
    void SetEquipText() override;
    void SetMaterialText() override;
    void Send(uint64_t equipment, uint64_t stone) override;
};
