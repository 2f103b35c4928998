/*
 * Hands the server's answers about events to the older window concerned, which it looks up anew at
 * each call, and drops them when that window doesn't exist.
 */
#include "ui/older/events/OlderEventAnswers.h"

#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "protocol/Events.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/events/AttendUIContainer.h"
#include "ui/older/events/EventUIContainer.h"
#include "ui/older/events/RestoreEventUIContainer.h"

// A window by its field; null if there is none.
template <typename Window>
static Ref<Window> OlderEventWindow(Ref<Window> PlayUIManager::*field) {
    // The pointer to a member lets one function serve three kinds of windows.
    const Ref<PlayUIManager> root = Game().PlayUIManager_;
    return root ? (*root).*field : nullptr;
}

// A hidden window is left alone, because GetEventListResult also chooses a tab and fills its page.
void OlderEventAnswers::ShowEvents() {
    if (const auto window = OlderEventWindow(&PlayUIManager::EventUIContainer_); IsShown(window))
        window->GetEventListResult();
}
void OlderEventAnswers::ReloadAuction() {
    // Needs only that the window exists, so the auction's page gets the change while it is out of
    // view, too.
    if (const auto window = OlderEventWindow(&PlayUIManager::EventUIContainer_)) window->auctionEventCon->EventReload();
}
void OlderEventAnswers::ShowBid(const SP_AUCTION& answer) {
    if (const auto window = OlderEventWindow(&PlayUIManager::EventUIContainer_))
        window->auctionEventCon->SetAuction(answer);
}
void OlderEventAnswers::EndRestoring() {
    if (const auto window = OlderEventWindow(&PlayUIManager::RestoreEventUIContainer_)) window->Close();
}
void OlderEventAnswers::ShowLost(const SP_RestoreEvent_List& answer) {
    // A page that comes after the window has closed is dropped; opening it asks anew.
    if (const auto window = OlderEventWindow(&PlayUIManager::RestoreEventUIContainer_); IsShown(window))
        window->RestoreListResult(answer.ItemLiveData, answer.m_iCurPage, answer.m_iLastPage);
}
void OlderEventAnswers::ShowAttendance(const SP_Attend& answer) {
    if (const auto window = OlderEventWindow(&PlayUIManager::AttendUIContainer_)) window->ServerCheckResult(answer);
}
