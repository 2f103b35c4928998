// Names of stats in the numbering of the older item tables. Today's tables number stats by Item_Option, and only what
// that lacks still has its older number, such as those of OtherStat (ItemKinds.h): GameNames::GetItem_Option_Translate
// finds all names, and asks here for these. Where both have a number, today's tables mean the Item_Option.
#include "game/GameMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_QuestInfo.h"

namespace {
// The first of five life potions and the first of five energy potions, as item numbers.
constexpr int LifePotion = 10001, EnergyPotion = 11001, PotionsOfEach = 5;

// On a potion the stat is called by what it restores. On other items the same stat makes potions stronger, and OnOthers
// names it.
struct StatNameRow {
    int Stat;
    const char* Term;
    const char* OnOthers = nullptr;
    int FirstPotion = 0;

    const char* TermOn(int item) const {
        const bool isPotion = item >= FirstPotion && item < FirstPotion + PotionsOfEach;
        return OnOthers && !isPotion ? OnOthers : Term;
    }
};
const StatNameRow statNames[] = {
    {1, "TextData_ItemInfo.GetStatName.935.31"},  // strength
    {2, "TextData_ItemInfo.GetStatName.936.31"},  // agility
    {3, "TextData_ItemInfo.GetStatName.937.31"},  // spirit
    {4, "TextData_ItemInfo.GetStatName.938.31"},  // intellect
    {5, "TextData_ItemInfo.GetStatName.939.31"},  // close attack
    {6, "TextData_ItemInfo.GetStatName.940.31"},  // far attack
    {7, "TextData_ItemInfo.GetStatName.941.31"},  // magic attack
    {8, "TextData_ItemInfo.GetStatName.942.31"},  // close defence
    {9, "TextData_ItemInfo.GetStatName.943.31"},  // magic defence
    {10, "TextData_ItemInfo.GetStatName.944.32"}, // life
    {11, "TextData_ItemInfo.GetStatName.945.32"}, // energy
    {12, "TextData_ItemInfo.GetStatName.948.31", "TextData_ItemInfo.GetStatName.950.31", LifePotion},
    {13, "TextData_ItemInfo.GetStatName.954.31", "TextData_ItemInfo.GetStatName.956.31", EnergyPotion},
    {14, "TextData_ItemInfo.GetStatName.958.32"}, // wisdom
    {15, "TextData_ItemInfo.GetStatName.959.32"}, // less damage taken
    {16, "TextData_ItemInfo.GetStatName.960.32"}, // more damage done
    {17, "TextData_ItemInfo.GetStatName.961.32"}, // more weight in the bag
    {18, "TextData_ItemInfo.GetStatName.963.32"}, // skills cost less energy
    {19, "TextData_ItemInfo.GetStatName.964.32"}, // more damage of skills
    {20, "TextData_ItemInfo.GetStatName.965.32"}, // ignores close defence
    {21, "TextData_ItemInfo.GetStatName.966.32"}, // ignores magic defence
    {22, "TextData_ItemInfo.GetStatName.967.32"}, // courage
    {23, "TextData_ItemInfo.GetStatName.968.32"}, // swiftness
    {24, "TextData_ItemInfo.GetStatName.969.32"}, // willpower
    {25, "TextData_ItemInfo.GetStatName.970.32"}, // cleverness
    {26, "TextData_ItemInfo.GetStatName.971.32"}, // charm
    {27, "TextData_ItemInfo.GetStatName.972.32"}, // far defence
    {28, "TextData_ItemInfo.GetStatName.973.32"}, // ignores far defence
    {29, "TextData_ItemInfo.GetStatName.974.32"}, // more experience
    {51, "TextData_ItemInfo.GetStatName.976.32"}, // close attack
    {52, "TextData_ItemInfo.GetStatName.977.32"}, // far attack
    {53, "TextData_ItemInfo.GetStatName.978.32"}, // magic attack
    {54, "TextData_ItemInfo.GetStatName.979.32"}, // close defence
    {55, "TextData_ItemInfo.GetStatName.980.32"}, // magic defence
    {56, "TextData_ItemInfo.GetStatName.981.32"}, // life
    {57, "TextData_ItemInfo.GetStatName.982.32"}, // energy
    {58, "TextData_ItemInfo.GetStatName.985.31", "TextData_ItemInfo.GetStatName.987.31", LifePotion},
    {59, "TextData_ItemInfo.GetStatName.991.31", "TextData_ItemInfo.GetStatName.993.31", EnergyPotion},
    {60, "TextData_ItemInfo.GetStatName.995.32"},   // more damage done
    {61, "TextData_ItemInfo.GetStatName.996.32"},   // less damage taken
    {62, "TextData_ItemInfo.GetStatName.997.32"},   // attack speed
    {63, "TextData_ItemInfo.GetStatName.998.32"},   // evasion
    {64, "TextData_ItemInfo.GetStatName.999.32"},   // more experience
    {65, "TextData_ItemInfo.GetStatName.1000.32"},  // wisdom
    {66, "TextData_ItemInfo.GetStatName.1001.32"},  // more coins
    {67, "TextData_ItemInfo.GetStatName.1002.32"},  // skills cost less energy
    {68, "TextData_ItemInfo.GetStatName.1003.32"},  // blessing lasts longer
    {69, "TextData_ItemInfo.GetStatName.1004.32"},  // cheaper warps
    {70, "TextData_ItemInfo.GetStatName.1005.32"},  // more critical hits
    {71, "TextData_ItemInfo.GetStatName.1007.32"},  // strength
    {72, "TextData_ItemInfo.GetStatName.1008.32"},  // agility
    {73, "TextData_ItemInfo.GetStatName.1009.32"},  // intellect
    {74, "TextData_ItemInfo.GetStatName.1010.32"},  // spirit
    {75, "TextData_ItemInfo.GetStatName.1011.32"},  // more damage of skills
    {76, "TextData_ItemInfo.GetStatName.1012.32"},  // ignores close defence
    {77, "TextData_ItemInfo.GetStatName.1013.32"},  // ignores magic defence
    {78, "TextData_ItemInfo.GetStatName.1014.32"},  // walking speed
    {79, "TextData_ItemInfo.GetStatName.1016.32"},  // courage
    {80, "TextData_ItemInfo.GetStatName.1017.32"},  // swiftness
    {81, "TextData_ItemInfo.GetStatName.1018.32"},  // willpower
    {82, "TextData_ItemInfo.GetStatName.1019.32"},  // cleverness
    {83, "TextData_ItemInfo.GetStatName.1020.32"},  // charm
    {84, "TextData_ItemInfo.GetStatName.1021.32"},  // far defence
    {85, "TextData_ItemInfo.GetStatName.1022.32"},  // ignores far defence
    {86, "TextData_ItemInfo.GetStatName.1023.32"},  // more experience
    {101, "TextData_ItemInfo.GetStatName.1025.33"}, // enhancement + 1
    {102, "TextData_ItemInfo.GetStatName.1026.33"}, // enhancement + 1 or + 2
    {103, "TextData_ItemInfo.GetStatName.1028.33"}, // level of attacks
    {104, "TextData_ItemInfo.GetStatName.1029.33"}, // level of buffs
    {105, "TextData_ItemInfo.GetStatName.1030.33"}, // skills cool down faster
    {106, "TextData_ItemInfo.GetStatName.1031.33"}, // level of debuffs
    {107, "TextData_ItemInfo.GetStatName.1032.33"}, // level of passive skills
    {108, "TextData_ItemInfo.GetStatName.1033.33"}, // level of active skills
    {151, "TextData_ItemInfo.GetStatName.1035.33"}, // gives blessing
    {201, "TextData_ItemInfo.GetStatName.1036.33"}, // gives an eight stone
    {202, "TextData_ItemInfo.GetStatName.1037.33"}, // gives a package
    {203, "TextData_ItemInfo.GetStatName.1038.33"}, // a further place for a character
    {204, "TextData_ItemInfo.GetStatName.1039.33"}, // resets stats
    {205, "TextData_ItemInfo.GetStatName.1040.33"}, // resets skills
    {206, "TextData_ItemInfo.GetStatName.1041.33"}, // exchanged for coins
    {207, "TextData_ItemInfo.GetStatName.1042.33"}, // exchanged for diamonds
    {208, "TextData_ItemInfo.GetStatName.1043.33"}, // fewer crimes
    {209, "TextData_ItemInfo.GetStatName.1044.33"}, // restores fame
    {210, "TextData_ItemInfo.GetStatName.1049.31"}, // gives a quest
};
} // namespace

std::string TextData_ItemInfo::GetStatName(int iStat, int var, int index) {
    enum { OneStep = 101, OneOrTwoSteps, QuestGiven = 210 }; // their names say all, so no value follows
    if (iStat == QuestGiven)
        if (const auto* quest = TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New.Get(var))
            return quest->GetName() + GameMain::GetAutoTranslate("TextData_ItemInfo.GetStatName.1047.115");

    const auto* row = std::ranges::find(statNames, iStat, &StatNameRow::Stat);
    const std::string name = row != std::end(statNames) ? GameMain::GetAutoTranslate(row->TermOn(index)) : "";
    const bool hasValue = var >= 0 && iStat != OneStep && iStat != OneOrTwoSteps && iStat != QuestGiven;
    return hasValue ? fmt::format("{}: {}", name, var) : name;
}
