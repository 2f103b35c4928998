/*
 * Judges how near a tile is to the own character, by a rectangle around him or by the way he would
 * have to walk, and sends him there if the way is short.
 */
#include "game/rules/Beside.h"

#include "game/GameMain.h"
#include "game/GameOption.h"
#include "game/GameScreen.h"
#include "map/StepsBetween.h"
#include "world/PC.h"
#include "world/control/AStar.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

bool isInFOV(const Int3& tilePos) {
    const Ref<PC> me = OwnCharacter();
    if (!me) return false;
    const auto isWithin = [](int tile, int own, int size) {
        // With a size of 10 and the character at 50, this covers 46 to 55: one tile more above him
        // than below.
        const int first = own - size / 2 + 1;
        return first <= tile && tile < first + size;
    };
    const GameOption& option = *Game().gameOption;
    return isWithin(tilePos.X, me->finaltilexy.X, option.fieldOfViewX) &&
           isWithin(tilePos.Y, me->finaltilexy.Y, option.fieldOfViewY);
}

// What lies behind a wall or a river is far away, however near it looks.
bool IsBeside(int map, const Int3& tile) {
    constexpr int Near = 10, MostSteps = 15, Arrived = 1;
    const Ref<PC> me = OwnCharacter();
    if (!me || map != Game().MyMapIndex) return false;
    const int apart = StepsBetween(me->finaltilexy, tile);
    // Only 2 to 10 steps need the search for a way; nearer or further tiles are settled without
    // it.
    if (apart <= Arrived || apart > Near) return apart <= Arrived;
    constexpr bool OrNearby = true;
    const auto way = AStar().Algorithm(me->finaltilexy, tile, !OrNearby, Arrived);
    return way && way->Count() <= MostSteps;
}
bool WalksThere(int map, const Int3& tile) {
    // Checked before anything is closed, so a refusal leaves the screen as it was.
    if (!IsBeside(map, tile)) return false;
    GameScreen::CloseAll();
    PlayerControl& control = *Game().playerControl;
    control.ProcessTileClick(tile);
    control.ProcessMouseUp_AfterAct(false);
    return true;
}
bool WalksToPlayer(std::string_view player) {
    // Finds only players who are in the live field objects now; for others the answer is false.
    for (const auto& [unique, object] : Game()._FieldObjectManage->liveFieldDic)
        if (const Ref<PC> there = object.As<PC>(); there && there->userName == player)
            return WalksThere(Game().MyMapIndex, there->finaltilexy);
    return false;
}
