// The stats that can be engraved on transforms and guardians, by the material that is used.
#pragma once

#include "engine/Containers.h"

class _TextData_EngraveTransform {
public:
    int _i32EngraveIndex = 0;
    int _i32Engave_OptionIndex = 0;                         // the group: all stats that one kind of material can bring
    int _i32ItemDetailOption = 0, _i32Value_ItemOption = 0; // the stat, and its value
};

// The least and the highest value of a stat within a group.
struct Data_EngraveTransform {
    int _i32ItemDetailOption = 0, _i32Min = 0, _i32Max = 0;
};

class TextData_EngraveTransform {
public:
    bool ReadTextData(std::string_view text);
    void AfterReadTextdata(); // fills the lists of materials from the item table, which must have been read

    // Engravings of guardians and of transforms share one numbering. These find out by the material whose it is.
    bool IsGroupOfGuardians(int group) const;
    bool IsOfGuardians(int engraving) const;

    Dictionary<int, _TextData_EngraveTransform*> m_dicTextData_EngraveTransformInfo;
    Dictionary<int, Dictionary<int, Data_EngraveTransform>>
        m_dicTextData_EachGroup_EngraveTransform_MinMaxValue;                 // by group, then by stat
    Dictionary<int, int> m_dicTextData_Each_EngraveMaterial_Index_GroupIndex; // groups by material
    // Materials by group. Those that can't be traded or stored come first.
    Dictionary<int, List<int>> m_dicTextData_EachGroup_List_Material;
};
