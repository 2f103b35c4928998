#include "ui/older/social/FriendUIContainer.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/PeopleNews.h"
#include "game/records/Social.h"
#include "game/rules/FriendLists.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/Social.h"
#include "protocol/enums/Network.h"
#include "requests/NetworkMain.h"
#include "ui/framework/RowPool.h"
#include "ui/login/LoginDialogs.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(FriendUIContainer, Component,
          FIELDS(TitleContainer, Image_Tab, Image_Selected, ListItem_Friend, FriendClickedCon, FriendClickedBtn,
                 Text_Add, Text_FriendCnt, Text_RequestedCnt, Text_Nobody),
          ACTIONS(FriendOpen, Close, ClickTab, FriendClickedConClose, ClickParty, ClickWhisper, ClickInfo,
                  ClickFriendDel, ClickRequestAccept, ClickRequestReject, ClickRequestCancel, ClickAlertDel, ClickAdd))
COMPONENT(ListItem_OlderFriend, Component,
          FIELDS(Background, Image_JobIcon, Text_Name, Text_LoginTime, _obj_Badge_Parent_ListItem), ACTIONS(ClickBg))

namespace {
// The background of a row, its text and its dot.
struct Look {
    const char* Background;
    std::string State;
    bool HasBadge = false;
};
Look LookOf(const FriendData_New& known, FriendTab tab) {
    if (tab == FriendTab::Request) {
        if (known.byType == FriendInfo::AskedByPlayer)
            return {"Button_05", Words("FriendUIContainer.SetListItem_Request.185.44")};
        return {"Button_08", Words("FriendUIContainer.SetListItem_Request.196.44"), true};
    }
    const bool isFriend = tab == FriendTab::Friend;
    const char* there =
        isFriend ? "FriendUIContainer.SetListItem_Friend.130.44" : "FriendUIContainer.SetListItem_Alert.237.44";
    return {known.uLogoutTime != 0 ? "Button_04"
            : isFriend             ? "Button_00"
                                   : "Button_02",
            FriendLists::StateText(known, {there, FriendUIContainer::GetLogoutPassedTime})};
}
// A label with a count and the highest count. The label's text ends with an opening bracket.
std::string OfMost(const std::string& label, int count, int most) {
    return fmt::format("{}{}/{})", label, count, most);
}
} // namespace

// --- Tabs

void FriendUIContainer::FriendOpen() {
    LendTopBar(TitleContainer);
    MainTab(FriendTab::Friend);
}
void FriendUIContainer::Close() {
    LendTopBar(nullptr);
    Object().SetActive(false);
}
void FriendUIContainer::ClickTab(int tab) {
    MainTab(static_cast<FriendTab>(tab));
}
void FriendUIContainer::MainTab(FriendTab tab) {
    enum_FriendTab = tab;
    for (int i = 0; i < Image_Tab.Count(); ++i) ShowPart(Image_Tab[i], i == ToInt(tab));
    if (RefreshTime < Game().GetTImestampNowRealTime())
        Game().networkMain->GetFriendList();
    else
        SetListItem();
}
static const bool olderFriendsFollow = News::Hears(Refresh::People, [] {
    const Ref<PlayUIManager>& older = Game().PlayUIManager_;
    if (older && IsShown(older->FriendUIContainer_)) older->FriendUIContainer_->SetListItem();
});
void FriendUIContainer::GetFriendListResult() {
    constexpr uint32_t Fresh = 600;
    RefreshTime = Game().GetTImestampNowRealTime() + Fresh;
    SetListItem();
}

// --- The list

