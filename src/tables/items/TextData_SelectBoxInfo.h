// Boxes from which the player chooses one item, draws of the alchemy, cooking recipes, and how much each base stat is
// worth to a class.
#pragma once

#include "engine/Containers.h"

enum class CHARACTER_STAT : int32_t;

class _TextData_SelectBoxInfo {
public:
    int _i32Index = 0;
    List<int> _List_i32_ItemIndex; // the items to choose from
    List<int> _List_i32_ItemCount; // how many of each; for equipment, which comes as a single piece, its enhancement
    int PiecesOf(int place) const; // of the item at this place of the lists
    List<bool> _List_i32_ItemBounType;
};
class TextData_SelectBoxInfo {
public:
    bool ReadTextData(std::string_view text);
    Dictionary<int, _TextData_SelectBoxInfo*> m_dicTextData_SelectBoxInfo;
};

class _TextData_Alchemy {
public:
    int iIndex = 0;
    int iBelonging = 0;               // 1: for bound materials
    int iPointMin = 0, iPointMax = 0; // the points that the materials must be worth together
    int iResetCost = 0;               // the price of showing other items that could come out
    // For each rank from 2 to 6: how many materials go in, how many items are offered, and the chance of such an item
    // as a part of iProbMax.
    Dictionary<int, int> dic_EssentialRank, dic_OutltemRank, dic_ProbRank;
    int iProbMax = 0;
    List<int> List_EssentialRank; // the rank for each slot for materials
    List<int> List_GachaRate;     // for each rank that can come out, the group in TextData_GachaRateInfo
};
class TextData_Alchemy {
public:
    bool ReadTextData(std::string_view text);
    // The ranges of points, in the table's order. isBound: those for bound materials
    List<const _TextData_Alchemy*> RowsOf(bool isBound) const;
    Dictionary<int, _TextData_Alchemy*> m_dicTextData_AlchemyDraw;
    int iLastNoneBoundTypeIndex = 0; // the last row for materials that aren't bound; those for bound ones follow
};

class _TextData_CookRecipe {
public:
    int iRecipe_Index = 0; // the number by which the server knows it
    int iCook_Index = 0;   // the dish, a row of TextData_ItemMakeInfo_New; also the special index of the scroll for it
};
class TextData_CookRecipe {
public:
    bool ReadTextData(std::string_view text);
    Dictionary<int, _TextData_CookRecipe*> m_dicTextData_CookRecipeInfo;
};

class TextData_StatWeight {
public:
    bool ReadTextData(std::string_view text);
    float GetStatWeight(int Stat) const; // for the class of the player's character; 0 if it has none
    Dictionary<int, Dictionary<CHARACTER_STAT, float>> m_dicTextData_StatWeight; // by JOB_TYPE
};
