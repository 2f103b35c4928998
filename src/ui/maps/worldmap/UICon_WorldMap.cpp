// The part of the world map that opens it, changes between its two views, and zooms and moves the map.
#include "ui/maps/worldmap/UICon_WorldMap.h"

#include "engine/Assets.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameScreen.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "map/MapPicture.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/maps/MapZoom.h"
#include "ui/maps/worldmap/FavoritesWarpListCon.h"
#include "ui/maps/worldmap/LocalMapShortcutIcon.h"
#include "ui/maps/worldmap/PointPool.h"
#include "ui/maps/worldmap/WarpList.h"
#include "ui/maps/worldmap/WarpListItem.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(UICon_WorldMap, UICon,
          FIELDS(WorldMapContainer, LocalMapContainer, WarpListCon, LeftUICon, _Button_Favorites,
                 _TransParentOF_Button_Area, _ScrollRect_WorldMap, MapView, MapScrollRect, LocalContainer,
                 _Parent_WarpList, _Image_Local, Image_Around, Text_MapName, FavoritesWarpListCon_, inputField_FindName,
                 Text_MainTab, Obj_MainTabSelected, Image_ZomeBtn, Image_MyPoint, Icon_Select, _Icon_Select_Name,
                 Image_PartyMemberPoint, Image_ChaosPoint, QuestPoints, QuestNames, Text_QuestPoints, Button_Warp,
                 Image_Cost, _Selected_ListObj, Text_CostCoin, _LocalMapShortcutIcon_Template, _WarpListItem_Template,
                 _WarpList_Template, prefab_LocalMap, Tesst_fscale, Tesst_fscale_Icon),
          ACTIONS(ClickWorldMap, ClickLocalIcon, ClickMyPoint, ClickZoom, PlusZoom, MinusZoom, ClickWarp,
                  ClickFavoritesList, Search, SetListType_Area))
OPTIONAL(UICon_WorldMap, prefab_LocalMap, SetListType_Area)

namespace {
// ZoomSeconds also is the time for moving the map while it is zoomed
constexpr float MoveSeconds = 0.25f, ZoomSeconds = 0.125f;
// By this much OpenLocalMap draws in the right edge of MapScrollRect while the list is shown.
constexpr float ListWidth = 550;
// These numbers are the indices into Text_MainTab and Obj_MainTabSelected, so the order must match
// the layout.
enum Tab { WorldTab, LocalTab };

int GroupOfPlayer() {
    return Game().mapManage->GetMapGroupNumber(OwnCharacter()->finaltilexy, Game().MyMapIndex);
}
} // namespace

// --- Opening and closing

void UICon_WorldMap::Open() {
    // Checked before UICon::Open, so that a refused map leaves the window closed. Without an inner
    // map there is nothing to refuse.
    const InnerMapInfo* place = CurrentInnerMap();
    if (place && place->MiniMapUse == enum_MiniMapUse::NonClickable) return ToastWords("UI.WORLDMAP.ERROR.MSG.1");
    UICon::Open();
    // Has to come before ClickMyPoint: it sets i32OpenMapIndex to 0, so ClickMyPoint sees another
    // map and builds the view through SetMap. Otherwise it might just move the map of the last
    // time.
    Init();
    GetFavoritesWarpList();
    ClickMyPoint();
    ShowPart(_Button_Favorites, !IsOnCastleMap());
}

void UICon_WorldMap::Close() {
    // A window that isn't active skips the reset, and also the saving of the favourites, which
    // Open loads.
    if (!Object().ActiveSelf()) return UICon::Close();
    Init();
    for (const Ref<WarpList>& area : WarpListItem_) area->Off();
    SaveFavoritesWarpList();
    UICon::Close();
    UIManager::instance->Select_Tab(nullptr); // of a window below, such as that of the daily dungeons
}

void UICon_WorldMap::Init() {
    // _Pool_WarpList is made last, so its presence shows that the other two pools exist as well.
    if (!_Pool_WarpList) {
        _Pool_LocalMapShotIcon.emplace(_LocalMapShortcutIcon_Template);
        _Pool_WarpListItem.emplace(_WarpListItem_Template);
        _Pool_WarpList.emplace(_WarpList_Template);
    }
    const Dictionary<int, bool>& isOpen = TextDataHolder::GetTextData_Define().Dic_bUsedMap;
    // The position of a child is its key in Dic_bUsedMap, so reordering the buttons would open the
    // wrong regions. The player's region is found by name instead: on map 101 it is Region_101
    // that shows its Here part. Layouts without these buttons skip the loop.
    for (int i = 0; _TransParentOF_Button_Area && i < _TransParentOF_Button_Area->ChildCount(); ++i) {
        const Ref<SceneObject> region = _TransParentOF_Button_Area->Child(i);
        region->SetActive(isOpen.Get(i));
        ShowPart(region->FindChild("Here"), region->Name() == fmt::format("Region_{}", Game().MyMapIndex));
    }
    // A routine that went on running would move or scale the map that is shown next.
    Stop(MoveRoutine);
    Stop(ZoomRoutine);
    WarpIndex = 0;
    i32OpenMapIndex = 0;
    // Forgets which map the list was filled for, so that SetWarpList fills it again even if the
    // same map is opened.
    listed = {};
    if (_ScrollRect_WorldMap) _ScrollRect_WorldMap->SetVerticalPosition(0);
}

