// A small window that exchanges the options of the item in the enhancement window. The item gets the drawn options at
// once, without a choice.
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
    void Open() override; // takes the item that is chosen in the enhancement window
    void Close() override;

    // --- The stone and the locked lines
    void MiniInvenOpen();
    // Unique 0 takes the usual stone. Always returns true, which lets the window for choosing close.
    bool SetMaterialItem(uint64_t unique);
    void OptionSave(int iIndex); // locks or unlocks an option

    // --- The exchange of options
    void ClickFuntion();
    void ChangeReceive(int result, uint64_t item, std::span<const uint32_t> stats); // the options that were drawn
    void ConfirmationReceive(int result, uint64_t item);                            // the item has them now
    void ClickProbabilityInfo();
    void ShowCost(); // called when the player's money has changed

    Ref<ItemIcon_New> _itemIcon_Equip;
    Ref<Text> Text_EquipName, _Text_Cost, Text_LockCost;
    List<Ref<ListItem_Trade>> Listitem_Normal;
    List<Ref<SceneObject>> _OptionChangeEff; // mark the options that have just been drawn
    Ref<SceneObject> _Obj_NonOption;         // says that the item has no options yet
    Ref<ListItem_EnchantMaterial> _ListItem_EnchantMaterial;
    Ref<Image> _Btn_OptionTrade;

private:
    void ShowEquipment(const std::shared_ptr<ItemLiveData_New>& item);
    void ShowOptions(bool isNew);
    int MaterialGroup() const; // the stone's OptionStone group; 0 without a stone
    bool CanLock() const;
    bool IsUsable(const ItemLiveData_New& stone) const;
    uint64_t UsualMaterial() const;
    bool RisksTreasure() const; // whether a precious option isn't locked
    static bool _bWarring();    // the player doesn't want to be warned about that
    void ChangeRequest();

    OptionTrade Trade;
};
