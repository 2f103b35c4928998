/*
 * Runs a page that sets the worn look beside a selected one, for guardians or for transforms. A
 * click on a row stores its key in iSelectedSkinIdx and redraws model, skill and glow. The buttons
 * for wearing only send a request; the page changes when SetSkinIndex brings the answer. What is
 * worn, held or in use is read from Spirits at each call and not kept here, so those records must
 * be up to date before the answers are passed on.
 */
#include "ui/growth/guardians/Control_AppearanceCon.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/TextManage.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "map/EffectEndEvent.h"
#include "protocol/EnumNames.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/ModelView.h"
#include "ui/growth/guardians/Control_TransformInfo_Combine.h"
#include "ui/growth/guardians/SpiritRows.h"
#include "ui/growth/guardians/Spirits.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/skills/MugongCon_SkillInfo_New.h"
#include "world/Clothes.h"
#include "world/Model.h"
#include "world/ModelSocket.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(Control_AppearanceCon, Component,
          FIELDS(_enum_AppearanceType, Raw_Texture, Image_appearance, CurrentSkinBtn, Text_CurrentTransformSkinName,
                 Text_SelectedTransformSkinName, _AwakenSkillCon, _AwakenSkill_Lock, _AwakenSkill_Icon,
                 _Text_AwakenSkillLock, _Skill_DetailInfo),
          ACTIONS(ClickEquipSkin, ClickDequipSkin, ClickAwakenSkillInfo))
OPTIONAL(Control_AppearanceCon, Text_SelectedTransformSkinName) // for guardians, the name stands in the upper label

bool Control_AppearanceCon::IsOfGuardians() const {
    return _enum_AppearanceType == enum_AppearanceType::Sinsu;
}
const Spirits& Control_AppearanceCon::All() const {
    // The lookups of this page go through here, which lets one component serve both kinds. A type
    // other than Sinsu counts as transforms.
    return IsOfGuardians() ? Spirits::Guardians() : Spirits::Transforms();
}

void Control_AppearanceCon::Open() {
    Object().SetActive(true);
    if (IsShown(_Skill_DetailInfo)) _Skill_DetailInfo->Close();
    SetCurrentSkinInfo();
}
void Control_AppearanceCon::Disabled() {
    if (UIManager::instance) UIManager::instance->Select_DogamItem(nullptr);
    AppearanceModelOnOff(false);
    // Also makes the next click on the same row draw it again: ClickListItem returns early for the
    // key that is already selected, and the view was hidden just above.
    iSelectedSkinIdx = 0;
}

void Control_AppearanceCon::ClickListItem(const Ref<SpiritRow>& row) {
    row->Choose();
    if (IsShown(_Skill_DetailInfo)) _Skill_DetailInfo->Close();
    // A second click on the shown row leaves the model and its angle alone, but has still marked
    // the row and closed the skill details.
    if (iSelectedSkinIdx == row->DataKey) return;
    SetSelectedSkinInfo(row->DataKey);
    // Must follow the new selection, because the button for taking the look off depends on
    // iSelectedSkinIdx.
    SetCurrentSkinInfo();
}

// --- The worn look

void Control_AppearanceCon::SetCurrentSkinInfo() {
    // Without a worn look, the guardian or transform in use shows its own.
    const int iCurrentSkinIdx = All().Worn();
    // With 12 worn and 7 in use this finds 12; with 0 worn it finds 7.
    const auto spirit = All().Find(iCurrentSkinIdx != 0 ? iCurrentSkinIdx : All().InUse());
    const char* nothing =
        IsOfGuardians() ? "Control_AppearanceCon.ShowWornName.None" : "Control_AppearanceCon.ShowWornName.Own";
    WriteText(Text_CurrentTransformSkinName, spirit ? spirit->Name : Words(nothing));
    if (spirit) PaintInGrade(Text_CurrentTransformSkinName, spirit->Grade);
    // The test against 0 is needed because both numbers are 0 when nothing is worn and nothing is
    // selected, and the button would then appear.
    ShowPart(CurrentSkinBtn, iCurrentSkinIdx != 0 && iCurrentSkinIdx == iSelectedSkinIdx);
}

void Control_AppearanceCon::SetSkinIndex(int index) {
    const bool isOpen = Object().ActiveInHierarchy(); // the player may have gone to another page meanwhile
    // An answer of 0, after taking a look off, leaves the selected one in the view. On a closed
    // page nothing is selected or drawn, so iSelectedSkinIdx stays 0 there.
    if (isOpen && index != 0 && index != iSelectedSkinIdx) SetSelectedSkinInfo(index);
    SetCurrentSkinInfo();
}
void Control_AppearanceCon::ClickEquipSkin() {
    if (iSelectedSkinIdx != 0) Game().networkMain->SendSkinEquip(ToInt(_enum_AppearanceType), iSelectedSkinIdx);
}
void Control_AppearanceCon::ClickDequipSkin() {
    // In the request, 0 in place of a key means no look. The check asks what is worn and not what
    // is selected, so nothing is sent when there is nothing to take off.
    if (All().Worn() != 0) Game().networkMain->SendSkinEquip(ToInt(_enum_AppearanceType), 0);
}

// --- The view

void Control_AppearanceCon::AppearanceModelOnOff(bool bOn) {
    ShowPart(Image_appearance, bOn);
    if (Raw_Texture) Raw_Texture->SetShown(bOn);
}
void Control_AppearanceCon::ShowModel(MODEL_TYPE type, const std::string& model) {
    AppearanceModelOnOff(true); // this also creates the socket of the figure
    if (Raw_Texture) Raw_Texture->AppearanceModelSocket->SetModel(type, model, true);
}

