/*
 * Keeps the tabs, the list and the counts of a request board in step with the player's requests.
 * Pressing a tab just stores the region and asks the server; the answer comes in through
 * RequestBoards::ListChanged, and OnChange_QuestList then rebuilds tabs, list, details, counts and
 * dots in that order. The content is worked out afresh from two sources, the table rows (FindRow)
 * and dic_RegistRequestData (FindHeld). _i32Last_MainTab and _i32SeletedItem carry the region and
 * the choice from one rebuild to the next. The scroll's rows are filled by FillRow, which finds a
 * request by its place in _List_ListItem.
 */
#include "ui/quests/RequestBoard.h"

#include "engine/Log.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/QuestRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/GameNames.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/quests/TextData_Request.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/quests/ListItem_Request.h"
#include "ui/quests/RegionQuestCon.h"
#include "ui/quests/UICon_Quest.h"
#include "ui/quests/UICon_Request.h"

static const TextData_Request& AllRequests() {
    return TextDataHolder::GetTextData_Request();
}
const _TextData_Request* RequestBoard::FindRow(int index) {
    return AllRequests().Find(index);
}
// Also finds requests that are offered but not accepted yet; _bProgress tells the two apart.
std::shared_ptr<RequestData> RequestBoard::FindHeld(int index) {
    return Game().dic_RegistRequestData.Get(index);
}
void RequestBoard::Ask(enum_RequestProcess type, int number, bool lock) {
    Game().networkMain->SendRequestProcess(type, number, lock);
}

// --- How many requests the player has and may have

int RequestBoard::Max_Data() {
    constexpr int Usual = 6;
    return TextDataHolder::GetTextData_Define().Number("Request_MaxData", Usual);
}
// Finished normal requests come from a counter of their own, whereas finished ones from scrolls
// are counted among the held requests.
int RequestBoard::GetCurEnd_Nomar() {
    return Game().request_ClearCount;
}
static bool IsFromScroll(const _TextData_Request& row) {
    return row._i32Type == row.DefeatsOfScroll;
}
// How many of the accepted requests are meant.
static int CountHeld(const std::function<bool(const _TextData_Request& row, const RequestData& held)>& isMeant) {
    int count = 0;
    for (const auto& [index, held] : Game().dic_RegistRequestData) {
        const _TextData_Request* row = AllRequests().Find(index);
        // Left out are offers that were not accepted and requests without a table row, whose type
        // can't be told. The counters below take _bReward as the mark of a finished request.
        if (row && held->_bProgress && isMeant(*row, *held)) ++count;
    }
    return count;
}
// A request whose goal is reached but whose reward is still waiting counts as running, so it keeps
// its place in the day's limit until the reward is taken.
int RequestBoard::GetCurProcess_Nomal() {
    return CountHeld([](const auto& row, const auto& held) { return !IsFromScroll(row) && !held._bReward; });
}
int RequestBoard::GetCurProcess_Scroll() {
    return CountHeld([](const auto& row, const auto& held) { return IsFromScroll(row) && !held._bReward; });
}
int RequestBoard::GetCurEnd_Scroll() {
    return CountHeld([](const auto& row, const auto& held) { return IsFromScroll(row) && held._bReward; });
}

// --- Regions

void RequestBoard::Request_To_Server_AllRequestData(bool NeedLock) {
    if (!TextDataHolder::GetTextData_Define().ShowsPart("RequestIcon")) return; // requests are switched off
    for (int region : AllRequests().m_dicTextData_LocalListRequest_Index.Keys())
        Ask(enum_RequestProcess::REQUEST_MSG_REQUESTLIST, region, NeedLock);
}

Dictionary<int, bool> RequestBoard::GetTab_OnOff(bool bCheck_CurDataRequest) const {
    return OpenRegions(OwnRank(), NeededRanks(), bCheck_CurDataRequest);
}
// First come the regions that have requests in the table, a least rank and a map in use: with a
// least rank of 30, rank 29 gives false and rank 30 gives true. Regions that fail one of these
// conditions get no entry at all. With withHeld, a known request then sets its region to true,
// even over a false from the first pass, as long as the map is in use.
Dictionary<int, bool> RequestBoard::OpenRegions(int rank, const Dictionary<int, int>& needed, bool withHeld) {
    const Dictionary<int, bool>& open = TextDataHolder::GetTextData_Define().Dic_bUsedMap;
    Dictionary<int, bool> regions;
    for (int region : AllRequests().m_dicTextData_ListRequest.Keys())
        if (const int* least = needed.Find(region); least && open.Get(region)) regions.Add(region, rank >= *least);
    if (!withHeld) return regions;
    for (int index : Game().dic_RegistRequestData.Keys())
        if (const _TextData_Request* row = FindRow(index); row && open.Get(row->_i32Local))
            regions.Set(row->_i32Local, true);
    return regions;
}

