/*
 * Shows the player's fights one page at a time, with details of the chosen opponent beside them.
 * The pages and the current index live in FightRecords, while this window keeps just the chosen
 * record. GoTo switches to a page that is already there or requests it; ShowAgain then sets up the
 * list, buttons and opponent. A click on a row goes through Choose to Repaint, and the buttons for
 * revenge and mockery hand their record to FightBooks.
 */
#include "ui/social/PVPBookCon_Record.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/state/OwnState.h"
#include "game/texts/ClanText.h"
#include "game/texts/CountTexts.h"
#include "game/texts/PlayerText.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/Combat.h"
#include "protocol/KillReplies.h"
#include "requests/NetworkMain.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/social/FightBooks.h"
#include "ui/social/PlayerLists.h"

#include <array>

COMPONENT(ListItem_KillRecord, ListItem,
          FIELDS(_Image_Selected, _Text_Time, _Text_Name, _Text_Result, _Text_ResultChange, _Text_MunpaName,
                 _Image_MunpaMark, _Image_MunpaMarkBg, _Image_Assasin, _Btn_Revenge, _Btn_Laugh),
          ACTIONS(ClickListItem, ClickToTeleport, ClickToLaugh))
COMPONENT(PVPBookCon_TargetInfo, Component,
          FIELDS(_Image_Job, _Text_Name, _Text_Job, _Text_MunpaName, _Image_MunpaIcon, _Image_MunpaIconBg,
                 _Btn_Revenge),
          ACTIONS(ClickRevenge))
COMPONENT(PVPBookCon_Record, UICon,
          FIELDS(_infinitScroll, _TargetInfoCon, _Text_CurPage, _NextPageBtn, _PrevPageBtn, _Obj_ListNone),
          ACTIONS(ClickNextPage, ClickPrevPage))

static void ShowMark(const KillRecord& record, const Ref<Image>& symbol, const Ref<Image>& background) {
    PlayerLists::ShowClanMark(!record.strMunpaName.empty(), record._TargetMunpaSimbolInfo, symbol, background);
}

// --- A row

static const char* ResultOf(const KillRecord& record) {
    // Being killed is checked first, so iAssist matters only for fights that the player survived.
    if (record.WasKilled()) return "UI.BloodGuest.KillLog.Death";
    return record.iAssist ? "UI.BloodGuest.KillLog.Assist" : "UI.BloodGuest.KillLog.Kill";
}
// number: a KillReply
static void ShowReply(const KillRecord& record, int number, const Ref<Image>& button) {
    const KillReply& reply = killReplies[number];
    SetUsable(button, record.CanBeAnswered(number));
    // Tells an answer already given from one that never applied. For a kill, the revenge button is
    // out of use too, but it keeps its normal label because revenge doesn't fit.
    const bool isGiven = FitsFight(number, record.WasKilled()) && !record.bisCanUseFuntion;
    if (const Ref<Text> label = button->Object().GetComponentInChildren<Text>(true))
        label->SetText(Words(isGiven ? reply.WhenGiven : reply.Button));
}
// There is a button for each KillReply, but only those that fit the record are shown.
static void ShowReplies(const KillRecord& record, const std::array<Ref<Image>, std::size(killReplies)>& buttons) {
    int number = 0;
    // A button's position is its KillReply number. The array's size is tied to killReplies, so a
    // new reply won't compile until the row passes a button for it.
    for (const Ref<Image>& button : buttons) {
        ShowPart(button, FitsFight(number, record.WasKilled()));
        ShowReply(record, number++, button);
    }
}

void ListItem_KillRecord::Set(const std::shared_ptr<KillRecord>& record, bool isChosen) {
    // The row shares ownership of the record, so its clicks still have a valid one even if the
    // page is dropped from FightRecords.
    Record = record;
    ShowPart(_Image_Selected, isChosen);
    _Text_Result->SetText(Words(ResultOf(*record)));
    ShowPart(_Image_Assasin, record->iAssasin);
    _Text_Time->SetText(DateTimeText(record->uPKTime));
    PlayerLists::ShowChange(_Text_ResultChange, record->iPKPoint, NoneText);
    _Text_Name->SetText(PlayerText(record->strName));
    PlayerLists::PaintSide(_Text_Name, record->e_Partisan);
    const bool hasClan = !record->strMunpaName.empty();
    _Text_MunpaName->SetText(hasClan ? ClanText(record->strMunpaName) : NoneText);
    PlayerLists::PaintSide(_Text_MunpaName, hasClan ? record->e_Partisan : PCPartisan_2914K::Neutrality);
    ShowMark(*record, _Image_MunpaMark, _Image_MunpaMarkBg);
    // The order must be that of killReplies. The compiler checks the number of buttons, but
    // swapped ones would get each other's label and visibility.
    ShowReplies(*record, std::array{_Btn_Revenge, _Btn_Laugh});
}
void ListItem_KillRecord::ClickListItem() {
    // The row finds its list through the scene, so it has to lie somewhere beneath a
    // PVPBookCon_Record.
    Object().GetComponentInParent<PVPBookCon_Record>()->Choose(Record);
}
void ListItem_KillRecord::ClickToTeleport() {
    FightBooks::AskForRevengeInBrief(Record);
}
void ListItem_KillRecord::ClickToLaugh() {
    FightBooks::AskForMockery(Record);
}

