/*
 * Shows either the overview of the regions or the map of one region, with places, player and party
 * marked on it. The buttons that change the view set MapType_ and OpenMapIndex and then call
 * SetMap, which leads to OpenLocalMap for a region. There the picture is made or taken from
 * dic_LocalMap, the one set of marks moves onto it, and the marks are placed before the view is
 * fitted, because the fitting reads their positions. All places count in units of the OlderMaps
 * square, whatever the scale of LocalContainer is.
 */
#include "ui/older/maps/WorldMpaUIContainer.h"

#include "engine/ui/Button.h"
#include "engine/ui/DoublePress.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "map/MapPicture.h"
#include "tables/DataHolder.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/world/TextData_WarpInfo.h"
#include "ui/framework/SelectionFrames.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UICon.h"
#include "ui/framework/looks/Figures.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/maps/OlderMaps.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(WorldMpaUIContainer, Component,
          FIELDS(WorldMapContainer, LocalMapContainer, TitleContainer, Image_MyPoint, Button_Castle, Checkmark,
                 Image_Here, Image_PartyMemberPoint, Text_Name, LocalContainer, MapScrollRect, Button_Zoom, Text_Zoom,
                 Place_Name, Text_ShortcutName, Image_Shortcut),
          ACTIONS(Open, Close, CallUIAllOff, ClickTab, ClickLocalIcon, ClickGoVillige, ClickZoom, ClickWarp,
                  ClickFavoritesList, ClickShortcutIcon))

static constexpr int Capital = 1003;

void WorldMpaUIContainer::Created() {
    // Has to be read before a map is shown, since ShowOnly overwrites this scale. FitTo needs the
    // layout's value to keep the marks at their usual size.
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
    // Only on a castle's map does the window open with the tab that was chosen last.
    if (!IsOnCastleMap()) MapType_ = MapType::Local;
    OpenMapIndex = 0;
    SetMap();
}
void WorldMpaUIContainer::Close() {
    // With 0, ResetPartyMemberPos shows no member until a region is opened again.
    OpenMapIndex = 0;
    CallUIAllOff();
}
void WorldMpaUIContainer::CallUIAllOff() {
    LendTopBar(nullptr);
    UICon::GoOutOfView(Object());
}

void WorldMpaUIContainer::SetMap() {
    const bool isLocal = MapType_ == MapType::Local;
    PaintTabs(Checkmark, ToInt(MapType_));
    ShowPart(WorldMapContainer, !isLocal);
    ShowPart(LocalMapContainer, isLocal);
    ShowPart(Button_Zoom, isLocal);
    if (isLocal) return OpenLocalMap();
    // A mark is compared by its full name, so on a map without a mark of its own none is shown.
    for (const Ref<SceneObject>& mark : Image_Here)
        ShowPart(mark, mark->Name() == fmt::format("Region_{}", Game().MyMapIndex));
}
void WorldMpaUIContainer::ClickTab(int tab) {
    // Pressing the tab that is already open keeps the region that is shown, instead of going back
    // to the player's map.
    if (tab == ToInt(MapType_)) return;
    MapType_ = static_cast<MapType>(tab);
    // On the map of a castle this tab first shows the capital.
    const bool isFromCastle = MapType_ == MapType::Local && IsOnCastleMap();
    // Where the capital's data is missing, 0 leads OpenLocalMap to the player's own map.
    OpenMapIndex = isFromCastle && Game().mapManage->GetMapInfo(Capital) ? Capital : 0;
    SetMap();
}
void WorldMpaUIContainer::ClickLocalIcon(int mapIndex) {
    // An icon with 0 is refused here, because ClickGoVillige would take 0 for the player's own
    // map.
    if (mapIndex == 0 || !Game().mapManage->GetMapInfo(mapIndex)) // the region isn't open yet
        return OlderNotice(Words("SYSTEM.ERROR.Ready"));
    ClickGoVillige(mapIndex);
}
void WorldMpaUIContainer::ClickGoVillige(int mapIndex) {
    OpenMapIndex = mapIndex;
    MapType_ = MapType::Local;
    SetMap();
}

