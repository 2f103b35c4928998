// Skills on the bars: the window asks the server, and takes over what the server says.
#include "ui/skills/UICon_Mugong_New.h"

#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/rules/EffectKinds.h"
#include "game/rules/HeldSkills.h"
#include "protocol/Items.h"
#include "protocol/SkillBars.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/QuickSlotBtn.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "ui/hud/QuickSlotUIContainer_Skill.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/skills/MugongCon_SkillInfo_New.h"
#include "ui/skills/SkillPlaces.h"

// Passive places are numbered after the active ones, so icon i shows place
// HeldSkills::ActivePlaces + i. The marks depend on the skill chosen in the info panel.
void UICon_Mugong_New::ShowPassivePlaces() {
    for (int i = 0; i < Icon_Passive.Count(); ++i)
        SkillPlaces::ShowOn(*Icon_Passive[i], HeldSkills::OnPlace(HeldSkills::ActivePlaces + i));
    PaintTabs(Text_PassiveBonus, _obj_PassiveBonus_Select, Game().selectedQuickSlot_PassiveSkill);
    MarkPassivePlaces(_MugongCon_SkillInfo->_iSelectedSkillIndex);
}
void UICon_Mugong_New::MarkPassivePlaces(int skill) {
    for (const Ref<SceneObject>& mark : _obj_PassiveMark) ShowPart(mark, HeldSkills::CanBePassive(skill));
}
void UICon_Mugong_New::Click_PassiveSkillBonus(int i) {
    MugongCon_SkillInfo_New::SelectPassiveSkillBonus(i);
}

// With no skill chosen (index 0) a press takes the skill off the place; otherwise PressPlace gets
// the chosen skill.
void UICon_Mugong_New::ClickPresetListItem(int place) {
    const int skill = _MugongCon_SkillInfo->_iSelectedSkillIndex;
    if (skill == 0) return SkillPlaces::Remove_PassiveSkill(place);
    // Passive places, numbered from ActivePlaces up, play nothing here. Whether the place already
    // holds this skill is asked before PressPlace, which may change the answer.
    if (place < HeldSkills::ActivePlaces) MugongCon_SkillInfo_New::PlayPlacing(HeldSkills::OnPlace(place) == skill);
    SkillPlaces::PressPlace(skill, place);
}

static void PlayOnPlace(int serversPlace) {
    const auto play = [](const auto& bar, int place) {
        constexpr float IconSize = 90; // the effect is one unit large, and is scaled to the icon
        if (bar && bar->QuickSlotBtn.Has(place) && bar->QuickSlotBtn[place]->ItemIcon)
            Game().OutPoolEffect_UI_ItemIcon_Set(IconEffect::LowCheck, &bar->QuickSlotBtn[place]->ItemIcon->Object(),
                                                 Vector3::One, Vector3::Zero, Vector3::One * IconSize);
    };
    // The main bar is asked with the server's number, the skill bar with its own, counted from 0:
    // FirstPlace + 2 is its place 2. A bar that isn't there, or lacks the place or an icon on it,
    // is passed over.
    play(OnScreen(&BaseScreenUI::QuickSlotUIContainer_), serversPlace);
    play(QuickSlotUIContainer_Skill::OfScreen(), serversPlace - SkillBars::FirstPlace);
}
void UICon_Mugong_New::SetImage(int serversPlace, bool isOther) {
    if (isOther) PlayOnPlace(serversPlace);
    UIManager::instance->BaseScreenUI_->UpdateBaseScreenUI();
    if (const auto window = UIManager::instance->Find<UICon_Mugong_New>(enum_UICon::UICon_Mugong_New))
        window->_MugongCon_SkillInfo->Close();
}
// The handler is added while the program's statics are set up; the constant exists to run that
// call. Deletions and item registrations stop here, the other packet types go on to SetImage.
static const int skillPlacesChange =
    QuickSlotUIContainer::SlotChanged.Add([](const SP_QuickSlot& packet, bool isOther) {
        using enum CP_QuickSlot_Type;
        const CP_QuickSlot_Type type{packet.type};
        if (type != Delete && type != RegistItem) UICon_Mugong_New::SetImage(packet.SlotNum, isOther);
    });

// The place counts from 0 on the skill bar, while the game's slots go by the server's number,
// hence the added FirstPlace. The row is checked first because it is null for an index without
// one.
bool UICon_Mugong_New::NeedInteract_QuickSlotSkill(int place) const {
    const _TextData_SKillInfo_New* row = HeldSkills::Row(_MugongCon_SkillInfo->_iSelectedSkillIndex);
    return row && row->IsCanAutoAble() && IsShown(_MugongCon_SkillInfo) &&
           Game().quickSlotItem.Contains(SkillBars::FirstPlace + place);
}
bool UICon_Mugong_New::NeedInteract_QuickSlotItem(int serversPlace, int& SkillIndex) {
    return _MugongCon_SkillInfo->NeedInteract_QuickSlotItem(serversPlace, SkillIndex);
}
void UICon_Mugong_New::Click_QuickSlotSkill(int serversPlace) {
    _MugongCon_SkillInfo->Click_QuickSlotSkill(serversPlace);
}
