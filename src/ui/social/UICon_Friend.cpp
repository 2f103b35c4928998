/*
 * Shows one list of people at a time, chosen by CurType, out of dictionaries that live in Game().
 * ClickTextTab sets CurType and the rest reads it: ShowList takes the ordered keys into
 * _list_CurDic_Key, and SetListItem looks each person up again by key when a row is drawn.
 * Handlers registered at start-up call UiUpdate, UpdatePopup or Badge_Update when something
 * changes elsewhere. Adding by name runs through ClickAddButton, AddFriendResult and AddToList,
 * which hands the name to the interaction class that fits the open tab.
 */
#include "ui/social/UICon_Friend.h"

#include "engine/ui/InputField.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/PeopleNews.h"
#include "game/records/SocialRecords.h"
#include "game/rules/FriendLists.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "ui/chat/UICon_UserCommunication.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/hud/MenuDot.h"
#include "ui/social/InteractUser.h"
#include "ui/social/ListItem_Friend.h"

COMPONENT(UICon_Friend, UICon,
          FIELDS(Text_FriendType, Obj_MainTabSelected, _obj_Badge_Parent_MainTab, Obj_Badge_Accept, _obj_SubTap,
                 Tr_ListCon, _infinitScroll, Obj_NoneList_Text, Text_CurLoginUserNum, Text_AddList, _obj_AddListObj,
                 _Text_AddListObj_Title, _Text_AddListObj_Note, InputField_AddList, UICon_Comunication),
          ACTIONS(ClickTextTab, ClickAddButton, AddFriendResult, Close))

static const bool friendsHaveDots = WindowKinds::RefreshesWith<UICon_Friend>(
    Refresh::Badges, enum_UICon::UICon_Friend, [](UICon_Friend& window) { window.Badge_Update(); });
static const bool friendsFollow = WindowKinds::RefreshesWith<UICon_Friend>(
    Refresh::People, enum_UICon::UICon_Friend, [](UICon_Friend& window) { window.UiUpdate(); });
// A change of the party only touches what the popup offers, so the list is left alone.
static const bool friendsOffersFollow = WindowKinds::RefreshesWith<UICon_Friend>(
    Refresh::Party, enum_UICon::UICon_Friend, [](UICon_Friend& window) { window.UpdatePopup(); });
// This dot and those in Badge_Update rest on the same test, so a change to one has to be made in
// the other too.
static const MenuDot friendsDot{
    {.Places = {&BadgeManager_New::_obj_Badge_Friend, &BadgeManager_New::_obj_Badge_Menu_Friend},
     .Window = enum_UICon::UICon_Friend,
     .IsLit = [] { return !Game().dic_FriendAccept_New.Empty(); }}};

using Kind = enum_FriendType;

namespace {
// Keeps all that differs between the tabs in one row each. People is a pointer to a member of the
// game state, which CurList applies to Game(); it is null where there is no list to show.
struct PeopleTab {
    Kind Type;
    decltype(&SocialState::dic_Friend_New) People;
    const char *ToAdd, *WhenEmpty; // what the button for adding says, and what stands in place of an empty list
    bool IsOfFriends = false;      // one of the three that the tab of all friends leads to
};
constexpr PeopleTab peopleTabs[]{
    {Kind::CurFriend, &SocialState::dic_Friend_New, "UI.UICon.Friend.Add.Friend.1", "UI.UICon.Friend.None.Friend",
     true},
    {Kind::Request_Friend, &SocialState::dic_FriendRequest_New, "UI.UICon.Friend.Add.Friend.1",
     "UI.UICon.Friend.None.Call", true},
    {Kind::Accept_Friend, &SocialState::dic_FriendAccept_New, "UI.UICon.Friend.Add.Friend.1",
     "UI.UICon.Friend.None.Call", true},
    {Kind::Alert, &SocialState::dic_Alert_New, "UI.UICon.Friend.Add.Enemy.1", "UI.UICon.Friend.None.Enemy"},
    {Kind::Block, &SocialState::dic_BlockUser_Friend, "UI.UICon.Friend.Add.Block.1", "UI.UICon.Friend.None.Block"},
    {Kind::Null, nullptr, "UI.UICon.Friend.Add.Friend.1", "UI.UICon.Friend.None.List"}, // no tab is open yet
};
// A new kind needs its own row in the table, because the result of the search is dereferenced
// without a test for the end. ClickTextTab turns FriendTap into CurFriend before storing it, so
// the one kind without a row is not looked up.
const PeopleTab& TabOf(Kind type) { // has every kind but FriendTap, which stands for CurFriend
    return *std::ranges::find(peopleTabs, type, &PeopleTab::Type);
}
} // namespace

