// Engraves a stat into a transform or a guardian with a stone. Each group of stones has a place on the panel. The
// server decides which stat of the group comes out, and how high it is. A new engraving replaces the old one.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "ui/framework/UICon.h"

class Button;
class Image;
class RectTransform;
class Spirits;
class Text;
class TextArr;
class TransformEngrave_Material;
class UICon_ConfirmWin_Explain;
enum class enum_SetToEngraveGroupType : int32_t;

// What the page does on which a guardian or transform is engraved.
enum class Control_Transform_Engrave_e_State : int32_t {
    Ready = 0,
    Engrave_ServerWait = 1,
    Engrave_Effect = 2,
    Engrave_Ending = 3,
    Close = 4
};

class SpiritEngrave : public UICon {
public:
    using State = Control_Transform_Engrave_e_State;
    using Material = Ref<TransformEngrave_Material>;

    void InitUI() override;
    void Open() override;
    void Close() override;
    void Open_TransformIndex(int i32TransformIndex); // for this transform or guardian

    // --- Stones. The player can only choose a stone that he has
    // Fills the places. `how` says which places keep the stone that they show.
    void SetMaterial(enum_SetToEngraveGroupType how);
    void ClickMaterial_Arr(int i32MaterialArr); // chooses the place with this number, from 0
    void ClickMaterial(Material slot);          // chooses this place, if the player has its stone
    void OnSwitch_Material(Material slot);      // the place shows another stone of its group now
    void OnClickMaterialExplain(Material slot); // shows which stats this stone can give

    void ClickEngrave();
    void ClickEngrave_ServerRespone(int i32Result, int i32TransformIndex); // i32Result: 0 for a success

    struct StatText {
        std::string Name, Value;
    };
    static StatText GetString_Stat(int i32Stat, int i32Value);
    static StatText GetString_Stat(int i32Stat, int i32MinValue, int i32MaxValue);

    State _e_State;
    Ref<Image> Image_TransformBig, Image_TransformNameBG;
    List<Ref<SceneObject>> Effect_GradeBg; // one for each grade from 2 to 5
    Ref<Text> Text_TransformName;
    List<Material> _Materials;
    Ref<RectTransform> _RectTr_EffSelectMaterial; // the mark around the chosen place
    Material _SelectedMaterials;                  // the chosen place
    Ref<TextArr> _TextArr_CurStat;                // the value and the name of the engraved stat
    Ref<SceneObject> _TR_BaseRect_CurStat;        // shown while nothing is engraved
    Ref<SceneObject> _TR_BaseRect_AfterStat;      // shown while no stone is chosen
    Ref<SceneObject> _GObj_EngraveEff;
    Ref<Button> _Button_Engrave;
    Ref<UICon_ConfirmWin_Explain> Explain_EngraveMaterial;
    float WaitTime = 0.2f;                   // seconds from the flash of the stone to that of the panel
    int _i32SelectTransform_Index = 0;       // the guardian or transform; 0 while the panel is closed
    int _i32SelectMaterialItemIndex() const; // the stone in the chosen place, or NoStone

protected:
    static constexpr int NoStone = -1;
    explicit SpiritEngrave(const Spirits& all);
    void Created() override;

private:
    virtual bool IsOfGuardians() const = 0; // which have stones of their own
    void ShowEngraved(int index);
    void RefreshInfo(); // refreshes the details in the window
    void Set_Transtrom(int index);
    void SelectMaterial_ItemIndex(int item); // the chosen place has this stone: the panel no longer asks for one
    void SelectNothing();
    bool CheckCanEngrave() const;
    void SetButton();
    void Start_EngraveAnimation(int index);
    void StopEngraveAnimation();
    Routine IE_EngraveAnimation(int index);

    const Spirits& all;
    RunningRoutine _IE_Animation_Engrave;
};

class Control_Transform_Engrave : public SpiritEngrave {
public:
    Control_Transform_Engrave();
    void OpenSound() override {}

private:
    bool IsOfGuardians() const override { return false; }
};

class Control_Sinsu_Engrave : public SpiritEngrave {
public:
    Control_Sinsu_Engrave();

private:
    bool IsOfGuardians() const override { return true; }
};
