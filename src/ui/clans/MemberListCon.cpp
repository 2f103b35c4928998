#include "ui/clans/MemberListCon.h"

#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/records/ClanRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/GameNames.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/enums/ClanActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/TextData_MunpaLevelInfo.h"
#include "ui/clans/Control_AddTool.h"
#include "ui/clans/Control_ClassChange.h"
#include "ui/clans/ListItem_Munpa.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/looks/GoalBar.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/social/InteractUser.h"
#include "ui/social/PlayerLists.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(MemberListCon, UICon,
          FIELDS(InfinitScroll, _Obj_ListNone, _Text_ListNone, TitleCon_Member, Button_Message, Control_ClassChange,
                 _ClassSortImage, _ContributeSortImage, _AttendSortImage, _Text_Contribute,
                 _Image_WeeklyReward_Archivement, itemIcon_WeeklyReward, Obj_WeeklyReward_Check, Rect_WeeklyReward,
                 Text_WeeklyReward_Need),
          ACTIONS(OnClickClassSortButton, OnClickContributeSortButton, OnClickAttendSortButton, ClickMsgSet,
                  SendMemberJoinRequest))
OPTIONAL(MemberListCon, SendMemberJoinRequest) // for layouts that lead from the members to those who want to join

using Rank = MunpaMemberClass;

namespace {
constexpr const char* IsThere = "MemberListCon.SetMunpaMemberListItem.386.48";
std::string LastSeen(uint32_t logout) {
    return logout > Game().GetTImestampNowRealTime() ? Words(IsThere) : MemberLeftAgoText(logout);
}

int64_t ClassOrder(const MunpaMemberData& member) {
    return RankHeight(Rank{member.mClass});
}
int64_t AttendOrder(const MunpaMemberData& member) {
    return member.IsThere() ? std::numeric_limits<uint32_t>::max() : member.uLastLogoutT;
}
// Whoever has the lowest value stands first in the list. The first press on a column puts the lowest ranks first, those
// who have given least, or those who are there or were so lately. The second press turns that round.
int64_t PlaceOf(const MunpaMemberData& member, SortMode mode) {
    switch (mode) {
    case SortMode::None: break;
    case SortMode::Class: return ClassOrder(member);
    case SortMode::Contribute: return member.contribution;
    case SortMode::Attend: return -AttendOrder(member);
    case SortMode::ClassDescend: return -PlaceOf(member, SortMode::Class);
    case SortMode::ContributeDescend: return -PlaceOf(member, SortMode::Contribute);
    case SortMode::AttendDescend: return -PlaceOf(member, SortMode::Attend);
    }
    return 0;
}
} // namespace

void MemberListCon::Open() {
    ShowPart(Control_ClassChange, false);
    if (OwnClanUnique() == 0) return;
    UICon::Open();
    for (const Ref<SceneObject>& part : {TitleCon_Member, Button_Message}) ShowPart(part, true);
    _curSortMode = SortMode::None;
    InfinitScroll->ResetLine();
    Game().networkMain->GetMunpaMemberList();
    Game().networkMain->GetMunpaContribute();
}

void MemberListCon::SendMemberJoinRequest() {
    for (const Ref<SceneObject>& part : {TitleCon_Member, Button_Message}) ShowPart(part, false);
    Game().networkMain->GetMunpaRequestList();
}

// --- The list

void MemberListCon::SetMunpaMemberListData() {
    if (!Object().ActiveInHierarchy()) return;
    // It also comes when somebody has joined or left, and the player may be reading it.
    const int line = InfinitScroll->SaveLine();
    if (_curSortMode == SortMode::None)
        SetList();
    else
        SortMemberList(_curSortMode);
    InfinitScroll->SetLine(line);
}

void MemberListCon::SetList() {
    _curSortMode = SortMode::None;
    ShowSorting(nullptr, false);
    list_Key = Game().dicMunpaMemberData.Keys();
    ShowRows();
}
void MemberListCon::ShowChanges() {
    if (Object().ActiveInHierarchy()) InfinitScroll->RefreshListItem(true);
}
void MemberListCon::ShowRows() {
    InfinitScroll->ScrollListSet(list_Key.Count());
    _Text_ListNone->SetText(Words("UI.Bangpa.ERROR.MSG13"));
    ShowPart(_Obj_ListNone, list_Key.Empty());
}

void MemberListCon::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const Ref<ListItem_Munpa> row = listItem.As<ListItem_Munpa>();
    if (!row || !list_Key.Has(listArr)) return;
    const auto member = Game().dicMunpaMemberData.Get(list_Key[listArr]);
    if (!member) return;
    row->ListArr = listArr;
    row->Object().SetActive(true);
    SetMunpaMemberListItem(*row, *member);
    selection.Bound(row->Member, row);
}

