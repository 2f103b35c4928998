// What can be engraved on transforms and divine beasts, by the material that does it.
#pragma once

#include "engine/Containers.h"

class _TextData_EngraveTransform {
public:
    int _i32EngraveIndex = 0;
    int _i32Engave_OptionIndex = 0;                         // its group: the kind of material
    int _i32ItemDetailOption = 0, _i32Value_ItemOption = 0; // the stat
};

// How much of a stat a group can give.
struct Data_EngraveTransform {
    int _i32ItemDetailOption = 0, _i32Min = 0, _i32Max = 0;
};

class TextData_EngraveTransform {
public:
    bool ReadTextData(std::string_view text);
    void AfterReadTextdata(); // finds the materials, when the items are known

    // Divine beasts and transforms have the same numbers, but stones of their own: these tell which are meant.
    bool IsGroupOfBeasts(int group) const;
    bool IsOfBeasts(int engraving) const;

    Dictionary<int, _TextData_EngraveTransform*> m_dicTextData_EngraveTransformInfo;
    Dictionary<int, Dictionary<int, Data_EngraveTransform>>
        m_dicTextData_EachGroup_EngraveTransform_MinMaxValue;                 // by group, then by stat
    Dictionary<int, int> m_dicTextData_Each_EngraveMaterial_Index_GroupIndex; // groups by material
    // Materials by group; what can be traded or put aside least comes first.
    Dictionary<int, List<int>> m_dicTextData_EachGroup_List_Material;
};