// --- The opponent

void PVPBookCon_TargetInfo::SetTargetInfo(const std::shared_ptr<KillRecord>& data) {
    // Stored before the check for null, so that a hidden panel doesn't hold on to the previous
    // opponent.
    _KillData = data;
    Object().SetActive(data != nullptr);
    if (!data) return;
    _Text_Name->SetText(PlayerText(data->strName));
    PlayerLists::ShowJob(_Image_Job, data->iKillerJob);
    _Text_Job->SetText(Game().GetJobString(ToInt(data->iKillerJob)));
    _Text_MunpaName->SetText(PlayerLists::ClanOr(!data->strMunpaName.empty(), data->strMunpaName));
    ShowMark(*data, _Image_MunpaIcon, _Image_MunpaIconBg);
    ShowReply(*data, KillReply::Revenge, _Btn_Revenge);
    // The reason follows from the record: after a death the button can only be out of use because
    // revenge was taken, after a kill because there is no death to avenge.
    SetWhyDead(_Btn_Revenge, Words(data->WasKilled() ? "UI.KILLINGBOOK.WHY.REVENGED" : "UI.KILLINGBOOK.WHY.NO_DEATH"));
}

void PVPBookCon_TargetInfo::ClickRevenge() {
    FightBooks::AskForRevengeWithCost(_KillData);
}

// --- The pages

const FightRecords::Page* PVPBookCon_Record::CurPage() const {
    const FightRecords& records = OwnState<FightRecords>();
    return records.dic_killRecordPage.Find(records._curPageIdx);
}

void PVPBookCon_Record::ShowAgain() {
    Object().SetActive(true);
    const FightRecords::Page* page = CurPage();
    const int count = page ? page->Count() : 0;
    // Set before the list is filled, because SetListItem compares each record with it to mark the
    // chosen row. Each call goes back to the first record of the page.
    chosen = count > 0 ? page->First() : nullptr;
    // A page that hasn't come is null and shows no note; a page that came without records shows
    // it. In both cases the page number and buttons are hidden.
    ShowPart(_Obj_ListNone, page && count == 0);
    ShowPart(_Text_CurPage, count > 0);
    ShowPart(_PrevPageBtn, count > 0);
    ShowPart(_NextPageBtn, count > 0);
    const FightRecords& records = OwnState<FightRecords>();
    // Indices count from 0, the display from 1: index 0 with last index 4 is shown as page 1 of 5.
    _Text_CurPage->SetText(PageText(records._curPageIdx + 1, records._endPageIdx + 1));
    _PrevPageBtn->SetInteractable(records._curPageIdx > 0);
    _NextPageBtn->SetInteractable(records._curPageIdx < records._endPageIdx);
    _infinitScroll->ScrollListSet(count);
    _TargetInfoCon->SetTargetInfo(chosen);
}

void PVPBookCon_Record::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_KillRecord>();
    const FightRecords::Page* page = CurPage();
    const bool isThere = row && page && page->Has(listArr);
    ShowPart(listItem, isThere);
    // Compares the pointers, not the contents, so two fights with equal data are still told apart.
    if (isThere) row->Set((*page)[listArr], (*page)[listArr] == chosen);
}
void PVPBookCon_Record::Choose(const std::shared_ptr<KillRecord>& record) {
    chosen = record;
    Repaint();
}
void PVPBookCon_Record::Repaint() {
    // Unlike ShowAgain, this keeps the chosen record and the list's count and just paints the rows
    // again.
    _infinitScroll->RefreshListItem(true);
    _TargetInfoCon->SetTargetInfo(chosen);
}

void PVPBookCon_Record::ClickNextPage() {
    const FightRecords& records = OwnState<FightRecords>();
    if (records._curPageIdx < records._endPageIdx) GoTo(records._curPageIdx + 1);
}
void PVPBookCon_Record::ClickPrevPage() {
    const FightRecords& records = OwnState<FightRecords>();
    // The check matters beyond the button's look: the index is unsigned in GoTo, where 0 - 1 would
    // become 4294967295.
    if (records._curPageIdx > 0) GoTo(records._curPageIdx - 1);
}
void PVPBookCon_Record::GoTo(uint32_t page) {
    FightRecords& records = OwnState<FightRecords>();
    // A page that isn't stored is requested, and the index stays as it is, so the window keeps
    // showing the present page meanwhile.
    if (!records.dic_killRecordPage.Contains(page)) return Game().networkMain->GetKillingBookList(page);
    // Must precede ShowAgain, which finds its page through this index.
    records._curPageIdx = page;
    ShowAgain();
}
