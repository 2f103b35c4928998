// The nodes of the awakening tree.
#pragma once

#include "engine/Containers.h"

class _TextData_Awakening {
public:
    int _i32Index = 0;
};

// The nodes of a page.
class _TextData_Awakening_GroupData {
public:
    List<int> _i32List_AwakeIndex_beContained_OnGroup;
};

class TextData_Awakening {
public:
    Dictionary<int, _TextData_Awakening*> m_dicTextData_Awakening;
    Dictionary<int, std::shared_ptr<_TextData_Awakening_GroupData>> m_PageGroup_GroupData; // by page
};
