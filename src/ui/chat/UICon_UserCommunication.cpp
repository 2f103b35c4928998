#include "ui/chat/UICon_UserCommunication.h"

#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/Social.h"
#include "game/rules/FriendLists.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "protocol/enums/Social.h"
#include "requests/NetworkMain.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/social/InteractUser.h"
#include "ui/social/PopupPlace.h"
#include "ui/social/UICon_Mail.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(UICon_UserCommunication, Component,
          FIELDS(_obj_CommunicationUser, CloseButton, Text_SeletedUser, Text_Friend, Text_Party, Text_Whisper,
                 Text_Block, Text_Report, Text_Alter),
          ACTIONS(Close, ClickFriend, ClickParty, ClickWhisper, ClickBlock, ClickReport, ClickAlert))

PartyChance UICon_UserCommunication::Party() const {
    const PartyChance chance = PartyChanceWith(_ui32CharUnique);
    const bool isPossible = chance == PartyChance::Alone || chance == PartyChance::HasRoom;
    return isPossible && IsFriendAway() ? PartyChance::IsAway : chance;
}

void UICon_UserCommunication::Open(uint32_t charUnique, const std::string& Name) {
    if (IsOwnName(Name)) return Close();
    _CharName = Name;
    _ui32CharUnique = charUnique;
    Object().SetActive(true);
    ShowPart(_obj_CommunicationUser, true);
    SetText();
    CoverScreenBehind(CloseButton, *_obj_CommunicationUser);
}

void UICon_UserCommunication::Close() {
    ShowPart(_obj_CommunicationUser, false);
    ShowPart(CloseButton, false);
}

bool UICon_UserCommunication::IsFriendAway() const {
    const auto known = Game().dic_Friend_New.Get(FriendLists::Find(Game().dic_Friend_New, _CharName));
    return known && !known->IsThere();
}
void UICon_UserCommunication::SetText() {
    WriteText(Text_SeletedUser, PlayerText(_CharName));
    ShowPartyChance(Text_Party, Party());
    WriteText(Text_Whisper, Words(IsFriendAway() ? "UI.Mail.Tab.LetterWrite" : "UI.CHAT.MAIN.TAB.4"));
    WriteText(Text_Friend, StrageClass_InteractUser_Friend(_CharName).GetButtonText());
    WriteText(Text_Block, StrageClass_InteractUser_Block(_CharName).GetButtonText());
    ShowReport(Text_Report);
    WriteText(Text_Alter, SttrageClass_InteractUser_Alter(_CharName, _ui32CharUnique).GetButtonText());
}

// --- Buttons

static void WriteLetter(const std::string& name) {
    UIManager::instance->UIOpen(enum_UICon::UICon_Mail, [name](enum_UICon kind) {
        if (const auto window = Opened<UICon_Mail>(kind)) window->MainTab(MailTab::NoteWriting, name);
    });
}

void UICon_UserCommunication::ClickFriend() {
    StrageClass_InteractUser_Friend(_CharName).ClickButton();
    Close();
}

void UICon_UserCommunication::ClickParty() {
    const PartyChance chance = Party();
    AskAboutParty(chance, _CharName);
    if (ClosesAfter(chance)) Close();
}

void UICon_UserCommunication::ClickWhisper() {
    if (IsFriendAway())
        WriteLetter(_CharName);
    else
        Game().networkMain->SendGetWhisperUnique(_CharName);
    Close();
}
void UICon_UserCommunication::ClickBlock() {
    StrageClass_InteractUser_Block(_CharName).ClickButton();
    Close();
}
void UICon_UserCommunication::ClickReport() {
    ToastWords("UI.UICon.UserCommunication.Prearranged");
}
void UICon_UserCommunication::ClickAlert() {
    SttrageClass_InteractUser_Alter(_CharName, _ui32CharUnique).ClickButton();
    Close();
}
