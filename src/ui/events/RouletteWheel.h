// The wheel of the roulette: slots with a bead each, and the needle that stops at one of them.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"
#include "engine/ui/Tween.h"

class EffectEndEvent;
class Image;
class RectTransform;

// How long an effect of a slot lasts. With Stays, it lasts until it is switched off.
struct SlotEffectTime {
    bool Stays = false;
    float Seconds = 1;
};

class RouletteSlot : public Component {
public:
    static constexpr int Grades = 6; // of beads
    using OneForEachGrade = std::array<const char*, Grades>;

    void SetSlotGrade(int i32Grade);
    int Grade() const { return _i32Grade; }

    void ActiveEffect(bool on, SlotEffectTime time = {});                    // highlights it
    void ActiveEffect_GradeSelect(bool on, SlotEffectTime time = {});        // shown when the slot gets its bead
    void ActiveEffect_GradeConfirm(bool on, SlotEffectTime time = {});       // shown when the needle stops at the slot
    void ActiveEffect_PrizeTarget(bool on);                                  // marks a bead that would win
    virtual void ActiveEffect_RandomAnim(bool on, SlotEffectTime time = {}); // the bead twinkles
    void AllContolEffectOff(bool bClear_PrizeTarget);

    Ref<Image> Image_WheelSlots;
    int _i32Grade = 0;

    // Names of pictures and effects.
    struct Names {
        int FirstGrade;
        const char *Twinkle, *Highlight;
        OneForEachGrade Pictures, Select, Confirm, Prize;
    };

protected:
    struct HeldEffect {
        Ref<EffectEndEvent> Effect;
        float Lifetime = 0; // the lifetime that the effect had before it was held
        void End();
    };

    explicit RouletteSlot(const Names& names) : Component(Steps::None), names(names) {}
    virtual bool CanPlay() const { return true; }
    void PlayEffectCommon(HeldEffect& held, bool on, const char* name, SlotEffectTime time, float scale = 0.8f);
    const char* OfGrade(const OneForEachGrade& list) const; // null if there is no such grade

    const Names& names;
    HeldEffect _TP_EffectActive, _TP_EffectGradeSelect, _TP_EffectPrizeTarget;
};

// A slot of the event's page, whose grades count from 0. It plays effects only while the page is shown.
class RouletteEventSlot : public RouletteSlot {
public:
    // Does nothing while the slot twinkles already.
    void ActiveEffect_RandomAnim(bool on, SlotEffectTime time = {}) override;

    RouletteEventSlot();

protected:
    bool CanPlay() const override;

private:
    bool _isPlayingRandomAnim = false;
    Tween twinkle;
};

class RouletteEventNeedle : public Component {
public:
    // Spins faster and faster, then evenly, then slower until the needle points at the slot, and waits there a moment.
    void PlayResultSpin(int slotIndex, int slotCount, std::function<void()> onComplete);
    void ResetNeedle();
    void KillTween();

    Ref<RectTransform> Arrow;
    float BaseAngle = 180; // the angle at which the needle points at slot 0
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

// Creates the slots in a circle, clockwise from the top.
class RouletteSlotSpawner : public Component {
public:
    void SpawnSlots();

    Ref<SceneObject> slotPrefab, parentTransform;
    int slotCount = 18;
    float radius = 250;

    RouletteSlotSpawner() : Component(Steps::None) {}
};
