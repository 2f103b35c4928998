// Requests about the player's clones.
#include "requests/GrowthRequests.h"

#include "engine/Log.h"
#include "game/GameMain.h"
#include "game/records/SocialRecords.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "requests/NetworkMain.h"

// Summon is the one request type held back here: while the answer to an earlier request is still
// awaited, a second summon only shows a message. Other values of i32Request are sent even then.
void GrowthRequests::GetCloneSummonStatus(int i32Request, int i32Index) {
    if (i32Request == CloneCall::Summon && Requests::IsAwaited(PROTOCOL::CM_CLONE_SUMMON_PROCESS))
        return ToastWords("UI.CLONE.SUMMON_ERROR");
    CP_CLONE_SUMMON_PROCESS packet;
    packet.i32RequestType = i32Request;
    packet.i32CloneIndex = i32Index;
    Log::Info("CP_CLONE_SUMMON_PROCESS Status{}", i32Request);
    Requests::Send(packet, UILock::Clone);
}

// opensWindow has to outlast this call, so it waits in Game()._bOpenCall until the request is
// over. The last callback ignores how the request ended, so the flag is cleared after a failure
// just as after an answer.
void GrowthRequests::GetCloneInfo(bool opensWindow) {
    Game()._bOpenCall = opensWindow;
    Log::Info("CP_CLONE_INFO_LIST");
    Requests::Ask(
        *Game().networkMain, [] { Requests::Send(CP_CLONE_INFO_LIST(), UILock::Clone); },
        [](RequestEnd) { Game()._bOpenCall = false; });
}

void GrowthRequests::GetCloneInventoryInfo() {
    Log::Info("CP_UPDATE_CLONE_INVEN : ");
    Requests::Send(CP_UPDATE_CLONE_INVEN(), UILock::Clone);
}

void GrowthRequests::GetCloneItems() {
    // A second press while the first is unanswered is dropped without a message. This comes before
    // the test for emptiness, so no toast appears during the wait either.
    if (Requests::IsAwaited(PROTOCOL::CM_CLONE_INVEN_TRADE_ITEM)) return;
    const GameMain& game = Game();
    // All three have to be empty for a refusal: with no items and no experience, a single coin is
    // still enough to send the request.
    if (game._Dic_CloneItemList.Empty() && game._i32CloneGetExp < 1 && game._i32CloneGetCoin < 1)
        return ToastWords("UI.CLONE.INVEN_TRADE_EMPTY_ERROR");
    Log::Info("CP_CLONE_INVEN_TRADE_ITEM : ");
    Requests::Send(CP_CLONE_INVEN_TRADE_ITEM(), UILock::Clone);
}

void GrowthRequests::GetCloneName(int iCloneIndex, const std::string& strName) {
    CP_UPDATE_CLONE_NAME packet;
    packet.i32CloneIndex = iCloneIndex;
    packet.strName = strName;
    Log::Info("CP_UPDATE_CLONE_NAME : {} / {}", iCloneIndex, strName);
    Requests::Send(packet, UILock::Clone);
}

void GrowthRequests::GetCloneSetting(int i32Index, const CloneSetting& cloneSetting) {
    CP_UPDATE_CLONE_SETTING packet;
    packet.i32CloneIndex = i32Index;
    // The values are given by position, so their order has to follow that of stCloneSetting.
    packet.stCloneSetting = {cloneSetting.i32PresetNumber, cloneSetting.i32CloneType, cloneSetting.i32Setting1,
                             cloneSetting.i32Setting2};
    Log::Info("CP_UPDATE_CLONE_SETTING : {}", i32Index);
    Requests::Send(packet, UILock::Clone);
}

void GrowthRequests::GetCloneAdd() {
    Log::Info("CP_OPEN_CLONE_COUNT : ");
    Requests::Send(CP_OPEN_CLONE_COUNT(), UILock::Clone);
}
