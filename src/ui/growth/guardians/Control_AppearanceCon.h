// The look of a guardian or a transform: it stands in a view, with what its awakening lets it do. Any that the player
// has can be worn in place of the one in use.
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
    void ClickListItem(const Ref<SpiritRow>& row); // shows that one
    void SetCurrentSkinInfo(int index);            // shows which one is worn now; 0 none
    void SetSelectedSkinInfo(int index);           // shows the one chosen in the list; 0 empties the view
    void ShowWornName();
    void AppearanceModelOnOff(bool bOn);

    // --- Buttons
    void ClickEquipSkin();
    void ClickDequipSkin();
    void ClickAwakenSkillInfo();

    // --- Answers
    void SetSkinIndex(int index); // another is worn
    void AwakenResult(int iIndex);
    void SinsuAwakenSkillUpdate(int iSinsuIndex);
    void TransformAwakenSkillUpdate(int iTransformIndex);
    void AwakenEffectUpdate(int index); // its glow

    enum_AppearanceType _enum_AppearanceType{1}; // set by the layout
    // Worn in place of the look of the one in use, as this panel last showed it: an answer of the server changes what
    // the game knows (WornSkin) before the panel hears of it. 0 none.
    int iCurrentSkinIdx = 0;
    int iSelectedSkinIdx = 0; // chosen in the list; 0 none

    Ref<ModelView> Raw_Texture;
    Ref<SceneObject> Image_appearance; // around the view
    Ref<Image> Button_EquipSkin;
    Ref<SceneObject> CurrentSkinBtn; // takes the worn look off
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
    const char* WhyNotWear(int index) const; // the key of a text; null when it can be worn
    void PlaceEffect(SceneObject& model);
    void ShowSkill(const Spirits& all, int index); // what its awakening lets it do
    const Spirits& All() const;
    int WornSkin() const;
    void ShowModel(MODEL_TYPE type, const std::string& model);
    void ShowModel(const Spirit& spirit);
    void ShowInView(int index);
    void ShowNothing();
    void ShowChosen(const Spirit& spirit);
    void ShowOwnLook(const PC& own);
    void NameSelected(const std::string& name, const Color& color);
    void ShowEquipButton(int index); // lit for a look that can be taken on

    Ref<EffectEndEvent> _EffectObject; // of its awakening
};
