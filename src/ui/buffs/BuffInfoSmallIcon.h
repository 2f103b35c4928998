// An icon of the buff bar: something that acts on the player, and how much of its time has gone.
#pragma once

#include "engine/Component.h"

class IBuff_Base;
class csBuff_Villain;
class Image;
enum class enum_SmallBuffType : int32_t;

class BuffInfoSmallIcon : public Component {
public:
    // --- What it shows. From then on it draws its time anew every second.
    void SetBuffIcon(const std::shared_ptr<IBuff_Base>& Ibuff_Base, int iBuff_Type); // of the buff's row
    // On an icon with a place of its own, which always means the same effect.
    void SetTransformIcon(const std::shared_ptr<IBuff_Base>& Ibuff_Base);
    void SetSinsuBuffIcon(const std::shared_ptr<IBuff_Base>& Ibuff_Base) { SetTransformIcon(Ibuff_Base); } // the same
    void SetPKGradeRemain(const std::shared_ptr<csBuff_Villain>& rank); // dimmed until the time of grace
    void OffIcon();                                                     // for another to use
    void BuffCool_Use_ISmallIcon();                                     // every second

    Ref<Image> Image_Icon, Image_Cool; // the cover grows with the time that has gone
    enum_SmallBuffType Type{};         // ETC: it has a place of its own
    int ID = 0;
    static constexpr int InNoOrder = -1;
    int iBuff_Type = InNoOrder; // by which the bar sorts; only rows of buffs have one

    BuffInfoSmallIcon() : Component(Steps::None) {}

private:
    void Show(const std::shared_ptr<IBuff_Base>& record, enum_SmallBuffType kind, int type = InNoOrder);
    void Cover(bool on);

    std::shared_ptr<IBuff_Base> _IBuff_Base;
};