// The result points into the live dictionary, not to a copy, so callers fetch it anew each time
// instead of keeping it.
const UICon_Friend::People* UICon_Friend::CurList() const {
    const auto people = TabOf(CurType).People;
    return people ? &(Game().*people) : nullptr;
}
bool UICon_Friend::IsFriendType() const {
    return TabOf(CurType).IsOfFriends;
}

void UICon_Friend::Open() {
    if (Object().ActiveInHierarchy()) return Close();
    UICon::Open();
    // Close does not put away the box for adding, so it is hidden here.
    ShowPart(_obj_AddListObj, false);
    UIManager::instance->CloseOthersAtLeft(enum_UICon::UICon_Friend);
    ClickTextTab(Kind::FriendTap);
    Badge_Update();
    if (UICon_Comunication) UICon_Comunication->Close();
}

void UICon_Friend::Close() {
    UICon::Close();
    if (UICon_Comunication) UICon_Comunication->Close();
}

// --- The lists

void UICon_Friend::ClickTextTab(Kind type) {
    // Has to come first, since IsFriendType, ShowList and the texts below all read CurType.
    CurType = type == Kind::FriendTap ? Kind::CurFriend : type;
    PaintTabs(Text_FriendType, Obj_MainTabSelected, ToInt(CurType));
    if (IsFriendType()) { // the tab of all friends stays marked above their own three tabs
        // Has to follow PaintTabs, which is given the index of a single tab and knows nothing of
        // this second mark.
        PaintTab(Text_FriendType[ToInt(Kind::FriendTap)], true);
        Obj_MainTabSelected[ToInt(Kind::FriendTap)]->SetActive(true);
    }
    ShowPart(_obj_SubTap, IsFriendType());
    // Negative offsets pull the upper right corner inwards: 20 from the right, and 130 from the
    // top with the row of three tabs or 80 without it.
    Tr_ListCon->SetOffsetMax({-20, IsFriendType() ? -130.f : -80.f}); // below the tabs that are shown
    ShowList();
    SetBotText();
    On_ListItemChange();
}

// The keys are a snapshot, and the row numbers given to SetListItem are indexes into it. It must
// be taken again when the dictionary gains or loses somebody. Before a tab is chosen it is empty.
void UICon_Friend::ShowList() {
    const People* people = CurList();
    _list_CurDic_Key = people ? FriendLists::InOrder(*people) : List<uint32_t>();
    _infinitScroll->ScrollListSet(_list_CurDic_Key.Count());
}

void UICon_Friend::SetListItem(int listArr, const Ref<ListItem>& listItem, bool /*bData*/, int /*type*/) {
    const Ref<ListItem_Friend> row = listItem.As<ListItem_Friend>();
    if (!row) return;
    const People* people = CurList();
    // A row beyond the snapshot looks up key 0, and a person may have left the dictionary since it
    // was taken. Where nobody is found, the row is emptied.
    const uint32_t key = _list_CurDic_Key.Has(listArr) ? _list_CurDic_Key[listArr] : 0;
    const std::shared_ptr<FriendData_New> known = people ? people->Get(key) : nullptr;
    if (known)
        row->Set(CurType, *known, key);
    else
        row->NullTolistItem();
}

void UICon_Friend::ClickListItem(const Ref<ListItem_Friend>& row) {
    if (UICon_Comunication) UICon_Comunication->Open(row->uCUnique, row->_CharName);
}

