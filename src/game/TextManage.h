// Small texts that several windows and characters put together.
#pragma once

#include "engine/Standard.h"

enum class CHARACTER_STAT : int32_t;
enum class GENDER_TYPE : int32_t;
enum class JOB_TYPE : int32_t;

class TextManage {
public:
    static std::string GetModelName(JOB_TYPE Job, GENDER_TYPE Gender); // of a player without a transformation
    static std::string GetJobName(JOB_TYPE Job);                       // empty for none
    // "???" when there is no such text.
    static std::string GetLocalizationString(const std::string& Key);
    static std::string GetLocalizationStringReplace(const std::string& Key, const std::string& OldValue,
                                                    const std::string& NewValue);
    static std::string GetStatName(CHARACTER_STAT CharacteStat);
    static std::string PVPRankRecive(int iRank); // what a place in the ranking of killers brings; "-" below 1
};
