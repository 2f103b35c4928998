// What the player asks in fights: attacks, skills, and fights between players.
#pragma once

#include "engine/Ref.h"
#include "engine/Routine.h"
#include "protocol/Forward.h"

class Clickable;

class CombatRequests {
public:
    // --- Attacks
    void Attack(const Ref<Clickable>& target);   // what lies on the ground is picked up
    void SendRequestNPCHP(uint32_t fieldUnique); // asks how much life an NPC has
    void StopKnowBack();                         // one that is under way isn't sent any more
    double TimeStampKnockback = 0;               // server time until which an attack knocks back; 0 without

    // --- Using a skill: whether the own character can now, and the request (CombatRequests_Skills.cpp)
    bool CheckCanUseSkill(bool NeedMsg, int skillindex, bool bUserClick, int SkillLevel); // -1: the first level
    void SkillUseFaild(int TryedIndex); // forgets the attack that was reserved for the next blow
    bool SendSkill(const Ref<Clickable>& target, int skillindex, int skillLevel); // true when it was sent

    // --- Skills and buffs
    void SkillLearn(int index);
    void SkillUpgrade(int index, int afterLevel);
    void SkillGrowUp(int index, int useExp);
    void SkillReset(int index);
    void SendKnockBack(uint32_t SkillIndex, uint32_t Target);
    void SendSelectSkillPreSet(int iPreset, int iType); // SkillBars::PageOfBar; else of the passive skills
    void NpcBuff(int id, uint32_t fieldUnique);

    // --- Back to life
    void Resurrection(int type); // a CP_Resurrection::Way

    // --- Fights between players
    void SavePkSetting(); // changes to the other mode
    void GetKillingBookList(uint32_t iPage);
    // What is said after fights, all of it or nothing; FightTexts.h switches each for itself. False while others are
    // being changed.
    bool SetPKMsg(bool bOnOff_Msg, const std::string& strWinMsg, const std::string& strLoseMsg,
                  const std::string& strMonkeyMsg);
    void KillingRevenge(int Type, uint32_t uTimeStemp, uint32_t CharUnique); // a KillReply
    void GetWorldChaosList(int Page);
    void GetMapChaosList(int map); // the hunted killers there
    void WarpToChaos(uint32_t unique);
    void SendVillainList();
    void SendVillainWarp(uint32_t VillainCharunique);
    uint32_t uModifyOnOff = 0; // the messages that were asked for last
    std::string strModifyKillingWinMsg, strModifyKillingLoseMsg, strModifyKillingMonkeyMsg;

private:
    Routine KnockBackFire(uint32_t target);
    RunningRoutine KnowBackRoutine;
};
