/*
 * Presents the auction held in the shared game state and lets the player pay to enter it. SetData
 * is the centre: it runs when the page is shown and after server answers, and refreshes time,
 * phase, button, outcome, winners and prize in turn. It closes the window if there is no auction,
 * and the Show methods rely on that check when they read the record. Between refreshes Step only
 * rewrites the time. Taking part leads from the button through a question to Attend, which sends
 * the request, and SetAuction receives the result.
 */
#include "ui/older/events/AuctionEventCon.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/records/EventRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/PlayerText.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/Events.h"
#include "protocol/KnownNumbers.h"
#include "protocol/enums/EventActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/TextData_ErrorMsg.h"
#include "tables/events/EventTables.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/events/EventUIContainer.h"
#include "ui/older/items/ItemIcon.h"
#include "ui/older/items/ItemLines.h"
#include "ui/older/items/OlderItems.h"
#include "ui/older/shops/CashShopUIContainer.h"
#include "ui/shops/GoodsKinds.h"

COMPONENT(AuctionEventCon, Component,
          FIELDS(AttendButton, BuyButton, AttendButtonText, RequiredTicketText, AuctionInfoText, TimeText,
                 RewardNameText, NoticeText, NextTimeText, DataText, RewardItem, ProductObject, NoticeObject, LogText,
                 Text_Phase, TicketPriceRow, Text_TicketPrice, Image_TicketPrice),
          ACTIONS(AttendButtonClick, TicketBuyButtonClick, ExplanationButtonClick))

static constexpr int Ticket = KnownItem::PackageTicket;
using namespace LuckyAuction;

// Null both without an auction and for one that the table doesn't list, so callers need a single
// check.
static const _TextData_AuctionEventInfo* AuctionRow() {
    const auto& auction = Game().AuctionData;
    const auto& rows = TextDataHolder::GetTextData_AuctionEventInfo().m_dicTextData_AuctionEventInfo;
    return auction ? rows.Get(static_cast<int>(auction->uEUnique)) : nullptr;
}

void AuctionEventCon::Enabled() {
    if (!Game().PlayUIManager_) return;
    DataText->SetText(TextDataHolder::GetTextData_Define().Value("Auction_Title"));
    SetData();
}
void AuctionEventCon::Step() {
    CurrentTime = CountDown::SecondsUntil(TimeStamp);
    // The text is written only when the number of seconds has changed, not at every step.
    if (CurrentTime == PrevTime) return;
    PrevTime = CurrentTime;
    SetTime();
}
void AuctionEventCon::SetTime() {
    CountDown::Write(TimeText, CurrentTime,
                     Words("AuctionEventCon.SetTime.239.24") + TimeLeftText(CurrentTime, TimeForm::Clock));
}

