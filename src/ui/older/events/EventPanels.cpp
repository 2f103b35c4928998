/*
 * Fills pages of the older events window from records kept by the game and from text tables, and
 * sends the player's bids, claims and entries to the server. The pages hold little state of their
 * own: when an answer comes, its handler changes the shared record and then draws from it again.
 * The auction page also counts down in each step, and the package page remembers the row whose
 * reward was asked for. The page for returning players leaves its redraw to the lock, which does
 * it while light covers the days. Buttons that lead to the shop pass the tab to open.
 */
#include "ui/older/events/EventPanels.h"

#include "engine/Clock.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/records/Events.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Events.h"
#include "protocol/Limits.h"
#include "protocol/enums/EventActions.h"
#include "protocol/enums/Events.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/events/EventTables.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/shops/PackageTables.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/events/EventPages.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/RewardDialogs.h"
#include "ui/older/events/EventUIContainer.h"
#include "ui/older/events/OlderEventRows.h"
#include "ui/older/items/ItemIcon.h"
#include "ui/older/items/ItemLines.h"
#include "ui/older/items/OlderItems.h"
#include "ui/shops/GoodsKinds.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(AuctionEventCon, Component,
          FIELDS(AttendButton, AttendButtonText, RequiredTicketText, AuctionInfoText, TimeText, RewardNameText,
                 NoticeText, NextTimeText, DataText, RewardItem, ProductObject, NoticeObject, LogText, Text_Phase,
                 Text_TicketPrice, Image_TicketPrice),
          ACTIONS(AttendButtonClick, TicketBuyButtonClick, ExplanationButtonClick))
COMPONENT(WelcomePackageCon, Component,
          FIELDS(ListItem_WelcomePackage_, BackgroundImage, Title_Text, Text_EventPeriod, Text_NotBought,
                 ScrollRect_Package),
          ACTIONS(ClickGoShop))
COMPONENT(EventLockObject, Component, FIELDS(m_BackImage, m_LockObject, m_LightImage), ACTIONS())
COMPONENT(EventContainer_CA, Component,
          FIELDS(m_HideObject, m_Content, m_GoReward, m_Text_EventPeriod, m_LockObject, m_Days), ACTIONS(RegistEvent))
COMPONENT(DiscountSalesCon, Component, FIELDS(ListItem_Event_DiscountSales), ACTIONS(ClickListItem))
COMPONENT(FirstPaymentCon, Component, FIELDS(), ACTIONS(ClickGoShop))

static EventUIContainer& OlderEvents() {
    // Needs PlayUIManager_ and its container; AuctionEventCon::Enabled tests the former before it
    // calls SetData, which may close the window through here.
    return *Game().PlayUIManager_->EventUIContainer_;
}

// --- The auction

static constexpr int Ticket = KnownItem::PackageTicket, PackageTab = 1; // of the shop
using namespace LuckyAuction;

static const _TextData_AuctionEventInfo* AuctionRow() {
    // Null when there is no auction or the table has no row for it. A row therefore also proves
    // that AuctionData is set, which ShowPrize relies on.
    const auto& auction = Game().AuctionData;
    const auto& rows = TextDataHolder::GetTextData_AuctionEventInfo().m_dicTextData_AuctionEventInfo;
    return auction ? rows.Get(static_cast<int>(auction->uEUnique)) : nullptr;
}
// The game's days begin in Korea.
static std::string InKorea(uint32_t stamp, const char* format) {
    // Widened to 64 bits before the hours are added, so a late stamp can't wrap around.
    return FormatText(format, DateTime::FromUnixSeconds(int64_t{stamp}).AddHours(Limits::KoreaAhead));
}

void AuctionEventCon::Enabled() {
    if (!Game().PlayUIManager_) return;
    DataText->SetText(TextDataHolder::GetTextData_Define().Value("Auction_Title"));
    SetData();
}
void AuctionEventCon::Step() {
    CurrentTime = CountDown::SecondsUntil(TimeStamp);
    // Runs in every step but writes the text only when the number of seconds has changed. PrevTime
    // takes the value before SetTime raises it to 0, so a time that has run out isn't written
    // again and again.
    if (std::exchange(PrevTime, CurrentTime) != CurrentTime) SetTime();
}
void AuctionEventCon::SetTime() {
    CurrentTime = std::max<int64_t>(CurrentTime, 0);
    TimeText->SetText(Words("AuctionEventCon.SetTime.239.24") + ClockText(CurrentTime));
}

