// Finds out when the map around the player is loaded, so that he may enter: MapInfoControl::bCheck.
//
// As a rule the count finds it out: each part that has come adds to it, and 0.1 s after the last one he may enter.
// MapInfoControl::Co_Check_Map_Load looks once a second for the parts themselves, in case one was never counted. After
// 15 s he enters all the same. Whoever comes later only sets bCheck once more.
#include "game/rules/FieldMap.h"

#include "game/GameMain.h"
#include "map/MapInfoControl.h"

static void LetPlayerIn() {
    if (const Ref<MapInfoControl> map = MapInfoControl::Loaded()) map->bCheck = true;
}

void FieldMap::DownloadMapCheck(int plus) {
    iDownloadCnt += plus;
    if (iDownloadCnt >= list_ActiveMaps.Count()) Game().After("TestDelayCheck", 0.1f);
    LoopCheck();
}
void FieldMap::TestDelayCheck() {
    Game().Stop(ie_loopcheck);
    LetPlayerIn();
}

void FieldMap::LoopCheck() {
    if (!ie_loopcheck.IsRunning()) Game().Start(ie_loopcheck, loopCheck());
}
Routine FieldMap::loopCheck() {
    constexpr float Longest = 15;
    co_await Seconds(Longest);
    LetPlayerIn();
}
