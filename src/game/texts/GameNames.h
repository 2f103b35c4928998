// How grades, jobs, factions, stats and things of a rank are called.
#pragma once

enum class JOB_TYPE : int32_t;
enum class PCCampGrade_2914K : int32_t;
enum class PCGrade_2914K : int32_t;
enum class PCPartisan_2914K : int32_t;
enum class enum_CoinType : int32_t;

class GameNames {
public:
    static std::string GetMyungho(int grade);         // the title that a level brings
    static std::string GetGrade(PCGrade_2914K grade); // how far a class has come
    static std::string GetCampGrade(PCCampGrade_2914K campGrade);
    static std::string GetJobStr(JOB_TYPE job);                   // a class
    static std::string GetPartisanStr(PCPartisan_2914K Partisan); // a faction
    static std::string GetGradeName(int i32Grade);                // of guardians, tablets and the like
    static std::string GetMunpaClassStr(int _class);              // a rank in a clan
    static std::string CoinName(enum_CoinType coin);              // also of tokens
    static std::string StatPattern(int stat); // "공격속도 #%": of an Item_Option, with # for its value; empty for 0
    static std::string GetItem_Option_Translate(int statIndex);                  // the same with a plus sign behind it
    static std::string RankedItem(int item, int step = 0, bool isBound = false); // "+3 검", in the colour of its rank
};
