// An icon in the bar of buffs: an effect on the player, and how much of its time is over.
#pragma once

#include "engine/Component.h"

class IBuff_Base;
class csBuff_Villain;
class Image;

class BuffInfoSmallIcon : public Component {
public:
    // What gave the effect. Items are numbered apart from buffs and states, so only both together tell effects apart.
    // Picture: nothing; the icon keeps a picture for good.
    enum class Source { None, Buff, State, Item, Picture };

    // --- What it shows. After each of these calls the icon updates its time every second.
    // type: its iBuff_Type in the table of buffs
    void SetBuffIcon(Source from, const std::shared_ptr<IBuff_Base>& Ibuff_Base, int type);
    // For icons with a fixed place, which always stand for the same effect: a transform or the class, and a guardian.
    void SetTransformIcon(const std::shared_ptr<IBuff_Base>& Ibuff_Base) { Show(Ibuff_Base); }
    void SetSinsuBuffIcon(const std::shared_ptr<IBuff_Base>& Ibuff_Base) { Show(Ibuff_Base); }
    // The icon is darker until the time of grace begins.
    void SetPKGradeRemain(const std::shared_ptr<csBuff_Villain>& rank);
    void SetBuffIcon_PS(const std::string& strSprite, int sid = 0); // a picture of the skills, without a time
    void OffIcon();                                                 // frees the icon for another effect

    bool Shows(Source from, int id) const { return source == from && ID == id; }
    bool IsPicture() const { return source == Source::Picture; }
    void BuffCool_Use_ISmallIcon(); // called every second
    void BuffForceCool();           // a forced pause goes on: called every quarter of a second

    Ref<Image> Image_Icon, Image_Cool; // Image_Cool covers more of the icon the more time is over
    Ref<Image> Image_Cool_Force;       // the same for a forced pause
    float fForceCool = 0;              // its length in seconds
    int ID = 0;                        // the number of the effect
    static constexpr int InNoOrder = -1;
    int iBuff_Type = InNoOrder; // the bar sorts the icons by this; only buffs of the table have one

    BuffInfoSmallIcon() : Component(Steps::None) {}

private:
    void Show(const std::shared_ptr<IBuff_Base>& record);
    void Cover(bool on);

    Source source = Source::None; // None for icons with a fixed place
    std::shared_ptr<IBuff_Base> _IBuff_Base;
    float fForceCurCool = 0; // seconds of the forced pause that are over
};
