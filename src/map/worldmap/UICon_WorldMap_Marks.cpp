// The people on the map: the player, the party and player killers.
#include "map/worldmap/UICon_WorldMap.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/player/PlayData.h"
#include "game/records/Social.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "net/NetworkMain.h"
#include "protocol/Castles.h"
#include "ui/framework/PlayerText.h"
#include "ui/framework/ShowPart.h"
#include "ui/framework/UIManager.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// The player's mark needs both the same map and the same group of inner maps to be open. The
// party's marks depend on the same two numbers, so they are renewed here too.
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
    // PartyMemberMove touches just the mark of a present member, so marks of those who left must
    // be hidden beforehand.
    MemberPosInit();
    for (uint32_t unique : Game().dicPartyMember.Keys()) PartyMemberMove(unique);
}
void UICon_WorldMap::PartyMemberMove(uint32_t unique) {
    // The overview has no place for single tiles, so any movement there hides the party's marks.
    if (MapType_ == MapType::World) return MemberPosInit();
    const std::shared_ptr<PartyMember> member = Game().dicPartyMember.Get(unique);
    if (!member || unique == Game().PlayData_->_CharUnique) return;
    // Member number 1 uses mark 0.
    const int place = member->MemberNum - 1;
    if (!Image_PartyMemberPoint.Has(place)) return;
    const Int3 tile(member->PosX, member->PosY);
    // The map is compared first because the group is worked out for the open map: a tile of
    // another map could give the same group by its coordinates alone.
    const bool isHere = member->MapID == i32OpenMapIndex &&
                        Game().mapManage->GetMapGroupNumber(tile, i32OpenMapIndex) == i32OpenGroupIndex;
    ShowPart(Image_PartyMemberPoint[place], isHere);
    if (!isHere) return;
    WriteText(Image_PartyMemberPoint[place]->Object().GetComponentInChildren<Text>(true), PlayerText(member->name));
    Image_PartyMemberPoint[place]->SetAnchoredPosition(PlaceOf(tile));
}

// --- Player killers

void UICon_WorldMap::SetChaosPos(int page, std::span<const stHaksalPlayerInfo> info) {
    // The list comes in pages. Page 1 starts over, and later pages go on at i32ChaosArr, so page 1
    // has to come first or old marks stay.
    if (page == 1) {
        i32ChaosArr = 0;
        for (const Ref<RectTransform>& mark : Image_ChaosPoint) ShowPart(mark, false);
    }
    // The first mark is the pattern for copies, so nothing can be shown without it.
    if (Image_ChaosPoint.Empty()) return;
    for (const stHaksalPlayerInfo& killer : info) {
        // The upper 16 bits are x and the lower 16 are y: 0x00640032 is tile 100, 50. A position
        // of 0 counts as none.
        const Int3 tile(static_cast<int>(killer._ui32Position >> 16), static_cast<int>(killer._ui32Position & 0xFFFF));
        if (killer._ui32Position == 0 || killer._ui32Unique == Game().PlayData_->_CharUnique ||
            Game().mapManage->GetMapGroupNumber(tile, i32OpenMapIndex) != i32OpenGroupIndex)
            continue;
        // Marks are reused from page to page and list to list. The index grows by one at a time,
        // so a missing mark is always the next one, and the copy lands exactly at i32ChaosArr.
        if (!Image_ChaosPoint.Has(i32ChaosArr)) {
            const SceneObject& first = Image_ChaosPoint[0]->Object();
            const Ref<SceneObject> copy = SceneObject::Copy(&Image_ChaosPoint[0]->Object(), first.Parent());
            Image_ChaosPoint.Add(copy->GetComponent<RectTransform>());
        }
        const Ref<RectTransform> mark = Image_ChaosPoint[i32ChaosArr++];
        SceneObject& object = mark->Object();
        object.SetActive(true);
        object.SetName(ToText(killer._ui32Unique));
        mark->SetAnchoredPosition(PlaceOf(tile));
        if (const Ref<Image> icon = object.GetComponentInChildren<Image>(true))
            icon->SetSprite(UIManager::instance->GetSprite("Icon_CrazyKiller_06", AtlasType::BundleIconAtlas));
        // The click handler keeps its own copy of the name, as it runs long after info is gone.
        const std::string name = killer._wcName;
        WriteText(object.GetComponentInChildren<Text>(true), PlayerText(name));
        Ref<Button> button = object.GetComponent<Button>();
        if (!button) button = object.AddComponent<Button>();
        // A reused mark still has the handler of the killer it showed before; without this, one
        // click would act for both.
        button->OnClick.Clear();
        button->OnClick.Add([this, unique = killer._ui32Unique, name] { ClickChaosPoiont(unique, name); });
    }
    Set_Sibling(nullptr);
}

// Asks for the warp at once by the unique number; the name serves only the log.
void UICon_WorldMap::ClickChaosPoiont(uint32_t unique, const std::string& nickName) {
    Log::Info("ClickChaosPoint :  NickName -  {} / unique : {}", nickName, unique);
    Game().networkMain->WarpToChaos(unique);
}
