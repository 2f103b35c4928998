/*
 * Switches the camera's effects on and colours the rim when its object is shown, and takes that
 * back when the object is hidden.
 */
#include "map/SceneLook.h"

#include "engine/SceneObject.h"
#include "engine/world/PostProcessing.h"
#include "map/PostProcessManage.h"

COMPONENT(SceneLook, Component, FIELDS(), ACTIONS())

Ref<SceneObject> SceneLook::Make(const std::string& name, const Ref<SceneObject>& rig,
                                 const Ref<PostProcessManage>& field, std::optional<Color> rim) {
    if (const Ref<SceneObject> made = rig->FindChild(name)) return made;
    const Ref<SceneObject> object = SceneObject::Create(name, rig);
    // Hidden before it gets the component, because Enabled needs field and rim, which are set only
    // afterwards.
    object->SetActive(false);
    const auto look = object->AddComponent<SceneLook>();
    look->field = field;
    look->rim = rim;
    return object;
}

void SceneLook::Enabled() {
    if (!field) return;
    field->_Volume->SetEnabled(true);
    if (rim) field->SetRim(*rim);
}
void SceneLook::Disabled() {
    if (!field || !field->_Volume) return;
    // A look with a colour takes back only that colour and leaves the volume on.
    if (rim)
        field->SetRim(Color::Black);
    else
        field->_Volume->SetEnabled(false); // the usual look has ended, and with it all effects
}
