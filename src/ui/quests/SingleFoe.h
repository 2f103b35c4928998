// The foe of a quest that has only one. The player begins the fight with him himself. The monsters of the tutorial
// don't count: they only wait to be hit.
#pragma once

class NPC;
class _TextData_QuestInfo_New;

namespace SingleFoe {
bool IsIn(const _TextData_QuestInfo_New& quest); // the quest has such a foe
// the foe when he is near; otherwise null
Ref<NPC> Ahead(const _TextData_QuestInfo_New& quest);
bool IsNear(const _TextData_QuestInfo_New& quest); // the foe is near, or the place where he usually is
// tells the player that the foe is ahead, and that he has to begin the fight
void Tell(const _TextData_QuestInfo_New& quest);
// What comes next when the player goes on with a quest that he fights by hand.
enum class Next {
    WalkThere, // he is far away: he walks to the foe's place, and is told there that the foe is ahead
    WalkOn,    // the place is near: he walks on until he sees the foe
    Hear,      // he sees the foe, but hasn't been told of him: he may only have wanted to be led here
    Fight
};
// foe: whom the present goal is about; null while nobody of that kind is in view. The tutorial's monsters, and others
// than the single foe, are fought as soon as they are.
Next NextFor(const _TextData_QuestInfo_New& quest, const Ref<NPC>& foe);
// If a monster has followed the player, it would fight beside the boss, so it is attacked first; goOn is called once it
// is defeated. False when nobody has followed him, or when the fight with the boss has begun already.
bool FightPursuer(const NPC& boss, std::function<void()> goOn = {});
} // namespace SingleFoe
