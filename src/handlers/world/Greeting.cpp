// What the player is told when the character enters the first map after the sign-in.
#include "engine/Device.h"
#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "handlers/NetworkProcess.h"
#include "handlers/world/WorldPackets.h"
#include "protocol/enums/Social.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "ui/chat/TellInChat.h"
#include "ui/framework/UIManager.h"

// Greets the player after the sign-in: Greet first writes the play warning into the chat, line by
// line, and then opens a picture window while a store event runs. Two entries of the define table
// steer the event, one for its end and one for the address that GoGalaxyStoreEvent opens.
static void ShowPlayWarning() {
    for (const std::string& line : Split(Words("SYSTEM.PLAY_WANNING.MSG"), "\n"))
        TellInChat(enum_ChatType::System, line);
}
static void ShowStoreEvent() {
    const TextData_Define& define = TextDataHolder::GetTextData_Define();
    // Without the entry there is no event. The end itself is excluded: with 1000 the window opens
    // at 999, but not at 1000.
    if (define.Has("GalaxyEventPopUp") &&
        Game().GetTImestampNowRealTime() < define.Number<uint32_t>("GalaxyEventPopUp"))
        UIManager::instance->ConfirmWin_ImagePopup(Words("UI.GALAXY_STORE.EVENT_POPUP_TITLE"),
                                                   "GalaxyStore_Event_Image",
                                                   [] { Game().networkProcess->GoGalaxyStoreEvent(); });
}

void WorldPackets::Greet() {
    ShowPlayWarning();
    ShowStoreEvent();
}

void WorldPackets::GoGalaxyStoreEvent() {
    const std::string& address = TextDataHolder::GetTextData_Define().Value("GalaxyEventURL");
    // Any value that isn't a web address, an empty one included, opens nothing.
    if (address.starts_with("https://") || address.starts_with("http://")) Device().OpenAddress(address);
}
