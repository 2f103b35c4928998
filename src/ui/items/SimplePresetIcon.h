// The small part of an item's icon that shows in which equipment presets the item is.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class SimplePresetIcon : public Component {
public:
    bool CheckPreset(uint64_t unique); // shows a mark for each preset with that item; false if there is none

    List<Ref<SceneObject>> _PersetObjects; // the marks that any item has needed, from the first preset on

    SimplePresetIcon() : Component(Steps::None) {}

private:
    const Ref<SceneObject>& MarkOf(int preset); // made when it is first needed
};
