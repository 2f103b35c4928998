#include "ui/social/ChatCon_InteractUser.h"

#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "ui/chat/Data_Chat.h"
#include "ui/framework/UIManager.h"
#include "ui/social/InteractUser.h"
#include "ui/social/PopupPlace.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(ChatCon_InteractUser, UICon,
          FIELDS(Text_SeletedUser, Text_Friend, Text_Party, Text_Whisper, Text_Block, Text_Report, CloseButton),
          ACTIONS(ClickFriend, ClickParty, ClickWhisper, ClickBlock, ClickReport, Close))

static PartyChance PartyWithSpeaker(const Data_Chat& line) {
    return PartyChanceWith(Game().GetPartyCharUnique(line.ui32CharFieldUnique));
}

void ChatCon_InteractUser::Open(int ChatDicKey) {
    const std::shared_ptr<Data_Chat> line = UIManager::instance->dic_ChatData.Get(ChatDicKey);
    if (!line) return Close();
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    if (IsOwnName(line->strName) || (own && line->ui32CharFieldUnique == own->unique)) return Close();
    _Data = std::make_shared<Data_Chat>(*line);
    SetText();
    UICon::Open();
    StandAtPress(Object());
    CoverScreenBehind(CloseButton, Object());
}

void ChatCon_InteractUser::Close() {
    UICon::Close();
    ShowPart(CloseButton, false);
}

void ChatCon_InteractUser::SetText() {
    WriteText(Text_SeletedUser, PlayerText(_Data->strName));
    ShowPartyChance(Text_Party, PartyWithSpeaker(*_Data));
    WriteText(Text_Friend, StrageClass_InteractUser_Friend(_Data->strName).GetButtonText());
    WriteText(Text_Block, StrageClass_InteractUser_Block(_Data->strName).GetButtonText());
    ShowReport(Text_Report);
}

// --- Buttons

void ChatCon_InteractUser::ClickFriend() {
    StrageClass_InteractUser_Friend(_Data->strName).ClickButton();
    Close();
}

void ChatCon_InteractUser::ClickParty() {
    const PartyChance chance = PartyWithSpeaker(*_Data);
    if (chance == PartyChance::HasRoom) // asks first, unlike the other popups
        UIManager::instance->ConfirmWin_Party(PartyUIState::PartyInvite, _Data->strName, 0);
    else
        AskAboutParty(chance, _Data->strName);
    if (ClosesAfter(chance)) Close();
}

void ChatCon_InteractUser::ClickWhisper() {
    Game().networkMain->SendGetWhisperUnique(_Data->strName);
    Close();
}
void ChatCon_InteractUser::ClickBlock() {
    StrageClass_InteractUser_Block(_Data->strName).ClickButton();
    Close();
}
void ChatCon_InteractUser::ClickReport() {
    ToastWords("UI.ChatCon.InteractUser.Prearranged");
}