void AuctionEventCon::SetData() {
    const auto& auction = Game().AuctionData;
    if (!auction) return OlderEvents().Close();
    TimeStamp = auction->dwEndTimestamp;
    // Both get the same value, as SetTime is called right here; Step then waits for the next
    // change.
    CurrentTime = PrevTime = CountDown::SecondsUntil(TimeStamp);
    SetTime();
    const int state = auction->iCurrentState;
    const bool isOver = state == Won || state == Void;
    // A state outside this range leaves these parts as they were.
    if (state >= Announced && state <= Void) {
        ShowPart(ProductObject, !isOver);
        ShowPart(NoticeObject, isOver);
        ShowPart(TimeText, !isOver); // the next one's time stands below
        ShowPart(Text_Phase, !isOver);
        WriteText(Text_Phase, state == Announced ? Words("UI.AUCTION.UNTIL_START") : Words("UI.AUCTION.UNTIL_END"));
    }
    if (state == LuckyAuction::Open || state == SoonOver || state == Announced) {
        // Before the start a set iParticipate doesn't count, so the button says that it is too
        // early and not that the player takes part.
        const bool takesPart = state != Announced && auction->iParticipate != 0;
        const char* whyNot = state == Announced ? "UI.AUCTION.NOT_YET" : takesPart ? "UI.AUCTION.TAKES_PART" : nullptr;
        // whyNot is null just when the player can still bid; otherwise it is the key of the text
        // that tells why he can't.
        SetOlderUnless(AttendButton, whyNot, "Button_01");
        if (const auto buys = Object().FindBelow("BuyButton")) // further tickets are for the next time
            buys->GetComponent<Image>()->SetSpriteName(takesPart ? "UI_Btn1" : "UI_Btn2");
        AttendButtonText->SetText(takesPart ? Words("AuctionEventCon.SetData.78.53")
                                            : Words("AuctionEventCon.SetData.62.49"));
    }
    if (state == Won) {
        NoticeText->SetColor({1, 0.92156863f, 0.015686275f, 1});
        // Searches from the end for the last filled entry, as a dwPrizeTime of 0 marks an empty
        // one. With times 50, 90 and 0 the name comes from the second entry.
        for (int i = auction->stBuyerInfo.Count() - 1; i >= 0; --i) {
            if (auction->stBuyerInfo[i].dwPrizeTime == 0) continue;
            NoticeText->SetText(Words("AuctionEventCon.SetData.111.48") + auction->stBuyerInfo[i].wcName +
                                Words("AuctionEventCon.SetData.113.48"));
            break;
        }
    } else if (state == Void) {
        NoticeText->SetText(Words("AuctionEventCon.SetData.137.43"));
        NoticeText->SetColor(Color::Red);
    }
    // Once the auction is over, dwEndTimestamp is shown as the time of the next one; 0 gives an
    // empty text.
    if (isOver)
        NextTimeText->SetText(auction->dwEndTimestamp == 0 ? ""
                                                           : Words("AuctionEventCon.SetData.122.44") +
                                                                 InKorea(auction->dwEndTimestamp, "{0:HH:mm:ss}"));
    // Stops at the shorter of the two lists. Empty entries get a centred dash, and winners are
    // aligned to the left.
    for (int i = 0; i < auction->stBuyerInfo.Count() && LogText.Has(i); ++i) {
        const AuctionBuyerInfo& winner = auction->stBuyerInfo[i];
        const bool isEmpty = winner.dwPrizeTime == 0;
        LogText[i]->SetText(isEmpty ? "-" : DateTimeText(winner.dwPrizeTime) + " " + winner.wcName);
        LogText[i]->SetAlignment(isEmpty ? TextAnchor::MiddleCenter : TextAnchor::MiddleLeft);
    }
    // Comes last because ShowPrize looks at whether the button still takes touches, which is
    // settled above.
    ShowPrize();
}

