// Uses what the player has set to be used automatically: potions, quick-slot items and skills, guardians and
// transforms.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Handlers.h"

class ItemLiveData_New;
class _TextData_SKillInfo_New;
enum class ItemDetailType : int32_t;
struct SettingField;

class AutoManager : public Component {
public:
    // --- The check that runs from the start of the map on
    void AutoStart();
    Routine _AutoStart();
    void SetAutoPlay();                      // takes over the settings of auto-hunting
    void SetMainHpItemUnique();              // finds the chosen potion for life in the bag
    void SetMainMpItemUnique();              // and that for energy
    static std::string GoneText(int potion); // the message that this potion is used up, and who sells it
    // Uses what lies in the quick slots and is to be used automatically; in villages buffs only if his settings say so.
    void QuickSlotAuto();
    void BujeogAndQuickSlotAuto(); // the same with buffs, wherever he is

    // --- Places of both bars, with their numbers in messages
    struct AutoSkill {
        int Place, Skill;
    };
    static List<AutoSkill> AutoSkills();         // the places whose skill is cast automatically
    static void SetAutoUse(int place, int type); // type: an SP_QuickSlot_Auto_Type
    static Handlers<int> AutoUseChanged;
    static Handlers<int> SkillCast; // from one of these places
    void PauseSkills();             // stops the automatic skills until the own character's curse has ended

    // --- Skills, guardians and transforms
    int SkillCheck();            // the first automatic skill that can be cast now, or 0
    bool AutoSkillAbleCheck();   // false in villages, and in a castle without a war: nobody fights there
    void SuhoAutoRelease();      // guardians are no longer called automatically
    void TransformAutoRelease(); // nor the player transformed

    uint64_t MainHpItemUnique = 0, MainMpItemUnique = 0; // the potions; 0: none
    RunningRoutine CoAutoStart;
    float nextSinsuSendTime = 0, nextTransformSendTime = 0; // game time before which neither is asked for again

private:
    // A potion for life or for energy, with all that decides when it is drunk.
    struct Drink {
        int Potion;                             // its index; 0 for none
        uint64_t& Held;                         // the id of the stack in the bag
        int& Left;                              // how many there were at the last check
        int64_t Now, Most;                      // of life or energy
        const SettingField &IsWanted, &Percent; // whether the player wants it, and from what per cent down
    };
    void DrinkWhenLow();
    void DrinkWhenLow(Drink& drink);
    static void LookForMore(Drink& drink); // the stack in the bag is used up
    static void WarnOfFew(Drink& drink, int count);
    void WarnOfEmptyEnergy(); // once, until there is enough again
    void ResumeSkills();
    void UseSlots(bool buffsInVillages); // otherwise buffs are saved there
    void UseItem(const ItemLiveData_New& item, bool buffsInVillages);
    // Each sends one request at a time, and none while the player has a guardian or a transformation.
    void CallLastGuardian();
    void TransformAgain();
    // Whether the skill is cast automatically at this place. Whether it helps now is up to PlayerControl::CastByItself.
    bool IsForHere(const _TextData_SKillInfo_New& skill, bool buffsInVillages);
    void ReleaseAuto(ItemDetailType type);

    int lifePotionsLeft = 0, energyPotionsLeft = 0;
    bool isToldOfEnergy = false;
    List<AutoSkill> paused; // the skills that wait for the end of a curse
};
