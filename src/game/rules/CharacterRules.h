// Rules for the own character: how it looks, what its class can do, and what makes it stronger.
#pragma once

#include "engine/Ref.h"

class Dropdown;
struct PC_Info_New;
enum class PCJob : int32_t;

class CharacterRules {
public:
    // --- Which model it has: a row of the table TextData_PCInfo (CharacterRules_Models.cpp)
    int FindPcIndex(const PC_Info_New& pCInfo);
    int FindPcIndexTest(); // for developers: the model that the own character should have; 0 without a character
    std::string GetControllerName(int pcID); // the file of the model; of an unknown one the first, so that he is seen

    // --- Classes. A mask has a bit for each class; -1 stands for all classes (CharacterRules_Classes.cpp)
    bool CheckJobBit_New(int checkBit); // whether the own class can use an item with this mask
    bool CheckJobBit_New(int checkBit, ::PCJob PCJob);
    // The names of all classes in the mask, each with a blank behind it.
    std::string GetJobName_Bit(int checkBit);
    std::string GetJobString(int iJob); // the name of one class
    std::string GetJobExplain(int iJob);
    std::string GetJobIcon(::PCJob PCJob);
    void SetJobDropdown(const Ref<Dropdown>& dropdown); // offers all classes together, and each that is open
    // Whether what is for one class shows with that choice. job: the class as recipes name it, 0 for all of them.
    bool IsForChosenJob(const Ref<Dropdown>& dropdown, int job);

    // --- Cool-downs (CharacterRules_CoolDowns.cpp)
    bool SkillCoolCheck(int sid); // whether the skill can be used again
    bool ItemCoolCheck(int idx);  // whether the item can be used again
    struct ItemCoolDown {
        // Seconds that are left: of the item's own one, and of that of several items.
        float RemainTime_Own = 0, RemainTime_Share = 0;
    };
    ItemCoolDown ItemCoolDownOf(int idx);
    void ItemCoolRegist(int idx); // starts the cool-down of a used item
    // 1: the bar uses the item automatically; 2: it does so with another one whose buff this one would replace; 0: with
    // neither.
    int ItemBuffCheck(int idx);
    // Whether a fight with players has just taken place. For a while the player then can't sign out or switch attacks
    // on players off, and some ways are closed to him. These ways ask it themselves, TryWarp doesn't.
    bool IsPKCool();
    bool TellIfPKCool(const char* key); // the same, and tells him with this text

    // --- How near the target has to be for the next attack, in tiles (CharacterRules_Reach.cpp)
    int GetToBeUsedAtkSkillRange();

    // --- What makes the character stronger (CharacterRules_Buffs.cpp)
    void AllBuffCheck();        // only tells everybody who shows these effects that some may have changed
    bool EightStoneBuffCheck(); // whether any of the eight stones is set
    bool RelicBuffCheck();      // whether any part of a relic is restored
    // The item now works on the character, for remainT milliseconds.
    void AddApplyItemBuff(int ItemID, uint32_t remainT);
    void CookRecipeFix(int index, bool open); // notes that the player can make this dish, or no longer can
    float GetAdjustedAtkSpeed(int atkSpeed);  // from hundredths to attacks per second, within a range
};
