/*
 * Opens maps from their text files, lets a figure walk on them and writes what a server must know
 * of them. Created fills the lists, makes the figure and opens the first map; OpenMap replaces the
 * map along with what hangs on it, such as path, parts, NPCs and start tile. Step takes the next
 * tile from the stick or, if that rests, from the path, and tells the rest only when the tile has
 * changed; LateStep lets the camera follow. Until a map could be read, Map is null, and questions
 * about tiles give a zero or a no.
 */
#include "tools/stage/MapToolManager.h"

#include "boot/StartOptions.h"
#include "engine/ClassInfo.h"
#include "engine/ContentService.h"
#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/Joystick.h"
#include "engine/ui/Text.h"
#include "engine/world/Camera.h"
#include "engine/world/Physics.h"
#include "engine/world/TileGrid.h"
#include "game/Define.h"
#include "game/texts/TextColours.h"
#include "map/MapControl.h"
#include "map/MapInfo.h"
#include "map/MapObject.h"
#include "map/OnTerrain.h"
#include "map/TemplateMarks.h"
#include "protocol/enums/World.h"
#include "tools/stage/JsonMapInfo.h"
#include "tools/stage/MapToolMarks.h"
#include "tools/stage/MapToolPlayer.h"
#include "tools/stage/MinimapLine.h"
#include "world/Model.h"
#include "world/ModelSocket.h"

#include <filesystem>

COMPONENT(MapToolManager, ToolStage,
          FIELDS(Dropdown_Map, Dropdown_Model, Dropdown_Npc, MarginPanel, Lines, _Joystick, Marks, Text_Tile,
                 Text_Legend, Text_Run, Text_Horse, Text_Margin),
          ACTIONS(ChangeMap, ChangeModel, ChangeNpc, ClickRunButton, ClickHorseButton, ClickNPCSpawnButton, ClickMarks,
                  TileCheck, RandomTuning, CreateServerInfo, ClickMargins, StepMargin))
namespace {
std::string MapFolder() {
    return StartOptions::Current().Content + "/maps";
}
List<int> MapsInFolder() {
    List<int> found;
    // With an error code, a missing folder gives an empty list instead of an exception.
    std::error_code ignored;
    for (const auto& file : std::filesystem::directory_iterator(MapFolder(), ignored)) {
        // From Map_0012.txt the stem is Map_0012, and what follows its first four characters gives
        // 12.
        const std::string name = file.path().stem().string();
        if (file.path().extension() == ".txt" && name.starts_with("Map_")) found.Add(ParseNumberOr(name.substr(4), 0));
    }
    // A folder has no fixed order, and the place in this list is also the place in Dropdown_Map.
    std::sort(found.begin(), found.end());
    return found;
}

// The free tile nearest to the middle of the map.
Int3 StartOf(const MapObject& map) {
    const Tilemap::Bounds& bounds = map._BoundSize;
    const Int3 middle{bounds.X + bounds.Width / 2, bounds.Y + bounds.Height / 2};
    // Goes outwards in square rings. Only tiles whose larger distance equals `away` are tried, so
    // ring 1 has the eight neighbours of the middle, and no tile of an inner ring is tried twice.
    // If nothing is free, the middle is returned all the same.
    for (int away = 0; away < std::max(bounds.Width, bounds.Height); ++away)
        for (int x = -away; x <= away; ++x)
            for (int y = -away; y <= away; ++y)
                if (std::max(std::abs(x), std::abs(y)) == away && map.CheckTileAccessible(middle + Int3(x, y)))
                    return middle + Int3(x, y);
    return middle;
}

// Turns a push of the stick into a step on the map. The map stands on one corner, so up on the screen means up on both
// axes.
Int3 StepOf(Vector2 push) {
    constexpr float Pushed = 0.3f; // a smaller push of the stick doesn't count
    const auto sign = [](float value) { return (value > Pushed) - (value < -Pushed); };
    const int right = sign(push.X), up = sign(push.Y);
    // Up alone gives (1, 1) and right alone (1, -1). Up and right together give (2, 0), clamped to
    // (1, 0).
    return {std::clamp(up + right, -1, 1), std::clamp(up - right, -1, 1)};
}

void ShowRide(Text& button, const MapToolPlayer& player) {
    button.SetText(player.IsRiding() ? "내리기" : "타기");
    button.SetAlpha(player.CanRide() ? 1 : 0.4f);
}

// Reads the description from its file, since the tool also runs without the game, which would have it.
std::shared_ptr<MapInfo> ReadDescription(int index) {
    const auto text =
        Files::Read(fmt::format("{}/packs/map_info/MapInfo_{:04}.mapinfo", StartOptions::Current().Content, index));
    return text ? MapInfo::FromPack({.Bytes = *text}) : nullptr;
}
} // namespace

