// What players can transform into.
#pragma once

#include "engine/Containers.h"
#include "tables/growth/class_SinSuEff.h"

class _TextData_TransformInfo {
public:
    int iTransform_Index = 0;
    std::string strTransform_Name, strTransform_Icon, strTransform_Model;
    int strTransform_PcInfoID = 0; // the row of player models that it shows
    int iTransform_Class = 0;
    List<class_SinSuEff> List_TransformEff;
    List<std::string> List_AwakenEffect; // by the step of its awakening
};

class TextData_TransformInfo {
public:
    bool IsRedrawRank(int index) const; // good enough to be drawn again
    int GetPcInfoIndex(int TransIndex, PCSex pCSex) const;

    Dictionary<int, _TextData_TransformInfo*> m_dicTextData_TransformInfo;
};
