/*
 * Works out how near the own character has to come for its next attack: the reach of the skill
 * that is waiting, at the level at which he holds it, or else that of his plain attack.
 */
#include "game/rules/CharacterRules.h"

#include "game/GameMain.h"
#include "game/records/Skills.h"
#include "protocol/enums/Combat.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

int CharacterRules::GetToBeUsedAtkSkillRange() {
    constexpr int Anywhere = 100000;
    const int sid = Game().i32_ToBeUsedAtkSID;
    const TextData_SKillInfo& skills = TextDataHolder::GetTextData_SKillInfo();
    if (sid == 0 || !skills.GetBasicSkillData(sid)) return OwnCharacter()->GetAttackRange();
    const std::shared_ptr<SkillData> held = Game().holdSkill.Get(sid);
    const _TextData_SKillInfo_New* row = held ? skills.GetBasicSkillData(sid, held->iSkillLevel) : nullptr;
    // The table knows the skill, but the player doesn't hold it or its level has no row.
    if (!row) return 0;
    // What he uses on himself needs no approach, so the range is made far larger than a usual
    // reach.
    return row->iSkill_Target == ToInt(SkillTarget::OnlyMyself) ? Anywhere : row->Reach();
}
