// A tab of UICon_Confirm_FortunePreset: it stands for one preset of equipment.
#pragma once

#include "engine/Component.h"

class Text;

class EquipAndFortunePresetTab : public Component {
public:
    void SetActive(bool IsActive); // paints the tab as the chosen one, or as one of the others

    Ref<Text> _TabNameText;
    Ref<SceneObject> _SelectedObejct;

    EquipAndFortunePresetTab() : Component(Steps::None) {}
};