List<std::pair<uint32_t, std::shared_ptr<FriendData_New>>> FriendUIContainer::PeopleOfTab() const {
    const GameMain& game = Game();
    List<std::pair<uint32_t, std::shared_ptr<FriendData_New>>> people;
    const auto take = [&people](const People& list) {
        for (const uint32_t unique : FriendLists::InOrder(list)) people.Add({unique, list.Get(unique)});
    };
    switch (enum_FriendTab) {
    case FriendTab::Friend: take(game.dic_Friend_New); break;
    case FriendTab::Request:
        take(game.dic_FriendRequest_New);
        take(game.dic_FriendAccept_New);
        break;
    case FriendTab::Alert: take(game.dic_Alert_New); break;
    }
    return people;
}
void FriendUIContainer::ShowCounts() {
    using namespace FriendLists;
    const GameMain& game = Game();
    const auto show = [this](const char* add, const char* label, int count, int most) {
        Text_Add->SetText(Words(add));
        Text_FriendCnt->SetText(OfMost(Words(label), count, most));
    };
    switch (enum_FriendTab) {
    case FriendTab::Friend:
        return show("FriendUIContainer.SetFriendList.110.25", "FriendUIContainer.SetFriendList.111.31",
                    game.dic_Friend_New.Count(), MostFriends);
    case FriendTab::Request:
        Text_RequestedCnt->SetText(
            OfMost(Words("FriendUIContainer.SetRequestList.165.34"), game.dic_FriendAccept_New.Count(), MostRequests));
        return show("FriendUIContainer.SetRequestList.148.25", "FriendUIContainer.SetRequestList.163.31",
                    game.dic_FriendRequest_New.Count(), MostRequests);
    case FriendTab::Alert:
        return show("FriendUIContainer.SetAlertList.216.25", "FriendUIContainer.SetAlertList.218.31",
                    game.dic_Alert_New.Count(), MostWatched);
    }
}
void FriendUIContainer::SetListItem() {
    FriendClickedConClose();
    const bool isRequests = enum_FriendTab == FriendTab::Request;
    ShowPart(Text_RequestedCnt, isRequests);
    ShowCounts();
    Text_Nobody->SetText(Words("UI.FRIEND.NOBODY") +
                         (enum_FriendTab == FriendTab::Alert ? "\n" + Words("UI.FRIEND.WATCH.EXPLAIN") : ""));
    const auto people = PeopleOfTab();
    ShowRows(ListItem_Friend, people.Count(), [&](int i, ListItem_OlderFriend& row) {
        const auto& [unique, known] = people[i];
        const Look look = LookOf(*known, enum_FriendTab);
        row.uCUnique = unique;
        row.ReqeustType = isRequests ? known->byType : 0;
        row.Background->SetSpriteName(look.Background);
        row.Text_Name->SetText(known->strName);
        row.Text_LoginTime->SetText(look.State);
        ShowOlderJob(row.Image_JobIcon, known->job);
        ShowPart(row._obj_Badge_Parent_ListItem, look.HasBadge);
    });
}

std::string FriendUIContainer::GetLogoutPassedTime(uint32_t uLogoutTime) {
    return LeftAgoText(uLogoutTime, "FriendUIContainer.GetLogoutPassedTime.352.25");
}

static const int olderFriendsAreRenamed = PeopleNews::Renamed.Add([](const SP_ChangeUserAppear&) {
    const Ref<PlayUIManager>& older = Game().PlayUIManager_;
    if (older && older->FriendUIContainer_) older->FriendUIContainer_->UpdateList();
});
void FriendUIContainer::UpdateList() {
    if (Object().ActiveSelf()) SetListItem();
}

// --- The menu

FriendUIContainer::Menu FriendUIContainer::MenuOf(int requestType) const {
    const GameMain& game = Game();
    switch (enum_FriendTab) {
    case FriendTab::Friend: return {game.dic_Friend_New, {Party, Whisper, Remove}};
    case FriendTab::Alert: return {game.dic_Alert_New, {Unwatch}};
    case FriendTab::Request: break;
    }
    if (requestType == FriendInfo::AskedByPlayer) return {game.dic_FriendRequest_New, {Cancel}};
    return {game.dic_FriendAccept_New, {Accept, Reject}};
}

void ListItem_OlderFriend::ClickBg() {
    Game().PlayUIManager_->FriendUIContainer_->SelectedFriend(uCUnique, this);
}
void FriendUIContainer::SelectedFriend(uint32_t unique, const Ref<ListItem_OlderFriend>& listItem) {
    const Menu menu = MenuOf(listItem->ReqeustType);
    const bool bFriendClickedCon = menu.Where.Contains(unique); // whether the menu opens
    if (!bFriendClickedCon) return FriendClickedConClose();
    for (int i = 0; i < FriendClickedBtn.Count(); ++i) ShowPart(FriendClickedBtn[i], menu.Offered.Contains(i));
    Game().PlayUIManager_->CloseWithNextTap(*this, "FriendClickedConClose");
    uClickedFriendUnique = unique;
    MoveMark(Image_Selected, &listItem->Object(), &Object());
    ShowPart(FriendClickedCon, true);
}
void FriendUIContainer::FriendClickedConClose() {
    MoveMark(Image_Selected, nullptr, &Object());
    ShowPart(FriendClickedCon, false);
}

