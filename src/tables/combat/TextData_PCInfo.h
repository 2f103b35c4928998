// The models of player characters. Each class, grade and sex has its own, with its pictures, sounds and attack effects.
#pragma once

#include "engine/Containers.h"

enum class PCGrade_2914K : int32_t;
enum class PCJob : int32_t;
enum class PCSex : int32_t;
enum class enum_TransGrade_Sub : int32_t;

class _TextData_PCInfo {
public:
    int iPC_Index = 0;
    PCGrade_2914K PC_Grade{};
    PCSex PC_Sex{};
    PCJob PC_Job{};
    std::string strPC_InfoFile; // the PCInfo that describes its animations
    std::string strPC_Spine;    // its figure in windows
    // What is behind it when a character is chosen: a picture, which isn't used, a colour and an effect.
    std::string strPC_BgImage, strPC_BgColorCode, strPC_BgEffPrefab;
    Dictionary<int, std::string> dic_AttackSound; // by the number of the attack animation
    std::string strCriticalAttackSound, strHitSound, strDieSound;
    std::string strSkillSound, strWalkSound, strRunSound, strFlySound; // not used: for steps see Character::MoveSound
    // For each attack animation, the skill whose effect is shown with it; 0: none.
    std::array<int, 10> Arr_int_SkillIndex_For_Eff{};
};

class TextData_PCInfo {
public:
    bool ReadTextData(std::string_view text);
    enum_TransGrade_Sub GetTransGrade_From_PcGrade(int PcIndex); // the grade within a model's PC_Grade

    Dictionary<int, _TextData_PCInfo*> m_dicTextData_PCInfo;
};
