/*
 * Asks the server for the records of fights and sends the player's answers to them, for both
 * books. Requests for records pass through a freshness check, which a new fight cancels. An answer
 * goes from a check of the record, through a question about the price, to SendReply, which
 * remembers the record and the kind of reply. RevengeResult takes that memory back to mark the
 * record as answered, so a second answer must not start before the first has its result. This
 * state lies in OwnState and not in a window, so it doesn't depend on either book being open.
 */
#include "ui/social/FightBooks.h"

#include "game/GameMain.h"
#include "game/rules/Beside.h"
#include "game/state/FightRecords.h"
#include "game/state/OwnState.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "protocol/Combat.h"
#include "protocol/KillReplies.h"
#include "requests/Freshness.h"
#include "requests/MustWaitFor.h"
#include "requests/NetworkMain.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/hud/dialogs/CostDialogs.h"
#include "ui/older/social/KillingBookUIContainer.h"
#include "ui/social/PVPBookCon_Record.h"

namespace {
struct FightRequests {
    Freshness _PVPRecordRequestTime{30};
    std::shared_ptr<KillRecord> Answered; // waits for the server's reply
    int Reply = 0;                        // how the player has answered it: a KillReply
};
} // namespace

// --- The records

void FightBooks::AskForRecords() {
    // Fresh records are kept only if there are some: an empty list is asked for again even before
    // the time is over. Begin comes before the request, so further calls don't repeat it once
    // records have arrived.
    Freshness& records = OwnState<FightRequests>()._PVPRecordRequestTime;
    if (!records.IsOver() && !OwnState<FightRecords>().Newest().Empty()) return;
    records.Begin();
    OwnState<FightRecords>().BeginAnew();
    Game().networkMain->GetKillingBookList(0);
}
static bool AreNewestRead() {
    // The older book counts as soon as it is open, the newer one only while its list is visible on
    // page 0. A reader of a later page isn't thrown back to the start by a new fight.
    if (!UIManager::instance) return false;
    if (KillingBookUIContainer::Opened()) return true;
    const auto list = PartOf<PVPBookCon_Record>(enum_UICon::UICon_PVPBook);
    return list && list->Object().ActiveInHierarchy() && OwnState<FightRecords>()._curPageIdx == 0;
}
void FightBooks::RecordsAreOld() {
    // Ending the freshness first is what lets AskForRecords get past its own check. If nobody is
    // reading the newest page, no request is made now, but the next call of AskForRecords will
    // make one.
    OwnState<FightRequests>()._PVPRecordRequestTime.End();
    if (AreNewestRead()) AskForRecords();
}

// --- Answering one

static std::string QuestionBefore(const KillRecord& record, const KillReply& reply, enum_CostType currency) {
    return GameMain::GetTranslationFile(reply.Question, List<std::string>{"<PRICE>", "<USER_NAME>"},
                                        {PriceLook::CostText(reply.Price, currency), PlayerText(record.strName)});
}
static void SendReply(const std::shared_ptr<KillRecord>& record, int reply) {
    // The server's answer doesn't say which record it is for, so only one may be under way.
    if (MustWaitFor(CP_Revenge::ProtocolId)) return;
    FightRequests& requests = OwnState<FightRequests>();
    // Both are kept before the request goes out, since RevengeResult gets nothing but success or
    // failure.
    requests.Answered = record;
    requests.Reply = reply;
    Game().networkMain->KillingRevenge(reply, record->uPKTime, record->TargetUnique);
}
static void CloseOlderBook() {
    if (const auto older = KillingBookUIContainer::Opened()) older->Close();
}
void FightBooks::RevengeResult(bool Result) {
    FightRequests& requests = OwnState<FightRequests>();
    // The memory is emptied on failure too, but then the record keeps bisCanUseFuntion and isn't
    // marked as answered.
    const std::shared_ptr<KillRecord> record = std::exchange(requests.Answered, nullptr);
    if (!Result) return;
    CloseOlderBook(); // he was brought to the other player
    if (!record) return;
    record->bisCanUseFuntion = false;
    // Success may be null for a kind of reply, and then no message is shown.
    if (const char* success = killReplies[requests.Reply].Success) ToastWords(success, true);
    if (const auto list = PartOf<PVPBookCon_Record>(enum_UICon::UICon_PVPBook)) list->Repaint();
}