void AuctionEventCon::ShowTicketPrice() {
    const _TextData_CashShop* goods = nullptr;
    // Doesn't stop at the first match: if several goods on sale contain the ticket, the last one
    // in the table's order gives the price.
    for (const auto& [index, each] : TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop)
        if (each->dicCashShop_Product.Contains(Ticket) && IsSoldNow(*each)) goods = each;
    // Hides the parent of the text, so that no price stands there while tickets aren't on sale.
    ShowPart(Text_TicketPrice->Object().Parent(), goods != nullptr);
    if (!goods) return;
    const GoodsType_Shop currency{goods->iCashShop_PriceType};
    Image_TicketPrice->SetSpriteName(PriceIcon(currency));
    PriceLook::ShowPrice(Text_TicketPrice, goods->GetStorePrice(), CurrencyOf(currency));
}
void AuctionEventCon::ShowPrize() {
    ShowTicketPrice();
    const int tickets = Game().GetItemInvenCnt(Ticket, false);
    const auto* row = AuctionRow();
    // Without a row there is no minimum, ticket price or prize to show, so just the player's own
    // tickets are written.
    if (!row) {
        AuctionInfoText->SetText(Words("AuctionEventCon.SetData.221.32") + ToText(tickets));
        return;
    }
    AuctionInfoText->SetText(Words("AuctionEventCon.SetData.185.32") + ToText(row->iMinimum) +
                             Words("AuctionEventCon.SetData.187.32") + ToText(Game().AuctionData->iCurrentBuyer) +
                             Words("AuctionEventCon.SetData.189.32") + ToText(tickets));
    const bool isEnough = tickets >= row->iTicket_Count;
    // Only a button that still takes touches is changed; otherwise this would overwrite the reason
    // SetData gave, such as that the player already takes part. With 2 tickets of 3 needed, the
    // button is refused here.
    if (!isEnough && AttendButton->TakesTouches) SetOlderUnless(AttendButton, "AuctionEventCon.Attend.309.85");
    RequiredTicketText->SetText(Words("AuctionEventCon.SetData.194.32") +
                                PriceLook::PriceText(ToText(row->iTicket_Count), isEnough) +
                                Words("AuctionEventCon.SetData.208.32"));
    if (const OlderItems::Row* item = OlderItems::RowOf(row->iItem_Index)) {
        ShowItemIcon(RewardItem, item->iItem_Index, row->iItem_Count);
        RewardNameText->SetText(item->strItem_Name);
    }
}

void AuctionEventCon::AttendButtonClick() {
    OlderQuestion(Words("AuctionEventCon.AttendButtonClick.328.70"), {this, &AuctionEventCon::Attend});
}
void AuctionEventCon::Attend(bool _Recive) {
    const auto& auction = Game().AuctionData;
    if (!_Recive || !auction) return;
    // The auction may have ended while the question stood open, so the state is tested again
    // before anything is sent. If bids are closed, the events are asked for anew.
    if (auction->iCurrentState != LuckyAuction::Open && auction->iCurrentState != SoonOver) {
        GameScreen::Toast(Words("AuctionEventCon.Attend.319.77"));
        return EventReload();
    }
    const auto* row = AuctionRow();
    if (!row) return;
    // The tickets are counted again too, as they may have changed since the page was drawn.
    if (Game().GetItemInvenCnt(Ticket, false) < row->iTicket_Count)
        return GameScreen::Toast(Words("AuctionEventCon.Attend.309.85"));
    Game().networkMain->SendAuction(auction->uEUnique);
}

