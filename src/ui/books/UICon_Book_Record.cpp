/*
 * Runs the window from its opening down to the record and page on show. ShowTab takes the piece
 * slots of the tab, names its records and passes the first visible one to ShowRecord, which sets
 * textData and list_PieceID; the pages, pictures, story and reward are then drawn from these two.
 * The Click methods and GoToPage stop while an option still has to be chosen, whereas the Show
 * methods do not ask, so the window can lead the player to the piece in question. The dots are
 * worked out separately, from the records that ReadyRecords names.
 */
#include "ui/books/UICon_Book_Record.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/ui/WholeRows.h"
#include "game/GameMain.h"
#include "game/records/GrowthRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_RecordBook.h"
#include "tables/books/TextData_RecordPiece.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/books/ListItem_RecordBookPiece.h"
#include "ui/books/ReadyRecords.h"
#include "ui/framework/FollowingText.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(UICon_Book_Record, UICon,
          FIELDS(Image_RecordBG, Img_PieceLineBG, _Obj_PeriodCon, _Obj_StoryCon, _Obj_ShowStoryButtonOBJ, Text_Period,
                 _Text_Story, Text_MainTab, Text_SubTab, List_MainTabSelected_Obj, List_MainTab_Badge, List_Btn_SubTab,
                 List_Obj_SelectedObject, List_Obj_SubTabBadge, Go_InfoCon, Go_AllStatInfoCon, Go_AllStat,
                 _Obj_StatListNone, _Text_Stat, _Text_Power, Text_Progress, Img_CheckMark, Img_StoryCheckMark,
                 Img_PieceLineCheckMark, RewardCon, _Obj_RewardCompleted, _RewardIcon, Text_RewardItem,
                 Text_RewardTitle, Btn_ReceiveReward, RecordListCon, TaleListCon, PageCon, List_PageOnObj, _btnPrev,
                 _btnNext, _RecordPieceInfo),
          ACTIONS(ClickMainTab, ClickSubTab, NextPage, PrevPage, ClickExceptCompletedItems, ClickShowStoryCheckMark,
                  ClickShowPieceLineCheckMark, ClickReceiveReward))

static const bool recordBookHasDots = WindowKinds::RefreshesWith<UICon_Book_Record>(
    Refresh::Badges, enum_UICon::UICon_Book_Record, [](UICon_Book_Record& window) { window.RecordBook_BadgeCheck(); });
// The constant is there for its initialiser, which does the registering. A change in the bag
// reaches just the panel of the piece, not the list or the dots.
static const bool recordBookFollowsBag = WindowKinds::RefreshesWith<UICon_Book_Record>(
    Refresh::Items, enum_UICon::UICon_Book_Record, [](auto& window) { window._RecordPieceInfo->ShowMeans(); });

namespace {
const TextData_RecordBook& Records() {
    return TextDataHolder::GetTextData_RecordBookInfo();
}
const TextData_RecordPiece& Pieces() {
    return TextDataHolder::GetTextData_RecordPieceInfo();
}
} // namespace

// --- Opening and closing

void UICon_Book_Record::Created() {
    UICon::Created();
    // The panel for options lies inside that of the piece, so _RecordPieceInfo has to be set by
    // now.
    _RecordOptionCon = _RecordPieceInfo->ObtionTradeCon;
    if (const auto rows = _Obj_StoryCon->GetComponentInChildren<WholeRows>(true))
        rows->NearFade = rows->FarFade = nullptr; // no dark fade at the ends of the story, since the paper is light
}
void UICon_Book_Record::Open() {
    UICon::Open();
    ShowPart(Img_PieceLineBG, false);
    UpdateContentsPower();
    // An open choice goes first; the first tab is opened only if there is none.
    if (!GoOnWithChoice()) ClickMainTab(_TextData_RecordBook::Record);
}
bool UICon_Book_Record::GoOnWithChoice() {
    const _TextData_RecordPiece* piece = RecordOptionCon::PieceToChooseFor();
    if (!piece) return false;
    const _TextData_RecordBook& record = *Records().m_dicTextData_RecordBookInfo[piece->iRecord_Index];
    // Uses the Show methods, since the Click methods would refuse while the choice is open. The
    // order matters: ShowRecord looks for the record in the tab set by ShowTab and fills
    // list_PieceID, from which the next line gets the place, and the piece has to be open before
    // its choice is offered.
    ShowTab(record.iTabIndex);
    ShowRecord(record.iSubTabIndex);
    ShowPiece(list_PieceID.IndexOf(piece->iIndex));
    _RecordPieceInfo->OfferChoice();
    return true;
}
void UICon_Book_Record::Close() {
    DropSelection();
    UICon::Close();
}
bool UICon_Book_Record::Shows(uint32_t record) const {
    // False until a first record has been shown, as textData is null until then.
    return textData && static_cast<uint32_t>(textData->iIndex) == record;
}
void UICon_Book_Record::UpdateContentsPower() {
    ShowContentsPower(_Text_Power, PowerOf::RecordBook);
}

