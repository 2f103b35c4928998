// Small tools with which developers look at the parts of a scene: a rectangle, what a camera sees, the tiles of the
// map. See TestTools.h for how they are opened.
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

// Tells, also in the log, where and how large its own rectangle is, and lets the field's camera see nothing.
class CameraTest : public Component {
public:
    void TestCamera(); // or all of it again

    List<Ref<ListItem_Test>> List_Value;

    CameraTest() : Component(Steps::None) {}

protected:
    void Started() override;
    void Destroyed() override;

private:
    uint32_t oldMask = 0; // the one that the camera hasn't now
    Ref<Camera> changed;
};

// Marks the tile below the pointer, and names it.
class tileclicktest : public Component {
public:
    Ref<TileGrid> grid; // of the loaded map
    Ref<SceneObject> tileIndicator;
    int x = 0, y = 0, z = 0; // the last one
    Ref<Text> Text_Tile;

protected:
    void Step() override;
    void Disabled() override;

private:
    void MakeIndicator();
};

// Writes a few members as JSON and reads them again; the log has what came of it.
class TileTest : public Component {
public:
    TileTest() : Component(Steps::None) {}

protected:
    void Started() override;
};
