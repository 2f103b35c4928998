// The base of tools that show figures or a whole map: a place of its own, far from the field of the game, with a
// camera. While the tool is open, nothing else is seen. It needs neither a server nor a character.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

#include <span>

class Camera;
class Canvas;
class MapObject;
class Model;
enum class MODEL_TYPE : int32_t;

class ToolStage : public Component {
public:
    void CloseTool();
    // Whom its lists offer. Only players ride.
    struct Choice {
        MODEL_TYPE Type;
        const char *Name, *Label;
    };
    static std::span<const Choice> Figures();
    // A figure that a socket can take with SetToolModel.
    static Ref<Model> MakeModel(MODEL_TYPE type, const std::string& name);

    Ref<SceneObject> Stage; // everything that stands in the field lies below it
    Ref<Camera> Eye;

    ToolStage() = default;

protected:
    void Created() override;
    void Destroyed() override;

private:
    Ref<Camera> eyeBefore;
    Ref<Component> control; // of the own character, which isn't seen
    List<Ref<Canvas>> hidden;
};
