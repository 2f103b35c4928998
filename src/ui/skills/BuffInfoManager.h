// The bar of buffs on the main screen.
#pragma once

#include "engine/Component.h"

class IBuff_Base;
enum class enum_SmallBuffType : int32_t;

class BuffInfoManager : public Component {
public:
    void AddBuffIcon(const std::shared_ptr<IBuff_Base>& buff, int type); // of the buff's row
    void RemoveBuffIcon(int sid);
    void SetTextAwakeEffect_OnAwake();
    void RemoveShortIcon(int sid);
    void AddItemBuffIcon(int item);
    void RemoveItemBuffIcon(int sid);
    void SetPkGrade();
    void SetMunpaLevel_Buff(); // what the clan's level gives
    void SetHide();            // open or closed, as the player left it
    void SetPassiveSkill();
    void SetBuffIcon();
    void SetVillain(bool on);
    void SetEffectIcon(enum_SmallBuffType type, bool bOnOff); // what collections and the like give
    // The time of the transform and of the divine beast; none takes the icon away.
    void SetTransformIcon(const std::shared_ptr<IBuff_Base>& Buff);
    void SetSinsuIcon(const std::shared_ptr<IBuff_Base>& Buff);
};
