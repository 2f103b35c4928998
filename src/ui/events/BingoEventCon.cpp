/*
 * Draws a bingo board from the event records held by the game object and turns presses into claims
 * sent to the server. A press doesn't mark a cell by itself: marks come from the records when the
 * board is filled, or from the answer methods at the end. FillBoard puts rewards and marks into
 * the rows, and UpdateUI then refreshes counts and buttons from the event and from what FillBoard
 * left in the rows. The dialog for a chosen cell holds a callback that sends the claim once the
 * player accepts.
 */
#include "ui/events/BingoEventCon.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/SceneTween.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/EventActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/events/EventPages.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/StampedReward.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(ListItem_Event_BingoCell, Component, FIELDS(itemIcon_New, Go_AttainCheck, EFF_Stamp),
          ACTIONS(ShowStamp, HideStamp))
COMPONENT(ListItem_Bingo_Reward, Component, FIELDS(text_Bingo_Count, btn_Receive, image_Block, itemIcon_New),
          ACTIONS(ClickReceive))
COMPONENT(UICon_Confirm_BingoDetail, DialogWindow, FIELDS(itemIcon, text_Explain), ACTIONS(Close, Accept))
COMPONENT(BingoEventCon, Component,
          FIELDS(list_Bingo_Cell, list_Bingo_Reward_Line, list_Bingo_Accumulate_Reward, btn_Random, btn_Choice,
                 btn_Reset, text_Random_Ticket_Count, text_Choice_Ticket_Count, text_Earn_Ticket_Count,
                 text_Bingo_Accumulate_Count, text_Bingo_Reset_Count, Text_Period, Confirm_BingoDetail, image_Block,
                 image_Eff),
          ACTIONS(Open, ClickRandom, ClickChoice, CancelChoice, ClickBingo, ClickReset))

using Progress = Dictionary<int, std::shared_ptr<EventData_2>>;

namespace {
EventData_3& Bingo() {
    return *Game().event_NewYearBingo;
}
// A claim names its kind and a place: the index of a cell or reward row, or 0 where the player
// names none. The event's uEUnique is read at the moment of the press, not kept from the opening
// of the page.
void AskForBingo(int claim, int place) {
    Game().networkMain->EventReward(claim, place, Bingo().uEUnique);
}
// Whether the row is reached is worked out from the event's current count, so this must run again
// when that count or bReceive changes. The bound is inclusive: with iAttachCount 3, a count of 3
// is enough and 2 is not.
void ShowBingoReward(const ListItem_Bingo_Reward& row) {
    const bool isReached = BingoEvent{Bingo()}.i32Bingo_Accumulate_Count >= row.iAttachCount;
    EventPages::ShowClaim(row.btn_Receive, &row.image_Block->Object(), EventPages::StateOf(isReached, row.bReceive));
}
bool IsKnown(int item) {
    return TextDataHolder::GetTextData_ItemInfo().Find(item) != nullptr;
}
// Shows the reward of each cell, line or step. A part is hidden if the client doesn't know its item.
template <typename Part, typename Fill>
void ShowSteps(const Progress& steps, const List<Ref<Part>>& parts, Fill fill) {
    // The index of a part is also the key of its step. A part without a step is left as it was,
    // and a step beyond the last part isn't shown.
    for (int i = 0; i < parts.Count(); ++i) {
        const auto step = steps.Get(i);
        if (!step) continue;
        Part& part = *parts[i];
        // Set before the item is checked, because ClickReceive sends this index as the place of
        // its claim.
        part.iAttendIndex = i;
        const bool isKnown = IsKnown(step->Item());
        part.Object().SetActive(isKnown);
        if (!isKnown) continue;
        part.itemIcon_New->SetItemIcon(step->Item(), step->IsBound(), step->Count());
        fill(part, *step);
    }
}
} // namespace

// --- Cells and rewards

void ListItem_Event_BingoCell::ClickBingoCell(int index) {
    AskForBingo(EventClaim::BingoChoice, index);
}
// bAttain is set at once, while the check mark waits for the stamp, so ClickBingo already treats
// the cell as marked during the animation.
void ListItem_Event_BingoCell::Attain() {
    bAttain = true;
    ShowPart(EFF_Stamp, false);
    After("ShowStamp", StampedReward::ComesDown);
}
void ListItem_Event_BingoCell::ShowStamp() {
    ShowPart(EFF_Stamp, true);
    ShowPart(Go_AttainCheck, true);
    After("HideStamp", 1);
}
void ListItem_Event_BingoCell::HideStamp() {
    ShowPart(EFF_Stamp, false);
}
// Works at whatever stage Attain has reached. The item icon is left alone, so the reward stays
// visible on the unmarked cell.
void ListItem_Event_BingoCell::Clear() {
    CancelAllDelayed(); // a stamp may still be about to appear
    bAttain = false;
    ShowPart(EFF_Stamp, false);
    ShowPart(Go_AttainCheck, false);
}
void ListItem_Bingo_Reward::ClickReceive() {
    AskForBingo(EventClaim::BingoCumReward, iAttendIndex);
}

