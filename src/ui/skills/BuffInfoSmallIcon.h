// An icon of the buff bar: something that acts on the player, and how much of its time has gone.
#pragma once

#include "engine/Component.h"

class IBuff_Base;
class Image;
enum class enum_SmallBuffType : int32_t;

class BuffInfoSmallIcon : public Component {
public:
    // --- What it shows. From then on it draws its time anew every second.
    void SetBuffIcon(const std::shared_ptr<IBuff_Base>& Ibuff_Base, int iBuff_Type); // of the buff's row
    void SetTransformIcon(const std::shared_ptr<IBuff_Base>& Ibuff_Base, int iBuff_Type);
    void SetSinsuBuffIcon(const std::shared_ptr<IBuff_Base>& Ibuff_Base, int iBuff_Type);
    void SetBuffIcon_PS(const std::string& strSprite, int sid); // a picture without a time
    // Of the own character. They go out by themselves when their time is over.
    void SetSpecialBuffIcon(int sid);
    void SetShortIcon(int sid);
    void SetBuJeogIcon(int iid);
    void OffIcon(int type);

    // --- Its timers
    void BuffCool_Use_ISmallIcon();
    void SpecialSkillBuffCool();
    void ShortCool();
    void BuJeogCool();

    Ref<Image> Image_Icon, Image_Cool, Image_Cool_Force; // the covers grow with the time that has gone
    enum_SmallBuffType Type{};                           // ETC: one that always means the same effect
    int ID = 0;
    int iBuff_Type = -1; // by which the bar sorts
    float fBuffCool = 0, fRemainT = 0;

    BuffInfoSmallIcon() : Component(Steps::None) {}

private:
    void Show(const std::shared_ptr<IBuff_Base>& record, enum_SmallBuffType kind, int iBuff_Type);
    void StartTime(const char* timer);
    void GoOut();
    bool CountDown(float end); // false when the time is over
    template <typename Effects>
    void ShowItem(const Effects& effects, int item, enum_SmallBuffType kind, const char* timer);

    std::shared_ptr<IBuff_Base> _IBuff_Base;
};
