/*
 * Fills one list row with a tablet: its picture, level, count and marks. The public setters first
 * bring the row to a plain state through ShowPlain or SetSkinIcon and then add what their own case
 * needs, so a row that is filled again keeps no marks from its last use. A click hands the row
 * itself to the window, which can read iEachIndex from it.
 */
#include "ui/growth/tablets/ListItem_Mapae.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"
#include "protocol/Growth.h"
#include "ui/growth/tablets/TabletParts.h"
#include "ui/growth/tablets/UICon_Mapae.h"

COMPONENT(ListItem_Mapae, ListItem,
          FIELDS(Image_Icon, Image_Rank, Image_RankEff, Image_Equip, Image_Filter, Text_Count, Text_Level),
          ACTIONS(ClickMapaeIcon))

void ListItem_Mapae::ShowTablet(int index, int level) {
    if (Tablets::RowOf(index)) return Tablets::ShowPicture({Image_Rank, Image_RankEff, Image_Icon}, index, level, true);
    Log::Error("문서에 존재하지 않는 마패 인덱스입니다. Index: {}", index);
    Object().SetActive(false);
}

void ListItem_Mapae::ShowPlain(const MapaeData& mapae) {
    iEachIndex = mapae.iMapae_Index;
    ShowPart(Image_Equip, false);
    ShowPart(Image_Filter, false);
    ShowPart(Text_Count, true);
    SetMapaeLevel(mapae.iMapae_Level);
    ShowTablet(iEachIndex, mapae.iMapae_Level);
}
void ListItem_Mapae::SetMapaeIcon(const MapaeData& mapae, int count) {
    ShowPlain(mapae);
    Count = count;
    // A single copy needs no number: a count of 1 leaves the label empty, a count of 2 is written.
    WriteText(Text_Count, Count < 2 ? "" : CountInCorner(Count, CornerOf::Piece));
}
void ListItem_Mapae::SetMapaeIcon(const MapaeData& mapae, Enum_MapaeMainTab page) {
    ShowPlain(mapae);
    if (page == Enum_MapaeMainTab::GrowUp) {
        Count = mapae.iMapae_Cnt;
        // The mark is on while fewer copies are registered than held: 2 of 5 shows it, 5 of 5
        // doesn't.
        ShowPart(Image_Equip, mapae.iMapae_RegistCnt < mapae.iMapae_Cnt);
    } else if (page == Enum_MapaeMainTab::Info) {
        Count = mapae.iMapae_RegistCnt;
        ShowPart(Image_Filter, mapae.bIsFilter);
        ShowPart(Text_Count, !mapae.bIsFilter);
        // A filtered tablet shows neither count nor mark, only the filter, which IsDimmed reads
        // back later.
        ShowPart(Image_Equip, !mapae.bIsFilter && mapae.iMapae_RegistCnt < mapae.iMapae_Cnt);
    }
    WriteText(Text_Count, CountInCorner(Count, CornerOf::Piece));
}
void ListItem_Mapae::SetMapaeLevel(int iLevel) {
    WriteText(Text_Level, Tablets::StepText(iLevel));
    // Level 1 is the starting level, so its label is written but stays hidden.
    ShowPart(Text_Level, iLevel > 1);
}
void ListItem_Mapae::SetSkinIcon(int index) {
    iEachIndex = index;
    ShowPart(Image_Equip, false);
    ShowPart(Image_Filter, false);
    ShowPart(Text_Level, false);
    WriteText(Text_Count, "");
    ShowTablet(index, 1);
}

void ListItem_Mapae::SetRedrawIcon(const STRUCT_REDRAWINFO& info) {
    SetSkinIcon(info.iItemIndex);
    DataKey = info.iIndex;
}

bool ListItem_Mapae::IsDimmed() const {
    return IsShown(Image_Filter);
}
void ListItem_Mapae::ClickMapaeIcon() {
    if (const Ref<UICon_Mapae> window = Tablets::Window()) window->ClickRow(this);
}
