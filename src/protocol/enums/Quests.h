// Enumerations of quests, missions and requests. If several classes have an enumeration of the same name, it begins
// with the name of its class.
#pragma once

#include <cstdint>
#include <string_view>

// The kinds of quests, as the tables number them.
enum class QuestType_New : int32_t {
    Main = 0,
    Sub = 1,
    Special = 2,
    Achievements = 3,
    Mission = 4,
    Munpa = 5,
    Event = 6,
    Region = 7,
    Null = 8
};

// The same, as the older windows number them.
enum class QuestType : int32_t { Main = 0, Area = 1, Mission = 2, Achieve = 3, Munpa = 4, Sub = 7 };

// What a goal of a quest asks for. The tables of quests have these numbers, and the server counts whatever somebody
// does by them.
enum class GoalType : int32_t {
    Nothing = 0,
    Move = 1, // come to a map
    Talk = 2,
    Kill = 3,
    Use = 4,
    Get = 5,
    Wear = 6,
    Enchant = 7,
    Buy = 8,
    Sell = 9,
    LevelAttainment = 10, // rise to a level; the same for LevelAttain
    Clear_Dungeon = 11,
    KillQuestMonster = 13, // defeat monsters that only fight players with this quest (NpcType::QuestMonster)
    TimeAttack = 16,       // defeat monsters in the quest's area
    Skill = 17,            // use it
    Munpa = 18,
    Potion_Auto = 19,   // let potions be drunk automatically
    SkillBookUse = 20,  // learn a skill
    SkillSlotDrag = 21, // let a skill be used automatically
    EightStoneEquip = 22,
    LevelAttain = 23,
    PlayerKill = 24,
    Exile = 99
};

// Quests that the code has to find.
enum class enum_SpecificQuest : int32_t { Select_Partisan = 0 };

// Steps in a quest: what the player asks for (CP_Quest_Process), and what the server tells (SP_Quest_Process). MAIN
// is a quest of the story, AREA a side quest, and ELSE the reward of a side quest.
enum class QUEST_MSG_TYPE : int32_t {
    QUEST_MSG_MAIN_ACCEPT = 1,
    QUEST_MSG_MAIN_COMPLETE = 2,
    QUEST_MSG_MAIN_REWARD = 3,
    QUEST_MSG_MAIN_MOVE = 4,
    SpecialStart = 5, // the same as QUEST_MSG_SPECIAL_QUEST_ACCEPT
    QUEST_MSG_AREA_ACCEPT = 10,
    QUEST_MSG_AREA_DECLINE = 11,
    QUEST_MSG_AREA_WARP = 12,
    QUEST_MSG_AREA_WARP_Complete = 13,
    QUEST_MSG_ELSE_REWARD = 20,
    WithoutQuest = 21, // changes no quest, but is shown
    QUEST_MSG_MUNPA_ACCEPT = 30,
    QUEST_MSG_SPECIAL_QUEST_ACCEPT = 40,
    QUEST_MSG_SPECIAL_QUEST_WARP = 41,
    QUEST_MSG_SPECIAL_QUEST_REWARD = 42,
    QUEST_MSG_SPECIAL_QUEST_CANCLE = 43,
    QUEST_MSG_SPECIAL_QUEST_COMP = 44,
    QUEST_MSG_KILLTIMEATTACK = 61,
    QUEST_MSG_GOAL = 100,
    Mission_Start = 101,
    Mission_ValueChange = 102,
    Miision_Clear = 103,
    Mission_Reward = 104,
    QUEST_MSG_NPCTALK_ON_QUEST = 110,
    QUEST_MSG_TALK_ORDER = 111,
    QUEST_MSG_QuestActionOn = 112,
    QUEST_MSG_RELAY_SETTING = 113,
    QUEST_MSG_ESCAPE = 114,
    QUEST_MSG_ERROR = 999
};

// What an NPC offers beside talk: NpcTalk.cpp.
enum class enum_NpcFuntion : int32_t {
    None = 0,
    Potion = 2,
    Bujeng = 3,
    Tool = 4,
    Equip = 5,
    Enchant = 6,
    Restore = 7,
    Dogam = 9,
    Merits = 10,
    BangPaStore = 13,
    JungbulStore = 14,
    EventBuff = 15,
    Recovery = 16,
    RandomBuff = 17,
    Storage = 100,
    Talk = 101,
    TraningBoard = 300,
    TraningManagement = 301,
    Select_Partisan = 400,
    Treasure_Box = 401,
    Event_Store = 500,
    Castle = 600
};
// What the button for it says: the end of a key in content/texts, behind "TextData.NpcInfo.FuntionName."; empty for
// those without a button.
constexpr std::string_view ButtonOfNpc(enum_NpcFuntion function) {
    using enum enum_NpcFuntion;
    switch (function) {
    case Potion:
    case Bujeng:
    case Tool:
    case Equip:
    case Dogam:
    case Merits:
    case BangPaStore:
    case JungbulStore:
    case Event_Store: return "Store";
    case Enchant: return "Enchant";
    case Restore: return "Restore";
    case EventBuff: return "EventBuff";
    case Storage: return "Storage";
    case Talk: return "Talk";
    case TraningBoard: return "TraningBoard";
    case TraningManagement: return "TraningManagement";
    case Select_Partisan: return "Select_Partisan";
    case Castle: return "Castle";
    default: return "";
    }
}
// Whether people with that function keep a store. Its goods are the rows of Harvolen_NPCShopInfo that name them.
constexpr bool OpensStore(enum_NpcFuntion function) {
    return ButtonOfNpc(function) == "Store";
}
// Whether somebody is in the town for the players. 200 is a number that enum_NpcFuntion leaves free.
constexpr bool ServesPlayers(int npcFunction) {
    return npcFunction != 0 && npcFunction != 200;
}
// Teachers of skills have older numbers: once all from 10 to 19 were theirs, and enum_NpcFuntion has left them these.
inline constexpr int TeacherFunctions[] = {11, 12, 18, 19};
constexpr bool TeachesSkills(int npcFunction) {
    for (const int teacher : TeacherFunctions)
        if (npcFunction == teacher) return true;
    return false;
}

