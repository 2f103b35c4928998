#include "ui/social/PVPBookCon_Record.h"

#include "engine/TextTools.h"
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
#include "protocol/enums/PeopleActions.h"
#include "requests/MustWaitFor.h"
#include "requests/NetworkMain.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/Launch.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/hud/dialogs/CostDialogs.h"
#include "ui/hud/dialogs/UICon_ConfirmWin_Type1.h"
#include "ui/social/PVPBookCon_MadChase.h"
#include "ui/social/PlayerLists.h"
#include "ui/social/UICon_PVPBook.h"

COMPONENT(ListItem_KillRecord, ListItem,
          FIELDS(_Image_Selected, _Text_Time, _Text_Name, _Text_Result, _Text_ResultChange, _Text_MunpaName,
                 _Image_MunpaMark, _Image_MunpaMarkBg, _Image_Assasin, _Btn_Revenge, _Btn_Laugh),
          ACTIONS(ClickListItem, ClickToTeleport, ClickToLaugh))
COMPONENT(PVPBookCon_TargetInfo, Component,
          FIELDS(_Image_Job, _Text_Name, _Text_Job, _Text_MunpaName, _Image_MunpaIcon, _Image_MunpaIconBg, _Btn_Revenge,
                 _Btn_Laugh),
          ACTIONS(ClickRevenge, ClickLaugh))
COMPONENT(PVPBookCon_Record, UICon,
          FIELDS(_infinitScroll, _TargetInfoCon, _Text_CurPage, _NextPageBtn, _PrevPageBtn, _Obj_ListNone),
          ACTIONS(ClickNextPage, ClickPrevPage))

static void ShowMark(const KillRecord& record, const Ref<Image>& symbol, const Ref<Image>& background) {
    PlayerLists::ShowClanMark(!record.strMunpaName.empty(), record._TargetMunpaSimbolInfo, symbol, background);
}

// --- A row

static const char* ResultOf(const KillRecord& record) {
    if (record.WasKilled()) return "UI.BloodGuest.KillLog.Death";
    return record.iAssist ? "UI.BloodGuest.KillLog.Assist" : "UI.BloodGuest.KillLog.Kill";
}
static const char* AnswerTo(const KillRecord& record) {
    if (record.WasKilled()) return record.bisCanUseFuntion ? "UI.KILLINGBOOK.REVENGE" : "UI.KILLINGBOOK.DONE.REVENGE";
    return record.bisCanUseFuntion ? "UI.KILLINGBOOK.MOCKERY" : "UI.KILLINGBOOK.DONE.MOCKERY";
}
// Of the two buttons only the one that fits the record is there.
static void ShowAnswer(const KillRecord& record, const Ref<Image>& revenge, const Ref<Image>& mockery) {
    ShowPart(revenge, record.WasKilled());
    ShowPart(mockery, !record.WasKilled());
    SetUsable(revenge, record.CanBeAvenged());
    SetUsable(mockery, record.CanBeMocked());
    for (const Ref<Image>& button : {revenge, mockery})
        if (const Ref<Text> label = button->Object().GetComponentInChildren<Text>(true))
            label->SetText(Words(AnswerTo(record)));
}

PVPBookCon_Record& ListItem_KillRecord::Panel() const {
    return *Object().GetComponentInParent<PVPBookCon_Record>();
}
void ListItem_KillRecord::Set(const std::shared_ptr<KillRecord>& record, bool isChosen) {
    Record = record;
    ShowPart(_Image_Selected, isChosen);
    _Text_Result->SetText(Words(ResultOf(*record)));
    ShowPart(_Image_Assasin, record->iAssasin);
    _Text_Time->SetText(DateTimeText(record->uPKTime));
    PlayerLists::ShowChange(_Text_ResultChange, record->iPKPoint, "-");
    _Text_Name->SetText(PlayerText(record->strName));
    PlayerLists::PaintSide(_Text_Name, record->e_Partisan);
    const bool hasClan = !record->strMunpaName.empty();
    _Text_MunpaName->SetText(hasClan ? ClanText(record->strMunpaName) : "-");
    PlayerLists::PaintSide(_Text_MunpaName, hasClan ? record->e_Partisan : PCPartisan_2914K::Neutrality);
    ShowMark(*record, _Image_MunpaMark, _Image_MunpaMarkBg);
    ShowAnswer(*record, _Btn_Revenge, _Btn_Laugh);
}
void ListItem_KillRecord::ClickListItem() {
    Panel().Choose(Record);
}
void ListItem_KillRecord::ClickToTeleport() {
    Panel().Revenge(Record);
}
void ListItem_KillRecord::ClickToLaugh() {
    Panel().Laugh(Record);
}

