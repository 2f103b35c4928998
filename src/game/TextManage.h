// Small texts that several windows and characters put together.
#pragma once

#include "engine/Standard.h"

enum class CHARACTER_STAT : int32_t;
enum class GENDER_TYPE : int32_t;
enum class JOB_TYPE : int32_t;

class TextManage {
public:
    // The file of the model of a player who isn't transformed, such as "Archer_f".
    static std::string GetModelName(JOB_TYPE Job, GENDER_TYPE Gender);
    static std::string GetLocalizationString(const std::string& Key); // "???" if there is no such text
    static std::string GetStatName(CHARACTER_STAT CharacteStat);      // "???" if it has no name
    // The text of the damage bonus for a place in the ranking of killers, counted from 1; "-" for 0, which is no place.
    static std::string PVPRankRecive(int iRank);
};
