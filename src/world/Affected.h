// What acts on somebody in the field: buffs of skills, states such as a stun, and what items do. Whatever comes or goes
// takes effect at once, and lists and icons hear of it, so callers needn't do anything else. How it changes the body
// and what the player can do is in Character_Buffs.cpp.
#pragma once

#include "world/Clickable.h"

class ApplySpecialSkill;
class csBuff_ApplyInfo;
struct BuJeog_ApplyInfo;
struct Buff_ApplyInfo;
struct Short_ApplyInfo;

class Affected : public Clickable {
public:
    // --- Buffs. sid: the buff; Realid: its kind, which other strengths of it share; slv: its level; the times: see
    // BuffRecords.h
    void DicAddApplyBuff(int sid, int Realid, int slv, float fStartT, float fEndT);
    void DicRemoveApplyBuff(int sid, int Realid);
    void PlayerUpdate_Bybuff(e_StateModifiers state); // the state of a buff, or None, has come or gone
    void BuffEffectObjAdd(int sid, const Ref<EffectEndEvent>& effect);
    virtual void FollowBuff(int /*sid*/, bool /*isOn*/) {} // what a buff that has come or gone changes for players only

    // --- States alone, such as a stun; fEndT: real time
    void DicAddSpecialSkill(int sid, float fEndT);
    void DicRemoveSpecialSkillBuff(int sid);
    void ClearDebuffProcess();

    // --- What items do. bid: the item; remainT: the milliseconds that are left
    // Foods and charms, which also bring buffs: the server ends those
    void DicAddApplyItemBuff(int bid, uint32_t remainT);
    void DicRemoveApplyItemBuff(int bid);
    void ClearApplyItemBuff();
    // Items that help for a short time, such as potions
    void DicAddApplyShort(int bid, uint32_t remainT);
    void DicRemoveApplyShort(int bid);
    void ClearApplyShort();
    // Talismans
    void DicAddApplyBuJeog(int bid, uint32_t remainT);
    void DicRemoveApplyBuJeog(int bid);
    bool CheckApplyBuJeog(); // any of them works
    void ClearApplyBujeog();
    // Whichever of the last two kinds it is
    void RemoveItemEffect(int item);
    float SecondsOfItem(int item) const; // that are left; 0 if it has no effect
    // Of all three kinds
    void ClearItemEffects();

    // --- All of it
    void PoolAllEffects() override;
    bool DebuffCheck(int CleansLv) override;
    bool BuffCheck() override;
    void UpdateStateModifiersList(); // finds its states anew, after a buff or a special skill has come or gone
    List<e_StateModifiers> GetStateModifiersArr(); // those that its buffs bring
    virtual bool HasDebuff(e_StateModifiers code); // it is in this state
    // The states that keep it from moving, from attacking, casting and drinking, and others from choosing it as a
    // target, as bits of Debuff_Bit; 0: none does.
    int StatesAgainstSteps() const;
    int StatesAgainstBlows() const;
    int StatesAgainstSkills() const;
    int StatesAgainstPotions() const;
    int StatesAgainstChoosing() const;

    // --- Buffs by their id, and the states that they bring
    std::set<e_StateModifiers> HashSet_BuffType; // the states of buffs alone; Debuff_Bit has all
    std::set<int> DicApplyRealBuff;              // their kinds: iBuff_RealIndex
    Dictionary<int, std::shared_ptr<csBuff_ApplyInfo>> dicApplyBuff;
    Dictionary<int, std::shared_ptr<ApplySpecialSkill>> dicApplySpecialSkill;
    Dictionary<int, std::shared_ptr<Buff_ApplyInfo>> dicApplyItemBuff;
    Dictionary<int, std::shared_ptr<BuJeog_ApplyInfo>> dicApplyBuJeog;
    Dictionary<int, std::shared_ptr<Short_ApplyInfo>> dicApplyShort;
    int Debuff_Bit = 0; // a bit for each state that it is in; see HasDebuff

protected:
    void ForgetBuffs(); // removes all buffs at once, with their states. Their effects go back to the pool in other ways
    virtual void DebuffProces(e_StateModifiers NewDebuff) = 0; // this state has come or gone

private:
    // Ends what followed from states that it has no longer. before: the Debuff_Bit with them
    void EndStates(int before);
};
