// What becomes of a character's things when it changes its class, and what that costs.
#pragma once

#include "engine/Containers.h"

enum class PCJob : int32_t;

class _TextData_ChangeJob {
public:
    // What a row is about.
    enum Type : size_t {
        Equipment = 0,
        LifeAndEnergy = 1, // options of equipment
        Skills = 2,
        Practice = 3, // of skills
        ItemBook = 4,
        Collections = 5,
        Transforms = 6,
        Guardians = 8,
        Tablets = 10,
        Emblems = 11,
        Shields = 13, // their options
    };

    int CounterpartFor(PCJob job) const;

    int iIndex = 0;
    int iType = 0;
    int iOriginIndex = 0;
    std::array<int, 7> ChangeList{}; // the counterparts: that of a class at its number less 1
    int iCostItem = 0;
    int iBoundValue = 0, iNonBoundValue = 0; // so many of the item, for what is bound and what isn't
};

class TextData_ChangeJobInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_ChangeJob*> m_dicTextData_ChangeJob;
    std::array<List<_TextData_ChangeJob*>, 14> m_Type_ChangeJobList; // by type

    // By each of the counterparts.
    Dictionary<int, _TextData_ChangeJob*> m_dicEquip, m_dicTransform, m_dicSinsu, m_dicMapae, m_dicEmblem;
};
