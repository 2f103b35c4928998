// Handlers that are not written yet; a written one takes the place of its entry here.
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "handlers/NetworkProcess.h"
#include "net/NetworkMain.h"
#include "protocol/Castles.h"
#include "protocol/Clans.h"
#include "ui/framework/UIManager.h"
#include "world/field/FieldObjectManage.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void NetworkProcess::ReceiveTest(const SP_TEST&) {
    NotBuilt("NetworkProcess::ReceiveTest");
}
[[gnu::weak]] void NetworkProcess::SendTestChangeCharctor(int, int, int, int) {
    NotBuilt("NetworkProcess::SendTestChangeCharctor");
}