void AuctionEventCon::SetAuction(const SP_AUCTION& _Auction) {
    const auto& auction = Game().AuctionData;
    switch (const int result = _Auction.iResult) {
    case AuctionAnswer::Done:
        if (!auction) return;
        // The shared record is changed here, so SetData can show the bid and the new number of
        // buyers without asking the server again.
        auction->iParticipate = 1;
        ++auction->iCurrentBuyer;
        return SetData();
    case AuctionAnswer::Over: GameScreen::Toast(Words("AuctionEventCon.SetAuction.277.81")); return EventReload();
    case AuctionAnswer::Already:
        GameScreen::Toast(Words("AuctionEventCon.SetAuction.282.81"));
        if (!auction) return;
        // Corrects the flag alone: this answer adds no new bid, so the number of buyers stays.
        auction->iParticipate = 1;
        return SetData();
    case AuctionAnswer::NoTickets: return GameScreen::Toast(Words("AuctionEventCon.SetAuction.288.81"));
    default: GameScreen::Toast(Words("AuctionEventCon.SetAuction.292.81") + ToText(result));
    }
}
void AuctionEventCon::EventReload() {
    // An answer can come after the window was closed; the list is then not asked for.
    const Ref<SceneObject> parent = Object().Parent();
    if (parent && parent->ActiveInHierarchy()) Game().networkMain->GetEventList();
}
void AuctionEventCon::TicketBuyButtonClick() {
    const auto goToShop = [] { Game().PlayUIManager_->GetCashShopInfo(PackageTab); };
    const auto& auction = Game().AuctionData;
    // Tickets bought after a bid are of no use for the auction that runs, so the player is asked
    // first. Otherwise the shop opens at once.
    const bool takesPart = auction && auction->iParticipate != 0 &&
                           (auction->iCurrentState == LuckyAuction::Open || auction->iCurrentState == SoonOver);
    if (!takesPart) return goToShop();
    // Holds goToShop by value, because the answer comes after this method has returned.
    const auto answer = [goToShop](bool confirm) {
        if (confirm) goToShop();
    };
    OlderQuestion(Words("UI.AUCTION.BUY_FOR_NEXT"), {this, answer});
}
void AuctionEventCon::ExplanationButtonClick() {
    const TextData_Define& defines = TextDataHolder::GetTextData_Define();
    // A value of "0" in the table means that there is no explanation to open.
    if (defines.Has("Auction_Explain") && defines.Value("Auction_Explain") != "0")
        OlderEvents().EventExplainOpen(defines.Value("Auction_Explain"));
}

// --- Packages that grow with the character

void WelcomePackageCon::SetWelcomePackage(const std::shared_ptr<EventData_1>& _Package_EventData) {
    // Kept for ClickReward and RewardResult, which read and change the same event later. A null
    // event falls through to LeavePackage.
    Package_EventData = _Package_EventData;
    const auto& table = TextDataHolder::GetTextData_GrowPackage();
    if (Package_EventData) {
        const int package = static_cast<int>(Package_EventData->uEUnique);
        const auto* rows = table.m_mapping_GrowPackage.Find(package);
        if (rows && !rows->Empty()) {
            Title_Text->SetText(rows->First()->iGrowPackage_Name);
            BackgroundImage->SetSpriteName(rows->First()->iGrowPackage_Background);
        }
        const uint32_t now = Game().GetTImestampNowRealTime();
        // Both ends belong to the period. Outside it the player gets a notice, and the page is
        // left just as for a null event.
        if (Package_EventData->uStartTime <= now && now <= Package_EventData->uEndTime) {
            Text_EventPeriod->SetText("(" + DateText(Package_EventData->uStartTime) +
                                      Words("WelcomePackageCon.SetWelcomePackage.64.91") + ")");
            // Reset before the rows are filled, since SetListItem moves it on to the last row that
            // is claimed or reached.
            iLastDoneArr = 0;
            ShowPart(Text_NotBought, Package_EventData->dwProgressInfo == 0);
            int count = 0;
            // count is the row's place on the page and also its bit in dwRewardInfo. The table's
            // order of rows must therefore match the server's bits: a row put in between would
            // shift the claims of those after it.
            for (const auto& [key, row] : table.m_dicTextData_GrowPackage)
                if (row->iGrowPackage_CashStoreIDX == package && ListItem_WelcomePackage_.Has(count))
                    SetListItem(count++, key);
            for (int i = count; i < ListItem_WelcomePackage_.Count(); ++i) ShowPart(ListItem_WelcomePackage_[i], false);
            // The test keeps the division from a count of 0. With 10 rows and the last done at 4,
            // the position is 1 - 0.4 = 0.6; with none done it stays at 1.
            if (count > 0)
                ScrollRect_Package->SetVerticalPosition(1 -
                                                        static_cast<float>(iLastDoneArr) / static_cast<float>(count));
            return;
        }
        OlderNotice(Words("WelcomePackageCon.SetWelcomePackage.48.74"));
    }
    OlderEvents().LeavePackage();
}

