/*
 * Moves NPCs, portraits and the player's character on a developer's command, and writes presses
 * and refused steps into the log. The NPC actions each search the field anew for their target and
 * keep no reference to it. The portrait actions share one skeleton and mostly go through Loop,
 * which differs by when the object is hidden and shown. The sets of animations are mere counters:
 * a step checks the state, changes it and then calls ShowSets, so that the labels keep up with the
 * numbers.
 */
#include "tools/debug/PeopleTools.h"

#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "engine/ui/Text.h"
#include "engine/world/Skeleton.h"
#include "game/GameMain.h"
#include "ui/npc/NpcPortraits.h"
#include "world/CharacterTask.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/SpeechBubble.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(npccontroltest, Component, FIELDS(), ACTIONS(NPCAttack, NPCDie))
COMPONENT(testAnimation, Component, FIELDS(), ACTIONS())
COMPONENT(SpineTest, Component, FIELDS(CurSkeletonGraphic, TestTrack),
          ACTIONS(SetSpineTalk, SetSpineIdle, SetSpineTalk2, SetSpineIdle2, SetSpineTalk3, SetSpineIdle3, SpineChange,
                  RandomSpine, StopRandomSpine))
COMPONENT(ClickTest, Component, FIELDS(), ACTIONS())
COMPONENT(PCTest, Component, FIELDS(Text_ControllerName, Text_ControllerName_Pet),
          ACTIONS(TurnAnimation, SetTopPosition, PCSetting, NPCSetting, PetSetting, NextPCSet, PrevPCSet, NextNPCSet,
                  PrevNPCSet, NextPetSet, PrevPetSet, FlyAnimation, RunAnimation))

// --- NPCs

Ref<NPC> npccontroltest::Nearest() {
    const Ref<PC> own = OwnCharacter();
    // Distances are measured from the own character, so without one there is no nearest NPC.
    if (!own) return nullptr;
    Ref<NPC> nearest;
    const auto away = [&](const Ref<NPC>& one) {
        return Vector3::Distance(one->Object().Position(), own->Object().Position());
    };
    // Passes over empty entries, other kinds of objects and NPCs that aren't alive. The comparison
    // is strict, so of two equally near NPCs the first one found stays: with distances 7, 3 and 3
    // the second is returned.
    for (const auto& [unique, one] : Game()._FieldObjectManage->liveFieldDic)
        if (const Ref<NPC> npc = one && one->myType == CharacterType::NPC ? one.As<NPC>() : nullptr;
            npc && npc->deadOrAlive == DeadOrAlive::ALIVE && (!nearest || away(npc) < away(nearest)))
            nearest = npc;
    return nearest;
}
void npccontroltest::NPCAttack() {
    const Ref<NPC> npc = Nearest();
    if (!npc) return Log::Info("No NPC is near");
    const auto blow = std::make_shared<TaskAttack>();
    // The blow is aimed at a tile and not at a character. It is the diagonal neighbour of the
    // NPC's final tile: from x 10, y 5 it goes to x 9, y 4.
    blow->atkDest = npc->finaltilexy - Int3(1, 1);
    npc->Attack(blow);
}
void npccontroltest::NPCDie() {
    // Nearest skips the dead, so once this NPC no longer counts as alive, the next call takes
    // another one.
    if (const Ref<NPC> npc = Nearest()) npc->Die(0, false);
}

// --- Portraits

void testAnimation::Started() {
    // The skeleton must be on the same object as this component; without it no routine is started.
    if (const Ref<Skeleton> portrait = Object().GetComponent<Skeleton>()) Start(MoveNowAndThen(portrait));
}

// Clears a track and then repeats the animation on TestTrack. The value of how decides whether the
// object is active meanwhile: with AfterwardsAnew it is hidden during both steps, with FirstAnew
// it has been hidden and shown again before them.
void SpineTest::Loop(const char* animation, int cleared, Shown how) {
    if (!CurSkeletonGraphic) return;
    SceneObject& object = CurSkeletonGraphic->Object();
    if (how != Shown::Stays) object.SetActive(false);
    if (how == Shown::FirstAnew) object.SetActive(true);
    CurSkeletonGraphic->ClearTrack(cleared);
    // A portrait that lacks the animation is left with the cleared track, but is still shown
    // below.
    if (CurSkeletonGraphic->HasAnimation(animation)) CurSkeletonGraphic->SetAnimation(TestTrack, animation, true);
    // Ends the hiding for AfterwardsAnew. For the other two it changes nothing, unless the object
    // was hidden before the call with Stays.
    object.SetActive(true);
}
void SpineTest::SetSpineTalk() {
    Loop("speak", 0, Shown::Stays);
}
void SpineTest::SetSpineIdle() {
    Loop("idle", TestTrack, Shown::Stays);
}
void SpineTest::SetSpineTalk2() {
    Loop("speak", TestTrack, Shown::AfterwardsAnew);
}
void SpineTest::SetSpineIdle2() {
    Loop("idle", TestTrack, Shown::AfterwardsAnew);
}
void SpineTest::SetSpineTalk3() {
    Loop("speak", TestTrack, Shown::FirstAnew);
}
void SpineTest::SetSpineIdle3() {
    Loop("idle", TestTrack, Shown::FirstAnew);
}
void SpineTest::SpineChange(const std::string& strClip) {
    if (!CurSkeletonGraphic) return;
    // Uses track 0 whatever TestTrack says, and takes the clip's name without asking HasAnimation
    // first.
    CurSkeletonGraphic->SetAnimation(0, strClip, true);
    SceneObject& object = CurSkeletonGraphic->Object();
    // Hides the direct children only; no method of this class shows them again.
    for (int i = 0; i < object.ChildCount(); ++i) object.Child(i)->SetActive(false);
}
void SpineTest::RandomSpine() {
    // The handle is kept in SpineCoroutine because StopRandomSpine needs it to end this routine.
    if (CurSkeletonGraphic) Start(SpineCoroutine, MoveNowAndThen(CurSkeletonGraphic));
}
void SpineTest::StopRandomSpine() {
    Stop(SpineCoroutine);
}