void WorldMpaUIContainer::ClickWarp() {
    const Ref<PC> own = OwnCharacter();
    // Without a character, or with one that isn't dead, nothing happens here and the window stays
    // open.
    if (!own || own->deadOrAlive != DeadOrAlive::DEAD) return;
    ToastWords("SYSTEM.WARP.DEAD_ERROR");
    Close();
}

void WorldMpaUIContainer::ClickFavoritesList() {
    OlderNotice(Words("SYSTEM.ERROR.Ready"));
}

void WorldMpaUIContainer::ClickShortcutIcon(int place) {
    // The number must be a valid index of Place_Name; it isn't checked here.
    ChoosePlace(Place_Name[place]->Object());
}
void WorldMpaUIContainer::ChoosePlace(SceneObject& place) {
    // Looks among inactive children too. A place without a label still gets the frame, but the box
    // for its name is hidden.
    const Ref<Text> name = place.GetComponentInChildren<Text>(true);
    Text_ShortcutName->SetText(name ? name->GetText() : "");
    ShowWithBox(Text_ShortcutName, static_cast<bool>(name));
    LayFrame(*Image_Shortcut, place, {7, 6});
}

// --- The map of a region

// A template in the packs takes the place of the made picture. Its buttons are places that can be chosen.
Ref<RectTransform> WorldMpaUIContainer::PictureOf(const MapInfo& map) {
    // A map's picture is made once and then kept, so its buttons get their handlers only once. The
    // reference writes the new picture straight into the dictionary.
    Ref<RectTransform>& picture = dic_LocalMap.Ensure(map.Index);
    if (!picture) {
        const std::string name = fmt::format("LocalMap_{:04}", map.Index);
        const Ref<SceneObject> parent = &LocalContainer->Object();
        if (const auto brought = MakeFrom(DataHolder::Instance().AssetBundle_Prefabs, name, parent)) {
            picture = brought->Rectangle();
            // The handler lies in the button's own OnClick, so the plain pointer to the button
            // lasts as long as the handler does.
            for (const Ref<Button>& place : brought->GetComponentsInChildren<Button>(true))
                place->OnClick.Add([this, at = place.Get()] { ChoosePlace(at->Object()); });
        } else {
            picture = RectTransform::Create(name, parent);
            OlderMaps::ShowGround(picture, map);
        }
    }
    // Set on each call, also for a picture made earlier, because all maps share this one
    // surrounding image.
    if (const auto around = MapScrollRect->Object().GetComponent<Image>())
        around->SetSpriteName(MapPicture::Around(map.Index));
    return picture;
}

void WorldMpaUIContainer::OpenLocalMap() {
    // The index is kept from here on, so zooming later stays on the same region.
    if (OpenMapIndex == 0) OpenMapIndex = Game().MyMapIndex;
    const std::shared_ptr<MapInfo> map = Game().mapManage->GetMapInfo(OpenMapIndex);
    // For an unknown map the view stays as it was.
    if (!map) return;
    for (const auto& [index, picture] : dic_LocalMap) ShowPart(picture, false);
    shown = PictureOf(*map);
    SceneObject& picture = shown->Object();
    picture.SetActive(true);
    // ShowWhole may have hung this picture into MapScrollRect and stretched it, so parent and
    // scale are put back first.
    picture.SetParent(&LocalContainer->Object(), Keep::Local);
    picture.SetLocalScale(Vector3::One);
    // There is only one set of marks for all pictures. Their scale is reset because the last
    // fitting changed it.
    ForMarks([&picture](SceneObject& mark) {
        mark.SetParent(&picture, Keep::Local);
        mark.SetLocalScale(Vector3::One);
    });
    Text_Name->SetText(map->GetWorldMapName());
    ShowWithBox(Text_ShortcutName, false);
    ShowPart(Image_Shortcut, false);
    // These three come before the fitting: KeepNamesOffPlayer needs the names' widths and places,
    // and BringToMiddle the player's position.
    ShowPlaces();
    ShowMyPoint();
    ResetPartyMemberPos();

    // The button shows what the next press does, so it has a minus while the map is enlarged.
    Button_Zoom->SetSpriteName(bZoom ? "Icon_Minus" : "Icon_Plus");
    Text_Zoom->SetText(bZoom ? Words("WorldMpaUIContainer.OpenLocalMap.1.1")
                             : Words("WorldMpaUIContainer.OpenLocalMap.1.2"));
    if (scroll) scroll->SetEnabled(bZoom);
    // A template from the packs counts as having ground only if it has children with the name that
    // GroundOf looks for; otherwise the rows decide.
    if (const Rect ground = OlderMaps::GroundOf(*shown, *map); ground.Width > 0)
        FitTo(ground);
    else
        FitToRows(*map);
}

