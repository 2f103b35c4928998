/*
 * Gathers the reasons against a warp as bits of one number and turns that number into a message.
 * TryWarp makes the checks, and its variants only change the arguments; MayWarp hands a result
 * other than 0 to TryWarpErrorMsg. The checks read the game's present state, so a result holds
 * only for the moment of the call. The functions for maps read the current map in the same way,
 * and each has its own answer for when there is none.
 */
#include "game/rules/WarpRules.h"

#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/player/PlayData.h"
#include "game/records/AppliedStates.h"
#include "game/records/QuestRecords.h"
#include "game/rules/SiegeRules.h"
#include "game/rules/TutorialRules.h"
#include "game/texts/PkGrades.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/MapRules.h"
#include "protocol/WarpPrice.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/world/TextData_WarpInfo.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

// --- Whether the player can warp now

int WarpRules::TryWarp(int WarpIndex, const List<enum_TryWarpBit>& except) {
    using enum enum_TryWarpBit;
    int against = 0;
    // A check that doesn't hold leaves the number as it is, so no check can clear another's
    // reason. A reason with the value 3, for example, adds 1 << 3 = 8.
    const auto check = [&](enum_TryWarpBit reason, bool holds) { against |= holds ? 1 << ToInt(reason) : 0; };

    const Ref<PC> me = OwnCharacter();
    check(IsDead, me && me->deadOrAlive == DeadOrAlive::DEAD);
    // Both -1 and 0 skip the table. Otherwise at most one of the two reasons applies: the row is
    // missing, or it is there without an arrival.
    if (WarpIndex > 0) {
        const _TextData_WarpInfo* row = TextDataHolder::GetTextData_WarpInfo().Find(WarpIndex);
        check(NoneWarpIndex, !row);
        check(NoneWarpIndex_TextNotFilled, row && !row->HasArrival());
    }
    // Without an inner map this reason stays unset: the error is logged, but the warp isn't
    // refused for it.
    if (const InnerMapInfo* place = CurrentInnerMap())
        check(CanNotWarpPlaceHere_ByQuest_OnMapInfo, !place->_b_CanQuestWarp);
    else
        Log::Error("GameMain - TryWarp Check_CanNotWarpPlaceHere_ByQuest_OnMapInfo Error _ MyMapinfo is null  : ");
    check(GwangSal, PkGrades::IsMurderer(Game().Tendency()));
    check(OnTraning, Game().CheckOnTraningTile());
    check(OnDungeon, Game().bCurDungeon);
    check(OnTutorial, IsLedByTutorial());
    check(OnMapLoad, Game().networkMain->currentOrder == ProcessOrder::mapLoad);
    check(SiegeField, IsOnCastleMap());

    std::string note;
    for (enum_TryWarpBit reason : except) {
        // Exceptions are taken out after all checks, so their order doesn't matter, and one that
        // is named twice or wasn't set does no harm.
        against &= ~(1 << ToInt(reason));
        note += fmt::format(" / {}", EnumName(reason));
    }
    Log::Info("GameMain - TryWarp - Result {}{}", against, note);
    return against;
}
int WarpRules::TryWarp(const List<enum_TryWarpBit>& except) {
    return TryWarp(-1, except);
}
int WarpRules::TryWarp_ExceptionQuestWarpCheck(const List<enum_TryWarpBit>& except) {
    List<enum_TryWarpBit> more = except;
    // Keeps the reason from appearing twice in the log line of TryWarp.
    if (!more.Contains(enum_TryWarpBit::CanNotWarpPlaceHere_ByQuest_OnMapInfo))
        more.Add(enum_TryWarpBit::CanNotWarpPlaceHere_ByQuest_OnMapInfo);
    return TryWarp(-1, more);
}

// Only the first reason in this list is shown to the player.
void WarpRules::TryWarpErrorMsg(int i32TryWarpResult) {
    using enum enum_TryWarpBit;
    // The order here decides, not the numbers of the bits: a dead player in a dungeon reads only
    // Warp.1. A reason without an entry would make MayWarp refuse without a word.
    static constexpr std::pair<enum_TryWarpBit, const char*> messages[] = {
        {IsDead, "SYSTEM.ERROR.Warp.1"},
        {OnTutorial, "SYSTEM.ERROR.Warp.2"},
        {GwangSal, "SYSTEM.ERROR.Warp.3"},
        {CanNotWarpPlaceHere_ByQuest_OnMapInfo, "SYSTEM.ERROR.Warp.4"},
        {NoneWarpIndex_TextNotFilled, "SYSTEM.ERROR.Warp.5"},
        {NoneWarpIndex, "SYSTEM.ERROR.Warp.5"},
        // Nobody gives this reason now: a party that gets ready for a dungeon doesn't hold him here, and other dungeons
        // have words of their own (CanEnterDungeon in ui/dungeons/DungeonEntry.cpp).
        {PartyDungeonReady, "SYSTEM.ERROR.Warp.6"},
        {OnTraning, "SYSTEM.ERROR.Warp.7"},
        {OnDungeon, "SYSTEM.ERROR.Warp.8"},
        {OnMapLoad, "SYSTEM.ERROR.Warp.9"},
        {SiegeField, "SYSTEM.ERROR.Warp.12"},
    };
    Log::Info("GameMain - TryWarpErrorMsg - Result {}", i32TryWarpResult);
    for (const auto& [reason, message] : messages)
        if ((i32TryWarpResult >> ToInt(reason) & 1) != 0) {
            ToastWords(message);
            return;
        }
}

bool WarpRules::MayWarp(int WarpIndex, const List<enum_TryWarpBit>& except) {
    // One result serves for both the message and the answer, so the two can't disagree.
    const int reasons = TryWarp(WarpIndex, except);
    if (reasons != 0) TryWarpErrorMsg(reasons);
    return reasons == 0;
}
bool WarpRules::MayWarp(const List<enum_TryWarpBit>& except) {
    return MayWarp(-1, except);
}

int WarpRules::PriceOfWay(int price, int toMap) const {
    // 0 has to be ruled out first: MyMapIndex is itself 0 at the start, and a way without a named
    // map would then count as one on this map.
    return WarpPrice({.Price = price,
                      .Discount = Game()._PlayData->_Stat.DecreaseWarpCost(),
                      .IsOnMap = toMap != 0 && toMap == Game().MyMapIndex});
}

void WarpRules::WarpResult() {
    Game().playerControl->AttackAnswered();
    Game().playerControl->Init();
    Game().playerControl->ClearAllAction();
}

// --- What a map allows

bool WarpRules::MapType_ActionLimit() {
    const std::shared_ptr<MapInfo> map = CurrentMap();
    // Without a map, fights count as limited.
    return !map || MapRules::LimitsFights(map->MapType);
}
bool WarpRules::WorldFuncNotAllowed() {
    if (!Game().IsWorldServer()) return false;
    ToastWords("UI.WORLDMAP.ERROR.MSG.2");
    return true;
}

bool WarpRules::CurMapType_Checker(enum_MapType _MapType) {
    return MapRules::OpensWorldMap(_MapType);
}
bool WarpRules::OpenSiegeInPlaceOfMap() {
    const std::shared_ptr<MapInfo> map = CurrentMap();
    // Without a map this returns false, just as on maps where the world map opens, and no window
    // is opened.
    if (!map || CurMapType_Checker(map->MapType)) return false;
    GameScreen::OpenSiege(map->MapType == enum_MapType::CastleMap ? SiegeTab::Ways : SiegeTab::Management);
    return true;
}
