// The page of stats in the older equipment window: points are spread over the base stats, and a panel tells what that
// would bring.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Button;
class Image;
class Stat;
class Text;

class StatContainer : public Component {
public:
    void StatOpen();
    void Renew(); // after the own values have changed: points that aren't decided yet stay
    void DetailOpen();
    void DetailClose();
    void StatUpdate();       // fills the panel
    void StatVolumeChange(); // how many points a press spreads
    void StatUp(int StatKind);
    void StatUp_Max(int StatKind);
    void StatDecision(); // asks whether the spread points are to stay
    void StatInit();     // takes all points back
    void ClickSums();    // shows or hides what gear, books and stones add

    Ref<Image> Button_Decision, Button_Type1_Init, Image_Char;
    Ref<Text> Text_Bonus, Text_StatVolume;
    List<Ref<Text>> Text_Stat;           // strength, agility, vigour and intellect
    List<Ref<Text>> Text_BalanceStats;   // with what the spread points would add
    List<Ref<Text>> Text_BalanceStats_2; // others, which points don't change
    Ref<SceneObject> StatDetailUIContainer, Sums;
    Ref<Text> Text_Sums;
    List<Ref<Button>> Button_Up, Button_Max;

    std::array<int, 4> ChangeStats{};      // spread, but not decided
    int remainBonus = 0, AllAddedStat = 0; // points that are left; all that are spread

    StatContainer() : Component(Steps::None) {}

private:
    void Spread(int kind, int points);
    void SetEachStat(int StatKind);
    void ShowRemaining();
    void SendPoints();
    std::string AttackSpeed() const;
    void ShowFightingStats(const Stat& stat);
    void ShowOtherStats(const Stat& stat);
};

// Two values beside each other.
class StatInfoListItem : public Component {
public:
    Ref<Text> Text_Before, Text_After;
    StatInfoListItem() : Component(Steps::None) {}
};
