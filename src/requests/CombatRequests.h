// The player's requests in fights: attacks, skills, and fights between players.
#pragma once

#include "engine/Ref.h"
#include "engine/Routine.h"
#include "protocol/Forward.h"

class Clickable;
class PC;

// Why the own character can't use a skill now.
struct SkillRefusal {
    enum Reason {
        None, // it can
        UnknownSkill,
        NoTarget,
        OutgrownDummy,
        FullBag,    // or one that is too heavy
        SafeGround, // where players can't be attacked
        States,     // the character is in one that forbids skills
        Other
    };
    Reason Why = None;
    const char* Text = nullptr; // the key of what the player can be told
    explicit operator bool() const { return Why != None; }
};

class CombatRequests {
public:
    // --- Attacks
    void Attack(const Ref<Clickable>& target);   // picks the target up if it's an item on the ground
    void SendRequestNPCHP(uint32_t fieldUnique); // asks how much life an NPC has
    void StopKnowBack();                         // cancels a knockback (not "know") that hasn't been sent yet
    double TimeStampKnockback = 0; // the server time until which the next attack knocks its target back; 0: none does

    // --- Using a skill (CombatRequests_Skills.cpp)
    // SkillLevel: -1 stands for the first level. meant: on whom it is used; null: whom the skill finds by what is
    // selected. WhyNotUseSkill only asks. Riding is no reason there, since the character gets off for an attack; for
    // other skills ask MustGetOffToFight (RideRules.h) as well, as SendSkill does.
    static SkillRefusal WhyNotUseSkill(int skillindex, int SkillLevel, const Ref<Clickable>& meant = {});
    // For a skill that is about to be used. If it can't be, the player is told why not, and a reserved skill is
    // forgotten, except on safe ground. bUserClick: he has pressed the skill himself, and is also told that it has no
    // target, or that the dummy is for beginners.
    bool CheckCanUseSkill(int skillindex, int SkillLevel, bool bUserClick, const Ref<Clickable>& meant = {});
    void SkillUseFaild(int TryedIndex); // forgets the skill that was to be used with the next blow
    bool SendSkill(const Ref<Clickable>& target, int skillindex, int skillLevel); // false when the request isn't sent

    // --- Skills and buffs
    void SkillLearn(int index);
    // afterLevel: the level to which points raise the skill, or CP_Skill_Upgrade2::OneMoreByStone.
    void SkillUpgrade(int index, int afterLevel);
    // item: the unique id of the stone or book that the player has chosen for the next level.
    void SkillUpgradeWith(int index, uint64_t item);
    void SkillGrowUp(int index, int useExp); // trains the skill with so much experience
    void SkillReset(int index);              // takes the training back
    void SendKnockBack(uint32_t SkillIndex, uint32_t Target);
    // Chooses the page of the skill bar, or the set of passive skills. iPreset: which one, from 0; iType:
    // SkillBars::PageOfBar, any other value means the passive skills.
    void SendSelectSkillPreSet(int iPreset, int iType);
    void NpcBuff(int id, uint32_t fieldUnique); // asks this NPC for a blessing

    // --- Back to life
    void Resurrection(int type); // a CP_Resurrection::Way

    // --- Fights between players
    void AskPkMode(bool on);                 // switches fights with other players on or off
    void SavePkSetting();                    // doesn't save, but toggles them: on if they are off, off if they are on
    void GetKillingBookList(uint32_t iPage); // the book of fights; pages are counted from 0
    // Sets what the player says after fights, whether he says anything, and after which ones. False while the answer to
    // an earlier change is missing.
    bool SetPKMsg(bool bOnOff_Msg, bool bOnOff_Win, bool bOnOff_Lose, const std::string& strWinMsg,
                  const std::string& strLoseMsg, const std::string& strMonkeyMsg);
    // Answers a past fight. Type: a KillReply; uTimeStemp: when it was; CharUnique: the other player.
    void KillingRevenge(int Type, uint32_t uTimeStemp, uint32_t CharUnique);
    void GetWorldChaosList(int Page);  // asks for the hunted killers of the server; pages are counted from 1
    void GetMapChaosList(int map);     // asks for those on that map
    void WarpToChaos(uint32_t unique); // leads to one of them
    void SendVillainList();
    void SendVillainWarp(uint32_t VillainCharunique);
    // The switches and texts that were sent last. SetPKMsg keeps them here for the answer, which doesn't repeat them.
    uint32_t uModifyOnOff = 0;
    std::string strModifyKillingWinMsg, strModifyKillingLoseMsg, strModifyKillingMonkeyMsg;

private:
    void Strike(PC& own, uint32_t target); // sends an attack that is possible
    RunningRoutine AttackForgotten;        // ends the wait for an answer to the last attack
    Routine KnockBackFire(uint32_t target);
    RunningRoutine KnowBackRoutine;
};
