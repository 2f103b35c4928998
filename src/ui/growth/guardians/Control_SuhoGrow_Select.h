// Places guardians into the slots of the character: pick one, then press a slot.
#pragma once

#include "engine/Containers.h"
#include "ui/growth/guardians/SuhoGrowth.h"

class Image;
class Control_SuhoGrow_Select;
class SuhoIcon;
class Text;
enum class Control_SuhoGrow_Select_enum_State : int32_t;
enum class SinsuType : int32_t;

class ListItem_Control_SuhoGrow_Select : public Component {
public:
    void Set(int i32SuhoId); // 0 empties it
    void OnRegistSuho();     // a guardian has come into it
    void OnClose_RegistEffectOff();
    void ClickSlot();
    void MakeSelectEffColor(int i32Grade);

    int _i32DataArr = 0; // its place among those of its kind
    SinsuType _sinsuType{};
    int _i32SuhoId = 0;
    Ref<SuhoIcon> _SuhoIcon;
    Ref<SceneObject> _Image_OFF; // covers a slot that isn't open
    Ref<Text> _Text_Level;       // at which it opens
    Ref<SceneObject> _Obj_ON;    // the picked one can come here
    Ref<SceneObject> UI_EFF_Suho_Slot_Outline;
    Ref<Image> Ground_wave3, Side_Fire_Add, Side_Fire_Alp, late_Side_Fire_Alp; // in the colours of the grade

    ListItem_Control_SuhoGrow_Select() : Component(Steps::None) {}
};

class Control_SuhoGrow_Select : public SuhoGrowth {
public:
    using State = Control_SuhoGrow_Select_enum_State;

    Control_SuhoGrow_Select();
    void Open() override;
    void Close() override;
    void Picked(const Ref<ListItem_Suho>& row) override;
    void UpdateUI();

    // --- What the player presses
    // The picked one comes into that slot, or leaves it. It's saved at once, and the window closes.
    void ClickListChange_New(const Ref<ListItem_Control_SuhoGrow_Select>& slot);
    void ClickDelete(); // the picked one leaves its slot
    void Click_RemoveAll();
    void Click_Auto(); // the best into every open slot
    void OnClickSave();
    void SaveDataResult(int i32Result); // the server's answer
    void SlotsChanged();                // the server has told how they stand
    void SoketSetTest();                // for developers: all are open until the server tells of them again

    bool CheckAnyChange() const;                                       // since it was opened
    bool CheckListChangeAble(int iDataArr, SinsuType sinsuType) const; // that slot is open
    bool RemoveHoldData(int i32Datakey);                               // from every slot; false when it stood in none

    List<Ref<ListItem_Control_SuhoGrow_Select>> listItem_Control_SuhoGrow_Selects_Main,
        listItem_Control_SuhoGrow_Selects_Sub;
    // Who stands in the slots here; 0 for an empty one. The first of the main ones is summoned.
    List<int> UserSelectSuhoId_Main, UserSelectSuhoId_Sub;
    Ref<Image> _Image_DeleteSolo, _Image_RemoveAll, _Image_Save; // lit while they change something
    List<Ref<Text>> _Text_Effect;                                // what those in the slots give together
    State _E_State; // _Save until the server has answered, _AutoEquip while the slots fill themselves

private:
    using Slot = ListItem_Control_SuhoGrow_Select;

    void Prepare(); // once
    // Who stands in the slots, in one row: the main ones first, so that it begins with the summoned guardian.
    List<int> Everyone() const; // as chosen here
    List<int> Placed() const;   // as the server has them
    void LoadSlots();           // as the server has them
    void LoadOthers();          // the same, but for the summoned one
    bool IsChoosing() const;    // slots were changed and not saved, or fill themselves
    List<int>& Chosen(SinsuType kind);
    const List<Ref<Slot>>& SlotsOf(SinsuType kind) const;
    void ShowSlots();
    Dictionary<int, int> SumEffects() const; // by stat
    void ShowEffect();
    void ShowMarks(); // which slots are open, and where the picked one can come
    void ShowButtons();
    bool SaveData(); // false when nothing has changed
    template <typename F>
    void ForSlots(F call) const;
    Routine FillSlots();

    bool isPrepared = false;
    List<int> agreed; // who stood in the slots when they were last loaded or saved
};
