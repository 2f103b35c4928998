/*
 * Fills the list of blocked players from Game().dic_BlockUser_New and runs the menu that unblocks
 * one of them. A press on a row goes through the chat window to SelectedBlockUser, which remembers
 * the name, marks the row and opens the menu; ClickBlockRelease then sends the request for that
 * name. The list itself is not changed here: news about people draws it again while it is shown.
 */
#include "ui/older/chat/BlockUIContainer.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/records/SocialRecords.h"
#include "game/rules/FriendLists.h"
#include "game/texts/CountTexts.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "protocol/enums/PeopleActions.h"
#include "requests/NetworkMain.h"
#include "ui/framework/RowPool.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/chat/ChattingUIContainer.h"

COMPONENT(BlockUIContainer, Component,
          FIELDS(Image_Selected, RectTransform_Block, ListItem_BlockUser, BlockNameClickedCon, Text_BlockCnt),
          ACTIONS(ClickBlockRelease, BlockNameClickedConClose))
COMPONENT(ListItem_BlockUser, Component, FIELDS(Image_JobIcon, Text_Name), ACTIONS(ClickBg))

static const bool olderBlocksFollow = News::Hears(Refresh::People, [] {
    // The news can come while the older windows don't exist or the list is hidden; then nothing is
    // drawn, and opening the tab fills it.
    const Ref<PlayUIManager>& older = Game().PlayUIManager_;
    const Ref<ChattingUIContainer> chat = older ? older->ChattingUIContainer_ : nullptr;
    if (chat && IsShown(chat->BlockUIContainer)) chat->BlockUIContainer->OpenBlockUserList();
});
void BlockUIContainer::OpenBlockUserList() {
    // Comes before the rows are filled, since a row may get another player and the mark would then
    // point at the wrong one.
    BlockNameClickedConClose();
    SetBlockList();
    const int blocked = Game().dic_BlockUser_New.Count();
    Text_BlockCnt->SetText(Words("UI.Chat.Block") + "(" +
                           PlacesText(blocked, FriendLists::Room::Blocked, OutOf::Tight) + ")");
}
void BlockUIContainer::SetBlockList() {
    const List<std::string> names = Game().dic_BlockUser_New.Keys();
    // The leading colons name the row's class, which the field of the same name hides inside this
    // class.
    ShowRows(ListItem_BlockUser, names.Count(), [&](int i, ::ListItem_BlockUser& row) {
        row.Name = names[i];
        row.Text_Name->SetText(PlayerText(names[i]));
        ShowOlderJob(row.Image_JobIcon, Game().dic_BlockUser_New[names[i]]->job);
    });
}

void ListItem_BlockUser::ClickBg() {
    Game().PlayUIManager_->ChattingUIContainer_->BlockUIContainer->SelectedBlockUser(this);
}

void BlockUIContainer::SelectedBlockUser(const Ref<::ListItem_BlockUser>& row) {
    // The row may still show a player who is no longer blocked; a press on it only closes the
    // menu.
    const bool bBlockNameClickedCon = Game().IsBlockedPlayer(row->Name); // whether the menu opens
    if (!bBlockNameClickedCon) return BlockNameClickedConClose();
    Game().PlayUIManager_->CloseWithNextTap(*this, "BlockNameClickedConClose");
    // Keeps the name rather than the row, so the choice doesn't change when rows are filled again.
    ClickedBlockUserName = row->Name;
    SetSelected(&row->Object());
    ShowPart(BlockNameClickedCon, true);
}
void BlockUIContainer::SetSelected(const Ref<SceneObject>& row) {
    MoveMark(Image_Selected, row, &Object());
}
void BlockUIContainer::BlockNameClickedConClose() {
    ClickedBlockUserName.clear();
    SetSelected(nullptr);
    ShowPart(BlockNameClickedCon, false);
}

void BlockUIContainer::ClickBlockRelease() {
    // Asked again because the player may have been unblocked while the menu was open; then no
    // request goes out.
    if (!Game().IsBlockedPlayer(ClickedBlockUserName)) return BlockNameClickedConClose();
    Game().networkMain->UserBlock(ClickedBlockUserName, BlockAction::Release);
}