static std::string ShortCount(int amount) {
    constexpr int Many = 10'000;
    // 9,999 is written in full, while 25,000 becomes 2 and the word for the unit; the remainder is
    // dropped.
    if (amount < Many) return Amount(amount);
    return Amount(amount / Many) + Words("WelcomePackageCon.SetListItem.148.135");
}

void WelcomePackageCon::SetListItem(int arr, int key) {
    const _TextData_GrowPackage& reward = *TextDataHolder::GetTextData_GrowPackage().m_dicTextData_GrowPackage[key];
    ListItem_WelcomePackage& row = *ListItem_WelcomePackage_[arr];
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    const bool isBought = Package_EventData->dwProgressInfo != 0;
    // Without the package the rows can be seen but not claimed: a level already reached still
    // shows its button, pale and without touch.
    ShowPart(row.Image_InActive, !isBought);
    SetPale(row.Button_Type1_Reward, !isBought);
    row.Button_Type1_Reward->TakesTouches = isBought;
    // The row keeps both numbers: iIndex is the table key sent with the claim, iArr the place used
    // for its bit.
    row.iIndex = key;
    row.iArr = arr;
    row.Object().SetActive(true);
    const int level = reward.iGrowPackage_CheckLv;
    row.Text_Title->SetText(level == 0 ? Words("WelcomePackageCon.SetListItem.109.60")
                                       : ToText(level) + Words("WelcomePackageCon.SetListItem.111.100"));
    // The shift comes before the mask. A dwRewardInfo of 5, or 0b101, means that rows 0 and 2 are
    // claimed.
    const bool isClaimed = (Package_EventData->dwRewardInfo >> arr & 1) == 1;
    const bool isReached = own && own->level >= level;
    if (isClaimed || isReached) iLastDoneArr = arr;
    // This condition and the next are opposites, so a row shows either its button or its progress
    // text. The text covers two cases, claimed and not yet reached.
    ShowPart(row.Button_Type1_Reward, !isClaimed && isReached);
    ShowPart(row.Text_Progress, isClaimed || !isReached);
    for (const auto& mark : row.Obj_Taken) ShowPart(mark, isClaimed);
    row.Text_Progress->SetText(isClaimed ? Words("WelcomePackageCon.SetListItem.119.63")
                                         : Words("WelcomePackageCon.SetListItem.128.67"));
    row.Text_Progress->SetColor(isClaimed ? Color{0, 1, 0, 1} : Color{1, 0.5f, 0, 1});

    // Besides drawing the slot it stores the amount in the row, where RewardResult finds it for
    // the dialog. Negative amounts count as 0 and hide the slot.
    const auto showMoney = [&row](int slot, int& kept, int amount, const char* sprite) {
        kept = std::max(amount, 0);
        ShowPart(row.RewardItemCon[slot], kept > 0);
        if (kept > 0 && row.ItemIcon[slot]) row.ItemIcon[slot]->SetDirectly(sprite, ShortCount(kept));
    };
    showMoney(0, row.dia, reward.iGrowPackage_Dia, "Goods_01");
    showMoney(1, row.coin, reward.iGrowPackage_Coin, "Goods_00");
    // Jobs count from 1 and the list from 0, so job 3 takes entry 2. Without a character, or with
    // a job outside the list, the gift is 0.
    const int job = own ? ToInt(own->Job()) - 1 : -1;
    const int gift = reward.list_RewardItemIDX.Has(job) ? reward.list_RewardItemIDX[job] : 0;
    const bool isKnown = OlderItems::RowOf(gift) != nullptr;
    ShowPart(row.RewardItemCon[2], isKnown);
    // Rows are filled again after each claim; without clearing, the gift would stand in the lists
    // twice and the dialog would show it twice.
    row.itemID.Clear();
    row.itemVar.Clear();
    if (!isKnown) return;
    row.itemID.Add(gift);
    row.itemVar.Add(reward.iGrowPackage_Var);
    ShowItemIcon(row.ItemIcon[2], gift, reward.iGrowPackage_Var);
}

