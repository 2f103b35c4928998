// The player has asked to be taken elsewhere.
#include "handlers/NetworkProcess.h"

#include "map/worldmap/UICon_WorldMap.h"
#include "net/NetworkMain.h"
#include "protocol/World.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"
#include "ui/framework/UIManager.h"
#include "world/PC.h"
#include "world/auto/AutoPlay.h"
#include "world/field/FieldObjectManage.h"
#include "world/field/NPCManage.h"

namespace {
using Kind = enum_UICon;

void EndWarp(NetworkProcess& process) {
    GameMain& game = Game();
    const Ref<PC> me = game._FieldObjectManage->GetMyPC();
    if (me && me->IsHorse() && game.autoPlay->autoPlaytoggle) game.autoPlay->StopAutoPlay();
    game.npcManage->UnLoadNpcInfo();
    game.WarpResult();
    UIManager& windows = *UIManager::instance;
    if (const Ref<UICon_WorldMap> map = windows.Find<UICon_WorldMap>(Kind::UICon_WorldMap)) map->WarpResult();
    if (windows.CheckUIActive(Kind::UICon_Book_NPC)) windows.UIClose(Kind::UICon_Book_NPC);
    process.TutorialCheck();
}
} // namespace

void NetworkProcess::ReceiveWarp(const SP_Warp& packet) {
    const int result = packet.iResult;
    if (result == 101 || result == 103 || result == 105)
        TextDataHolder::GetTextData_ErrorMsg().UseMsg(result);
    else
        Game().networkMain->StopKnowBack();
    if (result == 0) EndWarp(*this);
    UIManager::instance->UILock_Off();
}
