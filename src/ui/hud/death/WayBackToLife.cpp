// Opens the screen of death, and makes sure that a dead character always has a way back to life.
#include "ui/hud/death/WayBackToLife.h"

#include "map/MapManage.h"
#include "net/Requests.h"
#include "protocol/Combat.h"
#include "protocol/enums/Interface.h"
#include "protocol/enums/Maps.h"
#include "requests/NetworkMain.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"
#include "ui/older/PlayUIManager.h"
#include "world/FieldNews.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

static WayBackToLife* FindWayBack(enum_UICon kind) { // null for other windows
    return dynamic_cast<WayBackToLife*>(UIManager::instance->Find<UICon>(kind).Get());
}

static const int deathCovers = FieldNews::LiesDead.Add([](Character& who) {
    if (who.myType != CharacterType::YOU || !UIManager::instance) return;
    // Otherwise the older window would lie over the field after the player has come back.
    if (const Ref<PlayUIManager>& older = Game().PlayUIManager_) older->InnerMainOff();
    const bool isInParty = IsOnMap(enum_MapType::PartyDungeon);
    UIManager::instance->UIOpen(isInParty ? enum_UICon::UICon_Death_PartyDungeon : enum_UICon::UICon_Death,
                                [](enum_UICon kind) {
                                    const auto& death = Game().Temp_DeadInfo;
                                    WayBackToLife* window = FindWayBack(kind);
                                    if (death && window) window->TellOfDeath(*death);
                                });
});

static bool IsWayBackInView() {
    UIManager& windows = *UIManager::instance;
    return std::ranges::any_of(windows.dic_UICon.Keys(),
                               [&](const enum_UICon kind) { return windows.IsUIConActive(kind) && FindWayBack(kind); });
}
// Something may have closed the screen, or have lost the event that opens it.
static const int wayBackIsKept = FieldNews::OwnCharacterDies.Add([] {
    static constexpr const char* Name = "KeepWayBackToLife";
    constexpr int Usual = 5; // seconds; falling down takes less
    UIManager& windows = *UIManager::instance;
    windows.CancelDelayed(Name);
    windows.Repeat(Name, 1, 1, [&windows, waited = 0]() mutable {
        const Ref<PC> own = OwnCharacter();
        if (!own || own->deadOrAlive != DeadOrAlive::DEAD) return windows.CancelDelayed(Name);
        const bool isOnWay =
            Game().SaveModeCheck || Requests::IsLocked() || Game().networkMain->currentOrder == ProcessOrder::mapLoad;
        waited = isOnWay || IsWayBackInView() ? 0 : waited + 1;
        if (waited < Usual) return;
        waited = 0;
        own->OnDieFinished();
    });
});