void WelcomePackageCon::ClickReward(const Ref<ListItem_WelcomePackage>& listItem) {
    if (!Package_EventData || Package_EventData->dwProgressInfo == 0) return;
    // While an answer is still awaited, the stored row stays, because RewardResult takes the
    // dialog's contents and the bit to set from it.
    if (!Requests::IsAwaited(CP_Event::ProtocolId)) tempListItem = listItem; // the next answer is for the last claim
    Game().networkMain->EventReward(EventAnswer::Package, listItem->iIndex, Package_EventData->uEUnique);
}
void WelcomePackageCon::RewardResult() {
    if (!tempListItem || !Package_EventData) return;
    ConfirmManager_RewardItem2& dialog = *Game().PlayUIManager_->ConfirmManager_RewardItem2_;
    dialog.Object().SetActive(true);
    dialog.SetConfirm_QuestReward2(Words("WelcomePackageCon.RewardResult.221.92"), 0, tempListItem->coin,
                                   tempListItem->dia, tempListItem->itemID, tempListItem->itemVar);
    // The bit must be set before SetListItem reads it; otherwise the row would be drawn with its
    // button again.
    Package_EventData->dwRewardInfo =
        GameMain::SetSettingVar_InBits(Package_EventData->dwRewardInfo, 1, tempListItem->iArr, 1);
    SetListItem(tempListItem->iArr, tempListItem->iIndex);
}
void WelcomePackageCon::ClickGoShop() {
    Game().PlayUIManager_->GetCashShopInfo(PackageTab);
}

// --- Coming back

void EventLockObject::Enabled() {
    SetLight(0);
    // A finished opening has hidden these two and switched the object off, so they are shown again
    // each time it is enabled.
    ShowPart(m_LockObject, true);
    ShowPart(m_BackImage, true);
}
void EventLockObject::SetLight(float alpha) {
    // At 0 the image is hidden altogether, not just drawn clear.
    ShowPart(m_LightImage, alpha > 0);
    if (m_LightImage) m_LightImage->SetColor(Color::White.WithAlpha(alpha));
}
void EventLockObject::SetOpen() {
    // Ends an earlier opening, so that two of them can't set the light in turn.
    Stop(opening);
    Start(opening, Opening());
}
Routine EventLockObject::Shine(float from, float to) {
    // Time adds up to about one second and rarely hits 1 exactly, so the end value is set after
    // the loop.
    for (float time = 0; time < 1; time += Clock::FrameTime()) {
        SetLight(from + (to - from) * time);
        co_await NextFrame();
    }
    SetLight(to);
}
Routine EventLockObject::Opening() {
    co_await Shine(0, 1);
    // The lock goes and the page is redrawn between the two shines, at full light, so neither
    // change is seen.
    ShowPart(m_LockObject, false);
    ShowPart(m_BackImage, false);
    OlderEvents().m_CAContainer->SetComebackeMemberAttend();
    co_await Shine(1, 0);
    // Has to wait for the fading light, as switching the object off hides that too.
    Object().SetActive(false);
}

