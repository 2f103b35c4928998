// The recipes for making items: the materials, and how likely a success is.
#pragma once

#include "engine/Containers.h"
#include "protocol/MakingTerms.h"
#include "protocol/enums/Shops.h"

class _TextData_ItemMakeInfo_New {
public:
    // Two values of iMakeItem_Type; the others stand for equipment and materials.
    static constexpr int Weapons = 0, Dishes = 5;
    using enum BuyingLimit::Scope;

    int iMakeItem_Index = 0;
    int iMakeItem_Type = 0;    // the tab, from 0
    int iMakeItem_SubType = 0; // the ItemDetailType of the result
    int iMakeItem_Job = 0;     // the class whose list shows it; 0: all
    // The item that a great success makes, and the one that a usual success makes.
    int iMakeItem_GreatSuccessIndex = 0, iMakeItem_SuccessIndex = 0;
    int iMakeItem_GreatSuccessLevel = 0; // not used
    // Whether the item is bound, for the recipe and for the list of results. The table has no column for either.
    static constexpr bool iMakeItem_SuccessBoundType = false, bMakeItem_SuccessRoundType = false;
    // One entry for each slot: the items that fit, each with how many it takes, or for equipment with the enhancement
    // that the piece must have (Recipes::Needed tells which). One of them is enough.
    List<Dictionary<int, int>> dic_MakeItemList;
    // The number of pieces, the price in coins, and the chances of a great and of a usual success, as the table has
    // them. Terms() tells what holds.
    int iMakeItem_SuccessLevel = 0;
    int iMakeItem_Goods = 0;
    int iMakeItem_GreatSuccessRate = 0, iMakeItem_SuccessRate = 0;
    int iMakeItem_Notice = 0;                                 // not used
    int iMakeItem_LimitUnit = 0, iMakeItem_LimitInitType = 0; // a BuyingLimit::Scope and a BuyingLimit::Period
    int iMakeItem_LimitCount = 0;                             // how many can be made in that period
    uint32_t iMakeItem_StartData = 0;                         // not used
    uint32_t iMakeItem_EndData = 0;                           // the server time until which it can be made; 0: for ever
    int iLimitLevel = 0;                                      // the character's level from which it can be made

    MakingTerms Terms() const; // what it costs, how likely it succeeds and what that gives now
};

class TextData_ItemMakeInfo_New {
public:
    bool ReadTextData(std::string_view text);
    static std::string GetSuccessRate(int fRate); // "25%"; fRate: a part of MakingTerms::Certain

    // By the number of the recipe, and by the item that it makes.
    Dictionary<int, _TextData_ItemMakeInfo_New*> m_dicTextData_ItemMakeInfo_New,
        m_dicTextData_ItemMakeInfo_To_ItemIndex;
    Dictionary<int, int> dic_OpenTab; // the types that have recipes (the value is always 1), except dishes
    std::set<int> successIndex;       // all items that recipes can make
};

// The dishes that a character can only make once he has learned them from a scroll.
class _TextData_CookRecipe {
public:
    int iRecipe_Index = 0; // the number by which the server knows it
    int iCook_Index = 0;   // the dish, a row of TextData_ItemMakeInfo_New; also the special index of the scroll for it
};
class TextData_CookRecipe {
public:
    bool ReadTextData(std::string_view text);
    int RecipeFor(int dish) const; // 0 if nobody has to learn how to make it
    Dictionary<int, _TextData_CookRecipe*> m_dicTextData_CookRecipeInfo;
};
