// Says how the siege of one kind of castle goes. How far it has come stands in GameMain::castleSieges.
#pragma once

#include "engine/Component.h"
#include "protocol/enums/Castles.h"

class CastleProcess : public Component {
public:
    static Ref<CastleProcess> Of(enum_CastleType type); // may be none

    // The word holds the new state in its bits 4 to 7; the time is the end of the war.
    void SetCastleState(uint32_t var, uint32_t varT);
    void CastleBroadCast(uint32_t uType); // tells everybody how long it is until the war
    void CastleMission();                 // and, when that has begun, what to do
    static void DataClear();              // what is known of castles holds for one siege only

    enum_CastleType CastleType{};

    CastleProcess() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    std::string strInvoke; // the mission
};
