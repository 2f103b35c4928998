// The castle and who has declared to attack it, in the window of the siege.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/UICon.h"

class Control_Declare : public UICon {
public:
    void Request_SiegeInfo();
    void Receive_SiegeInfo(const CastleInfo_2914kM& castleInfo, int iCastleEnterType);
    void Receive_SiegeInfo_Declare(); // all declarations are known
};
