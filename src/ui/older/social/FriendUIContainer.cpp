/*
 * Shows friends, friend requests and watched players in three tabs, and sends the player's choices
 * about them to the server. PageOf describes each tab as data, and the list, the menu and the
 * dialog for adding somebody all read that description instead of telling tabs apart themselves.
 * The people are kept in Game(): a tab draws them at once while they are fresh and otherwise asks
 * the server, and news about people redraws a visible page. Pressing a row stores the person's
 * number, which the menu's actions look up again before they send anything.
 */
#include "ui/older/social/FriendUIContainer.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/PeopleNews.h"
#include "game/records/SocialRecords.h"
#include "game/rules/FriendLists.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Social.h"
#include "protocol/enums/Social.h"
#include "requests/NetworkMain.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UICon.h"
#include "ui/login/LoginDialogs.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/social/PlayerLists.h"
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
    const char* State; // the key of how a request stands; of others, that he is in the game
    bool HasBadge = false;
};
// The tab of requests mixes both directions, and byType tells them apart. Those that the player
// sent look plain; those that he received get a dot, as they wait for his answer.
Look LookOfRequest(const FriendData_New& known) {
    if (known.byType == FriendInfo::AskedByPlayer)
        return {ButtonPicture::OlderPlain, "FriendUIContainer.SetListItem_Request.185.44"};
    return {"Button_08", "FriendUIContainer.SetListItem_Request.196.44", true};
}
Look LookOfFriend(const FriendData_New& known) {
    return {known.IsThere() ? ButtonPicture::OlderGolden : ButtonPicture::OlderDark,
            "FriendUIContainer.SetListItem_Friend.130.44"};
}
Look LookOfWatched(const FriendData_New& known) {
    return {known.IsThere() ? ButtonPicture::OlderRed : ButtonPicture::OlderDark,
            "FriendUIContainer.SetListItem_Alert.237.44"};
}

// What a tab is about.
struct Page {
    // Refers to the game's own list and doesn't copy it, so a Page is made anew by PageOf wherever
    // one is needed.
    const FriendLists::People& Listed;
    const FriendLists::People* Asking = nullptr; // a second list below it, of players who ask this one
    int Most = 0;                                // so many fit in the list
    const char* Count = nullptr;                 // the text before their number
    // Lets SetListItem draw a row without knowing which tab it belongs to.
    Look (*LookOf)(const FriendData_New& known) = nullptr;
    // For people in Listed only; MenuOf gives those in Asking a menu of their own.
    List<int> Offered; // in the menu for one of them: each a FriendUIContainer::Choice

    const char* Add = nullptr;                           // the caption of the button for adding somebody
    enum_FriendOrAlert Adding{};                         // what it asks the server for
    const char *Title = nullptr, *Placeholder = nullptr; // of the dialog that asks for his name
    const char* Explained = nullptr;                     // what the list is good for, unless everybody knows
};
Page PageOf(FriendTab tab) {
    using Window = FriendUIContainer;
    const GameMain& game = Game();
    switch (tab) {
    case FriendTab::Request:
        // The named fields have to stay in the order in which Page declares them, or this doesn't
        // compile.
        return {.Listed = game.dic_FriendRequest_New,
                .Asking = &game.dic_FriendAccept_New,
                .Most = FriendLists::Room::Requests,
                .Count = "FriendUIContainer.SetRequestList.163.31",
                .LookOf = LookOfRequest,
                .Offered = {Window::Cancel},
                .Add = "FriendUIContainer.SetRequestList.148.25",
                .Adding = enum_FriendOrAlert::RequestFriend,
                .Title = "FriendUIContainer.ClickAdd.365.82",
                .Placeholder = "FriendUIContainer.ClickAdd.365.90"};
    case FriendTab::Alert:
        return {.Listed = game.dic_Alert_New,
                .Most = FriendLists::Room::Watched,
                .Count = "FriendUIContainer.SetAlertList.218.31",
                .LookOf = LookOfWatched,
                .Offered = {Window::Unwatch},
                .Add = "FriendUIContainer.SetAlertList.216.25",
                .Adding = enum_FriendOrAlert::AddAlert,
                .Title = "FriendUIContainer.ClickAdd.369.82",
                .Placeholder = "FriendUIContainer.ClickAdd.369.90",
                .Explained = "UI.FRIEND.WATCH.EXPLAIN"};
    // Friends are also the fallback: a number that is no FriendTab, which ClickTab would cast
    // without a test, ends up here too.
    case FriendTab::Friend: break;
    }
    // Adding somebody sends the same kind of request as on the tab of requests, hence the same
    // texts for the dialog.
    return {.Listed = game.dic_Friend_New,
            .Most = FriendLists::Room::Friends,
            .Count = "FriendUIContainer.SetFriendList.111.31",
            .LookOf = LookOfFriend,
            .Offered = {Window::Party, Window::Whisper, Window::Remove},
            .Add = "FriendUIContainer.SetFriendList.110.25",
            .Adding = enum_FriendOrAlert::RequestFriend,
            .Title = "FriendUIContainer.ClickAdd.365.82",
            .Placeholder = "FriendUIContainer.ClickAdd.365.90"};
}

