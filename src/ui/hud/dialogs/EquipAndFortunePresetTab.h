// A main tab of the window that joins fortunes to presets of equipment.
#pragma once

#include "engine/Component.h"

class Text;

class EquipAndFortunePresetTab : public Component {
public:
    void SetActive(bool IsActive); // as the chosen one, or as another

    Ref<Text> _TabNameText;
    Ref<SceneObject> _SelectedObejct;

    EquipAndFortunePresetTab() : Component(Steps::None) {}
};
