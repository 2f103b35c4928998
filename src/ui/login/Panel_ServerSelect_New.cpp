/*
 * Shows the servers known to SelectServerManager in a tabbed list and turns a pressed row into the
 * chosen server. Opening the list and pressing a tab both end in ShowTab, which hides the rows,
 * fills them again from m_dicServerInfo and passes a matching row to ServerSelect. The choice is
 * kept in SelectedServerID and handed to the manager by Choose, so both speak of the same server.
 * OfflineCheck stands before connecting and closing: it may ask a question first, and the answer
 * leads to ClickConnect or SeverReset. Screen reads LoginUIMnanger::instance, so that must exist
 * before the list is opened.
 */
#include "ui/login/Panel_ServerSelect_New.h"

#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"
#include "game/texts/ServerText.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/enums/LoginAnswers.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/SelectionFrames.h"
#include "ui/framework/Tabs.h"
#include "ui/hud/dialogs/StartDialogs.h"
#include "ui/login/LoginUIMnanger.h"
#include "ui/login/Panel_ServerSelect.h"

COMPONENT(ListItem_ServerSelect, Component,
          FIELDS(Text_ServerName, Text_ServerState, Text_CharCnt, Image_ServerState, CannotCreateCharCon, NewServerCon,
                 WorldCastle, OfflineCon, EventCon),
          ACTIONS(ClickSelect))
COMPONENT(Panel_ServerSelect_New, Component,
          FIELDS(Text_ServerType, Obj_ServerSelected, ListItem_ServerSelect, Image_Selected, Button_Type1_Connect,
                 Text_LastConnect),
          ACTIONS(ClickServerType, OfflineCheck, ClickByWorld, Close))

struct ServerStateLook {
    const char *Name, *Colour, *Invitation;
};
// A state without a case of its own gets the look of Free, so there is a result for any byte. The
// looks are static, so the returned reference stays valid.
static const ServerStateLook& LookOf(uint8_t state) {
    static constexpr const char* PleaseTouch = "SYSTEM.REQUEST.TouchPlease";
    static constexpr ServerStateLook Free{"UI.SERVER.STATE.1", "#00ff00", PleaseTouch};
    static constexpr ServerStateLook Busy{"UI.SERVER.STATE.2", "#FBCB01", PleaseTouch};
    static constexpr ServerStateLook Crowded{"UI.SERVER.STATE.3", "#F53301", "SYSTEM.LOGIN.SERVERState_MaxUserPool"};
    static constexpr ServerStateLook Closed{"UI.SERVER.STATE.4", "#ABABAB", "SYSTEM.LOGIN.SERVERState_Inspection"};
    switch (state) {
    case ServerState::Busy: return Busy;
    case ServerState::Crowded: return Crowded;
    case ServerState::Closed: return Closed;
    default: return Free;
    }
}
std::string Panel_ServerSelect_New::GetServerState(uint8_t state) {
    return Words(LookOf(state).Name);
}
Color Panel_ServerSelect_New::GetServerState_Color(uint8_t state) {
    return TextColours::GetColorByHexadecimal(LookOf(state).Colour);
}
std::string Panel_ServerSelect_New::Invitation(uint8_t state) {
    return Words(LookOf(state).Invitation);
}

void ListItem_ServerSelect::ClickSelect() {
    // Rows of this type stand in both lists. One that lies under a Panel_ServerSelect reports to
    // that panel, and one without such a parent reports to the tabbed list.
    if (auto older = Object().GetComponentInParent<Panel_ServerSelect>())
        older->ServerSelect(this);
    else
        LoginUIMnanger::instance->Panel_ServerSelect->ServerSelect(this);
}

// Rows are reused for other servers, so each marker is set to on or off here; one that was only
// switched on would stay from the server before.
void ListItem_ServerSelect::Show(const ServerInfo& server) {
    Object().SetActive(true);
    ServerIndex = server.Index;
    Text_ServerName->SetText(ServerText(server.ServerName));
    const Color state = Panel_ServerSelect_New::GetServerState_Color(server.byState);
    Image_ServerState->SetColor(state);
    Text_ServerState->SetText(Panel_ServerSelect_New::GetServerState(server.byState));
    Text_ServerState->SetColor(state);
    CannotCreateCharCon->SetActive(server.bCannotCreateChar);
    NewServerCon->SetActive(server.bNew);
    OfflineCon->SetActive(server.bOffline);
    EventCon->SetActive(server.bSetNickEvent);
    WorldCastle->SetActive(server.WorldCastle != 0);
    Text_CharCnt->Object().SetActive(server.CharCnt != 0);
    // With no characters the old text stays in the label, which was hidden just above.
    if (server.CharCnt != 0) Text_CharCnt->SetText(Words("UI.SERVER.HAVE.CHAR") + PiecesText(server.CharCnt));
}

