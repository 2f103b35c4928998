// The short way into a battle for a castle, and between its towers.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/UICon.h"

#include <span>

class UICon_QuickCastle : public UICon {
public:
    void SetCastleInfoData(const SP_TAVRIN_CASTLE_BATTLEMAP& receive);
    void SetTopHpData(std::span<const int> iTopHp);
    void UpdateWorldTeamData();
    void CastleTimeUpdate();
};
