// How the shown skill gets onto the bars.
#include "ui/skills/MugongCon_SkillInfo_New.h"

#include "engine/SceneObject.h"
#include "game/GameMain.h"
#include "game/records/Skills.h"
#include "game/rules/HeldSkills.h"
#include "protocol/SkillBars.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/Items.h"
#include "requests/NetworkMain.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// SkillIndex is cleared first, so every refusal leaves 0 in it. The skill must suit the class of
// the player's own character, the panel must be visible, and the place must be one that
// quickSlotItem knows.
bool MugongCon_SkillInfo_New::NeedInteract_QuickSlotItem(int serversPlace, int& SkillIndex) const {
    SkillIndex = 0;
    const _TextData_SKillInfo_New* row = HeldSkills::Row(_iSelectedSkillIndex);
    const Ref<PC> own = OwnCharacter();
    if (!row || !own || !row->CheckJob(own->_Job) || !Object().ActiveInHierarchy() ||
        !Game().quickSlotItem.Contains(serversPlace))
        return false;
    SkillIndex = _iSelectedSkillIndex;
    return true;
}

// serversPlace: common quick slots begin at 0, and the bar for skills alone at SkillBars::FirstPlace.
static void RegistPreSetSkill(int serversPlace, int skill) {
    // Putting on and taking off are the same request and differ only in the action at its end.
    Game().networkMain->SendRegistQuickSlot(skill, serversPlace, 0, ToInt(CP_QuickSlot_Type::Regist_ActiveSkill));
}
static void RemovePreSetSkill(int serversPlace, int skill) {
    Game().networkMain->SendRegistQuickSlot(skill, serversPlace, 0, ToInt(CP_QuickSlot_Type::Delete));
}
void MugongCon_SkillInfo_New::Click_QuickSlotSkill(int serversPlace) {
    const std::shared_ptr<QuickSlot_Info> slot = Game().quickSlotItem.Get(serversPlace);
    // An item there may have the same number as the skill.
    const int skillThere = slot && slot->iType == SlotContent::Skill ? slot->iIndex : 0;
    // A hidden panel keeps its skill index but wants nothing placed, so a press can then only take
    // off what lies there.
    const int wanted = Object().ActiveInHierarchy() ? _iSelectedSkillIndex : 0;
    if (skillThere == 0 && wanted == 0) return;
    // An occupied place is emptied before the new skill goes in. With skill 12 there and 15 shown,
    // the requests are to delete 12 and then to register 15; with 12 shown as well, only the
    // deletion is sent.
    if (skillThere != 0) RemovePreSetSkill(serversPlace, skillThere);
    if (skillThere != wanted && wanted != 0) RegistPreSetSkill(serversPlace, wanted);
    PlayPlacing(skillThere == wanted);
}
void MugongCon_SkillInfo_New::PlayPlacing(bool isTakenOff) {
    Game().SoundEffect(isTakenOff ? "EFF_QucikSlot_Exit" : "EFF_QuickSlot", SoundFrom::Field);
}

void MugongCon_SkillInfo_New::SelectPassiveSkillBonus(int i) {
    // Numbers outside the sets and the set already in use send no request.
    if (i < 0 || i >= SkillBars::PassiveSets || i == Game().selectedQuickSlot_PassiveSkill) return;
    Game().networkMain->SendSelectSkillPreSet(i, SkillBars::PassiveSet);
}