// --- Showing the board

void BingoEventCon::Open() {
    const GameMain& game = Game();
    Object().SetActive(true);
    // Makes the flash invisible at each opening; ResetBingoBoard turns it white again.
    image_Eff->SetColor(Color::White.WithAlpha(0));
    // The parts are matched to the records by index, so each of the three sets must be complete.
    // If one record is short, the page hides itself before the period is checked or a row is
    // filled.
    const bool isWhole = game.dic_Event_NewYearBingoCell.Count() == BingoBoard::Cells &&
                         game.dic_Event_NewYearBingoLine.Count() == BingoBoard::Lines &&
                         game.dic_Event_NewYearBingoCum.Count() == BingoBoard::Lines;
    if (!isWhole) return Object().SetActive(false);
    if (!EventPages::IsOn(Bingo().uStartTime, Bingo().uEndTime))
        return EventPages::Leave(*this, enum_EventData::NewYearBingo);
    // A choice begun before this opening must not carry over: with bClickChoice still true, the
    // first press on a cell would start a claim instead of showing its details.
    CancelChoice();
    Renew();
}
void BingoEventCon::Renew() {
    // The order matters: UpdateUI ends by judging each reward row with the iAttachCount and
    // bReceive that FillBoard sets.
    FillBoard();
    UpdateUI();
}
void BingoEventCon::FillBoard() {
    const GameMain& game = Game();
    // Takes the mark straight from the record, without the stamp that Attain plays. Cells and
    // lines share one type, so this serves both lists.
    const auto mark = [](ListItem_Event_BingoCell& cell, const EventData_2& step) {
        cell.bAttain = step.bReward;
        ShowPart(cell.Go_AttainCheck, cell.bAttain);
    };
    ShowSteps(game.dic_Event_NewYearBingoCell, list_Bingo_Cell, mark);
    ShowSteps(game.dic_Event_NewYearBingoLine, list_Bingo_Reward_Line, mark);
    ShowSteps(game.dic_Event_NewYearBingoCum, list_Bingo_Accumulate_Reward,
              [](ListItem_Bingo_Reward& row, const EventData_2& step) {
                  row.bReceive = step.bReward;
                  row.text_Bingo_Count->SetText(
                      FormatText(Words("UI.EVENT.BingoEvent.Accumulate.Count"), step.Needs()));
                  // Must be set before ShowBingoReward, which compares the event's count with it.
                  row.iAttachCount = step.Needs();
                  ShowBingoReward(row);
              });
}

void BingoEventCon::UpdateUI() {
    const BingoEvent bingo{Bingo()};
    const TextData_Define& define = TextDataHolder::GetTextData_Define();
    WriteText(Text_Period, Words("UI.EVENT.PERIOD") + EventPages::Period(bingo.Event.uStartTime, bingo.Event.uEndTime));
    text_Earn_Ticket_Count->SetText(
        FormatText(Words("UI.EVENT.BingoEvent.Today.Earn.Count"), bingo.i32Earn_Ticket_Count, bingo.MostTickets));
    text_Bingo_Accumulate_Count->SetText(
        FormatText(Words("UI.EVENT.BingoEvent.Accumulate.Count2"), bingo.i32Bingo_Accumulate_Count));
    text_Bingo_Reset_Count->SetText(
        FormatText(Words("UI.EVENT.BingoEvent.Reset.Count"), bingo.i32Bingo_Reset_Count, bingo.MostResets));

    // Counted anew at each call, so the texts and the two ticket buttons below agree with the bag.
    i32Random_Ticket_Count = Game().CountToSpend(define._i32Bingo_Random_TicketID);
    i32Choice_Ticket_Count = Game().CountToSpend(define._i32Bingo_Choice_TicketID);
    text_Random_Ticket_Count->SetText(PiecesInText(i32Random_Ticket_Count));
    text_Choice_Ticket_Count->SetText(PiecesInText(i32Choice_Ticket_Count));
    SetUsable(btn_Random, i32Random_Ticket_Count > 0);
    SetUsable(btn_Choice, i32Choice_Ticket_Count > 0);
    // The first reason that applies wins: once the resets are used up, the text is Over even if
    // i32Bingo_Count is too low as well. If i32BinogChangeCount were 5, a count of 4 would give
    // Few, and 5 would give nullptr, which is no reason against a reset.
    SetUsableUnless(btn_Reset, bingo.i32Bingo_Reset_Count == bingo.MostResets       ? "UI.EVENT.BingoEvent.Reset.Over"
                               : bingo.i32Bingo_Count < define._i32BinogChangeCount ? "UI.EVENT.BingoEvent.Reset.Few"
                                                                                    : nullptr);
    for (const auto& row : list_Bingo_Accumulate_Reward) ShowBingoReward(*row);
}

