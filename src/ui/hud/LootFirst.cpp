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
static Routine PickUp() {
    // Seconds between two looks, for each piece of loot, and for all of it.
    constexpr float Look = 0.5f, ForEach = 10, ForAll = 45;
    // The finger that has asked for this is lifted only a moment later, which isn't a new touch.
    constexpr float Lifting = 1;
    const float begin = Clock::GameTime(), latest = begin + ForAll;
    Ref<Clickable> tried;
    float givesUp = 0; // when this piece of loot is given up
    while (MainScreen() && !IsBetweenMaps()) {
        const Ref<Clickable> loot = LootNearby();
        if (!loot) break;
        if (loot != tried) givesUp = std::min(Clock::GameTime() + ForEach, latest);
        tried = loot;
        if (Clock::GameTime() >= givesUp) break;
        PlayerControl& control = *Game().playerControl;
        if (!UIManager::instance->WasTouchedSince(begin + Lifting) && control.GetClickedTarget() != loot) {
            control.SetClickedTarget_New(loot);
            control.ItemPickUpToggle(true);
        }
        co_await Seconds(Look);
    }
}

static Routine PickUpBefore(std::function<void()> then) {
    co_await PickUp();
    if (MainScreen()) then();
}
void AfterLoot(std::function<void()> then) {
    if (!LootNearby()) return then();
    UIManager::instance->Start(PickUpBefore(std::move(then)));
}

static Routine PickUpBeforeAsking(std::function<void()> ask) {
    const auto moment = [] {
        return std::tuple(Game().mainQuest->iQuestIndex, Game().mainQuest->bProgress, Game().MyMapIndex,
                          Game().bautoQuest);
    };
    const auto before = moment();
    const auto isMeant = [&] {
        // If a price is asked for, the player has pressed the quest himself, and this is the price of the way there.
        return MainScreen() && moment() == before && !IsBetweenMaps() &&
               !UIManager::instance->IsUIConActive(enum_UICon::UICon_Confirm_Cost);
    };
    co_await PickUp();
    while (isMeant() && UIManager::instance->HasOpenWindow()) co_await NextFrame();
    if (isMeant()) ask();
}
void OnceLootIsTaken(std::function<void()> ask) {
    if (!LootNearby()) return ask();
    UIManager::instance->Start(PickUpBeforeAsking(std::move(ask)));
}
