/*
 * Opens a popup at the pressed spot for the author of a chat line, and closes it again after an
 * action or a press beside it.
 */
#include "ui/social/ChatCon_InteractUser.h"

#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "ui/chat/Data_Chat.h"
#include "ui/framework/UIManager.h"
#include "ui/social/PopupPlace.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(ChatCon_InteractUser, UICon,
          FIELDS(Text_SeletedUser, Text_Friend, Text_Party, Text_Whisper, Text_Block, Text_Report, CloseButton),
          ACTIONS(ClickFriend, ClickParty, ClickWhisper, ClickBlock, ClickReport, Close))

void ChatCon_InteractUser::Open(int ChatDicKey) {
    // The key may no longer lead to a line; then the popup closes instead of showing somebody
    // else.
    const std::shared_ptr<Data_Chat> line = UIManager::instance->dic_ChatData.Get(ChatDicKey);
    if (!line) return Close();
    const Ref<PC> own = OwnCharacter();
    // Own lines are known by name or by the character's number, which is compared only when there
    // is an own character.
    if (IsOwnName(line->strName) || (own && line->ui32CharFieldUnique == own->unique)) return Close();
    _CharName = line->strName;
    SetText();
    UICon::Open();
    StandAtPress(Object());
    CoverScreenBehind(CloseButton, Object());
}

void ChatCon_InteractUser::Close() {
    UICon::Close();
    // Switched off separately, or it would go on covering the screen.
    ShowPart(CloseButton, false);
}