// --- Presses

void BingoEventCon::ClickRandom() {
    AskForBingo(EventClaim::BingoRandom, 0);
}
void BingoEventCon::ClickChoice() {
    // Nothing is sent yet. The state lasts until CancelChoice, which also runs after a claim and
    // at each opening.
    bClickChoice = true;
    ShowPart(image_Block, true);
}
void BingoEventCon::CancelChoice() {
    // The stored callback runs only in Accept, so closing the dialog here sends no claim.
    if (IsShown(Confirm_BingoDetail)) Confirm_BingoDetail->Close();
    bClickChoice = false;
    ShowPart(image_Block, false);
}
void BingoEventCon::ClickBingo(int index) {
    const Ref<ListItem_Event_BingoCell> cell = list_Bingo_Cell[index];
    if (!bClickChoice) return cell->itemIcon_New->OpenDetail();
    // The dialog keeps this lambda and runs it after ClickBingo has returned, so cell and index
    // are captured by value. The page itself is captured as a pointer and must still exist then.
    const auto mark = [this, cell, index] {
        cell->ClickBingoCell(index);
        CancelChoice();
    };
    const auto reward = Game().dic_Event_NewYearBingoCell.Get(index);
    // Asks without a dialog; the server's answer says why the cell can't be marked.
    if (cell->bAttain || !reward) return mark();
    // bClickChoice stays true while the dialog asks; mark ends the choice when the player accepts.
    Confirm_BingoDetail->Open(*reward, mark);
}

void UICon_Confirm_BingoDetail::Open(const EventData_2& reward, std::function<void()> accept) {
    // Replaces a callback left by a dialog that was closed without accepting, so accepting can
    // mark only the cell asked about last.
    accepted = std::move(accept);
    UICon::Open();
    itemIcon->SetItemIcon(reward.Item(), reward.IsBound(), reward.Count());
    const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(reward.Item());
    text_Explain->SetText(item ? item->GetName(reward.IsBound()) : "");
}
void UICon_Confirm_BingoDetail::Accept() {
    // The callback is taken out before it runs, so a second press finds null and sends nothing.
    // Closing comes first because mark itself ends in CancelChoice, which looks whether the dialog
    // is still shown.
    const std::function<void()> then = std::exchange(accepted, nullptr);
    Close();
    if (then) then();
}
void BingoEventCon::ClickReset() {
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, {this, &BingoEventCon::ClickResetConfirm},
                                          Words("UI.EVENT.BingoEvent.Reset"));
}
void BingoEventCon::ClickResetConfirm(bool confirm) {
    if (confirm) AskForBingo(EventClaim::BingoReset, 0);
}

// --- The server's answers

void BingoEventCon::UpdateBingoBoard(int index) {
    // An index outside the list marks nothing, but the counts and buttons are refreshed all the
    // same.
    if (list_Bingo_Cell.Has(index)) list_Bingo_Cell[index]->Attain();
    UpdateUI();
}
void BingoEventCon::UpdateBingoLine(int index) {
    if (list_Bingo_Reward_Line.Has(index)) list_Bingo_Reward_Line[index]->Attain();
    UpdateUI();
}
void BingoEventCon::CumReceiveCheck(int index) {
    // Only the flag changes here; UpdateUI must follow, as it redraws the row through
    // ShowBingoReward.
    if (list_Bingo_Accumulate_Reward.Has(index)) list_Bingo_Accumulate_Reward[index]->bReceive = true;
    UpdateUI();
}
void BingoEventCon::ResetBingoBoard() {
    const auto flash = image_Eff->Object().GetComponentInChildren<SceneTween>(true);
    image_Eff->SetColor(Color::White);
    // Cells and lines lose their marks. The rows of list_Bingo_Accumulate_Reward keep bReceive,
    // and UpdateUI judges them again by the current count.
    for (const auto* cells : {&list_Bingo_Cell, &list_Bingo_Reward_Line})
        for (const auto& cell : *cells) cell->Clear();
    if (flash) flash->Restart();
    UpdateUI();
}