void Control_AppearanceCon::SetSelectedSkinInfo(int index) {
    const auto spirit = All().Find(index);
    // An unknown key keeps the former selection and its picture.
    if (!spirit) return;
    iSelectedSkinIdx = index;
    const Ref<PC> own = OwnCharacter();
    // Without a player character to copy, even the own look falls back to the model named in its
    // Spirits entry.
    if (All().IsOwnLook(index) && own) {
        ShowOwnLook(*own);
    } else {
        ShowModel(IsOfGuardians() ? MODEL_TYPE::PET : MODEL_TYPE::PC, spirit->Model);
        ShowSkill(index);
        NameSelected(spirit->Name, spirit->Grade);
    }
    if (Raw_Texture) {
        // Each newly selected figure starts at the same angle, however the one before it was left.
        Raw_Texture->Turntable->SetLocalRotation(Quaternion::Euler(0, -45, 0));
        Raw_Texture->AppearanceModelSocket->AutoIdle();
    }
    AwakenEffectUpdate(index); // moves the glow from the model before it to this one
}
void Control_AppearanceCon::ShowOwnLook(const PC& own) {
    ShowModel(MODEL_TYPE::PC, TextManage::GetModelName(own._Job, own._Gender()));
    // Comes after ShowModel, since the clothes go onto the model that was just set in the socket.
    if (Raw_Texture) Raw_Texture->AppearanceModelSocket->Dress(own.worn, Clothes::HeroOf(own.pcorignIndex));
    ShowPart(_AwakenSkillCon, false);
    const bool isMan = own._Gender() == GENDER_TYPE::MALE;
    const std::string sex = isMan ? GameMain::GetAutoTranslate("Control_AppearanceCon.SetSelectedSkinInfo.282.48")
                                  : GameMain::GetAutoTranslate("Control_AppearanceCon.SetSelectedSkinInfo.286.48");
    // The label is built from job and sex, not from the name and grade of the Spirits entry.
    NameSelected(fmt::format("{}({})", Game().GetJobName_Bit(ToInt(own._JobBit())), sex),
                 ToInt(enum_ItemRank_Harvolen::Normal));
}
void Control_AppearanceCon::NameSelected(const std::string& name, int grade) {
    WriteText(Text_SelectedTransformSkinName, name);
    PaintInGrade(Text_SelectedTransformSkinName, grade);
}

// --- Its awakening

void Control_AppearanceCon::AwakenResult(int iIndex) {
    // Another guardian or transform needs no redraw now: its step is read when it gets selected.
    if (iIndex != iSelectedSkinIdx) return;
    ShowSkill(iIndex);
    AwakenEffectUpdate(iIndex);
}

void Control_AppearanceCon::ShowSkill(int index) {
    const auto spirit = All().Find(index);
    if (!spirit) return;
    ShowPart(_AwakenSkillCon, spirit->Skill != 0);
    if (spirit->Skill == 0 || !_AwakenSkill_Icon) return;
    _AwakenSkill_Icon->SetSkill(spirit->Skill, 0);
    const auto held = All().Held(index);
    // One that the player doesn't have counts as locked. With a SkillStep of 3, a held one at step
    // 2 is locked and at step 3 it is open.
    const bool isLocked = !held || held->Step < spirit->SkillStep;
    ShowPart(_AwakenSkill_Lock, isLocked);
    if (isLocked)
        WriteText(_Text_AwakenSkillLock, GameMain::GetTranslationFile("UI.AWAKEN.SKILL_ACTIVATE_LOCK", "<LEVEL>",
                                                                      AwakeningText(spirit->SkillStep)));
}
void Control_AppearanceCon::ClickAwakenSkillInfo() {
    if (_AwakenSkill_Icon->index != 0 && _Skill_DetailInfo)
        _Skill_DetailInfo->ClickSkillListItem(_AwakenSkill_Icon->index);
}

void Control_AppearanceCon::AwakenEffectUpdate(int index) {
    const auto spirit = All().Find(index);
    if (!spirit || !TextDataHolder::GetTextData_Define().HasAwakeningEffects()) return;
    const auto held = All().Held(index);
    // One that the player doesn't have is shown with the glow of step 0, if there is one.
    const int step = held ? held->Step : 0;
    // The old glow goes back to the pool before the checks below, so a step without an effect, or
    // a view without a model, ends up with no glow instead of the former one.
    if (_EffectObject) _EffectObject->PoolMe();
    _EffectObject = nullptr;
    const Ref<ModelSocket> socket = Raw_Texture ? Raw_Texture->AppearanceModelSocket : nullptr;
    if (!spirit->StepEffects.Has(step) || !socket || !socket->_Model) return;
    SceneObject& model = socket->_Model->Object();
    _EffectObject = Game().OutPoolEffectModel(&model, spirit->StepEffects[step], model.Position());
    if (_EffectObject) PlaceEffect(model);
}
void Control_AppearanceCon::PlaceEffect(SceneObject& model) {
    // A guardian's model can name the spot for its glow with a child called EffectCon. Without
    // that child, and for transforms, the glow hangs on the model itself.
    const Ref<SceneObject> place = IsOfGuardians() ? model.FindChild("EffectCon") : nullptr;
    SceneObject& effect = _EffectObject->Object();
    effect.SetParent(place ? place : Ref<SceneObject>(&model));
    // Position and rotation are relative to the parent, so they are set after SetParent; zero puts
    // the glow exactly on the chosen spot.
    effect.SetLocalPosition({});
    effect.SetLocalRotation(Quaternion::Euler(1, 1, 1)); // the same angle as in the field, see ShowAwakeEffect
}
