#include "ui/social/FightBooks.h"

#include "engine/TextTools.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/state/FightRecords.h"
#include "game/state/OwnState.h"
#include "game/texts/CountTexts.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Combat.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/PeopleActions.h"
#include "requests/Freshness.h"
#include "requests/MustWaitFor.h"
#include "requests/NetworkMain.h"
#include "ui/framework/Launch.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/hud/dialogs/CostDialogs.h"
#include "ui/hud/dialogs/UICon_ConfirmWin_Type1.h"
#include "ui/older/social/KillingBookUIContainer.h"
#include "ui/social/PVPBookCon_Record.h"

namespace {
struct FightRequests {
    Freshness _PVPRecordRequestTime{30};
    std::shared_ptr<KillRecord> Answered; // waits for the server's reply
};
} // namespace

// --- The records

void FightBooks::AskForRecords() {
    Freshness& records = OwnState<FightRequests>()._PVPRecordRequestTime;
    if (!records.IsOver() && !OwnState<FightRecords>().Newest().Empty()) return;
    records.Begin();
    OwnState<FightRecords>().BeginAnew();
    Game().networkMain->GetKillingBookList(0);
}
static bool AreNewestRead() {
    if (!UIManager::instance) return false;
    if (KillingBookUIContainer::Opened()) return true;
    const auto list = PartOf<PVPBookCon_Record>(enum_UICon::UICon_PVPBook);
    return list && list->Object().ActiveInHierarchy() && OwnState<FightRecords>()._curPageIdx == 0;
}
void FightBooks::RecordsAreOld() {
    OwnState<FightRequests>()._PVPRecordRequestTime.End();
    if (AreNewestRead()) AskForRecords();
}

// --- Answering one

static int ReplyTo(const KillRecord& record) {
    return record.WasKilled() ? KillReply::Revenge : KillReply::Mockery;
}
// What the reply to this fight costs. All questions show it and ask whether the player can pay it.
static int PriceOfReply(const KillRecord& record) {
    return CP_Revenge::PriceOf(ReplyTo(record));
}
static std::string QuestionBefore(const KillRecord& record, const char* key) {
    return GameMain::GetTranslationFile(key, List<std::string>{"<PRICE>", "<USER_NAME>"},
                                        {PriceLook::CostText(PriceOfReply(record)), PlayerText(record.strName)});
}
static void SendReply(const std::shared_ptr<KillRecord>& record) {
    // The server's answer doesn't say which record it is for, so only one may be under way.
    if (MustWaitFor(CP_Revenge::ProtocolId)) return;
    OwnState<FightRequests>().Answered = record;
    Game().networkMain->KillingRevenge(ReplyTo(*record), record->uPKTime, record->TargetUnique);
}
void FightBooks::RevengeResult(bool Result) {
    const std::shared_ptr<KillRecord> record = std::exchange(OwnState<FightRequests>().Answered, nullptr);
    if (!Result) return;
    // He was brought to the other player.
    if (const auto older = KillingBookUIContainer::Opened()) older->Close();
    if (!record) return;
    record->bisCanUseFuntion = false;
    if (!record->WasKilled()) ToastWords("UI.RANKING.RECORD.MSG.3", true);
    if (const auto list = PartOf<PVPBookCon_Record>(enum_UICon::UICon_PVPBook)) list->Repaint();
}

void FightBooks::AskForMockery(const std::shared_ptr<KillRecord>& record) {
    if (!record || !record->CanBeMocked()) return;
    const int price = PriceOfReply(*record);
    if (Game().money < price) return ToastShortage(enum_CostType::Coin, price, "UI.Mail.System.NoMoney");
    const auto answer = [record, price] { Dialogs::Pay(price, enum_CostType::Coin, [record] { SendReply(record); }); };
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, OnYes(answer),
                                          QuestionBefore(*record, "UI.RANKING.RECORD.MSG.2"));
}