// --- The two views

void UICon_WorldMap::ClickMainTab(int index) {
    PaintTabs(Text_MainTab, Obj_MainTabSelected, index);
}

void UICon_WorldMap::ShowView(::MapType view) {
    MapType_ = view;
    const bool isWorld = view == MapType::World;
    ShowPart(FavoritesWarpListCon_, false);
    ShowPart(WorldMapContainer, isWorld);
    ShowPart(LocalMapContainer, !isWorld);
    ClickMainTab(isWorld ? WorldTab : LocalTab);
}
// Both indices have to be set before OpenLocalMap, which reads the map and the group from the
// fields. The selected row is dropped first, because it belongs to the earlier map.
void UICon_WorldMap::SetMap(int mapIndex, int group) {
    ShowView(MapType::Local);
    UIManager::instance->Select_ListItem(nullptr);
    i32OpenMapIndex = mapIndex;
    i32OpenGroupIndex = group;
    OpenLocalMap();
}
void UICon_WorldMap::ShowRegion(int mapIndex) {
    const std::shared_ptr<MapInfo> map = Game().mapManage->GetMapInfo(mapIndex);
    // For an unknown map the group stays as it is; OpenLocalMap then returns before it uses it.
    SetMap(mapIndex, map ? map->MainGroupNum : i32OpenGroupIndex);
}

void UICon_WorldMap::ClickWorldMap() {
    if (MapType_ == MapType::World) return;
    for (const Ref<WarpList>& area : WarpListItem_) area->Off();
    // With i32OpenMapIndex at 0, IsCanZoom is false, so pinching and the wheel do nothing on the
    // overview, and ClickMyPoint opens the region anew.
    Init();
    ShowView(MapType::World);
    WriteText(Text_MapName, Words("SYSTEM.BASIC.WORLDMAP"));
    TakeBackIcons();
}

void UICon_WorldMap::ClickLocalIcon(int mapIndex) {
    if (mapIndex == 0) return GameScreen::Refuse(Words("SYSTEM.ERROR.Wait.2"));
    ShowRegion(mapIndex);
}

void UICon_WorldMap::ClickMyPoint() {
    const int group = GroupOfPlayer();
    // The group counts too: if the player is on another group of the same map, the picture has to
    // change. If both match, moving the map is enough.
    if (i32OpenMapIndex != Game().MyMapIndex || i32OpenGroupIndex != group) return SetMap(Game().MyMapIndex, group);
    SetLocalContainerPos(Image_MyPoint);
}

// Builds the view of i32OpenMapIndex and i32OpenGroupIndex: title and marks first, then the list,
// the zoom and the room beside the list, and at last the choice of a place. If the map is unknown,
// the title, marks and list stay as they were.
void UICon_WorldMap::OpenLocalMap() {
    const std::shared_ptr<MapInfo> map = Game().mapManage->GetMapInfo(i32OpenMapIndex);
    if (!map) return;
    WriteText(Text_MapName, map->GetWorldMapName());
    // SetPointPos needs this: PlaceOf turns tiles into positions by means of picture.
    picture = GroupPicture(*map, i32OpenGroupIndex);
    SetPointPos();

    const MapImageName* image = map->Dic_Group_MiniMapImage.Find(i32OpenGroupIndex);
    // A map that can be zoomed has a list in any case; one that can't needs bWarpList for it.
    const bool canZoom = IsCanZoom(), hasList = canZoom || (image && image->bWarpList);
    // ZoomType_ outlasts a change of map, so a map without zoom has to be put back to the whole
    // view.
    if (!canZoom) ZoomType_ = ZoomType::reduce;
    ShowPart(LeftUICon, canZoom);
    ShowPart(WarpListCon, hasList);
    ShowPart(Icon_Select, hasList);
    ShowPart(_Icon_Select_Name, false);
    if (hasList) {
        SetWarpList();
    } else {
        TakeBackIcons();
        // The list is no longer that of a shown map, so the next map with a list must fill it
        // again.
        listed = {};
    }
    SetZoomUI();
    MapScrollRect->SetOffsetMin({0, 0});
    MapScrollRect->SetOffsetMax({hasList ? -ListWidth : 0, 0});
    // Comes after SetZoomUI because both use MoveRoutine: the move to the chosen place replaces
    // the one that the zoom has started. The other way round, the zoom would cancel it.
    if (hasList) ChooseAtFirst();
}

