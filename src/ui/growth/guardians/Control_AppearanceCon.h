// Chooses how the summoned guardian or the transformed player looks. A view shows the look, and the skill that its
// awakening gives. The player can wear the look of any guardian or transform that he has.
#pragma once

#include "engine/Component.h"

class EffectEndEvent;
class ItemIcon_New;
class ModelView;
class MugongCon_SkillInfo_New;
class PC;
class SpiritRow;
class Spirits;
class Text;
enum class MODEL_TYPE : int32_t;
enum class enum_AppearanceType : int32_t;

class Control_AppearanceCon : public Component {
public:
    void Open();
    void ClickListItem(const Ref<SpiritRow>& row); // shows the guardian or transform of this row
    void SetCurrentSkinInfo();                     // names the worn look, and renews the buttons for wearing

    // --- Buttons
    void ClickEquipSkin();
    void ClickDequipSkin();
    void ClickAwakenSkillInfo();

    // --- Answers
    void SetSkinIndex(int index);  // the player wears this look now; 0: none
    void AwakenResult(int iIndex); // this one has reached another step of its awakening

    enum_AppearanceType _enum_AppearanceType{1}; // guardians or transforms; set by the layout
    int iSelectedSkinIdx = 0;                    // the one in the view; 0: none, as while the page is closed

    Ref<ModelView> Raw_Texture;
    Ref<SceneObject> Image_appearance; // the frame around the view
    Ref<SceneObject> CurrentSkinBtn;   // the button that takes the worn look off
    Ref<Text> Text_CurrentTransformSkinName, Text_SelectedTransformSkinName;
    Ref<SceneObject> _AwakenSkillCon, _AwakenSkill_Lock;
    Ref<ItemIcon_New> _AwakenSkill_Icon;
    Ref<Text> _Text_AwakenSkillLock;
    Ref<MugongCon_SkillInfo_New> _Skill_DetailInfo;

    Control_AppearanceCon() : Component(Steps::None) {}

protected:
    void Disabled() override;

private:
    bool IsOfGuardians() const;
    const Spirits& All() const;

    // --- The view
    void AppearanceModelOnOff(bool bOn);
    void SetSelectedSkinInfo(int index); // shows this guardian or transform, or the own look
    void ShowModel(MODEL_TYPE type, const std::string& model);
    void ShowOwnLook(const PC& own);
    void NameSelected(const std::string& name, int grade);
    void ShowSkill(int index);          // the skill that its awakening gives
    void AwakenEffectUpdate(int index); // the glow of its awakening
    void PlaceEffect(SceneObject& model);

    Ref<EffectEndEvent> _EffectObject; // the glow of its awakening
};