void WorldMpaUIContainer::ShowOnly(const Rect& ground, float scale) {
    LocalContainer->SetMeasuredSize({ground.Width, ground.Height});
    LocalContainer->Object().SetLocalScale(Vector3::One * scale);
    // The picture moves from the middle of LocalContainer, so that the middle of the ground lies there.
    const Vector2 middleOfSquare(0, OlderMaps::Size.Y / 2);
    // Templates get the size of the square too, so that places from PlaceOf fit them.
    shown->SetMeasuredSize(OlderMaps::Size);
    // Ground from (-256, 0) with a size of 512 x 264 has its centre at (0, 132), so the picture
    // moves up by 512 - 132 = 380.
    shown->SetAnchoredPosition(middleOfSquare - ground.Center());
}

// How far the ground moves, in one direction, if it is to move that far: its edges stay out of the view. If it's
// smaller than the view, it stays in the middle.
static float MoveWithin(float wanted, float ground, float view) {
    // Ground of 1400 in a view of 1000 can move 200 either way, so a wish for 350 ends at 200.
    // Ground of 800 can't move at all.
    const float beyondEachEdge = std::max(0.f, (ground - view) / 2);
    return std::clamp(wanted, -beyondEachEdge, beyondEachEdge);
}
void WorldMpaUIContainer::BringToMiddle(const Vector2& place, const Rect& ground, float scale) {
    // A place to the right of the centre gives a negative X, since the ground has to move left to
    // bring it to the middle.
    const Vector2 view = MapScrollRect->MeasuredSize(), size = Vector2(ground.Width, ground.Height) * scale,
                  wanted = (ground.Center() - place) * scale;
    // LocalContainer is anchored to the middle of the view's lower edge, so only its height has to be made up for.
    const float lowerEdge = (view.Y - size.Y) / 2;
    // In a view 800 high, ground of 1200 has its lowerEdge at -200 and moves up to 200 either way.
    // At 0 the lower edges meet, at -400 the upper ones.
    LocalContainer->SetAnchoredPosition(
        {MoveWithin(wanted.X, size.X, view.X), lowerEdge + MoveWithin(wanted.Y, size.Y, view.Y)});
}

// Most maps fill only a small part of the square. This shows the whole of that part, or twice as large the surroundings
// of the player.
void WorldMpaUIContainer::FitTo(const Rect& ground) {
    constexpr float Border = 30;
    const Vector2 view = MapScrollRect->MeasuredSize();
    // The tighter direction decides: a view of 1084 x 860 and ground of 512 x 200 allow 2 and 4,
    // so the scale is 2, or 4 when zoomed.
    const float whole = std::min((view.X - 2 * Border) / ground.Width, (view.Y - 2 * Border) / ground.Height),
                scale = bZoom ? whole * 2 : whole;
    ShowOnly(ground, scale);
    // Marks inherit the scale of LocalContainer: with a usual scale of 1 and a scale of 4 they get
    // 0.25.
    const float ofMarks = usualScale / scale; // so that they look as large as ever
    ForMarks([ofMarks](SceneObject& mark) { mark.SetLocalScale(Vector3::One * ofMarks); });
    KeepNamesOffPlayer(ofMarks);
    // ShowMyPoint has left the mark active only if the player is on this map; otherwise the zoomed
    // view starts at the middle of the ground.
    const bool isHere = Image_MyPoint && Image_MyPoint->Object().ActiveSelf();
    BringToMiddle(bZoom && isHere ? Image_MyPoint->AnchoredPosition() : ground.Center(), ground, scale);
}

