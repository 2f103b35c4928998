/*
 * Shows the servers as rows, in a group for each world, with the recommended ones in a further
 * group of their own. Open brings the existing rows up to date, adds the missing ones and then
 * frames the chosen server. The servers belong to SelectServerManager; a row is tied to its server
 * by the index alone, which is looked up again at each use, as the list can be received anew. A
 * choice is passed on to that manager at once, while ClickConnect checks whether the server can be
 * entered and goes on from there. The panel works only while LoginUIMnanger::instance is set.
 */
#include "ui/login/Panel_ServerSelect.h"

#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/texts/ServerText.h"
#include "game/texts/Words.h"
#include "protocol/enums/LoginAnswers.h"
#include "ui/framework/ButtonLook.h"
#include "ui/login/LoginUIMnanger.h"
#include "ui/login/Panel_ServerSelect_New.h"

COMPONENT(GroupSeverCon, Component, FIELDS(Text_ServerName, GridLayoutGroup), ACTIONS())
COMPONENT(Panel_ServerSelect, Component,
          FIELDS(Prefab_GroupSeverCon, Prefab_ListItem_ServerSelect, VerticalLayoutGroup_Grid, GridLayoutGroup_Referral,
                 Image_Selected, Button_Type1_Connect, Text_LastConnect),
          ACTIONS(ClickConnect, Close))

template <typename T>
static Ref<T> PlaceCopy(const Ref<T>& original, const Ref<SceneObject>& parent) {
    // The copy is made visible, unturned and in its normal size, whatever the original or the new
    // parent would give it.
    Ref<SceneObject> copy = SceneObject::Copy(&original->Object(), parent);
    copy->SetActive(true);
    copy->SetLocalRotation({});
    copy->SetLocalScale(Vector3::One);
    return copy->GetComponent<T>();
}

SelectServerManager& Panel_ServerSelect::Screen() const {
    return *LoginUIMnanger::instance->SelectServerManager_;
}

void Panel_ServerSelect::Open(const std::string& strLastConnect, int selectServer) {
    Text_LastConnect->SetText(ServerText(strLastConnect));
    // Sets SelectedServerID to None as well, so it has to come before the assignment of
    // selectServer below.
    if (!bOneTime) SetImage_Selected(nullptr);
    bOneTime = true;
    SelectedServerID = selectServer;
    // Rows are kept between openings. The row of a server that is no longer in the list is hidden,
    // and shown again if the server comes back.
    for (const auto& row : list_ListItem_ServerSelect) SetListItem(row->ServerIndex, row);
    MakeRows();
    MarkChosen();
}
// A recommended server has two rows. The frame goes to the later one, which stands at the top.
void Panel_ServerSelect::MarkChosen() {
    Ref<ListItem_ServerSelect> chosen;
    for (const auto& row : list_ListItem_ServerSelect)
        if (row->Object().ActiveSelf() && row->ServerIndex == SelectedServerID) chosen = row;
    // If no visible row belongs to the chosen server, the frame and the button stay as they are.
    if (chosen) ServerSelect(chosen);
}
// Makes rows for servers that have none yet, in a group for each world. The groups are in the order in which the first
// server of each world was received.
void Panel_ServerSelect::MakeRows() {
    for (const auto& [index, server] : Screen().m_dicServerInfo) {
        const auto isOfIt = [index = index](const auto& row) { return row->ServerIndex == index; };
        // A server with a row gets no more of them, so bReferral counts only when its first row is
        // made.
        if (std::ranges::any_of(list_ListItem_ServerSelect, isOfIt)) continue;
        // If servers 1, 2 and 3 belong to the worlds A, B and A, this makes the groups A and B,
        // and server 3 joins the first.
        if (!dic_GroupSeverCon.Contains(server->WorldName)) {
            Ref<GroupSeverCon> group = PlaceCopy(Prefab_GroupSeverCon, VerticalLayoutGroup_Grid);
            group->Text_ServerName->SetText(ServerText(server->WorldName));
            dic_GroupSeverCon.Add(server->WorldName, group);
        }
        // MarkChosen relies on this order: the recommended row must be the later one in the list
        // of rows.
        CreateListItem(index);
        if (server->bReferral) CreateListItem_Referral(index);
    }
}

