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
// Whether the player sees this foe, but hasn't been told of him: then he may only have wanted to be led here, and
// doesn't attack yet. The tutorial's monsters, and others than the single foe, are fought as soon as they are in view.
bool ComesUnawares(const _TextData_QuestInfo_New& quest, const NPC& foe);
// If a monster has followed the player, it would fight beside the boss, so it is attacked first; goOn is called once it
// is defeated. False when nobody has followed him, or when the fight with the boss has begun already.
bool FightPursuer(const NPC& boss, std::function<void()> goOn = {});
} // namespace SingleFoe
