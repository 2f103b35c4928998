// The panel that repairs an item which was damaged by an enhancement. A repair uses up stones or another item of the
// same kind, and can fail.
#pragma once

#include "ui/enhancement/UpgradeCon_Base.h"

class ItemIcon_New;
class ListItem_OptionSave;
class ListItem_UpgradeStat;
class Text;
class _TextData_Restoration;

class UpgradeCon_Repair : public UpgradeCon_Base {
public:
    void Open() override;
    void Close() override;

    void ClickListItem(const std::shared_ptr<ItemLiveData_New>& item) override;
    bool ClickEquipItem(uint64_t unique) override; // a second press on the chosen item removes it
    bool ClickMaterialItem(uint64_t unique) override;
    void MiniInvenOpen() override;
    void SetListItemEquip(List<uint64_t>& uniques) override;
    void SetListItem(int listArr, const Ref<ListItem_Upgrade>& row, bool bData) override;
    void ShowSelecedListItem() override;
    bool ListsUnranked() const override { return false; }
    Parts UsedParts() const override { return {.Material = false, .Repair = true}; }
    const std::shared_ptr<ItemLiveData_New>& Target() const; // null while no item is chosen
    const std::shared_ptr<ItemLiveData_New>& Material() const;

    void ClickFuntion() override;
    void ClickFuntionProcess() override;
    void NetworkResult(int result);
    void UpdateUi() override;

    // How many pieces of that material repair the item. Another item of the same kind repairs it, too.
    static int Needed(const _TextData_ItemInfo_New& damaged, int material);

    Ref<ItemIcon_New> _itemIcon_Equip;
    Ref<Text> _Text_EquipName, _Text_ItemOldStep, _Text_Warnning;     // _Text_Warnning shows the chance of success
    Ref<SceneObject> _ItemStepInfoCon, _Obj_OptionStat, Obj_NoTarget; // Obj_NoTarget is shown while no item is chosen
    List<Ref<ListItem_UpgradeStat>> _ListItem_UpgradeStat;
    List<Ref<ListItem_OptionSave>> _ListItem_OptionStats;
    Ref<SceneObject> _UpgradeBgEFF, _ItemEquipEff;
    Ref<SceneObject> _RepairEffect_Ready, _RepairEffect_Success, _RepairEffect_Fail;
    bool b_BeingUpgrade = false; // an attempt is running

private:
    // What the repair needs of the chosen material; null if the table doesn't have it.
    const _TextData_Restoration* Cost() const;
    void ShowMaterial(int index, uint64_t unique);
    void SetEquipText();
    void SetMaterialText();
    void SetButtonImage();
    void ShowEffect(const Ref<SceneObject>& effect); // null hides all effects
    Routine _NetworkTryCo();
    Routine _NetworkResultCo(int result);

    RunningRoutine repairing;
};
