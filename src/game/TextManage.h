// Small texts that several windows and characters put together.
#pragma once

#include "engine/Standard.h"

enum class CHARACTER_STAT : int32_t;
enum class GENDER_TYPE : int32_t;
enum class JOB_TYPE : int32_t;

class TextManage {
public:
    static std::string GetModelName(JOB_TYPE Job, GENDER_TYPE Gender); // the model of a player who isn't transformed
    // Returns "???" if the term has no text.
    static std::string GetLocalizationString(const std::string& Key);
    static std::string GetStatName(CHARACTER_STAT CharacteStat);
    // The damage bonus for a place in the ranking of killers; "-" below place 1.
    static std::string PVPRankRecive(int iRank);
};