// --- The opponent

// The book has texts of its own for most classes. They say the same as those of ClassTexts, which they refer to.
static std::string JobOfTarget(PCJob job) {
    switch (job) {
    case PCJob::SwordsMan: return Words("PVPBookCon_TargetInfo.SetJob.57.34");
    case PCJob::Archer: return Words("PVPBookCon_TargetInfo.SetJob.59.34");
    case PCJob::Magician: return Words("PVPBookCon_TargetInfo.SetJob.61.34");
    case PCJob::Monk: return Words("PVPBookCon_TargetInfo.SetJob.63.34");
    case PCJob::Doctor: return Words("PVPBookCon_TargetInfo.SetJob.65.34");
    case PCJob::Fighter: return Words("SYSTEM.BASIC.JOB.FIGHTER");
    case PCJob::Gunner: break;
    }
    return Words("SYSTEM.BASIC.JOB.GUNNER");
}
void PVPBookCon_TargetInfo::SetTargetInfo(const std::shared_ptr<KillRecord>& data) {
    _KillData = data;
    Object().SetActive(data != nullptr);
    if (!data) return;
    _Text_Name->SetText(PlayerText(data->strName));
    PlayerLists::ShowJob(_Image_Job, data->iKillerJob);
    _Text_Job->SetText(JobOfTarget(data->iKillerJob));
    _Text_MunpaName->SetText(data->strMunpaName.empty() ? Words("UI.BloodGuest.KillRanking.None.BangPa")
                                                        : ClanText(data->strMunpaName));
    ShowMark(*data, _Image_MunpaIcon, _Image_MunpaIconBg);
    ShowAnswer(*data, _Btn_Revenge, _Btn_Laugh);
}

void PVPBookCon_TargetInfo::ClickRevenge() {
    const Ref<PVPBookCon_Record> panel = Object().GetComponentInParent<PVPBookCon_Record>();
    if (_KillData && panel && PlayerLists::MayWarp()) panel->AskForRevenge(_KillData);
}
void PVPBookCon_TargetInfo::ClickLaugh() {
    if (const Ref<PVPBookCon_Record> panel = Object().GetComponentInParent<PVPBookCon_Record>())
        panel->Laugh(_KillData);
}

// --- The two questions before revenge: a row asks shortly, the button beside the list also shows the price

// Adds a line to the notes of a question that is open already. If the dialog asks something else by now, it has other
// notes, which stay as they are.
template <typename Dialog>
static auto AddingTo(enum_UICon kind, Ref<Text> Dialog::*label, const std::string& notes) {
    return [=](const std::string& line) {
        Inform<Dialog>(kind, [=](Dialog& question) {
            Text& shown = *(question.*label);
            if (shown.GetText() == notes) shown.SetText(notes + "\n" + line);
        });
    };
}

void PVPBookCon_Record::Revenge(const std::shared_ptr<KillRecord>& record) {
    if (!record || !record->CanBeAvenged() || !PlayerLists::MayWarp()) return;
    if (Game().TotalDia() < CP_Revenge::RevengePrice)
        return ToastShortage(enum_CostType::TotalDia, CP_Revenge::RevengePrice);
    const std::string content =
        ReplaceAll(Words("UI.RANKING.RECORD.MSG.1"), "<USER_NAME>", PlayerText(record->strName));
    const std::string notes = NamedText(Words("PVPBookCon_TargetInfo.ClickRevenge.131.64"), Amount(Game().TotalDia())) +
                              "\n" + Words("PVPBookCon_TargetInfo.ClickRevenge.129.24");
    const auto answer = [this, record] {
        Dialogs::Pay(CP_Revenge::RevengePrice, enum_CostType::TotalDia, {this, [this, record] { Send(record); }});
    };
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, {this, OnYes(answer)},
                                          {.Content = content, .Notes = notes});
    LookForFreeWay(record, AddingTo(enum_UICon::UICon_Confirm_Type1, &UICon_ConfirmWin_Type1::Text_Content2, notes));
}

