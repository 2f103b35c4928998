// Small tools with which developers try the movements of NPCs, of the player's character and of portraits. TestTools.h
// says how to open them.
#pragma once

#include "engine/Component.h"
#include "engine/ui/PointerHandlers.h"

class NPC;
class Skeleton;
class Text;

// Lets the NPC nearest to the player's character attack or die. This happens only in this client; the server doesn't
// know of it.
class npccontroltest : public Component {
public:
    static Ref<NPC> Nearest(); // null if no map is loaded or there is no NPC on it
    void NPCAttack();
    void NPCDie();

    npccontroltest() : Component(Steps::None) {}
};

// A portrait that repeats its idle movement for ever.
class testAnimation : public Component {
public:
    testAnimation() : Component(Steps::None) {}

protected:
    void Started() override;
};

// Different ways to start the animation of a portrait.
class SpineTest : public Component {
public:
    // The portrait stays shown.
    void SetSpineTalk();
    void SetSpineIdle();
    // It is hidden, and shown again after the start.
    void SetSpineTalk2();
    void SetSpineIdle2();
    // It is hidden and shown again before the start.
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

// Writes into the log when it is pressed and released.
class ClickTest : public Component, public PointerDownHandler, public PointerUpHandler {
public:
    void OnPointerDown(PointerData& pointer) override;
    void OnPointerUp(PointerData& pointer) override;

    ClickTest() : Component(Steps::None) {}
};

// Counts through directions and sets of animations, and moves the speech bubble of the player's character up and down.
class PCTest : public Component {
public:
    enum Way { On, Back };
    void TurnAnimation(int way); // only counts; way: a Way
    void SetTopPosition(float fTopHeight);

    // --- Sets of animations. The client has none to choose from, so these only count in two labels, and write into the
    // log which steps a set wouldn't have.
    void PCSetting();
    void NPCSetting();
    void PetSetting();
    void NextPCSet();
    void PrevPCSet();
    void NextNPCSet() { TellUnlessNpc(); }
    void PrevNPCSet() { TellUnlessNpc(); }
    void NextPetSet();
    void PrevPetSet();
    void FlyAnimation();
    void RunAnimation();

    int DirectIndex = 0;
    int index = 0, petIndex = 0; // the numbers of the chosen sets
    // bNPC: the first set is for an NPC, not for a character; bPet: a set for a pet is chosen, too
    bool bNPC = false, bPet = false;
    Ref<Text> Text_ControllerName, Text_ControllerName_Pet;

    PCTest() : Component(Steps::None) {}

protected:
    void Started() override { ShowSets(); }

private:
    void ShowSets();
    void TellUnlessNpc() const;
};
