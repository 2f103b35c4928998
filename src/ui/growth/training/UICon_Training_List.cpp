/*
 * Shows the training centres as a list, with the details of a chosen one in a panel beside it.
 * Both are drawn from records in TextDataHolder: a method asks the server, and the matching Result
 * method draws once the record is there. GetList reuses a list that is still fresh, while details
 * and auctions are asked for anew at each press through AskAnew. The rows and the panel reach the
 * window through OpenTrainingList, and the panel's id and visibility decide which row MarkChosen
 * lights, so MarkChosen must run after either changes.
 */
#include "ui/growth/training/UICon_Training_List.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/rules/Beside.h"
#include "game/texts/PlayerText.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/GrowthLimits.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_TrainingCenter.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/Tabs.h"
#include "ui/growth/training/Control_Training_Auction.h"
#include "ui/growth/training/TrainingCentres.h"
#include "world/control/PlayerControl.h"

using namespace TrainingCentres;

COMPONENT(ListItem_TrainingCenter, ListItem,
          FIELDS(Image_TrainingCenter_Inuse, Selected, Image_TrainingCenter_Scale,
                 Image_TrainingCenter_OwnerBangPa_Mark, Image_TrainingCenter_CostType, Text_TrainingCenter_Name,
                 Text_TrainingCenter_OwnerBangPa_Name, Text_TrainingCenter_Grade, Text_TrainingCenter_Cost,
                 Text_TrainingCenter_AuctionState),
          ACTIONS(ClickDetail))
COMPONENT(Control_Training_Detail, UICon,
          FIELDS(Control_Training_Auction, Centre, Text_TrainingCenter_Intro, Text_TrainingCenter_AuctionState,
                 Text_TrainingCenter_AuctionTime),
          ACTIONS(ClickWarp, ClickAuctionInfo))
COMPONENT(UICon_Training_List, UICon,
          FIELDS(ListItem_TrainingCenter, Image_Sort, Control_Training_Detail, Single_ListDataTimeTurm),
          ACTIONS(ListSort, ListUpdate))

namespace {
// Asks the server for a new record. Until it has come there is none, so that nobody takes the old one for that of the
// new centre. If none comes, the old one is used again, since the panel still shows it.
template <typename Record>
void AskAnew(std::shared_ptr<Record>& told, const std::function<void()>& ask) {
    // The copy keeps the old record alive while the shared pointer is empty. The callback holds
    // told by reference, so it has to be a pointer that outlives the request, not a local one.
    const std::shared_ptr<Record> before = std::exchange(told, nullptr);
    Requests::Ask(*Game().networkMain, ask, [before, &told](RequestEnd) {
        // If the answer has stored a new record, that one stays. The old one returns only where
        // nothing has taken its place.
        if (!told) told = before;
    });
}
} // namespace

Ref<UICon_Training_List> OpenTrainingList() {
    return Opened<UICon_Training_List>(enum_UICon::UICon_Training_List);
}

// --- The list

void UICon_Training_List::Open() {
    UICon::Open();
    ShowPart(Control_Training_Detail, false);
    // The rows are hidden before GetList because it takes a visible first row as the sign that a
    // list has been drawn.
    for (const auto& row : ListItem_TrainingCenter) ShowPart(row, false);
    Int32_CurSort = 0;
    GetList();
}

void UICon_Training_List::GetList() {
    const bool isKnown = !TextDataHolder::GetTextData_TrainingCenter().m_dicData_TrainingCenterList.Empty();
    // A list is fresh only if no auction has changed since and its time hasn't passed. Either one
    // alone is enough to ask again.
    const bool isFresh = !Boolean_ListUpdate && Clock::RealTime() <= Single_ListDataTime;
    if (isKnown && isFresh) return ListSort(Int32_CurSort);
    Boolean_ListUpdate = false;
    // If the request fails, the zero stays, so the next call asks again instead of trusting the
    // old list.
    Single_ListDataTime = 0; // out of date until the new one has come
    Requests::Ask(
        *this, [] { Game().networkMain->Training_List(); },
        [this](RequestEnd how) {
            const bool isEmpty = ListItem_TrainingCenter.Empty() || !IsShown(ListItem_TrainingCenter[0]);
            // A failed request closes the window only when it has nothing to show. An older list
            // that is already drawn stays.
            if (isEmpty && BringsNothing(how)) Close();
        });
}
void UICon_Training_List::GetListResult() {
    if (TextDataHolder::GetTextData_TrainingCenter().m_dicData_TrainingCenterList.Empty()) return Close();
    // The time counts from the answer, not from the question. With 30 seconds, a list that arrives
    // at 100 is used up to and including 130.
    Single_ListDataTime = Clock::RealTime() + Single_ListDataTimeTurm;
    ListSort(Int32_CurSort);
}
// Does nothing unless an auction has changed. A list that is merely old is not renewed here.
void UICon_Training_List::ListUpdate() {
    if (Boolean_ListUpdate) GetList();
}

