// The menu on who has written a line.
#include "ui/older/chat/ChattingUIContainer.h"

#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/SocialRecords.h"
#include "game/texts/Words.h"
#include "protocol/enums/PeopleActions.h"
#include "protocol/enums/Social.h"
#include "requests/NetworkMain.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/chat/BlockUIContainer.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

static std::string WriterOf(const ChatData& line) {
    return NetworkMain::GetBasicName(line.Writer);
}

void OlderChatRow::ChatNameClick() {
    ChattingUIContainer& window = *Game().PlayUIManager_->ChattingUIContainer_;
    // The rows share one marker, which moves under the name that was pressed.
    window.Image_Selected->SetActive(true);
    window.Image_Selected->SetParent(NameArea, Keep::Local);
    window.Image_Selected->Rectangle()->Stretch();
    window.ClickChatName(ChatDicKey);
    // ClickChatName refuses the player's own lines and those that have left the history, so the
    // menu is placed only if it is open.
    if (window.bChatNameClickedCon()) window.PlaceNameMenu(*NameArea->Rectangle());
}
void ChatListItem::ChatNameClick() {
    const auto line = Game().dicChat.Get(ChatDicKey);
    // Checked before the shared code runs, so that a refused press doesn't move the marker either.
    // The line can be gone already, as the history drops old ones.
    const bool hasMenu = line && line->iType != ToInt(enum_Chat::Whisper) && !IsOwnName(WriterOf(*line));
    if (hasMenu) OlderChatRow::ChatNameClick();
}

void ChattingUIContainer::ClickChatName(int ChatDicKey) {
    const auto line = Game().dicChat.Get(ChatDicKey);
    const Ref<PC> own = OwnCharacter();
    // The name or the character's number alone is enough to recognise the player's own line.
    if (!line || IsOwnName(WriterOf(*line)) || line->iUnique == own->unique) return;
    // The method is given by its name, so the string has to change along with it.
    Game().PlayUIManager_->CloseWithNextTap(*this, "ChatNameClickedConClose");
    ChatNameClickedConOn(ChatDicKey);
}
void ChattingUIContainer::ChatNameClickedConOn(int key) {
    ClickedChatKey = key;
    ShowPart(ChatNameClickedCon, true);
    // PlaceNameMenu reads the menu's height right after this, so the layout has to be up to date
    // by then.
    ChatNameClickedCon->Rectangle()->RebuildNow();
}
// The menu stands beside the name, and above the field for writing.
void ChattingUIContainer::PlaceNameMenu(const RectTransform& name) {
    constexpr float BelowIt = 104;
    const Ref<SceneObject>& menu = ChatNameClickedCon;
    const RectTransform& window = *menu->Parent()->Rectangle();
    const Vector3 corner = name.WorldCorners()[2];
    const auto place = window.ToLocalPoint({corner.X, corner.Y});
    if (!place) return;
    const Rect room = window.Area();
    // The sum leaves the menu's height and 104 units free above room.Y. With room.Y at -300 and a
    // height of 200, the lowest place is 4: a name at -50 gets its menu at 4, one at 120 keeps
    // 120.
    menu->SetLocalPosition({place->X + 8, std::max(place->Y, room.Y + BelowIt + menu->Rectangle()->Height()), 0});
}
bool ChattingUIContainer::bChatNameClickedCon() const {
    return IsShown(ChatNameClickedCon);
}
void ChattingUIContainer::ChatNameClickedConClose() {
    ClickedChatKey = -1;
    ShowPart(Image_Selected, false);
    ShowPart(ChatNameClickedCon, false);
}

std::string ChattingUIContainer::ClickedName() const {
    // Looked up anew at each press, since new lines can push the chosen one out of the history
    // while the menu is open. The name is then empty, and the Click methods return without sending
    // anything.
    const auto line = Game().dicChat.Get(ClickedChatKey);
    return line ? WriterOf(*line) : "";
}

void ChattingUIContainer::ClickFriend() {
    const std::string name = ClickedName();
    if (name.empty()) return;
    // His own lines have no menu; should it be open on one all the same, this window has its own words for that.
    if (IsOwnName(name)) return OlderNotice(Words("ChattingUIContainer.ClickFriend.871.74"));
    Game().networkMain->FriendOrAlert(name, ToInt(enum_FriendOrAlert::RequestFriend));
    ChatNameClickedConClose();
}
void ChattingUIContainer::ClickParty() {
    const std::string name = ClickedName();
    if (name.empty()) return;
    InviteToParty(name, "ChattingUIContainer.ClickParty.891.77", "ChattingUIContainer.ClickParty.901.73");
    ChatNameClickedConClose();
}
void ChattingUIContainer::ClickBlock() {
    const std::string name = ClickedName();
    if (name.empty()) return;
    Game().networkMain->UserBlock(name, BlockAction::Block);
    ChatNameClickedConClose();
}
void ChattingUIContainer::ClickWhisper() {
    const std::string name = ClickedName();
    if (name.empty()) return;
    // The channel is switched first; the receiver is known only when the server's answer reaches
    // GetWhisperUniqueResult. Until then an earlier receiver stays in force, and if the player
    // isn't found, he is forgotten too.
    SendSelect(enum_Chat::Whisper);
    Game().networkMain->SendGetWhisperUnique(name);
    ChatNameClickedConClose();
}

void ChattingUIContainer::ComingSoon() {
    OlderNotice(Words("ChattingUIContainer.ComingSoon.230.70"));
}
void ChattingUIContainer::BlockResult(const std::string&) {
    OlderNotice(Words("ChattingUIContainer.BlockResult.930.70"));
}
