// Shows the server's answers about events in the older windows. Those that are closed need nothing.
#pragma once

struct SP_AUCTION;
struct SP_Attend;
struct SP_RestoreEvent_List;

namespace OlderEventAnswers {
void ShowEvents();                                 // there are other events
void ReloadAuction();                              // the auction has begun or ended, or has another winner
void ShowBid(const SP_AUCTION& answer);            // whether the player takes part in the auction
void EndRestoring();                               // the lost equipment is back
void ShowLost(const SP_RestoreEvent_List& answer); // a page of the equipment that can be brought back
void ShowAttendance(const SP_Attend& answer);
} // namespace OlderEventAnswers
