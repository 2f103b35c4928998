// The bar of buffs on the main screen. It shows a small icon for each effect on the player's character, sorted by type.
// An icon with three dots stands for all lasting effects, which the buff window lists.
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
    // --- Folding the bar; the choice is kept in the preferences
    void SetHide();
    void ClickHide();

    // --- Buffs and debuffs of the player's character. The functions that remove an icon must be called while the
    // Character still has the effect.
    // iBuff_Type: as in the table of buffs.
    void AddBuffIcon(const std::shared_ptr<IBuff_Base>& Ibuff_Base, int iBuff_Type);
    void AddBuffIcon_SpecialSkill(int sid); // a state such as stun
    void RemoveBuffIcon(int sid);
    void AddShortIcon(int sid); // for an item that works for a short time, or a talisman
    void RemoveShortIcon(int sid);

    // --- The icon with dots, and the strength of the character's class
    void SetBuffIcon();
    void SetPassiveSkill(); // can show the icon with dots when a skill is learnt, but doesn't hide it

    // --- Icons with a fixed place. The first two show the time of a transform and of a divine beast; null hides them.
    void SetTransformIcon(const std::shared_ptr<IBuff_Base>& Buff);
    void SetSinsuIcon(const std::shared_ptr<IBuff_Base>& Buff);
    void SetVillain(bool Active);
    void SetPKICon(); // shows how long the player still has the rank of a villain

    Ref<BuffInfoSmallIcon> BuffInfoSmallIcon_; // the template for new icons
    Ref<SceneObject> GridLayoutGroup;          // the parent of the icons; the first child always stays first
    Ref<BuffInfoSmallIcon> BuffInfoSmallIcon_AddEffect;
    Ref<BuffInfoSmallIcon> BuffInfoSmallIcon_Transform, BuffInfoSmallIcon_SinSu;
    Ref<BuffInfoSmallIcon> BuffInfoSmallIcon_CharAblilty;
    Ref<Image> BuffInfoSmallIcon_Villain;
    Ref<BuffInfoSmallIcon> buffInfoSmallIcon_TendencyRemain;
    Ref<RectTransform> Image_Hide; // the arrow that folds the bar
    Ref<Animation> animation;

    BuffInfoManager() : Component(Steps::None) {}

private:
    List<Ref<BuffInfoSmallIcon>> Icons() const;
    // The icon of that effect, otherwise an unused or a new one.
    Ref<BuffInfoSmallIcon> IconFor(enum_SmallBuffType kind, int id);
    Ref<BuffInfoSmallIcon> Instantiate_NewSmallIcon();
    void SortBuffIcons(const Ref<SceneObject>& newBuffObject);
    void FitIcons(); // called when icons were added or removed
};
