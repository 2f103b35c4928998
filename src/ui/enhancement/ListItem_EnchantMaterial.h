// A slot of the enhancement window with a material, or with what protects an item: its name, how many the attempt may
// take and how many it takes. Panels read back from it what was chosen.
#pragma once

#include "ui/framework/ListItem.h"

class ItemIcon_New;
class ItemLiveData_New;
class Text;
enum class enum_EnchantMaterType : int32_t;

class ListItem_EnchantMaterial : public ListItem {
public:
    // A material of enchantments or of the exchange of options. isOpen: also one that has to be picked by hand. An
    // attempt uses one stack: the wanted one, or without one the same as before, unless only another has enough.
    void SetListItem(int iItemIndex, bool bBoundType, bool isOpen, int iMultiCnt, uint64_t wanted = 0);
    // What protects; the count comes from the item and its material, and without an item from the last argument.
    void SetListItem(const std::shared_ptr<ItemLiveData_New>& liveData, int iMatterIndex, int iProtectCnt);
    void SetRepairItem(int iItemIndex, uint64_t uUnique, uint64_t uEquipUnique);
    // What another panel works into an item, with a line about it; none asks for one.
    void SetStone(const std::shared_ptr<ItemLiveData_New>& stone, const std::string& line);
    void ClickCheckBox(bool bCheck); // whether it is to be used, of the one that protects
    void ClickItemIcon();
    void ClickListItem() override; // lets the player pick another

    const std::shared_ptr<ItemLiveData_New>& Owned() const; // null when the player has none
    uint64_t OwnedUnique() const;                           // 0 then

    Ref<ItemIcon_New> _ItemIcon;
    Ref<Text> _Text_ItemName, _Text_ItemStat;
    Ref<SceneObject> _Image_Blur; // covers what the player lacks
    enum_EnchantMaterType _EnchantMaterType{};
    bool _bBoundType = false;
    bool _bCheck = false;

private:
    void ShowItem(int index, const std::shared_ptr<ItemLiveData_New>& stack); // null when the player has none
    void ShowNothing(const char* name);
    void WriteProtection();

    int _iOldProtectCnt = 0;
};
