// The dungeon of a party says how long a dead member has to wait.
#include "handlers/NetworkProcess.h"

#include "protocol/Dungeons.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/death/UIcon_Death_PartyDungeon.h"

void NetworkProcess::ReceivePartyDungeonRessurcetion(const SP_PARTY_DUNGEON_RESSURCETION& packet) {
    Game().uDungeon_Resurrcetion_Time = packet.uiRemainResurrcetionTime;
    UIManager& windows = *UIManager::instance;
    if (const auto window = windows.Find<UIcon_Death_PartyDungeon>(enum_UICon::UICon_Death_PartyDungeon))
        window->ResurrectionTimeCheck();
    windows.UILock_Off();
}
