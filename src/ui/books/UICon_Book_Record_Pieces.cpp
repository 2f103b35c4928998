// The record book: the pieces of a record, and the panels beside its picture.
#include "engine/Log.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/GrowthRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_RecordBook.h"
#include "tables/books/TextData_RecordPiece.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/books/ListItem_RecordBookPiece.h"
#include "ui/books/StatSums.h"
#include "ui/books/UICon_Book_Record.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/FollowingText.h"
#include "ui/framework/UISoundManager.h"
#include "ui/items/ItemIcon_New.h"

// --- Pieces

std::shared_ptr<ChronicleBookData> UICon_Book_Record::State(const char* asker) const {
    // Null also when no record has been chosen yet; the warning then gives the ID as 0. Callers
    // that get a state may rely on textData being set.
    const auto state = textData ? Game().dic_RegistRecordList.Get(static_cast<uint32_t>(textData->iIndex)) : nullptr;
    if (!state) Log::Warning("[{}] 기록첩 ID {} 데이터 없음", asker, textData ? textData->iIndex : 0);
    return state;
}
void UICon_Book_Record::SetPieceList() {
    const auto state = State("SetPieceList");
    if (!state) return;
    const int pieces = list_PieceID.Count(), each = PiecesPerPage();
    // Rounds up: 30 pieces at 14 a page give 43 / 14 = 3 pages, and 28 give 41 / 14 = 2. A record
    // without pieces still has one page, which keeps the limits of the clamp below in order.
    _totalPages = std::max(1, (pieces + each - 1) / each);
    _currentPage = std::clamp(_currentPage, 0, _totalPages - 1);
    for (int i = 0; i < listItem_RecordBookPieces.Count(); ++i) {
        const int place = _currentPage * each + i;
        // A slot stays hidden if it lies beyond the page, if the last page has run out of pieces,
        // or if the server's state has no entry for the place. On page 1, slot 3 stands for place
        // 14 + 3 = 17.
        const bool isUsed = i < each && place < pieces && state->List_PieceOptionIndex.Has(place);
        ShowPart(listItem_RecordBookPieces[i], isUsed);
        if (isUsed) listItem_RecordBookPieces[i]->ItemTypeSetting(list_PieceID[place], state->IsPieceUnlocked(place));
    }
    int open = 0;
    // Counts over the whole record, not just the page on show.
    for (int place = 0; place < pieces; ++place) open += state->IsPieceUnlocked(place);
    Text_Progress->SetText(GoalCountText(open, pieces, OutOf::Wide));
    Set_ReceiveRewardButton();
    UpdatePageUI();
}
void UICon_Book_Record::PieceRegistered(const ChronicleBookData& record, uint32_t piece) {
    SetPieceList();
    // The news may be about a record that is not on show, and an open choice must not lose its
    // panel to another piece. The list and the power are renewed in either case.
    if (Shows(record.iChronicleID) && !RecordOptionCon::IsChoiceOpen()) UpdatePiece(piece);
    UpdateContentsPower();
}
// The server names a piece by its number within the record, from 1, or by its index in the table. The indices are
// higher than any record has pieces, so neither is taken for the other.
static int PlaceOfPiece(const List<int>& pieces, int told) {
    // With 20 pieces, 3 is taken as a number and gives place 2. For 2050, place 2049 does not
    // exist, so it is looked up as an index of the table.
    const int place = told - 1;
    return pieces.Has(place) ? place : pieces.IndexOf(told);
}
void UICon_Book_Record::UpdatePiece(uint32_t pieceIndex) {
    const int place = PlaceOfPiece(list_PieceID, static_cast<int>(pieceIndex));
    if (place < 0) return Log::Warning("[UpdatePiece] pieceIndex={} 를 전역 인덱스/ID 둘 다로 해석 불가", pieceIndex);
    ShowPiece(place);
}
void UICon_Book_Record::ShowPiece(int place) {
    // A negative place means that the piece was not found in the present record.
    if (place < 0) return;
    const int each = PiecesPerPage();
    // Place 17 at 14 a page is slot 3 of page 1. The page has to change before the slot is opened,
    // because ShowPage fills the slots anew and closes the panel of the piece.
    if (IsPagedTab() && place / each != _currentPage) ShowPage(place / each);
    if (listItem_RecordBookPieces.Has(place % each)) OpenPiece(listItem_RecordBookPieces[place % each]);
}
void UICon_Book_Record::ChoosePiece(const Ref<ListItem_RecordBookPiece>& slot) {
    // This check is for the player's clicks. ShowPiece goes straight to OpenPiece, so an answer or
    // an open choice can still bring up a piece.
    if (!RecordOptionCon::IsSelectedOption()) return;
    OpenPiece(slot);
}
void UICon_Book_Record::OpenPiece(const Ref<ListItem_RecordBookPiece>& slot) {
    const auto* piece = TextDataHolder::GetTextData_RecordPieceInfo().m_dicTextData_RecordPieceInfo.Get(slot->DataKey);
    // Leaves before anything is touched, so the former selection and panel stay.
    if (!piece) return;
    DropSelection();
    slot->SetSelected(true);
    InfoConActive(true);
    // The picture and the open state come from the slot, so SetPieceList must have filled it
    // before.
    _RecordPieceInfo->SetPieceInfo(*piece, slot->_Img_Piece->GetSprite(), slot->OpenCheck());
}
void UICon_Book_Record::DropSelection() {
    for (const Ref<ListItem_RecordBookPiece>& slot : listItem_RecordBookPieces) slot->SetSelected(false);
}