void MapToolManager::Created() {
    ToolStage::Created();
    // These ask for Map at each call, so they stay right after another map is opened.
    _Astar.IsWalkable = [this](const Int3& tile) { return CheckTileAccessible(tile); };
    _Astar.CanStep = [this](const Int3& tile, int x, int y) { return CheckTileAccessible(tile, x, y); };
    _Astar.Size = [this] {
        if (!Map) return Int3();
        // The size is the far corner and not the width: bounds from -5 with a width of 10 give 5,
        // one past the last tile.
        const Tilemap::Bounds& bounds = Map->_BoundSize;
        return Int3(bounds.X + std::max(bounds.Width, 0), bounds.Y + std::max(bounds.Height, 0));
    };
    Marks->Tool = this;
    maps = MapsInFolder();
    List<std::string> names;
    for (int map : maps) names.Add(fmt::format("Map_{:04}", map));
    Dropdown_Map->SetOptions(names);
    _MapControl = SceneObject::Create("MapControl", Stage)->AddComponent<MapControl>();
    _MyPC = MapToolPlayer::Make(this);
    List<std::string> figures;
    for (const Choice& figure : Figures()) figures.Add(figure.Label);
    Dropdown_Model->SetOptions(figures);
    // Place 0 means villagers here, so the figures stand one place later than in Dropdown_Model.
    // MakeNpc takes that 1 off again.
    figures.Insert(0, "주민들");
    Dropdown_Npc->SetOptions(figures);
    ChangeModel(0);
    if (!maps.Empty()) OpenMap(maps[0]);
}

void MapToolManager::ChangeMap(int place) {
    if (maps.Has(place)) OpenMap(maps[place]);
}

void MapToolManager::OpenMap(int index) {
    // Nothing is changed until the new map has been read, so after a failure the old one stays
    // open.
    const std::optional<std::string> text = Files::Read(fmt::format("{}/Map_{:04}.txt", MapFolder(), index));
    const Ref<MapObject> opened = text ? MapObject::Make(index, *text, Stage, MapObject::Parts::ComeAndGo) : nullptr;
    if (!opened) return Text_Tile->SetText(fmt::format("Map_{:04}: 지도를 읽을 수 없습니다.", index));
    ClearAllAction();
    if (!opened->_MyMapInfo) opened->_MyMapInfo = ReadDescription(index);
    _MapControl->SetMapObject(&opened->Object());
    Map = opened;
    // MakeParts reads Map after its download. If the routine of the old map went on, it would make
    // the parts of the new map a second time.
    Stop(parts);
    Start(parts, MakeParts());
    for (const Ref<ModelSocket>& npc : npcs) SceneObject::Destroy(&npc->Object());
    npcs.Clear();
    _MyPC->SetPosisiton(StartOf(*Map));
    _MapControl->EnterMap(_MyPC->CurrentTilePos());
    // The new start can have the same numbers as the last tile; without this, Step would then tell
    // nobody about it.
    toldTile.reset();
    ShowLegend();
    if (MarginPanel->ActiveSelf()) Lines->FindMapInfo(Map);
    ShowMargin();
}

Routine MapToolManager::MakeParts() {
    co_await Done(ContentService::Download(Map->PackLabel()));
    for (int number = 0; number < MapObject::InnerMaps; ++number)
        Map->MakePart(number, &Map->Object())->SetActive(true);
}

// --- The map

