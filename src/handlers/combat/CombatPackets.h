// Messages about fights: attacks, skills and their growth, life and speed.
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"
#include "protocol/Forward.h"

// The effects of a skill that wait for the extra damage of its attack, so that both are shown together.
struct SkillDelayCahsing {
    int cashingSid = 0, cashingSlv = 0, cashingProficiency = 0; // the skill, its level and the caster's training in it
    int cashingType = 0;                                        // an SP_Skill::Step
    uint32_t cashingWho = 0, cashingTarget = 0;                 // field ids
    float cashingMoveT = 0, cashingFlyDistance = 0;             // the flight: in seconds, and in units of the world
};

class CombatPackets {
public:
    // --- Results of attacks (Attack.cpp). Blows.cpp shows them
    void ReceiveAttack(const SP_Attack& packet);
    void ReceiveAttackExtra(const SP_ATTACK_EXTRA& packet);
    void ReceiveRegistance(const SP_REGIST_UI& packet);
    void ReceiveStiffness(const SP_STIFFNESS& packet);
    float _fAttackAnimDelay = 0; // seconds until the last hit on a main target is shown

    // --- Results of skills, and their cool-downs (Skill.cpp)
    void ReceiveSkill(const SP_Skill& packet);
    void SkillCool(int sid); // starts the cool-down of a skill that the player has used
    void ReceiveSkillCoolTime(const SP_SKILL_COOL_TIME& packet);
    List<SkillDelayCahsing> _List_skillDelayCahsing; // the next extra damage ends the wait of all of them

    // --- Learned skills, their levels and experience (SkillGrowth.cpp)
    void ReceiveSkillExpUp(const SP_SKILL_EXP_UP& packet);
    void ReceiveSkillProficiencyExpUp(const SP_SKILL_PROFICIENCY_EXP& packet);
    void ReceiveSkillProficiencyExpReset(const SP_SKILL_PROFICIENCY_RESET& packet);
    void ReceiveSkillExp(const SP_SKILL_EXP& packet);
    void ReceiveSkillUpgrade(const SP_Skill_Upgrade& packet);
    void ReceiveSkillLearn(const SP_Skill_Learn& packet);
    void ReceiveSkillPointInit(const SP_SkillPointInit& packet);
    void ReceiveSkillLevelUpdate(const SP_SKILL_LEVEL_UPDATE& packet);

    // --- Life, energy and shields (Hp.cpp)
    // `unique` is a character's field id; life and energy are in points.
    void SetHPMP(uint32_t unique, int64_t hp, int64_t mp);
    void SetHPMP_Npc(uint32_t unique, int cur); // the life alone
    void ReceiveUpdateMyHP_MP_PC(const SP_UpdateMyHP_MP_PC& packet);
    void ReceiveUpdateHP_MP_NPC(const SP_UpdateHP_MP_NPC& packet);
    void ReceiveDebuffUpdateHP(const SP_Debuff_UpdateHP& packet);
    // A debuff has taken life. curHp: what is left; Damage: packed as DamageDetail says; Type: the debuff's row in the
    // table of buffs.
    void SetHP_By_Debuff(uint32_t unique, int curHp, uint32_t Damage, int Type);
    void ReceiveShield(const SP_SHEILD_SET& packet);

    // --- How fast characters attack and walk (Speed.cpp)
    void ReceiveAttackSpeed(const SP_AttackSpeed& packet);
    void ReceiveMoveSpeed(const SP_MoveSpeed& packet);
    void SetAtkSpeed(uint32_t unique, int detail);  // detail: hundredths of attacks per second
    void SetMoveSpeed(uint32_t unique, int detail); // detail: in per cent
};
