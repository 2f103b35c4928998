// What becomes of a character's things when it changes its class, and what that costs.
#pragma once

#include "engine/Containers.h"

class _TextData_ChangeJob {
public:
    int iIndex = 0;
    int iType = 0; // 0 equipment, 2 skills, 3 their practice, 4 item book, 5 item collection, 6 transforms,
                   // 8 divine beasts, 10 tablets, 11 emblems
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
