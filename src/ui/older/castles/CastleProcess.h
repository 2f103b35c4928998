// Follows the siege of one kind of castle: writes its state into GameMain::castleSieges, and announces its course. It
// does so whether or not the older windows exist.
#pragma once

#include "engine/Component.h"
#include "protocol/enums/Castles.h"

class CastleProcess : public Component {
public:
    static Ref<CastleProcess> Of(enum_CastleType type); // null before the scene has made it

    void SetCastleState(enum_CastleState now, uint32_t warEnd); // warEnd: when the battle ends, as server time
    void CastleBroadCast(uint32_t uType); // uType: a SiegeNews::What, such as the start of the battle
    void CastleMission();                 // shows the player's task, some seconds after the battle has begun
    static void DataClear();              // forgets what is known of all castles, which holds for one siege only

    enum_CastleType CastleType{};

    CastleProcess() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    std::string strInvoke; // the text that CastleMission shows
};
