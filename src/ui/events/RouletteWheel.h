// The wheel of the roulette: slots that each show a bead of some grade, and the needle that stops on one of them.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"
#include "engine/ui/Tween.h"

class EffectEndEvent;
class Image;
class RectTransform;

// How long an effect of a slot lasts. One that stays is held until it is switched off.
struct SlotEffectTime {
    bool Stays = false;
    float Seconds = 1;
};

class RouletteSlot : public Component {
public:
    void SetSlotGrade(int i32Grade);
    int Grade() const { return _i32Grade; }

    void ActiveEffect(bool on, SlotEffectTime time = {});                    // highlights it
    void ActiveEffect_GradeSelect(bool on, SlotEffectTime time = {});        // it has got its bead
    void ActiveEffect_GradeConfirm(bool on, SlotEffectTime time = {});       // the needle stands on it
    void ActiveEffect_PrizeTarget(bool on);                                  // its bead would pay
    virtual void ActiveEffect_RandomAnim(bool on, SlotEffectTime time = {}); // twinkles
    void AllContolEffectOff(bool bClear_PrizeTarget);

    Ref<Image> Image_WheelSlots;
    int _i32Grade = 0;

    // Names of pictures and effects; lists go by grade.
    struct Names {
        int FirstGrade;
        const char *Twinkle, *Highlight;
        std::array<const char*, 6> Pictures, Select, Confirm, Prize;
    };

protected:
    struct HeldEffect {
        Ref<EffectEndEvent> Effect;
        float Lifetime = 0; // its own
        void End();
    };

    explicit RouletteSlot(const Names& names) : Component(Steps::None), names(names) {}
    virtual bool CanPlay() const { return true; }
    void PlayEffectCommon(HeldEffect& held, bool on, const char* name, SlotEffectTime time, float scale = 0.8f);
    const char* OfGrade(const std::array<const char*, 6>& list) const; // null for none

    const Names& names;
    HeldEffect _TP_EffectActive, _TP_EffectGradeSelect, _TP_EffectPrizeTarget;
};

// The slot of the event's page, with grades from 0. It only plays effects while the page is seen.
class RouletteEventSlot : public RouletteSlot {
public:
    void ActiveEffect_RandomAnim(bool on, SlotEffectTime time = {}) override; // one at a time

    RouletteEventSlot();

protected:
    bool CanPlay() const override;

private:
    bool _isPlayingRandomAnim = false;
    Tween twinkle;
};

class RouletteEventNeedle : public Component {
public:
    // Turns faster, steadily and slower until it points at the slot, and rests there a moment.
    void PlayResultSpin(int slotIndex, int slotCount, std::function<void()> onComplete);
    void ResetNeedle();
    void KillTween();

    Ref<RectTransform> Arrow;
    float BaseAngle = 180; // points at slot 0
    float SlowRounds = 3, SlowDuration = 2.3f;
    float FastRounds = 4, FastDuration = 2;
    float DecelExtraRounds = 1, DecelDuration = 3;
    float ResultDelay = 1.5f;
    bool Clockwise = true;

    RouletteEventNeedle() : Component(Steps::None) {}

private:
    void TurnTo(float angle);
    Tween _tween;
};

// Lays the slots out on a circle, clockwise from the top.
class RouletteSlotSpawner : public Component {
public:
    void SpawnSlots();

    Ref<SceneObject> slotPrefab, parentTransform;
    int slotCount = 18;
    float radius = 250;

    RouletteSlotSpawner() : Component(Steps::None) {}
};