void ListItem_ServerSelect::Mark(const Ref<Image>& frame, const Ref<ListItem_ServerSelect>& row,
                                 const Ref<SceneObject>& panel) {
    SceneObject& mark = frame->Object();
    if (row) return PutIntoRow(mark, row->Object());
    // The frame leaves the row before it is hidden, so it does not stay a child of a row that may
    // be filled with another server.
    mark.SetParent(panel, Keep::Local);
    mark.SetActive(false);
}

SelectServerManager& Panel_ServerSelect_New::Screen() const {
    return *LoginUIMnanger::instance->SelectServerManager_;
}

// Puts the highlight of each tab behind its label.
void Panel_ServerSelect_New::Created() {
    // Label and highlight belong together by index. If one list is longer, its surplus entries
    // stay as they are.
    for (int i = 0; i < Text_ServerType.Count() && i < Obj_ServerSelected.Count(); ++i) {
        Obj_ServerSelected[i]->SetParent(Text_ServerType[i]->Object().Parent(), Keep::Local);
        Obj_ServerSelected[i]->SetAsFirstSibling();
        Obj_ServerSelected[i]->Rectangle()->Stretch();
    }
}

void Panel_ServerSelect_New::Open_New(const std::string& strLastConnect, int selectServer) {
    Text_LastConnect->SetText(ServerText(strLastConnect));
    SelectedServerID = selectServer;
    // Reads the old flag and sets it in one step, so the choice of a starting tab below is made at
    // the first opening only.
    const bool wasOpen = std::exchange(bOneTime, true);
    if (wasOpen) return ShowTab(serverType); // with the present data
    // A player with characters sees the server that is chosen for him. New players get the first recommended server.
    const auto* chosen = Screen().m_dicServerInfo.Find(selectServer);
    // `chosen` is null if the index is unknown. hasCharacters is then false, and the next line
    // stops before it reads through the pointer. Example: a server with CharCnt 2 that is not
    // recommended opens the character tab with its own row chosen; with CharCnt 0 the recommended
    // tab opens with its first row chosen.
    const bool hasCharacters = chosen && (*chosen)->CharCnt != 0;
    const bool showsRecommended = !hasCharacters || (*chosen)->bReferral;
    ShowTab(showsRecommended ? ServerType::Referral_Server : ServerType::MyCharacter_Server, hasCharacters);
}

void Panel_ServerSelect_New::ClickServerType(int index) {
    ShowTab(static_cast<ServerType>(index));
}
void Panel_ServerSelect_New::ShowTab(ServerType tab, bool bOneClick) {
    serverType = tab;
    PaintTabs(Text_ServerType, Obj_ServerSelected, ToInt(tab));
    // The button stays off unless a row is found at the end, where ServerSelect switches it on
    // again.
    ChangeButton(false);
    // The row with the frame may show another server now.
    ::ListItem_ServerSelect::Mark(Image_Selected, nullptr, &Object());
    // SetServerListItem shows the rows that fit the tab and leaves the rest alone, so all must be
    // hidden first.
    for (const auto& row : ListItem_ServerSelect) row->Object().SetActive(false);
    const auto& servers = Screen().m_dicServerInfo;
    while (ListItem_ServerSelect.Count() < servers.Count()) AddListItem();
    // The row number also advances for servers that the tab leaves out. If the second of three
    // servers does not fit, rows 0 and 2 are shown and row 1 stays hidden.
    int row = 0;
    for (const auto& [id, server] : servers) SetServerListItem(row++, *server);

    // Hidden rows keep the ServerIndex of an earlier filling, so only active ones count. If the
    // chosen server is not in this tab, no row is marked, but SelectedServerID keeps its value.
    const auto found = std::ranges::find_if(ListItem_ServerSelect, [&](const Ref<::ListItem_ServerSelect>& each) {
        return each->Object().ActiveSelf() && (!bOneClick || each->ServerIndex == SelectedServerID);
    });
    if (found != ListItem_ServerSelect.end()) ServerSelect(*found);
}

// Row 0 is the pattern for the new row, so the list must hold at least one row from the start.
void Panel_ServerSelect_New::AddListItem() {
    Ref<SceneObject> first = &ListItem_ServerSelect[0]->Object();
    Ref<SceneObject> copy = SceneObject::Copy(first, first->Parent());
    copy->SetLocalScale(Vector3::One);
    copy->SetActive(false);
    ListItem_ServerSelect.Add(copy->GetComponent<::ListItem_ServerSelect>());
}

