// The request for gathering and fishing.
#include "game/GameMain.h"
#include "handlers/combat/CombatPackets.h"
#include "net/NetworkMain.h"
#include "protocol/World.h"

// A material of -1 means there is none: the packet then keeps its own defaults for material and
// direction, and the direction passed in is ignored. The type is sent either way.
void CombatPackets::SendLifeAction(int material, int direction, int type) {
    Log::Info("CM_LIFE_ACTION{} / {}", material, direction);
    CP_LIFE_ACTION packet;
    if (material != -1) {
        packet._i32FishingMaterialIndex = material;
        packet._i32Direction = direction;
    }
    packet._i32Type = type;
    Game().networkMain->SendPacket(packet);
}