void AuctionEventCon::SetData() {
    const auto& auction = Game().AuctionData;
    if (!auction) return OlderEvents().Close();
    TimeStamp = auction->dwEndTimestamp;
    // Both values are set together because SetTime writes the text right away; the next Step then
    // has nothing to do until a second has passed.
    CurrentTime = PrevTime = CountDown::SecondsUntil(TimeStamp);
    SetTime();
    ShowPhase();
    ShowWayIn();
    ShowOutcome();
    ShowWinners();
    ShowPrize();
}
void AuctionEventCon::ShowPhase() {
    const int state = Game().AuctionData->iCurrentState; // a value of LuckyAuction
    // A state outside the range from Announced to Void leaves the parts as they were. The test
    // depends on the order of these values.
    if (state < Announced || state > Void) return;
    const bool isOver = state == Won || state == Void;
    ShowPart(ProductObject, !isOver);
    ShowPart(NoticeObject, isOver);
    ShowPart(TimeText, !isOver); // the time of the next auction stands below
    ShowPart(Text_Phase, !isOver);
    WriteText(Text_Phase, state == Announced ? Words("UI.AUCTION.UNTIL_START") : Words("UI.AUCTION.UNTIL_END"));
}
// An auction that is only announced doesn't count as running, and neither does one that is won or
// void.
static bool IsRunning() {
    const auto& auction = Game().AuctionData;
    return auction && (auction->iCurrentState == LuckyAuction::Open || auction->iCurrentState == SoonOver);
}
static bool HasPaid() {
    // The player's entry counts only during a running auction, so a value kept from one that has
    // ended doesn't read as taking part.
    return IsRunning() && Game().AuctionData->iParticipate != 0;
}
static bool HasTickets(const _TextData_AuctionEventInfo& row) {
    // Having exactly the required number is enough: 3 tickets pay for an auction that asks for 3.
    return Game().CountToSpend(Ticket) >= row.iTicket_Count;
}
// The key of a text; null when the player can take part.
static const char* WhyNotTakePart() {
    if (!IsRunning()) return "UI.AUCTION.NOT_YET";
    // Comes before the ticket check, so a player who spent the last tickets on this auction reads
    // that they take part, not that tickets are missing.
    if (HasPaid()) return "UI.AUCTION.TAKES_PART";
    const auto* row = AuctionRow();
    // An auction without a table row gives no reason here, but Attend stops at the missing row and
    // sends nothing.
    return row && !HasTickets(*row) ? "AuctionEventCon.Attend.309.85" : nullptr;
}
void AuctionEventCon::ShowWayIn() {
    // An announced auction passes, so its button is already filled in, though WhyNotTakePart keeps
    // it unusable until the start. Once the auction is over, the button is left as it was.
    if (!IsRunning() && Game().AuctionData->iCurrentState != Announced) return;
    const bool takesPart = HasPaid();
    SetUsableUnless(AttendButton, WhyNotTakePart());
    BuyButton->SetSpriteName(takesPart ? "UI_Btn1" : "UI_Btn2"); // tickets bought now would be for the next auction
    AttendButtonText->SetText(takesPart ? Words("AuctionEventCon.SetData.78.53")
                                        : Words("AuctionEventCon.SetData.62.49"));
}
// A prize time of 0 marks an empty entry. The last filled entry in list order is taken, so the
// list has to run from earlier to later winners. The pointer leads into the auction record and is
// meant for immediate use.
static const AuctionBuyerInfo* LastWinner() {
    const AuctionBuyerInfo* last = nullptr;
    for (const AuctionBuyerInfo& winner : Game().AuctionData->stBuyerInfo)
        if (winner.dwPrizeTime != 0) last = &winner;
    return last;
}
void AuctionEventCon::ShowOutcome() {
    const auto& auction = Game().AuctionData;
    switch (auction->iCurrentState) {
    case Won:
        NoticeText->SetColor(Color::Yellow);
        if (const AuctionBuyerInfo* last = LastWinner())
            NoticeText->SetText(Words("AuctionEventCon.SetData.111.48") + PlayerText(last->wcName) +
                                Words("AuctionEventCon.SetData.113.48"));
        break;
    case Void:
        NoticeText->SetText(Words("AuctionEventCon.SetData.137.43"));
        NoticeText->SetColor(TextColours::OfState(false));
        break;
    default: return;
    }
    // Once the auction is won or void, this timestamp is shown as the time of the next one; 0
    // means that none is known and leaves the text empty.
    const uint32_t next = auction->dwEndTimestamp;
    NextTimeText->SetText(next == 0 ? ""
                                    : Words("AuctionEventCon.SetData.122.44") +
                                          TimeOfDayWithSeconds(GameMain::GetDateTime_ByLocal(next)));
}
void AuctionEventCon::ShowWinners() {
    const auto& winners = Game().AuctionData->stBuyerInfo;
    // Stops at the shorter of the two lists: with 10 winners and 5 lines, the first 5 winners are
    // shown.
    for (int i = 0; i < winners.Count() && LogText.Has(i); ++i) {
        const AuctionBuyerInfo& winner = winners[i];
        // An empty entry gets a centred placeholder, a filled one the date and the name aligned to
        // the left.
        const bool isEmpty = winner.dwPrizeTime == 0;
        LogText[i]->SetText(isEmpty ? NoneText : DateTimeText(winner.dwPrizeTime) + " " + PlayerText(winner.wcName));
        LogText[i]->SetAlignment(isEmpty ? TextAnchor::MiddleCenter : TextAnchor::MiddleLeft);
    }
}

