/*
 * Hands the answer about a whisper's target to one of two chats, opening the newer one if need be.
 */
#include "ui/chat/Whispers.h"

#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "ui/chat/UICon_Chat.h"
#include "ui/framework/UIManager.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/chat/ChattingUIContainer.h"

void Whispers::Begin(int result, uint32_t character, const std::string& name) {
    UIManager& windows = *UIManager::instance;
    const Ref<UICon_Chat> chat = windows.Find<UICon_Chat>(enum_UICon::UICon_Chat);
    const Ref<PlayUIManager>& older = Game().PlayUIManager_;
    // The order matters: a visible older chat takes the answer first, even if the newer one
    // exists. After that, a chat not found is opened, a visible one switches, and a hidden one
    // reopens.
    if (older && IsShown(older->ChattingUIContainer_)) // the older chat has asked the server
        older->ChattingUIContainer_->GetWhisperUniqueResult(result, character, name);
    else if (!chat)
        windows.UIOpen_Chat_Wisper(result, character, name);
    else if (IsShown(chat))
        chat->GetWhisperUniqueResult(result, character, name);
    else
        chat->OpenAsWisper(result, character, name);
}
