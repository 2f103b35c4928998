// A line of the windows that list chances: a possible result, and how likely it is.
#pragma once

#include "game/texts/CountTexts.h"
#include "ui/framework/ListItem.h"

class Text;
enum class GachaRateType : int32_t;

class Listitem_Probablity : public ListItem {
public:
    void Set(const std::string& abilityStr, const std::string& probStr); // both texts are shown as they are
    // --- The functions below take the chance in millionths
    void Set(const std::string& abilityStr, int probability);
    void Set(int statIndex, int value, int probablity); // for a stat and its value
    // The same in the colour of the option's grade; effName: the option's effect, which names its grade.
    void Set(int statIndex, int value, int probablity, const std::string& effName);
    void SetRange(int statIndex, int minStat, int maxStat, int probablity); // for a stat whose value lies in a range
    void SetFortune(int statIndex, int value, int probablity); // for a stat of a fortune; shows four decimal places
    // For a piece that can be drawn, in the colour of its grade. Nothing changes if its table has no such index.
    void SetOutcome(GachaRateType kind, int index, int probability, bool isBound = false);

    Ref<Text> Text_Ablilty, Text_Probablity;
};

// A piece that can be drawn.
struct Outcome {
    int Grade = 0;
    std::string Name;
};
std::optional<Outcome> OutcomeOf(GachaRateType kind, int index, bool isBound = false); // none without such an index
// "1.2500%": how likely a draw brings it, in all windows
std::string ChanceOfDraw(int millionths, Decimals decimals = {.Most = 4, .All = true});
