#include "ui/hud/LootFirst.h"

#include "engine/Clock.h"
#include "engine/Routine.h"
#include "game/records/Quests.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/QuestingAlone.h"
#include "world/Clickable.h"
#include "world/auto/AutoPlay.h"
#include "world/control/PlayerControl.h"

static Ref<Clickable> LootNearby() {
    constexpr int LootReach = 8; // tiles
    return !Game().bautoQuest && Game().autoPlay ? Game().autoPlay->FindItem(LootReach) : nullptr;
}
// Picks up loot. If the player touches the screen, he picks up the rest himself. Loot that doesn't fit into the bag
// stays.
static Routine PickUp(std::function<void()> then) {
    // Seconds between two looks, for each piece of loot, and for all of it.
    constexpr float Look = 0.5f, ForEach = 10, ForAll = 45;
    const float latest = Clock::GameTime() + ForAll;
    const auto isTouched = [asked = static_cast<int>(Clock::GameTime())] {
        // The finger that has asked for this is lifted only a moment later, which isn't a new touch.
        return UIManager::instance->iLastClickTime > asked + 1;
    };
    Ref<Clickable> tried;
    float givesUp = 0; // when this piece of loot is given up
    while (MainScreen() && !IsBetweenMaps()) {
        const Ref<Clickable> loot = LootNearby();
        if (!loot) break;
        if (loot != tried) givesUp = std::min(Clock::GameTime() + ForEach, latest);
        tried = loot;
        if (Clock::GameTime() >= givesUp) break;
        PlayerControl& control = *Game().playerControl;
        if (!isTouched() && control.targetclickable != loot) {
            control.SetClickedTarget(loot);
            control.ItemPickUpToggle(true);
        }
        co_await Seconds(Look);
    }
    if (MainScreen()) then();
}
void AfterLoot(std::function<void()> then) {
    if (!LootNearby()) return then();
    UIManager::instance->Start(PickUp(std::move(then)));
}

// Asks once no window is open, unless the question has become pointless meanwhile.
static Routine AskInTurn(std::function<void()> ask, std::function<bool()> isMeant) {
    while (isMeant() && UIManager::instance->HasOpenWindow()) co_await NextFrame();
    if (isMeant()) ask();
}
void OnceLootIsTaken(std::function<void()> ask) {
    if (!LootNearby()) return ask();
    const auto moment = [] {
        return std::tuple(Game().mainQuest->iQuestIndex, Game().mainQuest->bProgress, Game().MyMapIndex,
                          Game().bautoQuest);
    };
    const auto isMeant = [moment, before = moment()] {
        return MainScreen() && moment() == before && !IsBetweenMaps() &&
               !UIManager::instance->IsUIConActive(enum_UICon::UICon_Confirm_Cost);
    };
    AfterLoot([ask = std::move(ask), isMeant] { UIManager::instance->Start(AskInTurn(ask, isMeant)); });
}
