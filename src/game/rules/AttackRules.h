// Decides whom the own character may attack, with blows, with skills and in automatic hunting, in the field as well as
// in sieges. So the player is told at once why an attack isn't possible, and automatic hunting skips such targets. The
// server checks it again. For the kinds of NPCs see protocol/NpcTypes.h.
#pragma once

class Clickable;
class _TextData_NPCInfo_New;
class _TextData_SKillInfo_New;

enum class AttackWay { Blow, Skill, Hunt };

// Why the own character can't use a skill on a target.
struct AttackRefusal {
    const char* Text = nullptr; // the key of a message; null if he can
    bool MayPass = false;       // he stands on safe ground, which his next steps can change: so the skill may wait
};

namespace AttackRules {
// Whether a click on such an NPC attacks it instead of talking to it. Guards of a faction are attacked by players of
// other factions.
bool IsFightAble(const _TextData_NPCInfo_New& npc);

// Whether the target counts as an enemy for this kind of attack. NPCs of the own side, NPCs to talk to and monsters of
// other quests don't. For AttackWay::Hunt, peaceful players don't count either.
bool IsOpponent(const Clickable& target, AttackWay way);

// The reason why the own character can't attack the target, as the key of a message; null if he can. An NPC that isn't
// an opponent has a reason, too.
const char* WhyNot(const Clickable& target, AttackWay way);
// The same for one skill. Most skills that don't attack can be used on any player. Skills that are used by themselves
// also strike monsters that only blows should, so whoever lets the player choose a target for one asks IsOpponent, too.
AttackRefusal WhyNot(const Clickable& target, const _TextData_SKillInfo_New& skill);

// Whether the target is in the own clan and stands outside of the places for fights between players. A queued attack
// skill isn't used on him then; a plain blow is. Players on a safe tile can't attack at all: see
// PlayerControl::Attack_new.
bool SparesOwnClan(const Clickable& target);

constexpr int FirstDummy = 1;              // the number of the training dummy for beginners in the NPC table
bool HasOutgrown(const Clickable& target); // whether it is that dummy, and the player isn't a beginner any more

// Whether the own class always uses plain blows. The other classes can fight with skills only.
bool AlwaysStrikes();
bool StrikesPlainly(); // also true if another class has plain blows switched on
} // namespace AttackRules
