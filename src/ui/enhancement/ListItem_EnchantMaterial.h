// A slot of the enhancement window with something that an attempt uses up: its icon, its name, how many the player has
// and how many he needs. The window has a slot for the material, one for protecting charms, and one for repairs. The
// panels fill the slots and read what the player has chosen.
#pragma once

#include "ui/framework/ListItem.h"

class ItemIcon_New;
class ItemLiveData_New;
class Text;
class _TextData_ItemInfo_New;
enum class enum_EnchantMaterType : int32_t;

// The stack of a material that an attempt uses, and how many it takes. Unlocked stacks are preferred, then large enough
// ones.
struct MaterialUse {
    int Count = 1;
    uint64_t Stack = 0;           // preferred among equally good stacks; 0: the stack that the slot already shows
    bool TakesUntradable = false; // otherwise the player must choose materials himself that can't be sold or traded
};

class ListItem_EnchantMaterial : public ListItem {
public:
    // --- What the player has chosen. DataKey is the item's index, or 0 when he has none.
    const std::shared_ptr<ItemLiveData_New>& Owned() const; // null when the player has none
    uint64_t OwnedUnique() const;                           // 0 when the player has none
    bool _bBoundType = false;                               // it is bound to the player
    // The item that the slot shows, also when the player has none; null for an empty slot.
    const _TextData_ItemInfo_New* ShownRow() const;

    // --- The slot for materials
    // For enhancing an item and for exchanging its options.
    void SetListItem(int iItemIndex, bool bBoundType, const MaterialUse& use = {});
    // For stones of the other panels; line is shown below the name. Null: asks the player to choose a stone.
    void SetStone(const std::shared_ptr<ItemLiveData_New>& stone, const std::string& line);

    // --- The slot for protecting charms
    void SetCharms(std::optional<int> needed); // needed: how many the attempt takes; empty while no stone is chosen
    static int HeldCharms();                   // locked ones included, which no attempt takes
    int NeededCharms() const { return _iOldProtectCnt; }
    void ClickCheckBox(bool bCheck); // bCheck: the attempt uses charms

    // --- The slot for repairs
    // Shows what repairs the equipment uEquipUnique: the stack uUnique of the item iItemIndex. 0: none yet.
    void SetRepairItem(int iItemIndex, uint64_t uUnique, uint64_t uEquipUnique);

    // --- Buttons
    void ClickItemIcon();
    void ClickListItem() override; // opens a window in which the player chooses another material

    Ref<ItemIcon_New> _ItemIcon;
    Ref<Text> _Text_ItemName, _Text_ItemStat;
    Ref<SceneObject> _Image_Blur; // covers an item that the player doesn't have
    enum_EnchantMaterType _EnchantMaterType{};
    bool _bCheck = false; // the attempt uses charms

private:
    void ShowItem(int index, const std::shared_ptr<ItemLiveData_New>& stack); // stack: null when the player has none
    // Shows the stack that the player has chosen.
    void ShowChosen(const std::shared_ptr<ItemLiveData_New>& stack, const _TextData_ItemInfo_New& row);
    void ShowNothing(const char* name); // name: the key of the text that stands in place of a name
    std::shared_ptr<ItemLiveData_New> ShowStackFor(const _TextData_ItemInfo_New& row, const MaterialUse& use);
    void ShowEnchantMaterial(const _TextData_ItemInfo_New& row, const MaterialUse& use);
    void ShowOptionStone(const _TextData_ItemInfo_New& row, const MaterialUse& use); // for stones that exchange options
    void WriteProtection();

    int _iOldProtectCnt = 0; // how many charms the attempt takes
};
