// The list of villages beside the minimap, with a button that takes the player to the chosen one. The device keeps the
// last choice.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Dropdown;
class _TextData_WarpInfo;

class VillageQuickWarp : public Component {
public:
    void ClickWarpVillage();
    void OnDropdownValueChange();

    Ref<Dropdown> _dropdown;
    Ref<SceneObject> RoomForKey; // in the button, beside its icon: shown while the button's key is
    int villageIdx = 1;          // the chosen village, by its index in the warp table

    VillageQuickWarp() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    const _TextData_WarpInfo* WarpInfo() const; // the chosen village; null if there is none
    void ShapeDropdown();                       // lets the arrow turn while the list is open
    List<_TextData_WarpInfo*> _warpList;
};
