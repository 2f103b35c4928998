// Small tools with which developers try what people do: NPCs of the field, the own character, and portraits. See
// TestTools.h for how they are opened.
#pragma once

#include "engine/Component.h"
#include "engine/ui/PointerHandlers.h"

class NPC;
class Skeleton;
class Text;

// The NPC that stands nearest to the own character attacks or dies, here only: the server knows nothing of it.
class npccontroltest : public Component {
public:
    static Ref<NPC> Nearest(); // none without a field or an NPC in it
    void NPCAttack();
    void NPCDie();

    npccontroltest() : Component(Steps::None) {}
};

// A portrait that makes its small moves for ever.
class testAnimation : public Component {
public:
    testAnimation() : Component(Steps::None) {}

protected:
    void Started() override;
};

// Ways to begin the movements of a portrait: at once, with its object shown anew afterwards, or before.
class SpineTest : public Component {
public:
    void SetSpineTalk();
    void SetSpineIdle();
    void SetSpineTalk2();
    void SetSpineIdle2();
    void SetSpineTalk3();
    void SetSpineIdle3();
    void SpineChange(const std::string& strClip);
    void RandomSpine();
    void StopRandomSpine();

    Ref<Skeleton> CurSkeletonGraphic;
    int TestTrack = 0;

    SpineTest() : Component(Steps::None) {}

private:
    enum class Shown { Stays, AfterwardsAnew, FirstAnew };
    void Loop(const char* animation, int cleared, Shown how);
    RunningRoutine SpineCoroutine;
};

// Tells in the log when it is pressed and let go.
class ClickTest : public Component, public PointerDownHandler, public PointerUpHandler {
public:
    void OnPointerDown(PointerData& pointer) override;
    void OnPointerUp(PointerData& pointer) override;

    ClickTest() : Component(Steps::None) {}
};

// Turns the own character by eight directions, and raises or lowers what it says. It also counts through sets of
// characters, NPCs and pets; the log tells what a set has not.
class PCTest : public Component {
public:
    void TurnAnimation(int way); // 1 one back, 0 one on
    void SetTopPosition(float fTopHeight);
    void Say(); // something, to see where it stands

    void PCSetting();
    void NPCSetting();
    void PetSetting();
    void NextPCSet();
    void PrevPCSet();
    void NextNPCSet();
    void PrevNPCSet();
    void NextPetSet();
    void PrevPetSet();
    void FlyAnimation();
    void RunAnimation();

    int DirectIndex = 0;
    int index = 0, petIndex = 0;     // the numbers of the sets
    bool bNPC = false, bPet = false; // the first is one of NPCs, not of characters; there is one of pets, too
    Ref<Text> Text_ControllerName, Text_ControllerName_Pet;

    PCTest() : Component(Steps::None) {}

protected:
    void Started() override { ShowSets(); }

private:
    void ShowSets();
};
