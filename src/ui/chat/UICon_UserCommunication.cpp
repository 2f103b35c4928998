/*
 * Shows one popup for whichever player was pressed last. Open stores the name and number, shows
 * the popup and writes its texts, and then stretches the close button behind it. Close hides both
 * again, and ActionTaken runs it as well.
 */
#include "ui/chat/UICon_UserCommunication.h"

#include "engine/template/Optional.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "ui/social/PopupPlace.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(UICon_UserCommunication, Component,
          FIELDS(_obj_CommunicationUser, CloseButton, Text_SeletedUser, Text_Friend, Text_Party, Text_Whisper,
                 Text_Block, Text_Report, Text_Alter),
          ACTIONS(Close, SetPosition, ClickFriend, ClickParty, ClickWhisper, ClickBlock, ClickReport, ClickAlert))
OPTIONAL(UICon_UserCommunication, SetPosition) // for layouts in which it has no fixed place

void UICon_UserCommunication::Open(uint32_t charUnique, const std::string& Name) {
    // The name decides this, before anything is stored: an already open popup closes, and the
    // earlier name and number stay.
    if (IsOwnName(Name)) return Close();
    _CharName = Name;
    _ui32_Unique = charUnique;
    Object().SetActive(true);
    ShowPart(_obj_CommunicationUser, true);
    SetText();
    CoverScreenBehind(CloseButton, *_obj_CommunicationUser);
}

void UICon_UserCommunication::SetPosition() {
    StandAtPress(*_obj_CommunicationUser);
}

void UICon_UserCommunication::Close() {
    ShowPart(_obj_CommunicationUser, false);
    ShowPart(CloseButton, false);
}
