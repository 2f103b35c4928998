// Windows that the server locks or opens.
#include "handlers/settings/SettingPackets.h"

#include "game/player/PlayData.h"
#include "handlers/Receives.h"
#include "handlers/items/Shared.h"
#include "protocol/Login.h"
#include "protocol/enums/CastleBattles.h"
#include "tables/TextDataHolder.h"
#include "tables/castles/TextData_CastleInfo_New.h"
#include "ui/hud/BaseScreenUI.h"

// Keeps the locks in _UILock in step with the server. All three handlers use SetLocked, which
// ignores kinds that _UILock does not have and closes a window that gets locked while it is
// active. An opened window is passed to the main screen instead.
static void SetLocked(int kind, bool isLocked) {
    auto& locks = Game()._PlayData->_UILock;
    if (!locks.Has(kind)) return;
    locks[kind] = isLocked;
    const auto window = static_cast<enum_UICon>(kind);
    if (isLocked && UIManager::instance->CheckUIActive(window)) UIManager::instance->UIClose(window);
}

void SettingPackets::ReceiveUI_Open(const SP_UI_OPEN& packet) {
    const int kind = packet.i32UINumber;
    if (packet.i32Result != 0) {
        // A refusal also locks the window here, so the client agrees with the server.
        SetLocked(kind, true);
        return TellRefusal(packet.i32Result, "NetworkProcess.ReceiveUI_Open.53.60");
    }
    UIManager::instance->BaseScreenUI_->ReceiveUIOpen(kind);
    // Only the castle window needs data from the server at once: the first castle, its
    // declarations and the first world.
    if (kind != ToInt(enum_UICon::UICon_Castle)) return;
    const TextData_CastleInfo_New& castles = TextDataHolder::GetTextData_CastleInfo_New();
    NetworkMain& server = *Game().networkMain;
    server.SendCastleInfo(castles.GetFirstCastleIndex());
    server.SendCastleDeclareList(castles.GetFirstCastleIndex(), DeclareList::Follow);
    server.SendCastleInfo(castles.GetFirstWorldIndex());
}

void SettingPackets::ReceiveUI_Lock(const SP_UI_LOCK& packet) {
    // Any type other than Unlocks locks.
    SetLocked(packet.i32UINumber, packet.i32Type != packet.Unlocks);
}

void SettingPackets::ReceiveLogin_UI_Lock(const SP_LOGIN_UI_LOCK& packet) {
    Game().isCook = false; // until the server tells again, after each sign-in, that making equipment is hidden
    // The place in the array is the kind of window: a value other than 0 at place 7 locks kind 7,
    // and 0 unlocks it.
    for (int kind = 0; kind < packet.bUILockArray.Count(); ++kind) SetLocked(kind, packet.bUILockArray[kind]);
}

static const Receives<&SettingPackets::ReceiveUI_Open, &SettingPackets::ReceiveUI_Lock,
                      &SettingPackets::ReceiveLogin_UI_Lock>
    windowLocksMessages;
