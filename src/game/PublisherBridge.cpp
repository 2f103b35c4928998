/*
 * Tells the publisher about the own character. Handlers added at start-up call TellRole when that
 * character appears and when its power is refreshed; TellRole gathers six texts and passes them to
 * RoleInfo.
 */
#include "game/PublisherBridge.h"

#include "engine/Log.h"
#include "game/ClientInfo.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/player/PlayData.h"
#include "net/DEFINE_URL.h"
#include "world/FieldNews.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

#include <fmt/ranges.h>

PublisherBridge& PublisherBridge::Current() {
    static PublisherBridge bridge;
    return bridge;
}
// The bridge is fetched when the news comes, not when the handler is added.
static const int publisherHears =
    FieldNews::OwnCharacterCame.Add([](uint32_t) { PublisherBridge::Current().TellRole(); });
static const bool publisherFollowsPower = News::Hears(Refresh::Power, [] { PublisherBridge::Current().TellRole(); });
void PublisherBridge::TellRole() const {
    if (!RoleInfo) return;
    const GameMain& game = Game();
    const Ref<PC> own = OwnCharacter();
    // News of power can come while there is no own character.
    if (!own) return;
    const std::array<std::string, 6> role{
        std::to_string(game.myChannel), Client().GetCurServer(),    own->userName,
        DEFINE_URL::androidJO_UID,      std::to_string(own->level), std::to_string(game._PlayData->CombatPower())};
    RoleInfo(role);
    Log::Info("RoleInfo : {}", fmt::join(role, " / "));
}