void RequestBoard::SetMainTab() {
    const Dictionary<int, bool> regions = GetTab_OnOff(true);
    // A region's number is also its place in the tab lists, so tabs are added until that place
    // exists. With tabs 0 and 1 present, region 4 makes tabs 2, 3 and 4.
    for (const auto& [region, isOn] : regions) {
        while (region >= _ObjArr_MainTap.Count()) AddTab();
        // A negative region gets no tab and must not be used as a place.
        if (region >= 0) _ObjArr_MainTap[region]->SetActive(isOn);
    }
}
// The count before adding is the new tab's region. The four lists have to grow together here,
// because the same number is used as the place in each of them.
void RequestBoard::AddTab() {
    const int region = _ObjArr_MainTap.Count();
    const Ref<SceneObject> tab = SceneObject::Copy(_Obj_MainTap_Template, _Tr_MainTab_Parent);
    tab->SetName(fmt::format("MainTab_{}", region));
    _ObjArr_MainTap.Add(tab);
    _ImageArr_MainTap_Slash.Add(tab->Child(0));
    _TextArr_MainTap.Add(tab->Child(1)->GetComponentInChildren<Text>(true));
    _ObjArr_MainTap_Badge.Add(tab->Child(2));
    _TextArr_MainTap[region]->SetText(TextData_Request::GetLocalName(region));
    const Ref<Button> button = tab->GetComponent<Button>();
    // Emptied first, so that the handler for this region is the only one on the button.
    button->OnClick.Clear();
    // each board makes its own tabs, so `this` lives as long as the button
    button->OnClick.Add([this, region] { ClickMainTabForRequest(region); });
}

// The region is stored before the answer comes, because OnChange_QuestList rebuilds the board for
// _i32Last_MainTab. The loading sign goes away however the question ends.
void RequestBoard::ClickMainTabForRequest(int i32arr) {
    _i32Last_MainTab = i32arr;
    ShowPart(_Obj_OnLoadingObj, true);
    Requests::Ask(
        *_infinitScroll, [i32arr] { Ask(enum_RequestProcess::REQUEST_MSG_REQUESTLIST, i32arr); },
        [this](RequestEnd) { ShowPart(_Obj_OnLoadingObj, false); });
}

// A region that isn't open gives way to region 0. Requests without a table row are left out, since
// FillRow has nothing to show for them.
void RequestBoard::ClickMainTab(int i32MainTab) {
    if (!GetTab_OnOff(true).Get(i32MainTab)) i32MainTab = 0;
    _i32Last_MainTab = i32MainTab;
    _List_ListItem.Clear();
    for (const auto& [index, request] : Game().dic_RegistRequestData)
        if (request->_i32Local == i32MainTab && FindRow(index)) _List_ListItem.Add(index);
    PaintTabs(_TextArr_MainTap, _ImageArr_MainTap_Slash, i32MainTab, ChosenTab, TabColor());
    for (const Ref<SceneObject>& object : List_Obj_NeedObj) ShowPart(object, !_List_ListItem.Empty());
    for (const Ref<SceneObject>& object : List_Obj_NoneNeedObj) ShowPart(object, _List_ListItem.Empty());
    // Must come before the scroll is filled: rows look up their request by its place in this list.
    SortListItem();
    _infinitScroll->ScrollListSet(_List_ListItem.Count());
}
// Goes by the scroll's first row object, so the list must have been filled before. With an empty
// list FillRow has hidden that row, and nothing is chosen.
void RequestBoard::ChooseFirst() {
    const Ref<ListItem> first = _infinitScroll->list_ListItem[0];
    Choose(IsShown(first) ? first.As<ListItem_Request>() : nullptr);
}

// The highest score comes first. A number whose request is no longer held scores -1, which spares
// the state lookup a null; this can happen when OnRequestStateChange sorts a list that was built
// earlier.
void RequestBoard::SortListItem() {
    auto score = [](int index) {
        const auto request = FindHeld(index);
        return request ? TextData_Request::Get_SortScore(index, TextData_Request::GetQuestState(*request)) : -1;
    };
    _List_ListItem.Sort([&](int a, int b) { return score(a) > score(b); });
}