// A place's name stands above the place, or above the player's mark if the name would cover that.
void WorldMpaUIContainer::KeepNamesOffPlayer(float size) {
    constexpr float Usual = 0.8f; // part of a name's height
    const float radius = Image_MyPoint->Height() / 2 * size;
    for (const Ref<RectTransform>& name : Place_Name) {
        // From the name's place to the player, in units of the square. The sizes below are
        // multiplied by the marks' scale to match.
        const Vector2 player = Image_MyPoint->AnchoredPosition() - name->AnchoredPosition();
        const float height = name->Height() * size;
        float above = Usual * height; // how far the name stands above its place
        const bool isOver = Image_MyPoint->Object().ActiveSelf() &&
                            std::abs(player.X) < name->Width() * size / 2 + radius && above < player.Y + radius &&
                            above + height > player.Y - radius;
        // With height 20 the name usually stands 16 above its place. A player 10 above that place
        // with radius 8 reaches from 2 to 18, so the name moves up to 18 and its pivot becomes
        // -0.9.
        if (isOver) above = player.Y + radius;
        name->SetPivot({0.5f, -above / height}); // the pivot lies on the place, so it is below the name
    }
}

void WorldMpaUIContainer::ShowPlaces() {
    List<std::pair<std::string, Int3>> places;
    for (const _TextData_WarpInfo* warp : TextDataHolder::GetTextData_WarpInfo().GetTextDatas(
             OpenMapIndex, {enum_WarpType::Local, enum_WarpType::Monster}))
        if (warp->HasArrival() && warp->_bIsShow_On_Ui) places.Add({warp->GetName(), warp->WarpPoint});
    // Places beyond the number of labels are left out, and labels without a place are hidden.
    for (int i = 0; i < Place_Name.Count(); ++i) {
        ShowPart(Place_Name[i], places.Has(i));
        if (!places.Has(i)) continue;
        const auto& [name, tile] = places[i];
        const Ref<Text> label = Place_Name[i]->Object().GetComponentInChildren<Text>(true);
        label->SetText(name);
        Place_Name[i]->SetWidth(label->PreferredWidth() + 10);
        Place_Name[i]->SetAnchoredPosition(OlderMaps::PlaceOf(tile.X, tile.Y));
    }
}
void WorldMpaUIContainer::ShowMyPoint() {
    const Ref<PC> own = OwnCharacter();
    // Also false while OpenMapIndex is still 0, before a region has been opened.
    const bool isHere = own && OpenMapIndex == Game().MyMapIndex;
    ShowPart(Image_MyPoint, isHere);
    if (isHere) Image_MyPoint->SetAnchoredPosition(OlderMaps::PlaceOf(own->finaltilexy.X, own->finaltilexy.Y));
}

void WorldMpaUIContainer::ClickZoom() {
    DoublePress::Switches();
    bZoom = !bZoom;
    // Opens the map anew, because the scale, the marks' size and the scrolling all depend on
    // bZoom.
    OpenLocalMap();
}

// --- Marks

void WorldMpaUIContainer::ForMarks(const std::function<void(SceneObject& mark)>& call) {
    if (Image_MyPoint) call(Image_MyPoint->Object());
    for (const List<Ref<RectTransform>>* marks : {&Place_Name, &Image_PartyMemberPoint})
        for (const Ref<RectTransform>& mark : *marks) call(mark->Object());
}
void WorldMpaUIContainer::ResetPartyMemberPos() {
    OlderMaps::ShowMarks(Image_PartyMemberPoint, [this](int map, const Int3&) {
        // Members on other maps get no mark, and neither does anyone while the overview of the
        // regions is chosen.
        return MapType_ == MapType::Local && OpenMapIndex != 0 && map == OpenMapIndex;
    });
}
