// Puts guardians into the character's slots: the player picks a guardian in the list, then presses a slot.
#pragma once

#include "engine/Containers.h"
#include "protocol/enums/GrowthLimits.h"
#include "ui/growth/guardians/SuhoGrowth.h"

#include <span>

class Image;
class Control_SuhoGrow_Select;
class SuhoIcon;
class Text;
enum class SinsuType : int32_t;

// What the page does on which guardians are placed in slots.
enum class Control_SuhoGrow_Select_enum_State : int32_t {
    _Idle = 0,
    _Save_ToClose = 1,
    _Save = 2,
    _AutoEquip = 3,
    _Close = 4
};

class ListItem_Control_SuhoGrow_Select : public Component {
public:
    bool IsMain() const;
    int Place() const;              // the place of the slot among all, where the main ones come first
    void Set(int i32SuhoId);        // 0: empties the slot
    void OnRegistSuho();            // shows that a guardian was put into the slot
    void OnClose_RegistEffectOff(); // ends that effect
    void ClickSlot();
    void MakeSelectEffColor(int i32Grade); // colours the effect

    int _i32DataArr = 0; // the place of the slot among the main slots, or among the others
    SinsuType _sinsuType{};
    int _i32SuhoId = 0; // the guardian in the slot; 0: none
    Ref<SuhoIcon> _SuhoIcon;
    Ref<SceneObject> _Image_OFF; // covers a slot that isn't open
    Ref<Text> _Text_Level;       // the player's level at which the slot opens
    Ref<SceneObject> _Obj_ON;    // shown if the picked guardian can be put here
    Ref<SceneObject> UI_EFF_Suho_Slot_Outline;
    // Parts of the slot's effect, in the colours of the guardian's grade.
    Ref<Image> Ground_wave3, Side_Fire_Add, Side_Fire_Alp, late_Side_Fire_Alp;

    ListItem_Control_SuhoGrow_Select() : Component(Steps::None) {}
};

class Control_SuhoGrow_Select : public SuhoGrowth {
public:
    using State = Control_SuhoGrow_Select_enum_State;

    // A guardian for each slot; 0: an empty one. First come the main slots, and whoever stands in the first is
    // summoned.
    using Guardians = std::array<int, Limits::MainGuardians + Limits::OtherGuardians>;

    Control_SuhoGrow_Select();
    void Open() override;
    void Close() override;
    void Picked(const Ref<ListItem_Suho>& row) override;
    void UpdateUI();

    // --- What the player presses
    // Puts the picked guardian into that slot, or removes it from there. This is saved at once, and the window closes.
    // The other buttons only change what is shown, until OnClickSave.
    void ClickListChange_New(const Ref<ListItem_Control_SuhoGrow_Select>& slot);
    void ClickDelete(); // removes the picked guardian from its slot
    void Click_RemoveAll();
    void Click_Auto(); // fills all open slots with the best guardians
    void OnClickSave();
    void SaveDataResult(int i32Result); // the server's answer; 0 for a success
    void SlotsChanged();                // the server has sent what the slots hold
    void SoketSetTest();                // for developers: opens all slots until the server sends them again

    bool CheckAnyChange() const;                                       // whether the player has a choice to save
    bool CheckListChangeAble(int iDataArr, SinsuType sinsuType) const; // whether that slot is open
    bool RemoveHoldData(int i32Datakey); // removes the guardian from all slots; false if it was in none

    List<Ref<ListItem_Control_SuhoGrow_Select>> listItem_Control_SuhoGrow_Selects_Main,
        listItem_Control_SuhoGrow_Selects_Sub;
    Guardians chosen{}; // what the panel shows; the next two are parts of it
    std::span<int> UserSelectSuhoId_Main = std::span(chosen).first<Limits::MainGuardians>();
    std::span<int> UserSelectSuhoId_Sub = std::span(chosen).last<Limits::OtherGuardians>();
    Ref<Image> _Image_DeleteSolo, _Image_RemoveAll, _Image_Save; // lit if pressing them would change something
    List<Ref<Text>> _Text_Effect; // the stats that all guardians in the slots give together
    State _E_State;               // _Save: waits for the server's answer; _AutoEquip: the slots are filling themselves

protected:
    void Created() override;

private:
    using Slot = ListItem_Control_SuhoGrow_Select;

    static Guardians Placed(); // as the server has them now
    Guardians saved{};         // Placed() when the panel last heard of it; what differs is the player's choice
    int& ChosenFor(const Slot& slot);
    const List<Ref<Slot>>& SlotsOf(SinsuType kind) const;
    void ShowSlots();
    Dictionary<int, int> SumEffects() const; // the sum of each stat
    void ShowEffect();
    void ShowMarks(); // marks which slots are open, and where the picked guardian can be put
    void ShowButtons();
    void SaveData(); // sends what has changed
    template <typename F>
    void ForSlots(F call) const;
    Routine FillSlots();
};