// --- The panels beside the picture

void UICon_Book_Record::InfoConActive(bool bActive) {
    ShowPart(Go_InfoCon, bActive);
    ShowPart(Go_AllStatInfoCon, !bActive);
    // Without a piece in the panel no slot may look selected. When a piece is opened, OpenPiece
    // has already moved the mark.
    if (!bActive) DropSelection();
    if (IsShown(Go_AllStat)) AllStat_Setting(); // the stats may have changed with a piece
}
void UICon_Book_Record::Set_RewardCon() {
    // Starts with the reward in view and the stats hidden, which matches the mark that ShowRecord
    // switches off.
    ShowPart(Go_AllStat, false);
    ShowPart(RewardCon, true);
    AllStat_Setting();
    const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(textData->iRewardIndex);
    if (!item) return;
    Text_RewardItem->SetText(item->GetName());
    Text_RewardTitle->SetText(Words("UI.RECORD_BOOK.REWARD.TITLE." + std::to_string(iMainTab)));
    _RewardIcon->SetItemIcon(textData->iRewardIndex, false, textData->iRewardValue);
}
void UICon_Book_Record::Set_ReceiveRewardButton() {
    const auto state = State("Set_ReceiveRewardButton");
    if (!state) return;
    ShowPart(_Obj_ShowStoryButtonOBJ, state->IsComplete);
    ShowPart(_Obj_RewardCompleted, state->IsComplete && state->IsReceiveReward);
    // A taken reward is asked about first, then an incomplete record; each gives the text that
    // says why the button does not work. A complete record with its reward still to come gives
    // null, and the button can be used.
    SetUsableUnless(Btn_ReceiveReward, state->IsReceiveReward ? "MonsterCollectInfoCon.Taken"
                                       : !state->IsComplete   ? "UI.WHY.COLLECT_ALL"
                                                              : nullptr);
    WriteText(Btn_ReceiveReward->Object().GetComponentInChildren<Text>(true),
              state->IsReceiveReward ? GameMain::GetAutoTranslate("MonsterCollectInfoCon.SetButtonInfo.201.33")
                                     : GameMain::GetAutoTranslate("MonsterCollectInfoCon.SetButtonInfo.193.33"));
}
void UICon_Book_Record::ClickReceiveReward() {
    // The check also makes sure that textData is set. Nothing changes on screen here; the click
    // just sends the request.
    if (State("ClickReceiveReward"))
        Game().networkMain->SendChronicleCompleted(static_cast<uint32_t>(textData->iIndex));
}
void UICon_Book_Record::AllStat_Setting() {
    ShowStatSums(
        TextDataHolder::GetTextData_RecordPieceInfo().dic_RecordAbilitys.Get(static_cast<uint32_t>(textData->iIndex)),
        _Text_Stat, _Obj_StatListNone);
}

bool UICon_Book_Record::Toggle(const Ref<SceneObject>& mark) {
    // Whether the mark is visible is the state itself, with no flag beside it. The new state is
    // returned, so callers can switch their part with it.
    const bool isOn = !IsShown(mark);
    ShowPart(mark, isOn);
    UISoundManager::PlayTick(isOn);
    return isOn;
}
void UICon_Book_Record::ClickExceptCompletedItems() {
    const bool showsStats = Toggle(Img_CheckMark);
    ShowPart(Go_AllStat, showsStats);
    ShowPart(RewardCon, !showsStats);
    // Brings the sums up to date, because InfoConActive renews them only while they are visible.
    if (showsStats) AllStat_Setting();
}
void UICon_Book_Record::ClickShowStoryCheckMark() {
    ShowPart(_Obj_StoryCon, Toggle(Img_StoryCheckMark));
}
void UICon_Book_Record::ClickShowPieceLineCheckMark() {
    ShowPart(Img_PieceLineBG, Toggle(Img_PieceLineCheckMark));
}
