// The wheel of the roulette: slots with a bead each, and the needle that stops at one of them.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"
#include "engine/ui/Tween.h"
#include "protocol/RouletteBeads.h"

class EffectEndEvent;
class Image;
class RectTransform;

// A slot with its bead. Its two kinds differ in their pictures and effects.
class RouletteSlot : public Component {
public:
    static constexpr int Grades = 6; // of beads
    using OneForEachGrade = std::array<const char*, Grades>;

    void SetSlotGrade(int i32Grade);
    int Grade() const { return _i32Grade; }

    // --- Effects that end by themselves
    void ActiveEffect(float seconds);                                 // highlights the bead
    void ActiveEffect_GradeSelect(float seconds);                     // shown when the slot gets its bead
    void ActiveEffect_GradeConfirm(float seconds);                    // shown when the needle stops at the slot
    virtual void ActiveEffect_RandomAnim(bool on, float seconds = 0); // the bead twinkles
    void Effect_On_As_Winning();                                      // larger than the others
    // --- An effect that stays
    void ActiveEffect_PrizeTarget(bool on);           // marks a bead on which the player has bet
    void AllContolEffectOff(bool bClear_PrizeTarget); // ends the others at once, and with true this one, too

    Ref<Image> Image_WheelSlots;
    int _i32Grade = 0;
    // What Effect_On_As_Winning plays: 0 the twinkling, 1 the highlight, and with any other number nothing.
    int i32WiningEffectIndex = 2;

protected:
    // The names of the pictures and effects of one kind of slots.
    struct Looks {
        int FirstGrade; // the number of the lowest grade
        OneForEachGrade Beads;
        std::array<const char*, 2> Effects; // for all grades: a bead twinkles, or is highlighted
        OneForEachGrade Selected, Confirmed, Marked;
    };
    explicit RouletteSlot(const Looks& looks) : Component(Steps::None), looks(looks) {}
    virtual bool CanPlay() const { return true; }
    static void ShowPicture(const Ref<Image>& image, const char* bead); // bead: null hides the image
    static const char* Pick(const OneForEachGrade& list, int place);    // null if there is no such grade

private:
    // Null if there is no such effect, or if none can be played now. It lasts as long as it does elsewhere.
    Ref<EffectEndEvent> Play(const char* name, float scale);
    Ref<EffectEndEvent> PlayEffectCommon(const char* name, float seconds, float scale = 0.8f); // 0 seconds: it stays
    const char* OfGrade(const OneForEachGrade& list) const; // null if the server has sent another grade
    void End(Ref<EffectEndEvent>& effect);

    const Looks& looks;
    Ref<EffectEndEvent> _TP_EffectActive, _TP_EffectGradeSelect, _TP_EffectPrizeTarget;
};

// A slot of the page's wheel, with grades from 0. It plays effects only while the page is shown.
class RouletteEventSlot : public RouletteSlot {
public:
    static void ShowBead(const Ref<Image>& image, int grade);
    // Does nothing while the bead twinkles already. With false, it may twinkle again at once.
    void ActiveEffect_RandomAnim(bool on, float seconds = 0) override;

    RouletteEventSlot();

protected:
    bool CanPlay() const override;

private:
    static const Looks beads;
    bool _isPlayingRandomAnim = false;
    Tween twinkle;
};

// A slot with grades from 1, for layouts. It also plays effects while it is hidden.
class RouletteEventWheelSlot : public RouletteSlot {
public:
    RouletteEventWheelSlot();

private:
    static const Looks letters;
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
