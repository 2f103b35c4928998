#include "ui/older/maps/WorldMpaUIContainer.h"

#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/records/Social.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "map/MapPicture.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/world/TextData_WarpInfo.h"
#include "ui/books/Control_BookWarp.h"
#include "ui/framework/Launch.h"
#include "ui/maps/worldmap/UICon_WorldMap.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/maps/OlderMaps.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(WorldMpaUIContainer, Component,
          FIELDS(WorldMapContainer, LocalMapContainer, TitleContainer, Image_MyPoint, Button_Castle, Checkmark,
                 Image_Here, Image_PartyMemberPoint, Text_Name, LocalContainer, MapScrollRect, Button_Zoom, Text_Zoom,
                 Place_Name),
          ACTIONS(Open, Close, CallUIAllOff, ClickTab, ClickLocalIcon, ClickGoVillige, ClickDungeon, ClickZoom,
                  ClickWarp))

namespace {
constexpr int Capital = 1003;
constexpr float Width = OlderMaps::Size.X, Height = OlderMaps::Size.Y;
// A map consists of sixteen inner maps. In its picture they stand on their corners, four along each edge.
constexpr int InnerMapsOfEdge = 4;
constexpr Vector2 InnerMap{Width / InnerMapsOfEdge, Height / InnerMapsOfEdge};
// How far an inner map lies to the right of the lowest one and above it. size: that of one inner map.
Vector2 FromLowest(int number, const Vector2& size) {
    const auto column = static_cast<float>(number % InnerMapsOfEdge),
               row = static_cast<float>(number / InnerMapsOfEdge);
    return {(row - column) * size.X / 2, (row + column) * size.Y / 2};
}
} // namespace

void WorldMpaUIContainer::Created() {
    usualScale = LocalContainer->Object().LocalScale().X;
    scroll = MapScrollRect->GetComponent<ScrollView>();
    if (!scroll) return;
    scroll->Viewport = MapScrollRect;
    scroll->Content = LocalContainer;
    scroll->IsElastic = false;
}

// --- Opening, and the two views

void WorldMpaUIContainer::Open() {
    const TextData_Define& defines = TextDataHolder::GetTextData_Define();
    ShowPart(Button_Castle, IsOnCastleMap() && defines.Has("bCastleSystemOpen"));
    LendTopBar(TitleContainer);
    if (!IsOnCastleMap()) MapType_ = MapType::Local;
    OpenMapIndex = 0;
    SetMap();
}
void WorldMpaUIContainer::Close() {
    OpenMapIndex = 0;
    CallUIAllOff();
}
void WorldMpaUIContainer::CallUIAllOff() {
    LendTopBar(nullptr);
    Object().SetActive(false);
}

void WorldMpaUIContainer::SetMap() {
    const bool isLocal = MapType_ == MapType::Local;
    for (int i = 0; i < Checkmark.Count(); ++i) ShowPart(Checkmark[i], i == ToInt(MapType_));
    ShowPart(WorldMapContainer, !isLocal);
    ShowPart(LocalMapContainer, isLocal);
    ShowPart(Button_Zoom, isLocal);
    if (isLocal) return OpenLocalMap();
    static constexpr int Regions[] = {101, 201, 301}; // the maps of the regions, in the order of their marks
    for (int i = 0; i < std::min(Image_Here.Count(), static_cast<int>(std::size(Regions))); ++i)
        ShowPart(Image_Here[i], Game().MyMapIndex == Regions[i]);
}
void WorldMpaUIContainer::ClickTab(int tab) {
    if (tab == ToInt(MapType_)) return;
    MapType_ = static_cast<MapType>(tab);
    // On the map of a castle this tab first shows the capital.
    const bool isFromCastle = MapType_ == MapType::Local && IsOnCastleMap();
    OpenMapIndex = isFromCastle && Game().mapManage->GetMapInfo(Capital) ? Capital : 0;
    SetMap();
}
void WorldMpaUIContainer::ClickLocalIcon(int mapIndex) {
    if (mapIndex == 0 || !Game().mapManage->GetMapInfo(mapIndex)) // the region isn't open yet
        return OlderNotice(GameMain::GetTranslationFile("SYSTEM.ERROR.Ready"));
    ClickGoVillige(mapIndex);
}
void WorldMpaUIContainer::ClickGoVillige(int mapIndex) {
    OpenMapIndex = mapIndex;
    MapType_ = MapType::Local;
    SetMap();
}

void WorldMpaUIContainer::ClickDungeon(int dungeon) {
    Close();
    Control_BookWarp::OpenDungeon(dungeon);
}
// Opens the newer map, which lists the places of the region and the prices to warp there.
void WorldMpaUIContainer::ClickWarp() {
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    const bool isDead = own && own->deadOrAlive == DeadOrAlive::DEAD;
    const int region = OpenMapIndex;
    Close();
    if (isDead) return ToastWords("SYSTEM.WARP.DEAD_ERROR");
    if (Game().OpenSiegeInPlaceOfMap()) return;
    Launch<UICon_WorldMap>(enum_UICon::UICon_WorldMap, [region](UICon_WorldMap& map) {
        map.Open();
        if (region != 0) map.ClickLocalIcon(region);
    });
}

