// The map tool opens any map of the content folder, without a server. Its user walks over the map with the stick, or by
// pressing a tile. Marks over the map show the meaning of the tiles and the found way.
#pragma once

#include "tools/stage/ToolAstar.h"
#include "tools/stage/ToolStage.h"

class Dropdown;
class Joystick;
class MapControl;
class MapToolMarks;
class MapToolPlayer;
class MinimapLine;
class ModelSocket;
class Text;

class MapToolManager : public ToolStage {
public:
    // --- Its buttons
    void ChangeMap(int place);
    void ClickRunButton();
    void ClickHorseButton();
    void ChangeModel(int place); // the place in the list of figures; the player becomes that one
    void ChangeNpc(int place);   // another entry of the list of NPCs was chosen; the first one stands for townspeople
    // The first press on a map puts NPCs of the chosen kind around the player. Later ones change those who stand there:
    // to the kind that is chosen now, or to other townspeople.
    void ClickNPCSpawnButton();
    void ClickMarks();          // shows and hides the meaning of the tiles
    void TileCheck();           // blocks the tiles on which tall objects stand
    void RandomTuning();        // gives things of the map's templates another random size and turn
    void CreateServerInfo();    // writes a file with what a game server must know of the map
    void ClickMargins();        // shows and hides how the map's pictures are cut
    void StepMargin(int right); // 1: the next of these cuts; 0: the one before

    // --- The map
    void OpenMap(int index);
    Int3 GetTilePosition(const Vector3& Pos) const;
    Vector3 GetCelltoWorld(const Int3& Pos) const;
    Vector3 ComputePosition(const Vector3& Pos) const; // the same place, on the ground
    bool CheckTileAccessible(const Int3& Pos) const;
    // Whether a step in this direction is possible; diagonal steps don't cut corners.
    bool CheckTileAccessible(const Int3& Pos, int x, int y) const;

    // --- Walking
    bool IsRunning() const { return _isRunning; }
    float RunType() const; // the same for SetRunType of a ModelSocket
    void StartAstar(const Int3& Position);
    std::optional<Int3> InputProcess(); // the next tile: where the stick leads, or else the found way
    void ClearAllAction();
    void TouchMap(Vector2 pixel);

    Ref<MapObject> Map;
    Ref<MapControl> _MapControl; // loads and unloads the blocks of the map around the player, as in the game
    Ref<MapToolPlayer> _MyPC;
    ToolAstar _Astar; // finds the way, and holds the rest of it

    Ref<Dropdown> Dropdown_Map, Dropdown_Model, Dropdown_Npc;
    Ref<SceneObject> MarginPanel;
    Ref<MinimapLine> Lines;
    Ref<Joystick> _Joystick;
    Ref<MapToolMarks> Marks;
    Ref<Text> Text_Tile, Text_Legend, Text_Run, Text_Horse, Text_Margin;

protected:
    void Created() override;
    void Step() override;
    void LateStep() override;

private:
    Routine MakeParts(); // of all inner maps
    void PlaceNpcs();
    Ref<Model> MakeNpc() const;
    void ShowLegend();
    void ShowMargin();

    List<int> maps; // the maps in the order of the list
    List<Ref<ModelSocket>> npcs;
    bool _isRunning = false;
    RunningRoutine parts;
    std::optional<Int3> toldTile; // the player's tile that was shown last; none: on a new map
};