// --- Rows

static Color ColorOfGrade(int grade) {
    switch (grade) {
    case _TextData_Request::Best: return {0.098f, 0.098f, 1}; // blue
    case _TextData_Request::Better: return {0.3921f, 1, 0};   // green
    default: return {0, 0, 0};
    }
}
static void PaintGrade(ListItem_Request& row, int grade) {
    const Color color = ColorOfGrade(grade);
    row._Image_Level->SetColor(color);
    // The background has the grade's colour at about 8% opacity, so that the texts stay readable
    // on it.
    row._Image_Level_Background->SetColor(color.WithAlpha(0.0784f));
}

// A request that is merely offered has no words for its state, so its label is emptied.
static std::string WordsOf(enum_RequestState state) {
    switch (state) {
    case enum_RequestState::NeedReward: return Words("UI.REQUEST.PROGRESS.3");
    case enum_RequestState::Process: return Words("UI.REQUEST.PROGRESS.2");
    case enum_RequestState::End: return Words("UI.REQUEST.PROGRESS.1");
    default: return "";
    }
}

void RequestBoard::FillRow(int listArr, const Ref<ListItem>& listItem) {
    const Ref<ListItem_Request> row = listItem.As<ListItem_Request>();
    // Stays 0 for a row of another type or a place outside the list. DataKey is then 0 as well and
    // the row is hidden. A DataKey other than 0 therefore means that row, request and held are all
    // set, and the block below relies on it.
    const int index = row && _List_ListItem.Has(listArr) ? _List_ListItem[listArr] : 0;
    const _TextData_Request* request = FindRow(index);
    const auto held = FindHeld(index);
    listItem->ListArr = listArr;
    listItem->DataKey = request && held ? index : 0;
    ShowPart(listItem, listItem->DataKey != 0);
    if (listItem->DataKey != 0) {
        PaintGrade(*row, request->_i32Grade);
        row->_Text_Title->SetText(request->_StrTitle);
        const bool isBetter = request->_i32Grade > request->Common;
        row->_Text_Locate->SetText(request->GetLocate() +
                                   (isBetter ? BetweenFacts + GameNames::GetGradeName(request->_i32Grade) : ""));
        const enum_RequestState state = TextData_Request::GetQuestState(*held);
        ShowPart(row->_Badge, state == enum_RequestState::NeedReward);
        row->_Text_State->SetText(WordsOf(state));
    }
    // Comes last because the choice is recognised by the DataKey set above. Hidden rows are
    // painted too, so that a row used again doesn't keep an old mark.
    PaintSelection(listItem);
}

// --- The lines below the list

void RequestBoard::Update_CurruntState() {
    // Finished and running requests share the day's places: 2 finished and 3 running fill 5 of
    // them. Those from scrolls have no limit and are named separately, if there are some.
    std::string state = Words("UI.REQUEST.STATE") + PlacesText(GetCurEnd_Nomar() + GetCurProcess_Nomal(), Max_Data());
    if (const int scrolls = GetCurEnd_Scroll() + GetCurProcess_Scroll())
        state += GameMain::GetTranslationFile("UI.REQUEST.STATE.SCROLL", "<COUNT>", std::to_string(scrolls));
    Text_Currunt_RequestState->SetText(state);
    const int refreshes = Game().request_RefleshRemain; // despite its name, how many refreshes were already made
    // With a limit of 5 and 2 refreshes made, 3 are left. The lower bound keeps the number from
    // going negative if more were made than the table now has prices for.
    const int left = std::max(RefreshLimit() - refreshes, 0);
    Text_Currunt_RemainRefleshCount->SetText(Words("UI.REQUEST.REMAIN.Refresh") +
                                             TimesLeftText(left, RefreshLimit(), OutOf::Tight));
    // Has no value when there is no further refresh, the same case that CheckReflesh turns down
    // first. An empty price then stands in, so that the lines below need no case of their own.
    const auto next = TextData_Request::GetRefleshCostType(refreshes);
    const auto [currency, price] = next.value_or(TextData_Request::RefreshPrice{});
    // Without a price it says "-", whether the next refresh is free or there is none: then the button is pale.
    const bool isPaid = left > 0 && price > 0;
    _Button_Reflash->GetComponent<Image>()->SetSpriteName(isPaid ? "UI_Btn2" : "UI_Btn3");
    _Image_Reflash_Cost->SetSprite(UIManager::instance->GetSprite_Goods(isPaid ? currency : enum_CostType::Silver));
    // Tested for a paid refresh only, so the dash isn't shown as something the player can't
    // afford.
    const bool isTooDear = isPaid && UIManager::instance->GetValueOfPriceType(currency) < price;
    PriceLook::ShowPrice(_Text_Reflash_Cost, isPaid ? PriceLook::CostText(price, currency) : NoneText, !isTooDear);
    // it can still be pressed, and then tells why not
    SetPale(_Button_Reflash->GetComponent<Image>(), !CheckReflesh(false, _i32Last_MainTab));
}

