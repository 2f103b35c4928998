// The blocked players, in the settings of the chat.
#include "engine/template/Optional.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/SocialRecords.h"
#include "game/rules/FriendLists.h"
#include "game/texts/CountTexts.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "protocol/Social.h"
#include "protocol/enums/PeopleActions.h"
#include "requests/NetworkMain.h"
#include "ui/chat/UICon_Chat.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/SelectionFrames.h"
#include "ui/social/ChatCon_SettingCon.h"

COMPONENT(ListItem_ChatCon_Setting_BlackList, ListItem, FIELDS(Text_Name), ACTIONS(ClickBlockRelease))
COMPONENT(ChatCon_Setting_BlackListCon, UICon,
          FIELDS(_infinitScroll, Obj_NoneList, Text_BlockCnt, _obj_AddBlockList, _InputField_AddBlockList,
                 _Image_Selected),
          ACTIONS(ClickButton_BlockPlayer, ClickBlockPlayerConfirm, SetSelected))
OPTIONAL(ChatCon_Setting_BlackListCon, _Image_Selected, SetSelected) // for layouts that mark a row

void ListItem_ChatCon_Setting_BlackList::ClickBlockRelease() {
    // The row knows only its name, so it hands the press to the page that it lies in, which checks
    // the name and asks the server. Outside such a page the press does nothing.
    if (const auto page = Object().GetComponentInParent<ChatCon_Setting_BlackListCon>()) page->ClickBlockRelease(Name);
}

Ref<ChatCon_Setting_BlackListCon> ChatCon_Setting_BlackListCon::Shown() {
    // Each step passes null on to the next, so a closed chat window or an unset part ends in null.
    // ActiveInHierarchy also rules out a list that is itself switched on but lies under a hidden
    // parent.
    const auto chat = Opened<UICon_Chat>(enum_UICon::UICon_Chat);
    const auto settings = chat ? chat->ChatCon_SettingCon_ : nullptr;
    const auto list = settings ? settings->_chatCon_Setting_BlackListCon : nullptr;
    return list && list->Object().ActiveInHierarchy() ? list : nullptr;
}

void ChatCon_Setting_BlackListCon::Open() {
    UICon::Open();
    // Hides a name field that was left open when the page was last used.
    ShowPart(_obj_AddBlockList, false);
    ShowList();
}
void ChatCon_Setting_BlackListCon::ShowList() {
    // The count and the rows both come from dic_BlockUser_New, which holds the blocked players by
    // name, so this must run again whenever that changes.
    const int count = Game().dic_BlockUser_New.Count();
    Text_BlockCnt->SetText( // the translated text opens the bracket that is closed here
        GameMain::GetAutoTranslate("ChatCon_Setting_BlackListCon.SetText_BlockCnt.63.30") +
        PlacesText(count, FriendLists::Room::Blocked) + " )");
    _infinitScroll->ScrollListSet(count);
    ShowPart(Obj_NoneList, count == 0);
}
void ChatCon_Setting_BlackListCon::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_ChatCon_Setting_BlackList>();
    const List<std::string> names = Game().dic_BlockUser_New.Keys();
    // The names are read anew for each row. An index past their end, as when somebody has just
    // been released, hides the row instead of reading beyond the list.
    ShowPart(listItem, row && names.Has(listArr));
    if (!row || !names.Has(listArr)) return;
    row->Name = names[listArr];
    row->Text_Name->SetText(PlayerText(row->Name));
}

void ChatCon_Setting_BlackListCon::ClickBlockRelease(const std::string& BlockUserName) {
    // The row may still show a name that has left the list, and nothing is sent for that. The row
    // itself stays until the answer reaches BlockUserResult.
    if (Game().IsBlockedPlayer(BlockUserName)) Game().networkMain->UserBlock(BlockUserName, BlockAction::Release);
}

void ChatCon_Setting_BlackListCon::ClickButton_BlockPlayer() {
    // A second press while the field is open must not wipe what has been typed.
    if (IsShown(_obj_AddBlockList)) return;
    _InputField_AddBlockList->SetText("");
    ShowPart(_obj_AddBlockList, true);
}
// The field stays open until the player is blocked, or until it is left.
void ChatCon_Setting_BlackListCon::ClickBlockPlayerConfirm(bool bConfirm) {
    if (!bConfirm) return ShowPart(_obj_AddBlockList, false);
    const std::string name = _InputField_AddBlockList->GetText();
    if (!name.empty()) Game().networkMain->UserBlock(name, BlockAction::Block);
}

void ChatCon_Setting_BlackListCon::BlockUserResult(int result, int type, const UserBlockList& user) {
    // ShowList sets the scroller up again, so the line is saved before it and put back after it.
    // Otherwise the player could lose his place in a long list with each answer.
    const int line = _infinitScroll->SaveLine();
    ShowList();
    _infinitScroll->SetLine(line);
    if (type == BlockAction::Block) {
        if (result == 0) ShowPart(_obj_AddBlockList, false); // else the handler of the answer says why not
        return;
    }
    // If the server refuses to release somebody who has already left the list, there is nothing to report.
    const bool isStillBlocked = result != 0 && Game().IsBlockedPlayer(user.m_wszName);
    if (isStillBlocked) ToastWords("UI.USER.BLOCK.ERROR.MSG.5");
}

void ChatCon_Setting_BlackListCon::SetSelected(int row) {
    if (!_Image_Selected) return;
    // Rows that are switched off don't count, even if they still carry the wanted index. If the
    // row isn't among those on show, nothing is found and the frame is hidden.
    const auto* framed = _infinitScroll->list_ListItem.Find(
        [&](const Ref<ListItem>& each) { return each->ListArr == row && each->Object().ActiveSelf(); });
    if (framed) LayFrame(*_Image_Selected, (*framed)->Object(), {});
    _Image_Selected->SetActive(framed != nullptr);
}