Int3 MapToolManager::GetTilePosition(const Vector3& Pos) const {
    return Map ? Map->_Grid->WorldToCell(Pos) : Int3();
}
Vector3 MapToolManager::GetCelltoWorld(const Int3& Pos) const {
    return Map ? Map->_Grid->CellCenter(Pos) : Vector3();
}
Vector3 MapToolManager::ComputePosition(const Vector3& Pos) const {
    return OnTerrain(Pos);
}
bool MapToolManager::CheckTileAccessible(const Int3& Pos) const {
    return Map && Map->CheckTileAccessible(Pos);
}
bool MapToolManager::CheckTileAccessible(const Int3& Pos, int x, int y) const {
    // A diagonal step needs both tiles beside it to be free, so that nobody cuts a corner: from
    // (3, 3) to (4, 4), (4, 3) and (3, 4) count as well.
    if (x != 0 && y != 0 && !(CheckTileAccessible(Pos + Int3(x, 0)) && CheckTileAccessible(Pos + Int3(0, y))))
        return false;
    return CheckTileAccessible(Pos + Int3(x, y));
}

void MapToolManager::ShowLegend() {
    std::map<std::string_view, int> counts;
    for (const Tile* tile : Map->_AllTiles)
        if (tile) ++counts[tile->Name];
    std::string legend = fmt::format("{} x {}", Map->_BoundSize.Width, Map->_BoundSize.Height);
    for (const auto& [meaning, count] : counts)
        legend +=
            fmt::format("\n{} {} {}", TextColours::RichTextColor(MapToolMarks::ColorOf(meaning), "■"), meaning, count);
    Text_Legend->SetText(legend);
}

// --- Walking

void MapToolManager::StartAstar(const Int3& Position) {
    _Astar.FindToolPath(_MyPC->CurrentTilePos(), Position, 0);
}
void MapToolManager::ClearAllAction() {
    _Astar.ClearPath();
}

std::optional<Int3> MapToolManager::InputProcess() {
    const Int3 own = _MyPC->CurrentTilePos(), step = StepOf(_Joystick->Direction());
    // The path counts only while the stick is at rest. A push drops it, even if the step is
    // blocked and the figure stays where it is.
    if (step == Int3()) return _Astar.GetNextToolNode(own);
    ClearAllAction();
    if (!CheckTileAccessible(own, step.X, step.Y)) return std::nullopt;
    return own + step;
}

void MapToolManager::TouchMap(Vector2 pixel) {
    // Only the terrain is hit, at up to 1000 units. A touch on a blocked tile leaves the present
    // path alone.
    const std::optional<RayHit> hit = Physics::Nearest(Eye->ScreenRay(pixel), 1000, DEFINE::LAYERMASK_TERRAIN());
    if (!hit) return;
    const Int3 tile = GetTilePosition(hit->Point);
    Log::Info("Touch Tile - ({}, {}, {})", tile.X, tile.Y, tile.Z);
    if (CheckTileAccessible(tile)) StartAstar(tile);
}

void MapToolManager::Step() {
    if (!Map) return;
    if (_MyPC->IsMove())
        if (const std::optional<Int3> next = InputProcess()) _MyPC->PlayerMove(*next);
    const Int3 tile = _MyPC->CurrentTilePos();
    if (toldTile == tile) return;
    toldTile = tile;
    // The figure's own tile is the only one known here, so it serves as the client's and the
    // server's position alike.
    _MapControl->MoveClientPos(tile);
    _MapControl->MoveServerPos(tile);
    Text_Tile->SetText(fmt::format("{}, {}  {}", tile.X, tile.Y, MapToolMarks::MeaningOf(*Map, tile.X, tile.Y)));
}
void MapToolManager::LateStep() {
    // The parent is moved, so the camera keeps its own offset and angle to the figure.
    Eye->Object().Parent()->SetPosition(_MyPC->Object().Position());
    Eye->Subject = &_MyPC->Object();
}

// --- Its buttons

