// Engraves emblems into the slots of an item, and gives the item other slots. Both can be repeated automatically until
// the player has what he wants.
#pragma once

#include "ui/books/UICon_Confirm_StatFilter.h"
#include "ui/framework/AutoMode.h"
#include "ui/stones/EmblemIcon.h"
#include "ui/stones/EmblemItemPage.h"

class Button;
class Image;
class UICon_ConfirmWin_EmblemOptionProb;
class UICon_ConfirmWin_EmblemSlotProb;
class UICon_Confirm_EmblemSlotChange;
class _TextData_Emblem;
class _TextData_EmblemSlot;

// The pages of the window of emblems: engraving a slot, or drawing new slots.
enum class SideTabType : int32_t { Equip = 0, Change = 1 };

class Control_Emblem_Equip : public EmblemItemPage {
public:
    void Open(const Ref<UIConBase_Tab>& window) override;
    void Init() override;
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickListItem(const Ref<ListItem>& row) override;
    void RefreshUI() override;
    void SelectByItemUnique(uint64_t unique);                     // if the list has it
    static const _TextData_EmblemSlot* SlotsOf(const Item& item); // null: it takes no emblems

    // --- What the player presses
    void OnClickSideTab(int tab); // a SideTabType: engraving, or other slots
    void OnClickSlot(int slot);
    void OnClickTypeEmblem(int place); // place: in emblemInvIcons
    void OnClickEquipButton();         // engraves the chosen emblem
    void OnClickChangeButton();        // gives the item other slots
    void OnClickInitButton();          // empties its slots
    void OnClickOptionProbButton();
    void OnClickSlotProbButton();

    // --- Repeating it automatically (Control_Emblem_Equip_Auto.cpp)
    void OnClickAutoEquipButton();
    void OnClickAutoChangeButton();
    void OnClickAutoCancle();

    Ref<EmblemItemCon> itemCon;
    Ref<Text> Text_CostName;
    List<Ref<EmblemIcon>> emblemInvIcons; // the emblems that fit into the chosen slot
    Ref<SceneObject> RightCon, Obj_ItemLock, Obj_AutoLock;
    Ref<SceneObject> Obj_NoSlots, Obj_HasStones;     // say that the item takes no emblems, or none beside its stones
    Ref<SceneObject> Obj_Engraved;                   // says that the slots must be emptied before they can be changed
    Ref<SceneObject> Obj_NoneOpen;                   // says that the item has no open slot
    Ref<SceneObject> Obj_LosesStones;                // says that such an item takes no stones any more once it has one
    Ref<SceneObject> Obj_ChooseEmblem, Obj_NoEmblem; // ask for an emblem, or say that none fits
    Ref<SceneObject> Obj_Replaces;                   // says that engraving replaces the emblem in the slot
    Ref<SceneObject> EmblemSlotEquipCon, EmblemSlotChangeCon, OptionAndEquipCon;
    List<Ref<SceneObject>> Obj_SideTab;
    List<Ref<Text>> Text_SideTab;
    Ref<SceneObject> Eff_ItemOpen;
    List<Ref<Image>> Eff_OptionChange; // over the item's slots
    Ref<Text> Text_EmblemName, Text_EmblemOptionList, Text_AutoCancle, Text_Cost;
    Ref<ItemIcon_New> costIcon;
    Ref<Button> Button_Init, Button_Change, Button_AutoChange;
    Ref<UICon_ConfirmWin_EmblemOptionProb> confirmOptionProb;
    Ref<UICon_ConfirmWin_EmblemSlotProb> confirmSlotProb;
    Ref<UICon_Confirm_EmblemSlotChange> confirmSlotChange;

private:
    Item Selected() const { return Owned(curSelectItemUnique); }
    void Select(uint64_t unique);
    void RefreshSlotEquip(const Item& item);
    void FindFitting(int shape); // finds the emblems for slots of this shape, the best first
    void RefreshSlotChange(const Item& item);
    void ShowWhatItTakes(const Item& item); // shows the item's slots, or why it takes no emblems
    void RefreshLockUI();
    void FindOptions(const _TextData_Emblem& emblem); // fills statValueDict
    void WriteOptions();
    bool IsWorse() const;                       // the emblem in the slot has a higher rank than the chosen one
    void AskIfWorse(std::function<void()> yes); // asks if the emblem is worse; else calls `yes` at once
    void Engrave();
    void ChangeSlots();
    bool hasChangeCostItem() const; // whether the player can pay for other slots; if not, he is told with these words:
    static constexpr const char* CantPayChange = "Control_Emblem_Equip.OnConfirmChange.440.60";

    void AskAutoEquip(); // asks which options the player wants
    bool TryStartAutoEquip(const StatDatas& statDatas);
    void StartAutoChange(const Array<int, EmblemShapes>& selected);
    // steps: how to repeat it; the pause and the end are the same for both ways
    void StartAuto(const std::string& cancelText, AutoMode::Steps steps);
    void GlowNewSlots(const Item& item);

    // Names of the questions that the player can silence.
    static constexpr const char *skipChangeConfirm = "skipChangeConfirm", *skipEquipConfirm = "skipEquipConfirm";

    uint64_t curSelectItemUnique = 0; // 0: none
    SideTabType curTabType = SideTabType::Change;
    int curSelectSlotIdx = -1;                             // the chosen slot of the item; -1: none
    List<const _TextData_Emblem*> curTypeEmblems;          // those that fit into the chosen slot
    const _TextData_Emblem* curSelectTypeEmblem = nullptr; // the chosen one of them
    Dictionary<int, List<int>> statValueDict;              // by stat: the values that the chosen emblem can give
    StatDatas additionalStatFilters;                       // a further tick in the dialog: only the highest values
    static constexpr float autoInterval = 1.5f;            // seconds between two tries
    AutoMode automatic;
};
