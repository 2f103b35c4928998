#include "ui/npc/WayArrow.h"

#include "engine/ui/ShowPart.h"
#include "engine/world/TileGrid.h"
#include "game/Settings.h"
#include "game/records/QuestRecords.h"
#include "map/DirectionArrow.h"
#include "map/MapObject.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "tables/world/TextData_WarpInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/quests/QuestCourse.h"
#include "ui/tutorial/TutorialEditor.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

namespace {
DirectionArrow3D& Arrow() {
    return *Game()._Dir_Arrow;
}
const _TextData_WarpInfo* FindWarp(int index) {
    return TextDataHolder::GetTextData_WarpInfo().Find(index);
}
// True if the place is on the present map and has a tile.
bool CanPointAt(const _TextData_WarpInfo& place) {
    return place.iWarp_MapID == Game().MyMapIndex && place.WarpPoint != Int3{} && MapObject::Loaded();
}

// An empty object that marks the goal if there is no other object to point to.
const Ref<SceneObject>& MarkerAt(const Int3& tile) {
    PlayerControl& control = *Game().playerControl;
    if (!control.FindTarget_Obj) control.FindTarget_Obj = SceneObject::Create("FindTarget", &control.Object());
    control.FindTarget_Obj->SetPosition(MapObject::Loaded()->_Grid->CellCenter({tile.X, tile.Y, 0}));
    return control.FindTarget_Obj;
}
void PointAt(const Ref<SceneObject>& goal) {
    SceneObject& arrow = Arrow().Object();
    arrow.SetParent(OwnCharacter()->bottomPos, Keep::Local);
    arrow.SetLocalPosition({});
    arrow.SetLocalScale(Vector3::One);
    Arrow().SetTarget(goal);
    UIManager::instance->Active_DirectionArrow_Object(true);
}
} // namespace

void WayArrow::Active_DirectionArrow_Object(bool OnOff) {
    const bool isUnwanted = Settings::ETC_HideQuestArrow.IsOn();
    Arrow().Object().SetActive(OnOff && !isUnwanted);
}

// Moves the arrow to the game's own object, so that it isn't destroyed together with the character or the scene.
void WayArrow::ClearDirectionArrow() {
    if (!Game()._Dir_Arrow) return;
    Arrow().Object().SetParent(&Game().Object());
    Arrow().SetTarget(nullptr);
    Arrow().Object().SetActive(false);
}
void WayArrow::ClearDirectionArrowOf(int quest) {
    if (quest == Game().mainQuest->iQuestIndex) ClearDirectionArrow();
}

void WayArrow::SetDirectionArrow_Transform(const Ref<SceneObject>& transform) {
    PointAt(transform);
}

void WayArrow::SetFindPosArrow_Transform(int iWarpIndex) {
    ClearDirectionArrow();
    const _TextData_WarpInfo* place = FindWarp(iWarpIndex);
    if (!place || !CanPointAt(*place)) return;
    SetDirectionArrow_Transform(MarkerAt(place->WarpPoint));
}

void WayArrow::SetFindPosArrow_Only_Transform(const Int3& tile) {
    if ((tile.X != 0 || tile.Y != 0) && MapObject::Loaded()) SetDirectionArrow_Transform(MarkerAt(tile));
}

void WayArrow::SetDirectionArrow_Object(int iWarpIndex, const Ref<SceneObject>& object) {
    ClearDirectionArrow();
    const _TextData_WarpInfo* place = FindWarp(iWarpIndex);
    if (!place) return;
    if (place->iWarp_MapID != Game().MyMapIndex) {
        // The mark of the tutorial has no place on another map.
        const Ref<TutorialEditor> tutorial = UIManager::instance->Find<TutorialEditor>(enum_UICon::Tutorial);
        if (tutorial && IsShown(tutorial->NPCEffcet)) tutorial->RemoveEffect();
        return;
    }
    if (!CanPointAt(*place)) return;
    object->SetParent(MarkerAt(place->WarpPoint));
    object->SetLocalPosition({});
    PointAt(object);
}

void WayArrow::DirectionArrowCheck() {
    const auto* quest = TextDataHolder::GetTextData_QuestInfo().Find(Game().mainQuest->iQuestIndex);
    const _TextData_WarpInfo* place = quest ? FindWarp(quest->iQuest_WarpIndex) : nullptr;
    // If the place is on another map, this only hides the arrow.
    if (place) SetFindPosArrow_Transform(place->iWarp_Index);
    if (const std::optional<Int3> next = place ? NextPlaceApart(*quest) : std::nullopt;
        next && quest->iQuest_GoalLocationMapIDX == Game().MyMapIndex)
        SetFindPosArrow_Only_Transform(*next);
}