// A label with a count and the highest count. The label's text ends with an opening bracket.
std::string OfMost(const std::string& label, int count, int most) {
    return label + PlacesText(count, most, OutOf::Tight) + ")";
}
} // namespace

// --- Tabs

void FriendUIContainer::FriendOpen() {
    LendTopBar(TitleContainer);
    MainTab(FriendTab::Friend);
}
void FriendUIContainer::Close() {
    // The counterpart of the call in FriendOpen, which lent the title of this page.
    LendTopBar(nullptr);
    UICon::GoOutOfView(Object());
}
void FriendUIContainer::ClickTab(int tab) {
    MainTab(static_cast<FriendTab>(tab));
}
void FriendUIContainer::MainTab(FriendTab tab) {
    enum_FriendTab = tab;
    PaintTabs(Image_Tab, ToInt(tab));
    // RefreshTime is the last moment at which the lists still count as fresh. Until then, changing
    // tabs costs no request.
    if (RefreshTime >= Game().GetTImestampNowRealTime()) return SetListItem();
    Requests::Ask(
        *this, [] { Game().networkMain->GetFriendList(); },
        [this](RequestEnd how) {
            // Only a real answer makes the lists fresh; after any other end, the next press on a
            // tab asks again. Nothing is drawn here, as that is left to UpdateList, which follows
            // the news about people.
            if (how == RequestEnd::Answered) GetFriendListResult();
        });
}
void FriendUIContainer::GetFriendListResult() {
    constexpr uint32_t Fresh = 600;
    // If the answer comes at 1000, the lists are fresh up to and including 1600, and a press at
    // 1601 asks again.
    RefreshTime = Game().GetTImestampNowRealTime() + Fresh;
}

// The news can come while there is no older interface or no page in it, so both are tested.
static void ShowOlderFriendsAnew() {
    const Ref<PlayUIManager>& older = Game().PlayUIManager_;
    if (older && older->FriendUIContainer_) older->FriendUIContainer_->UpdateList();
}
// This and the next variable exist for their initialisers, which register the handler: one for
// changes in the lists, one for changed names.
static const bool olderFriendsFollow = News::Hears(Refresh::People, ShowOlderFriendsAnew);
static const int olderFriendsAreRenamed =
    PeopleNews::Renamed.Add([](const SP_ChangeUserAppear&) { ShowOlderFriendsAnew(); });
void FriendUIContainer::UpdateList() {
    // A hidden page can skip the redraw, because the lists are in Game() and not in the rows.
    if (Object().ActiveSelf()) SetListItem();
}

// --- The list

