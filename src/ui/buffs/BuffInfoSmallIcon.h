// An icon in the bar of buffs: an effect on the player, and how much of its time is over.
#pragma once

#include "engine/Component.h"

class IBuff_Base;
class csBuff_Villain;
class Image;

class BuffInfoSmallIcon : public Component {
public:
    // What gave the effect. Items are numbered apart from buffs and states, so only both together tell effects apart.
    enum class Source { None, Buff, State, Item };

    // --- What it shows. After each of these calls the icon updates its time every second.
    // type: its iBuff_Type in the table of buffs
    void SetBuffIcon(Source from, const std::shared_ptr<IBuff_Base>& Ibuff_Base, int type);
    // For icons with a fixed place, which always stand for the same effect: a transform or the class, and a guardian.
    void SetTransformIcon(const std::shared_ptr<IBuff_Base>& Ibuff_Base) { Show(Ibuff_Base); }
    void SetSinsuBuffIcon(const std::shared_ptr<IBuff_Base>& Ibuff_Base) { Show(Ibuff_Base); }
    // The icon is darker until the time of grace begins.
    void SetPKGradeRemain(const std::shared_ptr<csBuff_Villain>& rank);
    void OffIcon(); // frees the icon for another effect

    bool Shows(Source from, int id) const { return source == from && ID == id; }
    void BuffCool_Use_ISmallIcon(); // called every second

    Ref<Image> Image_Icon, Image_Cool; // Image_Cool covers more of the icon the more time is over
    int ID = 0;                        // the number of the effect
    static constexpr int InNoOrder = -1;
    int iBuff_Type = InNoOrder; // the bar sorts the icons by this; only buffs of the table have one

    BuffInfoSmallIcon() : Component(Steps::None) {}

private:
    void Show(const std::shared_ptr<IBuff_Base>& record);
    void Cover(bool on);

    Source source = Source::None; // None for icons with a fixed place
    std::shared_ptr<IBuff_Base> _IBuff_Base;
};