// --- The two questions before revenge. Whether the way to the killer is free just now is known only some moments after
// the question has opened: then it gets a line more, unless its dialog asks something else by now.

// Calls `found` if all may hunt this player and he is online. The list of the hunted comes page by page.
static void LookForHunted(uint32_t unique, const std::function<void()>& found, int page = 1) {
    Requests::Ask(
        Game(), [page] { Game().networkMain->GetWorldChaosList(page); },
        [=](RequestEnd how) {
            if (how != RequestEnd::Answered) return;
            for (const stServerHaksalPlayerInfo& player : OwnState<SP_WORLD_HAKSALLIST>()._stHaksalPlayerInfo) {
                if (player._ui32CharUnique == 0) return; // the end of the list
                if (player._ui32CharUnique != unique) continue;
                if (HuntedDetail::IsOnline.In(player._ui32Detail) != 0) found();
                return;
            }
            LookForHunted(unique, found, page + 1);
        });
}
static std::string FreeWayTo(const KillRecord& record) {
    return "\n" + ReplaceAll(Words("UI.KILLINGBOOK.FREE_CHASE"), "<NAME>", PlayerText(record.strName));
}
static bool MayAvenge(const std::shared_ptr<KillRecord>& record) {
    return record && record->CanBeAvenged() && Game().MayWarp();
}

void FightBooks::AskForRevengeInBrief(const std::shared_ptr<KillRecord>& record) {
    if (!MayAvenge(record)) return;
    const int price = PriceOfReply(*record);
    if (Game().TotalDia() < price) return ToastShortage(enum_CostType::TotalDia, price);
    const std::string question = QuestionBefore(*record, "UI.RANKING.RECORD.MSG.1");
    const std::string notes =
        NamedText(Words("PVPBookCon_TargetInfo.ClickRevenge.131.64"), PriceLook::HeldText(Game().TotalDia())) + "\n" +
        Words("PVPBookCon_TargetInfo.ClickRevenge.129.24");
    const auto answer = [record, price] {
        Dialogs::Pay(price, enum_CostType::TotalDia, [record] { SendReply(record); });
    };
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, OnYes(answer), {.Content = question, .Notes = notes});
    LookForHunted(record->TargetUnique, [=] {
        Inform<UICon_ConfirmWin_Type1>(enum_UICon::UICon_Confirm_Type1, [=](UICon_ConfirmWin_Type1& dialog) {
            if (dialog.Text_Content1->GetText() == question) dialog.Text_Content2->SetText(notes + FreeWayTo(*record));
        });
    });
}

void FightBooks::AskForRevengeWithCost(const std::shared_ptr<KillRecord>& record) {
    if (!MayAvenge(record)) return;
    const std::string name = ReplaceAll(Words("UI.KILLINGBOOK.WHOSE"), "<NAME>", PlayerText(record->strName));
    const std::string question =
        Words("PVPBookCon_TargetInfo.ClickRevenge.128.29") + name + Words("PVPBookCon_TargetInfo.ClickRevenge.128.61");
    const std::string alert = Words("PVPBookCon_TargetInfo.ClickRevenge.129.24");
    UIManager::instance->ConfirmWin_Cost_Ex({.Label = Words("PVPBookCon_TargetInfo.ClickRevenge.131.47"),
                                             .Cost = PriceOfReply(*record),
                                             .Currency = enum_CostType::TotalDia},
                                            OnYes([record] { SendReply(record); }),
                                            Words("PVPBookCon_TargetInfo.ClickRevenge.127.27"), question, alert);
    LookForHunted(record->TargetUnique, [=] {
        Inform<UICon_ConfirmWin_Cost_Ex>(enum_UICon::UICon_Confirm_Cost_Ex, [=](UICon_ConfirmWin_Cost_Ex& dialog) {
            if (dialog._Text_Content->GetText() == question) dialog._Text_Alert->SetText(alert + FreeWayTo(*record));
        });
    });
}