void AuctionEventCon::ShowTicketPrice() {
    const _TextData_CashShop* goods = nullptr;
    // Looks for goods on sale now that contain the ticket. If several match, the last in the
    // table's order is shown.
    for (const auto& [index, each] : TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop)
        if (each->dicCashShop_Product.Contains(Ticket) && each->IsSoldNow()) goods = each;
    ShowPart(TicketPriceRow, goods != nullptr);
    if (!goods) return;
    const GoodsType_Shop currency{goods->iCashShop_PriceType};
    ShowPriceIcon(Image_TicketPrice, currency);
    PriceLook::ShowPrice(Text_TicketPrice, PriceNow(*goods), CurrencyOf(currency));
}
void AuctionEventCon::ShowPrize() {
    ShowTicketPrice();
    const int tickets = Game().CountToSpend(Ticket);
    const auto* row = AuctionRow();
    // Without a table row the conditions and the prize are unknown, so only the player's own
    // tickets are told.
    if (!row) {
        AuctionInfoText->SetText(Words("AuctionEventCon.SetData.221.32") + PiecesInText(tickets));
        return;
    }
    AuctionInfoText->SetText(Words("AuctionEventCon.SetData.185.32") + ToText(row->iMinimum) +
                             Words("AuctionEventCon.SetData.187.32") + ToText(Game().AuctionData->iCurrentBuyer) +
                             Words("AuctionEventCon.SetData.189.32") + PiecesInText(tickets));
    RequiredTicketText->SetText(Words("AuctionEventCon.SetData.194.32") +
                                PriceLook::PriceText(PiecesInText(row->iTicket_Count), HasTickets(*row)) +
                                Words("AuctionEventCon.SetData.208.32"));
    // If the tables lack the item, its icon and name keep what they showed before.
    if (const OlderItems::Row* item = OlderItems::RowOf(row->iItem_Index)) {
        ShowItemIcon(RewardItem, item->iItem_Index, row->iItem_Count);
        RewardNameText->SetText(item->GetName());
    }
}

void AuctionEventCon::AttendButtonClick() {
    OlderQuestion(Words("AuctionEventCon.AttendButtonClick.328.70"), {this, &AuctionEventCon::Attend});
}
void AuctionEventCon::Attend(bool _Recive) {
    const auto& auction = Game().AuctionData;
    if (!_Recive || !auction) return;
    // State and tickets are checked again, because the auction may have ended or tickets been
    // spent while the question was open.
    if (!IsRunning()) {
        ToastWords("AuctionEventCon.Attend.319.77");
        // The page shows a state that has passed, so the events are fetched anew.
        return EventReload();
    }
    const auto* row = AuctionRow();
    if (!row) return;
    if (!HasTickets(*row)) return ToastWords("AuctionEventCon.Attend.309.85");
    Game().networkMain->SendAuction(auction->uEUnique);
}

void AuctionEventCon::SetAuction(const SP_AUCTION& _Auction) {
    // SetData closes the window when there is no auction, so it is called only with one. The
    // refresh comes before the result is judged, so a refusal also leaves the page up to date.
    if (Game().AuctionData) SetData();
    switch (const int result = _Auction.iResult) {
    case AuctionAnswer::Done: return;
    // The only listed refusal that also reloads, since the auction on the page has ended.
    case AuctionAnswer::Over: TellRefusal(result, "AuctionEventCon.SetAuction.277.81"); return EventReload();
    case AuctionAnswer::Already: return TellRefusal(result, "AuctionEventCon.SetAuction.282.81");
    case AuctionAnswer::NoTickets: return TellRefusal(result, "AuctionEventCon.SetAuction.288.81");
    // An unlisted result is shown with its number.
    default: GameScreen::Toast(Words("AuctionEventCon.SetAuction.292.81") + ToText(result));
    }
}
void AuctionEventCon::EventReload() {
    const Ref<SceneObject> parent = Object().Parent();
    // Asks about the parent rather than this page, so the reload also happens while the page
    // itself is hidden inside an open window.
    if (parent && parent->ActiveInHierarchy()) Game().networkMain->GetEventList();
}
void AuctionEventCon::TicketBuyButtonClick() {
    Game().networkMain->GetCashShopInfo(ShopRequests::ShopToOpen::Older, OlderShopTab::Packages);
}
void AuctionEventCon::ExplanationButtonClick() {
    const TextData_Define& defines = TextDataHolder::GetTextData_Define();
    // Both a missing entry and the value "0" mean that there is no explanation to open.
    if (defines.Has("Auction_Explain") && defines.Value("Auction_Explain") != "0")
        OlderEvents().EventExplainOpen(defines.Value("Auction_Explain"));
}
