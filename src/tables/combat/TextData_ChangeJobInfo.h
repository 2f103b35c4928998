// What a character's items, skills and the like become when it changes its class, and what that costs.
#pragma once

#include "engine/Containers.h"

enum class PCJob : int32_t;

class _TextData_ChangeJob {
public:
    // What a row is about. Some of these are only options of equipment.
    enum Type : size_t {
        Equipment = 0,
        LifeAndEnergy = 1, // options of equipment for life and energy
        Skills = 2,
        Practice = 3, // proficiency in skills
        ItemBook = 4,
        Collections = 5,
        Transforms = 6,
        Guardians = 8,
        Tablets = 10,
        Emblems = 11,
        Shields = 13, // options of shields
    };

    int CounterpartFor(PCJob job) const;

    int iIndex = 0;
    int iType = 0;        // a Type
    int iOriginIndex = 0; // what changes; only used for skills, since m_dicEquip and its like find all others
    std::array<int, 7> ChangeList{}; // the counterpart for each class: entry 0 is for class 1, and so on
    int iCostItem = 0;               // the item that the change takes
    // How many of them, if what changes is bound and if it isn't.
    int iBoundValue = 0, iNonBoundValue = 0;
};

class TextData_ChangeJobInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_ChangeJob*> m_dicTextData_ChangeJob;
    std::array<List<_TextData_ChangeJob*>, 14> m_Type_ChangeJobList; // by type

    // The same rows, to be found by any of their counterparts.
    Dictionary<int, _TextData_ChangeJob*> m_dicEquip, m_dicTransform, m_dicSinsu, m_dicMapae, m_dicEmblem;
};
