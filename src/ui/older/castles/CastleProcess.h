// Follows the siege of one kind of castle as the server tells it. The older windows ask it what they can offer.
#pragma once

#include "engine/Component.h"
#include "protocol/enums/Castles.h"

class CastleProcess : public Component {
public:
    // The word holds the new state in its bits 4 to 7; the time is the end of the war.
    void SetCastleState(uint32_t var, uint32_t varT);
    void CastleBroadCast(uint32_t uType); // tells everybody how long it is until the war
    void CastleMission();                 // and, when that has begun, what to do
    static void DataClear();              // what is known of castles holds for one siege only

    enum_CastleType CastleType{};
    enum_CastleState CastleState = enum_CastleState::None;
    uint32_t uCastleWarEnd_TimeStamp = 0; // server time

    CastleProcess() : Component(Steps::None) {}

private:
    std::string strInvoke; // the mission
};