void UICon_WorldMap::ChooseAtFirst() {
    // On his own map the player is the focus and no place is chosen. Elsewhere the first area is
    // chosen, provided that its row is active.
    if (i32OpenMapIndex == Game().MyMapIndex) {
        LetGo();
        SetLocalContainerPos(Image_MyPoint);
    } else if (!WarpListItem_.Empty() && WarpListItem_[0]->Object().ActiveSelf()) {
        ChooseAndShow(WarpListItem_[0]->warpListItem);
    } else {
        LetGo();
        Log::Error("워프리스트가 없는 맵?");
    }
}

Vector2 UICon_WorldMap::PlaceOf(const Int3& tile) const {
    return picture.PlaceOf(tile, LocalContainer->MeasuredSize());
}

void UICon_WorldMap::ShowPicture() {
    const std::shared_ptr<MapInfo> map = Game().mapManage->GetMapInfo(i32OpenMapIndex);
    const std::string name = map ? map->GetMapImage(false, i32OpenGroupIndex) : "";
    const std::shared_ptr<Sprite> sprite = MapPicture::Find(name);
    _Image_Local->SetSprite(sprite);
    Image_Around->SetSpriteName(MapPicture::Around(i32OpenMapIndex));
    // While there is no sprite, the clear colour keeps the empty image out of sight.
    _Image_Local->SetColor(sprite ? Color::White : Color::Clear);
}

// --- Zooming

bool UICon_WorldMap::IsCanZoom() const {
    // Index 0 means that no region is open, so zooming is refused on the overview as well. An
    // unknown map or group gives false, too.
    const std::shared_ptr<MapInfo> map = i32OpenMapIndex != 0 ? Game().mapManage->GetMapInfo(i32OpenMapIndex) : nullptr;
    const MapImageName* image = map ? map->Dic_Group_MiniMapImage.Find(i32OpenGroupIndex) : nullptr;
    return image && image->CanZoomInOut;
}
void UICon_WorldMap::PlusZoom() {
    if (!IsCanZoom() || ZoomType_ == ZoomType::expand) return;
    // The next index exists, because the nearest step has returned above. MinusZoom relies in the
    // same way on reduce being the first step.
    ZoomType_ = MapZoom::Steps[ZoomStep() + 1];
    SetZoomUI();
}
void UICon_WorldMap::MinusZoom() {
    if (!IsCanZoom() || ZoomType_ == ZoomType::reduce) return;
    ZoomType_ = MapZoom::Steps[ZoomStep() - 1];
    SetZoomUI();
}
void UICon_WorldMap::ClickZoom(int zoom) {
    if (!IsCanZoom()) return;
    // zoom has to be a value of ZoomType, not a step from 0 to 2: the cast doesn't check it, and
    // Zoom() uses the number as a factor.
    ZoomType_ = static_cast<ZoomType>(zoom);
    SetZoomUI();
}

float UICon_WorldMap::Zoom() const {
    // The number behind each ZoomType is itself the scale of the map, so changing these numbers
    // changes how large the map gets.
    return static_cast<float>(ToInt(ZoomType_));
}
int UICon_WorldMap::ZoomStep() const {
    return MapZoom::StepOf(ZoomType_);
}

// What comes into the middle when the whole map is enlarged: the chosen place, or else the player.
Vector2 UICon_WorldMap::Focus() const {
    const Ref<RectTransform> mark = IsShown(Icon_Select) ? Icon_Select : Image_MyPoint;
    // If neither mark is shown, the origin of the map is the focus.
    return mark && IsShown(mark) ? mark->Object().LocalPosition().XY() : Vector2();
}

// Brings everything in line with ZoomType_, so whoever changes that field calls this afterwards.
// It paints the buttons, allows or forbids dragging, and replaces both running animations by new
// ones towards the new place and scale.
void UICon_WorldMap::SetZoomUI() {
    MapZoom::PaintButtons(Image_ZomeBtn, ZoomType_);
    // The whole map stands in the middle and can't be moved. An enlarged map can be dragged.
    const bool isWhole = ZoomType_ == ZoomType::reduce;
    ScrollView& drag = *MapView->GetComponent<ScrollView>();
    drag.Content = LocalContainer;
    drag.SetEnabled(!isWhole);
    Stop(MoveRoutine);
    const Vector2 place = isWhole ? Vector2() : MapZoom::MiddleOfView(*LocalContainer, Focus()) * -Zoom();
    // Takes as long as the zoom, so that the focus and the scale arrive together.
    Start(MoveRoutine, MoveOverSeconds(place, ZoomSeconds));
    ShowPicture();
    Stop(ZoomRoutine);
    // Both lists of sizes are read by ZoomStep(), so each needs an entry for every step. With the
    // default sizes marks go from 2.6 for the whole map to 0.5 in the nearest view.
    Start(ZoomRoutine, ZoomOverSeconds(Zoom(), Tesst_fscale[ZoomStep()], IconScale()));
}

