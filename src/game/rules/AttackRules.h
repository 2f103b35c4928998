// Who may attack whom: the one place that answers for blows, attack skills and the automatic hunt. So the player learns
// at once why not, and the hunt passes by whom it couldn't hit. The server has the last word.
#pragma once

class Clickable;

enum class AttackWay { Blow, Skill, Hunt };

namespace AttackRules {
// Why the own character can't attack that one in this way, as the key of the message; null when it can.
const char* WhyNot(const Clickable& target, AttackWay way);

// No skill is raised against the own clan outside the places where players fight; a blow would be.
bool SparesOwnClan(const Clickable& target);

inline constexpr char SafeGround[] =
    "NetworkProcess.CheckCanUseSkill.184.64"; // the only one that passes with the next steps
} // namespace AttackRules
