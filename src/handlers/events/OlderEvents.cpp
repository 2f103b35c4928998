// Events in the older windows: an auction, equipment that can be restored, and attendance.
#include "handlers/events/EventPackets.h"

#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/records/EventRecords.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "handlers/growth/Shared.h"
#include "protocol/Events.h"
#include "protocol/enums/EventActions.h"
#include "ui/older/events/OlderEventAnswers.h"

// --- The auction "king of luck", and growth packages

static void KeepPackages(std::span<const EventInfo_1> packages) {
    // The packages are rebuilt from nothing, so one that the server no longer sends disappears. A
    // unique number of 0 marks an unused entry: from 7, 0 and 9 only 7 and 9 are kept.
    auto& known = Game().dic_EventGrowPackage;
    known.Clear();
    for (const EventInfo_1& package : packages)
        if (package.uEUnique != 0) known.Set(package.uEUnique, std::make_shared<EventData_1>(EventData_1{package}));
}
static std::shared_ptr<AuctionEventData> AuctionOf(const SP_OLDER_EVENTS& packet) { // null if there is no auction
    if (packet.uAuction == 0) return nullptr;
    // A new record is made for each message, so nothing of an earlier auction is carried over.
    // ReceiveAuction has to expect the null pointer that is stored when there is no auction.
    const auto auction = std::make_shared<AuctionEventData>();
    auction->uEUnique = packet.uAuction;
    auction->iCurrentBuyer = packet.iCurrentBuyer;
    auction->dwEndTimestamp = packet.dwEndTimestamp;
    auction->iParticipate = packet.iParticipate;
    auction->iCurrentState = packet.iAuctionState;
    // The record's own array sets the number of turns, so the array in the packet must be at least
    // as long.
    for (int i = 0; i < auction->stBuyerInfo.Count(); ++i)
        auction->stBuyerInfo[i] = {packet.stBuyerInfo[i].dwPrizeTime, packet.stBuyerInfo[i].wcName.Text()};
    return auction;
}

// ShowEvents gets no arguments, so the packages and the auction are put into the game state before
// it is called.
void EventPackets::ReceiveOlderEvents(const SP_OLDER_EVENTS& packet) {
    KeepPackages(packet.m_GrowPackage);
    Game().AuctionData = AuctionOf(packet);
    OlderEventAnswers::ShowEvents();
}

static const char* MessageOf(int auctionNews) { // null for unknown news
    switch (auctionNews) {
    case AuctionNews::StartsSoon: return "NetworkProcess.ReceiveAuctionState.1002.81";
    case AuctionNews::Starts: return "NetworkProcess.ReceiveAuctionState.1007.81";
    case AuctionNews::EndsSoon: return "NetworkProcess.ReceiveAuctionState.1013.81";
    case AuctionNews::Ends: return "NetworkProcess.ReceiveAuctionState.1018.81";
    case AuctionNews::WasLastOfDay: return "NetworkProcess.ReceiveAuctionState.1024.81";
    default: return nullptr;
    }
}
void EventPackets::ReceiveAuctionState(const SP_AUCTION_STATE& packet) {
    const char* message = MessageOf(packet.iState);
    // Unknown news ends here, before the banner and before the reload. A new kind of news
    // therefore needs its message in MessageOf before it has any effect.
    if (!message) return;
    GameScreen::Show({.Text = GameMain::GetAutoTranslate(message), .strSound = "drum1"});
    // these two only announce a change that is still to come
    const bool isAhead = packet.iState == AuctionNews::StartsSoon || packet.iState == AuctionNews::EndsSoon;
    // Starts, Ends and WasLastOfDay get here with isAhead false, and the auction that is held is
    // then out of date.
    if (!isAhead) OlderEventAnswers::ReloadAuction();
}

void EventPackets::ReceiveAuction(const SP_AUCTION& packet) {
    // This is a reference to the pointer in the game state, so the changes below go to the stored
    // auction. It is null when the last list of events had no auction.
    const std::shared_ptr<AuctionEventData>& auction = Game().AuctionData;
    const bool hasJoined = packet.iResult == AuctionAnswer::Done;
    // The count of buyers is raised here instead of waiting for a new list. With 14 buyers, Done
    // gives 15 and marks the player as taking part; Already sets only the mark and leaves 14,
    // because that player has been counted before.
    if (auction && hasJoined) ++auction->iCurrentBuyer;
    if (auction && (hasJoined || packet.iResult == AuctionAnswer::Already)) auction->iParticipate = 1;
    // The answer is shown for each result, also for a refusal or without an auction, and after the
    // count has been changed.
    OlderEventAnswers::ShowBid(packet);
}

// --- Lost equipment

void EventPackets::ReceiveRestoreEventProcess(const SP_RestoreEvent_Process& packet) {
    // TellIfRefused stands first in the condition, so a refusal is told for each type of request.
    // The toast and the end of the restoring follow only when BringBack has worked.
    if (!TellIfRefused(packet.m_iResult) && packet.m_iType == CP_RestoreEvent_Process::BringBack) {
        ToastWords("NetworkProcess.ReceiveRestoreEventProcess.950.85", true);
        OlderEventAnswers::EndRestoring();
    }
}

void EventPackets::ReceiveRestoreEventList(const SP_RestoreEvent_List& packet) {
    // The list goes straight to the window code; this handler keeps nothing of it in the game
    // state.
    OlderEventAnswers::ShowLost(packet);
}

// --- Attendance

void EventPackets::ReceiveAttend(const SP_Attend& packet) {
    OlderEventAnswers::ShowAttendance(packet);
}

static const Receives<&EventPackets::ReceiveAuctionState, &EventPackets::ReceiveAuction,
                      &EventPackets::ReceiveOlderEvents, &EventPackets::ReceiveRestoreEventProcess,
                      &EventPackets::ReceiveRestoreEventList, &EventPackets::ReceiveAttend>
    olderEventsMessages;