// --- The map of a region

Ref<RectTransform> WorldMpaUIContainer::PictureOf(const MapInfo& map) {
    Ref<RectTransform>& picture = dic_LocalMap.Ensure(map.Index);
    if (!picture) {
        picture = RectTransform::Create(fmt::format("LocalMap_{:04}", map.Index), &LocalContainer->Object());
        OlderMaps::ShowGround(picture, map);
    }
    if (const auto around = MapScrollRect->Object().GetComponent<Image>())
        around->SetSpriteName(MapPicture::Around(map.Index));
    return picture;
}

void WorldMpaUIContainer::OpenLocalMap() {
    if (OpenMapIndex == 0) OpenMapIndex = Game().MyMapIndex;
    const std::shared_ptr<MapInfo> map = Game().mapManage->GetMapInfo(OpenMapIndex);
    if (!map) return;
    for (const auto& [index, picture] : dic_LocalMap) ShowPart(picture, false);
    shown = PictureOf(*map);
    SceneObject& picture = shown->Object();
    picture.SetActive(true);
    picture.SetParent(&LocalContainer->Object(), Keep::Local);
    picture.SetLocalScale(Vector3::One);
    ForMarks([&picture](SceneObject& mark) {
        mark.SetParent(&picture, Keep::Local);
        mark.SetLocalScale(Vector3::One);
    });
    Text_Name->SetText(map->GetWorldMapName());
    ShowPlaces();
    ShowMyPoint();
    ResetPartyMemberPos();

    Button_Zoom->SetSpriteName(bZoom ? "Icon_Minus" : "Icon_Plus");
    Text_Zoom->SetText(bZoom ? Words("WorldMpaUIContainer.OpenLocalMap.1.1")
                             : Words("WorldMpaUIContainer.OpenLocalMap.1.2"));
    if (scroll) scroll->SetEnabled(bZoom);
    if (const Rect ground = OlderMaps::GroundOf(*shown, *map); ground.Width > 0)
        FitTo(ground);
    else
        FitToRows(*map);
}

// How many rows of inner maps the picture leaves out at each corner of the square.
struct WorldMpaUIContainer::RowsCut {
    float Lower = 0, Left = 0, Upper = 0, Right = 0;

    explicit RowsCut(const MapInfo& map) {
        if (!map.MarginInfo.Has(map.MainGroupNum)) return;
        const Array<int, 4>& cut = map.MarginInfo[map.MainGroupNum].MapShape;
        Lower = static_cast<float>(cut[0]);
        Left = static_cast<float>(cut[1]);
        Upper = static_cast<float>(cut[2]);
        Right = static_cast<float>(cut[3]);
    }
};
// For a map whose ground isn't known: shows the picture except for the rows that it leaves out.
void WorldMpaUIContainer::FitToRows(const MapInfo& map) {
    const RowsCut cut(map);
    const Vector2 seen(Width - (cut.Left + cut.Right) * InnerMap.X / 2,
                       Height - (cut.Lower + cut.Upper) * InnerMap.Y / 2);
    shown->SetSize({Width, Height});
    shown->SetAnchoredPosition({(cut.Lower - cut.Upper) * InnerMap.X / 4, (cut.Left - cut.Right) * InnerMap.Y / 4});
    LocalContainer->SetSize(seen);
    LocalContainer->Object().SetLocalScale(Vector3::One * usualScale);
    BringHere(cut, seen.Y);
    if (!bZoom) ShowWhole();
}
// Moves the player's inner map to the middle of the view, as far as the picture's edges allow. height: that of the
// picture.
void WorldMpaUIContainer::BringHere(const RowsCut& cut, float height) {
    const Vector2 inner = InnerMap * usualScale, own = FromLowest(Game().MyMapNum, inner);
    // The rows that the picture leaves out, which have to be taken off the distance.
    const Vector2 leftOut((cut.Left - cut.Right) * inner.X / 4, cut.Lower * inner.Y / 2);
    const float view = MapScrollRect->Height(), belowInner = (view - inner.Y) / 2;
    const float wanted = belowInner + leftOut.Y - own.Y;
    const float atUpperEdge = view - height * usualScale; // the picture's upper edge is at that of the view
    LocalContainer->SetAnchoredPosition({leftOut.X - own.X, std::min(0.f, std::max(atUpperEdge, wanted))});
}

