// The base class of tools that show figures or a whole map. They stand far away from the field of the game and have a
// camera of their own. While such a tool is open, nothing else is visible. It needs neither a server nor a character.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

#include <span>

class Camera;
class Canvas;
class MapObject;
class Model;
enum class MODEL_TYPE : int32_t;

class ToolStage : public Component {
public:
    void CloseTool();
    // A figure that the tools' lists offer. Only players can ride.
    struct Choice {
        MODEL_TYPE Type;
        const char *Name, *Label;
    };
    static std::span<const Choice> Figures();
    // Makes a figure for SetToolModel of a ModelSocket.
    static Ref<Model> MakeModel(MODEL_TYPE type, const std::string& name);
    static float PaceOf(MODEL_TYPE type); // how fast its animations of walking and running play

    Ref<SceneObject> Stage; // the parent of everything that stands in the tool's field
    Ref<Camera> Eye;

    ToolStage() = default;

protected:
    void Created() override;
    void Destroyed() override;

    // A meadow for tools that show a single figure or effect, which has its place in the middle.
    void MakeMeadow();
    static constexpr int MeadowSide = 40;   // tiles
    static constexpr float TileSide = 1.5f; // units of the world, as in each TileGrid
    static const Vector3 MiddleOfMeadow;

private:
    Ref<Camera> eyeBefore;
    Ref<Component> control; // controls the player's character; switched off while the tool hides it
    List<Ref<Canvas>> hidden;
};
