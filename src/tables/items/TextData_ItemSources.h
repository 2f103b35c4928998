// How players get items, and what taking an item apart yields.
#pragma once

#include "engine/Containers.h"

class _TextData_ItemInfo_New;
struct ScrapYield;
enum class enum_Item_EquipType : int32_t;

class _TextData_ItemDisassembleInfo {
public:
    int _i32Index = 0;
    enum_Item_EquipType _i32EquipType{};
    int _i32Rank = 0, _i32ItemIndex = 0; // only one of the two counts, as ScrapKey says
    // By the item that comes out: pairs of how many, and the chance, as in ScrapYield.
    Dictionary<int, List<std::pair<int, int>>> ResultDic;
};
class TextData_ItemDisassembleInfo {
public:
    bool ReadTextData(std::string_view text);
    // For one piece; empty for what can't be taken apart.
    List<ScrapYield> YieldOf(const _TextData_ItemInfo_New& item) const;

    // By ScrapKey (protocol/ScrapYield.h).
    Dictionary<int, _TextData_ItemDisassembleInfo*> dic_DogamDisAssembleInfo_SkillBook, dic_DogamDisAssembleInfo_Equip,
        dic_DogamDisAssembleInfo_Others;
};

class _TextData_ItemAcquireInfo {
public:
    struct Source {
        int Npc = 0; // the seller or the monster; several of one name are told as one
        bool IsHunted = false;
        std::string Name() const; // looked up each time, since the player may change the language
    };
    List<Source> list_Item_Acquire; // sellers come first, then the monsters that drop the item
};
// Has no table of its own: it is made from the goods of shops and the drops of monsters.
class TextData_ItemAcquireInfo {
public:
    void ReadStores();
    void ReadDrops();
    Dictionary<int, _TextData_ItemAcquireInfo*> m_dicTextData_ItemAcquireInfo;

private:
    void Add(int item, int npc, bool isHunted);
};

class _TextData_DropListInfo {
public:
    List<int> Items() const; // the item, or all items of the group
    // The section in which windows list the drop: that of all materials, one for a group of items that another table
    // has (TextData_DropItemGroupInfo), or one for all items with the same GroupName.
    enum Kind { Materials, Group, Named };
    int Type = Materials;  // a Kind
    std::string GroupName; // the title of the section; empty for materials, whose title is always the same
    int iItemIndex = 0;    // an item, or for Group the number of the group
};
class TextData_DropListInfo {
public:
    bool ReadTextData(std::string_view text);
    // What all windows show of a drop list, and in which order: its known items, each once. isPart: only those of some
    // rows, such as of one section.
    List<int> ItemsOf(int list, const std::function<bool(const _TextData_DropListInfo&)>& isPart = nullptr) const;

    // By list. A list has the number of the monster that it was made for; others share it (iNPC_DropIndex). Dungeons
    // have lists of their own.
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
    Dictionary<int, List<_TextData_DropItemGroupInfo*>> m_dicTextData_DropListGroupInfo; // by group
    // By item: the first group that has it.
    Dictionary<int, _TextData_DropItemGroupInfo*> m_dicTextData_DropListGroupInfo_To_ItemIdx;
};
