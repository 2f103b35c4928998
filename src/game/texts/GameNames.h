// Names of grades, classes, factions, stats and ranked items.
#pragma once

enum class JOB_TYPE : int32_t;
enum class PCCampGrade_2914K : int32_t;
enum class PCGrade_2914K : int32_t;
enum class PCPartisan_2914K : int32_t;
enum class enum_CoinType : int32_t;

class GameNames {
public:
    static std::string GetMyungho(int grade);         // the title with this number; of a level: TitlesOfLevels::At
    static std::string GetGrade(PCGrade_2914K grade); // the title for progress in a class
    static std::string GetCampGrade(PCCampGrade_2914K campGrade);
    static std::string GetJobStr(JOB_TYPE job);                   // the name of a class
    static std::string GetPartisanStr(PCPartisan_2914K Partisan); // the name of a faction
    static std::string GetGradeName(int i32Grade);                // the grade of a guardian, a tablet and so on
    static std::string GetMunpaClassStr(int _class);              // a member's rank in a clan
    static std::string GetForsakenWorld(int world);               // a group of servers in the forsaken land, from 1
    static std::string CoinName(enum_CoinType coin);              // the name of a currency; also of tokens
    // "공격속도 #%": the text of an Item_Option, with "#" in place of the value; empty for 0.
    static std::string GetItem_Option_Translate(int stat);
    static std::string StatName(int stat); // "공격속도": the name alone
    static std::string StatUnit(int stat); // "%", or empty for a stat that isn't a percentage
    static std::string RankedItem(int item, int step = 0, bool isBound = false); // "+3 검", in the colour of its rank
};
