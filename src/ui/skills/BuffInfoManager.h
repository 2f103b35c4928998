// The bar of buffs on the main screen.
#pragma once

#include "engine/Component.h"

class IBuff_Base;

class BuffInfoManager : public Component {
public:
    void AddBuffIcon(const std::shared_ptr<IBuff_Base>& buff, int type); // of the buff's row
    void RemoveBuffIcon(int sid);
    void SetTextAwakeEffect_OnAwake();
    void RemoveShortIcon(int sid);
    void RemoveItemBuffIcon(int sid);
    void SetPkGrade();
    void SetHide(); // open or closed, as the player left it
    void SetPassiveSkill();
    void SetBuffIcon();
    void SetVillain(bool on);
};
