/*
 * Answers questions about the learned skills and turns presses on the bar's places into requests
 * to the server. The look-ups read Game().holdSkill and the skill table, and give null, an empty
 * text or false when something is missing. Touch divides the places into active and passive ones,
 * and its helpers decide whether a skill is put on or taken off. They don't change the slots
 * themselves, they only send.
 */
#include "ui/skills/HeldSkills.h"

#include "game/Define.h"
#include "game/GameMain.h"
#include "game/enums/Settings.h"
#include "game/records/Skills.h"
#include "handlers/NetworkProcess.h"
#include "protocol/Items.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UIManager.h"
#include "ui/settings/BadgeManager_New.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace HeldSkills {

namespace {
void Send(int skill, int place, CP_QuickSlot_Type type) {
    Game().networkProcess->SendRegistQuickSlot(skill, place, 0, ToInt(type));
}

void TouchActive(int place, int skill) {
    const std::shared_ptr<QuickSlot_Info_Skill> slot = Game().quickSlotSkill.Get(place);
    if (!slot) return;
    // Pressing a place with the skill it already holds takes the skill off; with another skill it
    // is registered there, without a request to remove the old one first.
    Send(skill, place,
         slot->iSkill_Index == skill ? CP_QuickSlot_Type::Delete_ActiveSkill : CP_QuickSlot_Type::Regist_ActiveSkill);
}

void TouchPassive(int place, int skill) {
    // Find isn't tested for null here because Touch has already turned away skills that aren't
    // held. Below the needed level nothing is sent, not even a removal.
    if (Find(skill)->iSkillLevel < DEFINE::SKILL_LV_CAN_PASSIVLIZE)
        return SimpleAlarmManager::Toast(GameMain::GetTranslationFile("UI.SKILL.NotEnoughLevel"));
    const auto& places = Game().quickSlotPassiveSkill;
    if (!places.Contains(place)) return;
    if (places[place] == skill) return Send(skill, place, CP_QuickSlot_Type::Delete_PassiveSkill);
    // A passive skill should lie on one place only, so it leaves its old one before it is
    // registered anew. If it is on place 0 and place 2 is pressed, a delete for 0 goes out first,
    // then a registration for 2.
    for (const auto& [other, holds] : places) {
        if (holds != skill) continue;
        Send(skill, other, CP_QuickSlot_Type::Delete_PassiveSkill);
        break;
    }
    Send(skill, place, CP_QuickSlot_Type::Regist_PassiveSkill);
}
} // namespace

std::shared_ptr<SkillData> Find(int skill) {
    return Game().holdSkill.Get(skill);
}

const _TextData_SKillInfo_New* Row(int skill) {
    const std::shared_ptr<SkillData> held = Find(skill);
    return held ? TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(held->iSkillIndex, held->iSkillLevel)
                : nullptr;
}

const _TextData_SKillInfo_New* RaisedRow(int skill) {
    const std::shared_ptr<SkillData> held = Find(skill);
    // Learned and added levels are summed for the look-up: level 10 with 3 added asks for the row
    // of level 13.
    return held ? TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(held->iSkillIndex,
                                                                            held->iSkillLevel + held->iSkillAddLevel)
                : nullptr;
}

std::string AddedLevels(int skill) {
    const std::shared_ptr<SkillData> held = Find(skill);
    const _TextData_SKillInfo_New* row = Row(skill);
    // Row is null for a skill that isn't held, so testing it first also guards the reads of held.
    // Awakening skills show no added levels.
    if (!row || held->iSkillAddLevel < 1 || row->Skill_AwakeningSkill != 0) return {};
    return fmt::format("<color=#00ff00>(+{})</color>", held->iSkillAddLevel);
}

bool AreMagic() {
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    // Relies on the order of JOB_TYPE: each job numbered from MAGICIAN to DOCTOR counts as magic,
    // so a job inserted between them would too.
    return own && own->_Job >= JOB_TYPE::MAGICIAN && own->_Job <= JOB_TYPE::DOCTOR;
}

std::string TrainingTitle() {
    return GameMain::GetTranslationFile(AreMagic() ? "UI.SkillUpgrade.Title.2" : "UI.SkillUpgrade.Title");
}

bool IsNew(int skill) {
    const Ref<BadgeManager_New> badges = UIManager::instance->BadgeManager();
    const bool* wasSeen = badges ? badges->_dic_SkillBadge.Find(skill) : nullptr;
    // Only an entry that says false counts as new; a skill without an entry doesn't.
    return wasSeen && !*wasSeen;
}

bool CanStillGrowCheaply() {
    for (const auto& [index, held] : Game().holdSkill)
        if (held->iSkillLevel < DEFINE::SKILL_LV_Need_Item) return true;
    return false;
}

void UpdateMenuBadge() {
    if (const Ref<BadgeManager_New> badges = UIManager::instance->BadgeManager())
        badges->OnOffMeNuIcon(enum_MenuIcon_New::Skill, CanStillGrowCheaply());
}

void Touch(int place, int skill) {
    // Passive places follow the active ones and are counted from 0 again: if there are 9 active
    // places, place 10 becomes passive place 1.
    constexpr int Active = Presets * PlacesOfPreset;
    if (!Find(skill)) return;
    if (place < Active)
        TouchActive(place, skill);
    else
        TouchPassive(place - Active, skill);
}

} // namespace HeldSkills
