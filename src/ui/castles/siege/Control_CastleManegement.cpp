/*
 * Fills a page with the castle's guardians, ties each row to a marker on a small map, and sends
 * the player to the castle's yard. Request_CastleManegement only asks; the page becomes visible
 * when the answer reaches Receive_CastleManegement. A warp is likewise only asked for here, and
 * Receive_Warp handles the result.
 */
#include "ui/castles/siege/Control_CastleManegement.h"

#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/Castles.h"
#include "protocol/KnownNumbers.h"
#include "requests/NetworkMain.h"
#include "tables/TextData_ErrorMsg.h"
#include "ui/castles/siege/Confirm_CastaleManegeMent_WorldMap.h"
#include "ui/castles/siege/SiegeRows.h"
#include "ui/framework/ButtonLook.h"

COMPONENT(Control_CastleManegement, Component,
          FIELDS(list_CastleManagement, _CastaleManegeMent_WorldMap, Image_WarpBtn), ACTIONS(Request_Warp))

void Control_CastleManegement::Request_CastleManegement() {
    Game().networkMain->Request_CastleBossInfo();
}
void Control_CastleManegement::Receive_CastleManegement(std::span<const BangpaCastleBossInfo> infos) {
    Object().SetActive(true);
    const auto& onMap = _CastaleManegeMent_WorldMap->rect_Sinmul;
    // Rows and markers are paired by index, up to the end of the shorter list. This comes before
    // the rows are filled, so that Setting_UI_Server runs on a row that has its marker.
    for (int i = 0; i < std::min(list_CastleManagement.Count(), onMap.Count()); ++i)
        list_CastleManagement[i]->OnMap = &onMap[i]->Object();
    int place = 0;
    // The place moves on only while there is a row for it: of five guardians with three rows, the
    // first three are shown and the others dropped.
    for (const BangpaCastleBossInfo& guardian : infos)
        if (list_CastleManagement.Has(place)) list_CastleManagement[place++]->Setting_UI_Server(guardian);
    _CastaleManegeMent_WorldMap->SetPointPos_New(KnownMap::CastleYard);
    SetUsable(Image_WarpBtn, Game().MyMapIndex != KnownMap::CastleYard);
}

void Control_CastleManegement::Request_Warp() {
    const auto map = CurrentMap();
    // Without a current map there is nothing to check, so the request is sent and the answer
    // decides.
    if (map && !Game().CurMapType_Checker(map->MapType)) return ToastWords("SYSTEM.CANT.CURRENT.WARP");
    Game().networkMain->Request_Castle_Enter();
}
void Control_CastleManegement::Receive_Warp(int iResult) {
    // 0 is success and needs no message here.
    if (iResult != 0) TellRefusal(iResult);
}
void Control_CastleManegement::Clear() {
    for (const auto& row : list_CastleManagement) row->Clear();
    Object().SetActive(false);
}
