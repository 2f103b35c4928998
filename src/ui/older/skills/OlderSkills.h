// What the older windows of skills say of them.
#pragma once

#include "engine/Containers.h"

class _TextData_SKillInfo;

class OlderSkills {
public:
    using Row = _TextData_SKillInfo;
    // Bits of iSkill_Type. What is passive works by itself.
    enum Kind { Passive = 1, Strengthens = 2, Attacks = 4, Weakens = 8, Heals = 16, Summons = 32 };

    // The older table has no rows any more: these are made from the newer one, by skill and level.
    static Dictionary<int, Dictionary<int, Row*>>& Table();
    static const Row* Find(int skill, int level = 1); // null for what the table lacks
    // Those of the own class in the order of the list: the others on tab 0, the passive ones on tab 1.
    enum Tab { ActiveOnes, PassiveOnes };
    static List<int> OfOwnClass(int tab);
    static constexpr int NoPlace = -1;
    static int PlaceOf(const Row& skill);    // in the list of the own class, or NoPlace
    static int LevelOf(int skill);           // 0 while it isn't learned
    static int AddedLevel(const Row& skill); // by what is worn
    static std::string KindsOf(const Row& skill);

    // What it does at a level, and what using it takes.
    static std::string Explain(int skill, int level);
    static std::string ExplainToLearner(int skill, int level); // tells also that it takes nothing
    static std::string WithMargin(const std::string& text);    // a bar in it begins a line under the first word
};