// Most maps fill only a small part of the square. This shows the whole of that part, or twice as large the surroundings
// of the player.
void WorldMpaUIContainer::FitTo(const Rect& ground) {
    constexpr float Border = 30;
    const Vector2 view = MapScrollRect->MeasuredSize();
    const float whole = std::min((view.X - 2 * Border) / ground.Width, (view.Y - 2 * Border) / ground.Height),
                scale = bZoom ? whole * 2 : whole;
    const Vector2 middle(ground.X + ground.Width / 2, ground.Y + ground.Height / 2);
    shown->SetSize(OlderMaps::Size);
    shown->SetAnchoredPosition({-middle.X, Height / 2 - middle.Y});
    LocalContainer->SetSize({ground.Width, ground.Height});
    LocalContainer->Object().SetLocalScale(Vector3::One * scale);
    ForMarks([&](SceneObject& mark) { mark.SetLocalScale(Vector3::One * (usualScale / scale)); });
    KeepNamesOffPlayer(usualScale / scale);

    // Moves the place to look at to the middle, as far as the edges of the ground allow. Ground that is lower than the
    // view lies in the middle of it.
    const bool isHere = Image_MyPoint && Image_MyPoint->Object().ActiveSelf();
    const Vector2 seen = bZoom && isHere ? Image_MyPoint->AnchoredPosition() : middle;
    const float beyondSide = std::max(0.f, (ground.Width * scale - view.X) / 2);
    const float free = view.Y - ground.Height * scale;
    const float x = std::clamp((middle.X - seen.X) * scale, -beyondSide, beyondSide);
    const float y = free > 0 ? free / 2 : std::clamp(view.Y / 2 - (seen.Y - ground.Y) * scale, free, 0.f);
    LocalContainer->SetAnchoredPosition({x, y});
}

// A place's name stands above the place, or above the player's mark if the name would cover that.
void WorldMpaUIContainer::KeepNamesOffPlayer(float size) {
    constexpr float Usual = 0.8f; // how far the name stands above its place, as a part of the name's height
    const float radius = Image_MyPoint->Height() / 2 * size;
    for (const Ref<RectTransform>& name : Place_Name) {
        const Vector2 player = Image_MyPoint->AnchoredPosition() - name->AnchoredPosition();
        const float height = name->Height() * size, from = Usual * height;
        const bool isOver = Image_MyPoint->Object().ActiveSelf() &&
                            std::abs(player.X) < name->Width() * size / 2 + radius && from < player.Y + radius &&
                            from + height > player.Y - radius;
        name->SetPivot({0.5f, isOver ? -(player.Y + radius) / height : -Usual});
    }
}

void WorldMpaUIContainer::ShowPlaces() {
    List<std::pair<std::string, Int3>> places;
    for (const _TextData_WarpInfo* warp : TextDataHolder::GetTextData_WarpInfo().GetTextDatas(
             OpenMapIndex, {enum_WarpType::Local, enum_WarpType::Monster}))
        if (warp->HasArrival() && warp->_bIsShow_On_Ui) places.Add({warp->strWarp_Name, warp->WarpPoint});
    for (int i = 0; i < Place_Name.Count(); ++i) {
        ShowPart(Place_Name[i], places.Has(i));
        if (!places.Has(i)) continue;
        const auto& [name, tile] = places[i];
        const Ref<Text> label = Place_Name[i]->Object().GetComponentInChildren<Text>(true);
        label->SetText(name);
        Place_Name[i]->SetSize({label->PreferredWidth() + 10, Place_Name[i]->Height()});
        Place_Name[i]->SetAnchoredPosition(OlderMaps::PlaceOf(tile.X, tile.Y));
    }
}
void WorldMpaUIContainer::ShowMyPoint() {
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    const bool isHere = own && OpenMapIndex == Game().MyMapIndex;
    ShowPart(Image_MyPoint, isHere);
    if (isHere) Image_MyPoint->SetAnchoredPosition(OlderMaps::PlaceOf(own->finaltilexy.X, own->finaltilexy.Y));
}

void WorldMpaUIContainer::ClickZoom() {
    bZoom = !bZoom;
    OpenLocalMap();
}
// Shows the whole picture, squeezed into the room that the window has for it.
void WorldMpaUIContainer::ShowWhole() {
    constexpr float CanvasWidth = 1920, RoomWidth = 1420, AboveAndBelow = 250, MarkScale = 4;
    const Vector2 screen = Input::ScreenSize();
    const float roomHeight = screen.Y * CanvasWidth / screen.X - AboveAndBelow;
    SceneObject& picture = shown->Object();
    picture.SetParent(&MapScrollRect->Object(), Keep::Local);
    picture.SetAsLastSibling();
    picture.SetLocalScale({RoomWidth / Width, roomHeight / Height, 1});
    shown->SetAnchoredPosition({});
    ForMarks([](SceneObject& mark) { mark.SetLocalScale(Vector3::One * MarkScale); });
}

// --- Marks

void WorldMpaUIContainer::ForMarks(const std::function<void(SceneObject& mark)>& call) {
    if (Image_MyPoint) call(Image_MyPoint->Object());
    for (const List<Ref<RectTransform>>* marks : {&Place_Name, &Image_PartyMemberPoint})
        for (const Ref<RectTransform>& mark : *marks) call(mark->Object());
}
void WorldMpaUIContainer::ResetPartyMemberPos() {
    OlderMaps::ShowParty(Image_PartyMemberPoint, [this](const PartyMember& member) {
        return MapType_ == MapType::Local && OpenMapIndex != 0 && member.MapID == OpenMapIndex;
    });
}