void FightBooks::AskForMockery(const std::shared_ptr<KillRecord>& record) {
    if (!record || !record->CanBeAnswered(KillReply::Mockery)) return;
    const KillReply& mockery = killReplies[KillReply::Mockery];
    if (Game().money < mockery.Price)
        return ToastShortage(enum_CostType::Coin, mockery.Price, "UI.Mail.System.NoMoney");
    // The record is captured as a shared pointer, so it outlives a list that is loaded anew while
    // the questions are open. The reply is sent only after both the confirmation and Dialogs::Pay.
    const auto answer = [record, price = mockery.Price] {
        Dialogs::Pay(price, enum_CostType::Coin, [record] { SendReply(record, KillReply::Mockery); });
    };
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, OnYes(answer),
                                          QuestionBefore(*record, mockery, enum_CostType::Coin));
}

// --- The two questions before revenge

static bool MayAvenge(const std::shared_ptr<KillRecord>& record) {
    // The test for null must stay in front, as the next one reads the record.
    return record && record->CanBeAnswered(KillReply::Revenge) && Game().MayWarp();
}
static bool AvengesOnFoot(const KillRecord& record) {
    // If this is true, both kinds of revenge end here, with no question, no price and no request
    // to the server. It closes the older book as well, so call it only after MayAvenge has agreed.
    const bool isBeside = WalksToPlayer(record.strName);
    if (isBeside) CloseOlderBook();
    return isBeside;
}

void FightBooks::AskForRevengeInBrief(const std::shared_ptr<KillRecord>& record) {
    if (!MayAvenge(record) || AvengesOnFoot(*record)) return;
    const KillReply& revenge = killReplies[KillReply::Revenge];
    // Too little money ends it before any question is put. The price that is checked here is also
    // the one shown in the question and handed to Dialogs::Pay.
    if (Game().TotalDia() < revenge.Price) return ToastShortage(enum_CostType::TotalDia, revenge.Price);
    const std::string question = QuestionBefore(*record, revenge, enum_CostType::TotalDia);
    const std::string notes = NamedText(Words("PVPBookCon_TargetInfo.ClickRevenge.131.64"),
                                        PriceLook::HeldText(Game().TotalDia(), enum_CostType::TotalDia)) +
                              "\n" + Words("PVPBookCon_TargetInfo.ClickRevenge.129.24");
    const auto answer = [record, price = revenge.Price] {
        Dialogs::Pay(price, enum_CostType::TotalDia, [record] { SendReply(record, KillReply::Revenge); });
    };
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, OnYes(answer), {.Content = question, .Notes = notes});
}

void FightBooks::AskForRevengeWithCost(const std::shared_ptr<KillRecord>& record) {
    if (!MayAvenge(record) || AvengesOnFoot(*record)) return;
    const std::string name = ReplaceAll(Words("UI.KILLINGBOOK.WHOSE"), "<NAME>", PlayerText(record->strName));
    const std::string question =
        Words("PVPBookCon_TargetInfo.ClickRevenge.128.29") + name + Words("PVPBookCon_TargetInfo.ClickRevenge.128.61");
    const std::string alert = Words("PVPBookCon_TargetInfo.ClickRevenge.129.24");
    // The price and its currency go to the window along with the question. So this way has neither
    // the comparison with TotalDia nor the step through Dialogs::Pay that the brief question has,
    // and a yes leads straight to SendReply.
    UIManager::instance->ConfirmWin_Cost_Ex({.Label = Words("PVPBookCon_TargetInfo.ClickRevenge.131.47"),
                                             .Cost = killReplies[KillReply::Revenge].Price,
                                             .Currency = enum_CostType::TotalDia},
                                            OnYes([record] { SendReply(record, KillReply::Revenge); }),
                                            Words("PVPBookCon_TargetInfo.ClickRevenge.127.27"), question, alert);
}