void UICon_Friend::UiUpdate() {
    // ShowList starts from the top, so the line is saved before it and set again after it;
    // otherwise the player would lose his place at each change.
    const int line = _infinitScroll->SaveLine();
    ShowList();
    _infinitScroll->SetLine(line);
    SetBotText();
    Badge_Update();
    On_ListItemChange();
    UpdatePopup();
}
void UICon_Friend::UpdatePopup() {
    if (UICon_Comunication && IsShown(UICon_Comunication->_obj_CommunicationUser)) UICon_Comunication->SetText();
}

static const int friendsAreRenamed = PeopleNews::Renamed.Add([](const SP_ChangeUserAppear&) {
    if (const auto friends = UIManager::instance->Find<UICon_Friend>(enum_UICon::UICon_Friend)) friends->UpdateList();
});
// Redraws the rows from the keys already taken, so their order stays as it was at the last
// ShowList.
void UICon_Friend::UpdateList() {
    if (Object().ActiveSelf()) _infinitScroll->RefreshListItem(true);
}

void UICon_Friend::Badge_Update() {
    const bool isAsked = !Game().dic_FriendAccept_New.Empty();
    ShowPart(_obj_Badge_Parent_MainTab, isAsked);
    ShowPart(Obj_Badge_Accept, isAsked);
}

void UICon_Friend::SetBotText() {
    int count = 0, isThere = 0;
    if (const People* people = CurList()) {
        count = people->Count();
        // With 3 of 12 friends there, isThere ends at 3 and count at 12. The tab of the blocked
        // ones uses count alone, against the room there is.
        for (const auto& [unique, known] : *people) isThere += known->IsThere();
    }
    Text_CurLoginUserNum->SetText(CurType == Kind::Block
                                      ? GameMain::GetAutoTranslate("UICon_Friend.SetBotText.460.34") + " " +
                                            PlacesText(count, FriendLists::Room::Blocked)
                                      : GameMain::GetAutoTranslate("UICon_Friend.SetBotText.468.34") + " " +
                                            OutOfText(isThere, count));
    // Both tabs have the same button text in the table as that of the friends, and they can be
    // seen only while one of the three is open, so the text set before still fits.
    if (CurType == Kind::Request_Friend || CurType == Kind::Accept_Friend) return;
    if (InputField_AddList->Placeholder) InputField_AddList->Placeholder->SetText(Words("UI.UICon.Friend.Add.Name"));
    Text_AddList->SetText(Words(TabOf(CurType).ToAdd));
}

void UICon_Friend::On_ListItemChange() {
    // Reads the keys, so it must run after ShowList.
    ShowPart(Obj_NoneList_Text, _list_CurDic_Key.Empty());
    WriteText(Obj_NoneList_Text, Words(TabOf(CurType).WhenEmpty));
}

// --- Adding by name

void UICon_Friend::ClickAddButton() {
    // Without a tab there is no list to add to, and AddToList would match none of its cases.
    if (CurType == Kind::Null) return;
    _Text_AddListObj_Title->SetText(Words(TabOf(CurType).ToAdd));
    _Text_AddListObj_Note->SetText(CurType == Kind::Alert ? Words("UI.FRIEND.WATCH.EXPLAIN") : "");
    Play_Sound("Sound_UI_Open");
    ShowPart(_obj_AddListObj, true);
    // The name from the last try is wiped on opening, since AddFriendResult leaves it in the
    // field.
    InputField_AddList->SetText("");
}

// bResult is the player's answer to the box, not that of the server: true passes the name on,
// false only closes the box.
void UICon_Friend::AddFriendResult(bool bResult) {
    Play_Sound(bResult ? "Sound_UI_Confirm" : "Sound_UI_Cancle");
    if (bResult) AddToList(InputField_AddList->GetText());
    ShowPart(_obj_AddListObj, false);
}
// At most one of the three tests holds, so a name goes to one list. Nothing is put into the rows
// here; UiUpdate fills them when a refresh of people arrives.
void UICon_Friend::AddToList(const std::string& name) {
    if (IsFriendType()) StrageClass_InteractUser_Friend(name).ClickRequestFriend();
    // A name that is blocked already is released.
    if (CurType == Kind::Block) StrageClass_InteractUser_Block(name).ClickButton();
    if (CurType == Kind::Alert) SttrageClass_InteractUser_Alter(name, 0).ClickAddAlert();
}
