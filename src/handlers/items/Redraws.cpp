// Draws, draws that can be repeated before the player accepts them, and the counts of failed syntheses.
#include "handlers/items/ItemPackets.h"

#include "handlers/NetworkProcess.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/items/Shared.h"
#include "net/Requests.h"
#include "protocol/Growth.h"
#include "protocol/Shops.h"
#include "protocol/enums/GrowthActions.h"
#include "ui/draws/RedrawWindows.h"
#include "ui/growth/synthesis/SynthesisCounts.h"
#include "ui/shops/CashShopAnswers.h"
#include "world/control/PlayerControl.h"

// The cash shop is asked first. Only if ShowDraw returns false does RandomResult_Network get the
// result, so one draw isn't shown by both.
void ItemPackets::ReceiveRandom(const SP_Random& packet) {
    const std::vector<int> drawn = ListOf(packet.RandomIDX);
    const int goods = packet.iCSID;
    if (!CashShopAnswers::ShowDraw(drawn, goods))
        Game().networkProcess->RandomResult_Network(drawn, packet.iRedraw, goods, packet.iReversal);
    // This and the note below follow in both cases, whoever has shown the draw.
    Game().playerControl->ClearAllAction();
    RedrawWindows::NoteDrawn(SP_Random::GetGachaType(goods), drawn);
}

// A refusal doesn't end the method: the windows get the answer either way. The confirmation is
// passed on only for Keep, and isDone tells it whether the server agreed.
void ItemPackets::ReceiveRedraw(const SP_REDRAW& packet) {
    const bool isDone = !TellIfRefused(packet.iResult);
    RedrawWindows::ShowDecided(packet);
    if (packet.iActionType == RedrawAnswer::Keep)
        RedrawWindows::NotifyBulkConfirmAck(ConfirmType{packet.iType}, isDone);
}

void ItemPackets::ReceiveRedrawList(const SP_REDRAWLIST& packet) {
    RedrawWindows::ShowList(packet);
}

// --- Failed syntheses lead to a certain success

void ItemPackets::ReceiveSynthesisFullstackRequset(const SP_SYNTHESIS_FULLSTACK_REQUSET& packet) {
    if (packet.i32Result != 0) return Requests::Refused(); // no message: the panel itself shows what is missing
    // This answer is only a yes or no, so the counts are asked for separately. They arrive in
    // ReceiveSynthesisFullstackCount.
    Game().networkMain->Request_Synthesis_FullStack_Count(packet.i32Type);
}

// Replaces both lists of this one kind and leaves those of other kinds alone. They are stored
// before the update is called, so that it can already read the new counts.
void ItemPackets::ReceiveSynthesisFullstackCount(const SP_SYNTHESIS_FULLSTACK_COUNT& packet) {
    const int kind = packet.i32Type;
    Game()._Dic_FailCount.Set(kind, List<int>(packet.i32Count.begin(), packet.i32Count.end()));
    Game()._Dic_TradeCount.Set(kind, List<int>(packet.i32TradeCount.begin(), packet.i32TradeCount.end()));
    SynthesisFullstackUpdate(static_cast<RewardType>(kind));
}

static const Receives<&ItemPackets::ReceiveRandom, &ItemPackets::ReceiveRedraw, &ItemPackets::ReceiveRedrawList,
                      &ItemPackets::ReceiveSynthesisFullstackRequset, &ItemPackets::ReceiveSynthesisFullstackCount>
    redrawsMessages;