// How far a request from a board is. NeedReward: it is done, and its reward waits.
enum class enum_RequestState : int32_t { End = 0, NeedReward = 1, Process = 2, Ready = 3 };

// What CP_Request_Process asks for, and SP_Request_Process tells. GOAL: the player has come closer to it.
enum class enum_RequestProcess : int32_t {
    REQUEST_MSG_REQUESTLIST = 0,
    REQUEST_MSG_REFLESH = 1,
    REQUEST_MSG_ACCEPT = 2,
    REQUEST_MSG_DECLINE = 3,
    REQUEST_MSG_WARP = 4,
    REQUEST_MSG_Complete = 5,
    REQUEST_MSG_REWARD = 6,
    REQUEST_MSG_GOAL = 7,
    REQUEST_MSG_ACCEPT_BYITEM = 8
};

// How often a mission comes again. Character: never; these are the achievements.
enum class enum_Achievement_Type : int32_t { Day = 0, Week = 1, Month = 2, Character = 3 };

// The groups of achievements. Exception stands for all others.
enum class enum_InnerType : int32_t { GrowUp = 0, Battle = 1, Exception = 2, Guild = 3, None = 4 };

// What a mission asks for. 57 is the last free number before the goals of the guide (QuestActions.h); further ones
// follow the last one there.
enum class enum_Achievement_Goal : int32_t {
    Day_MissionClear = 1,
    Week_MissionClear = 2,
    Month_MissionClear = 3,
    Kill_Monster = 4,
    Kill_User = 5,
    Kill_Boss = 6,
    Kill_Monster_Specific = 7,
    Die_Count = 8,
    Restore_Count = 9,
    Consume_Coin = 10,
    Get_Coin = 11,
    Login_Count = 12,
    Item_Use = 13,
    Item_Get = 14,
    Item_Buy = 15,
    Item_Scarp = 16,
    Item_Enchant_Try = 18,
    Item_Enchant_Success = 19,
    Item_Craft = 20,
    Reach_Level = 21,
    Reach_Add_Friend = 22,
    Illusion_Summon = 23,
    Reach_Transform = 24,
    Guardian_Summon = 25,
    Reach_Guardian = 26,
    TwelveStone_Summon = 27,
    Illusion_Synthesis = 28,
    Guardian_Synthesis = 29,
    TwelveStone_Synthesis = 30,
    Skill_Achieve_20 = 31,
    Banpa_Join = 32,
    Banpa_Donation = 33,
    Banpa_GoldAcc = 34,
    Banpa_SilverAcc = 35,
    Banpa_CoinAcc = 36,
    Banpa_MissionClear = 37,
    GainItem_Dragon = 38,
    GainIllusion_Dragon = 39,
    GainGuardian_Dragon = 40,
    GainTwelveStone_Dragon = 41,
    GainItem_God = 42,
    GainIllusion_God = 43,
    GainGuardian_God = 44,
    GainTwelveStone_God = 45,
    SpecialDungeon_Entry = 46,
    Achieve_Weapon_Enhancement = 47,
    Achieve_Armor_Enhancement = 48,
    Achieve_Accessary_Enhancement = 49,
    Achieve_equipment_Enhancement_Try = 50,
    Success_equipment_Enhancement = 51,
    Fail_equipment_Enhancement = 52,
    Use_StatusPoint = 53,
    Try_TrainingCave = 54,
    Achieve_Cumulative_ConnectionTime = 55,
    Use_SpecialDungeonTime = 56
};

// What lies at the end of a warp.
enum class enum_WarpType : int32_t { Local = 0, Npc = 1, Monster = 2 };

// What the player needs before a quest is offered.
enum class QuestOfferConditionType : int32_t {
    None = 0,
    PrecedingQuest = 1,
    ContainItem = 2,
    LimitLevel = 3,
    UseItem = 4,
    PCGrade = 5
};

// The tabs of the older tracker of quests.
enum class QuestTab : int32_t { Main_Sub = 0, Area = 1, Munpa = 2 };