void RequestBoard::Update_Badge() {
    Dic_MainTab_Badge.Clear();
    // Starts with an unlit entry for each existing tab. Requests of a region without a tab find no
    // entry and are passed over, which is why OnChange_QuestList calls SetMainTab before this.
    for (int region = 0; region < _ObjArr_MainTap_Badge.Count(); ++region) Dic_MainTab_Badge.Add(region, false);
    for (const auto& [index, request] : Game().dic_RegistRequestData) {
        const _TextData_Request* row = FindRow(index);
        if (!row)
            Log::Info("Update_Badge - NoneData {}", index);
        else if (bool* lit = Dic_MainTab_Badge.Find(row->_i32Local))
            *lit = *lit || TextData_Request::GetQuestState(*request) == enum_RequestState::NeedReward;
    }
    for (const auto& [region, lit] : Dic_MainTab_Badge) ShowPart(_ObjArr_MainTap_Badge[region], lit);
}

// --- Changes

void RequestBoard::OnChange_QuestList(int i32Local) {
    // Region and scroll position are read before the rebuild, because ClickMainTab may fall back
    // to region 0 and fills the scroll anew.
    const int region = _i32Last_MainTab;
    _infinitScroll->ScrollRect->StopMovement();
    const float position = _infinitScroll->ScrollRect->VerticalPosition();
    SetMainTab();
    ClickMainTab(region);
    // The list now has just the requests of the shown region. A choice from another region, or one
    // that is gone, is therefore replaced by the first row.
    const bool isStillListed = _List_ListItem.Contains(_i32SeletedItem);
    if (isStillListed)
        UpdateDetailInfo();
    else
        ChooseFirst();
    Update_CurruntState();
    Update_Badge();
    // Put back after the rebuild, and only if the news was about the shown region.
    if (i32Local == region) _infinitScroll->ScrollRect->SetVerticalPosition(position);
}
// The list keeps its members, but the score depends on the state, so their order may change.
// Sorting comes first, because the refreshed rows read their request from the sorted list.
void RequestBoard::OnRequestStateChange(int i32RequestIndex) {
    SortListItem();
    _infinitScroll->RefreshListItem(true);
    OnValueChange(i32RequestIndex);
    Update_CurruntState();
    Update_Badge();
}
// Redraws the details just for the chosen request. The test for 0 keeps an empty choice from
// matching, and a request that is no longer held isn't drawn again.
void RequestBoard::OnValueChange(int i32RequestIndex) {
    if (i32RequestIndex != 0 && i32RequestIndex == _i32SeletedItem && FindHeld(i32RequestIndex)) UpdateDetailInfo();
}

// Takes the handler as a pointer to a member, so that the three functions below share one search
// for the open windows. If both are open, both are told.
static void TellBoards(void (RequestBoard::*change)(int), int number) {
    if (const auto quests = Opened<UICon_Quest>(enum_UICon::UICon_Quest)) ((*quests->_RequestCon).*change)(number);
    if (const auto requests = Opened<UICon_Request>(enum_UICon::UICon_Request)) ((*requests).*change)(number);
}

void RequestBoards::ListChanged(int region) {
    TellBoards(&RequestBoard::OnChange_QuestList, region);
}
void RequestBoards::StateChanged(int request) {
    TellBoards(&RequestBoard::OnRequestStateChange, request);
}
// The lightest of the three: list, counts and dots stay as they are, and at most the details are
// redrawn.
void RequestBoards::ValueChanged(int request) {
    TellBoards(&RequestBoard::OnValueChange, request);
}
