// The only foe of a quest, with whom the player begins the fight himself. The first ones of all don't count: they only
// wait to be struck.
#pragma once

class NPC;
class _TextData_QuestInfo_New;

namespace SingleFoe {
bool IsIn(const _TextData_QuestInfo_New& quest);
Ref<NPC> Ahead(const _TextData_QuestInfo_New& quest); // he is near, but doesn't see the player yet; else none
bool IsNear(const _TextData_QuestInfo_New& quest);    // he, or the place around which he walks
void Tell(const _TextData_QuestInfo_New& quest);      // that the fight is left to the player
// Without a word of him yet: the player may only have wanted to be led there.
bool ComesUnawares(const _TextData_QuestInfo_New& quest, const NPC& foe);
// Whoever has come after the player would fight beside a boss, so he is the first. Once he has fallen it goes on. False
// when there is nobody, or when the fight with the boss has begun.
bool FightPursuer(const NPC& boss, std::function<void()> goOn = {});
} // namespace SingleFoe