// --- Tabs

void UICon_Book_Record::ClickMainTab(int iTab) {
    if (!RecordOptionCon::IsSelectedOption()) return;
    ShowTab(iTab);
}
void UICon_Book_Record::ClickSubTab(int iIndex) {
    if (!RecordOptionCon::IsSelectedOption()) return;
    ShowRecord(iIndex);
}
void UICon_Book_Record::ShowTab(int iTab) {
    iMainTab = iTab;
    _currentPage = 0;
    ShowPart(RecordListCon, IsPagedTab());
    ShowPart(TaleListCon, !IsPagedTab());
    const auto& pieces = IsPagedTab() ? RecordListCon : TaleListCon;
    // Records and tales have slots of their own, so the list is replaced before ShowRecord fills
    // it.
    listItem_RecordBookPieces = pieces->GetComponentsInChildren<ListItem_RecordBookPiece>(true);
    PaintTabs(Text_MainTab, List_MainTabSelected_Obj, iTab);
    TabNameSet();
    RecordBook_BadgeCheck();
    // Relies on TabNameSet having shown and hidden the buttons. If those at 0 and 1 are hidden,
    // the tab opens at place 2; with no button visible it tries place 0.
    const auto* first = List_Btn_SubTab.Find([](const Ref<SceneObject>& button) { return IsShown(button); });
    ShowRecord(first ? List_Btn_SubTab.IndexOf(*first) : 0);
}
// Tales that the server has switched off have no tab.
void UICon_Book_Record::TabNameSet() {
    // Hides what the former tab has left, since the loop below touches just the places that this
    // tab uses.
    for (const Ref<SceneObject>& button : List_Btn_SubTab) ShowPart(button, false);
    for (const auto& [index, record] : Records().OnTab(iMainTab)) {
        const int place = record->iSubTabIndex;
        if (!List_Btn_SubTab.Has(place)) continue;
        const auto state = Game().dic_RegistRecordList.Get(static_cast<uint32_t>(index));
        // A record shows even if the server has sent no state for it; a tale needs a state that is
        // active.
        ShowPart(List_Btn_SubTab[place], IsPagedTab() || (state && state->IsActive));
        Text_SubTab[place]->SetText(TextData_RecordBook::GetSubTabName(iMainTab, place));
    }
}
void UICon_Book_Record::ShowRecord(int place) {
    PaintTabs(Text_SubTab, List_Obj_SelectedObject, place);
    const auto* record = Records().GetRecordBookByTabSub(iMainTab, place);
    if (!record) return;
    // Has to be set before the calls below, which read it for the pieces, the period, the pictures
    // and the reward.
    textData = record;
    InfoConActive(false);
    list_PieceID.Clear();
    // The order found here gives each piece its place, and SetPieceList asks the server's state by
    // that same place, so the two orders have to agree.
    for (const auto& [index, piece] : Pieces().m_dicTextData_RecordPieceInfo)
        if (piece->iRecord_Index == textData->iIndex) list_PieceID.Add(index);
    ShowPeriod();
    // The page is not reset when just the record changes; this call limits it to the pages that
    // the new record has.
    SetPieceList();
    _Text_Story->SetText(Words("UI.RECORD_BOOK.ALL_PIECE." + std::to_string(textData->iIndex)));
    Set_RewardCon();
    // A new record starts with its marks off. The parts they switch are hidden along with them, or
    // mark and part would be out of step at the next click.
    for (const Ref<SceneObject>& part : {Img_CheckMark, Img_StoryCheckMark, _Obj_StoryCon, Img_PieceLineCheckMark})
        ShowPart(part, false);
    // Stands outside the loop because it is an Image, while the list above holds scene objects.
    ShowPart(Img_PieceLineBG, false);
}
void UICon_Book_Record::ShowPeriod() {
    ShowPart(_Obj_PeriodCon, !IsPagedTab());
    if (!IsPagedTab())
        Text_Period->SetText(
            NamedText(Words("UI.ItemSujib.EventTime"), PeriodText(textData->iStartTime, textData->iEndTime, true)));
}

