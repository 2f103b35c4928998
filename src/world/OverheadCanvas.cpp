#include "world/OverheadCanvas.h"

#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/HorizontalLayout.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/world/Shown.h"
#include "world/Character.h"

COMPONENT(OverheadCanvas, Component, FIELDS(Height, Scale), ACTIONS())

void OverheadCanvas::Created() {
    GetComponent<Canvas>()->RenderMode = Canvas::Mode::World;
    RectTransform& area = *Object().GetComponent<RectTransform>();
    area.SetAnchor({0.5f, 0.5f});
    area.SetPivot({0.5f, 0});
    area.SetSize({460, 260});
    // Names take the room that they need, and what stands beside them follows.
    for (const Ref<HorizontalLayout>& line : Object().GetComponentsInChildren<HorizontalLayout>(true))
        line->SetControlsSize(true, true);
    // A bar hides nobody who stands behind it: touches go on into the field.
    for (const Ref<Image>& picture : Object().GetComponentsInChildren<Image>(true))
        picture->TakesTouches = picture->GetComponent<Button>() != nullptr;
    Object().SetLocalScale({Scale, Scale, Scale});
    Object().SetLocalPosition({0, 2 + Height, 0});
}

static bool areHidden = false;

void OverheadCanvas::HideAll(bool hide) {
    areHidden = hide;
    for (const OverheadCanvas* plate : Shown<OverheadCanvas>::All()) plate->GetComponent<Canvas>()->SetEnabled(!hide);
}
void OverheadCanvas::Enabled() {
    Shown<OverheadCanvas>::Add(this);
    GetComponent<Canvas>()->SetEnabled(!areHidden);
}
void OverheadCanvas::Disabled() {
    Shown<OverheadCanvas>::Remove(this);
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
    Object().SetLocalPosition({0, 0.7f, 0}); // over an item
}
