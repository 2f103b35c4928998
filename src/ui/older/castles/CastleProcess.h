// Announces the course of the siege of one kind of castle. Its state is in GameMain::castleSieges.
#pragma once

#include "engine/Component.h"
#include "protocol/enums/Castles.h"

class CastleProcess : public Component {
public:
    static Ref<CastleProcess> Of(enum_CastleType type); // null before the scene has made it

    // warEnd: when the battle ends, as server time
    void StateChanged(enum_CastleState before, enum_CastleState now, uint32_t warEnd);
    void CastleBroadCast(uint32_t uType); // uType: a SiegeNews::What, such as the start of the battle
    // After so many seconds, counts down on a castle's map until all are moved to the village, as
    // SiegeNews::WayBack does when the server moves them.
    Routine BroadCast_WarpSoon(float time);
    void CastleMission(); // shows the player's task, some seconds after the battle has begun

    enum_CastleType CastleType{};

    CastleProcess() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    std::string strInvoke; // the text that CastleMission shows
};
