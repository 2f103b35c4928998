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

// A slot with its bead. It plays effects only while the page is shown.
class RouletteEventSlot : public Component {
public:
    static constexpr int Grades = 6; // of beads, counted from 0
    using OneForEachGrade = std::array<const char*, Grades>;

    void SetSlotGrade(int i32Grade);
    int Grade() const { return _i32Grade; }

    void ActiveEffect(bool on, SlotEffectTime time = {});              // highlights it
    void ActiveEffect_GradeSelect(bool on, SlotEffectTime time = {});  // shown when the slot gets its bead
    void ActiveEffect_GradeConfirm(bool on, SlotEffectTime time = {}); // shown when the needle stops at the slot
    void ActiveEffect_PrizeTarget(bool on);                            // marks a bead that would win
    // The bead twinkles. Does nothing while it twinkles already.
    void ActiveEffect_RandomAnim(bool on, SlotEffectTime time = {});
    void AllContolEffectOff(bool bClear_PrizeTarget);

    Ref<Image> Image_WheelSlots;
    int _i32Grade = 0;

    RouletteEventSlot() : Component(Steps::None) {}

private:
    struct HeldEffect {
        Ref<EffectEndEvent> Effect;
        float Lifetime = 0; // the lifetime that the effect had before it was held
        void End();
    };
    void PlayEffectCommon(HeldEffect& held, bool on, const char* name, SlotEffectTime time, float scale = 0.8f);
    const char* OfGrade(const OneForEachGrade& list) const; // null if there is no such grade

    HeldEffect _TP_EffectActive, _TP_EffectGradeSelect, _TP_EffectPrizeTarget;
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
