// What players can transform into.
#pragma once

#include "engine/Containers.h"
#include "tables/growth/class_SinSuEff.h"

class _TextData_TransformInfo {
public:
    int iTransform_Index = 0;
    std::string strTransform_Name, strTransform_Icon, strTransform_Model;
    // How all windows and messages call it.
    std::string GetName() const { return strTransform_Name; }
    int strTransform_PcInfoID = 0;          // the row of player models that it shows
    int iTransform_Class = 0;               // the grade, as items have ranks
    List<class_SinSuEff> List_TransformEff; // what it gives before it awakens
    int iTransform_AttackType = 0;          // the way in which it fights; 0: any
    // Not used; for the first see iMapae_BroadCast.
    int iTransform_Broadcast = 0, iTransform_AttackRange = 0, iTransform_AttackIndex = 0;
    int iTransform_Job = 0;            // the jobs that can use it, one bit for each; -1: all
    int iTransform_AwakeningPoint = 0; // the points of awakening that a synthesis of its grade gives
    List<int> List_AwakeningIndex;     // groups of TextData_AwakeningInfo, step by step
    // The step of its awakening that brings a skill, and the skill; 0: none.
    int iTransform_AwakeningSkillActivate = 0, iTransform_AwakeningSkillIndex = 0;
    List<std::string> List_AwakenEffect; // by the steps of its awakening, from 0 on
};

class TextData_TransformInfo {
public:
    bool ReadTextData(std::string_view text);
    bool IsRedrawRank(int index) const; // good enough to be drawn again
    // The row of player models; for an unknown transform that of the first one, so that the player is seen.
    int GetPcInfoIndex(int TransIndex) const;

    Dictionary<int, _TextData_TransformInfo*> m_dicTextData_TransformInfo;
    Dictionary<int, int> m_dicTextData_TransformAwakenCost; // iTransform_AwakeningPoint, by grade
};
