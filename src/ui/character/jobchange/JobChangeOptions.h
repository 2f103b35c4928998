// Which options of items serve which class, and what they turn into when a character changes his. Options are numbers
// of Item_Option.
#pragma once

#include "engine/Containers.h"
#include "protocol/enums/Combat.h"

#include <span>

class JobChangeOptions {
public:
    // --- Attacks: every class has one kind of them
    enum AttackType { NoAttack, Melee, Ranged, Sorcery }; // none for an unknown class
    static AttackType GetAttackType(PCJob job);
    static std::span<const int> GetJobAtkOption(PCJob job);
    static bool IsAtkOption(int option);                      // of any class
    static bool IsAllJobAtkOptions(const List<int>& options); // together they serve everybody

    // --- Health and mana: fighters live on the one, casters on the other
    static bool IsHpOption(int option);
    static bool IsMpOption(int option);
    static bool IsHpMpOption(int option) { return IsHpOption(option) || IsMpOption(option); }
    static bool IsValidHpMpOption(PCJob pcJob, int option); // it is what that class lives on
    static int GetHpOption(int mpOption);                   // its counterpart
    static int GetMpOption(int hpOption);
    static bool IsAllJobHpMpOptions(const List<int>& options); // together they serve everybody

    // --- Either: it serves some classes only
    static bool IsValidChangeOption(int option);

    // --- This change of class
    PCJob MyJob{}, TargetJob = PCJob::Archer; // until one is chosen
    bool IsTargetAtkOption(int option) const;
    bool IsChangableTargetOption(int option) const; // it serves the new class
    // It serves the old class and not the new one.
    bool IsChangableMyAtkOption(int curOption, int* changedOption = nullptr) const; // which is what it turns into
    bool IsChangableHpMpOption(int option) const;
    bool IsChangableMyOption(int option) const; // one of the two
};