// Visits hidden marks as well, so they have the right size when they appear. The single marks may
// be null, but the lists must not contain null.
void UICon_WorldMap::ForMarks(const std::function<void(RectTransform& mark)>& call) {
    for (const Ref<RectTransform>& mark : {Image_MyPoint, Icon_Select})
        if (mark) call(*mark);
    for (const List<Ref<RectTransform>>* marks : {&Image_PartyMemberPoint, &Image_ChaosPoint})
        for (const Ref<RectTransform>& mark : *marks) call(*mark);
    for (const Ref<PointObject>& mark : QuestPoints->list_PointPool) call(*mark->Object().Rectangle());
}

Routine UICon_WorldMap::ZoomOverSeconds(float zoom, float markScale, float iconScale) {
    // Starting from the present scales lets a new zoom take over from a stopped one without a
    // jump.
    const float fromZoom = LocalContainer->Object().LocalScale().X;
    // The marks share one scale, so the player's mark speaks for them all. If it is missing, the
    // marks get their final size at once.
    const float fromMark = Image_MyPoint ? Image_MyPoint->Object().LocalScale().X : markScale;
    const float fromIcon =
        Lst_LocalMapShortcutIcon.Empty() ? iconScale : Lst_LocalMapShortcutIcon[0]->Object().LocalScale().X;
    auto show = [=, this](float part) {
        const float map = std::lerp(fromZoom, zoom, part), mark = std::lerp(fromMark, markScale, part),
                    icon = std::lerp(fromIcon, iconScale, part);
        LocalContainer->Object().SetLocalScale({map, map, 1});
        ForMarks([mark](RectTransform& each) { each.Object().SetLocalScale({mark, mark, 1}); });
        // The list is read anew in each frame, so icons that are added or taken back during the
        // zoom do no harm.
        for (const Ref<LocalMapShortcutIcon>& each : Lst_LocalMapShortcutIcon)
            each->Object().SetLocalScale({icon, icon, 1});
        if (Inner_ShortcutIcon) Inner_ShortcutIcon->Object().SetLocalScale({icon, icon, 1});
    };
    for (float elapsedTime = 0; elapsedTime < ZoomSeconds; elapsedTime += Clock::FrameTime()) {
        show(elapsedTime / ZoomSeconds);
        co_await EndOfFrame();
    }
    // The loop ends before part reaches 1. With frames of 0.05 seconds it shows 0, 0.4 and 0.8,
    // and this call sets the exact end.
    show(1);
}

// --- Moving

void UICon_WorldMap::SetLocalContainerPos(const Ref<RectTransform>& mark) {
    if (ZoomType_ == ZoomType::reduce || !mark) return;
    // The mark's local position doesn't include the scale of the map, so it is multiplied by it. A
    // mark at (100, 50) with a zoom of 2 lies at (200, 100), and the map moves to (-200, -100) to
    // bring it into the middle.
    const Vector2 place = mark->Object().LocalPosition().XY() * Zoom();
    Stop(MoveRoutine);
    Start(MoveRoutine, MoveOverSeconds(Vector2() - place, MoveSeconds));
    Set_Sibling(mark);
}
Routine UICon_WorldMap::MoveOverSeconds(Vector2 end, float seconds) {
    // Begins where the map is now, even in the middle of an earlier move, so callers must stop
    // that one first or both would set the position.
    const Vector2 start = LocalContainer->AnchoredPosition();
    for (float elapsedTime = 0; elapsedTime < seconds; elapsedTime += Clock::FrameTime()) {
        LocalContainer->SetAnchoredPosition(Vector2::Lerp(start, end, elapsedTime / seconds));
        co_await EndOfFrame();
    }
    LocalContainer->SetAnchoredPosition(end);
    // Ends any momentum that a drag has left in the scroll view, so that the map rests at its
    // goal.
    MapView->GetComponent<ScrollView>()->StopMovement();
}

// Draws the player, this icon and the frame of the chosen place above all others.
void UICon_WorldMap::Set_Sibling(const Ref<RectTransform>& icon) {
    // Each call puts its mark on top of the earlier ones, so the order here is the order of
    // drawing: Icon_Select ends up above the icon, and the icon above the player.
    for (const Ref<RectTransform>& mark : {Image_MyPoint, icon, Icon_Select})
        if (mark) mark->Object().SetAsLastSibling();
}
