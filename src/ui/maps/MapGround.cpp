#include "ui/maps/MapGround.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/RectTransform.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "map/GroupPicture.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_NPCPosInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "world/auto/AutoPlay.h"
#include "world/control/Journey.h"

COMPONENT(MapGround, Component, FIELDS(), ACTIONS())

void MapGround::MakePressable(const Ref<Image>& picture, int map, int group) {
    if (!picture) return;
    Ref<MapGround> ground = picture->GetComponent<MapGround>();
    if (!ground) ground = picture->Object().AddComponent<MapGround>();
    ground->map = map;
    ground->group = group;
    picture->TakesTouches = ground->WantsClicks();
}

bool MapGround::WantsClicks() const {
    return map == Game().MyMapIndex;
}
void MapGround::OnPointerClick(PointerData& pointer) {
    // The player may have dragged the map, which can be moved while it is enlarged.
    if (Vector2::Distance(pointer.Position, pointer.PressPosition) > Pointer::DragThreshold) return;
    const std::shared_ptr<MapInfo> shown = Game().mapManage->GetMapInfo(map);
    const RectTransform& area = *Object().Rectangle();
    const std::optional<Vector2> point = area.ToLocalPoint(pointer.Position);
    if (!shown || !point) return;
    const Vector2 size = area.MeasuredSize(), pivot = area.Pivot();
    LeadTo(GroupPicture(*shown, group).TileAt(*point + Vector2(pivot.X * size.X, pivot.Y * size.Y), size));
}

void MapGround::LeadTo(const Int3& tile) {
    const Ref<BaseScreenUI> screen = MainScreen();
    if (!screen) return;
    const bool hunts = AutoPlay::IsOn();
    if (hunts) screen->ClickAuto(false);
    const auto goOn = [hunts] {
        if (const Ref<BaseScreenUI> there = hunts ? MainScreen() : nullptr) there->ClickAuto(true);
    };
    if (!Journey::To(tile, goOn)) {
        goOn();
        if (!Journey::IsThere(tile)) return ToastWords("SYSTEM.NO_WAY_THERE");
    }
    UIManager::instance->AllUIClose(false);
    Game().TellIfCourtIsClosed(tile);
}

static bool LeadToFirst(const List<const _TextData_NPCPosInfo*>& places) {
    if (places.Empty()) return false;
    MapGround::LeadTo(places[0]->vecPos);
    return true;
}
bool MapGround::LeadToNpc(int npc) {
    auto places = TextDataHolder::GetTextData_NPCPosInfo().On(Game().MyMapIndex);
    places.RemoveAll([npc](const _TextData_NPCPosInfo* place) { return place->iNpcIndex != npc; });
    return LeadToFirst(places);
}
