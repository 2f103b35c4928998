#include "world/OverheadCanvas.h"

#include "engine/ui/Canvas.h"
#include "world/Character.h"

COMPONENT(OverheadCanvas, Component, FIELDS(Height, Scale), ACTIONS())

void OverheadCanvas::Created() {
    GetComponent<Canvas>()->RenderMode = Canvas::Mode::World;
    Object().SetLocalScale({Scale, Scale, Scale});
    Object().SetLocalPosition({0, 2 + Height, 0});
}

// Hanging on the head it follows who jumps, grows or mounts.
void OverheadCanvas::Started() {
    for (Ref<SceneObject> above = Object().Parent(); above; above = above->Parent()) {
        Ref<Character> character = above->GetComponent<Character>();
        if (!character) continue;
        Object().SetParent(character->topPos, Keep::Local);
        Object().SetLocalPosition({0, Height, 0});
        return;
    }
}
