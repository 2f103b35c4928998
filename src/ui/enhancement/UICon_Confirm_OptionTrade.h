// Exchanges the options of the item that lies in the enhancement window. What is drawn holds at once.
#pragma once

#include "ui/enhancement/OptionTrade.h"
#include "ui/framework/UICon.h"

class Image;
class ItemIcon_New;
class ListItem_EnchantMaterial;
class ListItem_Trade;
class Text;

class UICon_Confirm_OptionTrade : public UICon {
public:
    void Open() override; // on the item of the window below
    void Close() override;

    // --- The stone, and the lines that stay
    void MiniInvenOpen();
    bool SetMaterialItem(uint64_t unique); // 0 takes the usual one. Always true: the picker may close
    void OptionSave(int iIndex);           // locks an option, or unlocks it

    // --- The exchange
    void ClickFuntion();
    void ChangeReceive(int result, uint64_t item, uint64_t material, std::span<const uint32_t> stats);
    void ConfirmationReceive(uint64_t item, uint64_t material); // the item has what was drawn from now on
    void ClickProbabilityInfo();
    void ShowCost(); // anew, with the money that there is now

    Ref<ItemIcon_New> _itemIcon_Equip;
    Ref<Text> Text_EquipName, _Text_Cost, Text_LockCost;
    List<Ref<ListItem_Trade>> Listitem_Normal;
    List<Ref<SceneObject>> _OptionChangeEff; // marks what has just been drawn
    Ref<SceneObject> _Obj_NonOption;         // there is no option yet
    Ref<ListItem_EnchantMaterial> _ListItem_EnchantMaterial;
    Ref<Image> _Btn_OptionTrade;

private:
    void ShowEquipment(const std::shared_ptr<ItemLiveData_New>& item);
    void ShowOptions(bool isNew);
    int MaterialGroup() const; // 0 without a stone
    bool CanLock() const;
    bool IsUsable(const ItemLiveData_New& stone) const;
    uint64_t UsualMaterial() const;
    bool RisksTreasure() const; // a precious line isn't locked
    void ChangeRequest();

    OptionTrade Trade;
    bool b_BeingUpgrade = false; // an attempt is under way
    bool _bWarring = false;      // the player doesn't want to be warned
};
