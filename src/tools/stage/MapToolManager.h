// The map tool: opens any map of the content folder, without a server, and lets its author walk over it with the stick
// or by pressing a tile. Over the map lies what its tiles mean, and the way that was found.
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
    void ChangeModel(int place); // who walks
    void ChangeNpc(int place);   // who stands around; the first entry stands for townspeople
    void ClickNPCSpawnButton();  // of that kind, around the player; other townspeople with each press
    void ClickMarks();           // shows and hides what the tiles mean
    void TileCheck();            // closes what high things stand on
    void CreateServerInfo();     // writes to a file what a game server has to know of the map
    void ClickMargins();         // shows and hides how the pictures of the map are cut
    void StepMargin(int right);  // 1 the next of these cuts, 0 the one before

    // --- The map
    void OpenMap(int index);
    Int3 GetTilePosition(const Vector3& Pos) const;
    Vector3 GetCelltoWorld(const Int3& Pos) const;
    Vector3 ComputePosition(const Vector3& Pos) const; // the ground below
    bool CheckTileAccessible(const Int3& Pos) const;
    bool CheckTileAccessible(const Int3& Pos, int x, int y) const; // a step, which cuts no corners

    // --- Walking
    bool IsRunning() const { return _isRunning; }
    void StartAstar(const Int3& Position);
    bool InputProcess(); // takes the next step, if there is one to take
    void ClearAllAction();
    void TouchMap(Vector2 pixel);

    Ref<MapObject> Map;
    Ref<MapControl> _MapControl; // its blocks come and go around the player, as in the game
    Ref<MapToolPlayer> _MyPC;
    ToolAstar _Astar; // and the way that is left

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
    void PlaceNpcs();
    Ref<Model> MakeNpc() const;
    void ShowLegend();
    void ShowMargin();

    List<int> maps; // as the list shows them
    List<Ref<ModelSocket>> npcs;
    bool _isRunning = false;
    Int3 toldTile{-1, -1};
};
