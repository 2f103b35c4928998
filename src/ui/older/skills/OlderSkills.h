// What the older windows of skills show about a skill.
#pragma once

#include "engine/Containers.h"
#include "tables/combat/TextData_SKillInfo.h"

class OlderSkills {
public:
    using Row = _TextData_SKillInfo;
    using enum _TextData_SKillInfo::Kind;

    // The rows of the older table, by skill and level. They are made from the newer table, which has no skill of the
    // kind Summons, none without a place in the list, and no chances of basic skills (listSkill_Var): what is shown of
    // these waits for a table that has them.
    static Dictionary<int, Dictionary<int, Row*>>& Table();
    static const Row* Find(int skill, int level = 1); // null when the table lacks the skill
    // The skills of the player's class in the order of the list. tab: ActiveOnes or PassiveOnes.
    enum Tab { ActiveOnes, PassiveOnes };
    static List<int> OfOwnClass(int tab);
    static int LevelOf(int skill);           // 0 when the player hasn't learned it
    static int AddedLevel(const Row& skill); // the levels that worn items add
    static std::string KindsOf(const Row& skill);

    // What the skill does at this level, and what it costs to use it.
    static std::string Explain(int skill, int level);
    static std::string ExplainToLearner(int skill, int level); // also tells when using the skill costs nothing
    static std::string WithMargin(const std::string& text);    // text: a "|" in it begins a new line, which is indented
};
