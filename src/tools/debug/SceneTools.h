// Small tools with which developers look at parts of a scene: a rectangle, a camera, and the tiles of the map.
// TestTools.h says how to open them.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Camera;
class Text;
class TileGrid;

class ListItem_Test : public Component {
public:
    void SetText(const std::string& strText);

    Ref<Text> Text_Rank;

    ListItem_Test() : Component(Steps::None) {}
};

// Shows the place and the size of its own rectangle, also in the log. It can also make the camera of the field see
// nothing.
class CameraTest : public Component {
public:
    void TestCamera(); // lets the camera see nothing, and everything again with the next call

    List<Ref<ListItem_Test>> List_Value;

    CameraTest() : Component(Steps::None) {}

protected:
    void Started() override;
    void Destroyed() override;

private:
    void ShowAgain();
    Ref<Camera> blinded;  // the camera that sees nothing now; null: none does
    uint32_t oldMask = 0; // the layers that it saw before
};

// Marks the tile below the pointer, and shows its coordinates.
class tileclicktest : public Component {
public:
    Ref<TileGrid> grid; // the tiles of the loaded map
    Ref<SceneObject> tileIndicator;
    int x = 0, y = 0, z = 0; // the tile that was marked last
    Ref<Text> Text_Tile;

protected:
    void Step() override;
    void Disabled() override;

private:
    void MakeIndicator();
};