void Panel_ServerSelect_New::SetServerListItem(int row, const ServerInfo& server) {
    if (serverType == ServerType::Referral_Server && !server.bReferral) return;
    if (serverType == ServerType::MyCharacter_Server && server.CharCnt == 0) return;
    Ref<::ListItem_ServerSelect> item = ListItem_ServerSelect[row];
    item->Show(server);
    // Show has just written the plain name, so a reused row loses this addition when its next
    // server is not recommended.
    if (server.bReferral)
        item->Text_ServerName->SetText(ServerText(server.ServerName) + Words("UI.SERVER.STATE.RECOMMEND"));
}

// --- Picking

void Panel_ServerSelect_New::ServerSelect(const Ref<::ListItem_ServerSelect>& listItem) {
    // This must come first, because it sets the SelectedServerID that the lookup below uses.
    SetImage_Selected(listItem);
    SelectedSever_ListItem = listItem;
    ChangeButton(true);
    const auto* server = Screen().m_dicServerInfo.Find(SelectedServerID);
    if (server && (*server)->byState == ServerState::Closed)
        SetLit(Button_Type1_Connect, false); // looks disabled, but a press on it still says why
}

void Panel_ServerSelect_New::SetImage_Selected(const Ref<::ListItem_ServerSelect>& listItem) {
    ::ListItem_ServerSelect::Mark(Image_Selected, listItem, &Object());
    // A null row clears the choice here, while the manager and the name label keep the last
    // server.
    SelectedServerID = listItem ? listItem->ServerIndex : ServerInfo::None;
    if (!listItem) return;
    Screen().Choose(SelectedServerID);
    Text_LastConnect->SetText(ServerText(Screen().strSelectedServer()));
}

void Panel_ServerSelect_New::ChangeButton(bool bOnOff) {
    SetUsable(Button_Type1_Connect, bOnOff);
}

void Panel_ServerSelect_New::ClickConnect() {
    // The server is looked up again at the press, since the choice may be None or its entry may be
    // gone.
    const auto* server = Screen().m_dicServerInfo.Find(SelectedServerID);
    if (!server) {
        SetImage_Selected(nullptr);
        return;
    }
    // A null result means that the server can be entered. Otherwise the reason is shown and the
    // list stays open.
    if (const char* why = (*server)->WhyNotEnter("UI.CREATE.CHAR.ERROR.MSG.7", "UI.CREATE.CHAR.ERROR.MSG.5"))
        return LoginUIMnanger::instance->Notice(enum_BtnType::OneBtn, Words(why),
                                                {this, &Panel_ServerSelect_New::ConfirmRecive});
    Screen().ScreenTouch();
    SeverReset();
}

// --- Leaving the list

const ServerInfo* Panel_ServerSelect_New::listitem_SaveOffline() const {
    // As long as no row was chosen, there is no question, and closing hides the list at once.
    if (!SelectedSever_ListItem) return nullptr;
    for (const auto& [index, server] : Screen().m_dicServerInfo)
        if (index != SelectedServerID && server->bOffline) return server.get();
    return nullptr;
}
void Panel_ServerSelect_New::OfflineCheck(bool connects) {
    // The question is the same for both ways out; only the method that receives the answer
    // differs.
    const auto answer =
        connects ? &Panel_ServerSelect_New::ReceiveClickConnect : &Panel_ServerSelect_New::ReceiveClickClose;
    if (const ServerInfo* other = listitem_SaveOffline())
        return LoginUIMnanger::instance->Notice(
            enum_BtnType::TwoBtn,
            GameMain::GetTranslationFile("UI.SERVER.USE.OFFLINEMODE", "<SERVER_NAME>", ServerText(other->ServerName)),
            {this, answer});
    if (!connects) return SeverReset();
    if (SelectedSever_ListItem) ClickConnect();
}
void Panel_ServerSelect_New::ReceiveClickConnect(bool bConfirm) {
    if (bConfirm) ClickConnect();
}
void Panel_ServerSelect_New::ReceiveClickClose(bool bConfirm) {
    if (bConfirm) return ClickConnect();
    SeverReset(); // if the list stayed, closing it would ask the same question again and again
}
void Panel_ServerSelect_New::ClickByWorld() {
    // Hides the list directly instead of through Close, so changing to the other list does not ask
    // about offline play.
    Object().SetActive(false);
    Screen().OpenByWorld();
}
void Panel_ServerSelect_New::SeverReset() {
    if (LoginUIMnanger::instance) Object().SetActive(false);
}
void Panel_ServerSelect_New::ConfirmRecive(bool bConfirm) {
    LoginUIMnanger::LogAnswer("ComingSoon_ConfirmRecive")(bConfirm);
}

void Panel_ServerSelect_New::Step() {
    if (!Input::IsBackPressed() || !Input::TakeBack()) return;
    const Ref<ConfirmManager_Login> notice = LoginUIMnanger::instance->ConfirmManager; // the notice lies over the list
    // One press closes one layer: first the notice, and the list only when no notice is open.
    if (notice->Object().ActiveSelf())
        notice->Close();
    else
        Close();
}
