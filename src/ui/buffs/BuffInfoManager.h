// The bar of buffs on the main screen. It shows a small icon for each effect on the player's character, sorted by type.
// An icon with three dots stands for all lasting effects, which the buff window lists.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/buffs/BuffInfoSmallIcon.h"

class Animation;
class IBuff_Base;
class Image;
class RectTransform;

class BuffInfoManager : public Component {
public:
    // --- Folding the bar; the choice is kept in the preferences
    void SetHide();
    void ClickHide();

    // --- Buffs and debuffs of the player's character
    void AddBuffIcon(const std::shared_ptr<IBuff_Base>& Ibuff_Base, int iBuff_Type); // iBuff_Type: see its table
    void AddBuffIcon_SpecialSkill(int sid);                                          // a state such as stun
    void RemoveBuffIcon(int sid);
    void RemoveStateIcon(int state);
    void AddShortIcon(int sid); // for an item that works for a short time, or a talisman
    void RemoveShortIcon(int sid);
    void Clear(); // hides them all, except for pictures that stay for good

    // --- What lasts: the icon with dots, the strength of the character's class, and the penalty of a villain
    void SetBuffIcon();     // shows or hides all three
    void SetPassiveSkill(); // shows the icon with dots if a skill lasts; never hides it, as it may stand for more

    // --- Icons with a fixed place. The first two show the time of a transform and of a guardian; null hides them.
    void SetTransformIcon(const std::shared_ptr<IBuff_Base>& Buff);
    void SetSinsuIcon(const std::shared_ptr<IBuff_Base>& Buff);
    void SetVillain(bool Active);
    static constexpr int ItemCollections = 2;
    void SetEffectIcon(int type, bool bOnOff = true); // type: only ItemCollections has an icon
    void HideEffectIcon(int type);                    // the same for layouts, which can only give the type
    void SetPKICon(); // shows how long the player still has the rank of a villain, if he is one

    Ref<BuffInfoSmallIcon> BuffInfoSmallIcon_; // the template for new icons
    Ref<SceneObject> GridLayoutGroup;          // the parent of the icons; its first child is the one with dots
    Ref<BuffInfoSmallIcon> BuffInfoSmallIcon_AddEffect;
    Ref<BuffInfoSmallIcon> BuffInfoSmallIcon_Transform, BuffInfoSmallIcon_SinSu;
    Ref<BuffInfoSmallIcon> BuffInfoSmallIcon_CharAblilty;
    Ref<SceneObject> BuffInfoSmallIcon_SuJib; // for complete collections of items
    Ref<Image> BuffInfoSmallIcon_Villain;
    Ref<BuffInfoSmallIcon> buffInfoSmallIcon_TendencyRemain;
    Ref<RectTransform> Image_Hide; // the arrow that folds the bar
    Ref<Animation> animation;

    BuffInfoManager() : Component(Steps::None) {}

private:
    void ShowEffect(BuffInfoSmallIcon::Source from, const std::shared_ptr<IBuff_Base>& record, int type);
    void HideEffect(BuffInfoSmallIcon::Source from, int id);
    List<Ref<BuffInfoSmallIcon>> Icons() const; // those of effects that come and go, shown or not
    // The icon of that effect, otherwise an unused or a new one.
    Ref<BuffInfoSmallIcon> IconFor(BuffInfoSmallIcon::Source from, int id);
    Ref<BuffInfoSmallIcon> Instantiate_NewSmallIcon();
    void SortBuffIcons(const Ref<SceneObject>& newBuffObject);
    void FitIcons(); // called when icons were added or removed
};
