// The bar of the boss that is fought.
#pragma once

#include "ui/framework/UICon.h"

class UICon_Boss_Hp : public UICon {
public:
    using UICon::Open;
    void Open(const std::string& strBossName, float fHp, uint32_t uFieldUnique);
    void CloseCall(); // closes a little later
    // Only when it shows that boss already.
    void NoneTargetUpdate(const std::string& strBossName, float fHp, uint32_t uFieldUnique);

    uint32_t _uFieldUnique = 0; // whose bar it is
};