// --- Pages, which only records have

bool UICon_Book_Record::IsPagedTab() const {
    return iMainTab == _TextData_RecordBook::Record;
}
int UICon_Book_Record::PiecesPerPage() const {
    constexpr int OfRecords = 14;
    // Tales use as many pieces as there are slots. At least 1, because the result is used as a
    // divisor.
    return IsPagedTab() ? OfRecords : std::max(1, listItem_RecordBookPieces.Count());
}
void UICon_Book_Record::GoToPage(int page) {
    if (!IsPagedTab()) return;
    if (!RecordOptionCon::IsSelectedOption()) return;
    // The range is not checked here, as SetPieceList limits the page: with 3 pages, asking for
    // page 3 ends at 2, the last one.
    ShowPage(page);
}
void UICon_Book_Record::ShowPage(int page) {
    _currentPage = page;
    SetPieceList();
    // The slots are used again for each page, so the selection is dropped; otherwise the mark
    // would stay on a different piece in the same slot.
    InfoConActive(false);
}
void UICon_Book_Record::UpdatePageUI() {
    ShowPart(PageCon, IsPagedTab());
    _btnPrev->SetInteractable(_currentPage > 0);
    // Pages count from 0. On page 0 of 3 only the next button works, on page 2 only the previous
    // one, and with a single page neither does.
    _btnNext->SetInteractable(_currentPage < _totalPages - 1);
    for (int i = 0; i < List_PageOnObj.Count(); ++i) {
        // The parent is the whole marker of a page and shows if the page exists; the object inside
        // it lights up for the present page.
        ShowPart(List_PageOnObj[i]->Parent(), i < _totalPages);
        ShowPart(List_PageOnObj[i], i == _currentPage);
    }
    ShowPictures();
}
void UICon_Book_Record::ShowPictures() {
    // Each page of a record has its own picture, numbered from 1: page 0 adds "_1" to the name.
    // Tales use the name as it stands.
    const std::string page = IsPagedTab() ? "_" + std::to_string(_currentPage + 1) : "";
    const auto show = [&](const Ref<Image>& image, const std::string& name) {
        image->SetSprite(UIManager::instance->GetSprite(name + page, AtlasType::BundleUIAtlas));
    };
    show(Image_RecordBG, textData->strCompleteImg);
    show(Img_PieceLineBG, textData->strLineImg);
}

// --- Dots

void UICon_Book_Record::RecordBook_BadgeCheck() {
    const std::set<int> ready = ReadyRecords();
    for (const Ref<SceneObject>& badge : List_MainTab_Badge) ShowPart(badge, false);
    for (const Ref<SceneObject>& badge : List_Obj_SubTabBadge) ShowPart(badge, false);
    for (const auto& [index, record] : Records().m_dicTextData_RecordBookInfo) {
        if (!List_MainTab_Badge.Has(record->iTabIndex) || !ready.contains(index)) continue;
        ShowPart(List_MainTab_Badge[record->iTabIndex], true);
        // The dots of the sub tabs are shared by the main tabs, so a record on another tab lights
        // just its main tab.
        if (record->iTabIndex == iMainTab && List_Obj_SubTabBadge.Has(record->iSubTabIndex))
            ShowPart(List_Obj_SubTabBadge[record->iSubTabIndex], true);
    }
}