// --- Pressing

void ClickTest::OnPointerDown(PointerData&) {
    Log::Info("{} Was OnPointerDown.", Object().Name());
}
void ClickTest::OnPointerUp(PointerData&) {
    Log::Info("{} Was OnPointerUp.", Object().Name());
}

// --- The player's character

void PCTest::TurnAnimation(int way) {
    constexpr int Directions = 8;
    // A step back adds 7 instead of subtracting 1, so the remainder can't become negative: 0 goes
    // back to 7, and 7 goes on to 0. Values other than On and Back change nothing.
    if (way == On || way == Back) DirectIndex = (DirectIndex + (way == On ? 1 : Directions - 1)) % Directions;
}
void PCTest::SetTopPosition(float fTopHeight) {
    constexpr float Lowest = 0.565f;
    const Ref<PC> own = OwnCharacter();
    if (!own || !own->speechBubble) return;
    const float unit = own->speechBubble->Object().Parent()->LocalScale().Y; // the plate's, in the field
    // The bubble's height counts in the units of its scaled parent, so the sum is divided by that
    // scale. With fTopHeight 0.435 and a scale of 0.5 it is 1.0 / 0.5 = 2.
    own->speechBubble->SetHeight((fTopHeight + Lowest) / unit);
}

// --- Sets of animations

void PCTest::ShowSets() {
    // Both labels are written on each call, so both must be set before Started runs. Without a pet
    // the second one is emptied.
    Text_ControllerName->SetText(fmt::format("{} {}", bNPC ? "NPC" : "PC", index));
    Text_ControllerName_Pet->SetText(bPet ? fmt::format("Pet {}", petIndex) : "");
}
void PCTest::PCSetting() {
    // Choosing the kind starts its count at 0 again, but leaves the pet's set as it was.
    bNPC = false;
    index = 0;
    ShowSets();
}
void PCTest::NPCSetting() {
    bNPC = true;
    index = 0;
    ShowSets();
}
void PCTest::PetSetting() {
    // Unlike the other two kinds, a pet keeps its number when it is chosen again.
    bPet = true;
    ShowSets();
}

void PCTest::NextPCSet() {
    if (bNPC) return Log::Error("PCSet 상태가 아닙니다.");
    ++index;
    ShowSets();
}
void PCTest::PrevPCSet() {
    if (bNPC) return Log::Info("NPCSet 상태 입니다.");
    // Keeps index from falling below 0: from 1 it goes to 0, and at 0 the step is refused.
    if (index < 1) return Log::Error("이전 PCSet이 없습니다.");
    --index;
    ShowSets();
}
void PCTest::TellUnlessNpc() const {
    // NextNPCSet and PrevNPCSet both end here. They never change index; while an NPC is chosen
    // they do nothing at all.
    if (!bNPC) Log::Error("NPCSet 상태가 아닙니다.");
}
void PCTest::NextPetSet() {
    // A step also chooses the pet, so the first one after the start shows "Pet 1".
    bPet = true;
    ++petIndex;
    ShowSets();
}
void PCTest::PrevPetSet() {
    if (petIndex < 0) return Log::Error("이전 PetSet이 없습니다.");
    bPet = true;
    --petIndex;
    ShowSets();
}

void PCTest::FlyAnimation() {
    // Only tells that such sets lack this animation; for a character without a pet nothing
    // happens.
    if (bNPC || bPet) Log::Error("NPCSet/PetSet은 FlyAnimation이 존재하지 않습니다.");
}
void PCTest::RunAnimation() {
    if (bNPC || bPet) Log::Error("NPCSet/PetSet은 RunAnimation이 존재하지 않습니다.");
}
