// Games of events: rock, paper, scissors, the roulette, and the hunt with its rankings.
#include "handlers/events/EventPackets.h"

#include "game/records/EventRecords.h"
#include "game/texts/PlayerText.h"
#include "handlers/Receives.h"
#include "handlers/growth/Shared.h"
#include "protocol/EventValues.h"
#include "protocol/Events.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ChangeServer.h"
#include "ui/events/BettingEventCon.h"
#include "ui/events/RouletteEventCon.h"
#include "ui/events/UICon_Event.h"

// Turns the server's answers about the event games into messages for the player, into changes of
// the shared game state and into calls on the event window. The handlers don't call each other.
// The window is looked up anew for each message and may be missing, so what has to last, such as
// the roulette's tries and beads or the hunt rankings, is kept in the game state. The object at
// the end names the handlers it receives for.
constexpr enum_UICon Events = enum_UICon::UICon_Event;

void EventPackets::ReceiveEventRandomPick(const SP_ROCK_PAPER_SCISSORS& packet) {
    const auto window = UIManager::instance->Find<UICon_Event>(Events);
    const auto page = window ? window->RockPaperScissorsEventCon() : nullptr;
    // This runs before the check for the page, so the player is told of a refusal even when there
    // is no page to show it on.
    const bool isRefused = TellIfRefused(packet.i32Result);
    if (!page) return;
    if (!isRefused) return page->Receive_Select(packet);
    // A refusal for too low a level also switches on a text in the page. OpenInfoUI follows after
    // each refusal, whatever its reason.
    if (packet.i32Result == ENUM_ALL_ERROR_RPS_LEVEL_LIMIT) page->SetText_LevelLimitTextActive(true);
    page->OpenInfoUI();
}

// Announces a player who has won many games in a row.
void EventPackets::ReceiveRockPaperScissorsBroadCast(const SP_ROCK_PAPER_SCISSORS_BROADCAST& packet) {
    const auto* server =
        TextDataHolder::GetTextData_ChangeServer().m_dic_ServerIndex.Get(static_cast<int>(packet.i32ServerGroup));
    // The announcement names the server, so nothing is shown for a group that the table doesn't
    // know.
    if (!server) return;
    const std::string text = GameMain::GetTranslationFile(
        "UI.Event.RockPaperScissors.NOTICE", {"<SERVER>", "<USERNAME>", "<COUNT>"},
        {server->str_ServerName, PlayerText(packet.wcName.Text()), std::to_string(packet.i32WinningCnt)});
    UIManager::instance->Confirm_BossAppearMsg(text);
}

void EventPackets::ReceiveRouletteProcess(const SP_ROULETTE_PROCESS& packet) {
    if (TellIfRefused(packet.i32Result)) return;
    if (const auto event = Game().dic_Event.Get(enum_EventData::Roulette)) {
        const RouletteEvent roulette{*event};
        // Free and paid tries are shown as one number: 2 free and 3 paid ones left give 5. Tries
        // and beads are stored before the window is told, and also when there is no window.
        roulette.Tries = packet.i16FreeTryRemainCount + packet.i16PaidTryRemainCount;
        roulette.Beads = packet.i32Balance;
    }
    if (const auto window = Opened<UICon_Event>(Events)) window->RouletteEventCon()->OnRecv_SP_ROULETTE_PROCESS(packet);
}

void EventPackets::ReceiveEventHuntRank(const SP_EVENT_HUNT_RANK& packet) {
    if (packet.i32Result != 0) return;
    // Both rankings are replaced as a whole, so nobody who has dropped out stays in them. A failed
    // answer returns above and leaves the old rankings.
    Game()._List_Event_NpnContibution_UserHuntRank = {packet.stCharRankList.begin(), packet.stCharRankList.end()};
    Game()._List_Event_NpnContibution_MunpaHuntRank = {packet.stMunpaRankList.begin(), packet.stMunpaRankList.end()};
}

static const Receives<&EventPackets::ReceiveEventRandomPick, &EventPackets::ReceiveRockPaperScissorsBroadCast,
                      &EventPackets::ReceiveRouletteProcess, &EventPackets::ReceiveEventHuntRank>
    gamesMessages;
