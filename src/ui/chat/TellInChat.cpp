/*
 * Gives the client's own lines their signer and sends them the same way as any other line, so one
 * check of the operator mode covers both.
 */
#include "ui/chat/TellInChat.h"

#include "game/GameMain.h"
#include "game/state/OperatorModes.h"
#include "protocol/enums/Interface.h"
#include "protocol/enums/Social.h"
#include "ui/framework/UIManager.h"
#include "ui/older/chat/ChattingUIContainer.h"

void TellInChat(enum_ChatType channel, const std::string& text) {
    // A line in the System channel is signed as System; in any other channel it gets the name for
    // Notice.
    const auto signer = channel == enum_ChatType::System ? enum_SystemChatType::System : enum_SystemChatType::Notice;
    AddChatLine({.i32type = channel, .name = UIManager::instance->GetBaseSystemChatName(signer), .chat = text});
}
void AddChatLine(const str_AddChatData& line) {
    if (Game().bOperator[OperatorMode::WithoutNames]) return;
    UIManager::instance->AddChatData(line);
    ChattingUIContainer::AddLine(line.i32type, line.chat, line.name, line.unique, line.iSendOrRecv != 0);
}
