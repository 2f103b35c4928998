// Servers and characters: their lists, the choice, and how characters are made and deleted.
#include "handlers/login/LoginPackets.h"

#include "game/ClientInfo.h"
#include "game/ComeBackTo.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "net/Requests.h"
#include "protocol/Login.h"
#include "protocol/enums/LoginAnswers.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"
#include "ui/framework/UIManager.h"
#include "ui/login/CreateCharManager.h"
#include "ui/login/LoginBgEffects.h"
#include "ui/login/LoginDialogs.h"
#include "ui/login/LoginUIMnanger.h"
#include "ui/login/SelectCharManager.h"
#include "ui/login/SelectServerManager.h"
#include "ui/login/UICon_Confirm_Security.h"

namespace {
LoginUIMnanger& TheLogin() {
    return *LoginUIMnanger::instance;
}
void Tell(const std::string& text) {
    TheLogin().Notice(enum_BtnType::OneBtn, text, LoginUIMnanger::LogAnswer("SelectChar_ConfirmRecive"));
}
} // namespace

// --- Servers

void LoginPackets::ReceiveChannelInfo(const SP_ChannelInfo& packet) {
    // If this comes after a reconnection in the field, the server has lost the character, so the player has to choose
    // again.
    if (!LoginUIMnanger::instance) {
        if (!Game().networkMain->bLogout) Game().GoServerSelect();
        return;
    }
    TheLogin().ChannelStart(packet);
}

static const char* RefusalOfServer(int answer) { // null if the table of errors has a text for the answer
    switch (answer) {
    case ServerAnswer::Closed: return "SYSTEM.SERVER.ERROR.MSG.3";
    case ServerAnswer::Crowded: return "SYSTEM.SERVER.ERROR.MSG.2";
    case ServerAnswer::NoNewCharacters: return "SYSTEM.SERVER.ERROR.MSG.1";
    case ServerAnswer::Failed: return "SYSTEM.SERVER.ERROR.MSG.5";
    default: return nullptr;
    }
}
void LoginPackets::ReceiveChannelSelect(const SP_ChannelSelect& packet) {
    if (packet.iResult == 0) return;
    LoginUIMnanger& login = TheLogin();
    login.HideWaits();
    login.SelectServerManager_->ServerSelectFail(packet.iResult);
    Tell(TextDataHolder::GetTextData_ErrorMsg().TextOfRefusal(packet.iResult, RefusalOfServer(packet.iResult)));
}

// --- The characters of the account. Each comes in a packet

void LoginPackets::ReceiveCharINFO(const SP_CharINFO& packet) {
    LoginUIMnanger& login = TheLogin();
    Game()._iCahrCnt = packet.CharCnt;
    // The player may have made his first one since he signed in.
    Game()._iAccCahrCnt = std::max(Game()._iAccCahrCnt, Game()._iCahrCnt);
    login.TakeCharacter(packet);
    if (ComeBackTo::Characters.IsWanted()) ComeBackTo::Characters.Want(false);
}

// Why a character isn't deleted or brought back; null for answers that say nothing against it.
static const char* RefusalOfChange(int action, int answer) {
    if (action == CharacterAction::Restore && answer == RestoreAnswer::TooLate) return "SYSTEM.CHAR.DELETE.FAIL_OLD";
    if (action != CharacterAction::Delete) return nullptr;
    switch (answer) {
    case DeletionAnswer::IsInClan: return "SYSTEM.CHAR.DELETE.FAIL_MUNPA";
    case DeletionAnswer::IsLow: return "SYSTEM.CHAR.DELETE.FAIL_LEVEL";
    default: return nullptr;
    }
}
void LoginPackets::ReceiveCharCreate(const SP_CharCreate& packet) {
    if (packet.iType == CharacterAction::Make) {
        TheLogin().CreateCharManager_->CreateResult(packet.iResult, packet.iCharUnique);
        return;
    }
    const char* refusal = RefusalOfChange(packet.iType, packet.iResult);
    if (refusal) Tell(TextDataHolder::GetTextData_ErrorMsg().TextOfRefusal(packet.iResult, refusal));
    const bool staysAsItIs = refusal && packet.iType == CharacterAction::Delete;
    if (!staysAsItIs) SelectCharManager::Reload();
}

// The player has taken too long to choose a character.
void LoginPackets::ReceiveUserCharselectOut(const SP_USER_CHARSELECT_OUT&) {
    LoginUIMnanger& login = TheLogin();
    if (login._Confirm_Security_CharacterCreate->Object().ActiveInHierarchy())
        login._Confirm_Security_CharacterCreate->Close();
    login.Notice(enum_BtnType::OneBtn, Words("UI.CONFIRM.TIMEOUT"),
                 WhateverAnswered([] { TheLogin().BackServerSelect_ConfirmRecive(); }));
}

// --- Creating a character

void LoginPackets::ReceiveCharacterCreateCheck(const SP_CHARACTER_MAKEABLE& packet) {
    LoginUIMnanger& login = TheLogin();
    if (packet.i32Result != 0)
        login.SecurityCharacterCreate();
    else
        login.MoveCharacterCreate();
}

static const Receives<&LoginPackets::ReceiveChannelInfo, &LoginPackets::ReceiveChannelSelect,
                      &LoginPackets::ReceiveCharINFO, &LoginPackets::ReceiveCharCreate,
                      &LoginPackets::ReceiveUserCharselectOut, &LoginPackets::ReceiveCharacterCreateCheck>
    charactersMessages;
