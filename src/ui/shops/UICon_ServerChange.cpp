/*
 * Shows the servers to which a character can move, and opens the confirming dialogs only when the
 * chosen one meets its conditions. Opening the window clears the last visit and asks the server
 * for the list; SetServerChangeData then fills the dictionary and selects the first entry. A press
 * on a row leads back to SelectServerData, which works out the conditions anew. The chosen number
 * and the list of conditions are the shared state: rows, button and dialogs all follow from them,
 * so both must be up to date before anything is drawn.
 */
#include "ui/shops/UICon_ServerChange.h"

#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/Login.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ChangeServer.h"
#include "tables/TextData_Define.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/SelectionFrames.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/dialogs/ServerChangeDialogs.h"

COMPONENT(UICon_ServerChange, UICon,
          FIELDS(_InfinitScroll_ServeList, _RectTr_Select, _ListItem_Condition, _Text_SelectServer,
                 _Text_ServerChangeLock, _Text_Button, _Button_ServerChange, _UICon_Confirm_ServerChange,
                 _UICon_Confirm_ServerChange_Input),
          ACTIONS(ClickNext))
COMPONENT(ListItem_ServerChange, ListItem, FIELDS(_Text_ServerName, _Image_Available, _Text_Available),
          ACTIONS(ClickListItem))
COMPONENT(ListItem_ServerCondition, ListItem, FIELDS(_Text_Condition, _Text_Available), ACTIONS())

bool ServerChangeData::Meets(int condition) const {
    // Condition n above 0 reads bit n - 1, and a set bit means not met. With uMoveFlag 5 (binary
    // 101), conditions 1 and 3 fail and 2 is met. The shift allows conditions up to 32.
    return condition == 0 ? bServerChange : (uMoveFlag >> (condition - 1) & 1) == 0;
}

void UICon_ServerChange::Open() {
    UICon::Open();
    _Dic_Condition.Clear();
    _Dic_ServerChangeData.Clear();
    _iServerIndex = 0;
    ShowPart(_RectTr_Select, false);
    _Text_SelectServer->SetText("");
    ShowPart(_Text_ServerChangeLock, false);
    // With the conditions just cleared, this hides their rows and disables the button until a
    // server is selected.
    ShowConditions();
    ShowPart(_UICon_Confirm_ServerChange, false); // these dialogs can still be open from the last time
    ShowPart(_UICon_Confirm_ServerChange_Input, false);
    _InfinitScroll_ServeList->ScrollListSet(0);
    Game().networkMain->_iServerIndex = 0;
    Game().networkMain->SendServerMoveInfo();
}

void UICon_ServerChange::SetServerChangeData(const SP_ServerMoveInfo& servers) {
    _Dic_ServerChangeData.Clear();
    for (const uint32_t word : servers.dwServerInfo) {
        const int server = servers.Server.In(word);
        // 0 stands for no server here, so such entries are skipped. A server that is listed twice
        // keeps its first entry.
        if (server == 0 || _Dic_ServerChangeData.Contains(server)) continue;
        // The values follow the order of the fields in ServerChangeData, so moving a field there
        // changes their meaning here. The move flag is the same for all servers of the message.
        ServerChangeData data{server, "", true, servers.FreePlaces.In(word), servers.dwMoveFlag};
        if (const auto* row = TextDataHolder::GetTextData_ChangeServer().GetTextdata(server)) {
            data.str_ServerName = row->str_ServerName;
            // A server with iAvailable 1 but no free place fails condition 0 and its row says
            // closed, yet the lock text in SelectServerData appears only for iAvailable 0.
            data.bServerChange = row->iAvailable == 1 && data.iCharSlot >= 1;
        }
        _Dic_ServerChangeData.Add(server, data);
    }
    // Without servers there is nothing to choose. Leaving here also ensures that the first key
    // below exists.
    if (_Dic_ServerChangeData.Empty()) return Close();
    _InfinitScroll_ServeList->ScrollListSet(_Dic_ServerChangeData.Count());
    SelectServerData(_Dic_ServerChangeData.Keys()[0]);
}

void UICon_ServerChange::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_ServerChange>();
    if (!row) return;
    row->ListArr = listArr;
    const List<int> servers = _Dic_ServerChangeData.Keys();
    if (!servers.Has(listArr)) {
        // A row without a server gets 0, which is never a key of the dictionary, so a press on it
        // selects nothing.
        row->DataKey = row->_iServerIndex = 0;
        return;
    }
    row->SetListItem(_Dic_ServerChangeData[servers[listArr]]);
    // One frame serves all rows, so each row says whether it is the chosen one when it is drawn.
    PutIntoRow(_RectTr_Select->Object(), row->Object(), row->_iServerIndex == _iServerIndex);
}

