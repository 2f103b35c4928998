// The people on the map: the player and the party.
#include "ui/maps/worldmap/UICon_WorldMap.h"

#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/player/PlayData.h"
#include "game/records/Social.h"
#include "game/texts/PlayerText.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

void UICon_WorldMap::SetPointPos() {
    const InnerMapInfo* place = CurrentInnerMap();
    const bool isHere = i32OpenMapIndex == Game().MyMapIndex && place && place->i_Group == i32OpenGroupIndex;
    ShowPart(Image_MyPoint, isHere);
    if (isHere && Image_MyPoint)
        Image_MyPoint->SetAnchoredPosition(PlaceOf(Game()._FieldObjectManage->GetMyPC()->finaltilexy));
    ResetPartyMemberPos();
}

// --- The party

void UICon_WorldMap::MemberPosInit() {
    for (const Ref<RectTransform>& mark : Image_PartyMemberPoint) ShowPart(mark, false);
}
void UICon_WorldMap::ResetPartyMemberPos() {
    MemberPosInit();
    for (uint32_t unique : Game().dicPartyMember.Keys()) PartyMemberMove(unique);
}
void UICon_WorldMap::PartyMemberMove(uint32_t unique) {
    if (MapType_ == MapType::World) return MemberPosInit();
    const std::shared_ptr<PartyMember> member = Game().dicPartyMember.Get(unique);
    if (!member || unique == Game()._PlayData->CharUnique) return;
    const int place = member->MemberNum - 1;
    if (!Image_PartyMemberPoint.Has(place)) return;
    const Int3 tile(member->PosX, member->PosY);
    const bool isHere = member->MapID == i32OpenMapIndex &&
                        Game().mapManage->GetMapGroupNumber(tile, i32OpenMapIndex) == i32OpenGroupIndex;
    ShowPart(Image_PartyMemberPoint[place], isHere);
    if (!isHere) return;
    WriteText(Image_PartyMemberPoint[place]->Object().GetComponentInChildren<Text>(true), PlayerText(member->name));
    Image_PartyMemberPoint[place]->SetAnchoredPosition(PlaceOf(tile));
}