void Panel_ServerSelect::AddRow(int index, const Ref<SceneObject>& holder) {
    Ref<ListItem_ServerSelect> row = PlaceCopy(Prefab_ListItem_ServerSelect, holder);
    // The index is filled up to four digits: 7 gives ListItem_ServerSelect_0007.
    row->Object().SetName(fmt::format("ListItem_ServerSelect_{:04}", index));
    list_ListItem_ServerSelect.Add(row);
    SetListItem(index, row);
}
void Panel_ServerSelect::CreateListItem(int index) {
    const auto* server = Screen().m_dicServerInfo.Find(index);
    // Needs the group that MakeRows has made before; without the server or its group no row is
    // made.
    const auto* group = server ? dic_GroupSeverCon.Find((*server)->WorldName) : nullptr;
    if (!group) return;
    const Ref<SceneObject> rows = (*group)->GridLayoutGroup;
    AddRow(index, rows);
    // Goes from the inside out, the rows, their group, the whole list, since the size of each
    // depends on what it holds.
    for (const Ref<SceneObject>& changed : {rows, Ref<SceneObject>(&(*group)->Object()), VerticalLayoutGroup_Grid})
        changed->Rectangle()->RebuildNow();
}
void Panel_ServerSelect::CreateListItem_Referral(int index) {
    if (Screen().m_dicServerInfo.Contains(index)) AddRow(index, GridLayoutGroup_Referral);
}

void Panel_ServerSelect::SetListItem(int index, const Ref<ListItem_ServerSelect>& listItem) {
    const auto* server = Screen().m_dicServerInfo.Find(index);
    if (server)
        listItem->Show(**server);
    else
        listItem->Object().SetActive(false);
}

void Panel_ServerSelect::ServerSelect(const Ref<ListItem_ServerSelect>& listItem) {
    SetImage_Selected(listItem);
}
// The one place where the frame, the button and the choice change together. Null takes the choice
// away here, but leaves the choice of SelectServerManager and the text as they were.
void Panel_ServerSelect::SetImage_Selected(const Ref<ListItem_ServerSelect>& listItem) {
    SelectedServerID = listItem ? listItem->ServerIndex : ServerInfo::None;
    ListItem_ServerSelect::Mark(Image_Selected, listItem, &Object());
    const auto* server = Screen().m_dicServerInfo.Find(SelectedServerID);
    // A crowded server counts as open here: its button is golden, and only ClickConnect tells the
    // player why he can't enter.
    const bool isOpen = server && (*server)->byState != ServerState::Closed;
    Button_Type1_Connect->SetSpriteName(isOpen ? ButtonPicture::OlderGolden : ButtonPicture::OlderDark);
    SetPale(Button_Type1_Connect, !isOpen);
    if (!listItem) return;
    // Comes before the text, so that the line below names the new choice.
    Screen().Choose(SelectedServerID);
    Text_LastConnect->SetText(ServerText(Screen().strSelectedServer()));
}

void Panel_ServerSelect::ClickConnect() {
    const auto* server = Screen().m_dicServerInfo.Find(SelectedServerID);
    // The server may have left the list since it was chosen; then the choice is taken back and a
    // short message shown.
    if (!server) {
        SetImage_Selected(nullptr);
        return ToastWords("SYSTEM.LOGIN.Server_MaxUserPool_Confirm");
    }
    // Unlike the other list, this one never leads into the queue of a crowded server: it begins with the recommended
    // ones, to which the message sends the player.
    const bool isCrowded = (*server)->byState == ServerState::Crowded;
    const char* why = isCrowded ? "Panel_ServerSelect.ClickConnect.113.75"
                                : (*server)->WhyNotEnter("Panel_ServerSelect.ClickConnect.119.75",
                                                         "Panel_ServerSelect.ClickConnect.125.75");
    // Null means that nothing stands in the way. After a notice the panel stays open, so that the
    // player can choose another server.
    if (why)
        return LoginUIMnanger::instance->Notice(enum_BtnType::OneBtn, Words(why),
                                                {this, &Panel_ServerSelect::ConfirmRecive});
    Screen().ScreenTouch();
    Close();
}
void Panel_ServerSelect::ConfirmRecive(bool bConfirm) {
    // LogAnswer returns a delegate, which is called at once with the answer; nothing else depends
    // on it.
    LoginUIMnanger::LogAnswer("ComingSoon_ConfirmRecive")(bConfirm);
}
