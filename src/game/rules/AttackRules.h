// Who may attack whom: answers for blows, attack skills and the automatic hunt, for players and in sieges. So the
// player learns at once why not, and the hunt passes by whom it couldn't hit. The server has the last word. Which NPCs
// are there to be fought at all tells their row: tables/quests/TextData_NPCInfo.h.
#pragma once

class Clickable;

enum class AttackWay { Blow, Skill, Hunt };

namespace AttackRules {
// Why the own character can't attack that one in this way, as the key of the message; null when it can.
const char* WhyNot(const Clickable& target, AttackWay way);

// No skill is raised against the own clan outside the places where players fight; a blow would be.
bool SparesOwnClan(const Clickable& target);

// Plain blows. Most classes can do without them and only fight with skills.
bool AlwaysStrikes();
bool StrikesPlainly(); // always, or because the player wants it

// This refusal passes with the next steps, so that a skill may wait for it.
inline constexpr char SafeGround[] = "NetworkProcess.CheckCanUseSkill.184.64";
} // namespace AttackRules