void UICon_ServerChange::SelectServerData(int iServerIndex) {
    const ServerChangeData* server = _Dic_ServerChangeData.Find(iServerIndex);
    if (!server) return _Text_SelectServer->SetText("");
    // Set before the list is updated, because SetListItem compares the rows with it.
    _iServerIndex = iServerIndex;
    _InfinitScroll_ServeList->ChangeDataCnt(_Dic_ServerChangeData.Count());
    _Text_SelectServer->SetText(
        server->str_ServerName + "\n" +
        ReplaceAll(Words("UI.SERVER_CHANGE.SELECT_SERVER_DATA.CHAR_SLOT"), "#", std::to_string(server->iCharSlot)));
    const auto* known = TextDataHolder::GetTextData_ChangeServer().GetTextdata(iServerIndex);
    const bool isClosed = known && known->iAvailable == 0;
    ShowPart(_Text_ServerChangeLock, isClosed);
    _Dic_Condition.Clear();
    // A closed server gets no conditions at all, which keeps the button off. With a count of 4,
    // Meets is asked for 0 to 3: bServerChange and the lowest three bits.
    const int conditions = isClosed ? 0 : TextDataHolder::GetTextData_Define().Number("ServerChangeConditionCount");
    for (int i = 0; i < conditions; ++i) _Dic_Condition.Add(server->Meets(i));
    ShowConditions();
}

bool UICon_ServerChange::MayMove() const {
    // An empty list contains no false either, so it must be ruled out first; otherwise a closed
    // server, or none, would count as fit.
    return !_Dic_Condition.Empty() && !_Dic_Condition.Contains(false);
}
void UICon_ServerChange::ShowConditions() {
    // The window has a fixed number of rows. Conditions beyond them aren't shown, but MayMove
    // still counts them.
    for (int i = 0; i < _ListItem_Condition.Count(); ++i) {
        ShowPart(_ListItem_Condition[i], _Dic_Condition.Has(i));
        if (_Dic_Condition.Has(i)) _ListItem_Condition[i]->SetListItem(i, _Dic_Condition[i]);
    }
    SetUsable(_Button_ServerChange, MayMove());
    _Text_Button->SetText(Words(MayMove() ? "UI.SERVER_CHANGE.NEXT_BUTTON" : "UI.SERVER_CHANGE.NEXT_BUTTON.ERROR"));
}

void UICon_ServerChange::ClickNext() {
    // Tests the conditions again, so that the dialog doesn't depend on the button's state alone.
    if (!MayMove()) return GameScreen::Toast("ERROR");
    _UICon_Confirm_ServerChange->Open();
}
void UICon_ServerChange::ClickInput() {
    _UICon_Confirm_ServerChange_Input->Open(_iServerIndex);
}

// --- Rows

void ListItem_ServerChange::SetListItem(const ServerChangeData& Data) {
    _Text_ServerName->SetText(Data.str_ServerName);
    DataKey = _iServerIndex = Data.iServerIndex;
    // Colours run from 0 to 1, so 150 becomes about 0.59. The f matters: a division of whole
    // numbers would give 0.
    constexpr Color OpenGreen{150 / 255.f, 1, 0, 1};
    _Image_Available->SetColor(Data.bServerChange ? OpenGreen : Color::Red);
    _Text_Available->SetText(Data.bServerChange ? Words("ListItem_ServerChange.Open")
                                                : Words("ListItem_ServerChange.Closed"));
}
void ListItem_ServerChange::ClickListItem() {
    constexpr enum_UICon kind = enum_UICon::UICon_ServerChange;
    // The row finds its window through the manager, and a press does nothing once that window is
    // no longer active.
    if (UIManager::instance->IsUIConActive(kind))
        UIManager::instance->Find<UICon_ServerChange>(kind)->SelectServerData(_iServerIndex);
}

void ListItem_ServerCondition::SetListItem(int iArr, bool bAvailable) {
    // The number of the condition is part of the key: 2 gives UI.SERVER_CHANGE.CONDITION_2.
    // Whoever reorders the conditions in Meets must reorder these texts as well.
    _Text_Condition->SetText(Words("UI.SERVER_CHANGE.CONDITION_" + std::to_string(iArr)));
    _Text_Available->SetText(
        Words(bAvailable ? "UI.SERVER_CHANGE.CONDITION.AVAILABLE_OK" : "UI.SERVER_CHANGE.CONDITION.AVAILABLE_NOT"));
    TextColours::SetTextColor(bAvailable ? enum_TextColor::Green : enum_TextColor::Red, _Text_Available);
}
