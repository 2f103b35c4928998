// The people on the map, the player and the party, and where the player's quests lead.
#include "ui/maps/worldmap/UICon_WorldMap.h"

#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/player/PlayData.h"
#include "game/records/Quests.h"
#include "game/records/Social.h"
#include "game/texts/PlayerText.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/maps/worldmap/PointPool.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

void UICon_WorldMap::SetPointPos() {
    const InnerMapInfo* place = CurrentInnerMap();
    const bool isHere = i32OpenMapIndex == Game().MyMapIndex && place && place->i_Group == i32OpenGroupIndex;
    ShowPart(Image_MyPoint, isHere);
    if (isHere && Image_MyPoint)
        Image_MyPoint->SetAnchoredPosition(PlaceOf(Game()._FieldObjectManage->GetMyPC()->finaltilexy));
    ResetPartyMemberPos();
    ShowQuestPoints();
}

// --- Quests

void UICon_WorldMap::ShowQuestPoints() {
    QuestPoints->ClearPool();
    const TextData_QuestInfo& quests = TextDataHolder::GetTextData_QuestInfo();
    int number = 0;
    std::string names;
    for (const std::shared_ptr<QuestData_Main>& held : quests.GetCurruntQuestList()) {
        const auto* quest = held ? quests.Find(held->iQuestIndex) : nullptr;
        if (!quest || !held->bProgress || quests.IsClear(*held) || quest->iQuest_GoalLocationMapIDX != i32OpenMapIndex)
            continue;
        for (const List<int>* place :
             {&quest->iQuest_GoalLocation1, &quest->iQuest_GoalLocation2, &quest->iQuest_GoalLocation3}) {
            if (place->Count() < 2 || ((*place)[0] == 0 && (*place)[1] == 0)) continue;
            const Int3 tile((*place)[0], (*place)[1]);
            if (Game().mapManage->GetMapGroupNumber(tile, i32OpenMapIndex) != i32OpenGroupIndex) continue;
            QuestPoints->Pool(PlaceOf(tile), ++number, Tesst_fscale[ZoomStep()], true);
            names += fmt::format("{}{}  {}", number > 1 ? "\n" : "", number, quest->strQuest_Name);
        }
    }
    WriteText(Text_QuestPoints, names);
    ShowPart(Text_QuestPoints, number > 0);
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
