// A line of the windows of chances: what can come, and how likely it is.
#pragma once

#include "ui/framework/ListItem.h"

class Text;
enum class GachaRateType : int32_t;

class Listitem_Probablity : public ListItem {
public:
    void Set(const std::string& abilityStr, const std::string& probStr); // both as they are shown
    // --- Chances are parts of a million
    void Set(const std::string& abilityStr, int probability);
    void Set(int statIndex, int value, int probablity);                             // a stat
    void Set(int statIndex, int value, int probablity, const std::string& effName); // in the colour of its grade
    void SetRange(int statIndex, int minStat, int maxStat, int probablity);         // whose value can differ
    void SetFortune(int statIndex, int value, int probablity);                      // whose chance is told exactly
    // Something of a table, in the colour of its grade; what the table lacks changes nothing.
    void SetOutcome(GachaRateType kind, int index, int probability, bool isBound = false);

    Ref<Text> Text_Ablilty, Text_Probablity;
};

// The name of what a draw can bring, and its grade; none when its table lacks it.
struct Outcome {
    int Grade = 0;
    std::string Name;
};
std::optional<Outcome> OutcomeOf(GachaRateType kind, int index, bool isBound = false);
std::string InGradeColor(int grade, const std::string& text);
