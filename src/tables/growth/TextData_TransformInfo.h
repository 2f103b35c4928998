// What characters can change into.
#pragma once

#include "engine/Containers.h"

enum class PCSex : int32_t;

class _TextData_TransformInfo {
public:
    int strTransform_PcInfoID = 0; // the model
};

class TextData_TransformInfo {
public:
    int GetPcInfoIndex(int sid, PCSex sex) const;
    Dictionary<int, _TextData_TransformInfo*> m_dicTextData_TransformInfo;
};
