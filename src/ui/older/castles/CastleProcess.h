// Says how the siege of one kind of castle goes. How far it has come stands in GameMain::castleSieges.
#pragma once

#include "engine/Component.h"
#include "protocol/enums/Castles.h"

class CastleProcess : public Component {
public:
    static Ref<CastleProcess> Of(enum_CastleType type); // may be none

    void SetCastleState(enum_CastleState now, uint32_t warEnd);
    void CastleBroadCast(uint32_t uType); // a SiegeNews: how long it is until the war
    void CastleMission();                 // and, when that has begun, what to do
    static void DataClear();              // what is known of castles holds for one siege only

    enum_CastleType CastleType{};

    CastleProcess() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    std::string strInvoke; // the mission
};
