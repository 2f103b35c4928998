// The own character: how it looks, what its class may do, and what makes it stronger.
#pragma once

#include "engine/Ref.h"

class Dropdown;
struct PC_Info_New;
enum class PCJob : int32_t;
enum class PCSex : int32_t;

class CharacterRules {
public:
    // --- Which model it shows (CharacterRules_Models.cpp)
    int FindPcIndex(PCSex pCSex, int i32OriginPcIndex, int i32TransformIndex, int i32AwakeTransIndex);
    int FindPcIndex(PCSex pCSex, int i32OriginPcIndex, int i32TransformIndex, bool bHideTransform,
                    int i32AwakeTransIndex, bool bHideAwakeTrans, bool bAwakeTransComplete);
    int FindPcIndex(const PC_Info_New& pCInfo);
    int FindPcIndexTest(); // of whoever it was asked for last, for developers; 0 when nobody has come yet
    std::string GetControllerName(int pcID);

    // --- Classes (CharacterRules_Classes.cpp)
    bool CheckJobBit_New(int checkBit);
    bool CheckJobBit_New(int checkBit, ::PCJob PCJob);
    std::string GetJobName_Bit(int checkBit);
    std::string GetJobString(int iJob);
    std::string GetJobExplain(int iJob);
    std::string GetJobIcon(::PCJob PCJob);
    std::string GetJobIcon_2914k(::PCJob PCJob);
    void SetJobDropdown(const Ref<Dropdown>& dropdown);

    // --- Cool-downs (CharacterRules_CoolDowns.cpp)
    bool SkillCoolCheck(int sid); // true when ready
    bool ItemCoolCheck(int idx);
    bool ItemCoolCheck(int idx, float& RemainTime_Own, float& RemainTime_Share);
    void ItemCoolRegist(int idx);
    bool ItemAutoUse_VillageCheck(int idx);
    int GetToBeUsedAtkSkillRange();

    // --- Sources of buffs and growth bonuses (CharacterRules_Buffs.cpp)
    void AllBuffCheck();
    bool EightStoneBuffCheck();
    void SetStatSave(int index);
    bool RelicBuffCheck();
    void AddApplyItemBuff(int ItemID, uint32_t remainT);
    void CookRecipeFix(int index, bool open);
    float GetAdjustedAtkSpeed(int atkSpeed);

    std::string BasicGetControllerName; // cached name of the base animator controller
    std::shared_ptr<PC_Info_New> T_pCInfo;
};
