// Says which options of items are useful for which class, and what they turn into when a character changes its class.
// An option is a number of Item_Option. The client shows it, and the server allows nothing else.
#pragma once

#include "engine/Containers.h"
#include "protocol/ClassKinds.h"

#include <span>

class JobChangeOptions {
public:
    // --- Attack: each class uses one kind of it
    using AttackType = WayToAttack;
    using enum WayToAttack;
    static AttackType GetAttackType(PCJob job) { return AttackOfClass(job); }
    static bool IsAllJobAtkOptions(const List<int>& options); // whether they are useful for all classes together

    // --- Life (HP) and energy (MP): fighters need more life, casters more energy
    static bool IsHpOption(int option);
    static int GetHpOption(int mpOption); // the life option that corresponds to this energy option
    static int GetMpOption(int hpOption);
    static bool IsAllJobHpMpOptions(const List<int>& options); // whether they are useful for all classes together

    // --- Both: whether the option is only useful for some classes
    static bool IsValidChangeOption(int option);

    // --- For the present change of class
    PCJob MyJob{}, TargetJob = PCJob::Archer; // TargetJob is only valid after the player has chosen a class
    bool IsTargetAtkOption(int option) const;
    bool IsChangableTargetOption(int option) const; // whether it is useful for the new class
    bool IsChangableMyOption(int option) const;     // whether it is useful for the old class, but not for the new one
    bool IsChangableHpMpOption(int option) const;   // the same, for life and energy alone
    int GetChangedAtkOption(int curOption) const;   // what an attack option turns into; 0: it stays as it is

private:
    static std::span<const int> GetJobAtkOption(PCJob job);
    static bool IsAtkOption(int option); // whether it is an attack option of any class
    static bool IsMpOption(int option);
    static bool IsHpMpOption(int option) { return IsHpOption(option) || IsMpOption(option); }
    // Whether the option is the one of the two that this class needs.
    static bool IsValidHpMpOption(PCJob pcJob, int option);
    bool IsChangableMyAtkOption(int curOption) const; // IsChangableMyOption, for attack options alone
};
