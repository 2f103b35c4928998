// A slot of the enhancement window, with what an attempt takes: its icon, its name, and how many there are and are
// needed. The window has three: for the material, for the charms that protect, and for repairs. Panels fill them, and
// read back what was chosen.
#pragma once

#include "ui/framework/ListItem.h"

class ItemIcon_New;
class ItemLiveData_New;
class Text;
class _TextData_ItemInfo_New;
enum class enum_EnchantMaterType : int32_t;

// Which stack of a material an attempt takes, and how much of it. Unlocked ones go first, then those with enough.
struct MaterialUse {
    int Count = 1;
    uint64_t Stack = 0;           // goes before its equals; 0: the one that is shown already
    bool TakesUntradable = false; // otherwise what can't be sold or traded is left to the player to choose
};

class ListItem_EnchantMaterial : public ListItem {
public:
    // --- What was chosen. The item's index is the row's DataKey, or 0.
    const std::shared_ptr<ItemLiveData_New>& Owned() const; // null when the player has none
    uint64_t OwnedUnique() const;                           // 0 then
    bool _bBoundType = false;

    // --- The slot for the material
    void SetListItem(int iItemIndex, bool bBoundType, const MaterialUse& use = {}); // of enchantments and new options
    // Of other work, with a line about it. Null asks the player for one.
    void SetStone(const std::shared_ptr<ItemLiveData_New>& stone, const std::string& line);

    // --- The slot for the charms that protect
    void SetCharms(std::optional<int> needed); // by the attempt; none as long as no stone is chosen for it
    static int HeldCharms();
    int NeededCharms() const { return _iOldProtectCnt; }
    void ClickCheckBox(bool bCheck); // whether they are to be used

    // --- The slot for repairs
    void SetRepairItem(int iItemIndex, uint64_t uUnique, uint64_t uEquipUnique);
    // How many an item of that rank takes. Another item of the same kind repairs it, too: of those, one.
    static int NeededForRepair(int rank, int material);

    // --- Presses
    void ClickItemIcon();
    void ClickListItem() override; // lets the player pick another

    Ref<ItemIcon_New> _ItemIcon;
    Ref<Text> _Text_ItemName, _Text_ItemStat;
    Ref<SceneObject> _Image_Blur; // covers what the player lacks
    enum_EnchantMaterType _EnchantMaterType{};
    bool _bCheck = false; // the charms are to be used

private:
    void ShowItem(int index, const std::shared_ptr<ItemLiveData_New>& stack); // null when the player has none
    void ShowChosen(const std::shared_ptr<ItemLiveData_New>& stack, const _TextData_ItemInfo_New& row); // by the player
    void ShowNothing(const char* name);
    std::shared_ptr<ItemLiveData_New> ShowStackFor(const _TextData_ItemInfo_New& row, const MaterialUse& use);
    void ShowEnchantMaterial(const _TextData_ItemInfo_New& row, const MaterialUse& use);
    void ShowOptionStone(const _TextData_ItemInfo_New& row, const MaterialUse& use); // for the exchange of options
    void WriteProtection();

    int _iOldProtectCnt = 0; // charms that the attempt takes
};
