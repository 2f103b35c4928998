/*
 * Writes a text into the chat as a system message, under the base name for such messages, by
 * passing it to the same OnChat that the network process offers.
 */
#include "handlers/items/Shared.h"

#include "game/GameMain.h"
#include "game/News.h"
#include "game/items/ItemLiveData_New.h"
#include "game/items/Wearable.h"
#include "game/player/PlayData.h"
#include "handlers/NetworkProcess.h"
#include "handlers/items/ItemPackets.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"

void TellInChat(const std::string& text) {
    Game().networkProcess->OnChat(ToInt(enum_ChatType::System), 0, text,
                                  UIManager::instance->GetBaseSystemChatName(enum_SystemChatType::System), 0, false);
}
