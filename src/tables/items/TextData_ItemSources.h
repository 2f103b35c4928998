// Where items come from and what they turn into: scrapping, drops, and the ways to get one.
#pragma once

#include "engine/Containers.h"

class _TextData_ItemInfo_New;
enum class enum_Item_EquipType : int32_t;

class _TextData_ItemDisassembleInfo {
public:
    static constexpr int Surely = 1'000'000; // chances are parts of it
    static constexpr int SkillExp = 0;       // in place of an item

    int _i32Index = 0;
    // Things to wear, and skill books, the only things to use that can be taken apart, yield by their rank; all others
    // each their own.
    enum_Item_EquipType _i32EquipType{};
    int _i32Rank = 0, _i32ItemIndex = 0;
    // By what it yields: how many, and the chance.
    Dictionary<int, List<std::pair<int, int>>> ResultDic;
};
class TextData_ItemDisassembleInfo {
public:
    bool ReadTextData(std::string_view text);
    const _TextData_ItemDisassembleInfo* Of(const _TextData_ItemInfo_New& item) const; // null: it yields nothing

    Dictionary<int, _TextData_ItemDisassembleInfo*> dic_DogamDisAssembleInfo_SkillBook, // by rank
        dic_DogamDisAssembleInfo_Equip,                                                 // by rank
        dic_DogamDisAssembleInfo_Others;                                                // by item
};

class _TextData_ItemAcquireInfo {
public:
    struct Source {
        std::string Name; // of a seller or a monster
        bool IsHunted = false;
    };
    List<Source> list_Item_Acquire; // who sells it, then which monsters leave it
};
class TextData_ItemAcquireInfo { // has no table of its own: the goods of the stores and the drops of monsters tell it
public:
    void ReadStores();
    void ReadDrops();
    Dictionary<int, _TextData_ItemAcquireInfo*> m_dicTextData_ItemAcquireInfo;

private:
    void Add(int item, int npc, bool isHunted);
};

class _TextData_DropListInfo {
public:
    enum Kind { Item, Group, ItemNamedAsGroup };
    int Type = Item;
    std::string GroupName;
    int iItemIndex = 0; // or of the group (TextData_DropItemGroupInfo)
};
class TextData_DropListInfo {
public:
    bool ReadTextData(std::string_view text);
    Dictionary<int, List<_TextData_DropListInfo*>> m_dicTextData_DropListInfo;
};

class _TextData_DropItemGroupInfo {
public:
    std::string strGroupName, strItemName;
    int iItemIndex = 0;
};
class TextData_DropItemGroupInfo {
public:
    bool ReadTextData(std::string_view text);
    Dictionary<int, List<_TextData_DropItemGroupInfo*>> m_dicTextData_DropListGroupInfo;
    Dictionary<int, _TextData_DropItemGroupInfo*> m_dicTextData_DropListGroupInfo_To_ItemIdx; // the first group of each
};
