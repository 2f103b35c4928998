// The page of stats in the older equipment window. The player spreads points over his base stats, and a panel shows
// what they would bring.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Button;
class Image;
class Stat;
class Text;

class StatContainer : public Component {
public:
    void StatOpen();   // with no points spread
    void Renew();      // the player's values have changed; points that aren't decided yet stay spread
    void DetailOpen(); // shows the panel
    void DetailClose();
    void StatUpdate();             // fills the panel
    void StatVolumeChange();       // changes how many points one press spreads: 1, 10 or 100
    void StatUp(int StatKind);     // StatKind: from 0, in the order of Text_Stat
    void StatUp_Max(int StatKind); // spreads all points that are left over this stat
    void StatDecision();           // asks whether to keep the points as they are spread
    void StatInit();               // takes all points back
    void ClickSums();              // shows or hides what items, books and stones add to the stats

    Ref<Image> Button_Decision, Button_Type1_Init, Image_Char;
    Ref<Text> Text_Bonus, Text_StatVolume;
    List<Ref<Text>> Text_Stat; // strength, agility, vigour and intellect
    // The panel's lines, as StatContainer.layout has them: first those that also show what the spread points would add,
    // then others, which points don't change.
    enum Line {
        Life,
        Energy,
        MeleeAttack,
        RangedAttack,
        MeleeDefence,
        RangedDefence,
        MagicAttack,
        MagicDefence,
        AttackSpeed,
        Evasion,
        Accuracy,
        Vigour,
        Strength,
        Agility,
        Constitution,
        Intellect,
        Charm,
    };
    enum OtherLine {
        MoreDamage,
        LessDamage,
        LifeRecovery,
        EnergyRecovery,
        LessEnergyUsed,
        MeleeDefenceIgnored,
        RangedDefenceIgnored,
        MagicDefenceIgnored,
        Tendency,
        LongerBlessing,
        MoreCoins,
        CheaperWarps,
        WeightLimit,
        MoreExp,
    };
    List<Ref<Text>> Text_BalanceStats;   // by Line
    List<Ref<Text>> Text_BalanceStats_2; // by OtherLine
    Ref<SceneObject> StatDetailUIContainer, Sums;
    Ref<Text> Text_Sums;
    List<Ref<Button>> Button_Up, Button_Max;

    std::array<int, 4> ChangeStats{}; // by StatKind, points that are spread over it, but not decided yet
    int AllAddedStat() const;         // their sum
    int remainBonus() const;          // points that are left

    StatContainer() : Component(Steps::None) {}

private:
    void Spread(int kind, int points);
    void ShowPoints(); // those of each stat, and those that are left
    void ShowVolume();
    void SendPoints();
    void ShowFightingStats(const Stat& stat);
    void ShowOtherStats(const Stat& stat);

    int StatVolume = 1; // how many points one press spreads
};