void FriendUIContainer::Request(const People& list, int kind) {
    if (const auto known = list.Get(uClickedFriendUnique))
        Game().networkMain->FriendOrAlert(known->strName, kind, uClickedFriendUnique);
    else
        FriendClickedConClose();
}
void FriendUIContainer::ClickFriendDel() {
    Request(Game().dic_Friend_New, ToInt(enum_FriendOrAlert::Remove_Friend));
}
void FriendUIContainer::ClickRequestAccept() {
    Request(Game().dic_FriendAccept_New, ToInt(enum_FriendOrAlert::AcceptFriend));
}
void FriendUIContainer::ClickRequestReject() {
    Request(Game().dic_FriendAccept_New, ToInt(enum_FriendOrAlert::Reject_Friend));
}
void FriendUIContainer::ClickRequestCancel() {
    Request(Game().dic_FriendRequest_New, ToInt(enum_FriendOrAlert::Revelse_RequestFirend));
}
void FriendUIContainer::ClickAlertDel() {
    Request(Game().dic_Alert_New, ToInt(enum_FriendOrAlert::RemoveAlert));
}
void FriendUIContainer::ClickParty() {
    if (const auto known = Game().dic_Friend_New.Get(uClickedFriendUnique))
        InviteToParty(known->strName, "FriendUIContainer.ClickParty.429.77", "FriendUIContainer.ClickParty.439.73");
    else
        FriendClickedConClose();
}
void FriendUIContainer::ClickWhisper() {
    const auto known = Game().dic_Friend_New.Get(uClickedFriendUnique);
    if (!known) return FriendClickedConClose();
    Game().networkMain->SendGetWhisperUnique(known->strName);
    if (known->uLogoutTime == 0) Close(); // the chat opens in place of this window
}

// --- Adding a player by name

void FriendUIContainer::ClickAdd() {
    const bool isWatch = enum_FriendTab == FriendTab::Alert;
    const Ref<ConfirmManager_Request> dialog = Game().PlayUIManager_->ConfirmManager_Request_;
    dialog->Object().SetActive(true);
    dialog->SetConfirm(ToInt(isWatch ? enum_FriendOrAlert::AddAlert : enum_FriendOrAlert::RequestFriend),
                       isWatch ? Words("FriendUIContainer.ClickAdd.369.82")
                               : Words("FriendUIContainer.ClickAdd.365.82"),
                       Words(isWatch ? "FriendUIContainer.ClickAdd.369.90" : "FriendUIContainer.ClickAdd.365.90"),
                       {this, &FriendUIContainer::Add_ConfirmRecive}, "");
    if (isWatch) dialog->Text_Note->SetText(Words("UI.FRIEND.WATCH.EXPLAIN"));
}

void FriendUIContainer::Add_ConfirmRecive(bool bConfirm, int type, const std::string& name) {
    if (!bConfirm) return;
    const GameMain& game = Game();
    const auto refuse = [](const char* key) { OlderNotice(Words(key)); };
    const auto has = [&](const People& list) { return FriendLists::Find(list, name) != 0; };
    const bool isOwn = EqualsIgnoreCase(name, game._FieldObjectManage->GetMyPC()->userName);
    switch (static_cast<enum_FriendOrAlert>(type)) {
    case enum_FriendOrAlert::AddAlert:
        if (isOwn) return refuse("FriendUIContainer.Add_ConfirmRecive.410.78");
        break;
    case enum_FriendOrAlert::RequestFriend:
        if (isOwn) return refuse("FriendUIContainer.Add_ConfirmRecive.385.82");
        if (has(game.dic_Friend_New)) return refuse("FriendUIContainer.Add_ConfirmRecive.393.86");
        if (has(game.dic_FriendRequest_New)) return refuse("FriendUIContainer.Add_ConfirmRecive.402.86");
        break;
    default: break;
    }
    game.networkMain->FriendOrAlert(name, type);
}