void EventContainer_CA::SetComebackeMemberAttend() {
    const GameMain& game = Game();
    const auto event = game.dic_Event.Get(enum_EventData::NewOrReturnMemberAttend);
    if (!event) return Object().SetActive(false);
    const bool takesPart = event->dwProgressInfo != 0;
    m_Text_EventPeriod->SetText(EventPages::Period(*event));
    ShowPart(m_HideObject, !takesPart);
    ShowPart(m_Content, takesPart);
    // Days reached but not yet taken: 0b011 without 0b001 leaves 0b010, so a reward waits.
    ShowPart(m_GoReward, (event->dwProgressInfo & ~event->dwRewardInfo) != 0);
    // The lock can be shown at any time, but while it is opening it isn't hidden here: Opening
    // does that once the light has faded.
    if (!takesPart || !m_LockObject->IsOpening()) ShowPart(m_LockObject, !takesPart);
    for (int i = 0; i < m_Days.Count(); ++i) {
        const auto reward = game.dic_event_NewAttend.Get(i);
        ShowPart(m_Days[i], reward != nullptr);
        if (!reward) continue;
        // The record is found by the day from 0, while the player sees days from 1.
        m_Days[i]->ListItemSetting(i + 1, reward->iVar1, reward->iVar2);
        m_Days[i]->AttendSetting((event->dwRewardInfo >> i & 1) != 0);
    }
}
void EventContainer_CA::RegistEvent() {
    // Hidden before the request, so that it can't be pressed twice; any end but an answer brings
    // it back.
    ShowPart(m_HideObject, false);
    Requests::Ask(
        *this, [] { Game().networkMain->EventAttendAccept(); },
        [this](RequestEnd how) {
            if (how != RequestEnd::Answered) return ShowPart(m_HideObject, true);
            // Sets bit 0 alone. It must be set before the opening starts, because the redraw in
            // the middle of the light reads it to unlock the days.
            if (const auto event = Game().dic_Event.Get(enum_EventData::NewOrReturnMemberAttend))
                event->dwProgressInfo = 1; // its first day
            m_LockObject->SetOpen();
        });
}

// --- Sales, and the first payment

void DiscountSalesCon::SetDiscountSales() {
    const auto& sales = Game().list_Event_DiscountSales;
    if (sales.Empty()) return Object().SetActive(false);
    // All rows start hidden, because a sale passed over below leaves the row with its number
    // unused.
    for (const auto& row : ListItem_Event_DiscountSales) row->Object().SetActive(false);
    static const std::map<int, const char*> icons{
        {0, "Goods_00"}, {1, "Goods_01"}, {4, "Icon_Money_Won"}, {7, "Mileage"}};
    for (int i = 0; i < sales.Count() && ListItem_Event_DiscountSales.Has(i); ++i) {
        const EventData_1& sale = *sales[i];
        const auto* goods = TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop.Get(sale.iVar1);
        // iVar1 is the key of the goods and iVar2 the percentage taken off; a sale below 1 percent
        // isn't shown.
        if (sale.m_byType == 0 || !goods || sale.iVar2 < 1) continue;
        ::ListItem_Event_DiscountSales& row = *ListItem_Event_DiscountSales[i];
        row.Object().SetActive(true);
        row.CashShopTab = goods->iCashShop_Tab;
        row.Text_Name->SetText(goods->strCashShop_Name);
        row.Image_Icon->SetSpriteName(goods->strCashShop_Sprite);
        if (const auto icon = icons.find(goods->iCashShop_PriceType); icon != icons.end())
            row.Image_PriceIcon->SetSpriteName(icon->second);
        ShowPart(row.Image_Sale, true);
        row.Text_Sale->SetText(fmt::format("-{}%", sale.iVar2));
        const enum_CostType currency = CurrencyOf(GoodsType_Shop{goods->iCashShop_PriceType});
        row.Text_Price->SetColor(Color::Red);
        // With 30 percent off 9,900 this is 70 * 9,900 / 100 = 6,930. The product is made in 64
        // bits, as a high price times 100 could overflow an int, and the division drops any
        // fraction.
        row.Text_Price->SetText(
            PriceLook::SumText(int64_t{100 - sale.iVar2} * goods->iCashShop_Price_PlayStore / 100, currency));
        PriceLook::ShowUsualPrice(row.Text_UsualPrice, goods->iCashShop_Price_PlayStore, currency);
        row.SetTime(sale.uEndTime);
    }
}
void DiscountSalesCon::ClickListItem(int cashShopTab) {
    Game().PlayUIManager_->GetCashShopInfo(cashShopTab);
}

void FirstPaymentCon::SetFirstPayment() {
    // Only hides the page; for other values it stays as it is.
    if (Game().firstPayment == 1) Object().SetActive(false);
}
void FirstPaymentCon::ClickGoShop() {
    constexpr int DiamondTab = 4;
    Game().PlayUIManager_->GetCashShopInfo(DiamondTab);
}
