// The bar of buffs on the main screen. What acts on the own character stands there as small icons, sorted by kind;
// three dots stand for all lasting effects together, which the buff window lists.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Animation;
class BuffInfoSmallIcon;
class IBuff_Base;
class Image;
class RectTransform;
enum class enum_SmallBuffType : int32_t;

class BuffInfoManager : public Component {
public:
    // --- Folding; the device remembers it
    void SetHide();
    void ClickHide();

    // --- Buffs and debuffs of the own character. Take an icon away before the character loses the effect.
    void AddBuffIcon(const std::shared_ptr<IBuff_Base>& Ibuff_Base, int iBuff_Type); // of the buff's row
    void AddBuffIcon_SpecialSkill(int sid);                                          // a state such as stun
    void RemoveBuffIcon(int sid);
    void AddShortIcon(int sid); // what an item does for a while; also a talisman
    void RemoveShortIcon(int sid);

    // --- The dots, and what the own class is good at
    void SetBuffIcon();
    void SetPassiveSkill(); // a learnt skill may bring the dots; it never takes them away

    // --- Icons with places of their own. The time of the transform and of the divine beast; none takes the icon away.
    void SetTransformIcon(const std::shared_ptr<IBuff_Base>& Buff);
    void SetSinsuIcon(const std::shared_ptr<IBuff_Base>& Buff);
    void SetVillain(bool Active);
    void SetPKICon(); // how much of a villain's rank is over, on the icon for it

    Ref<BuffInfoSmallIcon> BuffInfoSmallIcon_; // from which new icons are made
    Ref<SceneObject> GridLayoutGroup;          // holds the icons; the first child keeps its place
    Ref<BuffInfoSmallIcon> BuffInfoSmallIcon_AddEffect;
    Ref<BuffInfoSmallIcon> BuffInfoSmallIcon_Transform, BuffInfoSmallIcon_SinSu;
    Ref<BuffInfoSmallIcon> BuffInfoSmallIcon_CharAblilty;
    Ref<Image> BuffInfoSmallIcon_Villain;
    Ref<BuffInfoSmallIcon> buffInfoSmallIcon_TendencyRemain;
    Ref<RectTransform> Image_Hide; // the arrow
    Ref<Animation> animation;

    BuffInfoManager() : Component(Steps::None) {}

private:
    List<Ref<BuffInfoSmallIcon>> Icons() const;
    Ref<BuffInfoSmallIcon> IconFor(enum_SmallBuffType kind, int id); // its own, a free or a new one
    Ref<BuffInfoSmallIcon> Instantiate_NewSmallIcon();
    void SortBuffIcons(const Ref<SceneObject>& newBuffObject);
    void FitIcons(); // after some have come or gone
};