void PVPBookCon_Record::AskForRevenge(const std::shared_ptr<KillRecord>& record) {
    const std::string name = ReplaceAll(Words("UI.KILLINGBOOK.WHOSE"), "<NAME>", PlayerText(record->strName));
    const std::string content =
        Words("PVPBookCon_TargetInfo.ClickRevenge.128.29") + name + Words("PVPBookCon_TargetInfo.ClickRevenge.128.61");
    const std::string alert = Words("PVPBookCon_TargetInfo.ClickRevenge.129.24");
    UIManager::instance->ConfirmWin_Cost_Ex({.Label = Words("PVPBookCon_TargetInfo.ClickRevenge.131.47"),
                                             .Cost = CP_Revenge::RevengePrice,
                                             .Currency = enum_CostType::TotalDia},
                                            {this, OnYes([this, record] { Send(record); })},
                                            Words("PVPBookCon_TargetInfo.ClickRevenge.127.27"), content, alert);
    LookForFreeWay(record, AddingTo(enum_UICon::UICon_Confirm_Cost_Ex, &UICon_ConfirmWin_Cost_Ex::_Text_Alert, alert));
}

void PVPBookCon_Record::LookForFreeWay(const std::shared_ptr<KillRecord>& record,
                                       const std::function<void(const std::string& line)>& say) {
    const auto book = Object().GetComponentInParent<UICon_PVPBook>();
    if (!book) return;
    const std::string line = ReplaceAll(Words("UI.KILLINGBOOK.FREE_CHASE"), "<NAME>", PlayerText(record->strName));
    inQuestion = record;
    const auto found = [this, record, say, line](bool canBeChased) {
        const bool isStillMeant = record == inQuestion; // he hasn't pressed for another one meanwhile
        if (canBeChased && isStillMeant) say(line);
    };
    book->pVPBookCon_MadChase->LookFor(record->TargetUnique, {this, found});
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
    chosen = count > 0 ? page->First() : nullptr;
    ShowPart(_Obj_ListNone, page && count == 0);
    ShowPart(_Text_CurPage, count > 0);
    ShowPart(_PrevPageBtn, count > 0);
    ShowPart(_NextPageBtn, count > 0);
    const FightRecords& records = OwnState<FightRecords>();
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
    if (isThere) row->Set((*page)[listArr], (*page)[listArr] == chosen);
}
void PVPBookCon_Record::Choose(const std::shared_ptr<KillRecord>& record) {
    chosen = record;
    _infinitScroll->RefreshListItem(true);
    _TargetInfoCon->SetTargetInfo(chosen);
}

void PVPBookCon_Record::ClickNextPage() {
    const FightRecords& records = OwnState<FightRecords>();
    if (records._curPageIdx < records._endPageIdx) GoTo(records._curPageIdx + 1);
}
void PVPBookCon_Record::ClickPrevPage() {
    const FightRecords& records = OwnState<FightRecords>();
    if (records._curPageIdx > 0) GoTo(records._curPageIdx - 1);
}
void PVPBookCon_Record::GoTo(uint32_t page) {
    FightRecords& records = OwnState<FightRecords>();
    if (!records.dic_killRecordPage.Contains(page)) return Game().networkMain->GetKillingBookList(page);
    records._curPageIdx = page;
    ShowAgain();
}

// --- Answering a record

void PVPBookCon_Record::Laugh(const std::shared_ptr<KillRecord>& record) {
    if (!record || !record->CanBeMocked()) return;
    if (Game().money < CP_Revenge::MockeryPrice)
        return ToastShortage(enum_CostType::Coin, CP_Revenge::MockeryPrice, "UI.Mail.System.NoMoney");
    const auto answer = [this, record] {
        Dialogs::Pay(CP_Revenge::MockeryPrice, enum_CostType::Coin, {this, [this, record] { Send(record); }});
    };
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::TwoBtn, {this, OnYes(answer)},
        ReplaceAll(Words("UI.RANKING.RECORD.MSG.2"), "<USER_NAME>", PlayerText(record->strName)));
}

void PVPBookCon_Record::Send(const std::shared_ptr<KillRecord>& record) {
    // The server's answer doesn't say which record it is for, so only one may be under way.
    if (MustWaitFor(CP_Revenge::ProtocolId)) return;
    answered = record;
    Game().networkMain->KillingRevenge(record->WasKilled() ? KillReply::Revenge : KillReply::Mockery, record->uPKTime,
                                       record->TargetUnique);
}
void PVPBookCon_Record::RevengeResult(bool Result) {
    const std::shared_ptr<KillRecord> record = std::exchange(answered, nullptr);
    if (!Result || !record) return;
    record->bisCanUseFuntion = false;
    if (!record->WasKilled()) ToastWords("UI.RANKING.RECORD.MSG.3", true);
    _infinitScroll->RefreshListItem(true);
    _TargetInfoCon->SetTargetInfo(chosen);
}
