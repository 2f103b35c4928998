// How grades, jobs, factions and stats are called.
#pragma once

// Declares lookups that each turn one number or enum value into its display text; the class has no
// fields, and the enums are only declared ahead.
enum class JOB_TYPE : int32_t;
enum class PCCampGrade_2914K : int32_t;
enum class PCGrade_2914K : int32_t;
enum class PCPartisan_2914K : int32_t;

class GameNames {
public:
    std::string GetMyungho(int grade);
    std::string GetGrade(PCGrade_2914K grade);
    std::string GetCampGrade(PCCampGrade_2914K campGrade);
    std::string GetJobStr(JOB_TYPE job);
    std::string GetPartisanStr(PCPartisan_2914K Partisan);
    std::string GetGradeName(int i32Grade);
    std::string GetMunpaClassStr(int _class);
    // 0 gives an empty text; other names end in "+".
    std::string GetItem_Option_Translate(int statIndex);
};
