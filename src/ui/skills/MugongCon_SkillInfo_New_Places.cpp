// How the shown skill gets onto the bars.
#include "ui/skills/MugongCon_SkillInfo_New.h"

#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "game/GameMain.h"
#include "game/records/Skills.h"
#include "game/rules/HeldSkills.h"
#include "protocol/Items.h"
#include "protocol/SkillBars.h"
#include "protocol/enums/BagActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "ui/skills/SkillPlaces.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

using SkillPlaces::AskForPlace;

// --- Skills that are used

bool MugongCon_SkillInfo_New::NeedInteract_QuickSlotItem(int SlotNum, int& SkillIndex) const {
    SkillIndex = 0;
    const _TextData_SKillInfo_New* row = HeldSkills::Row(_iSelectedSkillIndex);
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    if (!row || !own || !row->CheckJob(own->_Job) || !Object().ActiveInHierarchy() ||
        !Game().quickSlotItem.Contains(SlotNum))
        return false;
    SkillIndex = _iSelectedSkillIndex;
    return true;
}

void MugongCon_SkillInfo_New::Click_QuickSlotSkill(int SkillSlot) {
    const std::shared_ptr<QuickSlot_Info> slot = Game().quickSlotItem.Get(SkillSlot);
    const int holds = slot ? slot->iIndex : 0;
    const bool isShown =
        Object().ActiveInHierarchy() &&
        TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_New.Contains(_iSelectedSkillIndex);
    const int wanted = isShown ? _iSelectedSkillIndex : 0;
    if (holds != 0) RemovePreSetSkill(SkillSlot);
    if (holds != 0 && holds == wanted) return Game().SoundEffect("EFF_QucikSlot_Exit", SoundFrom::Field);
    if (wanted != 0) RegistPreSetSkill(SkillSlot, wanted);
    if (holds != 0 || wanted != 0) Game().SoundEffect("EFF_QuickSlot", SoundFrom::Field);
}

void MugongCon_SkillInfo_New::RegistPreSetSkill(int place, int skill) {
    AskForPlace(skill, place, CP_QuickSlot_Type::Regist_ActiveSkill);
}
void MugongCon_SkillInfo_New::RemovePreSetSkill(int place) {
    const std::shared_ptr<QuickSlot_Info> slot = Game().quickSlotItem.Get(place);
    if (slot && slot->iType == SlotContent::Skill) AskForPlace(slot->iIndex, place, CP_QuickSlot_Type::Delete);
}

// --- Passive skills. Their places come in pairs, one for each kind of skill, so a skill that is already in use can
// only be in the other place of the same pair.

void MugongCon_SkillInfo_New::Remove_PassiveSkill(int SlotNum) {
    if (const int skill = Game().quickSlotPassiveSkill.Get(SlotNum); skill != 0)
        AskForPlace(skill, SlotNum, CP_QuickSlot_Type::Delete_PassiveSkill);
}

void MugongCon_SkillInfo_New::Regist_PassiveSkill(int SlotNum, int SkillIndex) {
    const auto& places = Game().quickSlotPassiveSkill;
    if (places.Get(SlotNum) == SkillIndex) return;
    const int twin = SlotNum % 2 == 0 ? SlotNum + 1 : SlotNum - 1;
    if (places.Get(twin) == SkillIndex) Remove_PassiveSkill(twin);
    Remove_PassiveSkill(SlotNum);
    Log::Info("패시브 스킬 등록 시도 Slot : {}   Index :  {}", SlotNum, SkillIndex);
    AskForPlace(SkillIndex, SlotNum, CP_QuickSlot_Type::Regist_PassiveSkill);
}

void MugongCon_SkillInfo_New::SelectPassiveSkillBonus(int i) {
    if (i < 0 || i >= SkillBars::PassiveSets || i == Game().selectedQuickSlot_PassiveSkill) return;
    Game().networkMain->SendSelectSkillPreSet(i, SkillBars::PassiveSet);
}