void MemberListCon::SetMunpaMemberListItem(ListItem_Munpa& row, const MunpaMemberData& member) {
    GameMain& game = Game();
    ShowPart(row.MunpaCon, false);
    ShowPart(row.MemberCon, true);
    row.Member = member.uCUnique;
    PlayerLists::ShowJob(row.Image_MemberJob, static_cast<PCJob>(member.mJob));
    const std::shared_ptr<MapInfo> map = member.iMapIndex != 0 ? game.mapManage->GetMapInfo(member.iMapIndex) : nullptr;
    row.Text_MemberLocation->SetText(map ? map->GetWorldMapName() : NoneText);
    row.Text_MemberClass->SetText(GameNames::GetMunpaClassStr(member.mClass));
    row.Text_MemberContribute->SetText(
        fmt::format("{}({})", ScoreText(member.contribution), ScoreText(member.WeeklyContribution)));
    const std::string attended = Words(member.bAccess ? "MemberListCon.SetMunpaMemberListItem.381.47"
                                                      : "MemberListCon.SetMunpaMemberListItem.383.47");
    PlayerLists::ShowPerson({member.name, member.IsThere(), member.uLastLogoutT}, row.Text_MemberName,
                            row.Text_MemberAttend, {IsThere, LastSeen, attended});
    ShowButtons(row, member);
}

void MemberListCon::ShowButtons(ListItem_Munpa& row, const MunpaMemberData& member) {
    const Rank mine = UICon_Munpa::MyClass();
    const bool isOther = member.uCUnique != Game()._PlayData->CharUnique;
    ShowPart(row.Button_Type1_Friend, isOther);
    SetUsableUnless(row.Button_Type1_Friend, StrageClass_InteractUser_Friend(member.name).WhyNotRequest());
    ShowPart(row.Button_Type1_Class, isOther && mine == Rank::Master);
    ShowPart(row.Button_Type1_Exile, isOther && StandsOver(mine, Rank{member.mClass}));
    SetUsable(row.Button_Type1_Class, !isHandingOver);
    SetUsable(row.Button_Type1_Exile, !isHandingOver);
}

// --- Sorting

void MemberListCon::ShowSorting(const Ref<Image>& arrow, bool isTurned) {
    for (const Ref<Image>& each : {_ClassSortImage, _ContributeSortImage, _AttendSortImage})
        ShowSortArrow(each, each == arrow, each == arrow && isTurned, Color::White.WithAlpha(0.5f));
}
void MemberListCon::SortBy(SortMode first, SortMode again, const Ref<Image>& arrow) {
    const bool turns = _curSortMode == first;
    ShowSorting(arrow, turns);
    SortMemberList(turns ? again : first);
}
void MemberListCon::OnClickClassSortButton() {
    SortBy(SortMode::Class, SortMode::ClassDescend, _ClassSortImage);
}
void MemberListCon::OnClickContributeSortButton() {
    SortBy(SortMode::Contribute, SortMode::ContributeDescend, _ContributeSortImage);
}
void MemberListCon::OnClickAttendSortButton() {
    SortBy(SortMode::Attend, SortMode::AttendDescend, _AttendSortImage);
}

void MemberListCon::SortMemberList(SortMode mode) {
    _curSortMode = mode;
    auto members = Game().dicMunpaMemberData.Values();
    members.Sort([mode](const auto& a, const auto& b) { return PlaceOf(*a, mode) < PlaceOf(*b, mode); });
    list_Key.Clear();
    for (const auto& member : members) list_Key.Add(member->uCUnique);
    ShowRows();
}

// --- The contribution of the whole clan

void MemberListCon::SetWeeklyReward(uint32_t CurArchivement) {
    const Textdata_Mupa_WeeklyReward& rewards = TextDataHolder::GetTextdata_MupaWeeklyReward();
    const int most = rewards._i32_Last__i32_NeedContribution;
    _Text_Contribute->SetText(ScoreText(CurArchivement));
    ShowGoalBar(_Image_WeeklyReward_Archivement, CurArchivement, most);
    for (int i = 0; i < itemIcon_WeeklyReward.Count(); ++i) {
        const auto* reward = rewards.m_dicTextData_MunpaWiklyReward.Get(i + 1);
        const bool isReached = reward && CurArchivement >= static_cast<uint32_t>(reward->_i32_NeedContribution);
        ShowPart(itemIcon_WeeklyReward[i], reward);
        if (Obj_WeeklyReward_Check.Has(i)) ShowPart(Obj_WeeklyReward_Check[i], isReached);
        if (reward) ShowReward(i, *reward, most);
    }
}
void MemberListCon::ShowReward(int place, const _Textdata_Mupa_WeeklyReward& reward, int most) {
    constexpr float HalfOfPicture = 31;
    itemIcon_WeeklyReward[place]->SetItemIcon(reward._i32_Reward_Item_Index, reward._b_Reward_Item_BoundType,
                                              reward._i32_Reward_Item_Count);
    if (!Rect_WeeklyReward.Has(place) || most == 0) return;
    // The reward stands over the point of the bar at which the clan earns it.
    const float point = static_cast<float>(reward._i32_NeedContribution) / static_cast<float>(most);
    Rect_WeeklyReward[place]->SetAnchor({point, 1});
    Rect_WeeklyReward[place]->SetAnchoredPosition({HalfOfPicture, 2});
    Text_WeeklyReward_Need[place]->SetText(ScoreText(reward._i32_NeedContribution));
}
