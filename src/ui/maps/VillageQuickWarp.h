// The choice of a village beside the minimap, with a button that warps there. The last choice is kept on the device.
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

    VillageQuickWarp() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    const _TextData_WarpInfo* WarpInfo() const; // the chosen village; none without any
    void ShapeDropdown();                       // its arrow turns while the list is open
    List<_TextData_WarpInfo*> _warpList;
};
