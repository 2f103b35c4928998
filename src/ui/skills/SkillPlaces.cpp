#include "ui/skills/SkillPlaces.h"

#include "engine/Log.h"
#include "engine/ui/ShowPart.h"
#include "game/Define.h"
#include "game/GameMain.h"
#include "game/records/Skills.h"
#include "game/rules/HeldSkills.h"
#include "game/state/NewSkills.h"
#include "game/texts/Words.h"
#include "protocol/Items.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/Settings.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "ui/hud/QuickSlotUIContainer_Skill.h"
#include "ui/items/ItemIcon_New.h"

namespace SkillPlaces {

void ShowTabDots(const List<Ref<SceneObject>>& dots, const std::function<int(const _TextData_SKillInfo_New&)>& tabOf) {
    std::set<int> tabs;
    for (int skill : NewSkills::All().Keys()) {
        const auto* row = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(skill, 1);
        const int tab = row ? tabOf(*row) : -1;
        tabs.insert(tab);
        if (tab >= dots.Count())
            Log::Error("스킬 타입과 탭의 길이가 맞지 않음 확인 InnerTextData.iSkill_Type : {} / Maintap_Check.길이{}",
                       EnumName(row->_SkillDetailType), dots.Count());
    }
    for (int i = 0; i < dots.Count(); ++i) ShowPart(dots[i], tabs.contains(i));
}

std::optional<int> PlaceOfType(SkillType_New type) {
    switch (type) {
    case SkillType_New::Attack:
    case SkillType_New::Tranning: return 0; // training skills count as attacks
    case SkillType_New::Special: return 1;
    case SkillType_New::ETC: return 2;
    default: return std::nullopt;
    }
}

void ShowOn(ItemIcon_New& icon, int skill) {
    if (HeldSkills::Row(skill))
        icon.SetSkill(skill, 0);
    else
        icon.SetItemIcon(nullptr);
}

using Request = CP_QuickSlot_Type;
static void AskForPlace(int skill, int serversPlace, Request request) {
    Game().networkMain->SendRegistQuickSlot(skill, serversPlace, 0, ToInt(request));
}
// Takes a skill off its place, since a passive skill can only be in one.
static void LeavePassive(int skill) {
    for (const auto& [place, holds] : Game().quickSlotPassiveSkill)
        if (holds == skill) return Remove_PassiveSkill(place);
}
void PressPlace(int skill, int place) {
    const std::shared_ptr<SkillData> held = HeldSkills::Find(skill);
    if (!held) return;
    const bool isThere = HeldSkills::OnPlace(place) == skill;
    if (place < HeldSkills::ActivePlaces) {
        const int active = SkillBars::FirstPlace + place;
        if (Game().quickSlotItem.Contains(active))
            AskForPlace(skill, active, isThere ? Request::Delete_ActiveSkill : Request::Regist_ActiveSkill);
        return;
    }
    if (held->iSkillLevel < DEFINE::SKILL_LV_CAN_PASSIVLIZE) return ToastWords("UI.SKILL.NotEnoughLevel");
    const int passive = place - HeldSkills::ActivePlaces;
    if (!Game().quickSlotPassiveSkill.Contains(passive)) return;
    if (isThere) return Remove_PassiveSkill(passive);
    LeavePassive(skill);
    AskForPlace(skill, passive, Request::Regist_PassiveSkill);
}

void RegistPreSetSkill(int serversPlace, int skill) {
    AskForPlace(skill, serversPlace, Request::Regist_ActiveSkill);
}
void RemovePreSetSkill(int serversPlace) {
    const std::shared_ptr<QuickSlot_Info> slot = Game().quickSlotItem.Get(serversPlace);
    if (slot && slot->iType == SlotContent::Skill) AskForPlace(slot->iIndex, serversPlace, Request::Delete);
}
void Regist_PassiveSkill(int serversPlace, int skill) {
    if (Game().quickSlotPassiveSkill.Get(serversPlace) == skill) return;
    LeavePassive(skill);
    Remove_PassiveSkill(serversPlace);
    Log::Info("패시브 스킬 등록 시도 Slot : {}   Index :  {}", serversPlace, skill);
    AskForPlace(skill, serversPlace, Request::Regist_PassiveSkill);
}
void Remove_PassiveSkill(int serversPlace) {
    if (const int skill = Game().quickSlotPassiveSkill.Get(serversPlace); skill != 0)
        AskForPlace(skill, serversPlace, Request::Delete_PassiveSkill);
}

void MarkOnScreen(int skill) {
    const Ref<BaseScreenUI> screen = UIManager::instance->BaseScreenUI_;
    if (screen && screen->QuickSlotUIContainer_) screen->QuickSlotUIContainer_->SetSlotStatus_Skill(skill);
    if (const auto bar = QuickSlotUIContainer_Skill::OfScreen()) bar->SetSlotStatus_Skill(skill);
}

} // namespace SkillPlaces
