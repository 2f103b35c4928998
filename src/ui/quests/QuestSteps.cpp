#include "ui/quests/QuestSteps.h"

#include "game/GameMain.h"
#include "map/StepsBetween.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "world/FirstShape.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/control/Journey.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

namespace QuestSteps {
int TilesTo(const Int3& tile) {
    return StepsBetween(tile, OwnCharacter()->finaltilexy);
}

Ref<NPC> NearestOf(const List<int>& kinds) {
    Ref<NPC> nearest;
    for (const auto& [unique, object] : Game()._FieldObjectManage->liveFieldDic) {
        const Ref<NPC> npc = object.As<NPC>();
        if (npc && npc->deadOrAlive == DeadOrAlive::ALIVE && kinds.Contains(FirstShape::Of(*npc)) &&
            (!nearest || TilesTo(npc->finaltilexy) < TilesTo(nearest->finaltilexy)))
            nearest = npc;
    }
    return nearest;
}

std::optional<Int3> NearestGround(const _TextData_QuestInfo_New& quest) {
    constexpr int Farthest = 25; // tiles
    std::optional<Int3> nearest;
    const auto tiles = quest.GoalTiles();
    for (size_t i = 0; i < tiles.size(); ++i) {
        const int goal = static_cast<int>(i);
        const bool isTalk =
            quest.List_QuestTarget.Has(goal) && quest.List_QuestTarget[goal].iQuest_Goal_Type == ToInt(GoalType::Talk);
        if (isTalk || tiles[i] == Int3() || TilesTo(tiles[i]) > Farthest) continue;
        if (!nearest || TilesTo(tiles[i]) < TilesTo(*nearest)) nearest = tiles[i];
    }
    return nearest;
}

// While a window covers the field, the player can't see where he walks or what he meets there.
static bool IsInOtherWindow() {
    const Ref<UIManager> windows = UIManager::instance;
    return windows && windows->HasOpenWindow() && !windows->IsUIConActive(enum_UICon::UICon_WorldMap);
}
bool GoTo(const Int3& tile, std::function<void()> arrived, std::function<bool()> isFarEnough) {
    return Journey::To(tile, std::move(arrived), {.Waits = IsInOtherWindow, .IsFarEnough = std::move(isFarEnough)});
}

void TalkTo(const Ref<NPC>& person) {
    constexpr int Near = 4;           // tiles
    MainScreen()->ReleaseAllToggle(); // otherwise automatic hunting would lead him away from this person
    const auto talk = [unique = person->unique] {
        const Ref<Clickable> there = Game()._FieldObjectManage->liveFieldDic.Get(unique);
        if (there && MainScreen()) Game().playerControl->ProcessObjClick_FromOut(there);
    };
    if (TilesTo(person->finaltilexy) <= Near || !Journey::To(person->finaltilexy, talk)) talk();
}

bool IsFoughtAlready(const NPC& foe) {
    return Game()._FieldObjectManage->dic_Attacker.Contains(foe.unique) ||
           Game().playerControl->GetClickedTarget().Get() == &foe;
}
// Walks to the foe first if there are obstacles between, since an attack only goes straight ahead. It also walks to a
// boss, so that the way stops while the player reads in a window.
void Fight(const Ref<NPC>& foe) {
    const Int3 own = OwnCharacter()->finaltilexy;
    // the object of a monster that has left is used again for another one
    const auto isGone = [foe, unique = foe->unique] { return !foe || foe->unique != unique; };
    const auto isNear = [foe, isGone] { return isGone() || TilesTo(foe->finaltilexy) <= InReach; };
    const auto strike = [foe, isGone] {
        if (!isGone() && foe->deadOrAlive == DeadOrAlive::ALIVE && MainScreen()) Fight(foe);
    };
    const bool isBossAhead = foe->Row() && foe->Row()->IsBossType() && !IsFoughtAlready(*foe);
    if (!isNear() && (isBossAhead || !Journey::IsStraight(own, foe->finaltilexy))) {
        MainScreen()->ReleaseAllToggle(); // otherwise automatic hunting would attack others on the way
        if (GoTo(foe->finaltilexy, strike, isNear)) return;
    }
    Game().playerControl->AttackNow(foe);
}
} // namespace QuestSteps