void UICon_Training_List::ListSort(int _Int32SortType) {
    for (int i = 0; i < Image_Sort.Count(); ++i)
        ShowSortArrow(Image_Sort[i], i == _Int32SortType, false, Color::Bytes(100, 100, 100));
    Int32_CurSort = _Int32SortType;
    auto centres = TextDataHolder::GetTextData_TrainingCenter().m_dicData_TrainingCenterList.Values();
    // The server may list a centre that the client has no row for. It must go before the rows are
    // drawn, since ListItem_TrainingCenter::Show uses the result of RowOf without testing it.
    centres.RemoveAll([](const auto& centre) { return !RowOf(centre->Int32_Training_Index); });
    centres.Sort([](const auto& a, const auto& b) { return a->UInt32_Training_Grade > b->UInt32_Training_Grade; });
    ShowRows(ListItem_TrainingCenter, centres.Count(),
             [&](int i, ::ListItem_TrainingCenter& row) { row.Show(*centres[i]); });
    // Sorting can put another centre into the same row, so the mark has to be set again from the
    // new DataKey values.
    MarkChosen();
}
void UICon_Training_List::MarkChosen() {
    // The panel keeps its last id after it is closed, so the id counts only while the panel is
    // visible. 0 stands for no chosen centre.
    const int chosen = IsShown(Control_Training_Detail) ? Control_Training_Detail->Int32_DetailTID : 0;
    for (const auto& row : ListItem_TrainingCenter) ShowPart(row->Selected, chosen != 0 && row->DataKey == chosen);
}
// Changes the known record in place and draws the list again, without asking the server. A centre
// that isn't in the list is ignored.
void UICon_Training_List::ShowOwnBid(int _Int32TID, bool bids) {
    const auto centre = TextDataHolder::GetTextData_TrainingCenter().m_dicData_TrainingCenterList.Get(_Int32TID);
    if (!centre) return;
    centre->Boolean_Training_AuctionParticipate = bids;
    ListSort(Int32_CurSort);
}

void ListItem_TrainingCenter::Show(const _Data_TrainingCenterList& centre) {
    const auto& row = *RowOf(centre.Int32_Training_Index);
    // ClickDetail and MarkChosen know the row's centre only by this key, so it must change
    // together with what the row shows.
    DataKey = centre.Int32_Training_Index;
    ShowPart(Image_TrainingCenter_Inuse, centre.Boolean_Training_Inuse);
    ShowScale(Image_TrainingCenter_Scale, row.Int32_Training_Scale);
    Text_TrainingCenter_Name->SetText(row.String_Training_Name);
    ShowOwner(Image_TrainingCenter_OwnerBangPa_Mark, Text_TrainingCenter_OwnerBangPa_Name, centre);
    Text_TrainingCenter_Grade->SetText(GradeText(centre.UInt32_Training_Grade, GradeIn::List));
    ShowHourPrice(Image_TrainingCenter_CostType, Text_TrainingCenter_Cost, centre);
    // Outside an auction the row gives the auction date. During one it tells instead whether the
    // player's clan takes part.
    Text_TrainingCenter_AuctionState->SetText(
        centre.UInt32_Training_AuctionState == CentrePhase::Quiet ? DateTimeText(centre.UInt32_AuctionDate)
        : centre.Boolean_Training_AuctionParticipate              ? Words("UI.TRAINING.LIST.EXCHANGEING.TYPE1")
                                                                  : Words("UI.TRAINING.LIST.EXCHANGEING.TYPE2"));
}
void ListItem_TrainingCenter::ClickDetail() {
    if (const auto list = OpenTrainingList()) list->ClickDetail(DataKey);
}

