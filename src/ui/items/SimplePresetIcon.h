// The small part of an item icon that tells which equipment presets contain the item.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class SimplePresetIcon : public Component {
public:
    bool CheckPreset(uint64_t unique); // shows its marks; false when no preset has it

    List<Ref<SceneObject>> _PersetObjects; // a mark for each preset

    SimplePresetIcon() : Component(Steps::None) {}
};
