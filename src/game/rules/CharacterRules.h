// The own character: how it looks, what its class may do, and what makes it stronger.
#pragma once

#include "engine/Ref.h"

class Dropdown;
struct PC_Info_New;
enum class PCJob : int32_t;
enum class PCSex : int32_t;

class CharacterRules {
public:
    // --- Which row of the table of bodies it shows (CharacterRules_Models.cpp)
    int FindPcIndex(PCSex pCSex, int i32OriginPcIndex, int i32TransformIndex, int i32AwakeTransIndex);
    // The same, but for what is hidden, and for an awakening that isn't complete.
    int FindPcIndex(PCSex pCSex, int i32OriginPcIndex, int i32TransformIndex, bool bHideTransform,
                    int i32AwakeTransIndex, bool bHideAwakeTrans, bool bAwakeTransComplete);
    int FindPcIndex(const PC_Info_New& pCInfo);
    int FindPcIndexTest(); // of whoever it was asked for last, for developers; 0 when nobody has come yet
    std::string GetControllerName(int pcID); // how that body moves

    // --- Classes. Tables name several at once: a bit for each, -1 for all (CharacterRules_Classes.cpp)
    bool CheckJobBit_New(int checkBit); // the own class is among them
    bool CheckJobBit_New(int checkBit, ::PCJob PCJob);
    std::string GetJobName_Bit(int checkBit); // the names of them all
    std::string GetJobString(int iJob);       // the name of one
    std::string GetJobExplain(int iJob);
    std::string GetJobIcon(::PCJob PCJob);
    std::string GetJobIcon_2914k(::PCJob PCJob); // the same: call GetJobIcon
    void SetJobDropdown(const Ref<Dropdown>& dropdown);

    // --- Cool-downs: true when it is ready (CharacterRules_CoolDowns.cpp)
    bool SkillCoolCheck(int sid);
    bool ItemCoolCheck(int idx);
    bool ItemCoolCheck(int idx, float& RemainTime_Own, float& RemainTime_Share); // some share one with others
    void ItemCoolRegist(int idx);                                                // it was used
    bool ItemAutoUse_VillageCheck(int idx); // where he stands it may be used by itself; villages keep some from that
    int GetToBeUsedAtkSkillRange();         // how near the next attack has to come, in tiles

    // --- What makes it stronger for good or for a time (CharacterRules_Buffs.cpp)
    void AllBuffCheck(); // something of it has changed: whoever shows it is told
    bool EightStoneBuffCheck();
    void SetStatSave(int index); // the board whose stones the table of stones looks at
    bool RelicBuffCheck();
    void AddApplyItemBuff(int ItemID, uint32_t remainT);
    void CookRecipeFix(int index, bool open); // a dish is known from now on, or no longer
    float GetAdjustedAtkSpeed(int atkSpeed);  // attacks a second, from hundredths

private:
    std::string BasicGetControllerName;    // of the first body, for those that the table lacks
    std::shared_ptr<PC_Info_New> T_pCInfo; // whoever FindPcIndex was asked for last
};