void UICon_Training_List::ClickDetail(int _Int32TID) {
    if (!IsListed(_Int32TID)) return;
    // Only asks. The panel opens in GetDetailResult, so it is never drawn from the emptied record.
    AskAnew(TextDataHolder::GetTextData_TrainingCenter().m_Data_TrainingCenterDetail,
            [_Int32TID] { Game().networkMain->Training_Detail(_Int32TID); });
}
void UICon_Training_List::GetDetailResult(int _Int32TID) {
    Control_Training_Detail->Open(_Int32TID);
}

// --- One centre

void Control_Training_Detail::Open(int _Int32TID) {
    UICon::Open();
    ShowPart(Control_Training_Auction, false);
    if (!RowOf(_Int32TID)) return;
    // The id has to be set, and the panel opened, before MarkChosen runs, because it reads both.
    Int32_DetailTID = _Int32TID;
    if (const auto list = OpenTrainingList()) list->MarkChosen();
    const auto& detail = Told();
    Centre->Show();
    Text_TrainingCenter_Intro->SetText(TypedText(detail.String_Intro));
    // The hours of the auction are shown only while one is under way; in the quiet phase the date
    // takes the place of the state.
    const bool isAuction = detail.UInt32_Training_AuctionState != CentrePhase::Quiet;
    ShowPart(Text_TrainingCenter_AuctionTime, isAuction);
    if (!isAuction)
        return Text_TrainingCenter_AuctionState->SetText(Words("UI.TRANING.AUCTION.DAY") +
                                                         DateTimeText(detail.UInt32_AuctionDate));
    Text_TrainingCenter_AuctionTime->SetText(
        FromToText(TimeOfDayText(Game().GetDungeonLocalTime(Limits::CentreAuctionBegins)),
                   TimeOfDayText(Game().GetDungeonLocalTime(Limits::CentreAuctionEnds))));
    Text_TrainingCenter_AuctionState->SetText(
        detail.Boolean_Training_AuctionParticipate
            ? TextColours::RichTextColor(TextColours::Bright, Words("UI.TRANING.DETAIL.MSG.2"))
            : Words("UI.TRANING.DETAIL.MSG.3"));
}
void Control_Training_Detail::Close() {
    // The window may already be closed, in which case the panel just closes.
    const auto list = OpenTrainingList();
    if (list) list->ListUpdate();
    UICon::Close();
    // Comes after UICon::Close, because MarkChosen looks at whether the panel is visible. Called
    // earlier, it would leave the row lit.
    if (list) list->MarkChosen();
}

void Control_Training_Detail::ClickWarp() {
    const auto* row = RowOf(Int32_DetailTID);
    // The warp and its price are offered only if WalksThere says no.
    if (!row || WalksThere(row->Int32_Training_MapID, row->Place)) return;
    UIManager::instance->ConfirmWin_Cost(
        {.Label = Words("SYSTEM.WARP.COST"),
         .Cost = Game().PriceOfWay(row->Int32_Training_WarpCost),
         .Currency = enum_CostType::Coin},
        {this, OnYes([this] { ConfirmRecive_Warp(); })},
        GameMain::GetTranslationFile("SYSTEM.LOCAL.MOVE", "<LOCAL_NAME>", row->String_Training_Name));
}
void Control_Training_Detail::ConfirmRecive_Warp() {
    // Whether he may warp is checked once he has agreed to the price, so it is his state at that
    // moment that counts.
    if (!Game().MayWarp()) return;
    Game().playerControl->ClearAllAction();
    Game().networkMain->Training(TrainingAction::ToCentre, Int32_DetailTID);
}

void Control_Training_Detail::ClickAuctionInfo() {
    if (!IsListed(Int32_DetailTID)) return;
    // Works like the press on a row: the old auction is set aside, and GetAuctionInfoResult opens
    // the window for the new one.
    AskAnew(TextDataHolder::GetTextData_TrainingCenter().m_Data_TrainingCenterAution,
            [this] { Game().networkMain->Training_Auction(Int32_DetailTID); });
}
void Control_Training_Detail::GetAuctionInfoResult(int _Int32TID) {
    Control_Training_Auction->Open(_Int32TID);
}