void MapToolManager::ChangeModel(int place) {
    if (place < 0 || place >= static_cast<int>(Figures().size())) return;
    const Choice& figure = Figures()[static_cast<size_t>(place)];
    _MyPC->Initialize(MakeModel(figure.Type, figure.Name), figure.Type);
    ShowRide(*Text_Horse, *_MyPC);
}
// The place isn't needed, as MakeNpc reads the list itself. Without NPCs the choice waits for the
// next press of the button.
void MapToolManager::ChangeNpc(int) {
    if (!npcs.Empty()) ClickNPCSpawnButton();
}
float MapToolManager::RunType() const {
    return _isRunning ? ModelSocket::Runs : ModelSocket::Walks;
}
void MapToolManager::ClickRunButton() {
    _isRunning = !_isRunning;
    _MyPC->SetRunType(RunType());
    Text_Run->SetText(_isRunning ? "달리기" : "걷기");
}
void MapToolManager::ClickHorseButton() {
    _MyPC->ToolRide();
    ShowRide(*Text_Horse, *_MyPC);
}
void MapToolManager::ClickMarks() {
    Marks->ShowsMeanings = !Marks->ShowsMeanings;
}
void MapToolManager::ClickNPCSpawnButton() {
    // Only the first press on a map places them; later ones give new models to those already
    // there. If there was no room, the next press tries again.
    if (npcs.Empty()) PlaceNpcs();
    for (const Ref<ModelSocket>& npc : npcs) npc->SetToolModel(MakeNpc());
}
// Puts NPCs around the player, wherever there is room.
void MapToolManager::PlaceNpcs() {
    constexpr int Away = 4;
    // Nine places, 4 tiles apart, without the middle where the player stands: around (10, 10) they
    // reach from (6, 6) to (14, 14).
    for (const int x : {-Away, 0, Away})
        for (const int y : {-Away, 0, Away}) {
            const Int3 tile = _MyPC->CurrentTilePos() + Int3(x, y);
            if ((x == 0 && y == 0) || !CheckTileAccessible(tile)) continue;
            npcs.Add(SceneObject::Create("NPC", Stage)->AddComponent<ModelSocket>());
            npcs.Last()->Object().SetPosition(ComputePosition(GetCelltoWorld(tile)));
        }
}
Ref<Model> MapToolManager::MakeNpc() const {
    // Keeps counting over all calls, so that each villager gets a new name.
    static int next = 0;
    const int chosen = Dropdown_Npc->Value();
    if (chosen == 0) return MakeModel(MODEL_TYPE::NPC, fmt::format("villager_{}", next++));
    const Choice& figure = Figures()[static_cast<size_t>(chosen - 1)];
    return MakeModel(figure.Type, figure.Name);
}
void MapToolManager::TileCheck() {
    const int closed = _MapControl->TileCheck();
    Text_Tile->SetText(fmt::format("새로 막은 칸 {}개", closed));
    if (Map) ShowLegend();
}

void MapToolManager::RandomTuning() {
    for (const Ref<ToolObjectRandomTuning>& thing : Stage->GetComponentsInChildren<ToolObjectRandomTuning>())
        thing->SetRandomTuning();
}

void MapToolManager::ClickMargins() {
    MarginPanel->SetActive(!MarginPanel->ActiveSelf());
    // OpenMap looks up the margins only while the panel is shown, so it has to be done here when
    // the panel opens.
    if (MarginPanel->ActiveSelf()) Lines->FindMapInfo(Map);
    ShowMargin();
}
void MapToolManager::StepMargin(int right) {
    Lines->SetMarginInfo(right != 0);
    ShowMargin();
}
void MapToolManager::ShowMargin() {
    const MapmarginInfo& margin = Lines->marginInfo;
    Text_Margin->SetText(Lines->HasMapObject()
                             ? fmt::format("{}번  왼쪽 {}  오른쪽 {}  위 {}  아래 {}", Lines->CurMarginIdx(),
                                           margin.LeftCut, margin.RightCut, margin.TopCut, margin.BottomCut)
                             : "여백 정보가 없습니다.");
}

void MapToolManager::CreateServerInfo() {
    if (!Map) return;
    const std::string number = Map->MapNumber();
    const auto people = Files::Read(StartOptions::Current().Content + "/tables/Harvolen_NPCPosInfo.txt");
    const std::shared_ptr<MapInfo>& info = Map->_MyMapInfo;
    // Both are needed; if one is missing, a file written earlier stays as it is.
    if (!info || !people) {
        Log::Error("What is known of the map {} can't be read", number);
        return Text_Tile->SetText("쓸 수 없습니다.");
    }
    const std::string path =
        fmt::format("{}/ServerData/ServerJsonFile/MapInfo/MapInfo_{}.json", Files::DataFolder(), info->Index);
    // Making the JsonMapInfo also moves marks on the open map to the centres of their tiles, so
    // this step does more than read.
    const bool isWritten = Files::Write(path, JsonMapInfo(*Map, *info, *people).Write());
    Text_Tile->SetText(isWritten ? fmt::format("MapInfo_{}.json", info->Index) : "쓸 수 없습니다.");
    Log::Info("The map tool has{} written {}", isWritten ? "" : "n't", path);
}