List<std::pair<uint32_t, std::shared_ptr<FriendData_New>>> FriendUIContainer::PeopleOfTab() const {
    List<std::pair<uint32_t, std::shared_ptr<FriendData_New>>> people;
    const auto take = [&people](const People& list) {
        // InOrder gives only the numbers in the order to show; each is paired with its record
        // here, so that a row can keep the number.
        for (const uint32_t unique : FriendLists::InOrder(list)) people.Add({unique, list.Get(unique)});
    };
    const Page page = PageOf(enum_FriendTab);
    take(page.Listed);
    // The second list follows the first, so the requests that the player sent stand above those
    // that he received.
    if (page.Asking) take(*page.Asking);
    return people;
}
void FriendUIContainer::SetListItem() {
    // The menu and its mark belong to a row, and after the redraw that row may show somebody else.
    FriendClickedConClose();
    const Page page = PageOf(enum_FriendTab);
    Text_Add->SetText(Words(page.Add));
    // Counts only Listed. Asking has its own label below, measured against the same highest count.
    Text_FriendCnt->SetText(OfMost(Words(page.Count), page.Listed.Count(), page.Most));
    ShowPart(Text_RequestedCnt, page.Asking != nullptr);
    if (page.Asking)
        Text_RequestedCnt->SetText(
            OfMost(Words("FriendUIContainer.SetRequestList.165.34"), page.Asking->Count(), page.Most));
    Text_Nobody->SetText(Words("UI.FRIEND.NOBODY") + (page.Explained ? "\n" + Words(page.Explained) : ""));
    const auto people = PeopleOfTab();
    ShowRows(ListItem_Friend, people.Count(), [&](int i, ListItem_OlderFriend& row) {
        const auto& [unique, known] = people[i];
        const Look look = page.LookOf(*known);
        row.uCUnique = unique;
        // MenuOf needs this to tell the two directions of a request apart. On the other tabs it is
        // 0 and has no effect.
        row.ReqeustType = page.Asking ? known->byType : 0;
        row.Background->SetSpriteName(look.Background);
        PlayerLists::ShowPerson({known->strName, known->IsThere(), known->uLogoutTime}, row.Text_Name,
                                row.Text_LoginTime, {look.State, GetLogoutPassedTime});
        // Has to follow ShowPerson, as it replaces the text written there: for a request it
        // matters who asked, not when the person was last in the game.
        if (page.Asking) row.Text_LoginTime->SetText(Words(look.State));
        ShowOlderJob(row.Image_JobIcon, known->job);
        // Called for rows without a dot as well, so that one which showed a received request
        // before doesn't keep it.
        ShowPart(row._obj_Badge_Parent_ListItem, look.HasBadge);
    });
}

std::string FriendUIContainer::GetLogoutPassedTime(uint32_t uLogoutTime) {
    return LeftAgoText(uLogoutTime, "FriendUIContainer.GetLogoutPassedTime.352.25");
}

// --- The menu

FriendUIContainer::Menu FriendUIContainer::MenuOf(int requestType) const {
    const Page page = PageOf(enum_FriendTab);
    // On the tab of requests, a row that isn't AskedByPlayer gets Accept and Reject and is looked
    // up in Asking; one that is gets Cancel and is looked up in Listed. The other tabs have no
    // Asking, so they use their own choices whatever the type.
    const bool isAsked = page.Asking && requestType != FriendInfo::AskedByPlayer;
    if (isAsked) return {*page.Asking, {Accept, Reject}};
    return {page.Listed, page.Offered};
}

void ListItem_OlderFriend::ClickBg() {
    Game().PlayUIManager_->FriendUIContainer_->SelectedFriend(uCUnique, this);
}
void FriendUIContainer::SelectedFriend(uint32_t unique, const Ref<ListItem_OlderFriend>& listItem) {
    const Menu menu = MenuOf(listItem->ReqeustType);
    // The person may have left the list since the row was drawn; then an open menu is closed
    // instead.
    const bool bFriendClickedCon = menu.Where.Contains(unique); // whether the menu opens
    if (!bFriendClickedCon) return FriendClickedConClose();
    // A button's place in FriendClickedBtn is its Choice, so the layout has to keep the buttons in
    // the order of that enum.
    for (int i = 0; i < FriendClickedBtn.Count(); ++i) ShowPart(FriendClickedBtn[i], menu.Offered.Contains(i));
    // The method is named by a string, which has to change along with the method's name.
    Game().PlayUIManager_->CloseWithNextTap(*this, "FriendClickedConClose");
    uClickedFriendUnique = unique;
    MoveMark(Image_Selected, &listItem->Object(), &Object());
    ShowPart(FriendClickedCon, true);
}
// Leaves uClickedFriendUnique as it is, because AcceptError still reads it after the menu has
// closed.
void FriendUIContainer::FriendClickedConClose() {
    MoveMark(Image_Selected, nullptr, &Object());
    ShowPart(FriendClickedCon, false);
}

