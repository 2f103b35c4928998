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
struct Spirit;

class Control_AppearanceCon : public Component {
public:
    void Open();
    void ClickListItem(const Ref<SpiritRow>& row); // shows the guardian or transform of this row
    void SetCurrentSkinInfo(int index);            // shows which look is worn now; 0: none
    void SetSelectedSkinInfo(int index);           // shows the look that was chosen in the list; 0: empties the view
    void ShowWornName();
    void AppearanceModelOnOff(bool bOn);

    // --- Buttons
    void ClickEquipSkin();
    void ClickDequipSkin();
    void ClickAwakenSkillInfo();

    // --- Answers
    void SetSkinIndex(int index); // the server has changed the worn look
    void AwakenResult(int iIndex);
    void SinsuAwakenSkillUpdate(int iSinsuIndex);
    void TransformAwakenSkillUpdate(int iTransformIndex);
    void AwakenEffectUpdate(int index); // shows the glow of its awakening

    enum_AppearanceType _enum_AppearanceType{1}; // set by the layout
    // The look that is worn, as this panel has shown it last; 0: none. WornSkin() may be newer, since the server's
    // answer changes the game's state before this panel is told.
    int iCurrentSkinIdx = 0;
    int iSelectedSkinIdx = 0; // the look that was chosen in the list; 0: none

    Ref<ModelView> Raw_Texture;
    Ref<SceneObject> Image_appearance; // the frame around the view
    Ref<Image> Button_EquipSkin;
    Ref<SceneObject> CurrentSkinBtn; // the button that takes the worn look off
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
    const char* WhyNotWear(int index) const; // the key of a text that says why not; null when the look can be worn
    void PlaceEffect(SceneObject& model);
    void ShowSkill(const Spirits& all, int index); // the skill that its awakening gives
    const Spirits& All() const;
    int WornSkin() const;
    void ShowModel(MODEL_TYPE type, const std::string& model);
    void ShowModel(const Spirit& spirit);
    void ShowInView(int index);
    void ShowNothing();
    void ShowChosen(const Spirit& spirit);
    void ShowOwnLook(const PC& own);
    void NameSelected(const std::string& name, const Color& color);
    void ShowEquipButton(int index); // lit if this look can be put on

    Ref<EffectEndEvent> _EffectObject; // the glow of its awakening
};
