// A slot of the enhancement window with a material, or with what protects an item: its name, how many the attempt may
// take and how many it takes. Panels read back from it what was chosen.
#pragma once

#include "ui/framework/ListItem.h"

class ItemIcon_New;
class ItemLiveData_New;
class Text;
class _TextData_ItemInfo_New;
enum class enum_EnchantMaterType : int32_t;

// What an attempt takes of a material. All of it comes from one stack.
struct MaterialUse {
    int Count = 1;
    uint64_t Stack = 0;             // the wanted one; 0 the same as before. Another is taken when only that has enough
    bool TakesPickedByHand = false; // also of a kind that the player otherwise has to pick himself
};

class ListItem_EnchantMaterial : public ListItem {
public:
    // A material of enchantments or of the exchange of options.
    void SetListItem(int iItemIndex, bool bBoundType, const MaterialUse& use = {});
    // The charms that protect: as many as the next step of an item takes with that stone, or without an item `count`.
    // False as long as that can't be told.
    bool SetListItem(const std::shared_ptr<ItemLiveData_New>& item, int stone, int count);
    static int HeldCharms();
    int NeededCharms() const { return _iOldProtectCnt; }
    void SetRepairItem(int iItemIndex, uint64_t uUnique, uint64_t uEquipUnique);
    static int NeededForRepair(int rank, int material); // of an item of that rank; one, where a twin of it does
    // What another panel works into an item, with a line about it; none asks for one.
    void SetStone(const std::shared_ptr<ItemLiveData_New>& stone, const std::string& line);
    void ClickCheckBox(bool bCheck); // whether the charms are to be used
    void ClickItemIcon();
    void ClickListItem() override; // lets the player pick another

    const std::shared_ptr<ItemLiveData_New>& Owned() const; // null when the player has none
    uint64_t OwnedUnique() const;                           // 0 then

    Ref<ItemIcon_New> _ItemIcon;
    Ref<Text> _Text_ItemName, _Text_ItemStat;
    Ref<SceneObject> _Image_Blur; // covers what the player lacks
    enum_EnchantMaterType _EnchantMaterType{};
    bool _bBoundType = false;
    bool _bCheck = false; // the charms are to be used

private:
    void ShowItem(int index, const std::shared_ptr<ItemLiveData_New>& stack); // null when the player has none
    void ShowNothing(const char* name);
    std::shared_ptr<ItemLiveData_New> ShowStackFor(const _TextData_ItemInfo_New& row, const MaterialUse& use);
    void ShowEnchantMaterial(const _TextData_ItemInfo_New& row, const MaterialUse& use);
    void ShowOptionStone(const _TextData_ItemInfo_New& row, const MaterialUse& use); // for the exchange of options
    void WriteProtection();

    int _iOldProtectCnt = 0; // charms that the attempt takes
};