// Looks the person up again, since he may have left the list while the menu was open; then nothing
// is sent and the menu closes. After sending, the menu stays until SetListItem redraws the list.
void FriendUIContainer::Request(const People& list, int kind) {
    if (const auto known = list.Get(uClickedFriendUnique))
        Game().networkMain->FriendOrAlert(known->strName, kind, uClickedFriendUnique);
    else
        FriendClickedConClose();
}
void FriendUIContainer::ClickFriendDel() {
    Request(Game().dic_Friend_New, ToInt(enum_FriendOrAlert::Remove_Friend));
}
// Accepting and rejecting search the players who ask this one, while cancelling searches those
// whom he has asked.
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
void FriendUIContainer::AcceptError() {
    // Takes the request last chosen in the menu out of the local list. The news goes out only if
    // it was still there, and it also brings UpdateList to redraw this page.
    if (Game().dic_FriendAccept_New.Remove(uClickedFriendUnique)) News::Tell(Refresh::People);
}
// Only the tab of friends offers this and whispering, so both search just that list. The name is
// read from the record at the time of the press, so a changed name is used.
void FriendUIContainer::ClickParty() {
    if (const auto known = Game().dic_Friend_New.Get(uClickedFriendUnique))
        InviteToParty(known->strName, "FriendUIContainer.ClickParty.429.77", "FriendUIContainer.ClickParty.439.73");
    else
        FriendClickedConClose();
}
void FriendUIContainer::ClickWhisper() {
    if (const auto known = Game().dic_Friend_New.Get(uClickedFriendUnique))
        Game().networkMain->SendGetWhisperUnique(known->strName);
    else
        FriendClickedConClose();
}

// --- Adding a player by name

void FriendUIContainer::ClickAdd() {
    const Page page = PageOf(enum_FriendTab);
    const Ref<ConfirmManager_Request> dialog = Game().PlayUIManager_->ConfirmManager_Request_;
    UICon::ComeIntoView(dialog->Object());
    // The kind of request travels through the dialog as a number and comes back as the type in
    // Add_ConfirmRecive, so the answer doesn't depend on the tab that is open by then.
    dialog->SetConfirm(ToInt(page.Adding), Words(page.Title), Words(page.Placeholder),
                       {this, &FriendUIContainer::Add_ConfirmRecive}, "");
    if (page.Explained) dialog->Text_Note->SetText(Words(page.Explained));
}

// Refuses here what the lists at hand already rule out, with a notice for each reason, and sends
// the rest to the server.
void FriendUIContainer::Add_ConfirmRecive(int type, const std::string& name) {
    const GameMain& game = Game();
    const auto refuse = [](const char* key) { OlderNotice(Words(key)); };
    // Find gives the number of the player with that name, or 0 if the list has none.
    const auto has = [&](const People& list) { return FriendLists::Find(list, name) != 0; };
    // Case is ignored, so typing "anna" is refused for a character named "Anna".
    const bool isOwn = EqualsIgnoreCase(name, OwnCharacter()->userName);
    switch (static_cast<enum_FriendOrAlert>(type)) {
    case enum_FriendOrAlert::AddAlert:
        // For watching, only the player's own name is refused here; any other is left to the
        // server.
        if (isOwn) return refuse("FriendUIContainer.Add_ConfirmRecive.410.78");
        break;
    case enum_FriendOrAlert::RequestFriend:
        // Each refusal returns, so the player gets one notice, for the first reason that applies:
        // his own name, a friend, then a request already sent.
        if (isOwn) return refuse("FriendUIContainer.Add_ConfirmRecive.385.82");
        if (has(game.dic_Friend_New)) return refuse("FriendUIContainer.Add_ConfirmRecive.393.86");
        if (has(game.dic_FriendRequest_New)) return refuse("FriendUIContainer.Add_ConfirmRecive.402.86");
        break;
    default: break;
    }
    // Request also passes the person's number, but here only the typed name is known.
    game.networkMain->FriendOrAlert(name, type);
}
