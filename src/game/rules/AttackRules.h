// Who may attack whom: the one place that tells, for blows, attack skills and the automatic hunt, in the field and in
// sieges. So the player learns at once why not, and the hunt passes by whom it couldn't hit. What each kind of NPC is
// there for says its table: tables/quests/TextData_NPCInfo.h. The server has the last word.
#pragma once

class Clickable;
class _TextData_NPCInfo_New;
class _TextData_SKillInfo_New;

enum class AttackWay { Blow, Skill, Hunt };

namespace AttackRules {
// Whether a touch attacks such an NPC instead of talking to it. Guards are struck by the other factions.
bool IsFightAble(const _TextData_NPCInfo_New& npc);

// Whom the own character goes for in this way. It leaves alone who stands on its side or is there to talk to, and the
// monster of another's quest; the hunt and the search for the next target also pass by players who keep the peace.
bool IsOpponent(const Clickable& target, AttackWay way);

// Why the own character can't attack that one in this way, as the key of the message; null when it can.
const char* WhyNot(const Clickable& target, AttackWay way);
// The same for one skill. Most of those that don't attack may be used on any player.
const char* WhyNot(const Clickable& target, const _TextData_SKillInfo_New& skill);

// An attack skill that waits for its turn isn't raised against the own clan outside the places where players fight; a
// blow would be. Who stands on a safe tile attacks nobody: PlayerControl::Attack_new.
bool SparesOwnClan(const Clickable& target);

constexpr int FirstDummy = 1; // by the NPC table: it is there for beginners, who practise on it
bool HasOutgrown(const Clickable& target);

// Plain blows. Most classes can do without them and only fight with skills.
bool AlwaysStrikes();
bool StrikesPlainly(); // always, or because the player wants it

// This refusal passes with the next steps, so that a skill may wait for it.
inline constexpr char SafeGround[] = "NetworkProcess.CheckCanUseSkill.184.64";
} // namespace AttackRules
