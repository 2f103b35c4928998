// The wheel of the roulette: slots with a bead each, and the needle that stops at one of them.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"
#include "engine/ui/Tween.h"
#include "protocol/RouletteBeads.h"

class EffectEndEvent;
class Image;
class RectTransform;

// A slot with its bead. It plays effects only while the page is shown.
class RouletteEventSlot : public Component {
public:
    static constexpr int Grades = 6; // of beads, counted from 0
    using OneForEachGrade = std::array<const char*, Grades>;
    static void ShowBead(const Ref<Image>& image, int grade);

    void SetSlotGrade(int i32Grade);
    int Grade() const { return _i32Grade; }

    // --- Effects that end by themselves
    void ActiveEffect(float seconds);              // highlights the bead
    void ActiveEffect_GradeSelect(float seconds);  // shown when the slot gets its bead
    void ActiveEffect_GradeConfirm(float seconds); // shown when the needle stops at the slot
    // The bead twinkles. Does nothing while it twinkles already. With false, it may twinkle again at once.
    void ActiveEffect_RandomAnim(bool on, float seconds = 0);
    // --- An effect that stays
    void ActiveEffect_PrizeTarget(bool on);           // marks a bead on which the player has bet
    void AllContolEffectOff(bool bClear_PrizeTarget); // ends the others at once, and with true this one, too

    Ref<Image> Image_WheelSlots;
    int _i32Grade = 0;

    RouletteEventSlot() : Component(Steps::None) {}

private:
    // seconds: 0 for an effect that stays. Null if there is no such effect, or if the page is hidden.
    Ref<EffectEndEvent> PlayEffectCommon(const char* name, float seconds, float scale = 0.8f);
    bool IsKnown() const { return _i32Grade >= 0 && _i32Grade < Grades; } // the server may send another grade
    const char* OfGrade(const OneForEachGrade& list) const;               // null if there is no such grade

    Ref<EffectEndEvent> _TP_EffectActive, _TP_EffectGradeSelect, _TP_EffectPrizeTarget;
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
    int slotCount = RouletteBeads::Places;
    float radius = 250;

    RouletteSlotSpawner() : Component(Steps::None) {}
};
